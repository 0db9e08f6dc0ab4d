/*
 * Fits the general item actions of MyItemUIEx to equipment: quality colours, description, prices,
 * wearing rules and requests. getEquipment casts the item afresh at each call, and its null ends
 * framing, pricing and describing for other items. Putting on and taking off both name a place on
 * the hero through placeName, and both replies end in showNewOutfit. The quality frame is the only
 * thing this class keeps between calls: refreshData adds it and restore takes it away.
 */
#include "Classes/ui/slots/EquipItemUIEx.h"

#include "assets/catalogue.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/Prices.h"
#include "Classes/configs/QualityType.h"
#include "Classes/configs/SetBonusConfig.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/HeroEquipItem.h"
#include "Classes/data/LayoutInfo.h"
#include "Classes/ui/slots/ItemInfo.h"
#include "Classes/ui/slots/MyItemUIGroupBase.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "guidance/Tutorial.h"
#include "net/GameNet.h"

#include <algorithm>
#include <json/value.h>

namespace {

struct QualityLook {
    const QualityType* quality;
    const char* nameKey;
    engine::Color3B color;
    const ImageData* frame;
};
// Rows are matched by the address of the quality, not by its name. A quality without a row here
// gets the plain colour and neither a name nor a frame.
constexpr QualityLook kQualities[] = {
    {&QualityType::qt_general, "str_qt_general", {255, 255, 255}, &image_equip_quality_general},
    {&QualityType::qt_noble, "str_qt_noble", {0, 255, 114}, &image_equip_quality_noble},
    {&QualityType::qt_fabulous, "str_qt_fabulous", {122, 205, 255}, &image_equip_quality_fabulous},
    {&QualityType::qt_brilliant, "str_qt_brilliant", {255, 234, 0}, &image_equip_quality_brilliant},
};

constexpr engine::Color3B kTooHighColor{242, 31, 31};
constexpr engine::Color3B kWholeSuitColor{198, 182, 92};
constexpr int kEffects = 3;

/// Among the worn slots.
constexpr int kFirstOrnament = 0;
constexpr int kSecondOrnament = 3;

DataManager& player() {
    return DataManager::SharedManager();
}

const QualityLook* lookOf(const QualityType* quality) {
    const auto found = std::ranges::find(kQualities, quality, &QualityLook::quality);
    return found == std::end(kQualities) ? nullptr : found;
}

// Levels count from 0 in the data and from 1 for the player: an item of level 4 asks for level 5.
std::string neededLevelText(const BattleItem& item) {
    return UIHelper::getString(LOC_STR("str_necessary_level"), std::to_string(item.getLevel() + 1));
}

bool isLessonOfBuying() {
    return Tutorial::isAt({&TutorialCheckPoint::buy_weapon});
}

// The suit is looked up for the current hero's unit type, so without a hero, or for a piece of
// another hero's suit, the board gets no suit lines at all.
void describeSuit(ItemInfo& info, int group) {
    const HeroData& hero = player().getHeroData();
    GlobalType* wearer = hero.getHeroType() ? hero.getHeroType()->toUnitType() : nullptr;
    if (!wearer) return;
    const BattleConfigs& tables = *BattleConfigs::sharedConfigs();
    const BattleConfigs::Looks& suit = tables.getHeroSuitEquips(wearer, group);
    if (suit.empty()) return;  // another hero's

    const int worn = hero.getActiveCountInGroup(group);
    const std::string name = LOC_STR(HString::format("str_%s_set_%d", wearer->name, group));
    // With two of five pieces worn, the name is followed by (2/5).
    info.addLine(HString::format("\n%s(%d/%d)", name, worn, suit.size()));

    std::string pieces;
    for (const EquipLooksConfig* look : suit) {
        // A row with the id -1 names no item and is left out of the list.
        if (look->id == -1) continue;
        // The piece is looked for in its own slot; only a worn one gets the colour mark in front
        // of its name.
        if (hero.hasExistActiveEquip(look->id, look->slot)) pieces += "#0,255,144#";
        pieces += HString::format("    %s{ui_item_%d}", UIHelper::getItemName(look->id), look->id);
    }
    info.addRichText(pieces);

    std::string bonus = LOC_STR("str_setbonus_arr") + ":\n";
    for (const SetBonusConfig* step : tables.getSetBonusConfigs(wearer, group))
        bonus += step->ability.getAbilityInfo() + "\n";
    // The text lists the bonus of every step, reached or not. Its colour changes only when the
    // number worn equals the number of rows in the suit.
    info.addLine(bonus, worn == std::ssize(suit) ? kWholeSuitColor : ItemInfo::kPlainColor);
}

}  // namespace

