/*
 * Collects an e-mail address, an optional invitation code and, if the channel's configuration
 * permits, a password typed twice, and binds them to the account. The choice made in init lives on
 * in the two password pointers: findFault, ConfirmBtnCallback and the touch handling test them for
 * null and do not ask the configuration again. A press on the button runs findFault first, and
 * only without a fault is the request sent. Its reply brings a message box, whose answer closes
 * the board.
 */
#include "login/inforImproveBoard.h"

#include "assets/catalogue.h"
#include "Classes/configs/ChannelConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/MyUnderLine.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonBuilder.h"
#include "engine/input/Touch.h"
#include "login/AppChannel.h"
#include "login/PasswordRules.h"
#include "net/Passwd.h"
#include "net/Requests.h"

#include <algorithm>
#include <cctype>

namespace {

constexpr int kLongestAddress = 40;
constexpr int kLongestPassword = 16;
constexpr int kLongestCode = 25;
constexpr engine::Size kFieldMargins{32, 20};
constexpr engine::Color3B kPlaceholder{170, 156, 140};

// An empty text passes, because all_of is true for no elements, and that is what makes the code
// optional. The parameter is unsigned since isalnum is undefined for negative values, and the
// limit of 128 keeps out bytes of multi-byte characters. "AB12" passes, "AB-12" fails at the
// hyphen.
bool isInvitationCode(const std::string& text) {
    return std::ranges::all_of(text, [](unsigned char byte) { return byte < 128 && std::isalnum(byte); });
}

}  // namespace

bool inforImproveBoard::init() {
    const bool hasPassword = ChannelConfig::_instance.canChangePasswd();
    // The layout and the password fields depend on the same flag and must stay in step, as
    // addField looks up its widgets by name.
    if (!CloseButtonDialog::init(hasPassword ? "ui_improve_infor.json" : "ui_improve_infor_channel.json",
                                 "str_improve_infor")) {
        return false;
    }
    setBackground("content_back", image_ui_savelineup_board);
    m_mail = addField("mail", "str_mailbox", "str_mailbox", kLongestAddress);
    m_mail->setInputMode(MyTextField::InputMode::Email);
    // Only a suggestion from the device, which the player can overwrite.
    m_mail->setText(AppChannel::sharedAppChannel()->getDeviceEmail());
    if (hasPassword) addPasswordFields();
    m_code = addField("invitation_code", "str_optional_write", "str_invitation_code", kLongestCode);
    addAgreement();
    m_confirm = addTextButton("improve_btn", "str_determine", {this, &inforImproveBoard::ConfirmBtnCallback},
                              RectTextButton::kLarge);
    return true;
}

MyTextField* inforImproveBoard::addField(const std::string& name, const std::string& labelKey,
                                         const std::string& placeholderKey, int maxLength) {
    setBackground(name + "_panel", image_ui_forge_showbaord);
    addLabel(name + "_label", LOC_STR(labelKey), 20, Align::Left)->setColor(Colors::kCaption);
    // The picture's size less the margins gives the size of the field: a holder of 400 by 60
    // leaves 368 by 40.
    const engine::Size holder = setBackground(name + "_text", image_search_inputbox)->getContentSize();
    MyTextField* field = MyTextField::textFieldWithPlaceHolder(
        LOC_STR(placeholderKey), {holder.width - kFieldMargins.width, holder.height - kFieldMargins.height},
        UIHelper::createNineSlice(image_search_inputbox_board));
    field->setPlaceholderFontColor(kPlaceholder);
    // Flag and mode are defaults here. Callers that need others, such as the e-mail mode or the
    // password flag, must set them after addField, or they would be overwritten.
    field->setInputFlag(MyTextField::InputFlag::Sensitive);
    field->setInputMode(MyTextField::InputMode::SingleLine);
    field->setMaxLength(maxLength);
    // Brings the begin and end of editing to this board, which moves itself in response.
    field->setDelegate(this);
    return put(name + "_text", field);
}

void inforImproveBoard::addPasswordFields() {
    m_password = addField("password", "str_password_hint", "str_password_hint", kLongestPassword);
    m_repetition =
        addField("confirm_password", "str_password_confirm", "str_password_confirm", kLongestPassword);
    // Replaces the flag that addField has set, so this has to come after both fields exist.
    for (MyTextField* field : {m_password, m_repetition})
        field->setInputFlag(MyTextField::InputFlag::Password);
}

