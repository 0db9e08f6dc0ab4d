#pragma once

#include "Classes/ui/WidgetInfo.h"

#include <json/forwards.h>
#include <map>
#include <string>

class ResourceData;

/// The layouts of all panels, by name, as the designers' tool has written them.
class WidgetJsonStorage {
public:
    [[nodiscard]] static WidgetJsonStorage* shareLayoutStorage();

    /// Reads the layouts of the package anew. A file that cannot be read leaves none.
    void loadWidgetJson();
    /// Adds those of another file, in place of earlier ones of the same names.
    void loadWidgetJson(const ResourceData& file);
    /// The same for a list of {"name", "v": top widget}.
    void addLayouts(const Json::Value& layouts);

    /// The top widget of a layout; null, with a line in the log, when there is none.
    [[nodiscard]] const Json::Value* getWidgetJson(const std::string& name) const;
    /// (0, 0) when there is no such layout.
    [[nodiscard]] engine::Size getWidgetSize(const std::string& name) const;
    void getWidgetInfos(const std::string& name, InfoMap& infoMap) const;
    /// Where the top widget's own children lie, by name.
    [[nodiscard]] std::map<std::string, engine::Point> getWidgetChildrenPositions(
        const std::string& name) const;

private:
    WidgetJsonStorage() = default;

    std::map<std::string, Json::Value> m_widgets;
};
