#include "Classes/worldmap/FlagWithStars.h"

#include "assets/catalogue.h"
#include "Classes/utils/HString.h"
#include "Classes/worldmap/MapProgress.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"

namespace {

struct Pictures {
    const ImageData* normal;
    const ImageData* elite;
};
/// By state.
constexpr Pictures kFlags[] = {
    {&image_worldmap_flag_done, &image_worldmap_flag_done_elite},
    {&image_worldmap_flag_new, &image_worldmap_flag_new_elite},
    {&image_worldmap_flag_closed, &image_worldmap_flag_closed_elite},
};

constexpr float kBobHeight = 8;
constexpr float kBobSeconds = 0.4f;

}  // namespace

const ImageData& FlagWithStars::getTextureByType(FlagState state, const MapType* mode) {
    return *(mode == &MapType::elite ? kFlags[state].elite : kFlags[state].normal);
}

bool FlagWithStars::init(FlagState state, const MapType* mode, int mapId) {
    setRootLayout(mode == &MapType::elite ? "flag_with_stars_elite" : "flag_with_stars");
    setNodeName(HString::format("flag_of_map_%d", mapId));
    UIHelper::addNodeToCenter(getRootWidget(), UIHelper::createSprite(getTextureByType(state, mode)));
    const PveMapsIdInfo& progress = progressOf(mode);
    if (progress.getNew().contains(mapId)) {
        addSign(image_worldmap_new_node);
    } else if (progress.getNew().empty() && progress.getCurID() == mapId) {
        addSign(image_worldmap_cur_node);
    }
    return true;
}

void FlagWithStars::addSign(const ImageData& image) {
    using namespace engine;
    Sprite* sign = UIHelper::createSprite(image);
    sign->setAnchorPoint({0.5f, 0});
    sign->setPosition({getContentSize().width / 2, getContentSize().height});
    getRootWidget()->addChild(sign);
    sign->runAction(make<Forever>(make<Sequence>(make<MoveBy>(kBobSeconds, Point{0, kBobHeight}),
                                                 make<MoveBy>(kBobSeconds, Point{0, -kBobHeight}))));
}
