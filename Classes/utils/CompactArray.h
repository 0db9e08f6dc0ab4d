#pragma once

#include <algorithm>
#include <vector>

/// A list of pointers with a fixed capacity that never allocates once that is set. Owns nothing.
///
/// The first `getCount()` slots are used, without gaps. Who walks over them may `vacate` slots on the way and
/// must call `compact` at the end; items added meanwhile come behind.
template <class T>
class CompactArray {
public:
    CompactArray() = default;
    explicit CompactArray(int capacity) { setCapacity(capacity); }

    /// Forgets all items.
    void setCapacity(int capacity) {
        m_slots.assign(std::max(capacity, 0), nullptr);
        m_count = 0;
    }
    [[nodiscard]] int getCapacity() const { return static_cast<int>(m_slots.size()); }
    [[nodiscard]] int getCount() const { return m_count; }

    /// False when it is full.
    bool add(T* item) {
        if (!item || m_count == getCapacity()) return false;
        m_slots[m_count++] = item;
        return true;
    }
    /// The items from `index` on move back by one. False when it is full.
    bool insert(int index, T* item) {
        if (!add(item)) return false;
        std::rotate(m_slots.begin() + index, m_slots.begin() + m_count - 1, m_slots.begin() + m_count);
        return true;
    }
    /// False when it is not there.
    bool remove(T* item) {
        const auto found = item ? std::find(begin(), end(), item) : end();
        if (found == end()) return false;
        vacate(static_cast<int>(found - begin()));
        compact();
        return true;
    }
    void clear() {
        std::fill_n(m_slots.begin(), m_count, nullptr);
        m_count = 0;
    }

    /// Null for a slot that has been vacated and not yet closed.
    [[nodiscard]] T* operator[](int index) const { return m_slots[index]; }
    /// Null when it is empty.
    [[nodiscard]] T* getFirst() const { return m_count > 0 ? m_slots[0] : nullptr; }
    [[nodiscard]] auto begin() const { return m_slots.begin(); }
    [[nodiscard]] auto end() const { return m_slots.begin() + m_count; }

    void vacate(int index) { m_slots[index] = nullptr; }
    /// Closes the gaps; the order stays.
    void compact() {
        const auto used = m_slots.begin() + m_count;
        const auto last = std::remove(m_slots.begin(), used, nullptr);
        std::fill(last, used, nullptr);
        m_count = static_cast<int>(last - m_slots.begin());
    }

private:
    std::vector<T*> m_slots;
    int m_count = 0;
};
