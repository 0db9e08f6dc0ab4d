/*
 * Adds a column of tabs to a closable dialog and keeps their title keys in a list beside it.
 * addTab() extends both together, so a position in m_titles is also the index of a tab, which
 * openPage() relies on.
 */
#include "Classes/ui/TabbedDialog.h"

#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/utils/ViewUtil.h"

#include <algorithm>

namespace {

constexpr float kTabGap = 12;
constexpr engine::Point kBadgeInset{15, 15};

}  // namespace

bool TabbedDialog::init(const std::string& layout) {
    if (!CloseButtonDialog::init(layout)) return false;
    m_tab = put("myTab", MyPolymerizerTab::create(widget("myTab")->getContentSize()));
    return true;
}

void TabbedDialog::addTab(const ImageData& icon, const std::string& titleKey, engine::Node* page,
                          Handler opened) {
    put("backGrid", page)->setVisible(false);
    m_titles.push_back(titleKey);
    const auto open = [this, titleKey, opened = std::move(opened)] {
        setTitleByKey(titleKey);
        opened(this);
    };
    // The offset is worked out before the new tab counts: 0 for the first, -12 for the second, -24
    // for the third.
    m_tab->addTab(icon, open, page, {0, -kTabGap * static_cast<float>(m_tab->getTabBtns().size())});
}

bool TabbedDialog::openPage(const std::string& titleKey) {
    // If two tabs share a title, the first one is opened.
    const auto found = std::ranges::find(m_titles, titleKey);
    if (found == m_titles.end()) return false;
    m_tab->setActivatedIndex(static_cast<int>(found - m_titles.begin()));
    return true;
}

void TabbedDialog::setBadge(std::size_t index, int count) {
    TabButton* button = m_tab->getTabBtns().at(index);
    // The old badge goes first, so a count of 0 clears it and a new number does not lie over the
    // last.
    UIHelper::removeSubscrpit(button);
    if (count > 0)
        UIHelper::addSubscriptWithNum(button, count,
                                      pointInSize(button->getContentSize(), 1, 1) - kBadgeInset);
}
