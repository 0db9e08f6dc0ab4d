/*
 * Shows a pickup as a still image or a looping skeleton, whichever its render config holds, and
 * asks the server for it when the hero stops there. Once granted, it is marked as collected in
 * MapPvEData and leaves the map; followState ends it too when that mark is already set.
 */
#include "Classes/map/units/MapPickUpItem.h"

#include "assets/ImageData.h"
#include "Classes/configs/MapManualConfigs.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapInstantItemManager.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/Sprite.h"
#include "net/NetResponse.h"
#include "net/Requests.h"
#include "skeleton/SkeletonFactory.h"

bool MapPickUpItem::init(const MapItemType& type, const engine::Rect& rect, int id) {
    MapItemForHeroAction::init(type, rect, id);
    const PickupRenderConfig* config = MapManualConfigs::getPickUpRenderConfig(&type);
    if (!config) engine::Log::assertion("pick up renderinfo is null~~", __FILE__, __func__, __LINE__);
    // Without a picture the item is still made, and still answers when the hero stops at it.
    if (!config || !config->resource) return true;
    if (const auto* image = dynamic_cast<const ImageData*>(config->resource)) {
        UIHelper::addNodeToCenter(this, UIHelper::createSprite(*image));
    } else {
        showLooping(*config->resource, SkeletonFactory::kDefaultAni);
        // The attachment is chosen after showLooping, which puts the skeleton in place that it
        // belongs to.
        m_figure.showAttachment("item", config->attachIndex);
    }
    return true;
}

const ImageData* MapPickUpItem::getPickupImage() const {
    return ResourceDataHelper::getItemUIImageData(getPickupID());
}

std::string MapPickUpItem::getToastString() const {
    return LOC_STR("str_ERR_101");
}

void MapPickUpItem::onHeroStop() {
    // A pickup number of 0 sends no request.
    if (getPickupID() != 0) ask(Requests::kPickUp, idBody(), {this, &MapPickUpItem::onPickupCallBack});
}

void MapPickUpItem::followState() {
    if (getUnitState() == kCollected) finish();
}

void MapPickUpItem::onPickupCallBack(NetResponse* reply) {
    const int granted = JsonUtil::GetWithDefault(reply->json, "n", 0);
    // A missing "n" counts as 0. The item is then neither marked nor removed, so the hero can try
    // again.
    if (granted < 1) return ToastBox::show(getToastString());
    // The effect starts from the item's place on the screen, which is read while the item is still
    // on the map.
    MapInstantItemManager::showPickUpEffect(getPickupID(), convertToWorldSpace(getInnerMidPoint()),
                                            getPickupImage(), granted);
    MapPvEData::instance().setUnitState(getID(), kCollected);
    finish();
}
