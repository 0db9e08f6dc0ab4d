/*
 * Hands the events gathered since the last frame to the touch and key dispatchers in order of
 * arrival. The text delegate is looked up anew for each event, so a handler's change to it counts
 * for the next one.
 */
#include "engine/input/InputQueue.h"

#include "engine/input/KeyDispatcher.h"
#include "engine/input/TouchDispatcher.h"

#include <utility>

namespace engine {

void InputQueue::deliver(TouchDispatcher& touches, KeyDispatcher& keys) {
    if (m_events.empty()) return;
    // What comes in meanwhile belongs to the next frame.
    const std::vector<Input> events = std::exchange(m_events, {});
    for (std::size_t i = 0; i < events.size(); ++i) {
        const Input& event = events[i];
        TextDelegate* writer = keys.getTextDelegate();
        // Typing needs an open keyboard and touch delivery switched on; otherwise the text is
        // dropped.
        const bool canType = writer && touches.isDelivering();
        switch (event.kind) {
            case Kind::Down:
                if (writer) writer->fingerLanded(event.place);
                touches.fingerDown(event.finger, event.place);
                break;
            case Kind::Move:
                touches.fingerMoved(event.finger, event.place);
                // Only the last of a run of moves delivers: for Move, Move, Up both places are
                // noted, then told once, before the Up.
                if (i + 1 == events.size() || events[i + 1].kind != Kind::Move) touches.deliverMoves();
                break;
            case Kind::Up:
                touches.fingerUp(event.finger, event.place);
                writer = keys.getTextDelegate();  // the finger may have opened another
                if (writer && !touches.hasFingers()) writer->fingersLifted();
                break;
            case Kind::Back:
                keys.back();
                break;
            case Kind::Text:
                if (canType) writer->textTyped(event.text);
                break;
            case Kind::Backspace:
                if (canType) writer->backspaceTyped();
                break;
            case Kind::Return:
                if (canType) writer->returnTyped();
                break;
        }
    }
}

}  // namespace engine
