/*
 * Supplies a study row with the data and the requests of one army technology. The overridden
 * methods work out its standing, the running study and its gain at each call, from ArmyData and
 * the table of levels, so nothing is cached but the technology itself. setData() has to come
 * first, as the technology is used without a check. Studying and boosting go out as network
 * requests.
 */
#include "Classes/camp/ui/army/UnitTechItem.h"

#include "Classes/configs/ArmTechConfig.h"
#include "Classes/configs/ArmTechType.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "net/Requests.h"

namespace {

ArmyData& army() {
    return DataManager::SharedManager().getArmyData();
}

// Accepts null, for the technology under study in getRunningStudy(), and gives an empty key for
// it.
std::string nameKeyOf(const ArmTechType* tech) {
    return tech ? "str_" + tech->name : "";
}

}  // namespace

const TechLevelData* UnitTechItem::getRow(int above) const {
    // The table's row 0 belongs to level 1, hence the -1. At level 3, getRow(0) reads row 2 and
    // getRow(1) row 3. At level 0, getRow(0) asks for row -1, which has to come back as null.
    return ArmTechConfig::sharedConfigs()->getLevelData(m_tech->id, army().getTechLevel(m_tech) + above - 1);
}

StudyRow::Standing UnitTechItem::getStanding() const {
    Standing standing{.icon = "ui_armtech_" + m_tech->name,
                      .nameKey = nameKeyOf(m_tech),
                      .shownLevel = army().getTechLevel(m_tech)};
    // Without a further row the highest level is reached, and the next step, the needed level and
    // the price keep their defaults.
    if (const TechLevelData* next = getRow(1)) {
        standing.next =
            DataManager::SharedManager().getLevel() >= next->herolv ? Next::Open : Next::NeedsLevel;
        standing.neededLevel = next->herolv;
        standing.price.set(&ClassType::ruby, next->cost);
    }
    return standing;
}

StudyRow::Study UnitTechItem::getRunningStudy() const {
    return {army().getTechUpgEnd(), nameKeyOf(army().curTechUpg())};
}

std::string UnitTechItem::getPercents() const {
    // A missing present row counts as 0: before the first study, with 5 in the first row, the text
    // is "0%=>5%". At the highest level with 40 it is just "40%".
    const int now = getRow(0) ? getRow(0)->v : 0;
    return getRow(1) ? HString::format("%d%%=>%d%%", now, getRow(1)->v) : HString::format("%d%%", now);
}

void UnitTechItem::setDesc(const Standing& standing) {
    showDescription(
        UIHelper::getString(LOC_STR("str_unit_tech_desc"), LOC_STR(standing.nameKey), " " + getPercents()));
}

std::string UnitTechItem::getGain() const {
    return LOC_STR(nameKeyOf(m_tech)) + ":" + getPercents();
}

// --- Requests ---

void UnitTechItem::studyNetRequest(int /*payKind*/, void* /*count*/) {
    Json::Value body;
    body["id"] = m_tech->id;
    request(Requests::kStudyForArmy, body, {});
}

void UnitTechItem::boostNetRequest(int payKind, void* /*count*/) {
    Json::Value body;
    // The body carries the way of paying but no technology, whereas a new study sends the
    // technology's id and ignores the way of paying.
    body["t"] = payKind;
    request(Requests::kSpeedUpArmyStudy, body, &UnitTechItem::boostNetCallback);
}

void UnitTechItem::boostNetCallback(NetResponse*) {
    ToastBox::show(LOC_STR("str_toast_accelerate_succ"));
}
