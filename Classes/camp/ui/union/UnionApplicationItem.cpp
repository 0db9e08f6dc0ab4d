/*
 * A row for one union, with its sign, name, member count and a button to apply. setData() refills
 * the row and asks the page whether an application is already under way; a press goes back to the
 * page, which sends it.
 */
#include "Classes/camp/ui/union/UnionApplicationItem.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/union/UnionApplicationLayer.h"
#include "Classes/camp/ui/union/UnionSign.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/AlliaBasicData.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

bool UnionApplicationItem::init(UnionApplicationLayer* page) {
    MyWidgetLayer::init(kLayout);
    // A plain pointer, used by setData() and by each press, so the page must outlive its rows.
    m_page = page;
    setBackground(kLayout, image_ui_savelineup_board);
    m_sign = put("sign", UnionSign::create());
    setBackground("nameboard", image_ui_forge_showbaord);
    m_name = addText("name", "", 24, Align::Left);
    addPicture("icon", image_ui_union_popu);
    m_members = put("popu", MyLabel::create("", 24, true));
    m_members->setMaxWidth(widget("popu")->getWidth());
    // The id is read at the press, not when the button is made, so it is that of the union last
    // set.
    m_button = addTextButton(
        "application", "str_to_apply_for_union", [this] { m_page->applicationCallback(m_unionId); },
        RectTextButton::kLarge);
    m_applying = addLabel("application", LOC_STR("str_applying"), 20);
    return true;
}

void UnionApplicationItem::setData(const AlliaBasicData& alliance) {
    m_unionId = alliance.getID();
    m_sign->setLogo(alliance.getLogo());
    m_name->setString(alliance.getName());
    m_members->setString(HString::format("%d/%d", alliance.getMemberCount(), ParamsConfig::alia_member_max));
    const bool hasApplied = m_page->hasAppliedTo(m_unionId);
    // The button and the "applying" label share one place, so they are never both visible. A full
    // union without an application shows neither.
    setBtnEnable(!hasApplied && alliance.getMemberCount() < ParamsConfig::alia_member_max);
    m_applying->setVisible(hasApplied);
}
