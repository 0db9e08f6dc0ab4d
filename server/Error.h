#pragma once

/// Why a request is refused. The client shows the text "str_ERR_n" for -n.
///
/// New ones lie from -300 to -699, and -324 is not free: the client answers all others by logging in or
/// syncing again.
enum class Error {
    LoggedOut = -101,
    WrongLogin = -103,
    ServerFault = -300,
    BadRequest = -301,  ///< nothing that a sound client sends
    NoCoins = -302,
    NoRubies = -303,
    NoItems = -304,
    NoEnergy = -305,
    LevelTooLow = -306,
    NoMoreToday = -307,
    NotNow = -308,  ///< not done yet, taken already, not open
    BagFull = -309,
    CampFull = -310,
    Busy = -311,  ///< another study or upgrade runs
    AtHighest = -312,
    NotFound = -313,
    NoZeus = -314,
    RivalShielded = -318,
    RivalIsFriend = -319,
    BadName = -322,
    WrongPassword = -325,
    RivalOnline = -332,
    UnknownEmail = -338,
    BadEmail = -339,
    BadCode = -340,
    StoreFull = -341,
    NoHandler = -399,
    ListFull = -507,
    AlreadyFriends = -511,
};

/// Thrown from any depth of a handler; all that the handler has changed is forgotten.
struct Refusal {
    Error error;
};

[[noreturn]] inline void refuse(Error error) {
    throw Refusal{error};
}

inline void require(bool condition, Error error = Error::BadRequest) {
    if (!condition) refuse(error);
}

/// What a look-up has found: `const auto& task = found(tasks.getTask(id));`
template <class T>
[[nodiscard]] T& found(T* thing, Error error = Error::NotFound) {
    if (!thing) refuse(error);
    return *thing;
}
