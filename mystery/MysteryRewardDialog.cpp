/*
 * Shows the reward of the treasure that comes next and sends the request that claims it. `init`
 * remembers the node's id and keeps a copy of the first reward. The reply to the claim raises a
 * tip from that copy and posts that the node has changed; `refresh` fades the dialog out as soon
 * as the next node is no longer the remembered one.
 */
#include "mystery/MysteryRewardDialog.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/ui/controls/TipsRising.h"
#include "Classes/ui/SceneOrder.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/ScreenLayout.h"
#include "mystery/MysteryWay.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

constexpr float kFontSize = 24;

}  // namespace

bool MysteryRewardDialog::init() {
    if (!CloseButtonDialog::init("mystery_reward_dialog")) return false;
    m_nodeId = nextMysteryNode();
    setBackground("title", image_ui_text_darkback, {50, 14, 1, 1});
    addLabel("title", LOC_STR("str_mystery_reward"), kFontSize);
    addPicture("reward_icon", image_ui_item_grayboard);
    setRewardData();
    addTextButton("claim_btn", "str_mystery_claim", {this, &MysteryRewardDialog::claim},
                  RectTextButton::kLarge);
    return true;
}

void MysteryRewardDialog::refresh() {
    if (nextMysteryNode() != m_nodeId) toFadeOut();
}

void MysteryRewardDialog::setContentBackground() {
    setContentBg(UIHelper::setBackground(getRootWidget(), image_ui_savelineup_board));
}

void MysteryRewardDialog::setRewardData() {
    // Without rewards `m_reward` stays empty: the touch and the tip then skip it, while the claim
    // can still be sent.
    if (mysteryProgress().rewards.empty()) return;
    m_reward = mysteryProgress().rewards.front();
    put("reward_icon", UIHelper::createItemIcon(m_reward->getType()));
    addNumber("count", kFontSize)->setNumber(m_reward->getCount());
}

void MysteryRewardDialog::ccTouchEnded(engine::Touch* touch, engine::Event*) {
    // `m_reward` is tested first, since its type is read for the toast.
    if (m_reward && UIHelper::hitTest(touch->getLocation(), widget("reward_icon")))
        UIHelper::showItemToast(m_reward->getType());
}

void MysteryRewardDialog::claim() {
    request(Requests::kClaimTreasure, Json::Value(), &MysteryRewardDialog::claimNetCallback);
}

void MysteryRewardDialog::claimNetCallback(NetResponse*) {
    if (m_reward) {
        const int item = m_reward->getType();
        TipsRising* tip =
            TipsRising::create(item, ResourceDataHelper::getItemUIImageData(item), 1, m_reward->getCount());
        ScreenLayout::putCenter(tip, false);
        // The tip becomes a sibling of the dialog, not a child, so it does not fade along with it.
        getParent()->addChild(tip, SceneOrder::kDialog);
    }
    // Posted whether or not there was a reward to show.
    EventUtil::postEvent(MyProtocal::Msg_MysteryCurNodeChanged);
}
