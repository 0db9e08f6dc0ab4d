#pragma once

#include "login/LoginSheet.h"

struct WorldData;

/// Lets the player choose one of the worlds that the version check has named; posts
/// `MyProtocal::kSelServerOk`.
class ServerChoiceLayer : public LoginSheet {
public:
    [[nodiscard]] static ServerChoiceLayer* create() { return engine::make<ServerChoiceLayer>(); }
    bool init();

private:
    void choose(const WorldData& world);
};
