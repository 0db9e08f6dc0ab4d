#pragma once

#include "Classes/ui/TouchHold.h"
#include "engine/stage/Node.h"

#include <optional>

class CampLayer;

/// The camp's share of the tutorial: it hosts the overlay, leads to buildings and buttons, and brings in the
/// buttons that a new level opens. A friend's camp has none of this.
class CampLessons : public engine::Node {
public:
    /// Which building an event of the tutorial leads to, and how it is pointed at.
    struct Way;

    bool init(CampLayer* camp);
    void update(float seconds) override;
    void onExit() override;

private:
    void listenToTutorial();
    void leadTo(const Way& way);
    void pointAtBuilding();
    void pointAtButton(engine::Node* button);
    void initPvpBtnTutoData();
    void initMapBtnTutoData();
    void initBagBtnTutoData();
    void onInitTaskBtnTutoData();
    void onInitRechargeTutoData();

    void onHeroUpgrade();
    void onDialogClose();
    void showNewIconOpenEffect(int level);
    void onIconArrived();

    CampLayer* m_camp = nullptr;
    const Way* m_way = nullptr;  // the last that was asked for
    TouchHold m_touches;
    /// The level whose new button waits for the dialogs to close.
    std::optional<int> m_iconLevel;
    /// The tutorial does.
    bool m_resumePending = false;
    bool m_hasArrived = false;
};
