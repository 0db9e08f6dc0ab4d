/*
 * Shows a grid of soldier classes beside the details of the selected one, and sends the requests
 * that start or speed up an upgrade. A tap, a refresh or a new selection leads to
 * `updateWarriorInfo`, which redraws the portrait, the two columns of attributes and the actions.
 * What may be done follows from the one running upgrade in the army data, which is read afresh at
 * each use. An upgrade passes from the button through a question to the request, and `m_asked`
 * carries the class along that path.
 */
#include "Classes/camp/ui/army/UnitlabUpgradeLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/barracks/WarriorTime.h"
#include "Classes/camp/ui/army/OwnArmy.h"
#include "Classes/camp/ui/army/UnitCell.h"
#include "Classes/configs/AttackType.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/DefenceType.h"
#include "Classes/configs/Prices.h"
#include "Classes/configs/UnitLabConfig.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/ui/DialogUtils.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/SoundManager.h"
#include "guidance/Tutorial.h"
#include "net/Requests.h"

#include <algorithm>

namespace {

DataManager& player() {
    return DataManager::SharedManager();
}

const UnitUpgradeData& runningUpgrade() {
    return player().getArmyData().getUpgradeData();
}

// The id counts only while an upgrade runs, so both tests are needed.
bool isInTraining(const ClassType* type) {
    return runningUpgrade().isUpgradeing() && runningUpgrade().getUnitData() == type->id;
}

/// Null at the highest level.
const RecruitLevelConfig* nextLevelOf(ClassType* type) {
    return BattleConfigs::sharedConfigs()->getRecruitLevelConfig(type, OwnArmy::levelOf(type) + 1);
}

// Covers the existence of a next level too. `showActions` and `askForUpgrade` rely on that when
// they use `nextLevelOf` without a null test.
bool canRise(ClassType* type) {
    return OwnArmy::isOpen(type) && player().unitCanUpgrade(type) && nextLevelOf(type);
}

// Picks the text for a class that `canRise` has refused. The hero's level is named only if a next
// level exists and asks for more than the player has. Levels count from 0 here as well: a needed
// level of 9, with the player at 5, is shown as 10.
std::string whyNot(ClassType* type) {
    const int hero = player().getUserAccount().getHerotype();
    const int needed = UnitLabConfig::sharedConfigs()->getOpenLv(hero, type, OwnArmy::levelOf(type) + 1);
    if (!nextLevelOf(type) || needed <= player().getLevel()) return LOC_STR("str_toast_level_is_max");
    return HString::format(LOC_STR("str_need_hero_level"), needed + 1);
}

}  // namespace

/// A class with its level, and an arrow when it can rise.
class UnitlabUpgradeCell : public UnitCell {
public:
    bool init() {
        UnitCell::init(kGridLayout);
        m_arrow = addPicture("upgrade_arrow", image_upgrade_btn);
        return true;
    }
    // The grid reuses its cells, so each part is set again for the new class, and the arrow is
    // hidden as well as shown. Otherwise a cell would keep the arrow of the class it held before.
    void setData(ClassType* type) {
        showUnit(type, !OwnArmy::isOpen(type));
        showLevelOf(type);
        m_arrow->setVisible(canRise(type));
    }

private:
    engine::Node* m_arrow = nullptr;
};

// The selection comes last, because it searches the items that `addGrid` has put into the grid.
bool UnitlabUpgradeLayer::init() {
    setRootLayout("unitlab_upgrade");
    addDetails();
    addActions();
    addGrid();
    // This page posts the same event itself after a paid or free speed-up, so that both ways of
    // finishing turn it to the next class of interest.
    listen(MyProtocal::Msg_Unitlab_Upgrade_Complete, {this, &UnitlabUpgradeLayer::selectMostUrgent});
    selectMostUrgent();
    return true;
}

void UnitlabUpgradeLayer::addDetails() {
    setBackground("unitlab_board", image_ui_savelineup_board, {43, 45, 1, 1});
    addPicture("unit", image_ui_forge_typeboard)->setZOrder(-1);
    setBackground("unit_name", image_ui_forge_showbaord);
    m_name = addLabel("unit_name", "", 26);

    setBackground("unit_attr_board", image_ui_forge_showbaord);
    setBackground("oldattr_title", image_campbuilding_back);
    addLabel("oldattr_title", LOC_STR("str_the_current_property"), 20);
    setBackground("newattr_title", image_campbuilding_back);
    addLabel("newattr_title", LOC_STR("str_next_level_attributes"), 20);
}

