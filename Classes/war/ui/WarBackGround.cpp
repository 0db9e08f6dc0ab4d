/*
 * Draws one picture as strips of half a screen each, two normally and three on the way to the next
 * wave. The skin and the order of the halves are set together, and draw then reuses the sprite's
 * single quad for every strip. The tints share one action that fades the colour.
 */
#include "Classes/war/ui/WarBackGround.h"

#include "assets/ImageData.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/ScreenLayout.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"

namespace {

const ImageData* findImage(const std::string& skin) {
    return ImageData::find("war_back_" + skin);
}

}  // namespace

WarBackGround* WarBackGround::create(WarController* controller) {
    return engine::make<WarBackGround>(controller);
}

bool WarBackGround::init(WarController* controller) {
    m_controller = controller;
    setAnchorPoint({0, 0});
    return true;
}

void WarBackGround::setImageData(const std::string& skin, bool swapHalves) {
    // The picture of "common" must exist, as the lookup below is dereferenced.
    m_skin = findImage(skin) ? skin : "common";
    m_swapsHalves = swapHalves;
    ResourceDataHelper::createSpirte(*findImage(m_skin), this);
}

void WarBackGround::toGrayColor() {
    tintTo(75);
}

void WarBackGround::toWhiteColor() {
    tintTo(180);
}

void WarBackGround::resetColor() {
    tintTo(255);
}

void WarBackGround::tintTo(std::uint8_t brightness) {
    using namespace engine;
    // An earlier fade would otherwise go on changing the colour beside the new one.
    stopAllActions();
    runAction(make<Ease>(make<TintTo>(0.5f, Color3B{brightness, brightness, brightness}),
                         brightness == 255 ? Ease::Curve::Out : Ease::Curve::In, 0.5f));
}

void WarBackGround::draw(engine::Renderer& renderer) {
    const engine::Size screen = ScreenLayout::getVisibleRect().size;
    const engine::Quad whole = getQuad();
    for (int strip = 0; strip < (m_showsNext ? 3 : 2); ++strip) {
        // Unswapped, the strips show left, right, left; swapped, right, left, right.
        const float from = (strip % 2 == 1) != m_swapsHalves ? 0.5f : 0;
        const float to = from + 0.5f;
        getQuad() = {whole.at(from, 1), whole.at(from, 0), whole.at(to, 1), whole.at(to, 0)};
        getQuad().place({static_cast<float>(strip) * screen.width / 2, 0, screen.width / 2, screen.height});
        Sprite::draw(renderer);
    }
    // The next draw cuts its strips from this quad, so it must be whole again.
    getQuad() = whole;
}
