/*
 * Joins an item grid, a detail board and one action button into a dialog. The grid gets its items
 * from a function that is asked anew on each update, and refresh() leads there too. The caller's
 * text and action go through the board to its button. The source is set after the grid is made, so
 * an update has to come later than that.
 */
#pragma once

#include "assets/catalogue.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/slots/ItemDetailBoard.h"
#include "Classes/ui/slots/MyItemUIGroup.h"

#include <functional>

/// The least that a screen of items is: a grid, and a board with a button for everything.
class BagDialog : public CloseButtonDialog {
public:
    using Source = std::function<std::shared_ptr<BattleItems>()>;

    class Grid : public MyItemUIGroup {
    public:
        // Needs source to be set, since calling an empty std::function throws.
        void updateData() override { setData(source(), true); }
        engine::Node* createCellView(unsigned, unsigned) override {
            MyItemUI* slot = MyItemUI::create(this);
            slot->setShowCount(true);
            return slot;
        }
        Source source;
    };

    class Board : public ItemDetailBoard {
    public:
        bool init(const std::string& key, void (MyItemUIEx::*act)()) {
            m_isStore = true;
            ItemDetailBoard::init("prop_detail");
            // Kept for showButtons, which turns it on whatever the item is.
            m_button = addActionButton("sell_btn", key, act);
            return true;
        }

    private:
        void showButtons(MyItemUIEx&) override { m_button->setVisible(true); }

        RectTextButton* m_button = nullptr;
    };

    /// The board's button has the text of the key, and does that.
    bool init(Source source, const std::string& key, void (MyItemUIEx::*act)()) {
        CloseButtonDialog::init("ui_commdialog.json");
        auto* page = engine::make<MyWidgetLayer>("equip_layer");
        UIHelper::addNodeToCenter(this, page);
        board = page->put("equip_info_bg", engine::make<Board>(key, act));
        page->setBackground("equip_group_bg", image_ui_savelineup_board, {43, 45, 1, 1});
        // 4 by 3 cells, so 12 slots fill the widget.
        grid = engine::make<Grid>(page->widget("equip_group")->getContentSize(), 4, 3);
        page->widget("equip_group")->addChild(grid);
        grid->setMyUIBoard(board);
        grid->source = std::move(source);
        return true;
    }
    void refresh() override { grid->updateData(); }

    Grid* grid = nullptr;
    Board* board = nullptr;
};
