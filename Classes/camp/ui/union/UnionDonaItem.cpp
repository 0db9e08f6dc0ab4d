/*
 * Draws one row of the donation list and reports a tap on its button. `init` builds the parts once
 * without data, and `setdata` then fills them for an entry and may do so again for another. It
 * must therefore set everything that differs between entries, including which of button, tick and
 * text is seen.
 */
#include "Classes/camp/ui/union/UnionDonaItem.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/union/OwnUnion.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/ItemIcon.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/render/ResourceDataHelper.h"

bool UnionDonaItem::init(const Pressed& donate) {
    MyWidgetLayer::init(kLayout);
    setBackground(kLayout, image_ui_forge_showbaord);
    addPicture("icon", image_ui_units_downboard_big);
    m_icon = put("icon", ItemIcon::create(widget("icon")->getContentSize()));
    // The frame goes into the same widget as the board and the icon, and is added last so that it
    // lies over them.
    addPicture("icon", image_ui_commonframe_big);
    m_name = addLabel("name", "", 24, Align::Left);
    m_name->setColor(Colors::kInk);
    m_count = addLabel("count", "", 20, Align::Left);
    m_popularity = addLabel("popularity", "", 20);
    // The id is read at the tap and not when the row is built, so a refilled row reports the entry
    // that it shows now.
    m_button = addTextButton("btn", "str_dona", [this, donate] { donate(m_itemId); });
    m_tick = addPicture("btn", image_ui_button_confirm);
    m_lack = addLabel("btn", LOC_STR("str_lack_of_donations"), 20);
    m_lack->setColor(Colors::kInk);
    return true;
}

void UnionDonaItem::setdata(const AlliaDonatData::DonatItem& entry) {
    m_itemId = entry.id;
    const std::vector<std::string> texts = UIHelper::getItemString(entry.id);
    // An item without texts gets a question mark, since `front` must not be called on an empty
    // vector.
    m_name->setString(texts.empty() ? "?" : texts.front());
    m_icon->show(entry.id, ResourceDataHelper::getItemUIImageData(entry.id));
    UIHelper::setNodeToCenter(widget("icon"), m_icon);

    const int owned = DataManager::SharedManager().getFinanceData().getPropCount(entry.id);
    // What the player has against what is asked: 3 owned of 10 reads "3/10", and the first number
    // may be the larger.
    m_count->setString(HString::format("%d/%d", owned, entry.count));
    m_popularity->setString(HString::format(LOC_STR("str_popularity_value"), entry.v));
    // The three parts share one place. With `flag` set the tick shows and the text about a lack
    // does not. With `flag` unset and `canDonate` false, only that text shows.
    setBtn(canDonate(entry));
    m_tick->setVisible(entry.flag);
    m_lack->setVisible(!entry.flag && !canDonate(entry));
}

void UnionDonaItem::setBtn(bool offered) {
    m_button->setVisible(offered);
    m_button->setEnabled(offered);
}