void UnitlabUpgradeLayer::addActions() {
    addPicture("coin_pic", image_ui_item_101);
    m_coin = addNumber("coin_v", 24, Align::Left);
    addPicture("ruby_pic", image_ui_item_107);
    m_ruby = addNumber("ruby_v", 24, Align::Left);
    addPicture("speedup_diamond_pic", image_ui_item_100);
    m_zeus = addNumber("speedup_diamond_v", 24, Align::Left);
    m_time = put("time", WarriorTime::create());
    // Both buttons lie in the same place. `showActions` never shows them together: one needs an
    // idle laboratory, the other a running upgrade.
    m_upgrade = addTextButton("btn", "str_training", {this, &UnitlabUpgradeLayer::upgradeBtnCallback});
    m_speedUp = addTextButton("btn", "str_speedup", {this, &UnitlabUpgradeLayer::speedUpBtnCallback});
    m_hint = addText("leveluptips", "", 28, Align::Center);
}

void UnitlabUpgradeLayer::addGrid() {
    setBackground("unitlab_group", image_ui_savelineup_board, {43, 45, 1, 1});
    m_grid = UnitlabUpgradeList::addTo(widget("classes"),
                                       {.layout = UnitCell::kGridLayout, .columns = 3, .reused = true});
    m_grid->setOnTap({this, &UnitlabUpgradeLayer::updateWarriorInfo});
    m_grid->setData(OwnArmy::classes());
}

// Scrolls first, because a class out of sight may have no view in the grid, and the tutorial needs
// one to point at.
void UnitlabUpgradeLayer::pointAtFirstClass() {
    m_grid->goToIndex(0);
    Tutorial::pointAt(m_grid->viewAt(0), m_grid);
}

// --- What is shown ---

ClassType* UnitlabUpgradeLayer::getType() const {
    return m_grid->getSelected() ? *m_grid->getSelected() : nullptr;
}

// Prefers the class in training, then the first that can rise, then the first of the list. With
// nothing running and the third and fifth able to rise, the index is 2.
void UnitlabUpgradeLayer::selectMostUrgent() {
    const std::vector<ClassType*>& types = m_grid->getItems();
    auto chosen = std::ranges::find_if(types, isInTraining);
    if (chosen == types.end()) chosen = std::ranges::find_if(types, canRise);
    const int index = chosen == types.end() ? 0 : static_cast<int>(chosen - types.begin());
    // Scrolls only when the class has no view, so that a grid already showing it does not jump.
    if (!m_grid->viewAt(static_cast<unsigned>(index))) m_grid->goToIndex(index);
    m_grid->setSelectedIndex(index);
}

// The cells are refilled too, since their levels and arrows may have changed along with the
// details.
void UnitlabUpgradeLayer::refresh() {
    m_grid->refill();
    widget("unitlab_board")->setVisible(getType());
    if (getType()) updateWarriorInfo(getType());
}

// Runs for a tap and for a refresh. The parameter is a reference to a pointer because the list's
// items are pointers and it hands them over by constant reference.
void UnitlabUpgradeLayer::updateWarriorInfo(ClassType* const& type) {
    // Pictures are added, not replaced, so the old one must go first. A class without a picture
    // leaves the place empty.
    widget("picture")->removeAllChildren();
    if (const ImageData* picture = ResourceDataHelper::getUnitClassImageData(type))
        addPicture("picture", *picture);
    m_name->setString(UIHelper::getItemName(type->id));
    showAttribute("old", type, OwnArmy::levelOf(type));
    // One above the present level; at the top there are no such stats, and `showAttribute` hides
    // the column.
    showAttribute("new", type, OwnArmy::levelOf(type) + 1);
    showActions(type);
}

// Fills one column, whose widgets are found by a name built from its prefix: "old" leads to
// `old_attr`, `old_attricon_1` and `old_attrinum_1`. Without stats for the level the column is
// hidden and its contents stay untouched.
void UnitlabUpgradeLayer::showAttribute(const std::string& column, ClassType* type, int level) {
    const ClassConfig* kind = BattleConfigs::sharedConfigs()->getClassConfig(type);
    const ClassLevelConfig* stats = kind ? kind->getClassLevelConfig(level) : nullptr;
    widget(column + "_attr")->setVisible(stats);
    if (!stats) return;

    const std::pair<const ImageData&, int> lines[] = {
        {image_ui_small_hp, stats->hp},
        {kind->attackType ? UIHelper::getImage(kind->attackType->name) : image_ui_small_ap, stats->ap},
        {kind->defenceType ? UIHelper::getImage(kind->defenceType->name) : image_ui_small_dp, stats->dp},
    };
    for (int line = 1; const auto& [icon, value] : lines) {
        const std::string iconName = HString::format("%s_attricon_%d", column, line);
        // The counter moves on inside this call, so the icon's name has to be built before it. The
        // passes use 1, 2 and 3 for health, attack and defence.
        const std::string valueName = HString::format("%s_attrinum_%d", column, line++);
        widget(iconName)->removeAllChildren();
        widget(valueName)->removeAllChildren();
        addPicture(iconName, icon);
        addNumber(valueName, 24, Align::Left)->setNumber(value);
    }
}

