/*
 * Gathers dialog events, box answers, payments and fallen-through touches into one comma-separated
 * string, in the order they arrive. Tests compare that string at once, and heard() empties it
 * while handing it over, so checks don't see older notes.
 */
#pragma once

#include "Classes/ui/BoxAnswer.h"
#include "Classes/ui/MyWidgetLayer.h"
#include "Classes/utils/MyProtocal.h"

#include <string>

/// Lies behind what is tested, and writes down all that reaches it.
class Probe : public MyWidgetLayer {
public:
    bool init() {
        listen(MyProtocal::Msg_DialogOpen, [this] { note("opened"); });
        listen(MyProtocal::Msg_DialogClose, [this] { note("closed"); });
        return MyWidgetLayer::init();
    }

    void note(const std::string& what) { m_heard += (m_heard.empty() ? "" : ", ") + what; }
    /// Since it was last asked.
    [[nodiscard]] std::string heard() { return std::exchange(m_heard, {}); }

    void answered(int button, void* value) { noteCall("answer", button, value); }
    void paid(int payKind, void* count) { noteCall("paid", payKind, count); }
    void cancelled(int, void*) { note("cancelled"); }
    bool ccTouchBegan(engine::Touch*, engine::Event*) override {
        note("touch");
        return true;
    }

private:
    // The pointer carries a count, which BoxAnswer unpacks: button 1 with count 2 is noted as
    // "answer 1 x2".
    void noteCall(const std::string& what, int number, void* count) {
        note(what + " " + std::to_string(number) + " x" + std::to_string(BoxAnswer::toCount(count)));
    }

    std::string m_heard;
};
