#pragma once

#include "engine/stage/Node.h"

class ClassType;
class LevelUI;

namespace engine {
class Sprite;
}

/// The framed portrait of a soldier or of a player's hero. Its anchor is its middle.
class ClassAvatar : public engine::Node {
public:
    /// `kBare` is the picture alone, without a frame to take its size from.
    enum AvatarType { kSmall = 0, kBig = 1, kBare = 2 };
    /// For `face`: the class's own picture, not a hero's head.
    static constexpr int kNoFace = -1;

    /// As large as its frame, or of the given size. Without either nothing is seen.
    [[nodiscard]] static ClassAvatar* create(AvatarType type);
    [[nodiscard]] static ClassAvatar* create(AvatarType type, engine::Size size);
    bool init(AvatarType type);
    bool init(AvatarType type, engine::Size size);

    /// Shows nobody when there is no such picture. The first picture settles the scale of all later ones and
    /// whether the VIP mark shows: in a row that is reused, follow it with `setVip`.
    void setClassType(const ClassType* type, int face = kNoFace, bool isAdmin = false, bool showVip = false);
    void setVip(bool shown) { m_vip->setVisible(shown); }
    /// The level as the player reads it, on the upper edge.
    void setLevel(int level);
    /// All of it for a player, with the level as the server counts it. Also for rows that are reused.
    void setPlayer(const ClassType* hero, int face, bool isVip, int level);

private:
    float m_border = 0;                  // of the frame, both sides together
    engine::Sprite* m_avatar = nullptr;  // null before the first picture
    engine::Node* m_vip = nullptr;
    LevelUI* m_level = nullptr;
};
