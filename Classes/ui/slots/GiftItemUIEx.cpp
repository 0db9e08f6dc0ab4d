/*
 * Describes a gift pack by its coloured name and the rewards in it, collecting the lines before
 * they are formed on the parent.
 */
#include "Classes/ui/slots/GiftItemUIEx.h"

#include "Classes/data/HeroGiftItem.h"
#include "Classes/ui/slots/ItemInfo.h"

namespace {

constexpr engine::Color3B kNameColor{255, 234, 0};

}  // namespace

void GiftItemUIEx::showInfo(engine::Node* parent, MyItemUIBoard*) {
    const auto* gift = dynamic_cast<const HeroGiftItem*>(&getItem());
    // An item of another class shows nothing.
    if (!gift) return;
    ItemInfo* info = ItemInfo::create();
    info->addLine(gift->getName(), kNameColor, 24);
    info->addRewards(gift->getContents());
    info->formAllInfo(parent);
}
