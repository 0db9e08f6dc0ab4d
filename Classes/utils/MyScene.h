#pragma once

#include "Classes/utils/SceneManager.h"
#include "engine/stage/Scene.h"

#include <string>

/// Base of every scene of the game.
///
/// A scene owns one group of resources: loaded when it is entered, or by a transition before that, and
/// released when it is left. Scenes are autoreleased from their constructor on.
class MyScene : public engine::Scene {
public:
    // The groups of `ResourceLoader`
    static constexpr char kResource_Login[] = "login";
    static constexpr char kResource_HeroChoose[] = "hero_choose";
    static constexpr char kResource_Camp[] = "camp";
    static constexpr char kResource_WorldMap[] = "worldmap";
    static constexpr char kResource_Map[] = "map";
    static constexpr char kResource_War[] = "war";
    static constexpr char kResource_SetLayout[] = "set_layout";
    static constexpr char kResource_Story[] = "story";
    static constexpr char kResource_Mystery[] = "mystery";
    // These belong to no scene.
    static constexpr char kResource_Common[] = "common";
    static constexpr char kResource_Localized_Images[] = "localized_images";

    explicit MyScene(SceneManager::SceneType type);

    [[nodiscard]] SceneManager::SceneType getSceneType() const { return m_type; }
    [[nodiscard]] const std::string& getResourceGroup() const { return m_group; }
    [[nodiscard]] bool isFightScene() const { return m_type == SceneManager::kFight; }
    [[nodiscard]] bool isReplayScene() const { return m_type == SceneManager::kReplay; }
    [[nodiscard]] bool isWarScene() const { return isFightScene() || isReplayScene(); }
    [[nodiscard]] bool isCampScene() const { return m_type == SceneManager::kCamp; }
    [[nodiscard]] bool isMapScene() const { return m_type == SceneManager::kMap; }
    [[nodiscard]] bool isSetLayoutScene() const { return m_type == SceneManager::kSetLayout; }

    void onEnter() override;
    void onExit() override;

    /// Loads the group in the background, so that `onEnter` need not. Scenes add what else they need to the
    /// group before they call this one.
    virtual void asyncLoadAllResource();
    /// Releases the group, once.
    virtual void releaseAllResource();
    /// Whether the loader has finished all that it was asked for. Ask every frame: while the loader is busy
    /// with another group, the load of this scene's begins here.
    [[nodiscard]] bool resourceLoadEnd();
    /// How much is loaded, from 0 to 1; call it once a frame.
    [[nodiscard]] float resourceLoadProcess(float seconds);

private:
    SceneManager::SceneType m_type;
    std::string m_group;
    bool m_asyncLoad = false;
    bool m_loadRefused = false;  // the loader was busy
    bool m_released = false;
};
