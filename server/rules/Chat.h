#pragma once

#include <string>

class Body;
class Dice;

/// What the player says to friends or to his union.
struct ChatLine {
    static constexpr int kText = 1;
    static constexpr int kReplay = 2;

    int kind = kText;
    std::string content{};  ///< of a replay: its JSON
};

/// "t" and "content" of a request.
[[nodiscard]] ChatLine readChatLine(const Body& body);
/// A neighbour's answer, in English.
[[nodiscard]] std::string answerTo(const ChatLine& line, Dice& dice);
