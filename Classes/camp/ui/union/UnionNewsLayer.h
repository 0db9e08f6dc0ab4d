#pragma once

#include "Classes/camp/ui/union/UnionListPage.h"

class UnionNewsList;

/// What has happened in the union, the latest first.
class UnionNewsLayer : public UnionListPage {
public:
    [[nodiscard]] static UnionNewsLayer* create() { return engine::make<UnionNewsLayer>(); }
    bool init();

private:
    unsigned updateData() override;

    UnionNewsList* m_list = nullptr;
};
