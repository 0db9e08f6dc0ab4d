#pragma once

#include "Classes/map/units/MapTrigger.h"

/// A lever. The hero throws it each time he stops at it, and the server tells which road block follows.
class MapOrgan : public MapTrigger {
public:
    bool init(const engine::Rect& rect, int id);
    void onHeroStop() override;

private:
    void playEffect() override;
    void showBindEffect(NetResponse* reply);
};
