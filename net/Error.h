#pragma once

/// Why a request has failed: what the `result` of its reply says. 0 is success.
///
/// The player reads the text "str_ERR_n" for -n (`package/strings/errors.txt`). The client decides by the
/// number what it does, so a new error of the server lies from -300 to -699: from -1 to -99 the client logs
/// in again, from -100 to -299 it leads back to the title screen, and below -699 it syncs the player's data.
namespace Error {

enum Code : int {
    // --- Made by the client ---
    NoConnection = -10,    ///< the server cannot be reached
    Unreadable = -11,      ///< the reply is no JSON, or not enciphered as it should be
    TimeOut = -12,         ///< no reply for five seconds
    ConnectionLost = -13,  ///< while it waited for the reply
    Abandoned = -14,       ///< by a new session, or lost among too many replies; only `NetRequest` tells it

    // --- Account and session ---
    LoggedOut = -101,          ///< the session has ended; its text is "str_logged_out"
    WrongLogin = -103,         ///< no such account, or not this password
    NotLoggedIn = -109,        ///< a request came before the login
    LoggedInElsewhere = -110,  ///< another device has the account now
    MustRest = -111,           ///< the player has played for too long; the reply says until when
    AccountBarred = -323,      ///< the account cannot log in now

    // --- The game ---
    ServerFault = -300,     ///< the server could not do it
    BadRequest = -301,      ///< nothing that a sound client sends
    NoCoins = -302,         ///< too few
    NoRubies = -303,        ///< too few
    NoItems = -304,         ///< the bag has not what it takes
    NoEnergy = -305,        ///< too little
    LevelTooLow = -306,     ///< the player's
    NoMoreToday = -307,     ///< it works again tomorrow
    NotNow = -308,          ///< not done yet, taken already, not open
    BagFull = -309,         ///< it holds no more of this
    CampFull = -310,        ///< it has no room for more soldiers
    Busy = -311,            ///< another study or upgrade runs
    AtHighest = -312,       ///< there is no further level
    NotFound = -313,        ///< what the request names
    NoZeus = -314,          ///< too few diamonds
    RivalShielded = -318,   ///< he cannot be attacked for a while
    RivalIsFriend = -319,   ///< friends are not attacked
    BadName = -322,         ///< too short, too long, or taken
    BossIsDead = -324,      ///< somebody has beaten the world boss; shown by his screens alone
    WrongPassword = -325,   ///< the old one, when it is changed
    RivalOnline = -332,     ///< who plays is not attacked
    UnknownEmail = -338,    ///< no account has it
    BadEmail = -339,        ///< malformed, or used by another account
    BadCode = -340,         ///< no such gift code, or used already
    StoreFull = -341,       ///< the treasury holds no more coins
    NoMail = -342,          ///< the server cannot send any, such as one with a new password
    LetterClaimed = -343,   ///< what came with it is fetched, perhaps on another device
    NoHandler = -399,       ///< the server does not know the request
    ListFull = -507,        ///< a union's deputies
    AlreadyFriends = -511,  ///< with this player
};

/// No answer can be read, so nobody knows whether the server has done it.
[[nodiscard]] constexpr bool isFaultOfTheLine(int result) {
    return result <= NoConnection && result >= ConnectionLost;
}

/// It went out, and no answer came: the server has mostly done it.
[[nodiscard]] constexpr bool isUnanswered(int result) {
    return isFaultOfTheLine(result) && result != NoConnection;
}

}  // namespace Error
