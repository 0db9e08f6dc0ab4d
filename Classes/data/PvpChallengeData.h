#pragma once

#include "Classes/configs/TypeCountData.h"

#include <memory>
#include <vector>

class UserAccount;

/// Somebody whom the player can challenge in the arena.
class PvpChallengeItem {
public:
    explicit PvpChallengeItem(const Json::Value& json);

    [[nodiscard]] const std::shared_ptr<UserAccount>& getUserAccount() const { return m_user; }
    /// Not 0: the player has beaten him.
    [[nodiscard]] int getWin() const { return m_win; }
    /// What there is to rob.
    [[nodiscard]] const std::vector<TypeCountData>& getRobItems() const { return m_robItems; }

private:
    std::shared_ptr<UserAccount> m_user;
    int m_win;
    std::vector<TypeCountData> m_robItems;
};

/// The opponents whom the server suggests.
class PvpChallengeData {
public:
    using Items = std::vector<std::shared_ptr<const PvpChallengeItem>>;

    [[nodiscard]] static PvpChallengeData& getInstance();

    /// Replaces the list.
    void fromJson(const Json::Value& json);
    /// Forgets the player.
    void clear() { m_items.clear(); }
    [[nodiscard]] const Items& getItems() const { return m_items; }

private:
    Items m_items;
};
