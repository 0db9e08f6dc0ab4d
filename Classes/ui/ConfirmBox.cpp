/*
 * Asks a question, takes one answer and fits the box to what it holds. The widgets are built by
 * `init`; `present` fills them and hands over to `appearOn`, which keeps touches off for a moment
 * and adds the box to the scene. A press is stored with its value and answered in the next frame,
 * when the box has already left its parent, so the answer may call `presentAgain`. Each new
 * content goes through `resizeContent`, which remembers in `m_growth` how much height it has added
 * so far.
 */
#include "Classes/ui/ConfirmBox.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/MyScrollView.h"
#include "Classes/ui/controls/MySliderRich.h"
#include "Classes/ui/controls/RectButton.h"
#include "Classes/ui/SceneOrder.h"
#include "Classes/utils/ScreenLayout.h"
#include "engine/input/KeyDispatcher.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"

#include <algorithm>

namespace {

constexpr float kTitleSize = 30;
constexpr engine::Color3B kTitleColor{255, 214, 110};
constexpr float kScreenMargins = 40;
constexpr float kReadingSeconds = 0.3f;

/// Rich text is as wide as it may become, however short it is.
float filledWidth(const engine::Node& content) {
    // Looks for the rightmost edge of the children: if they end at 200 in a text 500 wide, the
    // result is 200. A content without children counts with its full width.
    float right = 0;
    for (const engine::Ref<engine::Node>& child : content.getChildren())
        right = std::max(right, child->getBoundingBox().maxX() * content.getScaleX());
    const float width = content.getBoundingBox().size.width;
    return right > 0 ? std::min(right, width) : width;
}

}  // namespace

bool ConfirmBox::init() {
    CloseButtonDialog::init();
    m_ok = addButton(widget("ok"), RectButton::createWithImage(image_ui_button_confirm));
    m_ok->setTarget([this] { press(BoxAnswer::kOk); });
    addButton(widget("cancel"), RectButton::createWithImage(image_ui_closebtn))->setTarget([this] {
        press(BoxAnswer::kCancel);
    });

    m_slider = put("count_adjust", MySliderRich::create("cost_slider"), Align::Bottom);
    m_slider->initContent(image_ui_plus, image_ui_minus, image_ui_slider_btn, image_ui_slider_side,
                          image_ui_slider_board, image_ui_slider, image_ui_slider_count);
    m_slider->setMinValue(1);
    m_scroll = MyScrollView::addTo(widget("text"));
    return true;
}

WidgetLayout* ConfirmBox::createRootWidget() {
    // An empty layout lets `init` run to its end, and `present` then refuses to show the box.
    WidgetLayout* root = UIHelper::getWidgetLayout("confirmbox", false, getLayoutMap());
    return root ? root : WidgetLayout::create();
}

bool ConfirmBox::present(const Question& question) {
    engine::Scene* scene = UIHelper::getScene();
    // Without its layout it would have no button, and nothing behind it could be touched again.
    if (!scene || !widget("ok")->isVisible()) return false;
    m_answer = question.answer;
    addText("titile", question.title, kTitleSize, Align::Center)->setColor(kTitleColor);

    // This has to come before `setContent`, which makes room for the slider only when it is
    // visible.
    m_slider->setVisible(question.withSlider);
    // The slider starts at 1, so a smaller maximum would turn its range round.
    m_slider->setMaxValue(std::max(question.maxCount, 1));
    m_slider->setValueChanged({this, &ConfirmBox::onSliderValueChanged});
    if (!question.withCancel) {
        widget("cancel")->setVisible(false);
        // OK alone goes to the middle of the panel: a button 160 wide in a panel of 400 lies at
        // 120.
        widget("ok")->setPositionX((widget("buttonPanel")->getWidth() - widget("ok")->getWidth()) / 2);
    }
    setContent(question.content);

    appearOn(*scene);
    return true;
}

