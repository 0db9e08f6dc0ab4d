#pragma once

#include "Classes/configs/UpdateResConfig.h"
#include "engine/base/Object.h"

#include <cstddef>
#include <vector>

class ResourceDownload;
struct NetResponse;

/// Brings the game's files up to date before the player enters. Main thread only.
///
/// What has been fetched is noted file by file, so that an update that was cut off goes on where it was.
class ResourceUpdateManager : public engine::Object {
public:
    enum State {
        kChecking = 0,  ///< also before the first check
        kDownloading = 1,
        kDone = 2,
    };

    [[nodiscard]] static ResourceUpdateManager* sharedManager();

    /// Asks the server what is new, and fetches it. May be called again at any time: after the event
    /// `MyProtocal::kResUpdateFailed`, with which an update stops, it must be.
    void checkCfgVersion();
    [[nodiscard]] State getState() const { return m_state; }
    /// How much has been fetched, from 0 to 1, for a bar: call it once a frame.
    float loadingProcess(float seconds);

private:
    class Check;

    ResourceUpdateManager();
    ~ResourceUpdateManager() override;
    void resetData();
    void checkCfgVersionCallback(const NetResponse& reply);
    void executeUpdate();
    void resDownloadedCallback(ResourceDownload* download);

    State m_state = kChecking;
    engine::Ref<Check> m_check;
    std::vector<UpdateResInfo> m_files;
    std::size_t m_index = 0;  // the file that is being fetched
    engine::Ref<ResourceDownload> m_download;

    // Bytes, and bytes a second
    float m_totalCost = 0;
    float m_doneCost = 0;
    float m_shownCost = 0;
    float m_speed = 0;
    float m_elapsed = 0;
};
