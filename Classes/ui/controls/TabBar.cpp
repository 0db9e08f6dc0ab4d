/*
 * Switches between tabs, each a button with a callback and perhaps a page. Opening one first
 * closes the page of the tab before, then lights the new button, puts its page on the shared
 * layer, and tells the delegate and last the callback. Touches take the same path as calls from
 * code, with a click sound added.
 */
#include "Classes/ui/controls/TabBar.h"

#include "assets/catalogue.h"
#include "Classes/utils/SoundManager.h"

TabBar::~TabBar() {
    // The others are children, and end with this node.
    for (const Tab& tab : m_tabs) {
        // A page that is closed has no parent to clean it up, so it is done here.
        if (tab.page && !tab.page->getParent()) tab.page->cleanup();
    }
}

bool TabBar::init(engine::Size size) {
    setContentSize(size);
    setCascadeOpacity(true);
    m_pages = engine::make<engine::Layer>();
    m_pages->setContentSize(size);
    m_pages->setCascadeOpacity(true);
    addChild(m_pages, kPagesDepth);
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    return true;
}

void TabBar::addButton(TabButton* button, int z, const Handler& opened, engine::Node* page) {
    m_tabs.push_back({button, opened, page});
    addChild(button, z);
}

std::vector<TabButton*> TabBar::getTabBtns() const {
    std::vector<TabButton*> buttons;
    for (const Tab& tab : m_tabs)
        buttons.push_back(tab.button);
    return buttons;
}

void TabBar::setActivatedIndex(int index) {
    if (index < 0 || index >= countTabs()) return;
    const engine::Ref<TabBar> held(this);  // whoever is told may close the dialog
    // Activating the open tab again closes nothing, but the delegate and the callback are still
    // told.
    if (m_activated >= 0 && m_activated != index) {
        const Tab& closed = m_tabs[static_cast<std::size_t>(m_activated)];
        closed.button->setActivated(false);
        if (closed.page && closed.page->getParent()) closePage(*closed.page);
    }
    // The index is set before anyone is told, so a callback that switches tabs again closes the
    // right one.
    m_activated = index;
    // This is a copy, because a callback that adds a tab may make the vector move its elements.
    const Tab tab = m_tabs[static_cast<std::size_t>(index)];
    tab.button->setActivated(true);
    if (tab.page) openPage(*tab.page);
    if (m_delegate) m_delegate->onTabClick();
    tab.opened(this);
}

void TabBar::openPage(engine::Node& page) {
    if (!page.getParent()) m_pages->addChild(&page);
}

bool TabBar::ccTouchBegan(engine::Touch* touch, engine::Event* /*event*/) {
    if ((m_delegate && !m_delegate->tabTouchedEnabled()) || !m_switchAble) return false;
    for (int index = 0; index < countTabs(); ++index) {
        if (!m_tabs[static_cast<std::size_t>(index)].button->hitTest(touch->getLocation())) continue;
        if (index != m_activated) {
            setActivatedIndex(index);
            // The bar itself is not used after the switch, since a callback may have let go of it.
            SoundManager::sharedManager()->playSoundEffect(sound_click);
        }
        // A touch on the open tab is taken as well, though nothing is switched.
        return true;
    }
    return false;
}
