/*
 * Extends the common item slot with a sold-out mask and a level lock, and picks the helper that
 * knows the ware's price and rules. createItemUIEx chooses that helper by the kind of the ware,
 * and showAvailability then asks it whether the player's level suffices. Skills alone can be sold
 * out, judged by the hero's own skills.
 */
#include "Classes/camp/ui/store/StoreItemUI.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/store/StoreSkillItemUIEx.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/ui/slots/ItemKind.h"
#include "Classes/ui/slots/PropItemUIEx.h"

namespace {

constexpr int kMaskZ = 9;  // below the focus frame

/// The store's materials have only a look id, and by that every prop is priced and bought.
using StoreMaterialItemUIEx = PropItemUIEx;

}  // namespace

bool StoreItemUI::init(MyItemUIGroupBase* group) {
    MyItemUI::init(group);
    m_soldOut = UIHelper::createNineSlice(image_ui_store_soldout_mask, getContentSize());
    // The mask is made once and hidden; showAvailability switches it from then on.
    m_soldOut->setVisible(false);
    UIHelper::addNodeToCenter(getRootWidget(), m_soldOut, kMaskZ);
    return true;
}

bool StoreItemUI::isSoldOut(const BattleItem& ware) {
    // A skill level of 0 already counts as learned; only a negative one leaves the skill for sale.
    return kindOf(ware) == ItemKind::Skill &&
           DataManager::SharedManager().getHeroData().getSkillLevel(ware.getID()) >= 0;
}

void StoreItemUI::showAvailability() {
    // An empty slot has no ware to ask about, so isEmpty is tested first here and for the mask,
    // and both are taken off.
    setLocked(!isEmpty() && !getUIEx()->achieveLevel(), false);
    m_soldOut->setVisible(!isEmpty() && isSoldOut(*getDataContext()));
}

MyItemUIEx* StoreItemUI::createItemUIEx() {
    switch (kindOf(*getDataContext())) {
        case ItemKind::Skill:
            return engine::make<StoreSkillItemUIEx>(this);
        case ItemKind::Prop:
        case ItemKind::Gift:
            return engine::make<StoreMaterialItemUIEx>(this);
        default:
            return MyItemUI::createItemUIEx();
    }
}
