#pragma once

#include "Classes/ui/controls/MyTextField.h"
#include "Classes/ui/MyWidgetLayer.h"

/// Changes the account's password, after which the player logs in again. It lies on the profile and takes
/// every touch; one beside it closes it.
class ChangePwdBoard : public MyWidgetLayer, public engine::EditBoxDelegate {
public:
    [[nodiscard]] static ChangePwdBoard* create() { return engine::make<ChangePwdBoard>(); }
    bool init();

    /// The height to which it comes back after it has made room for the keyboard.
    [[nodiscard]] float getOriginPositionY() const { return m_originY; }
    void setOriginPositionY(float y) { m_originY = y; }

    void editBoxEditingDidBegin(engine::EditBox* box) override;
    void editBoxEditingDidEnd(engine::EditBox*) override { resetInputViews(); }
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    /// The row's widgets are called after `name`.
    MyTextField* addField(const std::string& name, const std::string& captionKey,
                          const std::string& placeholderKey);
    void resetInputViews();
    void ConfirmBtnCallback();
    void ConfirmBtnNetCallback(NetResponse* reply);
    void onNotChanged(NetResponse* reply);
    void returnToLogin(int /*button*/, void* /*value*/) { UIHelper::returnToLogin(); }

    MyTextField* m_old = nullptr;
    MyTextField* m_new = nullptr;
    MyTextField* m_repetition = nullptr;
    std::string m_newDigest;
    float m_originY = 105;
};
