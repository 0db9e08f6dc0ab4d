#pragma once

#include "Classes/utils/SoundManager.h"
#include "engine/base/Object.h"
#include "engine/platform/Application.h"

class MyKeypadDelegate;

/// Starts the game, and lets it rest while the player is elsewhere.
///
/// `applicationDidFinishLaunching` is the place to see how everything begins.
class GameApplication : public engine::Application {
public:
    GameApplication();
    ~GameApplication() override;

    /// Prepares all that the first screen needs, and shows it. Whatever fails on the way, the game starts.
    bool applicationDidFinishLaunching() override;
    void applicationDidEnterBackground() override;
    void applicationWillEnterForeground() override;

    /// Copies the packaged resources to the writable folder when that has none, or those of an older version.
    /// Needs the application file and the settings.
    static void updateRes();

private:
    static void setDesignSize();
    /// False when the package has no index, or that of what was copied cannot be written.
    static bool copyResources();
    static void loadConfigs();
    static void initSharePlatformConfig();
    static void initNet();
    static void initScene();

    engine::Ref<MyKeypadDelegate> m_backKey;
    SoundManager::LoopSoundState m_interrupted = SoundManager::kNone;  ///< what played before the background
};
