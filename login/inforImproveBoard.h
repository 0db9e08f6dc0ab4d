#pragma once

#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/controls/MyTextField.h"

/// Gives an account that began without any an e-mail address and, where the channel allows it, a password.
class inforImproveBoard : public CloseButtonDialog, public engine::EditBoxDelegate {
public:
    [[nodiscard]] static inforImproveBoard* create() { return engine::make<inforImproveBoard>(); }
    bool init();
    void refresh() override;

    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void editBoxEditingDidBegin(engine::EditBox* box) override;
    void editBoxEditingDidEnd(engine::EditBox* box) override;

private:
    /// Into the widgets NAME_panel, NAME_label and NAME_text.
    MyTextField* addField(const std::string& name, const std::string& labelKey,
                          const std::string& placeholderKey, int maxLength);
    void addPasswordFields();
    void addAgreement();
    void checkBoxCallback();
    /// What the player has to change first; empty when all is well.
    [[nodiscard]] std::string findFault() const;
    void ConfirmBtnCallback();
    void ConfirmBtnNetCallback(NetResponse* reply);
    void messageBoxCallBack(int /*button*/, void*) { leaveNow(); }

    MyTextField* m_mail = nullptr;
    MyTextField* m_code = nullptr;
    /// Both null where the channel keeps the passwords.
    MyTextField* m_password = nullptr;
    MyTextField* m_repetition = nullptr;
    engine::Node* m_ticked = nullptr;
    engine::Node* m_unticked = nullptr;
    RectTextButton* m_confirm = nullptr;
    NetRequest m_binding;
};
