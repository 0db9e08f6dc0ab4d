#include "Classes/camp/ui/army/UnitlabTechLayer.h"

#include "Classes/camp/ui/army/UnitTechItem.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/TechLists.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

constexpr char kLayout[] = "unit_tech_layer";

using UnitTechList = ListOf<UnitTechItem, ArmTechType*>;

}  // namespace

bool UnitlabTechLayer::init() {
    setRootLayout(kLayout);
    if (DataManager::SharedManager().getLevel() < ParamsConfig::armtech_open_lv) {
        addText(kLayout,
                HString::format(LOC_STR("str_toast_unittech_openlv"), ParamsConfig::armtech_open_lv + 1), 24,
                Align::Center);
        return true;
    }
    UnitTechList::addTo(getRootWidget(), {.layout = StudyRow::kLayout, .pitch = StudyRow::kPitch})
        ->setData(TechLists::war_tech_list());
    return true;
}
