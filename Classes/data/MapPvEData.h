#pragma once

#include <string>

/// What the player knows of the map that he explores. Main thread only.
class MapPvEData {
public:
    [[nodiscard]] static MapPvEData& instance() {
        static MapPvEData only;
        return only;
    }

    /// The look of the map: "forest", "snowfield", ...
    [[nodiscard]] const std::string& getSkin() const { return m_skin; }
    void setSkin(const std::string& skin) { m_skin = skin; }

private:
    std::string m_skin = "common";
};
