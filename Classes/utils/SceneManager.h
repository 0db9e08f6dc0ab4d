#pragma once

class MyScene;

/// Makes the scenes of the game, switches between them, and remembers the way back.
class SceneManager {
public:
    enum SceneType {
        kNoScene = 0,
        kLogin = 1,
        kHeroChoose = 2,
        kCamp = 3,
        kWorldMap = 4,
        kMap = 5,
        kFight = 6,
        kReplay = 7,
        kSetLayout = 8,  ///< the formation that defends the camp
        kStory = 9,
        kMystery = 10,
    };
    enum TransitionType {
        kReplace = 0,  ///< at once; the new scene's resources are loaded while the player waits
        kCommon = 1,
        kAirShip = 2,
        kFlash = 3,         ///< from the point that lies on the board under `SPara::kX` and `SPara::kY`
        kBattleSwitch = 4,  ///< to the round that lies there under `MyProtocal::kIndex`
        kMove = 5,          ///< from the right, or from the left when there is a number under `SPara::kFlag`
    };

    [[nodiscard]] static SceneManager& sharedManager();

    /// A scene that is not shown yet and gone at the end of the frame unless somebody holds it; null for an
    /// unknown type.
    [[nodiscard]] MyScene* createScene(SceneType type) const;
    /// Shows a new scene of this type from the next frame on. There is no transition out of a transition:
    /// it is replaced at once.
    void runScene(SceneType type, TransitionType transition);
    /// To the scene type before the present one.
    void goBackScene(TransitionType transition) { runScene(m_lastSceneType, transition); }
    /// To the main scene that was left last. A map is asked for anew first: see `MapScene::comeBack`.
    void goBackMainScene(TransitionType transition);

    /// The scene on the screen; null and `kNoScene` during a transition.
    [[nodiscard]] MyScene* getCurrentScene() const;
    [[nodiscard]] SceneType getCurrentSceneType() const;
    /// For whoever shows a scene himself.
    void setCurrentSceneType(SceneType type) { m_currentSceneType = type; }

    [[nodiscard]] SceneType getLastSceneType() const { return m_lastSceneType; }
    [[nodiscard]] SceneType getLastMainSceneType() const { return m_lastMainSceneType; }
    /// Those that the player returns to from everywhere else.
    [[nodiscard]] static bool isMainScene(SceneType type);

    /// Forgets the way back: the game begins anew.
    void reset() { *this = SceneManager(); }

private:
    SceneManager() = default;

    SceneType m_lastSceneType = kLogin;
    SceneType m_lastMainSceneType = kLogin;
    SceneType m_currentSceneType = kLogin;
};
