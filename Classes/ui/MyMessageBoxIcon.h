#pragma once

#include "Classes/ui/ConfirmBox.h"
#include "Classes/utils/Any.h"

/// The price that a `MyMessageBoxIcon` asks about.
struct MessageData {
    bool withSlider = false;
    int maxCount = 1;
    /// False for what the player gets from a sale.
    bool isCost = true;
    /// The item that the price text speaks of, or 0.
    int itemId = 0;
    /// Of one piece.
    int coin = 0;
    int ruby = 0;
    int zeus = 0;
};

/// The box that asks about a price; screens reach it through `DialogUtils`. While one is shown, another is
/// dropped. It posts no events.
///
/// OK leaves the price of the chosen count on the value board, under `SPara::kCoin`, `kRuby` and `kZeus`. The
/// answer's value is that count.
class MyMessageBoxIcon : public ConfirmBox {
public:
    /// The box that is shown, or an idle one; ask again instead of keeping it.
    [[nodiscard]] static MyMessageBoxIcon* getInstance();
    [[nodiscard]] static bool isShown();

    /// Without a content they show the price with its icons, and so does every move of the slider.
    static void showMessage(const std::string& title, const MessageData& data, engine::Node* content,
                            const BoxAnswer& answer = {});
    static void showConfirm(const std::string& title, const MessageData& data, engine::Node* content,
                            const BoxAnswer& answer = {});

    /// Brings back a box that has been answered and held since, with all that its answer sets off. Does
    /// nothing while one is shown.
    void showAgain();

    /// Rich text as the box shows it.
    [[nodiscard]] static engine::Node* createContent(const std::string& text);

private:
    static void show(Question question, const MessageData& data);
    [[nodiscard]] engine::Node* createPrice(int count) const;
    void* onPressed(int button) override;
    void onSliderValueChanged(int count) override;

    MessageData m_data;
    /// The calls of the purchase, which the answer takes from the value board.
    Any m_success;
    Any m_cancel;
};
