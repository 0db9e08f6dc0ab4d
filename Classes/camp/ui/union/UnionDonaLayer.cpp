/*
 * Lists what the union asks for and sends the player's donations. `UnionDonaList` fills its rows
 * from shared entries, passes the button's tap on to `donaCallback`, and turns a tap on an icon
 * into the dialog about where the item is found. The base page calls `updateData` on each refresh.
 * The reply to a donation is read here only for the rewards that it shows.
 */
#include "Classes/camp/ui/union/UnionDonaLayer.h"

#include "Classes/camp/ui/union/OwnUnion.h"
#include "Classes/camp/ui/union/UnionDonaItem.h"
#include "Classes/configs/Reward.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/controls/TipsRising.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/JsonBuilder.h"
#include "engine/input/Touch.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

using Entry = std::shared_ptr<const AlliaDonatData::DonatItem>;

}  // namespace

// Entries are shared pointers, so one that the list holds stays valid even if the union's data
// drops it.
class UnionDonaList : public ListOf<UnionDonaItem, Entry> {
public:
    bool init(engine::Size size, const UnionDonaItem::Pressed& donate) {
        setOnTap({this, &UnionDonaList::showSources});
        // Rows are reused while scrolling, so `fill` has to leave nothing of the entry before.
        return ListOf::init(size, {.layout = UnionDonaItem::kLayout, .pitch = 1.1f, .reused = true}, donate);
    }

    /// Only the icon can be tapped.
    void gridViewCellTouchEnded(CCGridView* grid, CCGridViewCell* cell, engine::Touch* touch,
                                engine::Event* event, int index) override {
        // Taps beside the icon end here and never reach `showSources`. A cell may have no row in
        // it, hence the test before the row is asked.
        if (auto* row = cell->getContent<UnionDonaItem>(); row && row->isOnIcon(touch->getLocation()))
            ListOf::gridViewCellTouchEnded(grid, cell, touch, event, index);
    }

private:
    void fill(UnionDonaItem& row, const Entry& entry) override { row.setdata(*entry); }
    void showSources(const Entry& entry) { openMaterialOrigin(entry->id); }
};

bool UnionDonaLayer::init() {
    initAsBoard("union_dona_layer", "str_union_no_donations");
    m_list = engine::make<UnionDonaList>(widget("list")->getContentSize(),
                                         UnionDonaItem::Pressed{this, &UnionDonaLayer::donaCallback});
    widget("list")->addChild(m_list);
    return true;
}

unsigned UnionDonaLayer::updateData() {
    m_list->updateData(ownUnion().getDonatData().getItems());
    // Goes back to `UnionListPage::refresh`, which shows the words for an empty list when it is 0.
    return m_list->getCount();
}

void UnionDonaLayer::donaCallback(int itemId) {
    // The item id comes from the row that was tapped, and the union's id is read at the moment of
    // sending.
    request(Requests::kDonate, JsonBuilder().set("id", itemId).set("aid", ownUnionId()).build(),
            &UnionDonaLayer::donaNetCallback);
}

void UnionDonaLayer::donaNetCallback(NetResponse* reply) {
    const Json::Value& pairs = JsonUtil::member(reply->json, "rew");
    // A reply without a list of rewards is no error: there is just nothing to show.
    if (!pairs.isArray()) return;
    TipsRising::showSilentRow(Reward::getPaddedVectorFromJson<Reward>(pairs));
}
