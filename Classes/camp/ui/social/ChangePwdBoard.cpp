#include "Classes/camp/ui/social/ChangePwdBoard.h"

#include "assets/catalogue.h"
#include "Classes/data/LoginData.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/Shade.h"
#include "Classes/utils/CCLocalizedString.h"
#include "login/PasswordRules.h"
#include "net/NetResponse.h"
#include "net/Passwd.h"
#include "net/Requests.h"

#include <json/value.h>

namespace {

constexpr int kMaxCharacters = 16;  // as on the login screen
constexpr float kFieldMargin = 5;

/// The key of the text that says what is wrong; null when nothing is.
const char* findFault(const std::string& old, const std::string& password, const std::string& repetition) {
    if (old.empty()) return "str_old_password_cannot_empty";
    if (password.empty()) return "str_new_password_cannot_empty";
    if (const char* fault = findPasswordFault(password, repetition)) return fault;
    return old == password ? "str_old_new_pwd_same" : nullptr;
}

}  // namespace

bool ChangePwdBoard::init() {
    MyWidgetLayer::init("ui_hero_change_pwd.json");
    addShade(getRootWidget());
    UIHelper::setUIBoardBackground4090(getRootWidget());
    setBackground("backGrid", image_ui_board_background_deep);
    setBackground("backboard", image_ui_savelineup_board);
    m_old = addField("old_pwd", "str_old", "str_old_password");
    m_new = addField("new_pwd", "str_new", "str_new_password");
    m_repetition = addField("new_pwd_confirm", "str_new_password_confirm", "str_password_confirm");
    addTextButton("confirm_btn", "str_determine", {this, &ChangePwdBoard::ConfirmBtnCallback},
                  RectTextButton::kLarge);
    return true;
}

MyTextField* ChangePwdBoard::addField(const std::string& name, const std::string& captionKey,
                                      const std::string& placeholderKey) {
    setBackground(name + "_panel", image_ui_forge_showbaord);
    addLabel(name + "_label", LOC_STR(captionKey), 20)->setColor(Colors::kCaption);

    const engine::Size room = widget(name + "_text")->getContentSize();
    MyTextField* field = MyTextField::textFieldWithPlaceHolder(
        " " + LOC_STR(placeholderKey), {room.width - kFieldMargin, room.height - kFieldMargin},
        UIHelper::createNineSlice(image_ui_chat_inputframe));
    field->setPlaceholderFontColor(Colors::kPlaceholder);
    field->setInputFlag(MyTextField::InputFlag::Password);
    field->setInputMode(MyTextField::InputMode::SingleLine);
    field->setReturnType(MyTextField::ReturnType::Done);
    field->setMaxLength(kMaxCharacters);
    field->setDelegate(this);
    return put(name + "_text", field);
}

// --- Keyboard and touches ---

void ChangePwdBoard::editBoxEditingDidBegin(engine::EditBox* /*box*/) {
    setPositionY(getParent()->getContentSize().height - getContentSize().height);
    resetInputViews();
}

void ChangePwdBoard::resetInputViews() {
    for (MyTextField* field : {m_old, m_new, m_repetition})
        field->setImplPosition({});
}

bool ChangePwdBoard::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    MyWidgetLayer::ccTouchBegan(touch, event);
    return true;
}

void ChangePwdBoard::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    MyWidgetLayer::ccTouchEnded(touch, event);
    if (!hitTest(touch->getLocation()) && !UIHelper::isTyping()) {
        removeFromParent();
        return;
    }
    setPositionY(m_originY);
    resetInputViews();
}

// --- The change ---

void ChangePwdBoard::ConfirmBtnCallback() {
    if (const char* fault = findFault(m_old->getText(), m_new->getText(), m_repetition->getText())) {
        MyMessageBox::showMessage(LOC_STR("str_notify"), LOC_STR(fault));
        return;
    }
    Json::Value body;
    body["oldpass"] = Passwd::fromRaw(m_old->getText()).getHex();
    body["newpass"] = m_newDigest = Passwd::fromRaw(m_new->getText()).getHex();
    request(Requests::kChangePassword, body, &ChangePwdBoard::ConfirmBtnNetCallback)
        .onFailure({this, &ChangePwdBoard::onNotChanged});
}

void ChangePwdBoard::onNotChanged(NetResponse* reply) {
    if (!Error::isFaultOfTheLine(reply->result)) return UIHelper::showFailure(reply);
    MyMessageBox::showMessage(LOC_STR("str_notify"), LOC_STR("str_password_change_unknown"));
}

void ChangePwdBoard::ConfirmBtnNetCallback(NetResponse* /*reply*/) {
    // A device account is opened by its name alone, and stays as it is.
    LoginData& logins = LoginData::instance();
    if (LoginGroupItem& login = logins.getCurrent(); login.authType == LoginGroupItem::kOwnAccount) {
        login.password = m_newDigest;
        logins.saveFile();
    }
    MyMessageBox::showMessage(LOC_STR("str_notify"), LOC_STR("str_change_success"),
                              {this, &ChangePwdBoard::returnToLogin});
}
