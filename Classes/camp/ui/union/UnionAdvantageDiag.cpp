/*
 * Shows the advantages of a union and leads on to UnionCreateDiag, at the tab for creating one or
 * the tab for applying. Both buttons go through goOnTo(), which opens that dialog and leaves this
 * one.
 */
#include "Classes/camp/ui/union/UnionAdvantageDiag.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/union/UnionCreateDiag.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/Tutorial.h"

namespace {

constexpr int kAdvantages = 3;
constexpr float kBoardMargins = 30;

}  // namespace

void openUnionAdvantageDiag() {
    openDialog<UnionAdvantageDiag>();
}

bool UnionAdvantageDiag::init() {
    if (!CloseButtonDialog::init("union_advantage.json", "str_union_advantage")) return false;
    const engine::Size grid = widget("backGrid")->getContentSize();
    // The board is 30 smaller than its widget both ways, so 600 by 400 becomes 570 by 370.
    put("backGrid",
        UIHelper::createNineSlice(image_ui_savelineup_board,
                                  {grid.width - kBoardMargins, grid.height - kBoardMargins}),
        Align::Center, -1);
    addPicture("sign", image_union_advantage_sign);
    // Counts from 1 because the number is part of names: 2 stands for "advantage2", "right2",
    // "text2" and the text "str_union_advantage2". A higher kAdvantages needs these in the layout
    // and the texts as well.
    for (int number = 1; number <= kAdvantages; ++number)
        addAdvantage(std::to_string(number));
    addTextButton(
        "create", "str_create_union", [this] { goOnTo(UnionCreateDiag::kCreationTab); },
        RectTextButton::kLarge);
    addTextButton(
        "join", "str_union_apply", [this] { goOnTo(UnionCreateDiag::kApplicationTab); },
        RectTextButton::kLarge);
    // Once a union has been created there is no choice left to offer here.
    listen(MyProtocal::kCreateUnionSucc, [this] { leaveNow(); });
    return true;
}

void UnionAdvantageDiag::addAdvantage(const std::string& number) {
    setBackground("advantage" + number, image_ui_forge_showbaord);
    addPicture("right" + number, image_ui_button_confirm);
    addLabel("text" + number, LOC_STR("str_union_advantage" + number), 24, Align::Left);
}

void UnionAdvantageDiag::toNormal() {
    CloseButtonDialog::toNormal();
    // Goes on with the lesson only if it stands at the league check point, and only after the base
    // class has done its part.
    Tutorial::resumeAt({&TutorialCheckPoint::league});
}

void UnionAdvantageDiag::goOnTo(int tab) {
    openDialog<UnionCreateDiag>(tab);
    leaveNow();
}
