#pragma once

#include "Classes/ui/Align.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/controls/RectTextButton.h"
#include "Classes/ui/Handler.h"
#include "Classes/ui/MyMenuItemGroup.h"
#include "Classes/ui/TouchHold.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/ui/WidgetLayout.h"
#include "engine/sprites/NineSlice.h"
#include "engine/sprites/Sprite.h"
#include "net/NetRequest.h"

#include <json/forwards.h>
#include <string>
#include <vector>

class MyNumber;

/// The base of panels, rows and dialogs: a layout of named widgets, and what a screen puts into them.
///
///     bool MinePage::init() {
///         MyWidgetLayer::init("mine_page");
///         setBackground("frame", image_ui_forge_showbaord);
///         m_stock = addLabel("stock", "", 24, Align::Left);
///         addTextButton("collect", "str_collect", {this, &MinePage::collect});
///         return true;
///     }
///     void MinePage::refresh() { m_stock->setString(std::to_string(player().getStock())); }
///
/// It takes a touch only when one of its touch groups wants it, and one finger at a time.
class MyWidgetLayer : public engine::Layer {
public:
    enum State { kNormal = 0, kFadeIn = 1, kFadeOut = 2, kFinished = 3 };

    MyWidgetLayer();
    [[nodiscard]] static MyWidgetLayer* create() { return engine::make<MyWidgetLayer>(); }
    /// Switches its touches on.
    bool init();
    /// The same with `setRootLayout`.
    bool init(const std::string& layout);

    // --- The layout ---
    /// Builds the stored layout and takes its size; a missing one is named in the log and is empty. Without
    /// `build` there are no widgets, only their records.
    void setRootLayout(const std::string& name, bool build = true);
    void setRootLayout(WidgetLayout* layout, bool atOrigin);
    /// Null before there is a layout.
    [[nodiscard]] WidgetLayout* getRootWidget() const { return m_root; }
    /// Never null: a missing widget is named in the log and gives a hidden, empty one.
    [[nodiscard]] WidgetLayout* widget(const std::string& name);
    /// For widgets that a layout may lack: null then.
    [[nodiscard]] WidgetLayout* findWidget(const std::string& name) const;
    /// Of a layout that was not built. Never null either.
    [[nodiscard]] const WidgetInfo* widgetInfo(const std::string& name);
    void setHeight(float height) { setContentSize({getContentSize().width, height}); }

    // --- Filling the widget of that name; each returns what it has added ---
    /// Any node, whatever its anchor.
    template <std::derived_from<engine::Node> T>
    T* put(const std::string& name, T* node, Align align = Align::Center, int z = 0) {
        UIHelper::addNodeTo(widget(name), node, align, z);
        if (node) node->setCascadeOpacity(true);
        return node;
    }
    /// One line. Whatever text it gets later, it stays aligned, and shrinks when the widget is too narrow.
    MyLabel* addLabel(const std::string& name, const std::string& text, float fontSize,
                      Align align = Align::Center);
    /// The same for a text that is wrapped at the widget's width, and shrinks when it is too high.
    MyLabel* addText(const std::string& name, const std::string& text, float fontSize,
                     Align align = Align::LeftTop);
    /// The same as `addLabel` in the font of numbers.
    MyNumber* addNumber(const std::string& name, float fontSize, Align align = Align::Center);
    /// Shrunk when it is larger than the widget.
    engine::Sprite* addPicture(const std::string& name, const ImageData& image, Align align = Align::Center);
    engine::NineSlice* setBackground(const std::string& name, const ImageData& image,
                                     const engine::Rect& capInsets = {});

