/*
 * Represents one node of the map, either a fight or a treasure box, with its picture and its
 * reaction to a tap. Both depend on how the node's id compares with the player's progress. A tap
 * leads to the offer of more chances, the reward dialog or the enemy's lineup, which is requested
 * once and then taken from the cache.
 */
#include "mystery/MysteryMapJoint.h"

#include "assets/ImageData.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/EnemyItemData.h"
#include "Classes/data/MysteryCacheData.h"
#include "Classes/ui/MyMessageBoxIcon.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "mystery/MysteryEnemyStatDialog.h"
#include "mystery/MysteryRewardDialog.h"
#include "mystery/MysteryWay.h"
#include "net/GameNet.h"
#include "net/Requests.h"

namespace {

/// Every third box is finer, and the last the finest.
int boxNumberOf(int nodeId) {
    // Ids count from 0, so with 20 nodes the box at id 19 gets number 3. Otherwise rounds 3, 6 and
    // 9 give number 2, and the rest number 1.
    if (nodeId + 1 >= std::ssize(MysteryLandConfig::_instance.nodes)) return 3;
    return mysteryRoundOf(nodeId) % 3 == 0 ? 2 : 1;
}

}  // namespace

bool MysteryMapJoint::init(const MysteryLandNodeConfig& row) {
    m_id = row.getId();
    m_isWar = row.getIsWar();
    setAnchorCounted(true);
    // The joint has no extent until drawJoint gives it that of its picture.
    setContentSize({});
    setPosition({static_cast<float>(row.getX()), static_cast<float>(row.getY())});
    return true;
}

// --- Looks ---

const ImageData* MysteryMapJoint::getImageData() const {
    // With progress at 4, box 4 is open and box 5 closed. Fight nodes look the same in both
    // states.
    const char* state = mysteryProgress().current < m_id ? "closed" : "open";
    const std::string name = m_isWar ? HString::format("mystery_fight_node%d", mysteryRoundOf(m_id))
                                     : HString::format("mystery_treasure_box%d_%s", boxNumberOf(m_id), state);
    // The cast yields null for a resource that is missing or of another type, and both callers
    // check for it.
    return dynamic_cast<const ImageData*>(ResourceData::GetResourceDataByNameAndType(name.c_str(), "image"));
}

void MysteryMapJoint::drawJoint() {
    const ImageData* image = getImageData();
    // Without a picture the followers are not drawn either, so one missing image leaves the whole
    // branch below it blank and untouchable.
    if (!image) return;
    m_sprite = UIHelper::createSprite(*image);
    setContentSize(m_sprite->getContentSize());
    UIHelper::addNodeToCenter(this, m_sprite);
    for (MysteryMapJoint* follower : m_followers)
        follower->drawJoint();
}

void MysteryMapJoint::updateImage() {
    // Reuses the sprite from drawJoint and does nothing before that has run. The joint's content
    // size is left as it was.
    if (const ImageData* image = getImageData(); image && m_sprite)
        ResourceDataHelper::createSpirte(*image, m_sprite);
}

// --- Taps ---

bool MysteryMapJoint::isInReach() const {
    // Fights already won stay open for a look at the lineup, but a box answers only while it is
    // next. If node 4 is next, a fight at 2 responds and a box at 3 does not.
    return m_isWar ? m_id <= nextMysteryNode() : m_id == nextMysteryNode();
}

bool MysteryMapJoint::hitTest(engine::Point point) const {
    return m_sprite && UIHelper::hitTest(point, m_sprite);
}

void MysteryMapJoint::onClick() {
    // Comes first, so that neither a fight nor a box can be entered at the next node without
    // chances. Earlier fights remain viewable.
    if (m_id == nextMysteryNode() && mysteryChancesLeft() <= 0) {
        offerChances();
    } else if (!m_isWar) {
        showRewardDialog();
    } else if (MysteryCacheData::_instance.getJsonData(m_id).isNull()) {
        reqEnemyStat();
    } else {
        showEnemyStatDialog();
    }
}

void MysteryMapJoint::showRewardDialog() const {
    openDialog<MysteryRewardDialog>();
}

void MysteryMapJoint::showEnemyStatDialog() const {
    EnemyItemData enemy(0);
    // The enemy is rebuilt from the cache for each opening, so the entry for this node must be
    // there beforehand.
    enemy.fromJson(MysteryCacheData::_instance.getJsonData(m_id));
    openDialog<MysteryEnemyStatDialog>(m_id, enemy);
}

void MysteryMapJoint::reqEnemyStat() {
    Json::Value body;
    body[SPara::kID] = m_id;
    request(Requests::kDescribeNode, body, &MysteryMapJoint::reqEnemyStatNetCallBack);
}

void MysteryMapJoint::reqEnemyStatNetCallBack(NetResponse* reply) {
    // Must be stored before the dialog opens, which reads it back from the cache. Later taps then
    // need no request.
    MysteryCacheData::_instance.fromJson(m_id, reply->json);
    showEnemyStatDialog();
}

// --- More chances ---

void MysteryMapJoint::offerChances() {
    const int price = MysteryLandConfig::_instance.failReset;
    if (DataManager::SharedManager().getZeus() <= price) return ToastBox::show(LOC_STR("str_ERR_314"));
    MyMessageBoxIcon::showConfirm(LOC_STR("str_reset_more_chances"), {.zeus = price}, nullptr,
                                  {this, &MysteryMapJoint::failResetCallback});
}

void MysteryMapJoint::failResetCallback(int button, void*) {
    // Nothing is bought unless the player agrees.
    if (button != BoxAnswer::kOk) return;
    request(Requests::kBuyMysteryFights, Json::objectValue, &MysteryMapJoint::failResetNetCallback);
}

void MysteryMapJoint::failResetNetCallback(NetResponse*) {
    // The joint changes nothing itself; whoever shows the chances has to react to this event.
    EventUtil::postEvent(MyProtocal::Msg_UpdateMysteryChanceCount);
}
