// The members of the small registries, one a line. Members without an id are numbered from 0.

#include "Classes/configs/AbilityType.h"
#include "Classes/configs/AlliaEventType.h"
#include "Classes/configs/ArmTechType.h"
#include "Classes/configs/AttackType.h"
#include "Classes/configs/ButtonType.h"
#include "Classes/configs/Currency.h"
#include "Classes/configs/DefenceType.h"
#include "Classes/configs/FontNumType.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/LayoutEditType.h"
#include "Classes/configs/MapFactionType.h"
#include "Classes/configs/MapType.h"
#include "Classes/configs/Option.h"
#include "Classes/configs/QualityType.h"
#include "Classes/configs/RewardSourceType.h"
#include "Classes/configs/SharedPlatType.h"
#include "Classes/configs/SpellAbilityType.h"
#include "Classes/configs/TechType.h"
#include "Classes/configs/TipMsgType.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/configs/UnionMembersType.h"

// The objects in this file are built in the order of their lines, but in no guaranteed order
// against the globals of other source files. An initializer elsewhere must therefore not rely on
// them being ready. Each is the one definition of a static member declared in its class: a second
// one, or a missing one that is used, fails at linking.
AttackType AttackType::at_normal{"at_normal", 0};
AttackType AttackType::at_sting{"at_sting", 1};
AttackType AttackType::at_magic{"at_magic", 2};
AttackType AttackType::at_hero{"at_hero", 3};

// Ids are unique only within one registry: 1 is dt_light here and at_sting among the attacks. A
// bare number must travel with the knowledge of its type.
DefenceType DefenceType::dt_none{"dt_none", 0};
DefenceType DefenceType::dt_light{"dt_light", 1};
DefenceType DefenceType::dt_heavy{"dt_heavy", 2};
DefenceType DefenceType::dt_hero{"dt_hero", 3};

// 0 is a real quality, so it cannot stand for "no quality".
QualityType QualityType::qt_general{"qt_general", 0};
QualityType QualityType::qt_noble{"qt_noble", 1};
QualityType QualityType::qt_fabulous{"qt_fabulous", 2};
QualityType QualityType::qt_brilliant{"qt_brilliant", 3};

ButtonType ButtonType::bt_sword{"bt_sword", 0};
ButtonType ButtonType::bt_arrow{"bt_arrow", 1};

LayoutEditType LayoutEditType::let_save{"let_save", 0};
LayoutEditType LayoutEditType::let_read{"let_read", 1};

// The ids start at 1, unlike those of the registries above, so an id is not a zero-based index;
// subtract 1 first.
FontNumType FontNumType::red0{"red0", 1};
FontNumType FontNumType::red1{"red1", 2};
FontNumType FontNumType::blue0{"blue0", 3};
FontNumType FontNumType::blue1{"blue1", 4};

// Both ids are nonzero, so an id must be compared and not tested as a flag.
UnionMembersType UnionMembersType::formal{"formal", 1};
UnionMembersType UnionMembersType::informal{"informal", 2};

// These ids have gaps and do not follow the order of the lines: mail with 18 stands after qq with
// 24. Neither the position nor the number of entries says anything about an id, and a new entry
// needs a number that is not yet taken.
SharedPlatType SharedPlatType::weibo{"weibo", 1};
SharedPlatType SharedPlatType::tecentweibo{"tecentweibo", 2};
SharedPlatType SharedPlatType::qzone{"qzone", 6};
SharedPlatType SharedPlatType::weixisession{"weixisession", 22};
SharedPlatType SharedPlatType::weixitimeline{"weixitimeline", 23};
SharedPlatType SharedPlatType::qq{"qq", 24};
SharedPlatType SharedPlatType::mail{"mail", 18};
SharedPlatType SharedPlatType::sms{"sms", 19};
SharedPlatType SharedPlatType::twitter{"twitter", 11};
SharedPlatType SharedPlatType::facebook{"facebook", 10};

// No source has the id 0, so a zero matches none of them.
RewardSourceType RewardSourceType::rs_map{"rs_map", 1};
RewardSourceType RewardSourceType::rs_map2{"rs_map2", 2};
RewardSourceType RewardSourceType::rs_worldboss{"rs_worldboss", 3};
RewardSourceType RewardSourceType::rs_testtower{"rs_testtower", 4};
RewardSourceType RewardSourceType::rs_wonder{"rs_wonder", 5};

