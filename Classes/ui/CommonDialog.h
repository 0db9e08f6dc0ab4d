#pragma once

#include "Classes/ui/CloseButtonDialog.h"

/// An empty dialog of any size.
class CommonDialog : public CloseButtonDialog {
public:
    [[nodiscard]] static CommonDialog* create() { return engine::make<CommonDialog>(); }
    bool init() { return CloseButtonDialog::init("ui_commdialog.json"); }

    /// Its middle stays where it is; title and close button go with their edges.
    void resetLayout(engine::Size size);
    void resetSize(engine::Size size) { resetLayout(size); }
    void setHeight(int height) { resetLayout({getContentSize().width, static_cast<float>(height)}); }
    void setWidth(int width) { resetLayout({static_cast<float>(width), getContentSize().height}); }
};

/// Moves a node by so much.
void moveNodeDelta(engine::Node* node, float dx, float dy);
