#pragma once

#include "Classes/camp/ui/union/UnionListPage.h"

class UnionDonaList;

/// What the union asks its members to give, for reputation. A tap on an icon tells where the thing is had.
class UnionDonaLayer : public UnionListPage {
public:
    [[nodiscard]] static UnionDonaLayer* create() { return engine::make<UnionDonaLayer>(); }
    bool init();

private:
    unsigned updateData() override;
    void donaCallback(int itemId);
    void donaNetCallback(NetResponse* reply);

    UnionDonaList* m_list = nullptr;
};
