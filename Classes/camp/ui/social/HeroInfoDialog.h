#pragma once

#include "Classes/ui/CloseButtonDialog.h"

class HeroPortrait;

/// The player's own profile, and his way to another face, signature or password, and to the settings.
class HeroInfoDialog : public CloseButtonDialog {
public:
    [[nodiscard]] static HeroInfoDialog* create() { return engine::make<HeroInfoDialog>(); }
    bool init();
    void refresh() override;

    /// Closes the input box. The text is shown when it was `saved`; the hint follows it either way.
    void editSignature(const std::string& text, bool saved);
    /// The hint that stands in for an empty signature.
    void showTips(bool shown) { m_hint->setVisible(shown); }

    void toNormal() override;
    void toFadeOut() override;
    void toFinish() override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    void addFacts();
    void addCaption(const std::string& name, const std::string& key);
    void addSignature();
    void openInputBox();
    void closeInputBox();
    void changePwdBtnCallback();
    void toSetting();
    void showTaskGuide();
    void showSignGuide();

    HeroPortrait* m_portrait = nullptr;
    MyLabel* m_experience = nullptr;
    MyLabel* m_invited = nullptr;
    MyLabel* m_signature = nullptr;
    MyLabel* m_hint = nullptr;
    engine::WeakRef<engine::Node> m_inputBox;  // lies on the scene
};
