/*
 * Builds both the list of technologies and a line that names the opening level, then lets
 * `refresh` show exactly one of them by the player's level.
 */
#include "Classes/camp/ui/army/UnitlabTechLayer.h"

#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/TechLists.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

constexpr char kLayout[] = "unit_tech_layer";

}  // namespace

bool UnitlabTechLayer::init() {
    setRootLayout(kLayout);
    // Levels count from 0 but are shown from 1: an opening level of 9 reads as 10 here, while
    // `refresh` compares with 9.
    m_closed = addText(
        kLayout, HString::format(LOC_STR("str_toast_unittech_openlv"), ParamsConfig::armtech_open_lv + 1), 24,
        Align::Center);
    m_list = UnitTechList::addTo(getRootWidget(), {.layout = StudyRow::kLayout, .pitch = StudyRow::kPitch});
    m_list->setData(TechLists::war_tech_list());
    return true;
}

void UnitlabTechLayer::refresh() {
    const bool isOpen = DataManager::SharedManager().getLevel() >= ParamsConfig::armtech_open_lv;
    m_closed->setVisible(!isOpen);
    m_list->setVisible(isOpen);
}
