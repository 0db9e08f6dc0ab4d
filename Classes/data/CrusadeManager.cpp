/*
 * Asks the server about the boss fight and counts down to its start or end while the camp is
 * shown. The scheduler drives update: until a reply has been taken it repeats the request at
 * intervals, after that it moves the countdown once a second. Replies go into m_data, from which
 * countDown reads the times, and a countdown that reaches 0 leads to the next request through
 * checkState.
 */
#include "Classes/data/CrusadeManager.h"

#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/CrusadeData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/utils/StringUtil.h"
#include "engine/stage/Director.h"
#include "net/GameNet.h"
#include "net/Requests.h"

#include <algorithm>

CrusadeManager& CrusadeManager::SharedManager() {
    // Never destroyed: screens ask it until the very end.
    static auto* const manager = new CrusadeManager;
    return *manager;
}

CrusadeManager::CrusadeManager()
    : isCampShown([] { return SceneManager::sharedManager().getCurrentSceneType() == SceneManager::kCamp; }),
      m_data(std::make_shared<CrusadeData>()) {}

void CrusadeManager::reset() {
    engine::Director::shared().getScheduler().unscheduleAll(this);
    // A new object instead of a cleared one: a screen that still holds the former data does not
    // see it change.
    m_data = std::make_shared<CrusadeData>();
    m_synced = false;
    m_state = kUnknown;
    m_start = {};
    m_end = {};
    m_isRunning = false;
    m_syncTimer = 0;
    m_lastSecond = 0;
    m_lastUpdate = 0;
}

void CrusadeManager::requestSync(NetCallType type, bool wait) {
    // Comes before the level check, so that update runs for a player below the level too and
    // repeats the request until he has reached it.
    engine::Director::shared().getScheduler().schedule(this, &CrusadeManager::update, 0);
    if (DataManager::SharedManager().getLevel() < ParamsConfig::wboss_start_lv) return;
    const auto callback = type == kOpen     ? &CrusadeManager::crusadeNetCallBackOpen
                          : type == kUpdate ? &CrusadeManager::crusadeNetCallbackUpdate
                                            : &CrusadeManager::crusadeNetCallBack;
    GameNet::instance().request(Requests::kDescribeBoss, Json::Value(), this, callback, wait);
}

void CrusadeManager::crusadeNetCallBack(NetResponse* reply) {
    // A failed reply leaves m_synced as it is; if none has succeeded yet, update goes on asking.
    if (reply->result != 0) return;
    m_synced = true;
    m_data->fromJson(reply->json);
}

void CrusadeManager::crusadeNetCallBackOpen(NetResponse* reply) {
    crusadeNetCallBack(reply);
    if (reply->result == 0) EventUtil::postEvent(MyProtocal::Msg_OpenCrusade);
}

void CrusadeManager::crusadeNetCallbackUpdate(NetResponse* reply) {
    // Set for a failed reply too, so isNeedSync waits its full interval after either.
    m_lastUpdate = GameNet::instance().serverTime();
    crusadeNetCallBack(reply);
    if (reply->result == 0) EventUtil::postEvent(MyProtocal::Msg_UpdateCrusade);
}

bool CrusadeManager::isNeedSync() const {
    return m_lastUpdate == 0 || GameNet::instance().serverTime() - m_lastUpdate > ParamsConfig::bossopen_sync;
}

bool CrusadeManager::isNextSecond() const {
    return GameNet::instance().serverTime() != m_lastSecond;
}

void CrusadeManager::update(float seconds) {
    if (!isCampShown()) return;
    if (!m_synced) {
        m_syncTimer += seconds;
        if (m_syncTimer <= static_cast<float>(ParamsConfig::sync_internal)) return;
        m_syncTimer = 0;
        requestSync(kPlain, false);
    } else if (isNextSecond()) {
        // Has to be set first: countDown takes it as the current time.
        m_lastSecond = GameNet::instance().serverTime();
        countDown();
    }
}

void CrusadeManager::countDown() {
    const auto end = m_data->getEndTime();
    const bool isOver = end != 0 && end < m_lastSecond;
    // A fight that was over before a countdown ran needs no last step. If one was running, the
    // pass goes on to set the clock to 0 and ask the server.
    if (isOver && !m_isRunning) return;
    const bool isBeforeStart = m_data->getState() == 0;
    m_state = isBeforeStart ? kBeforeStart : kBeforeEnd;
    auto left = (isBeforeStart ? m_data->getStartTime() : end) - m_lastSecond;
    if (isOver || left < 0) {
        if (!m_isRunning) return;
        left = 0;  // it ran out while nobody looked: the game was in the background
    }
    // Turns false with the last second, so later passes return above and the request goes out once
    // for each countdown.
    m_isRunning = left > 0;
    // 7325 seconds become 2 hours, 122 % 60 = 2 minutes and 5 seconds.
    const int rest = toInt(left);
    (isBeforeStart ? m_start : m_end) = {rest / 3600, rest / 60 % 60, rest % 60};
    if (left == 0)
        engine::Director::shared().getScheduler().schedule(this, &CrusadeManager::checkState, 0, 1, 1);
}

void CrusadeManager::checkState(float) {
    requestSync(kUpdate, false);
}

std::string CrusadeManager::Countdown::toString() const {
    // The -1 of a countdown that has not begun counts as 0 here.
    return StringUtil::toClock(hours * 3600 + minutes * 60 + std::max(seconds, 0));
}
