#pragma once

#include "Classes/camp/figures/CampUnit.h"
#include "Classes/ui/MyWidgetLayer.h"
#include "skeleton/AnimDelegate.h"

/// A soldier or a hero on a plate, 220 by 260. He stands, strikes now and then, and cheers when he is tapped.
///
///     put("figure", UnitShow::create())->setClassType(type);
class UnitShow : public MyWidgetLayer, public AnimDelegate {
public:
    [[nodiscard]] static UnitShow* create() { return engine::make<UnitShow>(); }
    bool init();

    /// A hero wears what the player's own wears. Null leaves the plate empty.
    void setClassType(ClassType* type);
    void setClassType(ClassType* type, const std::vector<int>& equipmentIds);
    /// Null while the plate is empty.
    [[nodiscard]] CampUnit* getUnit() const { return m_unit; }

    /// The board behind him, which is there at first.
    void setShowBack(bool show) { m_back->setVisible(show); }
    [[nodiscard]] bool getShowBack() const { return m_back->isVisible(); }

    void update(float seconds) override;
    void onOver(const std::string& state) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    engine::Ref<CampUnit> m_unit;
    engine::Node* m_back = nullptr;
};
