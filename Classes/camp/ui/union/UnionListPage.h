#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// The base of the union's pages that are one list. Their layouts have "list", and "empty" for the words that
/// stand there when it has no rows.
class UnionListPage : public MyWidgetLayer {
public:
    void refresh() override;

protected:
    /// For a page under a text tab, and for one that fills the dialog.
    void initUnderTab(const std::string& layout, const std::string& emptyKey);
    void initAsBoard(const std::string& layout, const std::string& emptyKey);

    /// Gives the list the union's data, and returns how many rows it has now.
    virtual unsigned updateData() = 0;

private:
    void init(const std::string& layout, const std::string& emptyKey);

    MyLabel* m_empty = nullptr;
};
