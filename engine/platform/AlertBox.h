#pragma once

#include "engine/base/Object.h"

#include <string>

namespace engine {

class AlertBox;

/// Told what the player has answered.
class AlertBoxDelegate {
public:
    virtual ~AlertBoxDelegate() = default;
    /// 1 is the positive button.
    virtual void alertBoxCallback(AlertBox* box, int button) = 0;
};

/// A native question with two buttons. May be opened any number of times.
class AlertBox : public Object {
public:
    bool init(std::string title, std::string text, std::string positive, std::string negative);

    /// Not held: a delegate that goes first takes itself away with null.
    void setDelegate(AlertBoxDelegate* delegate) { m_delegate = delegate; }

    /// Returns at once; the answer comes in a later frame.
    void open();
    /// From the platform, on any thread: the player has pressed this button.
    void answer(int button);

    [[nodiscard]] const std::string& getTitle() const { return m_title; }
    [[nodiscard]] const std::string& getText() const { return m_text; }
    [[nodiscard]] const std::string& getPositive() const { return m_positive; }
    [[nodiscard]] const std::string& getNegative() const { return m_negative; }

private:
    std::string m_title;
    std::string m_text;
    std::string m_positive;
    std::string m_negative;
    AlertBoxDelegate* m_delegate = nullptr;
};

}  // namespace engine
