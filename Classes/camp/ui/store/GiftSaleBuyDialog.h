#pragma once

#include "Classes/data/GiftDatas.h"
#include "Classes/ui/CloseButtonDialog.h"

#include <cstdint>
#include <optional>

/// Shows what a gift pack holds and how long the sale lasts, and sells it as often as its limit allows.
class GiftSaleBuyDialog : public CloseButtonDialog {
public:
    [[nodiscard]] static GiftSaleBuyDialog* create(const GiftData& pack) {
        return engine::make<GiftSaleBuyDialog>(pack);
    }
    bool init(const GiftData& pack);
    void refresh() override;
    void update(float seconds) override;

    /// The countdown's text; it names days from 25 hours on.
    [[nodiscard]] static std::string getTimeLeft(std::int64_t seconds);

private:
    CCScaleButton* createCloseBtn() override;
    void setContentBackground() override;

    void buyBtnCallBack();
    void buyBtnNetRequest(int payKind, void* count);
    void buyBtnNetCallBack(NetResponse* reply);

    std::optional<GiftData> m_pack;
    MyLabel* m_countdown = nullptr;
    MyLabel* m_limit = nullptr;
    RectTextButton* m_buy = nullptr;
};
