#pragma once

#include "Classes/configs/ServerAddr.h"

#include <string>
#include <vector>

/// The application file "configs/app.conf": what this build of the game is and where its servers are.
/// Read once at start-up, before everything else, and never written.
class APPConfig {
public:
    static APPConfig _instance;

    /// Without a readable file everything is empty, 0 and off.
    void loadFromFile();

    /// The name of the game's folder below the folder that the system lets us write to.
    [[nodiscard]] static const char* getAppName() { return "BrackenFray"; }
    [[nodiscard]] const std::string& getVersion() const { return version; }

    std::vector<ServerAddr> loginServers;
    int heartBeatGap = 0;
    int channel = 0;  ///< who distributes this build: selects the row of `ChannelConfig`
    std::string version;
    std::string backupDomain;  ///< a login server for when the others fail
    int backupPort = 0;
    bool syncRes = false;  ///< resources are updated, and downloaded files replace packaged ones
};
