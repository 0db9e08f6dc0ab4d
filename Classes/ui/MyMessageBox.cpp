/*
 * Shows one message or question at a time and announces its opening and closing as events. Both
 * public forms lead to `show`, which drops the request if a box is up and otherwise builds a new
 * one.
 */
#include "Classes/ui/MyMessageBox.h"

#include "Classes/ui/controls/MySliderRich.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"

namespace {

constexpr float kTextSize = 30;

// Weak: this alone does not keep a box alive, and it reads as null once the box is gone.
engine::WeakRef<MyMessageBox> g_box;

}  // namespace

MyMessageBox* MyMessageBox::getInstance() {
    if (!g_box) g_box = engine::make<MyMessageBox>();
    return g_box.get();
}

bool MyMessageBox::isShown() {
    return g_box && g_box->isPresented();
}

void MyMessageBox::showMessage(const std::string& title, const std::string& text, const BoxAnswer& answer,
                               void* value) {
    show({.title = title, .answer = answer}, text, value);
}

void MyMessageBox::showConfirm(const std::string& title, const std::string& text, const BoxAnswer& answer,
                               void* value, bool withSlider, int maxCount) {
    show({.title = title,
          .answer = answer,
          .withCancel = true,
          .withSlider = withSlider,
          .maxCount = maxCount},
         text, value);
}

void MyMessageBox::show(Question question, const std::string& text, void* value) {
    if (isShown()) return;
    g_box = engine::make<MyMessageBox>();
    g_box->m_value = value;
    question.content = MyLabel::create(text, kTextSize, false, g_box->getTextWidth());
    // No event is posted for a box that did not appear.
    if (!g_box->present(question)) return;
    EventUtil::postEvent(MyProtocal::Msg_DialogOpen);
    EventUtil::postEvent(MyProtocal::Msg_MsgBoxShow);
}

void* MyMessageBox::onPressed(int button) {
    // With a slider, OK answers with the chosen count; every other press gives back the caller's
    // value.
    return button == BoxAnswer::kOk && hasSlider() ? BoxAnswer::fromCount(getSlider()->getValue()) : m_value;
}

void MyMessageBox::hide() {
    // A second call posts no second closing event.
    if (!isPresented()) return;
    ConfirmBox::hide();
    EventUtil::postEvent(MyProtocal::Msg_DialogClose);
}
