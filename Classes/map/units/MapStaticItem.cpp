/*
 * Plays scenery either as an image sequence or as a skeleton figure, depending on the resource in
 * its config. A sequence runs without pause, while a figure alternates by chance between moving
 * and resting unless its config makes it loop.
 */
#include "Classes/map/units/MapStaticItem.h"

#include "assets/SequenceImageData.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/MapManualConfigs.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/render/CCSequenSprite.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr float kSecondsAFrame = 0.036f;
constexpr float kChanceToMove = 0.2f;
constexpr float kShortestMove = 5;
constexpr float kLongestMove = 15;
constexpr float kLongestRest = 30;

}  // namespace

bool MapStaticItem::init(const StaticItemRenderConfig& config, const engine::Rect& rect) {
    MapItemWithType::init(MapItemType::static_item, rect, 0, true);
    m_alwaysMoves = config.loop;
    if (const auto* sequence = dynamic_cast<const SequenceImageData*>(config.resource)) {
        m_sequence = ResourceDataHelper::createSequenSprite(*sequence);
        m_sequence->setLoop(true);
        m_sequence->setChangeTime(kSecondsAFrame);
        m_sequence->active(true);
        m_sequence->setPosition(getInnerMidPoint());
        addChild(m_sequence);
        // Leaves before the first draw, since update never uses the timer for a sequence.
        return true;
    }
    m_figure.show(*this, *config.resource, getInnerMidPoint());
    // Falls back to the default animation when the skeleton cannot play the standing one.
    if (!m_figure.play(SkeletonFactory::kStandAni, MapFigure::kLoop)) {
        m_figure.play(SkeletonFactory::kDefaultAni, MapFigure::kLoop);
    }
    resetPlayState();
    return true;
}

void MapStaticItem::resetPlayState() {
    // A move is always followed by a rest; after a rest the chance of moving is 0.2, so several
    // rests may follow each other.
    m_isMoving = !m_isMoving && randomFloat(0, 1) < kChanceToMove;
    m_secondsLeft = m_isMoving ? randomFloat(kShortestMove, kLongestMove) : randomFloat(0, kLongestRest);
}

void MapStaticItem::update(float seconds) {
    if (m_sequence) return m_sequence->update(seconds);
    // A resting figure is not advanced and so freezes in its current pose.
    if (m_alwaysMoves || m_isMoving) m_figure.advance(seconds);
    m_secondsLeft -= seconds;
    if (m_secondsLeft <= 0) resetPlayState();
}
