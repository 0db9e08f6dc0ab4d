#include "Classes/camp/ui/army/TownCenterTechnologyLayer.h"

#include "Classes/data/DataManager.h"
#include "Classes/data/TechLists.h"

bool TownCenterTechnologyLayer::init() {
    setRootLayout("ui_technology");
    m_list = TechnologyList::addTo(getRootWidget(), {.layout = StudyRow::kLayout, .pitch = StudyRow::kPitch});
    m_list->setData(TechLists::user_tech_list(DataManager::SharedManager().getLevel()));
    return true;
}
