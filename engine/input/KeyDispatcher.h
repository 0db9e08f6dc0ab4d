#pragma once

#include "engine/base/Geometry.h"

#include <string>
#include <vector>

namespace engine {

/// Told of the device's back key, and of Escape.
class KeyDelegate {
public:
    virtual ~KeyDelegate() = default;
    virtual void keyBackClicked() = 0;
};

/// Takes what is typed on the keyboard it has opened.
class TextDelegate {
public:
    virtual ~TextDelegate() = default;
    virtual void textTyped(const std::string& text) = 0;
    virtual void backspaceTyped() = 0;
    virtual void returnTyped() = 0;
    /// A finger lands anywhere on the screen. All others hear of it afterwards.
    virtual void fingerLanded(Point place) = 0;
    /// The last finger has been lifted, and all others have heard of it.
    virtual void fingersLifted() = 0;
    /// The keyboard now belongs to another one, or to nobody.
    virtual void keyboardClosed() = 0;
};

/// Hands keys to those who want them. Delegates are not owned.
class KeyDispatcher {
public:
    /// For the life of the program.
    void add(KeyDelegate* delegate) { m_delegates.push_back(delegate); }

    /// Who gets typed text from now on; null closes the keyboard.
    void setTextDelegate(TextDelegate* delegate);
    [[nodiscard]] TextDelegate* getTextDelegate() const { return m_textDelegate; }

    /// Closes the keyboard when it is open; else tells every key delegate, in order of adding.
    void back();

private:
    std::vector<KeyDelegate*> m_delegates;
    TextDelegate* m_textDelegate = nullptr;
};

}  // namespace engine
