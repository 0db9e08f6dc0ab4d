/*
 * Fills a list with the technologies that TechLists gives for the player's level.
 */
#include "Classes/camp/ui/army/TownCenterTechnologyLayer.h"

#include "Classes/data/DataManager.h"
#include "Classes/data/TechLists.h"

bool TownCenterTechnologyLayer::init() {
    setRootLayout("ui_technology");
    m_list = TechnologyList::addTo(getRootWidget(), {.layout = StudyRow::kLayout, .pitch = StudyRow::kPitch});
    return true;
}

void TownCenterTechnologyLayer::refresh() {
    // The rows follow their technology by themselves.
    const std::vector<TechType*> techs = TechLists::user_tech_list(DataManager::SharedManager().getLevel());
    // Pointers are compared, so the list is updated when other technologies or another order come
    // in, not when a technology's level rises.
    if (techs != m_list->getItems()) m_list->updateData(techs);
}
