#pragma once

#include <memory>

/// A record of the player's data that screens may keep, by `std::shared_ptr`, while they show it.
///
/// It stays valid when an update replaces it, and then is no longer current.
class DataRecord {
public:
    /// The time from one update of a list to the next. A member of the section that keeps the list: records
    /// end with it too, when the player leaves.
    class Period {
    public:
        /// All records that belong to it so far are no longer current.
        void renew() { m_mark = std::make_shared<char>(); }

    private:
        friend DataRecord;
        std::shared_ptr<char> m_mark = std::make_shared<char>();
    };

    DataRecord() = default;
    /// A copy belongs to whoever made it, and never is current.
    DataRecord(const DataRecord&) {}
    DataRecord& operator=(const DataRecord&) { return *this; }

    [[nodiscard]] bool isCurrent() const { return !m_period.expired(); }
    void belongTo(const Period& period) { m_period = period.m_mark; }
    /// For a record that is taken out of its list alone.
    void retire() { m_period.reset(); }

private:
    std::weak_ptr<char> m_period;
};
