/*
 * Shows a notice about something tapped on the battlefield and lets it fade away by itself.
 * Subclasses set the size with addBack and add their parts with place; present then puts the box
 * on stage, reading that size to keep it on the screen. Cascading opacity is switched on for the
 * box and its parts, since the fade is run on the box alone.
 */
#include "Classes/war/ui/WarInfoBox.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/ScreenLayout.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/stage/Scene.h"

#include <algorithm>

using engine::make;

namespace {

constexpr float kAboveCentre = 150;
constexpr float kLifeTime = 5;

}  // namespace

void WarInfoBox::hide() {
    // The cast fails for another kind of notice and for null, so both are left as they are.
    if (dynamic_cast<WarInfoBox*>(getCurrent())) removeCurrent();
}

void WarInfoBox::present(engine::Node* parent) {
    if (!parent) parent = UIHelper::getScene();
    if (!parent) return;
    const engine::Rect screen = ScreenLayout::getVisibleRect();
    // Half the height is taken off because the anchor is the middle. With a visible area from 0 to
    // 640 and a box 400 high, 320 + 150 = 470 would push the top to 670, so y becomes 440.
    const float y = std::min(screen.midY() + kAboveCentre, screen.maxY() - getContentSize().height / 2);
    setPosition(parent->convertToNodeSpace({screen.midX(), y}));
    Notice::present(parent);
    // The box removes itself only after the fade, which starts slowly so that the text stays
    // readable at first.
    runAction(make<engine::Sequence>(
        make<engine::Ease>(make<engine::FadeOut>(kLifeTime), engine::Ease::Curve::In, 2.0f),
        make<engine::RemoveSelf>()));
}

engine::Node* WarInfoBox::place(engine::Node* node, engine::Point point, engine::Point anchor) {
    node->setAnchorPoint(anchor);
    node->setPosition(point);
    node->setCascadeOpacity(true);
    addChild(node);
    return node;
}

void WarInfoBox::addBack(engine::Size size, const engine::Rect& capInsets) {
    setContentSize(size);
    setAnchorPoint({0.5f, 0.5f});
    setCascadeOpacity(true);
    UIHelper::setBackground(this, image_ui_toast_back, capInsets);
}
