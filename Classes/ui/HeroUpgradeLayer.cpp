/*
 * Works out what the player's level has unlocked and lays it out as a column as high as its
 * contents. init sets up the fixed parts once; onShow can be repeated, each time refilling stats,
 * building boxes and icons, then hiding what has no content and stacking the rest. m_icons links
 * each frame on the board to its item id, from which itemAt answers taps. Levels count from 0
 * here, so the texts add 1.
 */
#include "Classes/ui/HeroUpgradeLayer.h"

#include "assets/catalogue.h"
#include "Classes/configs/BarrackConfig.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/DepotConfig.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/MineConfig.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/configs/StoreConfig.h"
#include "Classes/configs/WallConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/LevelUI.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/render/ResourceDataHelper.h"

#include <ranges>

namespace {

struct Stat {
    const char* iconWidget;
    const ImageData* icon;
    const char* valueWidget;
    int ClassLevelConfig::*value;
};
// Indexed together with m_gains, so both must keep the same length and order.
constexpr Stat kStats[] = {
    {"hero_attack", &image_ui_small_ap, "attack_v", &ClassLevelConfig::ap},
    {"hero_defence", &image_ui_small_dp, "defence_v", &ClassLevelConfig::dp},
    {"hero_hp", &image_ui_small_hp, "hp_v", &ClassLevelConfig::hp},
    {"hero_mp", &image_ui_small_mp, "mp_v", &ClassLevelConfig::mp},
};

/// From the top.
constexpr const char* kParts[] = {"hero_label",      "hero_update_infor", "camp_label", "building_board1",
                                  "building_board2", "unlock_board",      "tips"};
constexpr float kPartGap = 4;

// Named build0 to build5, one more than the five buildings that buildingInfo may place.
constexpr int kBuildingBoxes = 6;

constexpr int kIconsPerRow = 5;
constexpr float kIconRowHeight = 102;
constexpr int kCommonSpells = -1;

DataManager& player() {
    return DataManager::SharedManager();
}

std::string buildingBox(int index) {
    return "build" + std::to_string(index);
}

std::vector<int> newEquipment(int level) {
    std::vector<int> looks;
    const ClassType* hero = player().getHeroType();
    if (!hero) return looks;
    for (const EquipLooksConfig* look :
         BattleConfigs::sharedConfigs()->getHeroAllEquips(hero->toUnitType())) {
        // Only what opens at exactly this level counts; a look without a picture is left out, as
        // an icon is made for every id returned.
        if (look->level == level && !look->disable && ResourceDataHelper::getItemUIImageData(look->id))
            looks.push_back(look->id);
    }
    return looks;
}

/// Everybody's, then the hero's own.
std::vector<const SpellConfig*> newSpells(int level) {
    const BattleConfigs& tables = *BattleConfigs::sharedConfigs();
    std::vector<const SpellConfig*> spells;
    for (const int group : {kCommonSpells, player().getHeroData().getHeroTypeID()}) {
        const auto ids = tables.heroSpellIds.find(group);
        if (ids == tables.heroSpellIds.end()) continue;
        for (const int id : ids->second) {
            const SpellConfig* spell = tables.getSpellConfig(id);
            if (spell && spell->isOpenLevel(level) && spell->isSell()) spells.push_back(spell);
        }
    }
    return spells;
}

void fillBuildingBox(WidgetLayout* box, MyLabel* name, MyLabel* level) {
    constexpr float kGap = 8;
    UIHelper::addNodeToCenter(box, name);
    UIHelper::addNodeToCenter(box, level);
    // Each label moves by half of the other's width plus the gap, which keeps the pair centred.
    // Widths of 60 and 40 shift the name 24 left and the level 34 right, leaving 8 between them.
    name->setPositionX(name->getPositionX() - (level->getRealSize().width + kGap) / 2);
    level->setPositionX(level->getPositionX() + (name->getRealSize().width + kGap) / 2);
}

}  // namespace

