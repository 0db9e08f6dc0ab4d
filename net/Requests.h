#pragma once

/// All that the client asks of the server, by the number that a frame carries. A name says what the player
/// does or gets; what a request carries is told where the server answers it (`server/commands/`).
///
/// 101 to 199 go to the account server, all others to the game's. 951 to 999 also bring news of the union.
namespace Requests {

// --- Account and session ---
constexpr int kCheckVersion = 101;     ///< the list of worlds
constexpr int kAuthenticate = 102;     ///< proves who the player is; the reply brings the session's keys
constexpr int kRecoverPassword = 103;  ///< a mail to one who has forgotten it
constexpr int kCheckResources = 104;   ///< the index of the resource files, if there is a newer one
constexpr int kFetchResource = 105;    ///< a piece of a resource file
constexpr int kLogIn = 201;            ///< opens the game
constexpr int kHeartBeat = 301;        ///< the client is still there
constexpr int kFetchUserData = 303;    ///< the player's data, all or some sections
constexpr int kFetchConfiguration = 304;
constexpr int kReportPayState = 305;
constexpr int kSetCheckpoint = 335;  ///< how far the tutorial has come
constexpr int kChangePassword = 337;
constexpr int kBindAccount = 338;  ///< an e-mail address and a password for a device's account
constexpr int kReportLowMemory = 339;
constexpr int kReportShared = 350;  ///< the player has shared the game

// --- The player ---
constexpr int kChooseHero = 319;  ///< the first hero, and his name
constexpr int kLearnSkill = 326;  ///< a skill, or its next level
constexpr int kPlaceSkill = 327;  ///< into a slot; 0 empties it
constexpr int kSetMotto = 329;
constexpr int kSetFace = 330;
constexpr int kSellSkill = 331;
constexpr int kDescribeHero = 344;  ///< anybody's, with what he wears

// --- Camp ---
constexpr int kEmptyMine = 312;
constexpr int kStudyInCamp = 347;  ///< a technology of the town center
constexpr int kSpeedUpCampStudy = 348;
constexpr int kPutOutFire = 362;
constexpr int kListPrizes = 365;  ///< what the lottery's wheel shows
constexpr int kDrawPrize = 366;

// --- Army ---
constexpr int kRecruit = 311;      ///< a negative count takes soldiers out of the queue
constexpr int kSetGuard = 313;     ///< who guards the camp
constexpr int kUpgradeUnit = 321;  ///< the next level of a class
constexpr int kSpeedUpRecruiting = 322;
constexpr int kSaveFormation = 323;
constexpr int kSetTotem = 324;
constexpr int kRemoveTotem = 325;
constexpr int kSpeedUpUpgrade = 332;
constexpr int kStudyForArmy = 372;  ///< a technology of the laboratory
constexpr int kSpeedUpArmyStudy = 373;

// --- Equipment ---
constexpr int kForge = 351;
constexpr int kTakeApart = 352;
constexpr int kInfuse = 370;      ///< feeds materials to a piece
constexpr int kStrengthen = 371;  ///< lifts a piece that is fed to the next quality
constexpr int kPutOn = 806;
constexpr int kTakeOff = 807;
constexpr int kListEquipment = 819;  ///< the store's
constexpr int kBuyEquipment = 820;

// --- Store and offers ---
constexpr int kListNotices = 336;  ///< the notices of the day
constexpr int kBuyRoom = 340;      ///< for more soldiers
constexpr int kBuyEnergy = 341;
constexpr int kRedeemCode = 357;  ///< a gift code
constexpr int kBuyCoins = 359;
constexpr int kBuyItems = 802;
constexpr int kSellItems = 803;  ///< props, or one piece of equipment
constexpr int kListPacks = 813;  ///< the store's gift packs
constexpr int kBuyPack = 814;
constexpr int kUseItem = 815;  ///< opens a pack, or uses a card
constexpr int kTopUp = 999;    ///< a payment's receipt

// --- Tasks and rewards ---
constexpr int kClaimLoginReward = 333;
constexpr int kWinDrill = 342;  ///< a task's fight against nobody
constexpr int kClaimAchievement = 343;
constexpr int kOpenDailyChest = 349;
constexpr int kClaimTask = 901;
constexpr int kShowTaskEnemy = 902;
constexpr int kStartTaskFight = 903;
constexpr int kEndTaskFight = 904;

// --- Arena, raids and the world boss ---
constexpr int kStartRivalFight = 315;  ///< an attack or a revenge
constexpr int kEndRivalFight = 316;
constexpr int kShowRobber = 317;  ///< the army of one who has raided the camp
constexpr int kFetchReplay = 318;
constexpr int kListRanking = 328;
constexpr int kDescribeBoss = 345;  ///< when the world boss can be fought, and what is left of him
constexpr int kListRankAwards = 358;
constexpr int kListRivals = 360;
constexpr int kShowRival = 361;
constexpr int kShowBoss = 905;
constexpr int kStartBossFight = 906;
constexpr int kEndBossFight = 907;
constexpr int kListBossAwards = 908;

// --- Maps ---
constexpr int kListDrops = 310;  ///< what drops where
constexpr int kEnterMap = 320;
constexpr int kPickUp = 603;
constexpr int kShowMapEnemy = 604;
constexpr int kStartMapFight = 605;
constexpr int kEndMapFight = 606;
constexpr int kThrowLever = 608;
constexpr int kOpenDoor = 610;
constexpr int kLeaveMap = 611;
constexpr int kOpenBox = 612;
constexpr int kListVisited = 614;  ///< where the fog has gone
constexpr int kLightTeleporter = 616;
constexpr int kBuyMapFights = 617;   ///< more tries at a beaten enemy
constexpr int kClaimClearing = 618;  ///< the reward for beating every creep
constexpr int kClaimStars = 619;     ///< the reward for all their stars
constexpr int kSweep = 620;          ///< beats an enemy again without a fight

// --- Mystery land ---
constexpr int kRestartMystery = 701;
constexpr int kClaimTreasure = 702;
constexpr int kDescribeNode = 703;
constexpr int kShowMysteryEnemy = 704;
constexpr int kStartMysteryFight = 705;
constexpr int kEndMysteryFight = 706;
constexpr int kBuyMysteryFights = 707;

// --- Friends and mail ---
constexpr int kDeleteLetter = 355;
constexpr int kPutOutFriendsFire = 363;
constexpr int kAskForFriendship = 501;
constexpr int kAcceptFriendship = 502;
constexpr int kRejectFriendship = 503;
constexpr int kEndFriendship = 504;
constexpr int kRecommendFriends = 506;
constexpr int kShowFriend = 507;  ///< his army, for a friendly comparison
constexpr int kSearchPlayer = 509;
constexpr int kTellFriends = 510;  ///< a line of chat, or a replay
constexpr int kCheerOn = 511;
constexpr int kVisit = 512;  ///< a friend's camp
constexpr int kEmptyFriendsMine = 515;
constexpr int kOpenFriendsChest = 516;
constexpr int kLendHand = 517;     ///< speeds one of a friend's buildings up
constexpr int kClaimLetter = 816;  ///< what is attached to it

// --- Union ---
constexpr int kFoundUnion = 951;
constexpr int kRecommendUnions = 952;
constexpr int kApplyToUnion = 953;
constexpr int kAcceptMember = 954;
constexpr int kRejectMember = 955;
constexpr int kSearchUnion = 956;
constexpr int kFetchUnion = 957;  ///< the player's own, whole
constexpr int kLeaveUnion = 958;
constexpr int kExpelMember = 959;
constexpr int kDonate = 960;
constexpr int kHelpMember = 961;  ///< with his recruits
constexpr int kTellUnion = 962;   ///< a line of chat, or a replay
constexpr int kListUnionAwards = 963;
constexpr int kAppoint = 964;  ///< makes a deputy, or recalls one

}  // namespace Requests

/// What the server tells by itself. 60000 to 65000 are pushes.
namespace Pushes {

constexpr int kUserData = 60001;     ///< nothing but "userdata"
constexpr int kTips = 60002;         ///< what a friend has done, for the rolling tips
constexpr int kFriendState = 60003;  ///< somebody is a friend now, or no longer
constexpr int kChat = 60004;
constexpr int kUnused = 60005;            ///< taken in silence
constexpr int kUnionAccepted = 60006;     ///< the player is in a union now
constexpr int kUnionRecruitment = 60007;  ///< members who want help with their recruits

}  // namespace Pushes
