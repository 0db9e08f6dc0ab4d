#pragma once

#include "Classes/ui/CloseButtonDialog.h"

/// The other faces of the player's hero; a tap takes one, and `kChangeAvatar` tells of it.
class HeroSelectAvatar : public CloseButtonDialog {
public:
    [[nodiscard]] static HeroSelectAvatar* create() { return engine::make<HeroSelectAvatar>(); }
    bool init();
    void refresh() override;

    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    struct Choice {
        WidgetLayout* place;
        int face;
    };

    void selectNetCallback(NetResponse* reply);

    std::vector<Choice> m_choices;
};
