#pragma once

#include "Classes/camp/ui/union/UnionListPage.h"

class UnionFrohelpList;

/// The members who ask for help with their recruits. A call goes from the list the moment that it ends.
class UnionForhelpLayer : public UnionListPage {
public:
    [[nodiscard]] static UnionForhelpLayer* create() { return engine::make<UnionForhelpLayer>(); }
    bool init();

private:
    unsigned updateData() override;
    void helpBtnCallback(int uid);
    void helpNetCallback(NetResponse* reply);

    UnionFrohelpList* m_list = nullptr;
    int m_helped = 0;  ///< his call has gone by the time that the reply is read
};
