#pragma once

#include "engine/base/Object.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <string>

class CrusadeData;
struct NetResponse;

/// Knows when the fight against the world boss begins and ends, and counts down to it while the camp is
/// shown.
///
/// The server is asked again whenever a countdown is over. Main thread only.
class CrusadeManager : public engine::Object {
public:
    enum NetCallType {
        kPlain = 0,
        kOpen = 1,    ///< posts `Msg_OpenCrusade` when the answer is there
        kUpdate = 2,  ///< posts `Msg_UpdateCrusade`
    };
    enum State { kUnknown = 0, kBeforeStart = 1, kBeforeEnd = 2 };

    [[nodiscard]] static CrusadeManager& SharedManager();

    /// Asks the server; for players whose level is high enough. The first request also starts the countdowns.
    void requestSync(NetCallType type, bool wait);
    /// Forgets the player: the login board opens.
    void reset();

    /// The server has answered since the login.
    [[nodiscard]] bool getSyncFlag() const { return m_synced; }
    /// The last update is too old to show.
    [[nodiscard]] bool isNeedSync() const;
    /// Stays the same object through all updates until the player changes.
    [[nodiscard]] std::shared_ptr<CrusadeData> getCrusadeData() const { return m_data; }

    /// What the countdown runs to.
    [[nodiscard]] State getCrusadeState() const { return m_state; }
    /// A new second of the server's clock has begun, and the countdown has not yet moved.
    [[nodiscard]] bool isNextSecond() const;
    /// Its seconds, 0 to 59; -1 before the first countdown to the start or to the end.
    [[nodiscard]] int getStartS() const { return m_start.seconds; }
    [[nodiscard]] int getEndS() const { return m_end.seconds; }
    /// As "01:59:59".
    [[nodiscard]] std::string getStartTimeStr() const { return m_start.toString(); }
    [[nodiscard]] std::string getEndTimeStr() const { return m_end.toString(); }

    /// Whether the camp is on the screen; for tests that have none.
    std::function<bool()> isCampShown;

    void update(float seconds) override;

private:
    struct Countdown {
        int hours = 0;
        int minutes = 0;
        int seconds = -1;
        [[nodiscard]] std::string toString() const;
    };

    CrusadeManager();
    void countDown();
    void checkState(float);
    void crusadeNetCallBack(NetResponse* reply);
    void crusadeNetCallBackOpen(NetResponse* reply);
    void crusadeNetCallbackUpdate(NetResponse* reply);

    std::shared_ptr<CrusadeData> m_data;
    bool m_synced = false;
    State m_state = kUnknown;
    Countdown m_start;
    Countdown m_end;
    /// There was time left when it was last looked at.
    bool m_isRunning = false;
    float m_syncTimer = 0;
    std::int64_t m_lastSecond = 0;
    std::int64_t m_lastUpdate = 0;
};
