/*
 * Turns the drops of a map into cells and explains the one that is tapped.
 */
#include "Classes/worldmap/WorldmapAwardList.h"

#include "Classes/data/DropData.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

constexpr float kToastWidth = 330;

}  // namespace

bool WorldmapAwardList::init(engine::Size size) {
    if (!ListOf::init(size, {.layout = AwardsBoard::kLayout, .pitch = 1.1f, .horizontal = true}))
        return false;
    setOnTap({this, &WorldmapAwardList::explain});
    return true;
}

void WorldmapAwardList::setData(const MapDescItem* map) {
    using Items = std::vector<std::optional<int>>;
    // `Items(1)` is one element without an id, hence one empty cell. Drops of 0 and 12 become a
    // treasure box and item 12.
    ListOf::setData(map ? Items(map->getDropItems().begin(), map->getDropItems().end()) : Items(1));
}

void WorldmapAwardList::explain(const std::optional<int>& itemId) {
    // The box comes first, since its 0 is not an item's id. An empty cell equals neither and stays
    // silent.
    if (itemId == AwardsBoard::kTreasureBox) {
        const std::string text =
            HString::format("%s\n%s", LOC_STR("str_map_treasure_name"), LOC_STR("str_map_treasure_desc"));
        ToastBox::show(UIHelper::AnalysisTextToLayer(text, kToastWidth, 20));
    } else if (itemId) {
        UIHelper::showItemToast(*itemId);
    }
}
