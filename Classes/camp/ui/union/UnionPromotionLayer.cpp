/*
 * Shows the awards of a union with the rules after them, and on return removes itself and posts an
 * event.
 */
#include "Classes/camp/ui/union/UnionPromotionLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/union/UnionPromotionList.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"

bool UnionPromotionLayer::init() {
    CoveringPage::init("union_promotion_layer", "returnbtn", {this, &UnionPromotionLayer::return2Union});
    setBackground("title", image_campbuilding_back);
    addLabel("title", LOC_STR("str_union_award_rule"), 24);
    m_list = UnionPromotionList::create(widget("list")->getContentSize());
    widget("list")->addChild(m_list);
    return true;
}

void UnionPromotionLayer::setData(std::vector<stReward> awards) {
    // Its empty prizes and its last place are what make `UnionPromotionList` show it as a rule.
    awards.push_back({LOC_STR("str_union_rules"), {}});
    m_list->setData(std::move(awards));
}

void UnionPromotionLayer::return2Union() {
    // The layer may be destroyed by this, so nothing after it may touch a member.
    removeFromParent();
    EventUtil::postEvent(MyProtocal::kHideUnionAward);
}
