/*
 * Lays out the resource bar and the button columns over a scene, folds and unfolds the group, and
 * routes one finger at a time to the bar or to a button. `init` must come first, because the bar
 * is what the left column is measured from and what gets the first chance at a touch. Buttons of
 * the bottom right start hidden at the "more" button, and `open` gives them their places. A press
 * is held in `m_pressed` from the beginning of a touch until it ends, is cancelled or slides off
 * the button.
 */
#include "Classes/ui/MainUI.h"

#include "assets/catalogue.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/ResourcesUI.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/actions/Motion.h"
#include "engine/base/Log.h"

#include <ranges>

using engine::make;

namespace {

constexpr float kMargin = 5;
constexpr float kColumnGap = 10;
/// Of the column at the top right, which begins below the bar's counts.
constexpr float kRightMargin = 15;
constexpr float kTopMargin = 70;
constexpr engine::Point kChatPlace{10, 10};

engine::Size screen() {
    return ScreenLayout::getVisibleRect().size;
}

/// How much of a column its buttons take.
float usedHeight(const MainUI::Buttons& column) {
    // Also keeps the average below from dividing by zero.
    if (column.empty()) return 0;
    const int count = static_cast<int>(column.size());
    int sum = 0;
    for (const auto& button : column)
        sum += static_cast<int>(button->getContentSize().height);
    // Counts with the average height in whole numbers: heights of 80, 90 and 101 add up to 271,
    // the average is 90, and the column takes 3 * (90 + 10) = 300.
    return static_cast<float>(count) * (static_cast<float>(sum / count) + kColumnGap);
}

engine::Action* springTo(float seconds, engine::Point place) {
    return make<engine::Ease>(make<engine::MoveTo>(seconds, place), engine::Ease::Curve::ElasticOut);
}

void unfold(CCScaleButton& button, engine::Point place, bool animated) {
    button.setVisible(true);
    // A fold may still be running, and its last step would hide the button that has just been
    // shown.
    button.stopAllActions();
    button.setScale(1);
    if (animated) {
        button.runAction(springTo(1, place));
    } else {
        button.setPosition(place);
    }
}

void fold(CCScaleButton& button, engine::Point place) {
    button.stopAllActions();
    button.setScale(0.7f);
    // Hidden only after the move, so for these 0.3 seconds the button is still visible and
    // `hitTest` can still find it.
    button.runAction(make<engine::Sequence>(springTo(0.3f, place), make<engine::Hide>()));
}

}  // namespace

bool MainUI::init() {
    setTouchMode(TouchMode::OneByOne);
    m_headUI = ResourcesUI::create();
    m_headUI->setAnchorPoint({0, 1});  // to shrink into its corner
    m_headUI->setPosition({kMargin, screen().height - m_headUI->getContentSize().height});
    addChild(m_headUI);
    return true;
}

void MainUI::addButton(CCScaleButton* button, ScreenLayout::LayoutPosition position,
                       ScreenLayout::LayoutDirection direction) {
    // A null button is logged and dropped, so the lists hold no null entries and the loops over
    // them need no check.
    if (!button) {
        engine::Log::assertion("The pointer to button is NULL!", __FILE__, __func__, __LINE__);
        return;
    }
    const engine::Size half = button->getContentSize() * 0.5f;
    if (position == ScreenLayout::kLeftTop) {
        button->setPosition({kMargin + half.width, m_headUI->getPositionY() - usedHeight(m_leftTop)});
        // Below the bar in drawing order, so that a button folding into the corner disappears
        // behind it.
        addChild(button, -1);
        m_leftTop.emplace_back(button);
    } else if (position == ScreenLayout::kRightTop) {
        button->setPosition({screen().width - kRightMargin - half.width,
                             screen().height - kTopMargin - usedHeight(m_rightTop) - half.height});
        addChild(button, -1);
        m_rightTop.emplace_back(button);
    } else if (position == ScreenLayout::kRightBottom) {
        // Must exist before the first button of the group, which takes its position. `hideMoreRB`
        // relies on this too: if the lists have a button, `m_more` is not null.
        if (!m_more) addMoreButton();
        button->setPosition(m_more->getPosition());
        // Stays hidden even if the group is open already; it gets its place and is shown by the
        // next `open`.
        button->setVisible(false);
        addChild(button);
        (direction == ScreenLayout::kHorizontal ? m_horizontal : m_vertical).emplace_back(button);
    }
}

void MainUI::addMoreButton() {
    m_more = CCScaleButton::create(image_ui_circle_board, this, &MainUI::showMore_Callback);
    m_foldedSign = UIHelper::createSprite(image_ui_camp_btnSwitchSign);
    m_openSign = UIHelper::createSprite(image_ui_camp_btnSwitchSign1);
    UIHelper::addNodeToCenter(m_more, m_foldedSign);
    UIHelper::addNodeToCenter(m_more, m_openSign);
    const engine::Size half = m_more->getContentSize() * 0.5f;
    m_more->setPosition({screen().width - kMargin - half.width, kMargin + half.height});
    addChild(m_more, 1);
    // The group may have been opened while it was still empty, so the signs follow the remembered
    // state.
    setExpanded(m_expanded);
}

void MainUI::deleteRTBtn(int index) {
    // The later buttons move up by one index, so an index counts only those that are left. The
    // erased button is no longer found by `hitTest`, even while it is still on the layer.
    if (index >= 0 && index < std::ssize(m_rightTop)) m_rightTop.erase(m_rightTop.begin() + index);
}

