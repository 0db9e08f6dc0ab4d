/*
 * Ties the player's union to the server and to a file of its own. `setAlliaID()` empties
 * everything, loads the saved copy and schedules `update()`, which asks for news at intervals. A
 * good answer is merged into `m_data` and `m_cache` in one pass and then saved, so the two must be
 * changed together.
 */
#include "Classes/data/AlliaManager.h"

#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/DataChanges.h"
#include "Classes/data/DataManager.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/stage/Director.h"
#include "net/GameNet.h"
#include "net/Requests.h"

namespace {

/// Waits for the answer to one request: by then the player may be in another union.
class SyncReply : public engine::Object {
public:
    explicit SyncReply(int id) : m_id(id) {}
    void onReply(NetResponse* reply) { AlliaManager::SharedManager().syncData(m_id, *reply); }

private:
    // The union that the request was about, which need not be the present one.
    int m_id;
};

}  // namespace

AlliaManager& AlliaManager::SharedManager() {
    // Never destroyed: screens ask it until the very end.
    static auto* const manager = new AlliaManager;
    return *manager;
}

bool AlliaManager::setAlliaID(int id) {
    if (id == m_data.getID()) return false;
    const bool wasMember = m_data.getID() != 0;
    // Also when he joins: the answer that let him leave can have brought more about his last union.
    reset();
    // Comes after the reset, so listeners find the old union's data gone. A direct change from one
    // union to another posts it too.
    if (wasMember) EventUtil::postEvent(MyProtocal::Msg_AlliaKicked);
    if (id == 0) return false;
    // The id must be set before loading, because the file's name is made from it.
    m_data.setID(id);
    loadFromFile();
    engine::Director::shared().getScheduler().schedule(this, &AlliaManager::update, 0);
    return true;
}

void AlliaManager::loadFromFile() {
    m_file = PlayerFile(HString::format("alliadata_%u.json", m_data.getID()));
    m_cache = m_file.load(static_cast<unsigned>(DataManager::SharedManager().getUid()));
    m_data.fromJson(m_cache, nullptr);
    restoreSyncTime();
}

void AlliaManager::restoreSyncTime() const {
    // The time is kept as text. Without one it is 0, the same value that `reset()` sets.
    const HString time = JsonUtil::GetWithDefault<std::string>(m_cache, "time", "0");
    GameNet::instance().setAlliaSyncTime(time.to<long long>());
}

void AlliaManager::reset() {
    engine::Director::shared().getScheduler().unschedule(this, &AlliaManager::update);
    m_data = {};
    m_syncTimer = 0;
    m_file.reset();
    m_cache = Json::Value();
    GameNet::instance().setAlliaSyncTime(0);
    DataChanges::note();
}

void AlliaManager::update(float seconds) {
    m_data.getHelpsData().clearExpire();
    m_syncTimer += seconds;
    // The timer starts at 0 after a reset, so the first request from here waits a full interval.
    if (m_syncTimer > static_cast<float>(ParamsConfig::sync_internal)) requestSync();
}

void AlliaManager::requestSync() {
    // Set back on sending and not on the answer; otherwise every further update would send another
    // request while the answer is on its way.
    m_syncTimer = 0;
    const int id = m_data.getID();
    const auto reply = engine::Ref<SyncReply>::adopt(new SyncReply(id));
    GameNet::instance().request(
        Requests::kFetchUnion,
        JsonBuilder().set("aid", id).set("mmid", m_data.getMessagesData().getMaxMessageID()).build(),
        reply.get(), &SyncReply::onReply, false);
}

void AlliaManager::syncData(int id, const NetResponse& reply) {
    // The answer is about a union that he has left, so its data is dropped and the sync time is
    // put back to the one in the present cache. A failed answer for the right union changes
    // nothing here.
    if (id != m_data.getID()) {
        restoreSyncTime();
    } else if (reply.result == 0) {
        syncData(reply.json);
    }
}

void AlliaManager::syncData(const Json::Value& json) {
    // Passing the cache as the mirror marks this as news from the server; `loadFromFile()` passes
    // null for the same call.
    if (m_data.fromJson(json, &m_cache) > 0) EventUtil::postEvent(MyProtocal::kTipMsg);
    EventUtil::postEvent(MyProtocal::Msg_AlliaSync);
    DataChanges::note();
    m_file.saveCache(JsonUtil::toCompactText(m_cache));
}

void AlliaManager::onPushRecr(const Json::Value& push) {
    // Changes only the list in memory; the cache and the file are not touched.
    m_data.getHelpsData().onPushRecr(push);
    EventUtil::postEvent(MyProtocal::Msg_AlliaSync);
}