bool HeroUpgradeLayer::init() {
    setRootLayout("hero_upgrade_layer");
    addHeading("hero_label", "str_hero");
    setBackground("hero_update_infor", image_ui_forge_showbaord);
    for (std::size_t i = 0; i < m_gains.size(); ++i) {
        addPicture(kStats[i].iconWidget, *kStats[i].icon);
        m_gains[i] = addLabel(kStats[i].valueWidget, "", 24, Align::Left);
    }
    addHeading("camp_label", "str_equip_unlock");
    setBackground("building_board1", image_ui_forge_showbaord);
    setBackground("building_board2", image_ui_forge_showbaord);
    addLabel("tips", LOC_STR("str_upgrade_tips"), 20, Align::Top);
    return true;
}

void HeroUpgradeLayer::addHeading(const std::string& name, const std::string& key) {
    addPicture(name, image_campbuilding_back);
    addLabel(name, LOC_STR(key), 24);
}

// The three fillers run first, because the heading's visibility and the stacking depend on what
// they found.
void HeroUpgradeLayer::onShow() {
    const int level = player().getLevel();
    heroInfo(level);
    buildingInfo(level);
    arrangeIcon(level);
    // Boxes fill from build0 upwards, so the first board alone tells whether there is any
    // building; this needs build0 to lie in building_board1.
    widget("camp_label")->setVisible(widget("building_board1")->isVisible() || !m_icons.empty());
    // The tips go once no further level is configured.
    widget("tips")->setVisible(ItemConfigs::sharedConfigs()->getLevelConfig(level + 1));
    stackParts();
}

void HeroUpgradeLayer::heroInfo(int level) {
    const BattleConfigs& tables = *BattleConfigs::sharedConfigs();
    const ClassLevelConfig* now = tables.getClassLevelConfig(player().getHeroType(), level);
    const ClassLevelConfig* before = tables.getClassLevelConfig(player().getHeroType(), level - 1);
    for (std::size_t i = 0; i < m_gains.size(); ++i) {
        // Without figures for both levels the gain is 0 and reads +0; a loss leaves the label
        // empty. 120 after 105 gives +15.
        const int gain = now && before ? now->*kStats[i].value - before->*kStats[i].value : 0;
        m_gains[i]->setString(gain >= 0 ? "+" + std::to_string(gain) : "");
    }
}

// --- Buildings ---

void HeroUpgradeLayer::buildingInfo(int level) {
    // A box without children counts as free, so old labels must go before new ones are placed.
    for (int i = 0; i < kBuildingBoxes; ++i)
        widget(buildingBox(i))->removeAllChildren();
    widget("building_board1")->setVisible(false);
    widget("building_board2")->setVisible(false);

    const int hero = player().getHeroData().getHeroTypeID();
    const std::pair<std::string, int> allowed[] = {
        {"store", StoreConfig::sharedConfigs()->getStoreLvByHeroLv(level)},
        {"popu", DepotConfig::sharedConfigs()->getDepotLvByHeroLv(level)},
        {"arms", BarrackConfig::sharedConfigs()->getBarrackLvByHeroLv(hero, level)},
        {"wall", WallConfig::sharedConfigs()->getWallLvByHeroLv(level)},
        {"mine", MineConfig::sharedConfigs()->getMineLvByHeroLv(level)},
    };
    for (const auto& [building, highest] : allowed)
        arrangeBuildingBox(highest, player().getUserAccount().getTeckLevel(building), "str_tech_" + building);
}

void HeroUpgradeLayer::arrangeBuildingBox(int newLevel, int currentLevel, const std::string& nameKey) {
    WidgetLayout* box = getEmptyBuildBox();
    // Only a building that can still be raised takes a box: built 2 and allowed 3 shows Lv.4,
    // built 3 shows nothing.
    if (currentLevel >= newLevel || !box) return;
    MyLabel* name = MyLabel::createByKey(nameKey, 20);
    name->setColor(Colors::kCaption);
    fillBuildingBox(box, name, MyLabel::create(HString::format("Lv.%d", newLevel + 1), 20));
    // The box's parent is the board that buildingInfo has hidden; a filled box brings it back.
    box->getParent()->setVisible(true);
}