void MainUI::addChatIcon() {
    engine::Node* icon = createChatIcon();
    icon->setPosition(kChatPlace);
    addChild(icon);
}

void MainUI::syncData() {
    m_headUI->syncData();
}

void MainUI::update(float seconds) {
    m_headUI->update(seconds);
}

// --- The group ---

void MainUI::setExpanded(bool expanded) {
    // Remembered before the check, so that the state holds even when there is no "more" button to
    // show it.
    m_expanded = expanded;
    if (!m_more) return;
    m_foldedSign->setVisible(!expanded);
    m_openSign->setVisible(expanded);
}

void MainUI::open(bool animated) {
    setExpanded(true);
    // The empty rectangle is never used for a place: without `m_more` both lists of the group are
    // empty.
    const engine::Rect more = m_more ? m_more->rect() : engine::Rect();

    float left = more.minX();
    for (const auto& button : m_horizontal) {
        const float width = button->getContentSize().width;
        // Goes leftwards, the first button added being nearest to "more". With its left edge at
        // 900, a padding of 15 and a width of 80, the button begins at 805 and its centre is at
        // 845.
        left -= m_buttonPadding + width;
        unfold(*button, {left + width / 2, more.midY()}, animated);
    }
    float top = more.maxY();
    for (const auto& button : m_vertical) {
        const float height = button->getContentSize().height;
        top += m_buttonPadding + height;
        unfold(*button, {more.midX(), top - height / 2}, animated);
    }
    float bottom = m_headUI->getPositionY();
    // Goes down from the bar's lower edge in reverse order, so the button added last comes to
    // stand right below the bar.
    for (const auto& button : m_leftTop | std::views::reverse) {
        const engine::Size size = button->getContentSize();
        bottom -= m_buttonPadding + size.height;
        unfold(*button, {m_headUI->getPositionX() + kMargin + size.width / 2, bottom + size.height / 2},
               animated);
    }
}

void MainUI::hideMoreRB() {
    if (!m_expanded) return;
    setExpanded(false);
    for (const Buttons* line : {&m_horizontal, &m_vertical}) {
        for (const auto& button : *line)
            fold(*button, m_more->getPosition());
    }
    for (const auto& button : m_leftTop) {
        const engine::Size half = button->getContentSize() * 0.5f;
        // The left column gathers at the bar's lower-left corner, not at the "more" button.
        fold(*button, m_headUI->getPosition() + engine::Point{kMargin + half.width, kMargin + half.height});
    }
}

void MainUI::showMore_Callback() {
    if (m_expanded) {
        hideMoreRB();
    } else {
        showMoreRB();
    }
}

void MainUI::setScaleX(float scale) {
    // Places are computed only in `open`. Folding first means that the next opening measures them
    // from the scaled bar and button.
    hideMoreRB();
    m_headUI->setScaleX(scale);
    if (m_more) m_more->setScaleX(scale);
}

void MainUI::setScaleY(float scale) {
    hideMoreRB();
    m_headUI->setScaleY(scale);
    if (m_more) m_more->setScaleY(scale);
}

// --- Touches ---

CCScaleButton* MainUI::hitTest(engine::Point point) const {
    const auto isHit = [point](const CCScaleButton* button) {
        return button->isVisible() && button->isEnabled() && UIHelper::hitTest(point, button);
    };
    // Asked first because the folded buttons lie at the same place beneath it.
    if (m_more && isHit(m_more)) return m_more;
    for (const Buttons* line : {&m_horizontal, &m_vertical, &m_leftTop, &m_rightTop}) {
        for (const auto& button : *line) {
            if (isHit(button)) return button;
        }
    }
    return nullptr;
}

// The returned reference keeps the button alive after `m_pressed` has been cleared.
engine::Ref<CCScaleButton> MainUI::releaseButton() {
    if (m_pressed) m_pressed->unselected();
    return std::exchange(m_pressed, nullptr);
}

bool MainUI::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // A second finger is refused while the first is down. If the first was lifted without its end
    // being heard here, the new one takes over.
    if (m_finger && m_finger != touch && m_finger->isDown()) return false;
    releaseButton();
    // The bar goes first; a button is looked for only if the bar does not want the touch.
    m_barHasFinger = m_headUI->ccTouchBegan(touch, event);
    if (!m_barHasFinger) m_pressed = hitTest(touch->getLocation());
    if (m_pressed) m_pressed->selected();
    m_finger = m_barHasFinger || m_pressed ? touch : nullptr;
    return m_finger == touch;
}

void MainUI::ccTouchMoved(engine::Touch* touch, engine::Event*) {
    // Sliding off lets go for good: coming back does not press the button again. The finger is
    // still kept, so its end is recognised and does nothing.
    if (m_finger == touch && m_pressed != hitTest(touch->getLocation())) releaseButton();
}

void MainUI::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    if (m_finger != touch) return;
    // Cleared before the handler runs, so the layer is ready for a new touch whatever the handler
    // does.
    m_finger = nullptr;
    if (m_barHasFinger) {
        m_headUI->ccTouchEnded(touch, event);
    } else if (const engine::Ref<CCScaleButton> button = releaseButton()) {
        button->activate();
    }
}

void MainUI::ccTouchCancelled(engine::Touch* touch, engine::Event* event) {
    if (m_finger != touch) return;
    m_finger = nullptr;
    if (m_barHasFinger) m_headUI->ccTouchCancelled(touch, event);
    releaseButton();
}
