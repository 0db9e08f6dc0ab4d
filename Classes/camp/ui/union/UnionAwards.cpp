/*
 * Fetches the union awards and shows them as a table over a page, in turn with the button that
 * opens it. The rows are kept in `m_awards` after the reply, and `showAward` builds a new table
 * from them each time. `hideAward` undoes what it did, and runs on a direct call or on
 * `kHideUnionAward`.
 */
#include "Classes/camp/ui/union/UnionAwards.h"

#include "Classes/camp/ui/pvp_ranklist/AwardLayer.h"
#include "Classes/camp/ui/union/UnionPromotionLayer.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

constexpr int kTableZ = 10;

}  // namespace

bool UnionAwards::init(engine::Node* page) {
    MyWidgetLayer::init();
    m_page = page;
    m_button = AwardLayer::createOpener({this, &UnionAwards::showAwardsList});
    setContentSize(m_button->getContentSize());
    addButton(this, m_button);
    listen(MyProtocal::kHideUnionAward, {this, &UnionAwards::hideAward});
    return true;
}

void UnionAwards::showAwardsList() {
    // Kept rows are shown without a request. A reply with no rows leaves `m_awards` empty, so the
    // next tap asks again.
    if (!m_awards.empty()) return showAward();
    if (m_request.isOpen()) return;
    m_request =
        request(Requests::kListUnionAwards, AwardLayer::askForTable(), &UnionAwards::showAwardsNetCallBack);
}

void UnionAwards::showAwardsNetCallBack(NetResponse* reply) {
    m_awards = stReward::listFromJson(JsonUtil::member(reply->json, "l"));
    showAward();
}

void UnionAwards::showAward() {
    // Takes away a table that is still there, so that two never lie on each other. It also shows
    // the button, which is why the button is hidden only at the end.
    hideAward();
    UnionPromotionLayer* table = UnionPromotionLayer::create();
    table->setData(m_awards);
    UIHelper::addNodeToCenter(m_page, table, kTableZ);
    m_table = table;
    m_button->setVisible(false);
}

void UnionAwards::hideAward() {
    // The table belongs to the page and is held weakly here, so it may be gone already. The button
    // comes back in either case.
    if (m_table) m_table->removeFromParent();
    m_button->setVisible(true);
}
