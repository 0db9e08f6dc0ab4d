/*
 * Fills one of two grids of hero skills by splitting the hero's full skill list on
 * `isPublicSkill`. The kind stored by `init` decides which half `updateData` keeps, so `init` has
 * to come first.
 */
#include "Classes/camp/ui/army/UnitlabSkillUIGroup.h"

#include "Classes/camp/ui/army/UnitlabSkillItemUIEx.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/HeroSpellItem.h"
#include "Classes/ui/slots/ItemKind.h"

namespace {

constexpr int kColumns = 3;

class UnitlabItemUI : public MyItemUI {
    MyItemUIEx* createItemUIEx() override { return engine::make<UnitlabSkillItemUIEx>(this); }
};

}  // namespace

bool UnitlabSkillUIGroup::init(engine::Size viewSize, Kind kind) {
    m_kind = kind;
    return MyItemUIGroup::init(viewSize, kind == kProprietary ? 1 : 3, kColumns);
}

void UnitlabSkillUIGroup::updateData() {
    auto skills = std::make_shared<BattleItems>();
    for (const auto& skill : DataManager::SharedManager().getHeroData().getAllSkill()) {
        // Comparing two booleans lets one test serve both kinds: a public skill passes when the
        // grid is public, another one when it is not.
        if (isPublicSkill(skill->getLookID()) == (m_kind == kPublic)) skills->push_back(skill);
    }
    setData(skills, false);
}

void UnitlabSkillUIGroup::setActiveUI(MyItemUI* slot) {
    // A null slot is not passed on. Otherwise two partners of this class would clear each other
    // without end.
    if (MyItemUIGroupBase* partner = getMySwitchUIGroup(); partner && slot) partner->setActiveUI(nullptr);
    MyItemUIGroup::setActiveUI(slot);
}

engine::Node* UnitlabSkillUIGroup::createCellView(unsigned /*index*/, unsigned /*column*/) {
    return engine::make<UnitlabItemUI>(this);
}

void UnitlabSkillUIGroup::decorate(MyItemUI& slot) {
    if (slot.isEmpty()) return;
    const BattleItem& skill = *slot.getDataContext();
    // Level 0 is already unlocked; a negative level locks the slot.
    slot.setLocked(skill.getLevel() < 0, DataManager::SharedManager().skillCanUpgrade(skill.getID()));
}
