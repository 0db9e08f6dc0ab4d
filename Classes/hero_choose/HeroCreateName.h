#pragma once

#include "Classes/ui/controls/MyTextField.h"
#include "Classes/ui/MyWidgetLayer.h"

class HeroChooseLayer;

/// Asks for the hero's name. It takes every touch; one beside it closes it.
class HeroCreateName : public MyWidgetLayer, public engine::EditBoxDelegate {
public:
    [[nodiscard]] static HeroCreateName* create(HeroChooseLayer* layer) {
        return engine::make<HeroCreateName>(layer);
    }
    bool init(HeroChooseLayer* layer);

    bool ccTouchBegan(engine::Touch*, engine::Event*) override { return true; }
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void editBoxEditingDidBegin(engine::EditBox*) override { m_hint->setVisible(false); }
    void editBoxEditingDidEnd(engine::EditBox*) override { m_hint->setVisible(m_name->isEmpty()); }

private:
    void addNameField();
    /// Tells the player why not.
    [[nodiscard]] static bool checkName(const std::string& name);
    void submitName();

    HeroChooseLayer* m_layer = nullptr;
    MyTextField* m_name = nullptr;
    MyLabel* m_hint = nullptr;
};
