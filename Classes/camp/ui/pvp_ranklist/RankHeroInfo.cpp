#include "Classes/camp/ui/pvp_ranklist/RankHeroInfo.h"

#include "assets/catalogue.h"
#include "Classes/camp/figures/UnitShow.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/QualityType.h"
#include "Classes/data/PvpHeroInfoData.h"
#include "Classes/ui/controls/CCScrollLabel.h"
#include "Classes/ui/controls/LevelUI.h"
#include "Classes/ui/slots/EquipItemUIEx.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonBuilder.h"

namespace {

const engine::Rect kSlotInsets{42, 40, 1, 1};
constexpr struct {
    const char* widget;
    const ImageData* placeholder;
} kEquipmentSlots[] = {
    {"el_helmet", &image_et_helmet},      {"el_weapon", &image_et_weapon},
    {"el_cloth", &image_et_cloth},        {"el_pants", &image_et_pants},
    {"el_shoe", &image_et_shoe},          {"el_decorate1", &image_et_decorate},
    {"el_decorate2", &image_et_decorate},
};
constexpr int kSkillSlots = 3;
constexpr float kSlotRim = 11;  // both sides together

std::string skillSlot(int number) {
    return "skill" + std::to_string(number);
}

}  // namespace

Json::Value RankHeroInfo::askFor(int uid) {
    return JsonBuilder().set("pear_uid", uid).build();
}

void RankHeroInfo::show(const Json::Value& reply) {
    PvpHeroInfoData hero;
    hero.fromJson(reply);
    openDialog<RankHeroInfo>(hero);
}

bool RankHeroInfo::init(const PvpHeroInfoData& hero) {
    if (!CloseButtonDialog::init("pvprank_hero.json")) return false;
    addFigure(hero);
    addEquipment(hero);
    addSkills(hero);
    addSignature(hero.getSign());
    return true;
}

void RankHeroInfo::setContentBackground() {
    CloseButtonDialog::setContentBackground();
    setContentBg(setBackground("sheet", image_ui_savelineup_board, {45, 40, 1, 1}));
}

void RankHeroInfo::addFigure(const PvpHeroInfoData& hero) {
    setBackground("hero_name", image_ui_text_darkback);
    addLabel("hero_name", hero.getName(), 20);
    setBackground("unit_show", image_ui_forge_showbaord);
    UnitShow* figure = put("unit_show", UnitShow::create(), Align::Bottom);
    figure->setShowBack(false);
    figure->setClassType(ClassType::getHeroClassType(hero.getHerotype()), hero.getEquipIDs());
}

void RankHeroInfo::addEquipment(const PvpHeroInfoData& hero) {
    setBackground("equips_board", image_ui_forge_showbaord);
    for (const auto& slot : kEquipmentSlots) {
        setBackground(slot.widget, image_ui_forge_typeboard, kSlotInsets);
        addPicture(slot.widget, *slot.placeholder);
    }

    const std::vector<int>& qualities = hero.getEquipQuals();
    int ornaments = 0;
    for (std::size_t i = 0; i < hero.getEquipIDs().size(); ++i) {
        const int id = hero.getEquipIDs()[i];
        const EquipLooksConfig* look = BattleConfigs::sharedConfigs()->getEquipLookConfig(id);
        if (!look || !look->slot) continue;
        std::string slot = look->slot->name;
        if (look->slot == &HeroItemUIType::el_decorate) slot += std::to_string(++ornaments);
        if (!findWidget(slot)) continue;

        const QualityType* quality = i < qualities.size() ? QualityType::Get(qualities[i]) : nullptr;
        std::string qualityName;
        EquipItemUIEx::setEquipQualityInfo(quality, &qualityName, nullptr, nullptr);
        fillSlot(slot, EquipItemUIEx::createQualityFrame(quality), id,
                 UIHelper::getItemName(id) + (quality ? ":" + qualityName : ""));
    }
}

void RankHeroInfo::addSkills(const PvpHeroInfoData& hero) {
    setBackground("heroskills", image_ui_forge_showbaord);
    for (int number = 1; number <= kSkillSlots; ++number)
        setBackground(skillSlot(number), image_ui_forge_typeboard, kSlotInsets);

    int number = 0;
    for (const auto& [id, level] : hero.getSkills()) {
        if (++number > kSkillSlots) break;
        fillSlot(skillSlot(number), nullptr, id, UIHelper::getItemName(id));
        LevelUI* badge = put(skillSlot(number), LevelUI::create(level + 1), Align::Top);
        badge->setPositionY(widget(skillSlot(number))->getContentSize().height);
    }
}

void RankHeroInfo::fillSlot(const std::string& slot, engine::Node* back, int itemId,
                            const std::string& name) {
    const engine::Size size = widget(slot)->getContentSize();
    CCScaleButton* button =
        addButton(widget(slot), CCScaleButton::create(image_ui_forge_typeboard, true, size, kSlotInsets));
    button->setScaleParam(1);
    button->setTarget([name] { ToastBox::show(name); });
    for (engine::Node* picture : {back, static_cast<engine::Node*>(UIHelper::createItemIcon(itemId))}) {
        if (!picture) continue;
        UIHelper::shrinkToFit(picture, {size.width - kSlotRim, size.height - kSlotRim});
        UIHelper::addNodeToCenter(button, picture);
    }
}

void RankHeroInfo::addSignature(const std::string& motto) {
    setBackground("sign_back", image_ui_forge_showbaord);
    setBackground("sign_title", image_ui_text_darkback);
    put("sign_title", MyLabel::createByKey("str_signature", 24, true));
    WidgetLayout* box = widget("hero_signature");
    box->addChild(CCScrollLabel::create(motto, 20, box->getContentSize()));
}
