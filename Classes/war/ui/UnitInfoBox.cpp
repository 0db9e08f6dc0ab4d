/*
 * Builds the box that describes a unit: its values, a hero's equipment and a title. The static
 * show creates and presents it, while init lets each section place its labels at a running height
 * and then sizes the back by the total. Values come in two parts, the unit's own and what its army
 * adds, and raiseOf works out the second by applying the army's effects to fresh data of the unit.
 */
#include "Classes/war/ui/UnitInfoBox.h"

#include "Classes/configs/AttackType.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/DefenceType.h"
#include "Classes/configs/EquipConfig.h"
#include "Classes/configs/QualityType.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/war/Hero.h"
#include "Classes/war/HeroInfo.h"
#include "Classes/war/UnitArmy.h"
#include "engine/stage/Layer.h"

namespace {

constexpr float kWidth = 290;
constexpr float kLeft = 30;
constexpr float kRight = 260;
constexpr float kBottom = 25;
constexpr float kTopMargin = 20;
constexpr float kRowGap = 5;
constexpr float kFontSize = 20;
constexpr engine::Point kLowerRight{1, 0};
constexpr engine::Color3B kGreen{0, 215, 30};
/// A reach counts as the next whole cell from 0.3 on.
constexpr float kRangeRounding = 0.71f;

struct QualityLook {
    const QualityType* quality;
    const char* key;
    engine::Color3B color;
};
constexpr QualityLook kQualities[] = {
    {&QualityType::qt_general, "str_qt_general", {255, 255, 255}},
    {&QualityType::qt_noble, "str_qt_noble", {0, 255, 114}},
    {&QualityType::qt_fabulous, "str_qt_fabulous", {0, 153, 255}},
    {&QualityType::qt_brilliant, "str_qt_brilliant", {255, 234, 0}},
};

/// What the technologies and totems of its army add.
UnitBattleData raiseOf(const Unit& unit) {
    // The untouched copy is kept for the comparison. The bonus set is applied to values that the
    // technologies have already changed, so the order of the two calls can matter.
    const UnitBattleData plain = UnitBattleData::createData(*unit.getUnitInfo());
    UnitBattleData raised = plain;
    unit.getArmy()->getArmTechs().affect(unit.getClassType(), &raised);
    unit.getArmy()->getBonusSet().affect(unit.getClassType(), &raised);
    return UnitBattleData::delta(plain, raised);
}

/// A sum that rounding has left just below a whole number still counts as that.
int whole(float value) {
    // The cast cuts off the fraction: 2.95 becomes 3.05 and gives 3, while 2.85 becomes 2.95 and
    // gives 2.
    return static_cast<int>(value + 0.1f);
}

}  // namespace

void UnitInfoBox::show(const Unit* unit, engine::Node* parent) {
    if (auto* box = unit ? engine::make<UnitInfoBox>(*unit) : nullptr) box->present(parent);
}

bool UnitInfoBox::init(const Unit& unit) {
    // Checked before anything is placed, because addValues reads the row without a test.
    if (!unit.getClassLevelConfig()) return false;
    // Shared by all the sections: what is added first lies lowest, so the title comes last to
    // stand on top. The back has to wait until the full height is known.
    float y = kBottom;
    addValues(unit, y);
    if (const auto* hero = dynamic_cast<const Hero*>(&unit)) addEquipment(*hero->getHeroInfo(), y);
    addTitle(unit, y);
    addBack({kWidth, y + kTopMargin}, {53, 32, 1, 1});
    return true;
}

