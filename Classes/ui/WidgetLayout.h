#pragma once

#include "engine/sprites/ColorLayer.h"

#include <map>
#include <string>
#include <vector>

/// A named box of a layout. It shows nothing itself: screens put their pictures, labels and buttons into it.
/// Its position is its lower left corner.
class WidgetLayout : public engine::ColorLayer {
public:
    /// The name of those that have none.
    static constexpr char kUnnamed[] = "default";

    [[nodiscard]] static WidgetLayout* create() { return engine::make<WidgetLayout>(); }
    bool init();

    [[nodiscard]] const std::string& getName() const { return getNodeName(); }
    void setName(std::string name) { setNodeName(std::move(name)); }

    [[nodiscard]] float getWidth() const { return getContentSize().width; }
    [[nodiscard]] float getHeight() const { return getContentSize().height; }
    void setHeight(float height) { setContentSize({getWidth(), height}); }
    void addHeight(float more) { setHeight(getHeight() + more); }

    /// Those of its children that are widgets, in order of adding.
    [[nodiscard]] std::vector<WidgetLayout*> getWidgetChildren() const;
    /// Itself or the first widget below it that has this name; null when there is none.
    [[nodiscard]] WidgetLayout* checkWidgetByName(const std::string& name);
    /// A box like this one, without children. Autoreleased.
    [[nodiscard]] WidgetLayout* copy() const;
};

/// Widgets by name. It holds them, so one that is taken out of its tree stays valid.
using LayoutMap = std::map<std::string, engine::Ref<WidgetLayout>>;
