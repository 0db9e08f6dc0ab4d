#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class HeroChooseBoard;

/// The three heroes to choose from. Once the server has made the chosen one, it fetches his data and leads
/// on.
class HeroChooseLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static HeroChooseLayer* create() { return engine::make<HeroChooseLayer>(); }
    bool init();

    /// Selects the card.
    void showHeroInfo(HeroChooseBoard* card);
    /// Asks for the selected hero under this name.
    void chooseHeroRequest(const std::string& name);

private:
    void addBackground();
    void addCards();
    void onClickStartBtn();
    void onClickBackBtn();
    /// Also when the reply that says so was lost.
    [[nodiscard]] bool hasHero() const;
    void chooseHeroNetCallback(NetResponse* reply);
    void onHeroMade();
    void fetchPlayer();
    void userDataCallback(NetResponse* reply);
    void showError(NetResponse* reply);

    HeroChooseBoard* m_selected = nullptr;
    MyLabel* m_description = nullptr;
    engine::Node* m_highlight = nullptr;
    engine::WeakRef<engine::Node> m_namePanel;

    /// As they were asked for: the selection may change afterwards.
    std::string m_name;
    int m_heroType = -1;
    NetRequest m_creation;
    NetRequest m_userData;
    NetRequest m_dropTable;
};