WidgetLayout* HeroUpgradeLayer::getEmptyBuildBox() {
    for (int i = 0; i < kBuildingBoxes; ++i) {
        if (WidgetLayout* box = widget(buildingBox(i)); box->getChildrenCount() == 0) return box;
    }
    return nullptr;
}

// --- Equipment and spells ---

void HeroUpgradeLayer::arrangeIcon(int level) {
    const std::vector<int> equipment = newEquipment(level);
    const std::vector<const SpellConfig*> spells = newSpells(level);
    const int rows = UIHelper::calRowCount(static_cast<int>(equipment.size() + spells.size()), kIconsPerRow);

    WidgetLayout* board = widget("unlock_board");
    // The entries hold bare pointers to frames on the board, so the list is emptied together with
    // it, also when nothing new follows.
    m_icons.clear();
    board->removeAllChildren();
    board->setVisible(rows > 0);
    if (rows == 0) return;
    // The height comes before the icons, since addIcon measures from the board's upper edge: two
    // rows make 204.
    board->setContentSize({board->getWidth(), static_cast<float>(rows) * kIconRowHeight});
    UIHelper::setBackground(board, image_ui_forge_showbaord);

    arrangeEquipIcon(equipment);
    // Spells follow the equipment without a break, as addIcon takes the next place from the size
    // of m_icons.
    arrangeSpellIcon(spells, level);
}

void HeroUpgradeLayer::arrangeEquipIcon(const std::vector<int>& looks) {
    for (const int look : looks)
        addIcon(look, 20);
}

void HeroUpgradeLayer::arrangeSpellIcon(const std::vector<const SpellConfig*>& spells, int level) {
    for (const SpellConfig* spell : spells)
        UIHelper::addNodeToTopCenter(addIcon(spell->getId(), 18),
                                     LevelUI::create(spell->getOpenLevel(level) + 1));
}

engine::Node* HeroUpgradeLayer::addIcon(int itemId, float margin) {
    engine::Sprite* frame = UIHelper::createSprite(image_ui_commonframe_big);
    engine::Sprite* picture = UIHelper::createItemIcon(itemId);
    // A frame 100 wide with a margin of 20 scales a picture 160 wide by 0.5.
    picture->setScale((frame->getContentSize().width - margin) / picture->getContentSize().width);
    UIHelper::addNodeToCenter(frame, UIHelper::createSprite(image_ui_item_empty), -1);
    UIHelper::addNodeToCenter(frame, picture);

    WidgetLayout* board = widget("unlock_board");
    // The size of m_icons is the index of the new icon, so the icon joins the list only
    // afterwards. The seventh, index 6, takes column 1 and row 1: on a board 500 by 204 that is x
    // 150, y 51.
    const auto column = static_cast<float>(m_icons.size() % kIconsPerRow);
    const auto row = static_cast<float>(m_icons.size() / kIconsPerRow);
    frame->setPosition({(column + 0.5f) * board->getWidth() / kIconsPerRow,
                        board->getHeight() - (row + 0.5f) * kIconRowHeight});
    board->addChild(frame);
    m_icons.push_back({frame, itemId});
    return frame;
}

// Does not ask whether the frame is in view; the dialog checks its window before calling.
std::optional<int> HeroUpgradeLayer::itemAt(engine::Point point) const {
    for (const Icon& icon : m_icons) {
        if (UIHelper::hitTest(point, icon.frame)) return icon.itemId;
    }
    return std::nullopt;
}

void HeroUpgradeLayer::stackParts() {
    float height = 0;
    // Goes from the bottom up, as y grows upwards, and hidden parts take no room. Tips 30 high and
    // an unlock board of 102 stand at 0 and 34, and the next part at 140.
    for (const char* name : kParts | std::views::reverse) {
        WidgetLayout* part = widget(name);
        if (!part->isVisible()) continue;
        part->setPositionY(height);
        height += part->getHeight() + kPartGap;
    }
    setHeight(height);
    getRootWidget()->setContentSize(getContentSize());
}