void inforImproveBoard::addAgreement() {
    setBackground("protocal_panel", image_ui_forge_showbaord);
    // Both pictures share one widget and exactly one is visible. The board starts with the tick
    // set, which matches the confirm button being visible from the start.
    m_ticked = addPicture("checkbox", image_ui_button_confirm);
    m_unticked = addPicture("checkbox", image_ui_unsel_smallhook);
    m_unticked->setVisible(false);
    MyLabel* link = addLabel("protocal_label", LOC_STR("str_agree_user_protocal"), 24);
    link->setColor(Colors::kCaption);
    link->addChild(MyUnderLine::create(link, Colors::kCaption, 2));
}

void inforImproveBoard::checkBoxCallback() {
    // The visibility of the tick is the only record of the consent; there is no separate flag.
    // Without consent the confirm button disappears, so nothing can be sent.
    const bool agrees = !m_ticked->isVisible();
    m_ticked->setVisible(agrees);
    m_unticked->setVisible(!agrees);
    m_confirm->setVisible(agrees);
}

// The first fault found wins, in the order address, code, password, so the player sees one message
// at a time. The password rules are skipped where there are no password fields.
std::string inforImproveBoard::findFault() const {
    if (m_mail->isEmpty()) return LOC_STR("str_email_empty");
    if (!isInvitationCode(m_code->getText()))
        return HString::format("%s%s!", LOC_STR("str_invitation_code"), LOC_STR("str_wrong"));
    const char* key =
        m_password ? findPasswordFault(m_password->getText(), m_repetition->getText()) : nullptr;
    return key ? LOC_STR(key) : "";
}

void inforImproveBoard::ConfirmBtnCallback() {
    if (const std::string fault = findFault(); !fault.empty()) {
        MyMessageBox::showMessage(LOC_STR("str_notify"), fault);
        return;
    }
    const Json::Value body =
        JsonBuilder()
            .set("pass", m_password ? Passwd::fromRaw(m_password->getText()).getHex() : "")
            .set("email", m_mail->getText())
            .set("code", m_code->getText())
            .build();
    // The handle is kept because refresh reads the result of this request later.
    m_binding = request(Requests::kBindAccount, body, &inforImproveBoard::ConfirmBtnNetCallback);
}

void inforImproveBoard::refresh() {
    // It may be done although the reply was lost.
    const bool isComplete = !DataManager::SharedManager().getUserAccount().getEmail().empty();
    // A request without a result counts as 0 here and leaves the board open, so an address that is
    // already known does not close it by itself.
    if (isComplete && m_binding.getResult().value_or(0) != 0) toFadeOut();
}

void inforImproveBoard::ConfirmBtnNetCallback(NetResponse* /*reply*/) {
    MyMessageBox::showMessage(LOC_STR("str_notify"), LOC_STR("str_improve_success"),
                              {this, &inforImproveBoard::messageBoxCallBack});
}

void inforImproveBoard::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    CloseButtonDialog::ccTouchEnded(touch, event);
    const auto isOn = [touch](const Node* node) { return UIHelper::hitTest(touch->getLocation(), node); };
    // The password entries are null on some channels and are skipped. The test uses the parent of
    // the field, so a touch on the margin around the text opens the keyboard as well.
    for (MyTextField* field : {m_mail, m_password, m_repetition, m_code}) {
        // The board moves for the keyboard: something else lies there afterwards.
        if (field && isOn(field->getParent())) return field->openKeyBoard();
    }
    if (isOn(widget("checkbox"))) checkBoxCallback();
    if (isOn(widget("protocal_label")))
        AppChannel::sharedAppChannel()->openPage(ChannelConfig::_instance.getProtoUrl());
}

// A device's keyboard covers the lower part of the screen.
void inforImproveBoard::editBoxEditingDidBegin(engine::EditBox*) {
    // Puts the board's top edge at the top of the screen: with 1136 visible and a board 700 high,
    // y becomes 436. Once editing ends it returns to the middle, at 218.
    setPositionY(static_cast<float>(UIHelper::getVisibleHeight()) - getContentSize().height);
}

void inforImproveBoard::editBoxEditingDidEnd(engine::EditBox*) {
    setPositionY((static_cast<float>(UIHelper::getVisibleHeight()) - getContentSize().height) / 2);
}