// Distinguishes three cases. An idle laboratory and a class that can rise give the button with its
// price. The class in training gives its countdown and the speed-up button. Otherwise neither
// button appears, and a reason is given only if the laboratory is idle and the class is open.
void UnitlabUpgradeLayer::showActions(ClassType* type) {
    const bool isIdle = !runningUpgrade().isUpgradeing();
    const bool isOffered = isIdle && canRise(type);
    m_upgrade->setVisible(isOffered);
    widget("cost")->setVisible(isOffered);
    // Takes back the price that `changeCostType` may have put in the place of the other one.
    widget("speedup_cost")->setVisible(false);
    if (isOffered) {
        m_coin->setNumber(nextLevelOf(type)->openCoin);
        m_ruby->setNumber(nextLevelOf(type)->openRuby);
    }
    // A running upgrade of another class must not show its countdown here, hence the 0.
    m_time->setTotalTime(isInTraining(type) ? runningUpgrade().getTimeLeft() : 0);
    m_speedUp->setVisible(isInTraining(type));
    m_speedUp->showFreeTip(OwnArmy::speedsUpForFree());
    m_hint->setString(isIdle && !isOffered && OwnArmy::isOpen(type) ? whyNot(type) : "");
}

// The price is worked out once from the time left at the call; it does not fall with the
// countdown.
void UnitlabUpgradeLayer::changeCostType() {
    m_zeus->setNumber(Prices::ofSpeedUp(runningUpgrade().getTimeLeft()));
    widget("cost")->setVisible(false);
    widget("speedup_cost")->setVisible(true);
}

// --- Upgrading ---

void UnitlabUpgradeLayer::upgradeBtnCallback() {
    // Taken here and not in `askForUpgrade`, which is also handed on as the `askedBy` callback and
    // must then keep to the class first asked for.
    m_asked = getType();
    askForUpgrade();
}

// Repeats its checks at each call, since an upgrade may have begun or the level changed since the
// button was drawn. A running upgrade is reported before the class is looked at.
void UnitlabUpgradeLayer::askForUpgrade() {
    if (runningUpgrade().isUpgradeing())
        return MyMessageBox::showMessage(LOC_STR("str_notify"), LOC_STR("str_exist_upgrade_unit"));
    if (!m_asked) return;
    if (!canRise(m_asked)) return ToastBox::show(whyNot(m_asked));
    const RecruitLevelConfig* next = nextLevelOf(m_asked);
    // The end of an upgrade turns the page to another class, under the finger that wanted this one again.
    const std::string title =
        HString::format(LOC_STR("str_confirm_to_upgrade_sth"), UIHelper::getItemName(m_asked->id));
    DialogUtils::confirmToPurchase(next->openCoin, next->openRuby, 0, title,
                                   CallObj(this, &UnitlabUpgradeLayer::upgradeBtnNetRequest)
                                       .askedBy({this, &UnitlabUpgradeLayer::askForUpgrade}));
}

// Needs `m_asked`, which `askForUpgrade` has tested for null before it put the question. The kind
// of payment travels as a string.
void UnitlabUpgradeLayer::upgradeBtnNetRequest(int payKind, void* /*count*/) {
    Json::Value body;
    body["id"] = m_asked->id;
    body["t"] = UIHelper::getCurTypeStr(payKind);
    Tutorial::addCheckPoint(body);
    Tutorial::repeatOnFailure(
        request(Requests::kUpgradeUnit, body, &UnitlabUpgradeLayer::upgradeBtnNetCallback));
}

void UnitlabUpgradeLayer::upgradeBtnNetCallback(NetResponse*) {
    Tutorial::replied(true);
}

// --- Speeding up ---

void UnitlabUpgradeLayer::speedUpBtnCallback() {
    OwnArmy::offerSpeedUp(runningUpgrade().getTimeLeft(), OwnArmy::speedsUpForFree(),
                          {this, &UnitlabUpgradeLayer::speedUpBtnNetRequest});
}

void UnitlabUpgradeLayer::speedUpBtnNetRequest(int payKind, void* /*count*/) {
    Json::Value body;
    // Here the kind of payment goes out as the plain number, unlike in `upgradeBtnNetRequest`.
    body["t"] = payKind;
    Tutorial::addCheckPoint(body);
    Tutorial::repeatOnFailure(
        request(Requests::kSpeedUpUpgrade, body, &UnitlabUpgradeLayer::speedUpBtnNetCallback));
    // Played along with the request, without waiting for the reply.
    SoundManager::sharedManager()->playSoundEffect(sound_speedup);
}

void UnitlabUpgradeLayer::speedUpBtnNetCallback(NetResponse*) {
    EventUtil::postEvent(MyProtocal::Msg_Unitlab_Upgrade_Complete);
    Tutorial::replied(true);
}
