/*
 * Lets the player log in with the remembered account or with a name and password he types. `init`
 * backs up the current login before it selects another, unless the account list has done so
 * already. `checkLogin` settles which credentials count, and `login` then hands over to the
 * welcome layer. Leaving the board in any other way rolls the login data back.
 */
#include "login/LoginBoard.h"

#include "assets/catalogue.h"
#include "Classes/data/LoginData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MyProtocal.h"
#include "login/ForgetPassword.h"
#include "login/LoginHelper.h"
#include "login/SwitchAccountLayer.h"
#include "login/WelcomeLayer.h"
#include "net/Passwd.h"

namespace {

constexpr int kLongestName = 12;
constexpr int kLongestPassword = 16;
constexpr engine::Color3B kLinkBlue{72, 142, 231};
// Only a picture of a password: it is shown as a placeholder and never read as input.
constexpr char kSavedPassword[] = "******";

bool isRemembered() {
    return !LoginData::instance().getCurrent().name.empty();
}

}  // namespace

bool LoginBoard::init(WelcomeLayer* welcome) {
    LoginSheet::init("loginBoard", "header");
    m_welcome = welcome;
    addPicture("logo", image_login_logo);
    addButton("close_btn", image_ui_login_close, [this] { close(); });
    m_name = addField("nameText", LOC_STR("str_name_hint"), kLongestName);
    m_password = addField("pwdText", LOC_STR("str_password_hint"), kLongestPassword);
    m_password->setInputFlag(MyTextField::InputFlag::Password);
    addMainButton("loginBtn", "str_login", {this, &LoginBoard::loginBtnCallback});
    addLink("switch_account", "str_switch_account", Align::Left, {this, &LoginBoard::showSwitchAccount});
    addLink("forget_pwd", "str_forget_pwd", Align::Right, {this, &LoginBoard::showGetBackMail});

    // For another account the list has made a blank login current, and a backup of the one before.
    if (!SharedMapManager::sharedManager().getAndRemoveValue<bool>(MyProtocal::kChangeAccountFlag)) {
        // The backup must come before the selection changes, or `onExit` would roll back to the
        // wrong login.
        LoginData::instance().backup();
        LoginData::instance().selectSelfLogin();
        showAccount();
    }
    return true;
}

void LoginBoard::addLink(const std::string& name, const std::string& key, Align align, Handler handler) {
    RectTextButton* link = addTextButton(name, key, std::move(handler), RectTextButton::kTextOnly);
    link->setTextColor(kLinkBlue);
    UIHelper::setNodeTo(widget(name), link, align);
}

void LoginBoard::showAccount() {
    const LoginGroupItem& account = LoginData::instance().getCurrent();
    // With no remembered name the player gets a random one, which he may edit.
    if (!isRemembered()) {
        m_name->setText(LoginData::instance().randNickName());
        return;
    }
    m_name->setText(account.getShownName());
    // The saved password belongs to this name, so the name must not change under it.
    m_name->setEnabled(false);
    // As a placeholder, so that typing replaces it.
    m_password->setPlaceholder(kSavedPassword);
    // A channel account without a password of its own has nothing to type here.
    widget("pwdText")->setVisible(account.authType != LoginGroupItem::kChannel || account.ownPassword);
}

bool LoginBoard::checkLogin() {
    const LoginGroupItem& account = LoginData::instance().getCurrent();
    // An empty field means the saved password, but only when an account is remembered.
    const bool usesSavedPassword = m_password->isEmpty() && isRemembered();
    // The channel vouches for this account, so the current login is used as it stands.
    if (usesSavedPassword && account.authType == LoginGroupItem::kChannel) return true;
    if (m_name->isEmpty()) {
        ToastBox::show(LOC_STR("str_login_hint"));
        return false;
    }
    if (m_password->isEmpty() && !usesSavedPassword) {
        ToastBox::show(LOC_STR("str_ERR_325"));
        return false;
    }
    // The saved password is already in hex form and must not go through `fromRaw` like a typed
    // one.
    LoginHelper::setLoginByNamePass(m_name->getText(), usesSavedPassword
                                                           ? Passwd::fromHex(account.password)
                                                           : Passwd::fromRaw(m_password->getText()));
    return true;
}

void LoginBoard::login() {
    // Must be set before `close`, as `onExit` would otherwise undo the login just chosen.
    m_loggingIn = true;
    m_welcome->toShowLoginProcessBoard();
    close();
}

void LoginBoard::loginBtnCallback() {
    if (checkLogin()) login();
}

void LoginBoard::editBoxReturn(engine::EditBox* box) {
    // Return in the password field submits only when the fields suffice, so it brings up no
    // complaint about an empty one.
    if (box == m_password && !m_name->isEmpty() && (!m_password->isEmpty() || isRemembered()))
        loginBtnCallback();
}

void LoginBoard::showSwitchAccount() {
    giveWayTo(SwitchAccountLayer::create());
}

void LoginBoard::showGetBackMail() {
    giveWayTo(ForgetPassword::create());
}

void LoginBoard::onExit() {
    LoginSheet::onExit();
    // Restores the login that was current before the board or the account list changed it.
    if (!m_loggingIn) LoginData::instance().rollback();
}
