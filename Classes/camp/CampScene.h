#pragma once

#include "Classes/utils/MyScene.h"

#include <json/forwards.h>

class CampLayer;
class GlobalType;

/// The player's camp, or that of the friend whose data `DataManager` holds. README.md shows the way around.
class CampScene : public MyScene {
public:
    CampScene();
    /// The one on the screen, or null.
    [[nodiscard]] static CampScene* current();
    /// Goes to a friend, by the good reply to `Requests::kVisit`.
    static void visitFriend(const Json::Value& reply);

    void onEnter() override;
    void asyncLoadAllResource() override;
    void releaseAllResource() override;

    /// Null unless it is on stage.
    [[nodiscard]] CampLayer* getCampLayer() const;

private:
    void loadHeroFaceRes();
    void unloadHeroFaceRes();
    void goToBuildingCallback(engine::Object* type);

    engine::WeakRef<CampLayer> m_layer;
    const GlobalType* m_loadedFace = nullptr;
};