MapType MapType::normal{"normal", 0};
MapType MapType::elite{"elite", 1};

// -1 lies outside the range 0 to 7 of the real technologies, so this entry must not be used as an
// index.
TechType TechType::fdefault{"fdefault", -1};
TechType TechType::arms{"arms", 0};
TechType TechType::lab{"lab", 1};
TechType TechType::store{"store", 2};
TechType TechType::mine{"mine", 3};
TechType TechType::popu{"popu", 4};
TechType TechType::wall{"wall", 5};
// Prices::ofStudy charges rubies for this one and for recr, and coins for all others. A technology
// added here is thus priced in coins until that function names it as well.
TechType TechType::eng_max{"eng_max", 6};
TechType TechType::recr{"recr", 7};

// As with the technologies, the default is -1, but the real entries begin at 1 and 0 is left out.
ArmTechType ArmTechType::fdefault{"fdefault", -1};
ArmTechType ArmTechType::life_value{"life_value", 1};
// The attack entries have the id of their AttackType plus 2: at_magic is 2 there and 4 here. The
// defence entries have that of their DefenceType plus 5: dt_heavy is 2 there and 7 here. The hero
// types have no entry, and the sum misleads for them: at_hero gives 3 + 2 = 5, which is dt_none.
ArmTechType ArmTechType::at_normal{"at_normal", 2};
ArmTechType ArmTechType::at_sting{"at_sting", 3};
ArmTechType ArmTechType::at_magic{"at_magic", 4};
ArmTechType ArmTechType::dt_none{"dt_none", 5};
ArmTechType ArmTechType::dt_light{"dt_light", 6};
ArmTechType ArmTechType::dt_heavy{"dt_heavy", 7};

HeroItemUIType HeroItemUIType::el_helmet{"el_helmet", 1};
HeroItemUIType HeroItemUIType::el_weapon{"el_weapon", 2};
HeroItemUIType HeroItemUIType::el_cloth{"el_cloth", 3};
HeroItemUIType HeroItemUIType::el_pants{"el_pants", 4};
HeroItemUIType HeroItemUIType::el_shoe{"el_shoe", 5};
HeroItemUIType HeroItemUIType::el_decorate{"el_decorate", 6};
HeroItemUIType HeroItemUIType::el_skill{"el_skill", 7};
HeroItemUIType HeroItemUIType::el_patch{"el_patch", 8};
HeroItemUIType HeroItemUIType::el_prop{"el_prop", 9};
// The empty case is an entry of its own with the highest id, not 0; code that looks for "nothing
// here" must compare with this one.
HeroItemUIType HeroItemUIType::el_noitem{"el_noitem", 10};

// Without written ids the order of the lines decides: unkown is 0, self 1 and creep 5. A line
// inserted or moved in between shifts all that follow, so new entries belong at the end. The text
// is a literal apart from the identifier, and the compiler does not check that the two agree; a
// rename has to change both.
MapFactionType MapFactionType::unkown{"unkown"};
MapFactionType MapFactionType::self{"self"};
MapFactionType MapFactionType::friends{"friends"};
MapFactionType MapFactionType::enemy{"enemy"};
MapFactionType MapFactionType::neutral{"neutral"};
MapFactionType MapFactionType::creep{"creep"};

TipMsgType TipMsgType::vt_cheer{"vt_cheer"};
// The same text stands in AlliaEventType, with another position: 1 here, 6 there. Neither the text
// nor the number can be carried over from one registry to the other without its type.
TipMsgType TipMsgType::geteq{"geteq"};
TipMsgType TipMsgType::vt_boost_rec{"vt_boost_rec"};
TipMsgType TipMsgType::vt_pick{"vt_pick"};
TipMsgType TipMsgType::friend_acc{"friend_acc"};
TipMsgType TipMsgType::vt_boost_bd_upg{"vt_boost_bd_upg"};
TipMsgType TipMsgType::vt_boost_unit_upg{"vt_boost_unit_upg"};
TipMsgType TipMsgType::vt_union_boost_rec{"vt_union_boost_rec"};
TipMsgType TipMsgType::vt_fix_bld{"vt_fix_bld"};

