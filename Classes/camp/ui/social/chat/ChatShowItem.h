#pragma once

#include "Classes/ui/MyWidgetLayer.h"

#include <cstdint>
#include <json/value.h>

/// One row of a chat: a text, a replay that a tap plays, or a date. A `time` below 0 is not shown.
class ChatShowItem : public MyWidgetLayer {
public:
    /// The text is wrapped at the width.
    bool init(const std::string& name, const std::string& text, std::int64_t time, float width, bool isSelf);
    /// False when the replay does not name both fighters.
    bool init(const std::string& name, const Json::Value& content, std::int64_t time, bool isSelf);
    bool init(std::int64_t time);

    void registerWithTouchDispatcher() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    /// Name and time, above a body of that height. The row ends with them.
    void addHeading(const std::string& name, std::int64_t time, float bodyHeight, bool isSelf);
    /// Its left edge at x, its middle at y. Returns its right edge.
    float addAt(engine::Node* node, float x, float y);

    Json::Value m_replay;
    engine::Node* m_replayBoard = nullptr;
};
