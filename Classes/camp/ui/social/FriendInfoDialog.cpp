#include "Classes/camp/ui/social/FriendInfoDialog.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/social/AttrExplainLayer.h"
#include "Classes/camp/ui/social/HeroPortrait.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/data/VisitFriendData.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/UnitBattleData.h"

namespace {

constexpr int kLegendZ = 100;

}  // namespace

void openFriendInfoDialog() {
    openDialog<FriendInfoDialog>();
}

bool FriendInfoDialog::init() {
    VisitFriendData* visit = DataManager::SharedManager().getVisitFriendData();
    if (!visit || !CloseButtonDialog::init("ui_friend_info.json", "str_player_profile")) return false;
    const BasicData& host = visit->getFriendBasicData();
    const UserAccount& account = host.getUserAccount();

    setBackground("panelBg", image_ui_savelineup_board, {30, 30, 1, 1});
    put("head", engine::make<HeroPortrait>(host.getHeroData().getHeroType(), account.getIconIndex(),
                                           HeroPortrait::kLarge));
    for (const char* row : {"infoBg1", "infoBg2", "infoBg3", "infoBg4", "infoBg5"})
        setBackground(row, image_ui_forge_showbaord);
    addLabel("userNameHead", LOC_STR("str_user_name"), 20, Align::Left)->setColor(Colors::kSoftInk);
    addLabel("userName", account.getName(), 20, Align::Left);
    addValues(host);

    setBackground("sign_title", image_campbuilding_back);
    addLabel("sign_title", LOC_STR("str_signature"), 24);
    addText("sign", account.getSignature(), 20)->setColor(Colors::kSoftInk);

    m_help = addButton("helpbtn", image_extended_content_board, {this, &FriendInfoDialog::toAttrLayer});
    UIHelper::addNodeToCenter(m_help, UIHelper::createSprite(image_restraint_helpbtn));
    listen(MyProtocal::kHideAttrLayer, {this, &FriendInfoDialog::onHideAttr});
    return true;
}

void FriendInfoDialog::addValues(const BasicData& host) {
    const auto addValue = [this](const char* name, int value) {
        addLabel(name, std::to_string(value), 20, Align::Left);
    };
    const UnitBattleData hero = host.getHeroData().getHeroBattleData();
    AttrExplainLayer::addIcons(*this);
    addValue("medal_value", host.getUserAccount().getMetal());
    addValue("wins_value", host.getHeroData().getPvpWeekAtWin());
    addValue("life_value", static_cast<int>(hero.hp));
    addValue("armor_value", static_cast<int>(hero.ar));
    addValue("magic_value", static_cast<int>(hero.mp));
    addValue("atk_value", static_cast<int>(hero.at));
}

void FriendInfoDialog::toAttrLayer() {
    showHelpButton(false);
    AttrExplainLayer* legend = AttrExplainLayer::create();
    legend->setPosition(widget("panelBg")->getPosition());
    addChild(legend, kLegendZ);
}

void FriendInfoDialog::showHelpButton(bool shown) {
    m_help->setVisible(shown);
    m_help->setEnabled(shown);
}
