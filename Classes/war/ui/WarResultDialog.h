#pragma once

#include "Classes/war/ui/WarCommonResultDialog.h"

/// How a fight has ended: victory or defeat, the stars, rewards and losses; and after a defeat, ways to do
/// better.
class WarResultDialog : public WarCommonResultDialog {
public:
    [[nodiscard]] static WarResultDialog* create(const WarResultData* result) {
        return engine::make<WarResultDialog>(result);
    }
    bool init(const WarResultData* result);
    void toNormal() override;

private:
    [[nodiscard]] bool isFight(std::initializer_list<int> types) const;
    [[nodiscard]] bool isRated() const;

    void addVictoryTitle();
    void addDefeatTitle();
    void addGuideButton(const std::string& name, const std::string& key, Handler handler);
    void addRewards();
    void addReward(int slot, const ImageData& icon, int count);
    void addLossList();

    void initCloseTutoData();
    void replayCallback();
    void toChallengeAgain();
};
