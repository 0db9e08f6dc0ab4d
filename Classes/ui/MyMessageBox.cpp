#include "Classes/ui/MyMessageBox.h"

#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/sprites/ColorLayer.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "engine/text/Label.h"

namespace {

constexpr int kAboveAll = 3000;
constexpr float kWidth = 560;
constexpr float kHeight = 300;
constexpr engine::Size kButtonSize{180, 64};

engine::WeakRef<MyMessageBox> g_box;

}  // namespace

MyMessageBox* MyMessageBox::getInstance() {
    if (!g_box) g_box = engine::make<MyMessageBox>();
    return g_box.get();
}

void MyMessageBox::showConfirm(const std::string& title, const std::string& text, const Answered& callback,
                               void* data) {
    engine::Scene* scene = engine::Director::shared().getRunningScene();
    if (!scene || isShown()) return;
    m_callback = callback;
    m_data = data;

    removeAllChildren();
    const engine::Point middle = pointInSize(getContentSize(), 0.5f, 0.5f);
    addChild(engine::make<engine::ColorLayer>(engine::Color4B{0, 0, 0, 120}));
    auto* board = engine::make<engine::ColorLayer>(engine::Color4B{58, 46, 38, 255}, kWidth, kHeight);
    board->setPosition(middle - engine::Point(kWidth, kHeight) * 0.5f);
    addChild(board);
    auto* titleLabel = engine::make<engine::Label>(title, "Arial", 30, kWidth - 40);
    titleLabel->setPosition(middle + engine::Point(0, 110));
    addChild(titleLabel);
    auto* textLabel = engine::make<engine::Label>(text, "Arial", 30, kWidth - 40);
    textLabel->setPosition(middle + engine::Point(0, 20));
    addChild(textLabel);
    addButton(LOC_STR("str_confirm"), middle.x - 120, &MyMessageBox::onOk);
    addButton("×", middle.x + 120, &MyMessageBox::onCancel);

    setTouchEnabled(true);
    scene->addChild(this, kAboveAll);
}

void MyMessageBox::addButton(const std::string& text, float x,
                             void (MyMessageBox::*chosen)(engine::MenuItem*)) {
    auto* button = engine::make<engine::MenuItem>(kButtonSize, engine::MenuItem::Chosen(this, chosen));
    button->setPosition({x, getContentSize().height / 2 - 100});
    button->addChild(engine::make<engine::ColorLayer>(engine::Color4B{150, 98, 44, 255}, kButtonSize.width,
                                                      kButtonSize.height));
    auto* label = engine::make<engine::Label>(text, "Arial", 28);
    label->setPosition({kButtonSize.width / 2, kButtonSize.height / 2});
    button->addChild(label);
    addChild(button);
}

void MyMessageBox::hide() {
    removeFromParent();
}

bool MyMessageBox::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    Menu::ccTouchBegan(touch, event);
    return true;
}

void MyMessageBox::answerLater(int button) {
    m_button = button;
    setTouchEnabled(false);  // there is one answer
    scheduleOnce(&MyMessageBox::answer, 0);
}

void MyMessageBox::answer(float) {
    hide();
    m_callback(m_button, m_data);
}
