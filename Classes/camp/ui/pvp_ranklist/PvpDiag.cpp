/*
 * Puts the arena's two pages into a tabbed dialog and decides which corner button is visible.
 * showLists() is the common way back to the plain state: it is given to both tabs and to the
 * messages sent for closing rules and awards. It takes the covers away and shows the button of the
 * open tab. The tutorial uses the dialog too, to point at the first opponent's attack button.
 */
#include "Classes/camp/ui/pvp_ranklist/PvpDiag.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/pvp_ranklist/AwardLayer.h"
#include "Classes/camp/ui/pvp_ranklist/PvpChallengeLaye.h"
#include "Classes/camp/ui/pvp_ranklist/PvPRankLayer.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/Tutorial.h"

namespace {

// Must follow the order of the addPage() calls in init(), because the values are compared with the
// index of the active tab.
enum Tab { kChallengeTab, kRankingTab };

}  // namespace

void openPvpDiag() {
    openDialog<PvpDiag>();
}

bool PvpDiag::init() {
    if (!TabbedDialog::init("ui_pvp_diag.json")) return false;
    const Handler showLists{this, &PvpDiag::showLists};
    m_challenges =
        addPage(image_ui_pvp_challenge_btn, "str_pvp_challenge", PvpChallengeLaye::create(), showLists);
    m_ranking = addPage(image_ui_pvp_rank_btn, "str_ranking",
                        PvPRankLayer::create([this] { m_awardsButton->setVisible(false); }), showLists);

    m_rulesButton = addButton("corner", image_extended_content_board, {this, &PvpDiag::showRules});
    UIHelper::addNodeToCenter(m_rulesButton, UIHelper::createSprite(image_restraint_helpbtn));
    // A press leads to PvPRankLayer::showAwardsList(), which shows the table at once or after the
    // server's answer.
    m_awardsButton =
        addButton(widget("corner"), AwardLayer::createOpener({m_ranking, &PvPRankLayer::showAwardsList}));

    listen(MyProtocal::kHidePvpAward, showLists);
    listen(MyProtocal::kHidePvpRules, showLists);
    listen(MyProtocal::TutoMsg_Camp_ClickChallengeBtn, {this, &PvpDiag::initClickChallengeBtnTutoData});
    // Comes last, since showLists() uses both pages and both buttons and would meet null pointers
    // if a tab were opened earlier.
    getTab()->setActivatedIndex(kChallengeTab);
    return true;
}

void PvpDiag::showLists() {
    // Both pages are uncovered whichever tab is open, so rules or awards left open do not wait
    // there when the player returns to their tab.
    m_challenges->showRules(false);
    m_ranking->uncover();
    m_rulesButton->setVisible(getTab()->getActivatedIndex() == kChallengeTab);
    m_awardsButton->setVisible(getTab()->getActivatedIndex() == kRankingTab);
}

void PvpDiag::showRules() {
    m_challenges->showRules(true);
    // Stays hidden while the rules are open. The kHidePvpRules message brings it back through
    // showLists().
    m_rulesButton->setVisible(false);
}

void PvpDiag::toNormal() {
    TabbedDialog::toNormal();
    Tutorial::resumeAt({&TutorialCheckPoint::pvp});
}

void PvpDiag::initClickChallengeBtnTutoData() {
    const PvpChallengeBoard* first = m_challenges->getChallengeList()->viewAt(0);
    // The list may have no first row, and that row may show a sign instead of its button. In both
    // cases the step is passed, as there is nothing to press and the tutorial would be stuck.
    const bool canAttack = first && first->getChallengeBtn()->isVisible();
    canAttack ? Tutorial::pointAt(first->getChallengeBtn()) : Tutorial::passStep();
}
