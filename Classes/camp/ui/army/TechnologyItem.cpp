/*
 * Supplies the study row with a camp technology's standing, texts and requests. Levels come from
 * the account counted from 0, limits and prices from the configuration for the player's kind of
 * hero. Requests carry a tutorial check point, and both good replies end in studyNetCallback,
 * which posts the event and tells the tutorial.
 */
#include "Classes/camp/ui/army/TechnologyItem.h"

#include "Classes/camp/ui/army/OwnArmy.h"
#include "Classes/camp/ui/army/TechnologyTexts.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Prices.h"
#include "Classes/configs/TechsConfig.h"
#include "Classes/configs/TechType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "guidance/Tutorial.h"
#include "net/Requests.h"

#include <json/value.h>

namespace {

constexpr engine::Size kClassPictureSize{32, 32};
constexpr engine::Color3B kVipColor{0, 255, 0};

UserAccount& account() {
    return DataManager::SharedManager().getUserAccount();
}

/// Null when that level opens none.
engine::Node* createOpenedClass(int level) {
    engine::Node* picture = ResourceDataHelper::createUnitClassSprite(TechnologyTexts::openedClass(level));
    if (picture) UIHelper::shrinkToFit(picture, kClassPictureSize);
    return picture;
}

engine::Node* createVipBonus() {
    MyLabel* label = MyLabel::create(HString::format("+%d(VIP)", ParamsConfig::vip_extra_eng), 20);
    label->setColor(kVipColor);
    return label;
}

}  // namespace

int TechnologyItem::getLevel() const {
    return account().getTeckLevel(m_tech->name);
}

StudyRow::Standing TechnologyItem::getStanding() const {
    const int hero = account().getHerotype();
    const int level = getLevel();
    // Asks about the level after the present one, as does the price below. At level 3 both are for
    // level 4, and shownLevel is also 4, since it is the present level counted from 1.
    const int needed = TechsConfig::getStudyNeedLv(m_tech, level + 1, hero);
    const bool isOpen =
        level < TechsConfig::getMaxTechLevel(m_tech, DataManager::SharedManager().getLevel(), hero);
    // A closed technology counts as NeedsLevel when the configuration names a level for its next
    // step. A 0 there means no level would help, and the row shows that the maximum is reached.
    return {.icon = "ui_tech_" + m_tech->name,
            .nameKey = TechnologyTexts::nameKey(*m_tech),
            .shownLevel = level + 1,
            .next = isOpen        ? Next::Open
                    : needed != 0 ? Next::NeedsLevel
                                  : Next::None,
            .neededLevel = needed,
            .price = Prices::ofStudy(*m_tech, level + 1, hero)};
}

StudyRow::Study TechnologyItem::getRunningStudy() const {
    // No type is found when the account names none, and the key is then empty. refresh looks at
    // the end before it compares keys, so the empty one matches no row.
    const TechType* studied = TechType::Get(account().getTeckUpgName());
    return {account().getTeckUpgEnd(), studied ? TechnologyTexts::nameKey(*studied) : ""};
}

void TechnologyItem::setDesc(const Standing& standing) {
    engine::Node* suffix = nullptr;
    // Shows the class that the next level opens. Without a picture the suffix stays null and
    // showDescription adds nothing.
    if (m_tech == &TechType::arms) suffix = createOpenedClass(getLevel() + 1);
    if (m_tech == &TechType::eng_max && account().isVip()) suffix = createVipBonus();
    // With no next step the text tells what the present level gives instead of the next one.
    showDescription(TechnologyTexts::describe(*m_tech, getLevel(), standing.next != Next::None), suffix);
}

std::string TechnologyItem::getGain() const {
    return TechnologyTexts::gain(*m_tech, getLevel());
}

bool TechnologyItem::isBoostFree() const {
    return OwnArmy::speedsUpForFree();
}

// --- Requests ---

void TechnologyItem::studyNetRequest(int payKind, void* /*count*/) {
    Json::Value body;
    // The kind of payment goes out as a string here, but as the plain number in boostNetRequest.
    // Each request has its own form, so the two bodies cannot simply be shared.
    body["t"] = UIHelper::getCurTypeStr(payKind);
    body["name"] = m_tech->name;
    // Must come before the request is made, since it adds to the body that is sent.
    Tutorial::addCheckPoint(body);
    Tutorial::repeatOnFailure(request(Requests::kStudyInCamp, body, &TechnologyItem::studyNetCallback));
}

void TechnologyItem::studyNetCallback(NetResponse*) {
    EventUtil::postEvent(MyProtocal::kUpdateTechCount);
    Tutorial::replied(true);
}

void TechnologyItem::boostNetRequest(int payKind, void* /*count*/) {
    Json::Value body;
    body["t"] = payKind;
    body["name"] = m_tech->name;  // the server ends the study that runs, whichever is named
    Tutorial::addCheckPoint(body);
    Tutorial::repeatOnFailure(request(Requests::kSpeedUpCampStudy, body, &TechnologyItem::boostNetCallback));
}

void TechnologyItem::boostNetCallback(NetResponse* reply) {
    ToastBox::show(LOC_STR("str_toast_accelerate_succ"));
    // Speeding up changes the studies just as starting one does, so the same event and the same
    // word to the tutorial follow.
    studyNetCallback(reply);
}
