#include "engine/base/MainQueue.h"
#include "net/GameNet.h"

#include <gtest/gtest.h>

namespace {

class Caller : public engine::Object {
public:
    void onReply(NetResponse* response) { results.push_back(response->result); }
    std::vector<int> results;
};

TEST(GameNet, AnswersWithNoConnectionBeforeTheStart) {
    auto caller = engine::Ref<Caller>::adopt(new Caller);
    EXPECT_EQ(GameNet::instance().request(303, Json::Value(), caller.get(), &Caller::onReply, false), -1);
    EXPECT_TRUE(caller->results.empty());
    engine::MainQueue::run();
    EXPECT_EQ(caller->results, std::vector<int>{NetResponse::kNoConnection});
}

}  // namespace
