/*
 * Fills a stored layout of named widgets and keeps what is shown in step with the player's data. A
 * layer enters a shared list when it comes on stage, and a hook that runs before drawing walks
 * that list and refreshes the layers that are seen and whose known change count is out of date.
 * Events and replies pass through small helper objects that check the stage first. A touch is
 * offered to the groups in order, and the one that takes it gets the rest of it. The layout must
 * be set before widgets are filled, or a name yields only a hidden spare.
 */
#include "Classes/ui/MyWidgetLayer.h"

#include "Classes/data/DataChanges.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/base/Log.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "net/GameNet.h"

#include <algorithm>

namespace {

/// Passes an event on while its layer is on stage. The layer holds it, and it listens until it goes.
class StageListener : public engine::Object {
public:
    // The layer holds this object in `m_listeners`, so the way back is a weak reference; a strong
    // one would keep both alive for good.
    bool init(engine::Node* layer, std::string_view event, Handler handler) {
        m_layer = layer;
        m_handler = std::move(handler);
        EventUtil::addListener(this, &StageListener::hear, event);
        return true;
    }

private:
    void hear(engine::Object* object) {
        // A strong reference for the length of the call, because the handler may remove the layer.
        const engine::Ref<engine::Node> layer = m_layer.get();
        if (!UIHelper::hasLeftStage(layer)) m_handler(object);
    }

    engine::WeakRef<engine::Node> m_layer;
    Handler m_handler;
};

/// The same for a good reply. The network client holds this in place of the layer.
class StageReply : public engine::Object {
public:
    bool init(const GameNet::Callback& callback) {
        m_callback = callback;
        return true;
    }
    void hear(NetResponse* reply) {
        if (reply->result == 0 && !UIHelper::hasLeftStage(m_callback.getTarget())) m_callback(reply);
    }

private:
    GameNet::Callback m_callback;
};

/// All that are on stage, each before those that lie in it; null where one has left.
std::vector<MyWidgetLayer*> g_onStage;

// Climbs through the parents and stops at the first hidden one. Only when all are visible does it
// run off the top to null, which gives true.
bool isSeen(const engine::Node* node) {
    while (node && node->isVisible())
        node = node->getParent();
    return !node;
}

// An anchor at x = 0 gives left, one at 1 gives right, and any other, such as 0.5, the centre.
engine::TextAlign toTextAlign(Align align) {
    const float share = toAnchor(align).x;
    if (share == 0) return engine::TextAlign::Left;
    return share == 1 ? engine::TextAlign::Right : engine::TextAlign::Center;
}

}  // namespace

MyWidgetLayer::MyWidgetLayer() {
    setCascadeOpacity(true);
    setTouchMode(TouchMode::OneByOne);
}

bool MyWidgetLayer::init() {
    enableTouch(true);
    return true;
}

bool MyWidgetLayer::init(const std::string& layout) {
    setRootLayout(layout);
    return init();
}

// --- The layout ---

void MyWidgetLayer::setRootLayout(const std::string& name, bool build) {
    if (build) {
        // Also enters the named widgets into `m_widgets`, where `widget` looks them up.
        WidgetLayout* layout = UIHelper::getWidgetLayout(name, false, &m_widgets);
        setRootLayout(layout ? layout : WidgetLayout::create(), true);
        return;
    }
    UIHelper::getWidgetInfo(name, false, m_infos);
    // `widgetInfo` adds an empty record when the name is missing, so the next line has one to work
    // on in either case.
    setContentSize(widgetInfo(name)->getContentSize());
    m_infos[name].setPosition({});
}

void MyWidgetLayer::setRootLayout(WidgetLayout* layout, bool atOrigin) {
    addChild(layout);
    if (!layout) return;
    m_root = layout;
    if (atOrigin) layout->setPosition({});
    setContentSize(layout->getContentSize());
}

WidgetLayout* MyWidgetLayer::findWidget(const std::string& name) const {
    const auto found = m_widgets.find(name);
    return found == m_widgets.end() ? nullptr : found->second.get();
}

WidgetLayout* MyWidgetLayer::widget(const std::string& name) {
    if (WidgetLayout* found = findWidget(name)) return found;
    const std::string path = (m_root ? m_root->getName() : "") + "/" + name;
    engine::Log::assertion("no such widget", __FILE__, path.c_str(), __LINE__);
    WidgetLayout* spare = WidgetLayout::create();
    spare->setVisible(false);
    // Entered under the missing name, so that later calls find the spare instead of logging again.
    m_widgets.emplace(name, spare);
    return spare;
}

