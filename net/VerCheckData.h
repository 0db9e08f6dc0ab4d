#pragma once

#include <json/value.h>
#include <string>
#include <vector>

/// One world that the player can choose.
struct WorldData {
    int id = 0;
    std::string name;
    /// "host:port" each.
    std::vector<std::string> servers;
};

/// What the version check has told: the worlds, and whether there is a newer client.
class VerCheckData {
public:
    [[nodiscard]] static VerCheckData& instance();
    virtual ~VerCheckData() = default;

    /// Takes the reply to `Requests::kCheckVersion`. What it says nothing about stays, except the worlds.
    virtual void fromJson(const Json::Value& reply);

    [[nodiscard]] const std::vector<WorldData>& getWorlds() const { return m_worlds; }
    /// Whether the player must update before he plays.
    [[nodiscard]] bool isForced() const { return m_force; }
    /// Empty when this client is the newest one.
    [[nodiscard]] const std::string& getNewVersion() const { return m_newVersion; }
    [[nodiscard]] const std::string& getNewVersionUrl() const { return m_newVersionUrl; }

private:
    std::vector<WorldData> m_worlds;
    bool m_force = false;
    std::string m_newVersion;
    std::string m_newVersionUrl;
};
