/*
 * Builds the parts that the panels over the title have in common: veil, paper, title, framed text
 * fields and main button. A panel calls `init` first, as the other parts are placed in widgets of
 * its layout. Each field is listed in `m_fields` with its lit frame, and the touch and editing
 * handlers work from that list. A sheet leaves by closing, by giving way to another sheet, or by
 * having the title open the account board.
 */
#include "login/LoginSheet.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/CommonButton.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/input/Touch.h"

namespace {

constexpr engine::Color4B kVeil{20, 16, 24, 130};
constexpr engine::Color4B kPaper{255, 255, 255, 255};
constexpr engine::Color4B kHeader{247, 247, 247, 255};
constexpr engine::Color3B kTitle{0, 0, 0};
constexpr engine::Color3B kFieldText{122, 122, 122};
constexpr engine::Size kFieldMargins{40, 30};
const engine::Rect kFrameInsets(10, 8, 1, 1);

void paint(engine::Node* node, engine::Color4B color) {
    // The size is read once, so the widget needs its final size by now. The order of -1 puts the
    // colour behind the other children.
    const engine::Size size = node->getContentSize();
    node->addChild(engine::make<engine::ColorLayer>(color, size.width, size.height), -1);
}

}  // namespace

bool LoginSheet::init(const std::string& layout, const std::string& header) {
    // Loads the layout, in which the header is looked up below.
    MyWidgetLayer::init(layout);
    UIHelper::addNodeToCenter(this, engine::make<engine::ColorLayer>(kVeil), -1);
    paint(getRootWidget(), kPaper);
    paint(widget(header), kHeader);
    return true;
}

void LoginSheet::addTitle(const std::string& key, float fontSize) {
    addLabel("title", LOC_STR(key), fontSize, Align::Left)->setColor(kTitle);
}

MyTextField* LoginSheet::addField(const std::string& name, const std::string& placeholder, int maxLength) {
    setBackground(name, image_ui_edit_edge1, kFrameInsets);
    // Lies hidden over the plain frame until typing begins in this field.
    engine::Node* litFrame = setBackground(name, image_ui_edit_edge3, kFrameInsets);
    litFrame->setVisible(false);

    // A holder of 400 by 90 leaves 360 by 60 for the text. The rest still takes taps, since
    // `ccTouchEnded` tests the holder and not the box.
    const engine::Size holder = widget(name)->getContentSize();
    MyTextField* box = MyTextField::textFieldWithPlaceHolder(
        placeholder, {holder.width - kFieldMargins.width, holder.height - kFieldMargins.height},
        UIHelper::createNineSlice(image_ui_edit_edge2));
    box->setFontColor(kFieldText);
    box->setPlaceholderFontColor(kFieldText);
    box->setInputFlag(MyTextField::InputFlag::Sensitive);
    box->setInputMode(MyTextField::InputMode::SingleLine);
    box->setMaxLength(maxLength);
    // Without this the sheet would not hear that typing begins, and the frame would stay dark.
    box->setDelegate(this);
    m_fields.push_back({box, litFrame});
    return put(name, box);
}

void LoginSheet::addMainButton(const std::string& name, const std::string& key, Handler handler) {
    CommonButton* button = CommonButton::create(image_ui_login_back, image_ui_login_backsel, true,
                                                widget(name)->getContentSize(), {12, 11, 1, 1});
    button->setTarget(std::move(handler));
    UIHelper::addNodeToCenter(button, MyLabel::createByKey(key, 28));
    addButton(widget(name), button);
}

void LoginSheet::giveWayTo(LoginSheet* next) {
    // Parent and order are read while this sheet still has them; after `close` it has no parent,
    // and may be gone.
    UIHelper::addNodeToCenter(getParent(), next, getZOrder());
    close();
}

void LoginSheet::returnToLoginBoard() {
    // Nothing of the sheet may be used after this, as it may have been the last hold on it. The
    // event needs none of its members.
    close();
    EventUtil::postEvent(MyProtocal::Msg_ShowLoginBoard);
}

bool LoginSheet::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    MyWidgetLayer::ccTouchBegan(touch, event);
    // Claims the touch whatever the base answers, so that it does not reach the title behind.
    return true;
}

void LoginSheet::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    MyWidgetLayer::ccTouchEnded(touch, event);
    const engine::Point point = touch->getLocation();
    for (const Field& field : m_fields) {
        const engine::Node* holder = field.box->getParent();
        // A field whose holder is hidden must not open the keyboard, though its place can still be
        // hit.
        if (holder->isVisible() && UIHelper::hitTest(point, holder)) field.box->openKeyBoard();
    }
    if (!hitTest(point) && !UIHelper::isTyping()) onTouchOutside();
}

void LoginSheet::editBoxEditingDidBegin(engine::EditBox* box) {
    // Goes through all fields, so that lighting one also darkens the one used before.
    for (const Field& field : m_fields)
        field.litFrame->setVisible(field.box == box);
}
