/*
 * Declares the dialog for the fight against the world boss, which shares its CrusadeData with
 * whoever creates it. The ranking is a ListOf whose rows are MonsterCrusadeItem views fed with
 * MonsterCrusadeItem::Entry values, so a place and its CrusadeData::Rank travel together to the
 * row.
 */
#pragma once

#include "Classes/camp/ui/pvp_ranklist/MonsterCrusadeItem.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/controls/ListOf.h"

class ClassAvatar;
class ScoreBar;

using MonsterCrusadeList = ListOf<MonsterCrusadeItem, MonsterCrusadeItem::Entry>;

/// The world boss, what the player has done against it, and who has done most. Outside the time of the fight
/// it counts down to the next one.
class MonsterCrusade : public CloseButtonDialog {
public:
    [[nodiscard]] static MonsterCrusade* create(std::shared_ptr<CrusadeData> data) {
        return engine::make<MonsterCrusade>(std::move(data));
    }
    bool init(std::shared_ptr<CrusadeData> data);

    [[nodiscard]] CCScaleButton* getChallengeBtn() const { return m_challenge; }

    void refresh() override;
    void update(float seconds) override;

private:
    void addBoss();
    void addOwnPanel();
    void addRanking();

    [[nodiscard]] bool isFightOn() const;
    void curCrusade();
    void myCrusade();
    void showRanking();
    void showCountdown();

    void challengeRequest();
    void prepareFightCallback(NetResponse* reply);
    void askForHero(const MonsterCrusadeItem::Entry& entry);
    void onOpenPvpHeroInfo(NetResponse* reply);
    void showAwardsList();
    void showAwardsNetCallBack(NetResponse* reply);
    void showAward();
    void onHideAwardLayer();

    // Shared ownership keeps the data alive for as long as the dialog holds it, even if the caller
    // of create() drops its own pointer.
    std::shared_ptr<CrusadeData> m_data;
    // The views from here on are plain pointers that start as null, so code that can run before
    // they are built has to check them first.
    ClassAvatar* m_boss = nullptr;
    MyLabel* m_bossName = nullptr;
    MyLabel* m_challengers = nullptr;
    MyLabel* m_timeLeft = nullptr;
    ScoreBar* m_life = nullptr;
    MyLabel* m_score = nullptr;
    MyLabel* m_attempts = nullptr;
    CCScaleButton* m_challenge = nullptr;
    MyLabel* m_timeToStart = nullptr;
    MyLabel* m_rankingTitle = nullptr;
    MonsterCrusadeList* m_ranking = nullptr;
};
