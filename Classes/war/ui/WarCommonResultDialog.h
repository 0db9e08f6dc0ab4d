#pragma once

#include "Classes/data/WarResultData.h"
#include "Classes/ui/CloseButtonDialog.h"

/// What the dialogs at the end of a fight share: the losses, and the buttons that recruit them anew and then
/// speed that up.
///
/// Their layouts have "backGrid", "close", "title_text", "combat_loss_title" and "combat_loss_list".
class WarCommonResultDialog : public CloseButtonDialog {
public:
    /// Whether the soldiers who fall in this kind of fight are really lost.
    [[nodiscard]] static bool isNeedSupply(int fightType);

    [[nodiscard]] const WarResultData& getData() const { return m_result; }
    /// Coins for all the fallen whom the player can recruit.
    [[nodiscard]] int supplyCost() const;
    /// Closes the dialog, unless it is given another target.
    [[nodiscard]] CCScaleButton* getConfirmBtn() const { return m_confirmButton; }

    void refresh() override;
    void onEnter() override;

protected:
    /// Keeps a copy of the result; null shows a sample.
    bool init(const std::string& layout, const WarResultData* result);
    CCScaleButton* createCloseBtn() override { return nullptr; }

    CCScaleButton* addBoardButton(const std::string& name, const ImageData& icon, Handler handler);
    MyLabel* addHeading(const std::string& name, const std::string& text, float fontSize);
    /// On the ribbon, whose picture has no words.
    void addTitleText(const std::string& key);
    void addWell(const std::string& name);
    /// An icon, and beside it the count with its sign.
    void setWarRrewards(const std::string& iconWidget, const ImageData& icon, const std::string& countWidget,
                        int count);
    /// The buttons go to `supplyWidget`; without them the list takes its room too.
    void addLosses(const std::string& heading, const std::string& supplyWidget);
    /// Tells of the coins that did not fit into the treasury.
    void toastOverCoin() const;

    WarResultData m_result;

private:
    void addSupplyButtons(const std::string& name);
    void showSlashBorder();
    void hideSlashBorder();

    void supplyBtnCallback();
    void supplyBtnNetRequest(int payKind, void* count);
    void recruitNetCallbak(NetResponse* reply);
    void onNotRecruited(NetResponse* reply);
    void speedUpBtnCallback();
    void speedUpBtnNetRequest(int payKind, void* count);
    void speedUpBtnNetCallback(NetResponse* reply);

    CCScaleButton* m_confirmButton = nullptr;
    // Null when there is nobody to recruit
    CCScaleButton* m_supplyButton = nullptr;
    CCScaleButton* m_speedUpButton = nullptr;
    engine::Sprite* m_border = nullptr;
};
