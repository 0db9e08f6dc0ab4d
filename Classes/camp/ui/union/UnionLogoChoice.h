#pragma once

#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/MyWidgetLayer.h"

class UnionCreateLayer;
class UnionSign;

/// One logo to choose.
class UnionLogo : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "union_logo";

    bool init();
    void setData(int logo);
    void setSelected(bool selected) { m_mark->setVisible(selected); }

private:
    UnionSign* m_sign = nullptr;
    engine::Node* m_mark = nullptr;
};

/// All logos side by side, the first one chosen at first.
class UnionLogoChoice : public ListOf<UnionLogo, int> {
public:
    /// As high as a logo's cell. It tells the page what the player chooses.
    [[nodiscard]] static UnionLogoChoice* create(float width, UnionCreateLayer* page);

private:
    void choose(const int& logo);

    UnionCreateLayer* m_page = nullptr;
};
