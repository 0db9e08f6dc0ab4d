#pragma once

#include "Classes/ui/controls/TabBar.h"

#include <string>

using MyNewsBoyTabBtn = TabButton;

/// Tabs with texts, in a row that stands on the upper edge. Only the open page is on stage: the timers and
/// actions of the others rest.
class MyNewsBoyTab : public TabBar {
public:
    /// The flag means nothing.
    [[nodiscard]] static MyNewsBoyTab* create(engine::Size size, bool = false);

    /// Its button stands after the others, moved by the offset's x.
    void addTab(const std::string& text, const Handler& opened, engine::Node* page,
                engine::Point offset = {});
    /// How much there is to do on a page; no badge for 0.
    void setBadge(std::size_t index, int count);

private:
    void closePage(engine::Node& page) override { page.removeFromParent(false); }
};