const WidgetInfo* MyWidgetLayer::widgetInfo(const std::string& name) {
    if (!m_infos.contains(name)) engine::Log::assertion("no such widget", __FILE__, name.c_str(), __LINE__);
    // `[]` makes an empty record for a missing name, which is why the result is never null.
    return &m_infos[name];
}

// --- Filling widgets ---

MyLabel* MyWidgetLayer::alignIn(WidgetLayout* box, MyLabel* label, Align align) {
    // The same shares serve as the label's anchor and as its point in the box. With (0, 0.5) the
    // label's left middle sits on the box's left middle, and a longer text grows to the right.
    const engine::Point anchor = toAnchor(align);
    label->setAnchorPoint(anchor);
    label->setPosition(pointInSize(box->getContentSize(), anchor.x, anchor.y));
    box->addChild(label);
    return label;
}

MyLabel* MyWidgetLayer::addLabel(const std::string& name, const std::string& text, float fontSize,
                                 Align align) {
    WidgetLayout* box = widget(name);
    MyLabel* label = MyLabel::create(text, fontSize, false, MyLabel::kNoWrap, toTextAlign(align));
    label->setMaxWidth(box->getWidth());
    return alignIn(box, label, align);
}

MyLabel* MyWidgetLayer::addText(const std::string& name, const std::string& text, float fontSize,
                                Align align) {
    WidgetLayout* box = widget(name);
    MyLabel* label = MyLabel::create(text, fontSize, false, box->getWidth(), toTextAlign(align));
    // Wrapping already keeps to the width, so only the height needs a limit.
    label->setMaxHeight(box->getHeight());
    return alignIn(box, label, align);
}

MyNumber* MyWidgetLayer::addNumber(const std::string& name, float fontSize, Align align) {
    MyNumber* number = MyNumber::create("", fontSize);
    number->setMaxWidth(widget(name)->getWidth());
    // The number is still empty here; the anchor decides to which side later digits grow.
    number->setAnchorPoint(toAnchor(align));
    return put(name, number, align);
}

engine::Sprite* MyWidgetLayer::addPicture(const std::string& name, const ImageData& image, Align align) {
    engine::Sprite* picture = UIHelper::createSprite(image);
    UIHelper::shrinkToFit(picture, widget(name)->getContentSize());
    return put(name, picture, align);
}

engine::NineSlice* MyWidgetLayer::setBackground(const std::string& name, const ImageData& image,
                                                const engine::Rect& capInsets) {
    return UIHelper::setBackground(widget(name), image, capInsets);
}

// --- Buttons ---

CCScaleButton* MyWidgetLayer::addButton(const std::string& name, const ImageData& image, Handler handler) {
    return addButton(widget(name), CCScaleButton::create(image, std::move(handler)));
}

RectTextButton* MyWidgetLayer::addTextButton(const std::string& name, const std::string& key, Handler handler,
                                             RectTextButton::ButtonType type) {
    RectTextButton* button = RectTextButton::create(key, type);
    button->setTarget(std::move(handler));
    return addButton(widget(name), button);
}

// Leaves the button's own touches as they are and enters it in `m_menu`, which `ccTouchBegan` asks
// along with the other groups.
CCScaleButton* MyWidgetLayer::createButton(engine::Node* node, const ImageData& image, Handler handler) {
    CCScaleButton* button = CCScaleButton::create(image, std::move(handler));
    UIHelper::addNodeToCenter(node, button);
    m_menu.addMenuItem(button);
    return button;
}

void MyWidgetLayer::addButtonToSelf(CCScaleButton* button) {
    m_menu.addMenuItem(button);
    addChild(button);
}

// --- On stage ---

void MyWidgetLayer::listen(std::string_view event, Handler handler) {
    // Nothing here takes a listener out again, so a second call for the same event would run the
    // handler twice.
    m_listeners.emplace_back(engine::make<StageListener>(this, event, std::move(handler)));
}

NetRequest MyWidgetLayer::request(int command, const Json::Value& body, const GameNet::Callback& onReply,
                                  bool wait) {
    return GameNet::instance().send(command, body, {engine::make<StageReply>(onReply), &StageReply::hear},
                                    wait);
}

