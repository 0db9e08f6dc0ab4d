#pragma once

#include "Classes/ui/CloseButtonDialog.h"

/// The top-up: packs of diamonds for real money. The platform takes the payment and tells the server; the
/// diamonds come with the player's data.
class StoreDiamondDiag : public CloseButtonDialog {
public:
    static void show(int z = SceneOrder::kDialog);
    [[nodiscard]] static StoreDiamondDiag* create() { return engine::make<StoreDiamondDiag>(); }
    bool init();
    void refresh() override;

    /// The line about rubies above the packs; may be empty.
    [[nodiscard]] static std::string getTipTitle();
    /// One line of text, with at most one "{picture}" in it.
    [[nodiscard]] static engine::Node* AnalysisText(const std::string& text);

private:
    void addBanner();
    void addPacks();
    void choosePack(const int& index);
    void payToRubyBtnCallback();
    void onInitCloseRechargeTutoData();
};
