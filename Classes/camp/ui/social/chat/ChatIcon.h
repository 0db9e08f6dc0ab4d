#pragma once

#include "Classes/ui/MyWidgetLayer.h"

#include <cstdint>

/// The chat's button in the camp, with the beginning of the newest line that the player has not read.
class ChatIcon : public MyWidgetLayer {
public:
    [[nodiscard]] static ChatIcon* create() { return engine::make<ChatIcon>(); }
    bool init();
    void refresh() override;

    /// Cut to fit; empty when nothing is unread or the newest is no text, and `time` then stays as it is.
    [[nodiscard]] std::string getLatestAllyMsg(std::int64_t& time);
    [[nodiscard]] std::string getLatestFriendMsg(std::int64_t& time);

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    /// Without a text the banner goes, and leaves its touches to the camp.
    void setPreview(const std::string& text);
    [[nodiscard]] std::string toPreview(int type, const Json::Value& content);
    [[nodiscard]] bool isHit(const engine::Touch& touch);

    MyLabel* m_message = nullptr;
};
