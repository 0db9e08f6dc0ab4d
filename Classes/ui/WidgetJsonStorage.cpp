/*
 * Keeps widget descriptions as JSON under their names and answers questions about size and place
 * from them without building nodes. Files and ready lists both end in addLayouts(), and the
 * getters look names up through getWidgetJson().
 */
#include "Classes/ui/WidgetJsonStorage.h"

#include "assets/catalogue.h"
#include "Classes/data/JsonSerializable.h"
#include "Classes/ui/WidgetReader.h"
#include "engine/base/Log.h"

WidgetJsonStorage* WidgetJsonStorage::shareLayoutStorage() {
    static WidgetJsonStorage only;
    return &only;
}

void WidgetJsonStorage::loadWidgetJson() {
    // Layouts added from other files go too, so those have to be loaded again after this call.
    m_widgets.clear();
    loadWidgetJson(json_ui_widget);
}

void WidgetJsonStorage::loadWidgetJson(const ResourceData& file) {
    Json::Value layouts;
    JsonSerializable::fromJsonFile(file.relativePath, layouts);
    addLayouts(layouts);
}

void WidgetJsonStorage::addLayouts(const Json::Value& layouts) {
    const auto nameOf = [](const Json::Value& holder) {
        return JsonUtil::GetWithDefault<std::string>(holder, "name", "");
    };
    for (const Json::Value& layout : layouts) {
        const std::string name = nameOf(layout);
        const Json::Value& widget = JsonUtil::member(layout, "v");
        // Layouts and single controls share one map, so a later entry replaces an earlier one of
        // the same name, whichever kind it is.
        m_widgets[name] = widget;
        // With a layout "my_controls" that has a child "ok", both names can be looked up
        // afterwards.
        if (name.find("controls") == std::string::npos) continue;
        // A group of single controls, which also go by their own names.
        for (const Json::Value& control : JsonUtil::member(widget, "children")) {
            const std::string controlName = nameOf(JsonUtil::member(control, "options"));
            if (!controlName.empty()) m_widgets[controlName] = control;
        }
    }
}

const Json::Value* WidgetJsonStorage::getWidgetJson(const std::string& name) const {
    const auto found = m_widgets.find(name);
    // The pointer leads into m_widgets. It outlasts the adding of other names, but not a reload,
    // which clears the map.
    if (found != m_widgets.end()) return &found->second;
    engine::Log::assertion("widget lay is null", __FILE__, name.c_str(), __LINE__);
    return nullptr;
}

engine::Size WidgetJsonStorage::getWidgetSize(const std::string& name) const {
    const Json::Value* widget = getWidgetJson(name);
    return widget ? WidgetReader::readOptions(JsonUtil::member(*widget, "options")).getContentSize()
                  : engine::Size();
}

void WidgetJsonStorage::getWidgetInfos(const std::string& name, InfoMap& infoMap) const {
    // For an unknown name infoMap is left as it was.
    if (const Json::Value* widget = getWidgetJson(name)) {
        WidgetReader::shareReader()->widgetInfoFromJsonDictionary(*widget, infoMap);
    }
}

std::map<std::string, engine::Point> WidgetJsonStorage::getWidgetChildrenPositions(
    const std::string& name) const {
    std::map<std::string, engine::Point> positions;
    const Json::Value* widget = getWidgetJson(name);
    if (!widget) return positions;
    for (const Json::Value& child : JsonUtil::member(*widget, "children")) {
        const WidgetInfo info = WidgetReader::readOptions(JsonUtil::member(child, "options"));
        // Children without a name are left out, and of several with the same name the first one
        // counts.
        if (!info.getName().empty()) positions.emplace(info.getName(), info.getPosition());
    }
    return positions;
}
