#pragma once

#include "login/LoginSheet.h"

/// Has the server mail a new password to the address of an account.
class ForgetPassword : public LoginSheet {
public:
    [[nodiscard]] static ForgetPassword* create() { return engine::make<ForgetPassword>(); }
    bool init();

private:
    void getBackBtnCallback();
    void getPassNetBack(NetResponse* reply);
    void messageBoxCallBack(int /*button*/, void*) { close(); }
    void returnBtnCallback() { returnToLoginBoard(); }
    void onTouchOutside() override { close(); }

    MyTextField* m_mail = nullptr;
};
