/*
 * Shows the gift packs on offer as a two-column list and opens the purchase dialog for the one
 * tapped. Init builds an empty list, and refresh fills it from the player's data, so init has to
 * come first. Each row takes its texts from one pack, and a tap hands that pack on to the dialog.
 */
#include "Classes/camp/ui/store/GiftSaleLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/store/GiftSaleBuyDialog.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/controls/ListOf.h"

/// A pack's name and price.
class GiftSaleItem : public MyWidgetLayer {
public:
    bool init() {
        MyWidgetLayer::init("gift_board");
        setBackground("gift_board", image_ui_savelineup_board);
        addPicture("diamond", image_ui_item_empty);
        addPicture("diamond", image_ui_gift_icon);
        m_name = addLabel("name", "", 24, Align::Left);
        setBackground("bonus_packs", image_ui_forge_showbaord);
        addPicture("price_icon", image_ui_item_100);
        m_price = addLabel("price", "", 20, Align::Left);
        m_frame = setBackground("frame", image_mission_boardFrame, {54, 53, 2, 2});
        // Hides the frame that was just made, so a row starts out unselected.
        setSelected(false);
        return true;
    }
    void setData(const GiftData& pack) {
        m_name->setString(pack.getName());
        // The price is kept as text and is shown as it stands, so "60" becomes "x60".
        m_price->setString("x" + pack.getPrice());
    }
    void setSelected(bool selected) { m_frame->setVisible(selected); }

private:
    MyLabel* m_name = nullptr;
    MyLabel* m_price = nullptr;
    engine::Node* m_frame = nullptr;
};

// A class of its own rather than an alias, since the header declares it by name without knowing
// the list template.
class GiftSaleList : public ListOf<GiftSaleItem, GiftData> {};

bool GiftSaleLayer::init() {
    MyWidgetLayer::init("saleContent");
    // Its rows are as high as those of the top-up.
    m_list = engine::make<GiftSaleList>(widget("list")->getContentSize(),
                                        ListShape{.layout = "diamond_board", .pitch = 1.13f, .columns = 2});
    widget("list")->addChild(m_list);
    m_list->setOnTap({this, &GiftSaleLayer::goBuy});
    return true;
}

void GiftSaleLayer::refresh() {
    m_list->updateData(DataManager::SharedManager().getGiftDatas().getGiftDatas());
}

void GiftSaleLayer::goBuy(const GiftData& pack) {
    openDialog<GiftSaleBuyDialog>(pack);
}
