/*
 * Adds to a walking figure what belongs to a hero: a name over a visitor, an icon over an owner
 * who can be cheered on, and a bubble with the owner's signature. These are children of the
 * foreground and not of the figure, so `setPosition`, `setVisible` and `update` have to carry
 * changes over to them. A tap in a friend's camp leads by way of `onClick` to a request, often
 * after a confirmation, and the reply arrives in the matching callback.
 */
#include "Classes/camp/figures/RenderHeroOut.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampForeground.h"
#include "Classes/camp/CampScene.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/data/VisitFriendData.h"
#include "Classes/ui/controls/TipsFrame.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

using engine::Point;

namespace {

constexpr float kNameSize = 28;
constexpr Point kIconOffset{50, 40};  // from the top of his head
constexpr float kMouthHeight = 0.85f;

}  // namespace

bool RenderHeroOut::init(CampForeground* foreground, const UserAccount& account,
                         const std::vector<int>& equipmentIds) {
    if (!RenderUnitOut::init(foreground, account.getHeroClassType())) return false;
    // Set before `isOwner` is asked, which compares it with the uid of the camp's owner.
    m_uid = account.getUid();
    m_level = account.getLevel();
    m_name = account.getName();
    getUnit()->dress(equipmentIds);

    const VisitFriendData* visited = foreground->getVisitedFriend();
    if (!isOwner()) {
        m_nameLabel = MyLabel::create(m_name, kNameSize);
        m_nameLabel->setAnchorPoint({0.5f, 0});
        // The label gets its place with the first `setPosition`, which `appear` calls.
        foreground->addChild(m_nameLabel);
    } else if (visited && visited->getCheerOn()) {
        m_cheerIcon = UIHelper::createSprite(image_camp_cheeron);
        foreground->addChild(m_cheerIcon);
    }
    return true;
}

bool RenderHeroOut::isOwner() const {
    return m_uid == getForeground()->getOwner().getUserAccount().getUid();
}

void RenderHeroOut::update(float seconds) {
    RenderUnitOut::update(seconds);
    // Read after the base class has updated the figure, so that the name shares his depth and the
    // icon lies one above.
    const int z = getUnit()->getZOrder();
    if (m_nameLabel) m_nameLabel->setZOrder(z);
    if (m_cheerIcon) m_cheerIcon->setZOrder(z + 1);
}

void RenderHeroOut::refresh() {
    // The icon exists only if there was a visited friend in `init`. The field is cleared as the
    // icon goes, so that `getShowInteractive` turns false and the other methods pass it over.
    if (m_cheerIcon && !getForeground()->getVisitedFriend()->getCheerOn())
        std::exchange(m_cheerIcon, nullptr)->removeFromParent();
}

void RenderHeroOut::setPosition(Point position) {
    RenderUnitOut::setPosition(position);
    // With his feet at (200, 100) and a height of 80, the name stands at (200, 180), the icon at
    // (250, 220) and the signature at (200, 168).
    const float height = getSize().height;
    if (m_nameLabel) m_nameLabel->setPosition(position + Point{0, height});
    if (m_cheerIcon) m_cheerIcon->setPosition(position + Point{0, height} + kIconOffset);
    if (m_signature) m_signature->setPosition(position + Point{0, height * kMouthHeight});
}

void RenderHeroOut::setVisible(bool visible) {
    RenderUnitOut::setVisible(visible);
    if (m_nameLabel) m_nameLabel->setVisible(visible);
    if (m_cheerIcon) m_cheerIcon->setVisible(visible);
}

// --- Taps ---

bool RenderHeroOut::hitTest(Point point) const {
    const Point onGround = getForeground()->convertToNodeSpace(point);
    // The icon counts as part of him, so a tap on it does the same as one on his body.
    return getUnit()->hitTest(onGround) || (m_cheerIcon && m_cheerIcon->getBoundingBox().contains(onGround));
}

void RenderHeroOut::onClick() {
    // In the player's own camp a tap on a hero does nothing here.
    if (!getForeground()->getIsVisitFriend()) return;
    if (!isOwner()) {
        offerAcquaintance();
    } else if (getShowInteractive()) {
        getForeground()->request(Requests::kCheerOn, address(), {this, &RenderHeroOut::cheeronNetCallback});
    } else {
        saySignature();
    }
}

Json::Value RenderHeroOut::address() const {
    Json::Value body;
    // The uid is all that the three requests send: cheering on, visiting and asking for
    // friendship.
    body[SPara::kPearUid] = m_uid;
    return body;
}

void RenderHeroOut::cheeronNetCallback(NetResponse* /*reply*/) {
    ToastBox::show(HString::format(LOC_STR("str_toast_cheeron"), m_name, ParamsConfig::cheeron_mine));
    // The icon is not taken away here; that happens in `refresh`, once `getCheerOn` is false.
    getForeground()->getVisitedFriend()->setDone("eng");
}

void RenderHeroOut::saySignature() {
    const std::string& signature = getForeground()->getOwner().getUserAccount().getSignature();
    // An owner without a signature stays silent.
    if (signature.empty()) return;
    // The bubble is made at the first tap and shown again at later ones, with the text it was made
    // with.
    if (!m_signature) {
        m_signature = TipsFrame::create(signature, false);
        getForeground()->addChild(m_signature, UIHelper::getVisibleHeight());
        // Places the new bubble at his mouth at once; otherwise it would wait for his next step,
        // which may be long in coming if he stands.
        setPosition(getPosition());
    }
    m_signature->show();
}

void RenderHeroOut::offerAcquaintance() {
    // The choice is made by the player's own list of friends, not by that of the camp's owner.
    if (DataManager::SharedManager().getOwnData().getFriendsData().isFriend(m_uid)) {
        MyMessageBox::showConfirm(LOC_STR("str_visit_friend"),
                                  HString::format(LOC_STR("str_confirm_to_visit"), m_name),
                                  {this, &RenderHeroOut::visitRequest});
    } else {
        MyMessageBox::showConfirm(
            LOC_STR("str_add_friend"),
            HString::format(LOC_STR("str_confirm_to_addfriend_lv"), m_name, m_level + 1),
            {this, &RenderHeroOut::addFriendRequest});
    }
}

void RenderHeroOut::visitRequest(int button, void* /*value*/) {
    // Any other answer closes the matter without a request.
    if (button == BoxAnswer::kOk)
        getForeground()->request(Requests::kVisit, address(), {this, &RenderHeroOut::visitNetCallback});
}

void RenderHeroOut::visitNetCallback(NetResponse* reply) {
    // The reply holds the friend's camp, which the scene opens from the JSON.
    CampScene::visitFriend(reply->json);
}

void RenderHeroOut::addFriendRequest(int button, void* /*value*/) {
    if (button == BoxAnswer::kOk)
        getForeground()->request(Requests::kAskForFriendship, address(),
                                 {this, &RenderHeroOut::addFriendNetCallback});
}

void RenderHeroOut::addFriendNetCallback(NetResponse* /*reply*/) {
    ToastBox::show(LOC_STR("str_friend_request_has_been_sent"));
}
