#pragma once

#include "Classes/camp/ui/union/UnionApplicationItem.h"
#include "Classes/data/AlliaBasicData.h"
#include "Classes/ui/controls/ListOf.h"

class MyTextField;

/// Holds copies: the recommendations may be replaced while it shows them.
using UnionApplicationList = ListOf<UnionApplicationItem, AlliaBasicData>;

/// The page on which a union is found, by its name or among those that the server recommends, and asked to
/// take the player in.
class UnionApplicationLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static UnionApplicationLayer* create() { return engine::make<UnionApplicationLayer>(); }
    bool init();
    void refresh() override;

    /// Asks the server only while no union has been recommended.
    void showRecommended();
    void refreshRecommend();

    void applicationCallback(int unionId);
    [[nodiscard]] bool hasAppliedTo(int unionId) const;

    [[nodiscard]] MyTextField* getTalkTextField() const { return m_name; }

private:
    void listRecommended();
    void refreshNetCallback(NetResponse* reply);
    void searchCallback();
    void searchNetCallback(NetResponse* reply);
    void applicationNetCallback(NetResponse* reply);

    MyTextField* m_name = nullptr;
    UnionApplicationList* m_list = nullptr;
    NetRequest m_application;
};
