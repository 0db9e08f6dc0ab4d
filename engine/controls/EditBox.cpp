/*
 * Lets the user edit a text in a box with backgrounds, a placeholder and a cursor. The box is
 * editing exactly while it is the key dispatcher's text delegate; it keeps no flag of its own for
 * that. `beginEditing` takes this role, typed keys go through `changeText`, and `keyboardClosed`
 * tells the listener of the end. `refresh` derives the whole look from text, state and size. A
 * listener may close the screen during a call, so it is told last.
 */
#include "engine/controls/EditBox.h"

#include "engine/draw/Renderer.h"
#include "engine/stage/Director.h"

#include <algorithm>

namespace engine {
namespace {

constexpr float kPadding = 5;  // units between the box's sides and the text
constexpr float kCursorWidth = 2;
constexpr float kFontSize = 20;

// Counts whole characters, which may take more than one byte, for the length limit and the mask.
int countCharacters(const std::string& text) {
    int count = 0;
    for (std::size_t at = 0; at < text.size(); ++count)
        nextCharacter(text, at);
    return count;
}

KeyDispatcher& keys() {
    return Director::shared().getKeyDispatcher();
}

}  // namespace

void EditBoxView::openKeyboard() {
    m_box.beginEditing();
}

const std::string& EditBoxView::getText() const {
    return m_box.getText();
}

EditBox::~EditBox() {
    // Cleared first, so that closing the keyboard cannot call back to the delegate.
    m_delegate = nullptr;
    if (isEditing()) keys().setTextDelegate(nullptr);
}

bool EditBox::init(Size size, NineSlice* normal, NineSlice* highlighted, NineSlice* disabled) {
    m_normal = normal;
    m_highlighted = highlighted;
    m_disabled = disabled;
    for (NineSlice* background : {normal, highlighted, disabled}) {
        if (background) addChild(background, -1);
    }
    m_label = make<Label>("", "Arial", kFontSize);
    m_placeholderLabel = make<Label>("", "Arial", kFontSize);
    m_cursor = make<ColorLayer>(Color4B(), kCursorWidth, kFontSize);
    for (Label* label : {m_label.get(), m_placeholderLabel.get()}) {
        label->setAnchorPoint({0, 0.5f});
        addChild(label);
    }
    addChild(m_cursor);
    setAnchorCounted(true);
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    // Comes after the labels and the cursor are made, because its `refresh` uses them all.
    setContentSize(size);
    return true;
}

// --- Looks ---

void EditBox::setContentSize(Size size) {
    Layer::setContentSize(size);
    if (m_label) refresh();
}

void EditBox::setFont(const std::string& font, float size) {
    // This empties the label; `refresh` fills it again, masked if need be.
    m_label->init("", font, size);
    m_cursor->setContentSize({kCursorWidth, size});
    refresh();
}

void EditBox::setPlaceholderFont(const std::string& font, float size) {
    m_placeholderLabel->init(m_placeholder, font, size);
}

void EditBox::setFontColor(Color3B color) {
    m_label->setColor(color);
    m_cursor->setColor(color);
}

void EditBox::setPlaceholderFontColor(Color3B color) {
    m_placeholderLabel->setColor(color);
}

// Neither cut to the maximum length nor told to the delegate, which may therefore call it from
// `editBoxTextChanged`.
void EditBox::setText(const std::string& text) {
    m_text = text;
    refresh();
}

void EditBox::setPlaceholder(const std::string& placeholder) {
    m_placeholder = placeholder;
    m_placeholderLabel->setString(placeholder);
}

void EditBox::setInputFlag(InputFlag flag) {
    m_masked = flag == InputFlag::Password;
    refresh();
}

void EditBox::setEnabled(bool enabled) {
    m_enabled = enabled;
    refresh();
}

void EditBox::refresh() {
    const Size size = getContentSize();
    const bool editing = isEditing();
    // Disabled goes before highlighted; a look that was not given falls through to the next, at
    // last to the normal one.
    const NineSlice* shown = !m_enabled && m_disabled   ? m_disabled.get()
                             : editing && m_highlighted ? m_highlighted.get()
                                                        : m_normal.get();
    for (const Ref<NineSlice>& background : {m_normal, m_highlighted, m_disabled}) {
        if (!background) continue;
        background->setContentSize(size);
        background->setPosition({size.width / 2, size.height / 2});
        background->setVisible(background == shown);
    }
    m_label->setString(m_masked ? std::string(countCharacters(m_text), '*') : m_text);
    m_placeholderLabel->setVisible(m_text.empty() && !editing);
    m_cursor->setVisible(editing);

    // While typing, the end of a long text is seen, else its beginning.
    const float width = m_label->getContentSize().width;
    const float room = size.width - 2 * kPadding - kCursorWidth;
    // In a box 200 wide the room is 188. While editing, a text of 250 starts at 5 - 62 = -57, so
    // the cursor stands at 193 and ends at 195, just inside the padding.
    const float left = kPadding + (editing ? std::min(0.0f, room - width) : 0);
    m_label->setPosition({left, size.height / 2});
    m_placeholderLabel->setPosition({kPadding, size.height / 2});
    m_cursor->setPosition({left + width, (size.height - m_cursor->getContentSize().height) / 2});
}

void EditBox::visit(Renderer& renderer) {
    if (!isVisible()) return;
    // The renderer does not have this node's own transform yet, so it is joined here. A turned box
    // clips to the upright box around it.
    renderer.pushClip(
        Affine::concat(nodeToParent(), renderer.getTransform()).apply(Rect({}, getContentSize())));
    Layer::visit(renderer);
    renderer.popClip();
}

// --- Editing ---

bool EditBox::isEditing() const {
    return keys().getTextDelegate() == this;
}

void EditBox::beginEditing() {
    m_isLeaving = false;  // what lies around the box may open it too
    if (!m_enabled || !isRunning() || isEditing()) return;
    // Comes before `refresh`, which learns from the dispatcher whether the box is editing.
    keys().setTextDelegate(this);
    schedule(&EditBox::watchSight);  // an ancestor that is hidden tells nobody
    refresh();
    if (m_delegate) m_delegate->editBoxEditingDidBegin(this);
}

// True means that the keyboard has been closed and the caller must drop its key. Typing asks too,
// since a key may arrive before the next `watchSight`.
bool EditBox::closeIfHidden() {
    for (const Node* node = this; node; node = node->getParent()) {
        if (node->isVisible()) continue;
        keys().setTextDelegate(nullptr);
        return true;
    }
    return false;
}

void EditBox::watchSight(float /*seconds*/) {
    closeIfHidden();
}

void EditBox::keyboardClosed() {
    unschedule(&EditBox::watchSight);
    refresh();
    if (m_delegate) m_delegate->editBoxEditingDidEnd(this);
}

void EditBox::onExit() {
    // Without a word: whoever listens is leaving as well.
    const Delegate<EditBoxDelegate> delegate = std::exchange(m_delegate, nullptr);
    if (isEditing()) keys().setTextDelegate(nullptr);
    // Put back, so that the box still has its listener when it is shown again.
    m_delegate = delegate;
    Layer::onExit();
}

void EditBox::changeText(const std::string& text) {
    m_text = text;
    refresh();
    // Not the box's own text, which the delegate may set anew.
    if (m_delegate) m_delegate->editBoxTextChanged(this, text);
}

void EditBox::textTyped(const std::string& text) {
    if (closeIfHidden()) return;
    std::size_t fits = text.size();
    if (m_maxLength > 0) {
        // With a limit of 10 and 8 characters held, the room is 2, and `fits` ends as the byte
        // offset behind the second typed character. A text that is already too long leaves no
        // room, so nothing changes and nobody is told. A limit of 0 means none.
        int room = m_maxLength - countCharacters(m_text);
        for (fits = 0; fits < text.size() && room > 0; --room)
            nextCharacter(text, fits);
    }
    if (fits > 0) changeText(m_text + text.substr(0, fits));
}

void EditBox::backspaceTyped() {
    if (closeIfHidden() || m_text.empty()) return;
    // The walk goes from the front and remembers where the last character began: for "abc" that is
    // 2, which leaves "ab".
    std::size_t last = 0;
    for (std::size_t at = 0; at < m_text.size();) {
        last = at;
        nextCharacter(m_text, at);
    }
    changeText(m_text.substr(0, last));
}

void EditBox::returnTyped() {
    if (closeIfHidden()) return;
    // Keeps the box alive until both calls to the delegate are over.
    const Ref<EditBox> held(this);
    keys().setTextDelegate(nullptr);
    // Told of the end, the delegate may have closed the screen, itself included.
    if (m_delegate && isRunning()) m_delegate->editBoxReturn(this);
}

// Only notes where the finger is; the keyboard closes in `fingersLifted`, unless `beginEditing`
// clears the mark in between. A later finger overrules an earlier one.
void EditBox::fingerLanded(Point place) {
    m_isLeaving = !Rect({}, getContentSize()).contains(convertToNodeSpace(place));
}

void EditBox::fingersLifted() {
    if (m_isLeaving) keys().setTextDelegate(nullptr);
}

bool EditBox::ccTouchBegan(Touch* touch, Event* /*event*/) {
    return m_enabled && isVisible() &&
           Rect({}, getContentSize()).contains(convertToNodeSpace(touch->getLocation()));
}

void EditBox::ccTouchEnded(Touch* touch, Event* /*event*/) {
    // A finger that slid off the box before it was lifted does not open the keyboard.
    if (Rect({}, getContentSize()).contains(convertToNodeSpace(touch->getLocation()))) beginEditing();
}

}  // namespace engine
