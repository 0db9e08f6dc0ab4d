/*
 * Builds the totem page: a grid of all totems of the finance data, an outline with the army's
 * totems, and a board for a totem of the bag. Each group fetches its items from DataManager, while
 * the boards offer the action that fits: unload for a totem that stands, load for one in the bag.
 */
#include "Classes/camp/ui/items/TotemLayer.h"

#include "Classes/camp/ui/items/CoveringBoard.h"
#include "Classes/camp/ui/items/WornOutline.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/TotemItem.h"

namespace {

class TotemUIGroup : public DepotUIGroup {
public:
    void updateData() override {
        setData(DataManager::SharedManager().getFinanceData().getAllTotems(), true);
    }
};

class TotemEditUIGroup : public WornUIGroup {
    std::shared_ptr<BattleItem> getWorn(std::size_t index) const override {
        const auto& totems = DataManager::SharedManager().getArmyData().getTotems();
        // The army's list may be shorter than the row of slots. With two totems, index 2 gives
        // null and the third slot stays empty.
        return index < totems.size() ? totems[index] : nullptr;
    }
};

/// The board of a totem that stands.
class TotemUIBoard : public ItemDetailBoard {
public:
    bool init() {
        ItemDetailBoard::init("item_detail_noicon");
        m_unload = addActionButton("unload_btn", "str_unload_totem", &MyItemUIEx::unload);
        return true;
    }

private:
    void showButtons(MyItemUIEx&) override { m_unload->setVisible(true); }

    RectTextButton* m_unload = nullptr;
};

/// The board of a totem in the bag.
class TotemSingleUIBoard : public CoveringBoard {
public:
    bool init(engine::Node* outline) {
        CoveringBoard::init(outline);
        m_load = addActionButton("load_btn", "str_load_totem", &MyItemUIEx::load);
        m_noRoom = addNoRoomNote("str_toast_totem_load_full");
        return true;
    }
    [[nodiscard]] RectTextButton* getLoadBtn() const { return m_load; }

private:
    void showButtons(MyItemUIEx& action) override {
        // The button and the note exclude each other: with no free place the note stands in for
        // the button. The check is made anew each time the buttons are shown.
        m_load->setVisible(action.loadCheck());
        m_noRoom->setVisible(!m_load->isVisible());
    }

    RectTextButton* m_load = nullptr;
    MyLabel* m_noRoom = nullptr;
};

class TotemOutline : public WornOutline {
public:
    bool init() { return WornOutline::init(engine::make<TotemEditUIGroup>(), engine::make<TotemUIBoard>()); }
};

}  // namespace

bool TotemLayer::init() {
    addGrid<TotemUIGroup>();
    // The board takes the outline as an argument, so the outline is made first. The board's load
    // button is kept for the tutorial to point at.
    TotemOutline* outline = addOutline(engine::make<TotemOutline>());
    m_loadButton = addBoard(engine::make<TotemSingleUIBoard>(outline))->getLoadBtn();
    return true;
}
