/*
 * Fetches a file by a chain of requests, one at a time: `requestChunk` asks for the bytes behind
 * those in `m_data`, and `onChunk` appends them and asks again until the announced size is
 * reached. Until then all stays in memory; `write` runs once, after the content has passed
 * `isIntact`. The chain ends in the callback or in the failure event, or silently after `cancel`.
 */
#include "Classes/utils/loadres/ResourceDownload.h"

#include "Classes/configs/APPConfig.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "net/GameNet.h"
#include "net/Requests.h"

#include <algorithm>

namespace {

constexpr std::size_t kChunkSize = 16384;

/// Neither frames nor the index have checksums, but a table's packed stream has one.
bool isIntact(const std::string& name, const std::string& content) {
    // A table that unpacks to nothing is refused, be it broken or empty.
    return !name.ends_with(".conf") || !engine::inflate(content.data(), content.size()).empty();
}

}  // namespace

void ResourceDownload::asyncDownloadStart(const Downloaded& downloaded) {
    m_downloaded = downloaded;
    m_isDownloading = true;
    m_data.clear();
    requestChunk();
}

void ResourceDownload::requestChunk() {
    const Json::Value body = JsonBuilder()
                                 .set("name", m_file.name)
                                 .set("start", static_cast<unsigned>(m_data.size()))
                                 .set("len", static_cast<unsigned>(kChunkSize))
                                 .set("cl_v", APPConfig::_instance.version)
                                 .build();
    GameNet::instance().request(Requests::kFetchResource, body, this, &ResourceDownload::onChunk, false);
}

void ResourceDownload::onChunk(NetResponse* reply) {
    if (!m_isDownloading) return;
    // The last piece is shorter: a file of 40000 bytes comes as 16384, 16384 and 7232. Any other
    // length counts as a failure.
    const std::size_t expected = std::min(kChunkSize, m_file.size - m_data.size());
    const bool isGood = reply->result == 0 && reply->text.size() == expected;
    if (isGood) {
        m_data += reply->text;
        if (m_data.size() < m_file.size) {
            requestChunk();
            return;
        }
    }
    // Cleared before the callback, which may start the download again.
    m_isDownloading = false;
    if (isGood && isIntact(m_file.name, m_data) && write()) {
        m_downloaded(this);
    } else {
        engine::Log::line("%s: the update failed (result %d, %zu bytes of %u)", m_file.name.c_str(),
                          reply->result, m_data.size(), m_file.size);
        EventUtil::postEvent(MyProtocal::kResUpdateFailed);
    }
}

bool ResourceDownload::write() const {
    const std::string path = FileUtil::getWritablePath() + m_file.name;
    // The folder part keeps its slash: "image/a.png" needs "image/" below the writable folder.
    return FileUtil::creatDirectory(path.substr(0, path.rfind('/') + 1)) &&
           FileUtil::writeStringToFile(path, m_data);
}
