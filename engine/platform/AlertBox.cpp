/*
 * Passes a question to the platform and brings the answer to the delegate through the main queue.
 */
#include "engine/platform/AlertBox.h"

#include "engine/base/MainQueue.h"
#include "engine/platform/Platform.h"

namespace engine {

bool AlertBox::init(std::string title, std::string text, std::string positive, std::string negative) {
    m_title = std::move(title);
    m_text = std::move(text);
    m_positive = std::move(positive);
    m_negative = std::move(negative);
    return true;
}

void AlertBox::open() {
    Platform::get().showAlertBox(*this);
}

void AlertBox::answer(int button) {
    // The reference keeps the box alive until then; the delegate is looked up late, so one set to
    // null meanwhile is not called.
    MainQueue::post([held = Ref(this), button] {
        if (held->m_delegate) held->m_delegate->alertBoxCallback(held, button);
    });
}

}  // namespace engine
