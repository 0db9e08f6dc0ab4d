#pragma once

#include "engine/stage/Director.h"
#include "net/GameNet.h"

#include <map>
#include <vector>

/// Answers the requests of a game that has no connection.
class FakeServer {
public:
    FakeServer() {
        engine::Director::shared().frame(0);  // what earlier tests have asked for
        s_current = this;
        GameNet::instance().addRspFilter(answer);
    }
    ~FakeServer() { GameNet::instance().removeRspFilter(answer); }

    /// Lets frames of a second pass, and delivers what they have asked for. Returns the commands.
    std::vector<int> runFrames(int seconds) {
        for (int i = 0; i < seconds; ++i)
            engine::Director::shared().frame(1);
        engine::Director::shared().frame(0);
        return std::exchange(m_commands, {});
    }

    /// By command; all others fail.
    std::map<int, Json::Value> answers;

private:
    static void answer(NetResponse* response) {
        s_current->m_commands.push_back(response->command);
        const auto found = s_current->answers.find(response->command);
        if (found == s_current->answers.end()) return;
        response->result = 0;
        response->json = found->second;
    }

    static inline FakeServer* s_current = nullptr;
    std::vector<int> m_commands;
};