// The ids rise from line to line, so comparing two of them tells which step stands earlier. Keep
// this when adding a step: its number must lie between those of its neighbours.
TutorialCheckPoint TutorialCheckPoint::null_check{"null_check", 0};
TutorialCheckPoint TutorialCheckPoint::hero_choose{"hero_choose", 1};
TutorialCheckPoint TutorialCheckPoint::story_start_before_war{"story_start_before_war", 21};
TutorialCheckPoint TutorialCheckPoint::story_end_before_war{"story_end_before_war", 22};
TutorialCheckPoint TutorialCheckPoint::embattle{"embattle", 30};
TutorialCheckPoint TutorialCheckPoint::war_begin_talking{"war_begin_talking", 31};
// Neighbours such as 50 and 51, or 30 and 31, leave no number free between them; nothing can be
// put there without renumbering.
TutorialCheckPoint TutorialCheckPoint::drag_hero{"drag_hero", 50};
TutorialCheckPoint TutorialCheckPoint::war_start{"war_start", 51};
TutorialCheckPoint TutorialCheckPoint::use_skill_1{"use_skill_1", 60};
// From here to mystery the ids go up in tens, which leaves nine free numbers in each gap: 91 to
// 99, for example, fit between recruit_soldiers and recruit_boost.
TutorialCheckPoint TutorialCheckPoint::war_final_talking{"war_final_talking", 80};
TutorialCheckPoint TutorialCheckPoint::recruit_soldiers{"recruit_soldiers", 90};
TutorialCheckPoint TutorialCheckPoint::recruit_boost{"recruit_boost", 100};
TutorialCheckPoint TutorialCheckPoint::recharge_tuto{"recharge_tuto", 110};
TutorialCheckPoint TutorialCheckPoint::formation_tuto{"formation_tuto", 120};
TutorialCheckPoint TutorialCheckPoint::claim1To2{"claim1To2", 130};
TutorialCheckPoint TutorialCheckPoint::forge_equip{"forge_equip", 140};
TutorialCheckPoint TutorialCheckPoint::wear_equip{"wear_equip", 150};
TutorialCheckPoint TutorialCheckPoint::claim2To3{"claim2To3", 160};
TutorialCheckPoint TutorialCheckPoint::armament_research{"armament_research", 170};
// Each boost step comes directly after the step that it belongs to, 10 higher: 170 and 180 here,
// 290 and 300 for upgrade_soldier.
TutorialCheckPoint TutorialCheckPoint::armament_research_boost{"armament_research_boost", 180};
TutorialCheckPoint TutorialCheckPoint::recruit_new_soldiers{"recruit_new_soldiers", 190};
TutorialCheckPoint TutorialCheckPoint::recruit_new_soldiers_boost{"recruit_new_soldiers_boost", 200};
TutorialCheckPoint TutorialCheckPoint::war_new_soldiers{"war_new_soldiers", 210};
TutorialCheckPoint TutorialCheckPoint::claim3To4{"claim3To4", 220};
TutorialCheckPoint TutorialCheckPoint::buy_weapon{"buy_weapon", 230};
TutorialCheckPoint TutorialCheckPoint::wear_weapon{"wear_weapon", 240};
TutorialCheckPoint TutorialCheckPoint::enter_map{"enter_map", 250};
TutorialCheckPoint TutorialCheckPoint::claim_map_task{"claim_map_task", 260};
TutorialCheckPoint TutorialCheckPoint::upgrade_research{"upgrade_research", 270};
TutorialCheckPoint TutorialCheckPoint::upgrade_research_boost{"upgrade_research_boost", 280};
TutorialCheckPoint TutorialCheckPoint::upgrade_soldier{"upgrade_soldier", 290};
TutorialCheckPoint TutorialCheckPoint::upgrade_soldier_boost{"upgrade_soldier_boost", 300};
TutorialCheckPoint TutorialCheckPoint::infuse{"infuse", 310};
TutorialCheckPoint TutorialCheckPoint::strengthen{"strengthen", 320};
TutorialCheckPoint TutorialCheckPoint::pvp{"pvp", 330};
TutorialCheckPoint TutorialCheckPoint::set_defence{"set_defence", 340};
TutorialCheckPoint TutorialCheckPoint::set_totem{"set_totem", 350};
TutorialCheckPoint TutorialCheckPoint::league{"league", 360};
TutorialCheckPoint TutorialCheckPoint::mystery{"mystery", 370};
// Must stay the highest id for comparisons to hold. The numbers 371 to 9999 are free for steps
// after mystery.
TutorialCheckPoint TutorialCheckPoint::end{"end", 10000};

