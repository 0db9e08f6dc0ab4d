/*
 * Builds the corner display of one side in a fight: health bar, name and level, mirrored for the
 * right side. The boxes are fitted to their texts in order, as the level is placed by the name's
 * box and the board by both widths. After init() only the bar changes, once in each update.
 */
#include "Classes/war/ui/FighterPortrait.h"

#include "assets/catalogue.h"
#include "Classes/data/ServerTexts.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/ScreenLayout.h"
#include "Classes/war/ui/WarInfoData.h"

#include <algorithm>

namespace {

const engine::Rect kBoardMiddle{30, 30, 1, 1};
constexpr float kNameMargins = 20;
constexpr float kLevelGap = 10;
constexpr float kInfoMargins = 40;

}  // namespace

bool FighterPortrait::init(const Unit* unit, bool ownInfo, bool leftSide, const WarInfoData& info) {
    using Bar = HeroDataProcessUI;
    setRootLayout(leftSide ? "hero_layout" : "enemy_layout");
    setBackground("back_board", image_camp_heroname_noard, kBoardMiddle);
    addPicture("wall", image_ui_war_wall);
    m_bar.emplace(widget("hp"), unit, Bar::kHp, leftSide ? Bar::kBlue : Bar::kRed);
    // Whose data are shown and on which side are separate choices, so the player's own may also
    // stand on the right.
    addNameAndLevel(ownInfo ? info._leftName : info._rightName, ownInfo ? info._leftLevel : info._rightLevel,
                    leftSide);
    ScreenLayout::putCorner(this, leftSide ? ScreenLayout::kLeftTop : ScreenLayout::kRightTop, false, 0);
    return true;
}

void FighterPortrait::addNameAndLevel(const std::string& name, int level, bool leftSide) {
    WidgetLayout* nameBox = widget("name");
    WidgetLayout* levelBox = widget("level");
    const engine::Rect room = nameBox->getBoundingBox();

    // Both boxes shrink to their texts, towards the edge of the screen.
    MyLabel* nameLabel = MyLabel::create(shortName(name), 20);
    // The margins taken off here are added again below, so a long name fills the room but does not
    // exceed it.
    nameLabel->setMaxWidth(room.size.width - kNameMargins);
    const float nameWidth = name.empty() ? 0
                                         : std::max(static_cast<float>(image_ui_name_bg.w),
                                                    nameLabel->getRealSize().width + kNameMargins);
    nameBox->setVisible(!name.empty());  // the enemies of tasks have none
    nameBox->setContentSize({nameWidth, room.size.height});
    // Keeps the right edge: in a room from 100 to 300, a box 120 wide moves to 180.
    if (!leftSide) nameBox->setPositionX(room.maxX() - nameWidth);
    put("name", UIHelper::createNineSlice(image_ui_name_bg, kBoardMiddle,
                                          {nameWidth, static_cast<float>(image_ui_name_bg.h)}));
    put("name", nameLabel);

    // Levels count from 0: 0 shows as "Lv.1" and 998 or more as "Lv.999"; a negative one also
    // shows as "Lv.1".
    MyLabel* levelLabel = MyLabel::create(HString::format("Lv.%d", std::clamp(level, 0, 998) + 1), 24);
    const float levelWidth = levelLabel->getRealSize().width;
    levelBox->setContentSize({levelWidth, levelBox->getHeight()});
    // On the right the level stands before the name: with the name at 180 and a level 50 wide, it
    // goes to 120. Without a name the width is 0, but the gap stays.
    levelBox->setPositionX(nameBox->getPositionX() +
                           (leftSide ? nameWidth + kLevelGap : -kLevelGap - levelWidth));
    put("level", levelLabel);

    put("info",
        UIHelper::createNineSlice(image_camp_heroname_noard,
                                  {nameWidth + levelWidth + kInfoMargins, room.size.height}),
        leftSide ? Align::Left : Align::Right, -1);
}

void FighterPortrait::update(float /*dt*/) {
    // The bar is created in init(), which therefore has to run before the first update.
    m_bar->update();
}
