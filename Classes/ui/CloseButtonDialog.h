#pragma once

#include "Classes/ui/MyWidgetLayer.h"
#include "Classes/ui/SceneOrder.h"

/// The base of dialogs: a board with a close button that takes every touch for as long as it is there.
///
/// Its layout may have the widgets "titlePanel", "closeBtn" and "backGrid". `openDialog` shows one;
/// `toFadeOut` or `leaveNow` ends it. `Msg_DialogOpen` is followed by exactly one `Msg_DialogClose`, however
/// it leaves, unless the whole scene does.
class CloseButtonDialog : public MyWidgetLayer {
public:
    static constexpr int kTag = 10000;

    /// Builds the dialog, hidden and in the middle of the screen. False when there is no such layout.
    bool init(const std::string& layout, const std::string& titleKey = {});
    /// The same for those that override `createRootWidget`.
    bool init();

    /// Does nothing without a "titlePanel".
    void setTitleByKey(const std::string& key);
    /// Called with the dialog when it has left its parent, before `Msg_DialogClose`, in order of adding.
    void setFinishCallbcak(Handler handler) { m_onFinished.push_back(std::move(handler)); }

    /// The open dialog that lies in front of all others of the scene; null when there is none.
    [[nodiscard]] static CloseButtonDialog* getForemost();

    /// Adds it to the scene and fades it in.
    void open(int z = SceneOrder::kDialog);
    /// Ends it without the animation.
    void leaveNow() { toFinish(); }

    /// No touch reaches anything until `toNormal`, nor anything in it when a reply comes meanwhile.
    void toFadeIn() override;
    void toNormal() override;
    /// Nothing in it can be touched from now on. A second call does nothing.
    void toFadeOut() override;
    void toFinish() override;
    /// The opening animation has ended.
    virtual void toPrepareData() {}
    /// The close button was tapped.
    virtual void closeCallback(engine::Object* /*sender*/) { toFadeOut(); }

    /// Whether it has been faded in and has not finished.
    [[nodiscard]] bool getVisibility() const { return m_isOpen; }
    [[nodiscard]] CCScaleButton* getCloseBtn() const { return m_closeButton; }
    [[nodiscard]] engine::NineSlice* getContentBg() const { return m_contentBg; }
    void setContentBg(engine::NineSlice* background) { m_contentBg = background; }
    /// Null without a "backGrid".
    [[nodiscard]] engine::NineSlice* getBackGrid() const { return m_backGrid; }
    void setBackGrid(engine::NineSlice* grid) { m_backGrid = grid; }

    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

protected:
    /// The first child of the layout that `init` was given.
    virtual WidgetLayout* createRootWidget();
    /// Null for a dialog without one.
    virtual CCScaleButton* createCloseBtn();
    virtual void setContentBackground();

    /// Keeps touches from all that lies in the dialog, until `takeTouches`: buttons and lists take theirs
    /// ahead of it.
    void shield();
    /// Ends `shield` and `holdTouches`.
    void takeTouches();

private:
    void addCloseButton();
    void addTitle();
    void stopFading();
    [[nodiscard]] bool isSceneRunning() const;

    std::string m_layout;
    engine::Ref<engine::NineSlice> m_contentBg;
    engine::Ref<engine::NineSlice> m_backGrid;
    engine::Ref<CCScaleButton> m_closeButton;
    MyLabel* m_title = nullptr;
    engine::NineSlice* m_titleBg = nullptr;
    engine::WeakRef<engine::Node> m_shield;
    std::vector<Handler> m_onFinished;
    bool m_isOpen = false;
};

/// Makes a dialog, with these arguments for its `init`, and opens it. Null when it cannot be made.
template <std::derived_from<CloseButtonDialog> Dialog, class... Args>
Dialog* openDialog(Args&&... args) {
    Dialog* dialog = engine::make<Dialog>(std::forward<Args>(args)...);
    if (dialog) dialog->open();
    return dialog;
}
