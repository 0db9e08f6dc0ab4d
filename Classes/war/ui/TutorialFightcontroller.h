#pragma once

#include "Classes/war/ui/MapFightController.h"

/// The first fight of the game, against the witch. The server hears nothing of it, and it has no result: the
/// tutorial stops it for the hero's spell and for the last words, which lead to the camp.
class TutorialFightcontroller : public MapFightController {
public:
    void setUILayout() override;
    void update(float dt) override;

protected:
    void initMsgListener() override;
    void showPrepareUILayout() override;
    void requestWarStart() override { startFight(); }
    void showFightingUILayout() override;
    void requestWarEnd() override {}

private:
    /// Whether the hero has fallen or the fight is decided, so that no spell will be cast any more.
    [[nodiscard]] bool isCutShort() const;
    [[nodiscard]] bool isSkillReady() const;
    void stopForNextLesson(float dt);

    void setDragHeroTutoData();
    void setWarStartTutoData();
    void setUseSkillTutoData();
    void showClickHeroSkillCallback(engine::Object*);
    void setFinalTalkTutoData();
    void finalTalkCallback(engine::Object*);

    bool m_skillShown = false;
    float m_skillWait = 0;  ///< seconds since then
};
