#pragma once

#include "Classes/ui/CloseButtonDialog.h"

class MyPolymerizerTab;

/// A dialog with tabs down its right edge, each with a title and a page. Its layout has "myTab", and
/// "backGrid" for the pages.
///
///     TabbedDialog::init("ui_depot.json");
///     m_props = addPage(image_tab_sprop, "str_props", PropPage::create());
///     getTab()->setActivatedIndex(0);
class TabbedDialog : public CloseButtonDialog {
public:
    bool init(const std::string& layout);
    [[nodiscard]] MyPolymerizerTab* getTab() const { return m_tab; }
    /// Opens the page with this title, wherever its tab stands. False when there is none.
    bool openPage(const std::string& titleKey);

protected:
    /// The page is on stage from now on, and hidden unless its tab is open. `opened` follows the new title.
    template <std::derived_from<engine::Node> Page>
    Page* addPage(const ImageData& icon, const std::string& titleKey, Page* page, Handler opened = {}) {
        addTab(icon, titleKey, page, std::move(opened));
        return page;
    }
    /// How much there is to do on a page; no badge for 0.
    void setBadge(std::size_t index, int count);

private:
    void addTab(const ImageData& icon, const std::string& titleKey, engine::Node* page, Handler opened);

    MyPolymerizerTab* m_tab = nullptr;
    std::vector<std::string> m_titles;  // keys, in the order of the tabs
};
