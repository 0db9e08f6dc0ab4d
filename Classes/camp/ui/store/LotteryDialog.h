#pragma once

#include "Classes/camp/ui/store/LotteryWheel.h"
#include "Classes/configs/TypeCountData.h"
#include "Classes/ui/CloseButtonDialog.h"

#include <deque>

class PrizeItem;

/// The camp's wheel of fortune: free now and then, else for diamonds.
///
/// The server draws the prize and gives it at once. So that nothing is given away, the resource bar stands
/// still from the request until the marker has come to rest.
class LotteryDialog : public CloseButtonDialog {
public:
    /// It takes the first `LotteryWheel::kSlots` prizes; slots without one stay empty.
    [[nodiscard]] static LotteryDialog* create(const std::vector<TypeCountData>& prizes) {
        return engine::make<LotteryDialog>(prizes);
    }
    bool init(const std::vector<TypeCountData>& prizes);
    void update(float seconds) override;
    void refresh() override;
    void toFadeOut() override;
    void onExit() override;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    CCScaleButton* createCloseBtn() override { return nullptr; }
    void setContentBackground() override;
    void addSlots();
    void addPrizeDisplay();
    void addStart();

    /// Null for an empty slot, and for one that there is not.
    [[nodiscard]] const TypeCountData* prizeAt(int slot) const;
    /// The slot at a point of the world, or -1.
    [[nodiscard]] int hitTestLotterys(engine::Point point) const;

    // --- A draw, in this order ---
    void start();
    void startCallback(int /*payKind*/, void* /*count*/) { go(); }
    void go();
    void startNetCallback(NetResponse* reply);
    /// The marker rests on the first stop of its way, and then steps on or finishes.
    void rest();
    void calculateTime();
    void select(int slot);
    void reset();
    void celebrate();

    void setButtonsEnabled(bool enabled);
    void onDrawFailed(NetResponse* reply);
    static void updateResourceUI();

    std::vector<TypeCountData> m_prizes;
    std::vector<PrizeItem*> m_slots;
    CCScaleButton* m_close = nullptr;
    CCScaleButton* m_start = nullptr;
    MyLabel* m_countdown = nullptr;

    int m_slot = 0;
    /// The marker's way from where it is; empty while the wheel stands.
    std::deque<LotteryWheel::Stop> m_way;
    /// The treasury before the draw: the reply has the prize in it already.
    int m_coinBefore = 0;
    int m_coinRoomBefore = 0;
    /// What the player owned of each slot's prize before the draw, its cost already paid.
    std::vector<int> m_ownedBefore;
    /// The server may have drawn; what, only the player's data will tell.
    bool m_isReplyLost = false;
    int m_touchedSlot = -1;
};
