#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class EquipForgeMateroalList;
struct EquipLooksConfig;

/// One recipe: what it makes, what it takes, and what the result can do in each quality. It covers the list
/// of recipes, and offers to forge while the bag has all materials.
class EquipForgeShow : public MyWidgetLayer {
public:
    /// The recipe is a row of the tables, which stays.
    [[nodiscard]] static EquipForgeShow* create(const EquipLooksConfig& recipe) {
        return engine::make<EquipForgeShow>(recipe);
    }
    bool init(const EquipLooksConfig& recipe);
    void refresh() override;
    void toFadeIn() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

    [[nodiscard]] RectTextButton* getSureBtn() const { return m_sureBtn; }

private:
    void addResult();
    void addMaterials();
    void addQualities();
    void showOrigin(const std::pair<int, int>& material);

    void returnBtnCallback() { setVisible(false); }
    void sureBtnCallback();
    void sureCallback(int payKind, void*);
    void sureNetCallback(NetResponse* reply);
    void onNotForged(NetResponse* reply);

    const EquipLooksConfig* m_recipe = nullptr;
    MyLabel* m_level = nullptr;
    EquipForgeMateroalList* m_materials = nullptr;
    RectTextButton* m_sureBtn = nullptr;
};
