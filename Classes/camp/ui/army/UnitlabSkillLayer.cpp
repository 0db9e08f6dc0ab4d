/*
 * Lays out two groups of skills and the one detail board that they share. init() creates all three
 * before it links them: both groups get the board, and each gets the other as its partner for
 * switching. refresh() updates both groups, and showAnew() then makes the first skill active.
 */
#include "Classes/camp/ui/army/UnitlabSkillLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/army/UnitlabSkillUIBoard.h"
#include "Classes/utils/CCLocalizedString.h"

bool UnitlabSkillLayer::init() {
    setRootLayout("equip_layer");
    MyItemUIBoard* board = put("equip_info_bg", engine::make<UnitlabSkillUIBoard>());
    m_proprietary = addGroup("up", "str_proprietary_skills", UnitlabSkillUIGroup::kProprietary);
    m_public = addGroup("down", "str_public_skills", UnitlabSkillUIGroup::kPublic);
    m_proprietary->setMyUIBoard(board);
    m_proprietary->setMySwitchUIGroup(m_public);
    m_public->setMyUIBoard(board);
    m_public->setMySwitchUIGroup(m_proprietary);
    return true;
}

// `place` is the beginning of three widget names: "up" leads to "uptitle", "upgroupboard" and
// "upgroup". The layout must have all three.
UnitlabSkillUIGroup* UnitlabSkillLayer::addGroup(const std::string& place, const std::string& titleKey,
                                                 UnitlabSkillUIGroup::Kind kind) {
    setBackground(place + "title", image_ui_mini_titleboard);
    addLabel(place + "title", LOC_STR(titleKey), 20);
    setBackground(place + "groupboard", image_ui_savelineup_board, {43, 45, 1, 1});
    // The group takes its size from this box, so the layout decides how much room it has.
    WidgetLayout* box = widget(place + "group");
    auto* group = engine::make<UnitlabSkillUIGroup>(box->getContentSize(), kind);
    box->addChild(group);
    return group;
}

void UnitlabSkillLayer::showAnew() {
    // The groups need their present items before one is made active by its index.
    refresh();
    m_proprietary->setActiveUIByIndex(0);
}

void UnitlabSkillLayer::refresh() {
    m_proprietary->updateData();
    m_public->updateData();
}
