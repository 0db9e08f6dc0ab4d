#pragma once

#include "Classes/utils/MyScene.h"

#include <json/forwards.h>

class MapItemWithType;
class MapLayer;
struct NetResponse;

/// A map that the hero walks on: its resources, its sounds, and the guides that explain it.
///
/// It shows the file that lies on the board under `SPara::kTmxName`, with what `MapPvEData` knows of it. One
/// that cannot be played leads back to the camp.
class MapScene : public MyScene {
public:
    MapScene();

    /// Goes to the map that the reply to `Requests::kEnterMap` describes.
    static void enter(const NetResponse* reply);
    static void enter(const Json::Value& answer,
                      SceneManager::TransitionType transition = SceneManager::kCommon);
    /// Back to the map on which the player is. Only the server knows what he has opened there, so it is asked
    /// first; when it refuses, he comes to the camp, and reads there why.
    static void comeBack(SceneManager::TransitionType transition);

    void asyncLoadAllResource() override;
    void releaseAllResource() override;
    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;

private:
    void addResources();
    void playRandomSound();

    // --- What has changed on the server ---
    void askAgain(engine::Object*);
    void refresh(NetResponse* reply);

    // --- Guides ---
    /// The story of a map that the player has not seen yet.
    void guideMapTasks();
    /// The story is told: the objects may be explained.
    void initMapTasksBtn(engine::Object* = nullptr);
    /// The ground has chosen what to explain next.
    void showGuide(engine::Object*);
    /// That is in the middle of the screen now.
    void startGuide();
    void showMapFirstGuide();
    void showMiniMapGuide();
    void showMapObjectGuide(const MapItemWithType& item);

    // --- The tutorial ---
    [[nodiscard]] bool isShowTuto() const;
    void createTutoLayer();

    std::string m_path;
    std::string m_skin;
    int m_mapId;
    /// What this map has added to the group of all maps.
    std::vector<std::string> m_ownResources;
    MapLayer* m_layer = nullptr;  // null when the map is broken
    bool m_isFirstFrame = true;
};
