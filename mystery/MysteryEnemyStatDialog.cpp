/*
 * Presents the lineup of one node's enemy and leads into the fight. init builds everything once
 * from the enemy it is given, while refresh decides between the fight button and the note that the
 * node is done. A press requests the fight, and the reply closes the dialog and starts it.
 */
#include "mystery/MysteryEnemyStatDialog.h"

#include "assets/catalogue.h"
#include "Classes/configs/ConfigRow.h"
#include "Classes/data/UserAccount.h"
#include "Classes/map/layer/EnemyList.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/war/ui/Fights.h"
#include "mystery/MysteryWay.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

constexpr float kFontSize = 24;
/// Of the plate behind the round, both sides together.
constexpr float kPlateMargins = 40;

}  // namespace

bool MysteryEnemyStatDialog::init(int nodeId, const EnemyItemData& enemy) {
    m_nodeId = nodeId;
    if (!CloseButtonDialog::init("mystery_enemy_stat_dialog", "str_enemy_lineup")) return false;
    setBackground("content_back", image_ui_savelineup_board);
    // An enemy without a user is shown with the round alone and no name.
    addRound(HString::format(LOC_STR("str_mystery_round"), mysteryRoundOf(nodeId),
                             enemy.getUser() ? enemy.getUser()->getName() : ""));
    setBackground("units_list_bg", image_ui_forge_showbaord);
    put("units_list", EnemyList::create(widget("units_list")->getContentSize()))
        ->setData(enemy.getUnitsInfo());
    m_challenge = addTextButton("challenge_btn", "str_tofight", {this, &MysteryEnemyStatDialog::toChallenge},
                                RectTextButton::kLarge);
    // Lies in the same widget as the button, so refresh must keep exactly one of the two visible.
    m_done = put("challenge_btn", MyLabel::createByKey("str_mystery_challenge_done", kFontSize, true));
    return true;
}

void MysteryEnemyStatDialog::refresh() {
    // Progress holds the last node passed: at 4, nodes up to 4 count as done and node 5 still
    // offers the fight.
    m_done->setVisible(mysteryProgress().current >= m_nodeId);
    m_challenge->setVisible(!m_done->isVisible());
}

void MysteryEnemyStatDialog::addRound(const std::string& text) {
    const MyLabel* label = addLabel("text_field", text, kFontSize, Align::Left);
    // The plate grows with the text: a label 180 wide gets a plate of 220. The label must
    // therefore exist first.
    const engine::Size plate{label->getRealSize().width + kPlateMargins, widget("round_title")->getHeight()};
    put("round_title", UIHelper::createNineSlice(image_ui_mini_titleboard, plate), Align::Left);
}

void MysteryEnemyStatDialog::toChallenge() {
    request(Requests::kShowMysteryEnemy, Json::objectValue, &MysteryEnemyStatDialog::challengeNetCallback);
}

void MysteryEnemyStatDialog::challengeNetCallback(NetResponse* reply) {
    toFadeOut();
    // A node without a row in the table still gets its fight, with the "common" skin.
    const MysteryLandNodeConfig* node = rowAt(MysteryLandConfig::_instance.nodes, m_nodeId);
    Fights::startMystery(reply->json, node ? node->getWarSkin() : "common");
}
