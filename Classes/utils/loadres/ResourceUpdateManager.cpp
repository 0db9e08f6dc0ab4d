/*
 * Asks the server what has changed since the current resource version and downloads the files it
 * names, one at a time. `checkCfgVersion` sends the question, `Check` hands the reply to
 * `checkCfgVersionCallback`, and from there `executeUpdate` and `resDownloadedCallback` call each
 * other until the list is used up. `loadingProcess` reads the same byte counters to move the bar
 * smoothly between two finished files.
 */
#include "Classes/utils/loadres/ResourceUpdateManager.h"

#include "Classes/configs/APPConfig.h"
#include "Classes/ui/WaitIndicator.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/loadres/ResourceDownload.h"
#include "Classes/utils/MyProtocal.h"
#include "net/GameNet.h"
#include "net/Requests.h"

#include <algorithm>

/// Waits for the reply to one question. Nobody hears of it when another has been asked since.
class ResourceUpdateManager::Check : public engine::Object {
public:
    void onReply(NetResponse* reply) {
        ResourceUpdateManager* manager = sharedManager();
        if (manager->m_check == this) manager->checkCfgVersionCallback(*reply);
    }
};

ResourceUpdateManager::ResourceUpdateManager() = default;
ResourceUpdateManager::~ResourceUpdateManager() = default;

ResourceUpdateManager* ResourceUpdateManager::sharedManager() {
    static ResourceUpdateManager only;
    return &only;
}

// `m_files` and `m_index` keep their old values here; `checkCfgVersionCallback` replaces both
// before `executeUpdate` reads them.
void ResourceUpdateManager::resetData() {
    if (m_download) m_download->cancel();
    m_download = nullptr;
    m_check = nullptr;
    m_state = kChecking;
    m_totalCost = m_doneCost = m_shownCost = m_elapsed = 0;
    // A first guess of the speed, used until a finished file lets `resDownloadedCallback` measure
    // it.
    m_speed = 1000;
}

void ResourceUpdateManager::checkCfgVersion() {
    resetData();
    if (!APPConfig::_instance.syncRes) {
        m_state = kDone;
        return;
    }
    WaitIndicator::s_delay = 0;
    m_check = engine::Ref<Check>::adopt(new Check);
    const Json::Value body = JsonBuilder()
                                 .set("v", UpdateResConfig::_instance.getCfgVersion())
                                 .set("cl_v", APPConfig::_instance.version)
                                 .build();
    GameNet::instance().request(Requests::kCheckResources, body, m_check.get(), &Check::onReply, false);
}

void ResourceUpdateManager::checkCfgVersionCallback(const NetResponse& reply) {
    // Success with an empty text means that there is nothing to fetch.
    if (reply.result == 0 && reply.text.empty()) {
        m_state = kDone;
        return;
    }
    // A failed request becomes a null value, which is no object, so it ends in the same event as
    // an index that cannot be read.
    const Json::Value index =
        reply.result == 0 ? UpdateResConfig::loadFromCompressedData(reply.text.data(), reply.text.size())
                          : Json::Value();
    if (!index.isObject()) {
        EventUtil::postEvent(MyProtocal::kResUpdateFailed);
        return;
    }
    UpdateResConfig::_instance.fromJson(index, true);
    m_files = UpdateResConfig::_instance.getUpdataResInfo();
    for (const UpdateResInfo& file : m_files)
        m_totalCost += static_cast<float>(file.cost);
    m_state = kDownloading;
    m_index = 0;
    executeUpdate();
}

void ResourceUpdateManager::executeUpdate() {
    if (m_index < m_files.size()) {
        m_download = engine::Ref<ResourceDownload>::adopt(new ResourceDownload(m_files[m_index]));
        m_download->asyncDownloadStart({this, &ResourceUpdateManager::resDownloadedCallback});
    } else {
        m_download = nullptr;
        m_state = kDone;
        // Reached only after the last file, or at once when the list is empty.
        UpdateResConfig::_instance.updateCfgVersion();
    }
}

void ResourceUpdateManager::resDownloadedCallback(ResourceDownload* download) {
    // What is needed from the download is read before `executeUpdate`, which replaces `m_download`
    // and so gives up the manager's reference.
    const UpdateResInfo& file = download->getResInfo();
    UpdateResConfig::_instance.setResVersion(file.name, file.version);
    m_doneCost += static_cast<float>(file.cost);
    m_shownCost = m_doneCost;
    // The average so far: 3000 bytes in 2 seconds give 1500. The time grows only in
    // `loadingProcess`, so it can still be 0 here.
    if (m_elapsed > 0) m_speed = m_doneCost / m_elapsed;
    ++m_index;
    executeUpdate();
}

float ResourceUpdateManager::loadingProcess(float seconds) {
    if (m_state == kDone) return 1;
    // Nothing is known about the sizes before the reply; this also keeps the division below from a
    // zero total.
    if (m_totalCost <= 0) return 0;
    m_elapsed += seconds;
    const float current = m_download ? static_cast<float>(m_download->getResInfo().cost) : 0;
    // The bar runs on at the estimated speed but waits at the end of the current file. With 2000
    // bytes done, a current file of 1000, 2900 shown and 1500 a second, 0.1 seconds would lead to
    // 3050, so it stops at 3000.
    m_shownCost = std::min(m_shownCost + seconds * m_speed, m_doneCost + current);
    return m_shownCost / m_totalCost;
}
