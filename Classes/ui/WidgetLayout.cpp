/*
 * Builds, searches and copies the named boxes that make up a layout's tree.
 */
#include "Classes/ui/WidgetLayout.h"

bool WidgetLayout::init() {
    setName(kUnnamed);
    setContentSize({});
    // Lets a box that fades take its contents with it.
    setCascadeOpacity(true);
    return true;
}

std::vector<WidgetLayout*> WidgetLayout::getWidgetChildren() const {
    std::vector<WidgetLayout*> widgets;
    for (const engine::Ref<Node>& child : getChildren()) {
        if (auto* widget = dynamic_cast<WidgetLayout*>(child.get())) widgets.push_back(widget);
    }
    return widgets;
}

// Goes down one branch before it tries the next, and only through widgets: a box below some other
// kind of node is not found.
WidgetLayout* WidgetLayout::checkWidgetByName(const std::string& name) {
    if (getName() == name) return this;
    for (WidgetLayout* child : getWidgetChildren()) {
        if (WidgetLayout* found = child->checkWidgetByName(name)) return found;
    }
    return nullptr;
}

// Only the five properties set here are taken over; the rest is as init() leaves it.
WidgetLayout* WidgetLayout::copy() const {
    WidgetLayout* twin = create();
    twin->setName(getName());
    twin->setContentSize(getContentSize());
    twin->setPosition(getPosition());
    twin->setZOrder(getZOrder());
    twin->setTag(getTag());
    return twin;
}
