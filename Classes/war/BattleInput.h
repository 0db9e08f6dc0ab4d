#pragma once

#include "Classes/war/SpellPoint.h"

#include <memory>
#include <string>
#include <vector>

class BattleManager;
class Hero;

/// Something that a player or a hero by itself does in a battle. Inputs are all that changes a running one.
///
/// Row: [kind, tick, side (1 left, 0 right), ...].
class BattleInput {
public:
    enum Kind {
        kHeroSpell = 0,
        kUseHeroItem = 10,
        kPickItem = 11,
        kIceFrozenClick = 20,
        kRetreat = 30,
        kRetreatOld = 99,
    };

    explicit BattleInput(int kind, bool isLeft = false) : m_kind(kind), m_isLeft(isLeft) {}
    virtual ~BattleInput() = default;

    /// Why this row cannot be executed, or an empty text. An unknown kind is no fault: `load` leaves it out.
    [[nodiscard]] static std::string check(const std::vector<int>& row);
    /// Null for a row of an unknown kind or one that is too short.
    [[nodiscard]] static std::shared_ptr<BattleInput> load(const std::vector<int>& row);

    virtual void execute(BattleManager* battle) = 0;
    [[nodiscard]] virtual std::vector<int> getData() const;
    /// The row has been checked by `load`.
    virtual void initiate(const std::vector<int>& row);

    [[nodiscard]] int getTick() const { return m_tick; }
    void setTick(int tick) { m_tick = tick; }
    [[nodiscard]] bool isLeft() const { return m_isLeft; }

protected:
    /// Null when the side has none.
    [[nodiscard]] Hero* getHero(BattleManager* battle) const;

private:
    int m_kind;
    int m_tick = -1;
    bool m_isLeft;
};

/// Casts a spell at a point. What it then hits is looked up in the tick in which it is cast.
class HeroSpellInput : public BattleInput {
public:
    explicit HeroSpellInput(bool isLeft = false, int spellId = 0, float x = 0, float y = 0);
    void execute(BattleManager* battle) override;
    [[nodiscard]] std::vector<int> getData() const override;
    void initiate(const std::vector<int>& row) override;

private:
    int m_spellId;
    SpellPoint m_point;
};

/// Drinks a potion.
class UseHeroItemInput : public BattleInput {
public:
    explicit UseHeroItemInput(bool isLeft = false, bool isHp = false);
    void execute(BattleManager* battle) override;
    [[nodiscard]] std::vector<int> getData() const override;
    void initiate(const std::vector<int>& row) override;

private:
    bool m_isHp;
};

/// Takes a potion that lies on the field.
class PickItemInput : public BattleInput {
public:
    explicit PickItemInput(int itemId = 0);
    void execute(BattleManager* battle) override;
    [[nodiscard]] std::vector<int> getData() const override;
    void initiate(const std::vector<int>& row) override;

private:
    int m_itemId;
};

/// Taps a frozen unit of the left army.
class IceFrozenClickInput : public BattleInput {
public:
    explicit IceFrozenClickInput(int column = -1, int row = -1);
    void execute(BattleManager* battle) override;
    [[nodiscard]] std::vector<int> getData() const override;
    void initiate(const std::vector<int>& row) override;

private:
    int m_column;
    int m_row;
};

/// The left side gives up.
class RetreatInput : public BattleInput {
public:
    explicit RetreatInput(int kind = kRetreat) : BattleInput(kind) {}
    void execute(BattleManager* battle) override;
};
