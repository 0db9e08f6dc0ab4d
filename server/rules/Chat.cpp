/*
 * Reads a chat line from a request and answers it. A text must not be empty; a replay must be a
 * JSON object and is kept as its text, so content is a string either way.
 */
#include "server/rules/Chat.h"

#include "server/Body.h"
#include "server/Dice.h"

#include <array>

namespace {

constexpr std::size_t kLongestText = 1000;

constexpr std::array kAnswers{"Good to hear from you!", "Come and see my camp some time.",
                              "Keep your gate guarded."};

}  // namespace

ChatLine readChatLine(const Body& body) {
    if (body.number("t", ChatLine::kText, ChatLine::kReplay) == ChatLine::kText) {
        const std::string text = body.text("content", kLongestText);
        require(!text.empty());
        return {.content = text};
    }
    const auto replay = body.get<Json::Value>("content");
    require(replay.isObject());
    return {.kind = ChatLine::kReplay, .content = toFrameText(replay)};
}

std::string answerTo(const ChatLine& line, Dice& dice) {
    // A replay gets a fixed answer, without a roll.
    return line.kind == ChatLine::kReplay ? "What a fight!" : dice.pick(kAnswers);
}
