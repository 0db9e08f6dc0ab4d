#pragma once

#include "Classes/configs/UpdateResConfig.h"
#include "engine/base/Callback.h"

#include <string>

struct NetResponse;

/// Fetches one file from the game server, piece by piece, into the writable folder.
///
/// The old file stays in use until the new one is complete. Main thread only.
class ResourceDownload : public engine::Object {
public:
    using Downloaded = engine::Callback<void(ResourceDownload*)>;

    explicit ResourceDownload(const UpdateResInfo& file) : m_file(file) {}

    /// The callback comes when the file has been written. If that cannot be, there is the event
    /// `MyProtocal::kResUpdateFailed` instead, and nothing has changed.
    void asyncDownloadStart(const Downloaded& downloaded);
    /// Neither calls nor writes anything any more.
    void cancel() { m_isDownloading = false; }

    [[nodiscard]] const UpdateResInfo& getResInfo() const { return m_file; }

private:
    void requestChunk();
    void onChunk(NetResponse* reply);
    [[nodiscard]] bool write() const;

    const UpdateResInfo m_file;
    Downloaded m_downloaded;
    bool m_isDownloading = false;
    std::string m_data;  // as far as it has come
};
