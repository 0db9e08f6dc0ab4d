#include "Classes/ui/WidgetJsonStorage.h"

#include "assets/catalogue.h"
#include "Classes/data/JsonSerializable.h"
#include "engine/base/Log.h"

WidgetJsonStorage* WidgetJsonStorage::shareLayoutStorage() {
    static WidgetJsonStorage only;
    return &only;
}

void WidgetJsonStorage::loadWidgetJson() {
    m_widgets.clear();
    Json::Value layouts;
    JsonSerializable::fromJsonFile(json_ui_widget.relativePath, layouts);
    const auto nameOf = [](const Json::Value& holder) {
        return JsonUtil::GetWithDefault<std::string>(holder, "name", "");
    };
    for (const Json::Value& layout : layouts) {
        const std::string name = nameOf(layout);
        const Json::Value& widget = JsonUtil::member(layout, "v");
        m_widgets[name] = widget;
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
    if (found != m_widgets.end()) return &found->second;
    engine::Log::assertion("widget lay is null", __FILE__, name.c_str(), __LINE__);
    return nullptr;
}
