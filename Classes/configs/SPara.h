/*
 * Keeps the member names of the JSON documents in one place, so that the code that reads a member
 * and the code that writes it use the same text. A loader such as SpellConfig passes a constant
 * together with a JSON object, and the text alone decides which member is found. Constants of
 * equal text are therefore interchangeable in JSON, but not where the address is the identity.
 * Changing a text changes the data format: documents that already exist keep the old member name.
 */
#pragma once

/// The keys of the JSON documents: requests, replies, configuration and save files.
///
/// Several constants may share one text and so name one member. Some are also keys of the value board, which
/// compares addresses: each is therefore an array of its own.
class SPara {
public:
    // The class is only a scope for static members, so no object of it is needed. A static
    // constexpr member is implicitly inline, which gives each array one address in the whole
    // program, however many source files include this header. Copying a key into a std::string
    // keeps the text but loses that address.
    SPara() = delete;

    // Messages and errors
    static constexpr char kCmd[] = "cmd";
    // JSON member names are case-sensitive, so the capitals here and in kTmxName belong to the
    // key.
    static constexpr char kErrorCode[] = "ErrorCode";
    static constexpr char kKey[] = "key";
    static constexpr char kKeys[] = "keys";
    static constexpr char kAll[] = "all";
    static constexpr char kList[] = "list";
    static constexpr char kUserData[] = "userdata";
    static constexpr char kChanelKey[] = "chanelKey";
    static constexpr char kParamsConfig[] = "global_l";

    // Account, identity and login
    static constexpr char kUid[] = "uid";
    static constexpr char kUname[] = "uname";
    static constexpr char kPasswd[] = "passwd";
    static constexpr char kSkey[] = "skey";
    static constexpr char kSSkey[] = "sskey";
    static constexpr char kName[] = "name";
    // Reads the same JSON member as kName. On the value board the two are different keys: what is
    // stored under one is not found under the other.
    static constexpr char kUserName[] = "name";
    static constexpr char kIcon[] = "icon";
    static constexpr char kEmail[] = "email";
    static constexpr char kAddress[] = "addr";
    static constexpr char kSign[] = "sign";
    static constexpr char kCountryCode[] = "cou_c";
    static constexpr char kLanguageCode[] = "lang_c";
    static constexpr char kRegFinished[] = "reg_f";
    // The texts status, state and stat name three separate members, so take care which of kStatus,
    // kState and kStat a document uses.
    static constexpr char kStatus[] = "status";
    static constexpr char kUserExp[] = "exp";

    // Common fields
    static constexpr char kID[] = "id";
    static constexpr char kGroupID[] = "g_id";
    static constexpr char kType[] = "t";
    // SpellConfig meets this key at three depths. In a spell's record it holds the array of
    // levels, in one of those levels the main number of the spell, and in a row of the open array
    // the cost of learning.
    static constexpr char kValue[] = "v";
    static constexpr char kLevel[] = "level";
    // Not interchangeable with kLevel, whose text is level. In the open rows of a spell, lv is the
    // player level that the row demands.
    static constexpr char kLv[] = "lv";
    static constexpr char kTime[] = "time";
    static constexpr char kCount[] = "count";
    static constexpr char kIdx[] = "idx";
    static constexpr char kPos[] = "pos";
    static constexpr char kX[] = "x";
    static constexpr char kY[] = "y";
    static constexpr char kFlag[] = "flag";
    static constexpr char kState[] = "state";
    static constexpr char kSceneState[] = "scene_state";
    static constexpr char kLength[] = "len";
    static constexpr char kAngle[] = "angle";
    static constexpr char kDone[] = "done";
    static constexpr char kRefresh[] = "fresh";
    static constexpr char kTip[] = "tip";
    // The text is the constant's own name, prefix and capital included, unlike the plain tip of
    // kTip. Shortening it to match would address a different member.
    static constexpr char kTips[] = "kTips";
    static constexpr char kContent[] = "content";
    static constexpr char kLocation[] = "loc";
    static constexpr char kLife[] = "life";
    static constexpr char kStat[] = "stat";
    static constexpr char kRate[] = "rate";
    static constexpr char kScore[] = "score";
    static constexpr char kTimeStart[] = "tstart";
    static constexpr char kTimeUsed1[] = "tused1";
    static constexpr char kTend[] = "tend";
    static constexpr char kFrom[] = "from";
    static constexpr char kTarget[] = "target";
    static constexpr char kSelf[] = "self";
    static constexpr char kPublic[] = "public";
    static constexpr char kOffsetList[] = "o_l";
    static constexpr char kPrice[] = "price";
    // Spell records do not use this key for their player levels: SpellConfig takes those from lv,
    // inside an array called open.
    static constexpr char kOpenLevel[] = "openlv";

