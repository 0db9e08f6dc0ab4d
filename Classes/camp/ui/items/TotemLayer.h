#pragma once

#include "Classes/camp/ui/items/DepotPage.h"

/// The army's three totems, beside those in the bag.
class TotemLayer : public DepotPage {
public:
    bool init();
    /// The button that sets up the totem of the bag that is shown.
    [[nodiscard]] RectTextButton* getLoadBtn() const { return m_loadButton; }

private:
    RectTextButton* m_loadButton = nullptr;
};
