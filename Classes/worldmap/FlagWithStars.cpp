/*
 * Draws the flag of one map from the player's progress in a mode, with at most one sign above it.
 * `stateOf` picks the flag and `findSign` the sign. `show` compares both with the pair it drew
 * last and rebuilds the children only if one differs, so a refresh without news changes nothing.
 */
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

// The state is the index, so `kFlags` must keep the order of the enum: `kOpen` is 1 and takes the
// second row.
const ImageData& FlagWithStars::getTextureByType(FlagState state, const MapType* mode) {
    return *(mode == &MapType::elite ? kFlags[state].elite : kFlags[state].normal);
}

FlagWithStars::FlagState FlagWithStars::stateOf(const MapType* mode, int mapId) {
    const PveMapsIdInfo& progress = progressOf(mode);
    // Done is asked first, so a finished map counts as done whether or not it is also open.
    if (progress.getDone().contains(mapId)) return kDone;
    return progress.isOpen(mapId) ? kOpen : kClosed;
}

bool FlagWithStars::init(FlagState state, const MapType* mode, int mapId) {
    m_mode = mode;
    m_mapId = mapId;
    setRootLayout(mode == &MapType::elite ? "flag_with_stars_elite" : "flag_with_stars");
    setNodeName(HString::format("flag_of_map_%d", mapId));
    show(state);
    return true;
}

void FlagWithStars::show(FlagState state) {
    // `m_shown` starts as two nulls and the flag's picture is never null, so the first call always
    // draws.
    const std::pair look{&getTextureByType(state, m_mode), findSign()};
    if (std::exchange(m_shown, look) == look) return;  // the sign goes on bobbing
    getRootWidget()->removeAllChildren();
    UIHelper::addNodeToCenter(getRootWidget(), UIHelper::createSprite(*look.first));
    if (look.second) addSign(*look.second);
}

const ImageData* FlagWithStars::findSign() const {
    const PveMapsIdInfo& progress = progressOf(m_mode);
    // With 7 and 8 new and the player on 5, signs are over 7 and 8 only. Once no map is new, 5
    // gets one.
    if (progress.getNew().contains(m_mapId)) return &image_worldmap_new_node;
    return progress.getNew().empty() && progress.getCurID() == m_mapId ? &image_worldmap_cur_node : nullptr;
}

void FlagWithStars::addSign(const ImageData& image) {
    using namespace engine;
    Sprite* sign = UIHelper::createSprite(image);
    sign->setAnchorPoint({0.5f, 0});
    sign->setPosition({getContentSize().width / 2, getContentSize().height});
    getRootWidget()->addChild(sign);
    // A round goes 8 up and 8 down in 0.8 seconds and ends where it began, so the sign does not
    // drift.
    sign->runAction(make<Forever>(make<Sequence>(make<MoveBy>(kBobSeconds, Point{0, kBobHeight}),
                                                 make<MoveBy>(kBobSeconds, Point{0, -kBobHeight}))));
}
