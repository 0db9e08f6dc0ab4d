#pragma once

#include "Classes/ui/controls/GridList.h"
#include "Classes/ui/MyWidgetLayer.h"

/// The base of the rows in the lists of worlds and of accounts: a name, with a tick when it is the current
/// one.
class ChoiceItem : public MyWidgetLayer {
public:
    static constexpr ListShape kShape{.layout = "server_item", .pitch = 1.2f};

    /// For the list.
    void setSelected(bool selected) { toChoice(selected); }
    void setPressed(bool pressed) { setScale(pressed ? 0.9f : 1); }

protected:
    bool init(float fontSize, Align align);
    void show(const std::string& name, bool isCurrent);

private:
    void toChoice(bool chosen) { m_chosenBack->setVisible(chosen); }

    engine::Node* m_chosenBack = nullptr;
    MyLabel* m_name = nullptr;
};
