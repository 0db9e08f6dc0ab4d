#pragma once

#include "guidance/Suggestion.h"

#include <utility>
#include <vector>

/// What a piece of equipment needs for its next quality.
enum class EquipCheckType {
    advance,      ///< nothing: its experience is full, and the stones are at hand
    stonesShort,  ///< its experience is full, but there are too few stones
    material,     ///< experience, of which the materials in the bag hold enough
};

/// Equipment is near its next quality. The first piece settles what the advice is about, and those with the
/// same need join it. Once a login for each piece and need.
class SuggestionStrengthen : public Suggestion {
public:
    SuggestionDialog* createUI() override;
    bool check() override;
    void show() override;
    void reset() override;

    /// The experience in all the materials of the bag.
    [[nodiscard]] static float getExp();

private:
    struct Piece {
        int id;
        int look;
    };

    EquipCheckType m_chosen = EquipCheckType::advance;
    std::vector<Piece> m_advised;
    std::set<std::pair<int, EquipCheckType>> m_marks;  ///< by the id of the piece
};