    // --- Buttons, centred in their widget ---
    /// These take their own touches.
    template <std::derived_from<CCScaleButton> Button>
    Button* addButton(engine::Node* node, Button* button) {
        UIHelper::addNodeToCenter(node, button);
        if (button) button->setTouchEnabled(true);
        return button;
    }
    CCScaleButton* addButton(const std::string& name, const ImageData& image, Handler handler);
    RectTextButton* addTextButton(const std::string& name, const std::string& key, Handler handler,
                                  RectTextButton::ButtonType type = RectTextButton::kSmall);
    /// These get theirs from the layer's `MyMenuItemGroup`, also when a list hands them to the layer.
    CCScaleButton* createButton(engine::Node* node, const ImageData& image, Handler handler);
    /// Stays where it is.
    void addButtonToSelf(CCScaleButton* button);
    [[nodiscard]] MyMenuItemGroup* getMyMenuItemGroup() { return &m_menu; }

    // --- For as long as it is on stage ---
    /// Draws all that follows the player's data. Called each time that the layer comes to be seen, and while
    /// it is seen in every frame in which any data have changed, by whatever way (`DataChanges`). That waits
    /// while a finger is at work on the screen. It may close the layer.
    ///
    /// It keeps what the player has in hand: what is selected, how far he has scrolled, what he has typed.
    virtual void refresh() {}
    /// Hears an event of `MyProtocal`. Call it once, in `init`.
    void listen(std::string_view event, Handler handler);
    /// Sends a request and, with `wait`, makes the player wait. `onReply` hears of success, and `refresh`
    /// follows it; the reply is dropped here when the layer has left the stage by then, but the player's data
    /// get it all the same. Of everything else hears `NetRequest::onFailure`. The player has been told of it,
    /// unless the request is one that `NetMsgProcess.cpp` lists, or without `wait` and the line is away.
    template <class Screen>
    NetRequest request(int command, const Json::Value& body, void (Screen::*onReply)(NetResponse*),
                       bool wait = true) {
        return request(command, body, {static_cast<Screen*>(this), onReply}, wait);
    }
    NetRequest request(int command, const Json::Value& body,
                       const engine::Callback<void(NetResponse*)>& onReply, bool wait = true);
    /// No touch reaches anything in the game until `releaseTouches`, or until the layer leaves the stage.
    void holdTouches() { m_touchHold.hold(); }
    void releaseTouches() { m_touchHold.release(); }
    void onEnter() override;
    void onExit() override;

    // --- Coming and going: subclasses add their animations, and call these first ---
    virtual void toNormal();
    virtual void toFadeIn();
    virtual void toFadeOut();
    virtual void toFinish();
    [[nodiscard]] State getState() const { return m_state; }
    void setState(State state) { m_state = state; }

    // --- Touches ---
    void enableTouch(bool on);
    /// False while a message box is shown.
    [[nodiscard]] virtual bool canTouch() const { return UIHelper::canTouch(); }
    /// Whether a point of the world lies inside it.
    [[nodiscard]] bool hitTest(engine::Point point) const { return UIHelper::hitTest(point, this); }
    /// The group must live as long as the layer. It is asked after those before it.
    void addTouchGroup(TouchGroup* group) { m_touchGroups.push_back(group); }
    void sortTouchGroup();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

protected:
    /// For `UIHelper::getWidgetLayout`, when a subclass builds its tree itself.
    [[nodiscard]] LayoutMap* getLayoutMap() { return &m_widgets; }

private:
    static void refreshAll();
    void refreshWhenStale(bool isInHand);
    MyLabel* alignIn(WidgetLayout* box, MyLabel* label, Align align);

    WidgetLayout* m_root = nullptr;
    LayoutMap m_widgets;
    InfoMap m_infos;
    State m_state = kNormal;
    MyMenuItemGroup m_menu;
    std::vector<TouchGroup*> m_touchGroups{&m_menu};
    TouchGroup* m_claimant = nullptr;
    engine::Ref<engine::Touch> m_claimed;
    TouchHold m_touchHold;
    std::vector<engine::Ref<engine::Object>> m_listeners;
    unsigned m_knownChanges = 0;  // as of `DataChanges` at the last `refresh`; 0 while it is not seen
};
