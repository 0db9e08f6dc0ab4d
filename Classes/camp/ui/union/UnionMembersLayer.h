#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class MyNewsBoyTab;

/// The union's page of members, with its table of awards. The leader and his deputies get a second tab, of
/// those who ask to join; it stays for as long as the page does.
class UnionMembersLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static UnionMembersLayer* create() { return engine::make<UnionMembersLayer>(); }
    bool init();
    void refresh() override;

private:
    void applySubscript();

    MyNewsBoyTab* m_tab = nullptr;
};