void MyWidgetLayer::onEnter() {
    // Comes before `Layer::onEnter`, which lets the children enter, so that a parent stands before
    // them in the list and is refreshed first.
    g_onStage.push_back(this);
    engine::Director::shared().setBeforeDrawing(&MyWidgetLayer::refreshAll);
    Layer::onEnter();
}

void MyWidgetLayer::onExit() {
    // Leaves a gap instead of erasing: `refreshAll` may be walking the list by index, and a shift
    // would make it skip a layer.
    std::ranges::replace(g_onStage, this, nullptr);
    releaseTouches();
    Layer::onExit();
}

void MyWidgetLayer::refreshAll() {
    const bool isInHand = engine::Director::shared().getTouchDispatcher().hasActiveFingers();
    // What one of them shows anew enters behind the others, and has its turn too.
    for (std::size_t i = 0; i < g_onStage.size(); ++i) {
        // Keeps the layer alive while its own `refresh` closes it.
        const engine::Ref<MyWidgetLayer> layer = g_onStage[i];
        if (layer) layer->refreshWhenStale(isInHand);
    }
    std::erase(g_onStage, nullptr);
}

void MyWidgetLayer::refreshWhenStale(bool isInHand) {
    const bool isLeaving = m_state == kFadeOut || m_state == kFinished;
    // Forgetting the count while hidden brings the layer up to date on its return, even if no data
    // changed meanwhile.
    if (!isSeen(this)) m_knownChanges = 0;
    if (isLeaving || !isSeen(this) || m_knownChanges == DataChanges::count()) return;
    // A finger holds back only a layer that has been refreshed since it came to be seen; with 0 it
    // goes ahead, as it may have nothing current to show.
    if (isInHand && m_knownChanges != 0) return;
    // Noted before `refresh`, so that a change made during it still counts as new in the next
    // frame. If 7 is noted and `refresh` raises the count to 8, the layer is refreshed once more.
    m_knownChanges = DataChanges::count();
    refresh();
}

// --- Coming and going ---

void MyWidgetLayer::toNormal() {
    m_state = kNormal;
    setVisible(true);
}

void MyWidgetLayer::toFadeIn() {
    m_state = kFadeIn;
    setVisible(true);
}

// Stays visible for the animation, but `refreshWhenStale` passes it over from here on.
void MyWidgetLayer::toFadeOut() {
    m_state = kFadeOut;
}

void MyWidgetLayer::toFinish() {
    m_state = kFinished;
    setVisible(false);
}

// --- Touches ---

void MyWidgetLayer::enableTouch(bool on) {
    if (on) setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(on);
}

void MyWidgetLayer::sortTouchGroup() {
    // Splits the groups instead of sorting them: those with a priority come first, and both parts
    // keep their order. If of four groups the second and fourth have one, the order becomes 2, 4,
    // 1, 3.
    std::ranges::stable_partition(m_touchGroups, &TouchGroup::getTouchPriority);
}

bool MyWidgetLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // Another finger is refused only while the claimed one is still down. A claim whose end never
    // arrived therefore doesn't block the layer.
    const bool isBusy = m_claimant && m_claimed != touch && m_claimed->isDown();
    if (!isVisible() || !canTouch() || isBusy) return false;
    m_claimant = nullptr;
    for (TouchGroup* group : m_touchGroups) {
        if (!group->ccTouchBegan(touch, event)) continue;
        m_claimant = group;
        // Outlasts the claim; whether there is one is told by `m_claimant` alone.
        m_claimed = touch;
        return true;
    }
    return false;
}

void MyWidgetLayer::ccTouchMoved(engine::Touch* touch, engine::Event* event) {
    if (m_claimant && m_claimed == touch) m_claimant->ccTouchMoved(touch, event);
}

void MyWidgetLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    // The claim is cleared before the group hears of the end, so that whatever it sets off finds
    // the layer free.
    if (m_claimant && m_claimed == touch) std::exchange(m_claimant, nullptr)->ccTouchEnded(touch, event);
}

void MyWidgetLayer::ccTouchCancelled(engine::Touch* touch, engine::Event* event) {
    if (m_claimant && m_claimed == touch) std::exchange(m_claimant, nullptr)->ccTouchCancelled(touch, event);
}