// --- Qualities ---

engine::Color3B EquipItemUIEx::getQuailityColor(const QualityType* quality) {
    const QualityLook* look = lookOf(quality);
    return look ? look->color : ItemInfo::kPlainColor;
}

engine::Sprite* EquipItemUIEx::createQualityFrame(const QualityType* quality) {
    const QualityLook* look = lookOf(quality);
    return look ? UIHelper::createSprite(*look->frame) : nullptr;
}

void EquipItemUIEx::setEquipQualityInfo(const QualityType* quality, std::string* name, engine::Color3B* color,
                                        engine::Sprite* frame) {
    // Written even for an unknown quality, so that a reused label does not keep the colour of the
    // item before.
    if (color) *color = getQuailityColor(quality);
    const QualityLook* look = lookOf(quality);
    if (look && name) *name = LOC_STR(look->nameKey);
    if (look && frame) ResourceDataHelper::createSpirte(*look->frame, frame);
}

// --- Showing ---

const HeroEquipItem* EquipItemUIEx::getEquipment() const {
    return dynamic_cast<const HeroEquipItem*>(&getItem());
}

bool EquipItemUIEx::achieveLevel() const {
    return player().getLevel() >= getItem().getLevel();
}

void EquipItemUIEx::refreshData() {
    // The base goes first; the frame is an addition that needs a slot, real equipment and a known
    // quality.
    MyItemUIEx::refreshData();
    if (!getSlot() || !getEquipment()) return;
    engine::Sprite* frame = createQualityFrame(getEquipment()->getQualityType());
    if (!frame) return;
    WidgetLayout* root = getSlot()->getRootWidget();
    // Fitted by height alone: a root 95 high and a frame 160 high give a scale of 0.5, which
    // leaves 15 free in all.
    frame->setScale((root->getHeight() - 15) / frame->getContentSize().height);
    UIHelper::addNodeToCenter(root, frame);
    m_qualityFrame = frame;
}

void EquipItemUIEx::restore() {
    MyItemUIEx::restore();
    // The reference is weak, so it reads as null if the frame has already been destroyed with its
    // parent.
    if (m_qualityFrame) m_qualityFrame->removeFromParent();
}

void EquipItemUIEx::showInfo(engine::Node* parent, MyItemUIBoard*) {
    const HeroEquipItem* piece = getEquipment();
    // A look without a text of its own opens no description, not even one with level and effects.
    if (!piece || UIHelper::getItemString(piece->getLookID()).empty()) return;

    ItemInfo* info = ItemInfo::create();
    // Stands first, and only while the player's level is too low.
    if (!achieveLevel()) info->addLine(neededLevelText(*piece), kTooHighColor);
    if (const QualityLook* quality = lookOf(piece->getQualityType())) {
        info->addLine(HString::format("%s:%s", LOC_STR("str_equip_quality"), LOC_STR(quality->nameKey)),
                      quality->color);
    }
    for (int i = 0; i < kEffects; ++i) {
        // An effect without text is skipped, so it leaves no blank line.
        if (const std::string effect = piece->getEffectInfo(i); !effect.empty())
            info->addLine(effect, ItemInfo::kEffectColor);
    }
    info->addLine(UIHelper::getItemDescription(piece->getLookID()));
    const EquipLooksConfig* look = BattleConfigs::sharedConfigs()->getEquipLookConfig(piece->getLookID());
    if (look && look->group > 0) describeSuit(*info, look->group);
    info->formAllInfo(parent);
}

