#pragma once

/// All that the client asks of the server, by the number that a frame carries. A name says what the player
/// does or gets; what a request carries is told where the server answers it (`server/commands/`).
///
/// 101 to 199 go to the account server, all others to the game's (`NetConfig`).
namespace Requests {

// --- Account and session ---
constexpr int kCheckVersion = 101;        ///< the list of worlds
constexpr int kAuthenticate = 102;        ///< proves who the player is; the reply brings the session's keys
constexpr int kRecoverPassword = 103;     ///< a mail to one who has forgotten it
constexpr int kCheckResources = 104;      ///< the index of the resource files, if there is a newer one
constexpr int kFetchResource = 105;       ///< a piece of a resource file
constexpr int kLogIn = 201;               ///< opens the game
constexpr int kHeartBeat = 301;           ///< the client is still there
constexpr int kFetchUserData = 303;       ///< the player's data, all or some sections
constexpr int kFetchConfiguration = 304;  ///< a configuration file
constexpr int kReportPayState = 305;      ///< the platform has told how a payment stands
constexpr int kSetCheckpoint = 335;       ///< how far the tutorial has come
constexpr int kChangePassword = 337;      ///< of the account, by the old one
constexpr int kBindAccount = 338;         ///< an e-mail address and a password for a device's account
constexpr int kReportLowMemory = 339;     ///< the device runs out of memory
constexpr int kReportShared = 350;        ///< the player has shared the game

// --- The player ---
constexpr int kChooseHero = 319;    ///< the first hero, and his name
constexpr int kLearnSkill = 326;    ///< a skill, or its next level
constexpr int kPlaceSkill = 327;    ///< into a slot; 0 empties it
constexpr int kSetMotto = 329;      ///< the sentence that others read in his profile
constexpr int kSetFace = 330;       ///< which of his hero's faces stands for him
constexpr int kSellSkill = 331;     ///< forgets a skill, for coins
constexpr int kDescribeHero = 344;  ///< anybody's, with what he wears

// --- Camp ---
constexpr int kEmptyMine = 312;         ///< takes the coins that are ready
constexpr int kStudyInCamp = 347;       ///< a technology of the town center
constexpr int kSpeedUpCampStudy = 348;  ///< for zeus or items, free for beginners
constexpr int kPutOutFire = 362;        ///< repairs one of the player's own buildings
constexpr int kListPrizes = 365;        ///< what the lottery's wheel shows
constexpr int kDrawPrize = 366;         ///< turns the lottery's wheel

// --- Army ---
constexpr int kRecruit = 311;            ///< a negative count takes soldiers out of the queue
constexpr int kSetGuard = 313;           ///< who guards the camp
constexpr int kUpgradeUnit = 321;        ///< the next level of a class
constexpr int kSpeedUpRecruiting = 322;  ///< for zeus or items, free for beginners
constexpr int kSaveFormation = 323;      ///< keeps it for later fights
constexpr int kSetTotem = 324;           ///< from the bag into a slot of the army
constexpr int kRemoveTotem = 325;        ///< back into the bag
constexpr int kSpeedUpUpgrade = 332;     ///< of a class; for zeus or items, free for beginners
constexpr int kStudyForArmy = 372;       ///< a technology of the laboratory
constexpr int kSpeedUpArmyStudy = 373;   ///< for zeus or items

// --- Equipment ---
constexpr int kForge = 351;          ///< makes a piece of chance quality from materials
constexpr int kTakeApart = 352;      ///< destroys a piece for some of its materials
constexpr int kInfuse = 370;         ///< feeds materials to a piece
constexpr int kStrengthen = 371;     ///< lifts a piece that is fed to the next quality
constexpr int kPutOn = 806;          ///< a piece from the bag
constexpr int kTakeOff = 807;        ///< a piece, back into the bag
constexpr int kListEquipment = 819;  ///< the store's
constexpr int kBuyEquipment = 820;   ///< a piece of the store's list

// --- Store and offers ---
constexpr int kListNotices = 336;  ///< the notices of the day
constexpr int kBuyRoom = 340;      ///< for more soldiers
constexpr int kBuyEnergy = 341;    ///< dearer with each time on a day
constexpr int kRedeemCode = 357;   ///< a gift code
constexpr int kBuyCoins = 359;     ///< for zeus
constexpr int kBuyItems = 802;     ///< props and materials of the store
constexpr int kSellItems = 803;    ///< props, or one piece of equipment
constexpr int kListPacks = 813;    ///< the store's gift packs
constexpr int kBuyPack = 814;      ///< one of the gift packs
constexpr int kUseItem = 815;      ///< opens a pack, or uses a card
constexpr int kTopUp = 999;        ///< a payment's receipt

// --- Tasks and rewards ---
constexpr int kClaimLoginReward = 333;  ///< for the days in a row
constexpr int kWinDrill = 342;          ///< a task's fight, whose armies the client has in its tables
constexpr int kClaimAchievement = 343;  ///< the reward of one that is reached
constexpr int kOpenDailyChest = 349;    ///< for daily tasks that are done
constexpr int kClaimTask = 901;         ///< the reward of a task that is done
constexpr int kShowTaskEnemy = 902;     ///< the army that a task fights
constexpr int kStartTaskFight = 903;    ///< it begins
constexpr int kEndTaskFight = 904;      ///< it has ended

// --- Arena, raids and the world boss ---
constexpr int kStartRivalFight = 315;  ///< an attack or a revenge
constexpr int kEndRivalFight = 316;    ///< it has ended
constexpr int kShowRobber = 317;       ///< the army of one who has raided the camp
constexpr int kFetchReplay = 318;      ///< of a report
constexpr int kListRanking = 328;      ///< the arena's best, by their medals
constexpr int kDescribeBoss = 345;     ///< when the world boss can be fought, and what is left of him
constexpr int kListRankAwards = 358;   ///< what the ranks bring
constexpr int kListRivals = 360;       ///< whom the player can attack
constexpr int kShowRival = 361;        ///< a rival's army, before the attack
constexpr int kShowBoss = 905;         ///< the world boss's army
constexpr int kStartBossFight = 906;   ///< it begins
constexpr int kEndBossFight = 907;     ///< it has ended, with so much damage
constexpr int kListBossAwards = 908;   ///< what the damage brings, and the rule

// --- Maps ---
constexpr int kListDrops = 310;      ///< what drops where
constexpr int kEnterMap = 320;       ///< also back to it from a fight; the reply has the state of its objects
constexpr int kPickUp = 603;         ///< a thing that lies on the map
constexpr int kShowMapEnemy = 604;   ///< the army of a creep or a hero
constexpr int kStartMapFight = 605;  ///< it begins
constexpr int kEndMapFight = 606;    ///< it has ended
constexpr int kThrowLever = 608;     ///< opens or closes a road block
constexpr int kOpenDoor = 610;       ///< with its key
constexpr int kLeaveMap = 611;       ///< by its exit
constexpr int kOpenBox = 612;        ///< a treasure box
constexpr int kListVisited = 614;    ///< where the fog has gone
constexpr int kLightTeleporter = 616;  ///< from then on it can be used
constexpr int kBuyMapFights = 617;     ///< more tries at a beaten enemy
constexpr int kClaimClearing = 618;    ///< the reward for beating every creep
constexpr int kClaimStars = 619;       ///< the reward for all their stars
constexpr int kSweep = 620;            ///< beats an enemy again without a fight

// --- Mystery land ---
constexpr int kRestartMystery = 701;     ///< the way begins anew
constexpr int kClaimTreasure = 702;      ///< the next one that is won
constexpr int kDescribeNode = 703;       ///< who holds a node
constexpr int kShowMysteryEnemy = 704;   ///< the army that comes next
constexpr int kStartMysteryFight = 705;  ///< it begins
constexpr int kEndMysteryFight = 706;    ///< it has ended
constexpr int kBuyMysteryFights = 707;   ///< more tries after defeats

// --- Friends and mail ---
constexpr int kDeleteLetter = 355;       ///< of the mail
constexpr int kPutOutFriendsFire = 363;  ///< during a visit
constexpr int kAskForFriendship = 501;   ///< the other can accept or reject
constexpr int kAcceptFriendship = 502;   ///< another's request
constexpr int kRejectFriendship = 503;   ///< another's request
constexpr int kEndFriendship = 504;      ///< with one of the friends
constexpr int kRecommendFriends = 506;   ///< who could become a friend
constexpr int kShowFriend = 507;         ///< his army, for a fight that costs and brings nothing
constexpr int kSearchPlayer = 509;       ///< by his name
constexpr int kTellFriends = 510;        ///< a line of chat, or a replay
constexpr int kCheerOn = 511;            ///< a friend, during a visit; both get energy
constexpr int kVisit = 512;              ///< a friend's camp
constexpr int kEmptyFriendsMine = 515;   ///< a share of it, during a visit
constexpr int kOpenFriendsChest = 516;   ///< during a visit
constexpr int kLendHand = 517;           ///< speeds one of a friend's buildings up
constexpr int kClaimLetter = 816;        ///< what is attached to it

// --- Union ---
constexpr int kFoundUnion = 951;       ///< the player leads it then
constexpr int kRecommendUnions = 952;  ///< those that can be joined
constexpr int kApplyToUnion = 953;     ///< its leaders accept or reject
constexpr int kAcceptMember = 954;     ///< who has applied
constexpr int kRejectMember = 955;     ///< who has applied
constexpr int kSearchUnion = 956;      ///< by its name
constexpr int kFetchUnion = 957;       ///< the player's own, whole
constexpr int kLeaveUnion = 958;       ///< one that the player leads ends with this
constexpr int kExpelMember = 959;      ///< the leader alone does this
constexpr int kDonate = 960;           ///< materials, for reputation
constexpr int kHelpMember = 961;       ///< with his recruits
constexpr int kTellUnion = 962;        ///< a line of chat, or a replay
constexpr int kListUnionAwards = 963;  ///< what a union brings
constexpr int kAppoint = 964;          ///< makes a deputy, or recalls one

/// Those that open an account or the game: they travel in the clear, and tell nothing of earlier syncs.
[[nodiscard]] constexpr bool isOfAccount(int request) {
    return request > 100 && request < 300 && request != 200;
}

/// Those that only ask, so that a player who sends one again neither pays nor loses anything.
[[nodiscard]] constexpr bool isQuestion(int request) {
    switch (request) {
        case kShowRobber:
        case kFetchReplay:
        case kEnterMap:
        case kListRanking:
        case kDescribeHero:
        case kDescribeBoss:
        case kListRankAwards:
        case kShowRival:
        case kListPrizes:
        case kRecommendFriends:
        case kShowFriend:
        case kSearchPlayer:
        case kListVisited:
        case kVisit:
        case kShowMapEnemy:
        case kDescribeNode:
        case kShowMysteryEnemy:
        case kListEquipment:
        case kShowTaskEnemy:
        case kShowBoss:
        case kListBossAwards:
        case kRecommendUnions:
        case kSearchUnion:
        case kListUnionAwards:
            return true;
        default:
            return false;
    }
}

/// Their replies also bring news of the union.
[[nodiscard]] constexpr bool isOfUnion(int request) {
    return request >= kFoundUnion && request <= kTopUp;
}

}  // namespace Requests

/// What the server tells by itself. 60000 to 65000 are pushes.
namespace Pushes {

constexpr int kUserData = 60001;          ///< nothing but "userdata"
constexpr int kTips = 60002;              ///< what a friend has done, for the rolling tips
constexpr int kFriendState = 60003;       ///< somebody is a friend now, or no longer
constexpr int kChat = 60004;              ///< friends' lines
constexpr int kUnused = 60005;            ///< taken in silence
constexpr int kUnionAccepted = 60006;     ///< the player is in a union now
constexpr int kUnionRecruitment = 60007;  ///< members who want help with their recruits

}  // namespace Pushes