void ConfirmBox::appearOn(engine::Scene& scene) {
    // From here on the keys no longer go to a text field behind the box.
    engine::Director::shared().getKeyDispatcher().setTextDelegate(nullptr);
    // Whatever the fingers are doing was meant for what he has seen until now.
    shield();
    // Whoever keeps touches off already, such as an icon that flies to its place, gives them back later.
    if (engine::Director::shared().getTouchDispatcher().isDelivering()) holdTouches();
    // `onRead` ends both the shield and the hold.
    scheduleOnce(&ConfirmBox::onRead, kReadingSeconds);
    setVisible(true);
    scene.addChild(this, SceneOrder::kMessageBox);
}

void ConfirmBox::presentAgain() {
    engine::Scene* scene = UIHelper::getScene();
    if (!scene || getParent()) return;
    // As long as an old answer is stored, `press` ignores every button.
    m_button.reset();
    appearOn(*scene);
}

bool ConfirmBox::hasSlider() const {
    return m_slider->isVisible();
}

void ConfirmBox::setContent(engine::Node* content) {
    auto* sheet = engine::make<engine::Node>();
    if (content) {
        // Leaving its parent could drop the last reference to the content, so one is held until
        // the sheet has it.
        const engine::Ref<engine::Node> held = content;
        content->removeFromParent();
        sheet->setContentSize({getTextWidth(), content->getBoundingBox().size.height});
        UIHelper::addNodeToLeftBottom(sheet, content);
        // Short text is centred by what it fills: 200 of 500 moves it 150 to the right. Text that
        // is too wide is not moved.
        content->setPositionX(content->getPositionX() +
                              std::max(getTextWidth() - filledWidth(*content), 0.0f) / 2);
    }
    m_scroll->setContainer(sheet);
    resizeContent(sheet->getContentSize().height);
    m_scroll->scrollToTop();
}

void ConfirmBox::resizeContent(float height) {
    const float slider = hasSlider() ? m_slider->getContentSize().height : 0;
    // The height without content and slider, however often the box has been resized: 300 with a
    // growth of 100 leaves 200.
    const float bare = getContentSize().height - m_growth;
    // What the text may take at most. On a screen 640 high, with 200 bare and a slider of 60, that
    // is 340; a content of 500 is cut to it and scrolls.
    const float room = static_cast<float>(UIHelper::getVisibleHeight()) - kScreenMargins - bare - slider;
    WidgetLayout* text = widget("text");
    text->setHeight(std::min(height, room));
    m_scroll->setViewSize(text->getContentSize());
    widget("count_adjust")->setPositionY(text->getPositionY() + text->getHeight());
    widget("count_adjust")->setHeight(slider);

    const float growth = text->getHeight() + slider;
    // Only the change is added: when the growth goes from 100 to 160, the panel gets 60 more.
    widget("content")->addHeight(growth - std::exchange(m_growth, growth));
    widget("titile")->setPositionY(widget("content")->getHeight());
    setHeight(bare + growth);
    getRootWidget()->setContentSize(getContentSize());
    getContentBg()->setContentSize(getContentSize());
    UIHelper::setNodeToCenter(this, getContentBg());
    ScreenLayout::putCenter(this, false);
}

void ConfirmBox::press(int button) {
    if (m_button) return;  // there is one answer
    m_button = button;
    // The value is fetched at the press, while the box is still shown, and kept for `answer`.
    m_value = onPressed(button);
    scheduleOnce(&ConfirmBox::answer, 0);
}

void ConfirmBox::answer(float) {
    // The box goes first, since `presentAgain` does nothing while it has a parent.
    hide();
    m_answer(*m_button, m_value);
}

void ConfirmBox::hide() {
    removeFromParent();
}

void ConfirmBox::onExit() {
    // `isPresented` asks for visibility too, so it turns false here even if the box still has a
    // parent. `appearOn` makes it visible again.
    setVisible(false);
    CloseButtonDialog::onExit();
}