    // Player sections and currencies
    static constexpr char kFinance[] = "finance";
    static constexpr char kBase[] = "base";
    static constexpr char kCamp[] = "camp";
    static constexpr char kHero[] = "hero";
    static constexpr char kTask[] = "task";
    static constexpr char kAchievement[] = "achievement";
    static constexpr char kBag[] = "bag";
    // A member apart from bag_grid_max below; neither stands in for the other.
    static constexpr char kBagMax[] = "b_max";
    static constexpr char kBagGridMax[] = "bag_grid_max";
    static constexpr char kMetal[] = "metal";
    static constexpr char kZeus[] = "zeus";
    static constexpr char kRuby[] = "ruby";
    static constexpr char kCoin[] = "coin";
    static constexpr char kPkCoin[] = "pkcoin";
    static constexpr char kXp[] = "xp";
    static constexpr char kTutorialCheckPoint[] = "tutorial_checkpoint";
    static constexpr char kTutorialStage[] = "tutorial_stage";
    static constexpr char kShopEquips[] = "shop_equips";
    static constexpr char kTotem[] = "totem";
    static constexpr char kIdent[] = "ident";
    static constexpr char kIdentifiedTime[] = "i_time";
    static constexpr char kIdentifiedCoin[] = "i_coin";

    // Camp, army and recruitment
    static constexpr char kPopu[] = "popu";
    static constexpr char kPopuMax[] = "popm";
    static constexpr char kCoinMax[] = "coin_max";
    static constexpr char kSalary[] = "sal_s";
    static constexpr char kSalaryMax[] = "sal_max";
    static constexpr char kRecruitCoin[] = "r_coin";
    static constexpr char kRecruitTime[] = "r_time";
    static constexpr char kOpenCoin[] = "o_coin";
    static constexpr char kOpenTime[] = "o_time";
    static constexpr char kOpenRuby[] = "o_ruby";
    static constexpr char kPopuList[] = "popu_l";
    static constexpr char kEngList[] = "eng_l";
    static constexpr char kUnits[] = "units";
    static constexpr char kUpgrade[] = "upg";
    static constexpr char kRecruitingUnits[] = "recr";
    static constexpr char kGuardUnits[] = "guard";
    static constexpr char kDonatedCarriedUnits[] = "dn_carried";
    static constexpr char kDonatedCampUnits[] = "dn_camp";
    static constexpr char kAvailableCarriedUnits[] = "av_carried";
    static constexpr char kAvailableCampUnits[] = "av_camp";
    static constexpr char kArmyTypes[] = "armtypes";
    static constexpr char kArmy[] = "army";
    static constexpr char kSoldiers[] = "soldiers";
    // The text is type, whereas kType is the single letter t.
    static constexpr char kHeroType[] = "type";
    // Equal in text to kLevel. A JSON object has room for one such member, so writing through both
    // constants into the same object leaves only the later value.
    static constexpr char kHeroLevel[] = "level";
    static constexpr char kHerot[] = "herot";
    static constexpr char kLayout[] = "layout";

    // Items, skills and equipment
    static constexpr char kProps[] = "props";
    static constexpr char kProp[] = "prop";
    static constexpr char kPropId[] = "propid";
    static constexpr char kSkill[] = "skill";
    static constexpr char kSkills[] = "skills";
    // The text is singular although the constant is plural; props and skills keep their s.
    static constexpr char kEquips[] = "equip";
    static constexpr char kHeroSkill[] = "hs";
    static constexpr char kHeroEquip[] = "he";
    static constexpr char kEquipType[] = "e_t";
    // Shares e_t with kEquipType, so both constants reach one number in an object and cannot hold
    // different values there.
    static constexpr char kHeroItemUIType[] = "e_t";
    static constexpr char kQualityType[] = "qual";
    static constexpr char kCurType[] = "t_cur";
    static constexpr char kCanSell[] = "c_sell";