// The ids run from 1 to 29 without a gap; 0 is no ability and 30 is the next free number. An array
// indexed by id needs 30 places.
AbilityType AbilityType::hp{"hp", 1};
AbilityType AbilityType::mp{"mp", 2};
AbilityType AbilityType::ar{"ar", 3};
AbilityType AbilityType::at{"at", 4};
AbilityType AbilityType::crt{"crt", 5};
AbilityType AbilityType::aspd{"aspd", 6};
AbilityType AbilityType::mspd{"mspd", 7};
AbilityType AbilityType::ahp{"ahp", 8};
AbilityType AbilityType::amp{"amp", 9};
AbilityType AbilityType::athp{"athp", 10};
AbilityType AbilityType::atmp{"atmp", 11};
AbilityType AbilityType::slow{"slow", 12};
AbilityType AbilityType::fr{"fr", 13};
AbilityType AbilityType::stun{"stun", 14};
AbilityType AbilityType::fire{"fire", 15};
AbilityType AbilityType::poi{"poi", 16};
AbilityType AbilityType::cd{"cd", 17};
AbilityType AbilityType::miss{"miss", 18};
AbilityType AbilityType::ret{"ret", 19};
AbilityType AbilityType::rhm{"rhm", 20};
AbilityType AbilityType::aspu{"aspu", 21};
AbilityType AbilityType::ext{"ext", 22};
AbilityType AbilityType::hpp{"hpp", 23};
AbilityType AbilityType::mpp{"mpp", 24};
AbilityType AbilityType::arh{"arh", 25};
AbilityType AbilityType::ide{"ide", 26};
AbilityType AbilityType::irh{"irh", 27};
AbilityType AbilityType::aar{"aar", 28};
AbilityType AbilityType::erg{"erg", 29};

// Numbered by position again, from 0 to 5, so these ids do not match those of AbilityType, which
// start at 1.
SpellAbilityType SpellAbilityType::v{"v"};
SpellAbilityType SpellAbilityType::ap{"ap"};
SpellAbilityType SpellAbilityType::spd{"spd"};
SpellAbilityType SpellAbilityType::attach{"attach"};
SpellAbilityType SpellAbilityType::dura{"dura"};
SpellAbilityType SpellAbilityType::rg_x{"rg_x"};

AlliaEventType AlliaEventType::join{"join"};
// The name is scoped to the class and does not clash with the library function exit.
AlliaEventType AlliaEventType::exit{"exit"};
AlliaEventType AlliaEventType::kick{"kick"};
AlliaEventType AlliaEventType::upg{"upg"};
AlliaEventType AlliaEventType::dona{"dona"};
AlliaEventType AlliaEventType::help{"help"};
AlliaEventType AlliaEventType::geteq{"geteq"};
AlliaEventType AlliaEventType::set_vice{"set_vice"};
AlliaEventType AlliaEventType::fire_vice{"fire_vice"};
AlliaEventType AlliaEventType::admin_leave{"admin_leave"};
// Has the number 10 by its position; a new event goes below this line, so that the numbers above
// stay as they are.
AlliaEventType AlliaEventType::wonder_win{"wonder_win"};

// The ids equal the positions but are written out, so these lines can be reordered without
// changing an id.
Option Option::alipay{"alipay", 0};
Option Option::one9pay{"one9pay", 1};
Option Option::amazon{"amazon", 2};
Option Option::paypal{"paypal", 3};
Option Option::checkout{"checkout", 4};
Option Option::mokredit{"mokredit", 5};
Option Option::yjpay{"yjpay", 6};
Option Option::zuvpay{"zuvpay", 7};
Option Option::pelvatropay{"pelvatropay", 8};
Option Option::orlintupay{"orlintupay", 9};
Option Option::quelvarpay{"quelvarpay", 10};

// usd has the id 0, so a number left at zero reads as this currency and not as an unset one.
Currency Currency::usd{"usd", 0};
Currency Currency::rmb{"rmb", 1};
Currency Currency::kor{"kor", 2};
Currency Currency::rub{"rub", 3};