// --- Buying and selling ---

std::optional<Price> EquipItemUIEx::getBuyItemPrice() const {
    if (!getEquipment()) return {};
    return Price({ClassType::zeus.id, getEquipment()->getDataConfig().getZeus()});
}

// Buying is counted in zeus but selling in coin, and the sum is derived from the piece's own coin
// price, not from what was paid.
std::optional<Price> EquipItemUIEx::getSellItemPrice() const {
    if (!getEquipment()) return {};
    return Price({ClassType::coin.id, Prices::ofSoldEquipment(getEquipment()->getDataConfig().getCoin())});
}

void EquipItemUIEx::buyItem() {
    if (isLessonOfBuying()) {
        buyItemCallback(1, nullptr);  // it is free: nothing to ask
    } else {
        MyItemUIEx::buyItem();
    }
}

Json::Value EquipItemUIEx::packageBuyData(int, int) const {
    Json::Value body;
    body["id"] = getItem().getLookID();
    return body;
}

void EquipItemUIEx::buyItemNetCallback(NetResponse* reply) {
    MyItemUIEx::buyItemNetCallback(reply);
    // The tutorial hears of the reply last, after the base has dealt with it.
    if (isLessonOfBuying()) Tutorial::replied(true);
}

// --- Putting on and taking off ---

bool EquipItemUIEx::loadCheck() {
    // The level is checked first, so a player who fails both checks is told only of the level.
    if (!achieveLevel()) {
        ToastBox::show(neededLevelText(getItem()));
        return false;
    }
    // Ornaments have two places, so the same look could otherwise be worn twice.
    if (player().getHeroData().hasExistActiveEquip(getItem().getLookID(), &HeroItemUIType::el_decorate)) {
        ToastBox::show(LOC_STR("str_the_same_can_not_wear_jewelry"));
        return false;
    }
    return true;
}

std::string EquipItemUIEx::placeName(int wornIndex) const {
    const EquipLooksConfig* look = BattleConfigs::sharedConfigs()->getEquipLookConfig(getItem().getLookID());
    if (!look || !look->slot) return "";
    // The prefix is cut off: el_decorate becomes decorate, to which index 0 adds 1 and index 3
    // adds 2. Any other index leaves the bare name, as do the slots of which there is only one.
    const std::string name = look->slot->name.substr(std::string_view("el_").size());
    if (look->slot != &HeroItemUIType::el_decorate) return name;
    if (wornIndex == kFirstOrnament) return name + "1";
    return wornIndex == kSecondOrnament ? name + "2" : name;
}

Json::Value EquipItemUIEx::packageLoadData() const {
    Json::Value body;
    // Putting on names this very piece by getID, whereas buying names only its look by getLookID.
    body["id"] = getItem().getID();
    body["loc"] = placeName(findFreePlace());
    return body;
}

Json::Value EquipItemUIEx::packageUnloadData() const {
    Json::Value body;
    // Only the place is sent, without an id, so the index must be that of the worn slot.
    body["loc"] = placeName(getIndex());
    return body;
}

void EquipItemUIEx::loadCallback(NetResponse*) {
    showNewOutfit();
    Tutorial::replied(true);
}

void EquipItemUIEx::unloadCallback(NetResponse*) {
    showNewOutfit();
}

void EquipItemUIEx::showNewOutfit() {
    // The formation may be missing and is then skipped. The event goes out last, so its listeners
    // find the groups and the formation already updated.
    updateGroups();
    if (const auto& formation = player().getArmyData().getLayoutInfo()) formation->updateHeroInfo();
    EventUtil::postEvent(MyProtocal::Msg_UpdateHeroLook);
}