    // Unit and spell attributes
    static constexpr char kHp[] = "hp";
    // SpellConfig reads it from a spell's level as a whole number and then keeps it as a float, so
    // its mana never has a fraction.
    static constexpr char kMp[] = "mp";
    static constexpr char kAttackPoint[] = "ap";
    static constexpr char kDefencePoint[] = "dp";
    // This and kDp repeat the texts of kAttackPoint and kDefencePoint. They differ from at and df,
    // the texts of kAttack and kDefence, which are members of their own.
    static constexpr char kAp[] = "ap";
    static constexpr char kDp[] = "dp";
    static constexpr char kAttackType[] = "att";
    static constexpr char kDefenceType[] = "dft";
    static constexpr char kOdd[] = "odd";
    static constexpr char kEng[] = "eng";
    static constexpr char kArmor[] = "ar";
    static constexpr char kCritical[] = "crt";
    static constexpr char kSpeed[] = "spd";
    // The same member as kSpeed. The longer aspd and mspd below are separate attributes.
    static constexpr char kSpd[] = "spd";
    static constexpr char kCoolDown[] = "cd";
    static constexpr char kAttackSpeed[] = "aspd";
    static constexpr char kMoveSpeed[] = "mspd";
    static constexpr char kAutoHp[] = "ahp";
    static constexpr char kAutoMp[] = "amp";
    static constexpr char kAttackToHp[] = "athp";
    static constexpr char kAttackToMp[] = "atmp";
    static constexpr char kSlow[] = "slow";
    static constexpr char kFrozen[] = "fr";
    static constexpr char kPoison[] = "poi";
    static constexpr char kRed[] = "red";
    static constexpr char kBlue[] = "blue";
    static constexpr char kSpell[] = "spell";
    // In a spell's level this is the range, counted in grid cells.
    static constexpr char kRangeX[] = "rg_x";
    static constexpr char kRangeY[] = "rg_y";
    static constexpr char kWidth[] = "wid";
    static constexpr char kHeight[] = "hei";
    // Appears twice in a spell's record with different meanings: at the top it is the seconds that
    // the hero is busy casting, inside a level it is the duration belonging to that level.
    static constexpr char kDuration[] = "dura";
    // The second value of a spell's level. Its meaning depends on the sort of spell:
    // Soulblade_FireSmash_Config shows it as a plain number, IceFrozen_Config as a share of the
    // equipment's mana.
    static constexpr char kAttach[] = "attach";
    // Seconds between the cast and its effect. It stands in the spell's record itself, not in the
    // single levels.
    static constexpr char kAtackTiming[] = "ak_timing";

    // Battles, PvP and replays
    static constexpr char kAttack[] = "at";
    static constexpr char kDefence[] = "df";
    static constexpr char kRob[] = "rob";
    static constexpr char kCanRob[] = "canrob";
    static constexpr char kSrcId[] = "srcid";
    static constexpr char kHurt[] = "hurt";
    static constexpr char kReplay[] = "replay";
    static constexpr char kWin[] = "win";
    static constexpr char kLoss[] = "loss";
    static constexpr char kReward[] = "rew";
    static constexpr char kRandomReward[] = "r_rew";
    static constexpr char kPvpWin[] = "pvp_win";
    static constexpr char kPvpNum[] = "pvp_num";
    // From here to kRightName the keys come in pairs that differ only in their first letter, l or
    // r. Mixing up a pair still gives a valid key, so the sides would be swapped without any
    // error.
    static constexpr char kLeftArmyKey[] = "la";
    static constexpr char kRightArmyKey[] = "ra";
    static constexpr char kLeftLevel[] = "llv";
    static constexpr char kRightLevel[] = "rlv";
    static constexpr char kLeftName[] = "lname";
    static constexpr char kRightName[] = "rname";

    // Social, unions and mail
    static constexpr char kFriends[] = "friends";
    static constexpr char kSocial[] = "social";
    static constexpr char kRecom[] = "recom";
    static constexpr char kVisitor[] = "visitor";
    static constexpr char kVerified[] = "veri";
    static constexpr char kUnverified[] = "unveri";
    static constexpr char kRequestlist[] = "reqlist";
    static constexpr char kBlacklist[] = "blacklist";
    static constexpr char kRecentVisitors[] = "rec_v";
    static constexpr char kCommonFriends[] = "cf";
    static constexpr char kAlia[] = "alia";
    static constexpr char kAid[] = "aid";
    static constexpr char kLogo[] = "logo";
    static constexpr char kFromSelf[] = "fromSelf";
    static constexpr char kMail[] = "mail";
    static constexpr char kMailTitle[] = "title";
    static constexpr char kCheerEnable[] = "cheer_able";
    static constexpr char kPear[] = "pear";
    static constexpr char kPearUid[] = "pear_uid";

    // Maps
    static constexpr char kMaps[] = "maps";
    static constexpr char kMapId[] = "m_id";
    static constexpr char kMapFile[] = "m_file";
    static constexpr char kMapSkin[] = "m_skin";
    static constexpr char kParentId[] = "p_id";
    static constexpr char kMapMaxHeight[] = "max_h";
    static constexpr char kInsid[] = "insid";
    static constexpr char kTmxName[] = "TmxName";
};
