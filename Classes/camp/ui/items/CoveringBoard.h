#pragma once

#include "Classes/ui/slots/ItemDetailBoard.h"

/// A board that takes the place of a page's outline for as long as it is visible. Its back button brings the
/// outline back. Hidden at first.
class CoveringBoard : public ItemDetailBoard {
public:
    /// The outline is a sibling, and lives as long.
    bool init(engine::Node* outline);
    void setVisible(bool visible) override;
    void onItemGone() override;

protected:
    /// A red line in the place of the button that puts the item on; hidden by `restore`.
    MyLabel* addNoRoomNote(const std::string& key);

private:
    void uncover();

    engine::Node* m_outline = nullptr;
};
