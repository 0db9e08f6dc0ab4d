#pragma once

#include "engine/stage/Node.h"

#include <map>
#include <span>
#include <string>
#include <vector>

class CustomHeroAvatar;
class MyLabel;

/// One line of a dialogue.
struct SpeakItem {
    std::string role;  ///< who says it, see `CustomHeroAvatar`
    std::string text;
};

/// The box at the bottom of the screen in which characters speak, with the one who does. It lies at (0, 0)
/// of a layer as large as the screen, and is hidden at first.
class SpeechBox : public engine::Node {
public:
    /// The texts "PREFIX_1_ROLE", "PREFIX_2_ROLE" and so on, up to the first number that none of these roles
    /// has a text for. Of two roles the earlier one speaks.
    [[nodiscard]] static std::vector<SpeakItem> readLines(const std::string& prefix,
                                                          std::span<const char* const> roles);

    /// `withHint`: a sign tells that a tap leads on.
    bool init(bool withHint);

    void show(const SpeakItem& line);
    void hideAllSpeakers();
    /// The middle of the box.
    [[nodiscard]] engine::Point getMiddle() const { return m_box->getPosition(); }
    /// Whether the player sees the box there, and not what lies behind it.
    [[nodiscard]] bool covers(engine::Point place) const { return m_box->getBoundingBox().contains(place); }

private:
    void addSpeaker(const std::string& role);
    void adjustContentPosition(const std::string& role);

    engine::Node* m_box = nullptr;
    MyLabel* m_label = nullptr;
    std::map<std::string, CustomHeroAvatar*> m_speakers;
};
