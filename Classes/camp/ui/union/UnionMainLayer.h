#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class MyNewsBoyTab;
class UnionSign;

/// The union's home page: who they are and what the player counts among them, above the news and the calls
/// for help. It opens on those when there are any.
class UnionMainLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static UnionMainLayer* create() { return engine::make<UnionMainLayer>(); }
    bool init();
    void refresh() override;

private:
    void addNamePlate();
    void addReputation();
    void addTabs();
    void forHelpSubscript();

    UnionSign* m_sign = nullptr;
    MyLabel* m_name = nullptr;
    MyLabel* m_memberCount = nullptr;
    MyNumber* m_reputation = nullptr;
    MyNewsBoyTab* m_tab = nullptr;
};
