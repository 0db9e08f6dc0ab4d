/*
 * Shows the remaining chances and lets the player read the rules or start the mystery land over.
 * Starting over takes a chain of steps: resetChallenge checks that a restart is left and asks,
 * reqResetChallenge sends the request on a yes, and resetChallengeCallback drops the cached data
 * and announces the change.
 */
#include "mystery/MysteryBottom.h"

#include "assets/catalogue.h"
#include "Classes/data/MysteryCacheData.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "mystery/MysteryRuleDialog.h"
#include "mystery/MysteryWay.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

constexpr float kFontSize = 24;

}  // namespace

bool MysteryBottom::init() {
    setRootLayout("mystery_bottom");
    UIHelper::setBackground(getRootWidget(), image_mystery_bottom_ui);
    addLabel("chance_info", LOC_STR("str_chances_left"), kFontSize, Align::Right);
    m_chances = addLabel("chance_count", "", kFontSize, Align::Left);
    addTextButton("mystery_rule_btn", "str_mystery_rule", {this, &MysteryBottom::showRule},
                  RectTextButton::kLarge);
    m_reset = addTextButton("mystery_reset_btn", "str_mystery_reset", {this, &MysteryBottom::resetChallenge},
                            RectTextButton::kLarge);
    return true;
}

void MysteryBottom::updateUI() {
    m_chances->setString(std::to_string(mysteryChancesLeft()));
    // It stays off for this visit, even when a new day begins.
    if (mysteryProgress().retryN < 1) m_reset->setTouchEnabled(false);
}

void MysteryBottom::showRule() {
    openDialog<MysteryRuleDialog>();
}

void MysteryBottom::resetChallenge() {
    // Checked again here, since the button's state dates from the last updateUI and the progress
    // may have changed since.
    if (mysteryProgress().retryN < 1) return;
    MyMessageBox::showConfirm(LOC_STR("str_notify"), LOC_STR("str_mystery_reset_tip"),
                              {this, &MysteryBottom::reqResetChallenge});
}

void MysteryBottom::reqResetChallenge(int button, void*) {
    // Any other answer ends the matter without a request.
    if (button == BoxAnswer::kOk)
        request(Requests::kRestartMystery, Json::objectValue, &MysteryBottom::resetChallengeCallback);
}

void MysteryBottom::resetChallengeCallback(NetResponse*) {
    // The cache is reset before the event goes out, so that listeners do not work with data of the
    // run just ended.
    MysteryCacheData::_instance.reset();
    EventUtil::postEvent(MyProtocal::Msg_MysteryCurNodeChanged);
}
