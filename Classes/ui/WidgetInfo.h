#pragma once

#include "engine/base/Geometry.h"

#include <map>
#include <string>

/// What a layout says of one widget, for those who want its place and no node.
class WidgetInfo {
public:
    [[nodiscard]] const std::string& getName() const { return m_name; }
    void setName(std::string name) { m_name = std::move(name); }
    [[nodiscard]] int getTag() const { return m_tag; }
    void setTag(int tag) { m_tag = tag; }

    /// The lower left corner, in the parent widget.
    [[nodiscard]] engine::Point getPosition() const { return m_position; }
    [[nodiscard]] float getPositionX() const { return m_position.x; }
    [[nodiscard]] float getPositionY() const { return m_position.y; }
    void setPosition(engine::Point position) { m_position = position; }
    void setPositionX(float x) { m_position.x = x; }
    void setPositionY(float y) { m_position.y = y; }

    [[nodiscard]] engine::Size getContentSize() const { return m_size; }
    [[nodiscard]] float getWidth() const { return m_size.width; }
    [[nodiscard]] float getHeight() const { return m_size.height; }
    void setContentSize(engine::Size size) { m_size = size; }

private:
    std::string m_name;
    int m_tag = 0;
    engine::Size m_size;
    engine::Point m_position;
};

using InfoMap = std::map<std::string, WidgetInfo>;
