#pragma once

#include "Classes/camp/AnimEffectManager.h"
#include "Classes/camp/buildings/CampBuilding.h"
#include "Classes/ui/MyWidgetLayer.h"

#include <memory>

class BasicData;
class CampChest;
class CampLayer;
class RenderUnitOut;
class UnitOutManager;

/// All that stands and walks in the camp, as "camp_layout" places it. What is lower on the screen is in
/// front.
///
/// It gets frames and touches from the camp layer. Whose camp it is never changes: while the scene leaves,
/// the player may be somebody else's guest already.
class CampForeground : public MyWidgetLayer {
public:
    CampForeground();
    ~CampForeground() override;
    [[nodiscard]] static CampForeground* create(CampLayer* camp) {
        return engine::make<CampForeground>(camp);
    }
    bool init(CampLayer* camp);
    void refresh() override;
    void onEnter() override;
    void update(float seconds) override;

    // --- Whose it is ---
    [[nodiscard]] const BasicData& getOwner() const;
    /// Null in the player's own camp.
    [[nodiscard]] VisitFriendData* getVisitedFriend() const { return m_friend.get(); }
    [[nodiscard]] bool getIsVisitFriend() const { return m_friend != nullptr; }
    /// The body of a request about that friend.
    [[nodiscard]] Json::Value addressFriend() const;

    // --- What is in it ---
    [[nodiscard]] CampLayer* getCampLayer() const { return m_camp; }
    /// Null for the landlady and the registrar, who are no buildings, and for an unknown type.
    [[nodiscard]] CampBuilding* getCampBuilding(CampBuilding::CampBuildingType type) const;
    /// All that can be tapped; where they overlap, the earlier one is.
    [[nodiscard]] const std::vector<CampBuilding*>& getTouchOrder() const { return m_touchOrder; }
    /// Null unless the friend has one for the player.
    [[nodiscard]] CampChest* getCampChest() const { return m_chest; }
    [[nodiscard]] UnitOutManager* getUnitOutManager() const { return m_figures; }
    [[nodiscard]] AnimEffectManager& getEffects() { return m_effects; }

    /// Where figures stroll, and what they are to go around there.
    [[nodiscard]] engine::Rect getWalkArea();
    void addBlock(const engine::Rect& rect);

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    template <class Building>
    CampBuilding* build(const std::string& name);
    void addBuildings();
    void addProps();
    void updateBuildingSubscript();
    void noticeFinishedWork();
    void showCheerGuide();
    void showOtherTips(engine::Object* sender);
    [[nodiscard]] CampBuilding* getTouchedBuilding(const engine::Touch* touch) const;

    CampLayer* m_camp = nullptr;
    std::shared_ptr<VisitFriendData> m_friend;
    std::vector<CampBuilding*> m_buildings;
    std::vector<CampBuilding*> m_touchOrder;
    std::vector<engine::Ref<AnimItem>> m_props;  // those that move
    engine::Ref<CampChest> m_chest;
    UnitOutManager* m_figures = nullptr;
    AnimEffectManager m_effects;
    int m_runningWorks = 0;  // in the last frame

    // What the finger came down on; a tap must end on the same.
    CampBuilding* m_pressedBuilding = nullptr;
    CampBuilding::TouchFlag m_pressedPart = CampBuilding::kMissed;
    engine::WeakRef<RenderUnitOut> m_pressedFigure;
};
