#pragma once

#include "Classes/ui/controls/TabBar.h"

#include <string>

using MyPolymerizerTabBtn = TabButton;

/// Tabs with icons, in a column down the right edge. A page that has been open stays on stage, hidden.
class MyPolymerizerTab : public TabBar {
public:
    /// The flag means nothing.
    [[nodiscard]] static MyPolymerizerTab* create(engine::Size size, bool = false);

    /// Its button stands below the others, moved by the offset.
    void addTab(const ImageData& icon, const Handler& opened, engine::Node* page, engine::Point offset = {});
    /// A bare text, without a back.
    void addTab(const std::string& text, const Handler& opened, engine::Node* page,
                engine::Point offset = {});

private:
    void addBelow(TabButton* button, const Handler& opened, engine::Node* page, engine::Point offset);
    void closePage(engine::Node& page) override { page.setVisible(false); }
    void openPage(engine::Node& page) override;
};
