#pragma once

#include <json/forwards.h>
#include <map>
#include <string>

/// The layouts of all panels, by name, as the designers' tool has written them.
class WidgetJsonStorage {
public:
    [[nodiscard]] static WidgetJsonStorage* shareLayoutStorage();

    /// Reads the layouts of the package anew. A file that cannot be read leaves none.
    void loadWidgetJson();
    /// The top widget of a layout; null, with a line in the log, when there is none.
    [[nodiscard]] const Json::Value* getWidgetJson(const std::string& name) const;

private:
    WidgetJsonStorage() = default;

    std::map<std::string, Json::Value> m_widgets;
};
