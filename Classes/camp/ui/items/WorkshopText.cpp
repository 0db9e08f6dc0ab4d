/*
 * Makes the workshop's texts: quality names, required levels with their colour, and sentences
 * joined from translated parts.
 */
#include "Classes/camp/ui/items/WorkshopText.h"

#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/slots/EquipItemUIEx.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"

namespace {

constexpr engine::Color3B kTooHighColor{147, 0, 0};
constexpr engine::Color3B kReachedColor{71, 244, 255};

bool isLatin(char byte) {
    // Without the cast, a platform with signed chars would see the bytes of Chinese text as
    // negative, and so as Latin.
    return static_cast<unsigned char>(byte) < 0x80;
}

}  // namespace

std::string WorkshopText::qualityName(const QualityType* quality) {
    std::string name;
    EquipItemUIEx::setEquipQualityInfo(quality, &name, nullptr, nullptr);
    return name;
}

std::string WorkshopText::neededLevel(int level) {
    return UIHelper::getString(LOC_STR("str_necessary_level"), std::to_string(level + 1));
}

void WorkshopText::showLevel(MyLabel& label, const EquipLooksConfig& recipe) {
    label.setString(neededLevel(recipe.level));
    // Both levels count from 0 here, and only the text adds 1: a recipe of level 9 reads as 10,
    // and is reached by a player whose stored level is 9.
    label.setColor(DataManager::SharedManager().getLevel() < recipe.level ? kTooHighColor : kReachedColor);
}

std::string WorkshopText::sentence(std::initializer_list<std::string> parts) {
    std::string text;
    for (const std::string& part : parts) {
        // The empty tests guard back() and front(), which need a character. An empty part adds no
        // space of its own: "a", "" and "b" give "a b".
        if (!text.empty() && !part.empty() && isLatin(text.back()) && isLatin(part.front())) text += ' ';
        text += part;
    }
    return text;
}
