/*
 * Asks for an e-mail address, checks it roughly and sends it to the server. The reply leads to a
 * message box, and the sheet closes once that is answered. The return button goes back to the
 * login board instead, while a touch outside just closes.
 */
#include "login/ForgetPassword.h"

#include "assets/catalogue.h"
#include "Classes/configs/SPara.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonBuilder.h"
#include "net/Requests.h"

namespace {

constexpr int kLongestAddress = 40;

}  // namespace

bool ForgetPassword::init() {
    LoginSheet::init("forget_password", "header");
    addButton("return", image_ui_login_return, {this, &ForgetPassword::returnBtnCallback});
    addTitle("str_forget_reset", 28);
    m_mail = addField("mailText", "E-mail", kLongestAddress);
    m_mail->setInputMode(MyTextField::InputMode::Email);
    addMainButton("getback", "str_confirm", {this, &ForgetPassword::getBackBtnCallback});
    return true;
}

void ForgetPassword::getBackBtnCallback() {
    const std::string& address = m_mail->getText();
    if (address.empty()) {
        ToastBox::show(LOC_STR("str_email_empty"));
    } else if (address.find('@') == std::string::npos) {
        // Only a missing @ is caught here, so "a@" is still sent.
        ToastBox::show(LOC_STR("str_ERR_338"));
    } else {
        request(Requests::kRecoverPassword, JsonBuilder().set(SPara::kEmail, address).build(),
                &ForgetPassword::getPassNetBack);
    }
}

void ForgetPassword::getPassNetBack(NetResponse* /*reply*/) {
    // The sheet stays open beneath the message until `messageBoxCallBack` closes it.
    MyMessageBox::showMessage(LOC_STR("str_notify"), LOC_STR("str_view_your_email"),
                              {this, &ForgetPassword::messageBoxCallBack});
}
