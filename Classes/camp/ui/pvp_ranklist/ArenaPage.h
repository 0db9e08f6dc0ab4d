#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// What the arena's two tabs have in common: columns under a banner, and a page that may cover the left one.
class ArenaPage : public MyWidgetLayer {
public:
    /// Takes the covering page away, if there is one.
    void uncover();

protected:
    /// The widgets of a column's dark back, and of the board on it.
    void addColumn(const std::string& back, const std::string& board);
    MyLabel* addBanner(const std::string& name, const std::string& key);
    void cover(const std::string& name, engine::Node* page);

private:
    engine::WeakRef<engine::Node> m_cover;
};
