#pragma once

#include <vector>

/// So many of a material, or of its pieces. Id 0 is an empty place in a list.
struct stMaterial {
    int id = 0;
    int count = 0;

    bool operator==(const stMaterial&) const = default;
};

/// What the player is about to feed to a piece of equipment: he moves materials one by one from the stacks of
/// his bag into a few grids, and back. The bag itself stays as it is.
class MaterialFeed {
public:
    static constexpr std::size_t kGrids = 4;
    enum class Outcome { Added, NoneLeft, TooManyKinds, Full };

    MaterialFeed() = default;
    /// For a piece that lacks so much experience.
    MaterialFeed(std::vector<stMaterial> stacks, int expWanted);

    /// The bag's stacks that can be fed, the least worth first; before all of them those of `firstId`.
    [[nodiscard]] static std::vector<stMaterial> stacksInBag(int firstId = 0);

    /// Moves one from the stack with this index into a grid. The last one may be worth more than is wanted.
    Outcome add(std::size_t stack);
    /// Moves one back. When that empties the grid, the later ones move up.
    void takeBack(std::size_t grid);
    /// The bag has changed: what is still there stays in the grids.
    void setStacks(std::vector<stMaterial> stacks);

    /// With what is left of them; one that is used up stays, with a count of 0.
    [[nodiscard]] const std::vector<stMaterial>& getStacks() const { return m_stacks; }
    /// Those in use.
    [[nodiscard]] const std::vector<stMaterial>& getGrids() const { return m_grids; }
    /// What the grids are worth, up to what is wanted.
    [[nodiscard]] int getExp() const;

private:
    std::vector<stMaterial> m_bag;
    std::vector<stMaterial> m_stacks;
    std::vector<stMaterial> m_grids;
    int m_expWanted = 0;
};
