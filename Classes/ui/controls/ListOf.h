#pragma once

#include "Classes/ui/controls/GridList.h"
#include "engine/base/Log.h"

#include <algorithm>
#include <concepts>
#include <functional>
#include <type_traits>
#include <vector>

/// Whether both tell of the same thing, whatever else is new about it: the same `getUid()`, `getID()` or `id`
/// where the items, or what they share, have one, and else an equal item. Plain pointers lead to the tables,
/// whose rows stay the same.
template <class Item>
[[nodiscard]] bool isSameThing(const Item& left, const Item& right) {
    static_assert(sizeof(Item) > 0, "include the item's class: without it, its id is not seen");
    if constexpr (std::equality_comparable<Item>) {
        if (left == right) return true;
    }
    if constexpr (requires { left.getUid(); }) {
        return left.getUid() == right.getUid();
    } else if constexpr (requires { left.getID(); }) {
        return left.getID() == right.getID();
    } else if constexpr (requires { left.id; }) {
        return left.id == right.id;
    } else if constexpr (!std::is_pointer_v<Item> && requires { left ? *left : *right; }) {
        return left && right && isSameThing(*left, *right);
    } else {
        return false;
    }
}

/// A scrolling list or grid that shows each of its items in a `View`.
///
///     using TaskList = ListOf<TaskRow, Task>;
///     m_list = TaskList::addTo(widget, {.layout = "task_row", .pitch = 1.1f});
///     m_list->setOnTap({this, &TaskDialog::showTask});
///     m_list->setData(tasks);
///
/// A view is a node with `init` and `setData(item)`. When it has `setSelected(bool)`, that tells it whether
/// it is the one tapped or selected last; `setPressed(bool)` tells it of a finger. Only the views that are
/// seen exist: keep items, never views.
///
/// News can bring the items in another order: the selection stays with its item, see `isSameThing`.
template <class View, class Item>
class ListOf : public GridList {
public:
    using Tapped = engine::Callback<void(const Item&)>;

    /// A list that fills the parent. What follows the shape is passed to the `init` of every view.
    template <class... ViewArguments>
    static ListOf* addTo(engine::Node* parent, const ListShape& shape, ViewArguments... arguments) {
        auto* list = engine::make<ListOf>(parent->getContentSize(), shape, arguments...);
        parent->addChild(list);
        return list;
    }
    template <class... ViewArguments>
    bool init(engine::Size viewSize, const ListShape& shape, ViewArguments... arguments) {
        m_createView = [arguments...] { return engine::make<View>(arguments...); };
        return GridList::init(viewSize, shape);
    }

    /// Shows them from the start, with none selected.
    void setData(std::vector<Item> items) {
        m_items = std::move(items);
        showAnew();
    }
    /// For news about the same list: it stays where it is scrolled to, with the same item selected, or none
    /// when that has gone.
    void updateData(std::vector<Item> items) {
        const int selected = findSelected(items);
        m_items = std::move(items);
        showInPlace(selected);
    }
    [[nodiscard]] const std::vector<Item>& getItems() const { return m_items; }
    [[nodiscard]] unsigned getCount() const override { return static_cast<unsigned>(m_items.size()); }

    /// Null when there is none. Good until the next data.
    [[nodiscard]] const Item* getSelected() const {
        return getSelectedIndex() < 0 ? nullptr : &m_items[static_cast<std::size_t>(getSelectedIndex())];
    }
    /// Null while the item is not in view; `goToIndex` brings it there.
    [[nodiscard]] View* viewAt(unsigned index) const {
        const CCGridViewCell* cell = index < getCount() ? gridCellAtIndex(index) : nullptr;
        return cell ? cell->getContent<View>() : nullptr;
    }

    /// Told of taps, not of drags. It may change the data or close the screen.
    void setOnTap(const Tapped& tapped) { m_tapped = tapped; }

    engine::Node* createCellView(unsigned index, unsigned /*column*/) override {
        return index < getCount() || getIsReusedCell() ? m_createView() : nullptr;
    }

protected:
    /// For views that need more than their item.
    virtual void fill(View& view, const Item& item) {
        if constexpr (requires { view.setData(item); }) {
            view.setData(item);
        } else {
            engine::Log::assertion("the view has no setData for the list's items", __FILE__, __func__,
                                   __LINE__);
        }
    }

private:
    /// Where the selected item is among these; -1 for nowhere.
    [[nodiscard]] int findSelected(const std::vector<Item>& items) const {
        const Item* selected = getSelected();
        if (!selected) return -1;
        const auto index = static_cast<std::size_t>(getSelectedIndex());
        if (index < items.size() && isSameThing(items[index], *selected)) return getSelectedIndex();
        const auto found =
            std::ranges::find_if(items, [&](const Item& item) { return isSameThing(item, *selected); });
        return found == items.end() ? -1 : static_cast<int>(found - items.begin());
    }
    void fillCell(CCGridViewCell& cell, unsigned index) override {
        if (View* view = cell.getContent<View>()) fill(*view, m_items[index]);
    }
    void markCell(CCGridViewCell& cell, bool selected) override {
        if constexpr (requires(View & view) { view.setSelected(selected); }) {
            if (View* view = cell.getContent<View>()) view->setSelected(selected);
        }
    }
    void pressCell(CCGridViewCell& cell, bool pressed) override {
        if constexpr (requires(View & view) { view.setPressed(pressed); }) {
            if (View* view = cell.getContent<View>()) view->setPressed(pressed);
        }
    }
    void cellTapped(unsigned index) override {
        const Item item = m_items[index];
        m_tapped(item);
    }

    std::function<View*()> m_createView;
    std::vector<Item> m_items;
    Tapped m_tapped;
};
