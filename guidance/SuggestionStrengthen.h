#pragma once

#include "guidance/Suggestion.h"

#include <vector>

/// What a piece of equipment needs for its next quality.
enum class EquipCheckType {
    advance,      ///< nothing: its experience is full, and the stones are at hand
    stonesShort,  ///< its experience is full, but there are too few stones
    material,     ///< experience, of which the materials in the bag hold enough
};

/// Equipment is near its next quality. The first piece settles what the advice is about, and those with the
/// same need join it. It comes again for as long as it applies.
class SuggestionStrengthen : public Suggestion {
public:
    SuggestionDialog* createUI() override;
    bool check() override;

    /// The experience in all the materials of the bag.
    [[nodiscard]] static float getExp();

private:
    EquipCheckType m_chosen = EquipCheckType::advance;
    std::vector<int> m_advised;  ///< the look of each piece
};
