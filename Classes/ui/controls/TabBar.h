#pragma once

#include "Classes/ui/controls/TabButton.h"
#include "Classes/ui/Handler.h"
#include "engine/base/Delegate.h"
#include "engine/stage/Layer.h"

#include <vector>

/// What a dialog with tabs may want to say and hear. Not owned, see `engine::Delegate`.
class MyTabDelegate {
public:
    virtual ~MyTabDelegate() = default;
    /// False lets all fingers pass the tabs.
    virtual bool tabTouchedEnabled() { return true; }
    /// A tab has been opened; its own callback follows.
    virtual void onTabClick() {}
};

/// Tabs and their pages, of which one is shown: see `MyNewsBoyTab` and `MyPolymerizerTab`.
///
/// It holds the pages, which keep their own positions. None is open until `setActivatedIndex`.
class TabBar : public engine::Layer {
public:
    ~TabBar() override;
    bool init(engine::Size size);

    /// Opens a tab and calls back, also when it is open already. Ignores an index that there is not.
    void setActivatedIndex(int index);
    /// -1 until one has been opened.
    [[nodiscard]] int getActivatedIndex() const { return m_activated; }

    /// In the order of adding; for badges and the tutorial's finger.
    [[nodiscard]] std::vector<TabButton*> getTabBtns() const;
    [[nodiscard]] engine::Size getContentNodeSize() const { return m_pages->getContentSize(); }

    void setDelegate(MyTabDelegate* delegate) { m_delegate = delegate; }
    [[nodiscard]] MyTabDelegate* getDelegate() const { return m_delegate.get(); }
    /// Off, fingers pass the tabs. On at first.
    void setSwitchAble(bool able) { m_switchAble = able; }
    [[nodiscard]] bool getSwitchAble() const { return m_switchAble; }

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

protected:
    static constexpr int kPagesDepth = 2;

    /// The page may be null, or that of another tab. The handler gets the tab bar.
    void addButton(TabButton* button, int z, const Handler& opened, engine::Node* page);
    [[nodiscard]] int countTabs() const { return static_cast<int>(m_tabs.size()); }

    /// Takes the page of the tab that was open out of sight.
    virtual void closePage(engine::Node& page) = 0;
    /// Brings a page into sight; the base adds it unless it has a parent.
    virtual void openPage(engine::Node& page);

private:
    struct Tab {
        TabButton* button;
        Handler opened;
        engine::Ref<engine::Node> page;
    };

    std::vector<Tab> m_tabs;
    engine::Layer* m_pages = nullptr;
    engine::Delegate<MyTabDelegate> m_delegate;
    int m_activated = -1;
    bool m_switchAble = true;
};
