/*
 * Lays out a panel with a text field on it and a confirm button at its right, then handles touches
 * and the start and end of typing. The button's tap goes through `getReturn` to the virtual
 * `toReturn`. `init` must have run before touches or typing arrive, since their handlers use the
 * panel and the field.
 */
#include "Classes/ui/controls/InputBox.h"

#include "assets/catalogue.h"
#include "Classes/utils/ScreenLayout.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/input/Touch.h"

namespace {

constexpr float kFontSize = 20;
constexpr float kMargin = 15;

}  // namespace

bool InputBox::init(const ImageData& background, engine::Size backgroundSize,
                    const ImageData& fieldBackground, engine::Size panelSize) {
    MyWidgetLayer::init();
    setContentSize(panelSize);

    CCScaleButton* confirm = CCScaleButton::create(image_text_btn, this, &InputBox::getReturn);
    UIHelper::addNodeToCenter(confirm, MyLabel::createByKey("str_determine", kFontSize));
    const engine::Size button = confirm->getContentSize();
    const engine::Size screen = ScreenLayout::getVisibleRect().size;
    // Centres panel and button as one group, with the panel's top at the top of the screen. On 960
    // by 640, a panel of 600 by 80 and a button 120 wide give a corner at 120, 560.
    const engine::Point corner{(screen.width - panelSize.width - button.width) / 2,
                               screen.height - panelSize.height};

    m_panel =
        UIHelper::createNineSlice(background, {pointInSize(backgroundSize, 0.5f, 0.5f), {1, 1}}, panelSize);
    m_panel->setAnchorPoint({0, 0});
    m_panel->setPosition(corner);
    addChild(m_panel);

    // The margin comes off both sides, so a panel of 600 by 80 leaves a field of 570 by 50, moved
    // in by 15 below.
    m_field = MyTextField::textFieldWithPlaceHolder(
        "", {panelSize.width - 2 * kMargin, panelSize.height - 2 * kMargin},
        UIHelper::createNineSlice(fieldBackground, {30, 30, 1, 1}));
    m_field->setDelegate(this);
    m_field->setAnchorPoint({0, 0});
    m_field->setPosition(corner + engine::Point{kMargin, kMargin});
    m_field->setInputFlag(MyTextField::InputFlag::Sensitive);
    m_field->setInputMode(MyTextField::InputMode::SingleLine);
    m_field->setReturnType(MyTextField::ReturnType::Done);
    addChild(m_field);

    // Counted from the button's middle: it touches the panel's right edge, and their bottoms are
    // level.
    confirm->setPosition(corner + engine::Point{panelSize.width + button.width / 2, button.height / 2});
    addButtonToSelf(confirm);
    return true;
}

bool InputBox::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // The base comes first, so that the button gets its touch; the panel claims what is left.
    return MyWidgetLayer::ccTouchBegan(touch, event) || UIHelper::hitTest(touch->getLocation(), m_panel);
}

void InputBox::moveToOrigin() {
    setPositionY(m_originY);
    m_field->setImplPosition({});
}
