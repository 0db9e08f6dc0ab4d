#pragma once

#include "Classes/camp/buildings/CampBuilding.h"
#include "net/NetRequest.h"

class TipsFrame;

/// The gold mine. A tap moves its coins into the treasury; in a friend's camp the player may take a share.
class CampMine : public CampBuilding {
public:
    bool init(CampForeground* foreground, WidgetLayout* widget);
    void update(float seconds) override;
    void refresh() override;
    void onClick() override;
    void onOver(const std::string& /*state*/) override { updateCoinState(); }

private:
    void open() override;
    void addTips();
    /// A share of the friend's coins still waits for the player.
    [[nodiscard]] bool hasShare() const;
    [[nodiscard]] bool isFull() const;
    void updateCoinState();
    void showCoinEmpty();
    void showCoinFull();
    void requestCoins();
    void gainCoins(NetResponse* reply);
    void gainFriendCoins(NetResponse* reply);

    TipsFrame* m_tips = nullptr;
    NetRequest m_collecting;
};
