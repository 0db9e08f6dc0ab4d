/*
 * Turns a JSON widget tree into layout nodes or into a flat map of records. A path goes through
 * jsonDictionaryFromJsonFile, which checks the version and hands out the tree, and the tree is
 * then walked depth first. Both walks read a widget through readOptions, so nodes and records
 * agree on name, tag, position and size. The reader has no fields, so one const instance can serve
 * every caller.
 */
#include "Classes/ui/WidgetReader.h"

#include "Classes/data/JsonSerializable.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/base/Log.h"

namespace {

constexpr double kVersion = 1.0;

bool isWidget(const Json::Value& widget) {
    return JsonUtil::find(widget, "classname") != nullptr;
}

}  // namespace

const WidgetReader* WidgetReader::shareReader() {
    static const WidgetReader only;
    return &only;
}

WidgetInfo WidgetReader::readOptions(const Json::Value& options) {
    const auto number = [&options](const char* key) {
        return static_cast<float>(JsonUtil::GetWithDefault(options, key, 0.0));
    };
    WidgetInfo info;
    if (const Json::Value& name = JsonUtil::member(options, "name"); name.isString()) {
        info.setName(name.asString());
    }
    info.setTag(JsonUtil::asInt(JsonUtil::member(options, "tag")));
    info.setPosition({number("x"), number("y")});
    info.setContentSize({number("width"), number("height")});
    return info;
}

void WidgetReader::setPropsForWidgetFromJsonDictionary(WidgetLayout* node, const Json::Value& options) const {
    const WidgetInfo info = readOptions(options);
    node->setTag(info.getTag());
    // widgetFromJsonDictionary compares with this same constant to keep nameless nodes out of the
    // map.
    node->setName(info.getName().empty() ? WidgetLayout::kUnnamed : info.getName());
    node->setPosition(info.getPosition());
    node->setZOrder(JsonUtil::asInt(JsonUtil::member(options, "ZOrder")));
    node->setContentSize(info.getContentSize());
}

WidgetLayout* WidgetReader::widgetFromJsonDictionary(const Json::Value& widget, LayoutMap* layoutMap) const {
    if (!isWidget(widget)) return nullptr;
    WidgetLayout* node = WidgetLayout::create();
    setPropsForWidgetFromJsonDictionary(node, JsonUtil::member(widget, "options"));
    // The node goes in before its children, and emplace leaves an existing key alone, so a parent
    // wins over a child of the same name.
    if (layoutMap && node->getName() != WidgetLayout::kUnnamed) layoutMap->emplace(node->getName(), node);
    addChildren(*node, widget, layoutMap);
    return node;
}

void WidgetReader::addChildren(WidgetLayout& parent, const Json::Value& widget, LayoutMap* layoutMap) const {
    for (const Json::Value& child : JsonUtil::member(widget, "children")) {
        if (WidgetLayout* node = widgetFromJsonDictionary(child, layoutMap)) {
            parent.addChild(node);
        } else {
            // No node stands for this child, so its own options are not applied: with it at x 10
            // and its child at x 5, that child sits at 5 in the parent.
            addChildren(parent, child, layoutMap);
        }
    }
}

void WidgetReader::widgetInfoFromJsonDictionary(const Json::Value& widget, InfoMap& infoMap) const {
    const WidgetInfo info = readOptions(JsonUtil::member(widget, "options"));
    // An entry that is skipped here is still descended into, even the top one, where
    // widgetFromJsonDictionary would give up.
    if (isWidget(widget) && !info.getName().empty()) infoMap.emplace(info.getName(), info);
    for (const Json::Value& child : JsonUtil::member(widget, "children"))
        widgetInfoFromJsonDictionary(child, infoMap);
}

Json::Value WidgetReader::jsonDictionaryFromJsonFile(const std::string& path) const {
    Json::Value file;
    JsonSerializable::fromJsonFile(path, file);
    if (file.isNull()) {
        engine::Log::line("read json file[%s] error!", path.c_str());
        return {};
    }
    const double version = JsonUtil::GetWithDefault(file, "version", 0.0);
    // A file without a version reads as 0.0 and is refused. The tree is returned by value, so it
    // outlives the local file.
    if (version == kVersion) return JsonUtil::member(file, "widgetTree");
    engine::Log::line("WARNING! Incompatible json file version (file: %f reader: %f)", version, kVersion);
    return {};
}

WidgetLayout* WidgetReader::widgetFromJsonFile(const std::string& path) const {
    return widgetFromJsonDictionary(jsonDictionaryFromJsonFile(path));
}
