#pragma once

#include "Classes/ui/WidgetInfo.h"
#include "Classes/ui/WidgetLayout.h"

#include <json/forwards.h>

/// Turns what the designers' tool has written into nodes or records.
///
/// A widget is {"classname", "options": {"name", "tag", "x", "y", "width", "height", "ZOrder"}, "children"}.
/// Of two with the same name, a map keeps the one that comes first from the top down.
class WidgetReader {
public:
    [[nodiscard]] static const WidgetReader* shareReader();

    /// Null without a "classname". Further down, the children of such a widget join its parent.
    WidgetLayout* widgetFromJsonDictionary(const Json::Value& widget, LayoutMap* layoutMap = nullptr) const;
    void widgetInfoFromJsonDictionary(const Json::Value& widget, InfoMap& infoMap) const;
    void setPropsForWidgetFromJsonDictionary(WidgetLayout* node, const Json::Value& options) const;
    /// The name is empty when the options have none.
    [[nodiscard]] static WidgetInfo readOptions(const Json::Value& options);

    /// The top widget of a file of its own. A null value when it is missing or of another version.
    [[nodiscard]] Json::Value jsonDictionaryFromJsonFile(const std::string& path) const;
    [[nodiscard]] WidgetLayout* widgetFromJsonFile(const std::string& path) const;

private:
    void addChildren(WidgetLayout& parent, const Json::Value& widget, LayoutMap* layoutMap) const;
};
