#pragma once

#include "Classes/data/JsonSerializable.h"

#include <set>

/// How far the player has come on the maps of one mode.
class PveMapsIdInfo {
public:
    void fromJson(const Json::Value& json);

    /// The map on which the player is; -1 for none.
    [[nodiscard]] int getCurID() const { return m_curId; }
    /// The name of its file.
    [[nodiscard]] const std::string& getTid() const { return m_tid; }

    [[nodiscard]] const std::set<int>& getOpen() const { return m_open; }
    [[nodiscard]] const std::set<int>& getNew() const { return m_new; }
    [[nodiscard]] const std::set<int>& getDone() const { return m_done; }
    [[nodiscard]] bool isOpen(int id) const { return m_open.contains(id); }
    /// The first open map that is not done; 0 when all are.
    [[nodiscard]] int getLastMapId() const;
    /// The last set of maps that has an open one; -1 when nothing is open.
    [[nodiscard]] int getMaxOpenSetID() const;

private:
    int m_curId = -1;
    std::string m_tid;
    std::set<int> m_open;
    std::set<int> m_new;
    std::set<int> m_done;
};

/// The maps of the player: the normal ones, and the same again as elite maps.
class MapsIdInfo : public JsonSerializable {
public:
    void fromJson(const Json::Value& json, Json::Value* mirror) override;

    [[nodiscard]] const PveMapsIdInfo& getPve() const { return m_pve; }
    [[nodiscard]] const PveMapsIdInfo& getPveX() const { return m_pveX; }
    /// 0 while the player is on a normal map.
    [[nodiscard]] int getCurType() const { return m_curType; }
    [[nodiscard]] int getCurMapId() const { return (m_curType == 0 ? m_pve : m_pveX).getCurID(); }

private:
    PveMapsIdInfo m_pve;
    PveMapsIdInfo m_pveX;
    int m_curType = 0;
};
