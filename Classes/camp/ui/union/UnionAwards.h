#pragma once

#include "Classes/data/stReward.h"
#include "Classes/ui/MyWidgetLayer.h"

/// The awards button of a union's screen, with all that follows a tap on it: it asks the server for the
/// table once, shows it, and is hidden meanwhile.
///
///     m_awards = put("corner", UnionAwards::create(widget("page")));
class UnionAwards : public MyWidgetLayer {
public:
    /// The table, 720 by 462, covers the middle of `page`, which must live as long as the button.
    [[nodiscard]] static UnionAwards* create(engine::Node* page) { return engine::make<UnionAwards>(page); }
    bool init(engine::Node* page);

    void showAwardsList();
    /// Takes the table away, when it is shown.
    void hideAward();

private:
    void showAwardsNetCallBack(NetResponse* reply);
    void showAward();

    engine::Node* m_page = nullptr;
    CCScaleButton* m_button = nullptr;
    engine::WeakRef<engine::Node> m_table;
    std::vector<stReward> m_awards;
    NetRequest m_request;
};
