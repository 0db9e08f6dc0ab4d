/*
 * Builds a strip of three icons with numbers from the "resourcePanel" layout and copies the
 * player's coins, zeus and population into them. The numbers are made in `init`, so `syncData`,
 * which writes through their pointers, has to come after it.
 */
#include "Classes/ui/ResourcesBar.h"

#include "assets/catalogue.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/utils/HString.h"

bool ResourcesBar::init() {
    setRootLayout("resourcePanel");
    addPicture("coinImg", image_ui_item_101);
    m_coin = addNumber("coinText", 26);
    addPicture("zeusImg", image_ui_item_100);
    m_zeus = addNumber("zeusText", 26);
    addPicture("popuImg", image_ui_symbol_population);
    m_population = addNumber("popuText", 26);
    return true;
}

void ResourcesBar::syncData() {
    const DataManager& player = DataManager::SharedManager();
    m_coin->setNumber(player.getCoin());
    m_zeus->setNumber(player.getZeus());
    m_population->setString(HString::format("%d/%d", player.getPopulation(), player.getPopulationMax()));
}
