/*
 * Compares the player's level with the one required and explains a refusal in a toast.
 */
#include "Classes/ui/OpeningLevel.h"

#include "Classes/data/DataManager.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"

bool checkOpeningLevel(int level, const std::string& key) {
    if (DataManager::SharedManager().getLevel() >= level) return true;
    ToastBox::show(openingLevelText(level, key));
    return false;
}

std::string openingLevelText(int level, const std::string& key) {
    // Shows one more than the given level, so 4 reads as 5; `1LL` keeps the sum from overflowing
    // an int.
    return UIHelper::getString(LOC_STR(key), std::to_string(level + 1LL));
}
