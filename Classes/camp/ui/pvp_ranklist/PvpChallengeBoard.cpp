/*
 * Fills one row of the opponents list. setData() keeps the opponent, then shows the player, the
 * loot and finally either the attack button or a sign in its place. Rows are reused, so each of
 * these steps also has to undo what the previous opponent left behind. The button hands the
 * opponent's account to the page, which runs the challenge.
 */
#include "Classes/camp/ui/pvp_ranklist/PvpChallengeBoard.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/pvp_ranklist/PvpChallengeLaye.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/PvpChallengeData.h"
#include "Classes/data/UserAccount.h"
#include "net/GameNet.h"

namespace {

std::string countText(const TypeCountData& loot) {
    return "x" + std::to_string(loot.getCount());
}

}  // namespace

bool PvpChallengeBoard::init(PvpChallengeLaye* page) {
    PlayerBoard::init(kLayout);
    m_page = page;
    setBackground(kLayout, image_ui_forge_showbaord);
    addPicture("goldicon", image_ui_item_101);
    m_coins = addLabel("goldnum", "", 22, Align::Left);
    m_materials = addLabel("materialnum", "", 22, Align::Left);
    m_challenge = addFightButton("challenge", image_ui_pvp_challenge, "str_challenge_player",
                                 [this] { m_page->challenge(m_opponent->getUserAccount()); });
    return true;
}

void PvpChallengeBoard::setData(const std::shared_ptr<const PvpChallengeItem>& opponent) {
    // Has to come first, because showLoot() and checkState() read m_opponent.
    m_opponent = opponent;
    showPlayer(*opponent->getUserAccount());
    showLoot();
    checkState();
}

void PvpChallengeBoard::showLoot() {
    const std::vector<TypeCountData>& loot = m_opponent->getRobItems();
    // The first entry is taken as the coins and the second as the material. With no loot at all a
    // default TypeCountData supplies the count.
    m_coins->setString(countText(loot.empty() ? TypeCountData() : loot[0]));
    m_materials->setString(loot.size() > 1 ? countText(loot[1]) : "");
    // Removed before the early return, so that an opponent without a material does not keep the
    // icon of the last one.
    widget("material")->removeAllChildren();
    if (loot.size() < 2) return;

    const int id = loot[1].getType();
    // The id is captured by value, so the toast does not depend on which opponent the row holds
    // later.
    auto* material = engine::make<CCScaleButton>(image_ui_item_101, [id] { UIHelper::showItemToast(id); });
    material->setNormalImage(UIHelper::createItemIcon(id));
    // Measured after the icon has replaced the first picture. A widget 60 wide and an icon 120
    // wide give a scale of 0.5; the height follows and is not checked.
    material->setScale(widget("material")->getContentSize().width / material->getContentSize().width);
    addButton(widget("material"), material);
}

// The first reason that applies wins, so an opponent already beaten shows the victory sign even if
// he is online as well.
void PvpChallengeBoard::checkState() {
    const UserAccount& user = *m_opponent->getUserAccount();
    if (m_opponent->getWin() == 1) return showState(image_ui_pvp_win);
    if (user.getOnline()) return showState(image_ui_pvp_online);
    if (m_page->isFriend(user.getUid())) return friends();
    // The shield is the time at which it ends. With a shield until 1500 he is protected at 1499,
    // and can be attacked from 1500 on.
    if (GameNet::instance().serverTime() < user.getPvpShield()) return showState(image_ui_pvp_shield_small);
    widget("sign")->removeAllChildren();
    // Needed because an earlier opponent in this row may have hidden the button.
    m_challenge->setVisible(true);
}

void PvpChallengeBoard::friends() {
    showState(image_ui_im_friend_acc);
}

void PvpChallengeBoard::showState(const ImageData& sign) {
    m_challenge->setVisible(false);
    widget("sign")->removeAllChildren();
    addPicture("sign", sign);
}
