/*
 * Shows a chest as closed or emptied and asks the server to open it when the hero stops there. The
 * reply brings the rewards, after which the state is recorded and the picture changed. A change of
 * state that arrives by another way is picked up in followState.
 */
#include "Classes/map/units/MapTreasureBox.h"

#include "assets/catalogue.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapInstantItemManager.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/Sprite.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

constexpr int kClosed = 0;
constexpr int kEmptied = 1;
/// Puts it behind the hero who stands on its tile.
constexpr float kBehindHero = 1;

}  // namespace

bool MapTreasureBox::init(const engine::Rect& rect, int id) {
    MapItemForHeroAction::init(MapItemType::treasure_box, rect, id);
    // A state other than these two leaves the chest without a picture.
    if (getUnitState() == kClosed) addImage(image_bigmap_box_closed);
    if (getUnitState() == kEmptied) showEmptyBox();
    return true;
}

float MapTreasureBox::getLandY() const {
    return getPositionY() - kBehindHero;
}

void MapTreasureBox::onHeroStop() {
    if (getUnitState() == kClosed)
        ask(Requests::kOpenBox, pveBody(), {this, &MapTreasureBox::openBoxCallback});
}

void MapTreasureBox::followState() {
    // The enabled flag is cleared by showEmptyBox, so the pictures are not built again at each
    // call.
    if (getIsEnable() && getUnitState() == kEmptied) showEmptyBox();
}

void MapTreasureBox::openBoxCallback(NetResponse* reply) {
    const std::vector<Reward> rewards = Reward::TryGetRegularRewards(reply->json);
    if (rewards.empty()) {
        ToastBox::show(LOC_STR("str_toast_empty_box"));
    } else {
        // Only the first reward gets the effect, even if the reply lists several.
        const int item = rewards.front().getType();
        MapInstantItemManager::showPickUpEffect(item, convertToWorldSpace(getInnerMidPoint()),
                                                ResourceDataHelper::getItemUIImageData(item),
                                                rewards.front().getCount());
    }
    MapPvEData::instance().setUnitState(getID(), kEmptied);
    showEmptyBox();
}

void MapTreasureBox::addImage(const ImageData& image) {
    UIHelper::addNodeToCenter(this, UIHelper::createSprite(image));
}

void MapTreasureBox::showEmptyBox() {
    // The closed picture has to go first, or it would stay among the two halves of the open one.
    removeAllChildren();
    addImage(image_bigmap_box_open_up);
    addImage(image_bigmap_box_open_down);
    setIsEnable(false);
}
