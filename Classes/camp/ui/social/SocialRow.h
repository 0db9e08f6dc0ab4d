#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class UserAccount;

/// What the rows of friends, requests, reports and letters have in common.
///
/// A row is filled once and never reused: so a finger that is on one of its buttons while news reorder the
/// list cannot hit somebody else.
class SocialRow : public MyWidgetLayer {
public:
    /// Gives it its board.
    bool init(const std::string& layout);

protected:
    /// The sunk-in field behind a text.
    void addWell(const std::string& name);
    /// Dark, at the left of its widget.
    MyLabel* addCaption(const std::string& name, const std::string& text, float fontSize,
                        Align align = Align::Left);
    /// With level and marks; an empty frame for a player without a known hero.
    void addAvatar(const std::string& name, const UserAccount& player, int face);
    /// Shrunk to its widget.
    RectTextButton* addRowButton(const std::string& name, const std::string& key, Handler handler);
};