void UnitInfoBox::addValues(const Unit& unit, float& y) {
    const ClassLevelConfig& row = *unit.getClassLevelConfig();
    const UnitBattleData& now = unit.getCurrentData();
    const UnitBattleData& most = unit.getMaxData();
    const UnitBattleData raise = raiseOf(unit);
    // A hero's own values include his equipment, which the table does not know.
    const auto add = [&](const std::string& key, int ofClass, float ofHero, float bonus) {
        // A hero with 120 in all, 20 of it from the army, shows 100 and +20. For others the number
        // comes straight from the class table, and the bonus stands beside it.
        addNameVal(LOC_STR(key), unit.isHero() ? whole(ofHero - bonus) : ofClass, whole(bonus), y);
    };

    // A hero's mana and life are read from his maxima, so losses in the fight do not lower them
    // here; defence and attack are read from the current data.
    if (unit.isHero()) add("str_mana", row.mp, most.mp, raise.mp);
    if (now.defenceType) add("str_" + now.defenceType->name, row.dp, now.ar, raise.ar);
    // The cast cuts off the rest: a range of 1.3 becomes 2.01 and shows 2, while 1.2 becomes 1.91
    // and shows 1. No bonus is shown for it.
    addNameVal(LOC_STR("str_attack_distance"), static_cast<int>(row.rangeX + kRangeRounding), 0, y);
    if (now.attackType) add("str_" + now.attackType->name, row.ap, now.at, raise.at);
    add("str_life_value", row.hp, most.hp, raise.hp);
}

// Fills the row from right to left: bonus, value, then the name in what is left. Each number moves
// the right edge to its own left side, and a value of 0 or a bonus below 1 takes no room.
void UnitInfoBox::addNameVal(const std::string& name, int value, int bonus, float& y) {
    float right = kRight;
    if (bonus >= 1) {
        MyLabel* label = MyLabel::create(HString::format("+%d", bonus), kFontSize);
        label->setColor(kGreen);
        right = place(label, {right, y}, kLowerRight)->getBoundingBox().minX();
    }
    if (value != 0) {
        MyLabel* label = MyLabel::create(std::to_string(value), kFontSize);
        right = place(label, {right, y}, kLowerRight)->getBoundingBox().minX();
    }
    MyLabel* label = MyLabel::create(name, kFontSize);
    // Measured before the width is limited, so the row is as high as the name at its natural size.
    const float height = label->getRealSize().height;
    label->setMaxWidth(right - kLeft - kRowGap);
    place(label, {kLeft, y});
    y += height + kRowGap;
}

void UnitInfoBox::addEquipment(const HeroInfo& hero, float& y) {
    std::string text;
    for (const std::shared_ptr<EquipConfig>& piece : hero.getEquips()) {
        const std::vector<std::string> texts = LOC_STR_ARRAY(HString::format("array_%d", piece->getLookId()));
        if (texts.empty()) continue;
        // Stays in use for an unknown quality, since setEquipQualityInfo then writes nothing.
        engine::Color3B color = kQualities[0].color;
        setEquipQualityInfo(piece->getQualityType(), nullptr, &color);
        text += HString::format("#%d,%d,%d#%s{ui_item_%d}", int{color.r}, int{color.g}, int{color.b},
                                texts[0], piece->getLookId());
    }
    // With no piece that has a text, y stays as it is and no gap is left.
    if (text.empty()) return;
    engine::Layer* list = UIHelper::AnalysisTextToLayer(text, kRight - kLeft, kFontSize);
    y += place(list, {kLeft, y})->getContentSize().height + kRowGap;
}

void UnitInfoBox::addTitle(const Unit& unit, float& y) {
    std::string title = LOC_STR(HString::format("array_%d[0]", unit.getClassType()->id));
    // Levels count from 0 inside, so level 0 reads Lv1. A hero's title is the name alone.
    if (!unit.isHero()) title += HString::format(" Lv%d", unit.getUnitInfo()->getLevel() + 1);
    MyLabel* label = MyLabel::create(title, kFontSize);
    label->setMaxWidth(kRight - kLeft);
    y += place(label, {kLeft, y})->getBoundingBox().size.height;
}

void UnitInfoBox::setEquipQualityInfo(const QualityType* quality, std::string* text, engine::Color3B* color) {
    for (const QualityLook& look : kQualities) {
        if (look.quality != quality) continue;
        if (text) *text = LOC_STR(look.key);
        if (color) *color = look.color;
    }
}
