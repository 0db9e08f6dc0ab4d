/*
 * Builds the top bar from the "resourceBar" layout and keeps it in step with the player's data.
 * `syncData` rewrites the bar as a whole, while `update` moves the avatar and renews the shield
 * and energy clocks. A touch is held in `m_touchType` from its beginning to its end and then
 * starts what belongs to the area hit. Buying goes from a check of limits through a confirmation
 * box to a network request. During a visit the avatar, level and experience come from the friend's
 * account.
 */
#include "Classes/ui/ResourcesUI.h"

#include "assets/catalogue.h"
#include "Classes/configs/BuyExtendedConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/LevelConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/data/VisitFriendData.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/ui/DialogUtils.h"
#include "Classes/ui/HeroAvatarUI.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/PurchaseDialogHelper.h"
#include "Classes/ui/RollingSubTitles.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/utils/StringUtil.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/sprites/ProgressTimer.h"
#include "net/GameNet.h"
#include "net/Requests.h"

#include <algorithm>
#include <json/value.h>

namespace {

constexpr float kPortraitScale = 0.68f;
constexpr float kWidestName = 140;

using TouchType = ResourcesUI::TouchType;

struct TouchArea {
    const char* widget;
    TouchType type;
};
// Searched from the top by `getTouchType`, so where two areas overlap the earlier one wins. The
// names have to exist in the layout.
constexpr TouchArea kTouchAreas[] = {
    {"avartUI", TouchType::Avatar},
    {"coin_bg", TouchType::Coin},
    {"ruby_bg", TouchType::Ruby},
    {"zeus_bg", TouchType::Zeus},
    {"population_bg", TouchType::Population},
    {"energy_bg", TouchType::Energy},
};

DataManager& player() {
    return DataManager::SharedManager();
}

// The presence of friend data is what marks a visit; there is no separate flag.
bool isVisiting() {
    return player().getVisitFriendData() != nullptr;
}

/// Whose hero the bar shows: the player's, or that of the friend whom he visits.
const UserAccount& host() {
    VisitFriendData* visit = player().getVisitFriendData();
    return visit ? visit->getFriendBasicData().getUserAccount() : player().getUserAccount();
}

/// How much of a level is done, in percent; all of it past the table's end.
float levelProgress(int level, int experience) {
    const LevelConfig* before = ItemConfigs::sharedConfigs()->getLevelConfig(level - 1);
    const LevelConfig* current = ItemConfigs::sharedConfigs()->getLevelConfig(level);
    // The table's experience is a running total, so a level begins where the one before it ends,
    // or at 0 without such an entry.
    const int lower = before ? before->getXp() : 0;
    // An entry that adds nothing would make the divisor below zero or negative, so it counts as
    // done, like a missing one. A negative level gives 0 instead.
    if (!current || current->getXp() <= lower) return level < 0 ? 0 : 100;
    // With 100 for the level before and 300 for this one, 150 experience gives 100 * 50 / 200 = 25
    // percent.
    return 100 * static_cast<float>(experience - lower) / static_cast<float>(current->getXp() - lower);
}

/// Null when all have been bought.
template <class Step>
const Step* nextStep(const std::vector<Step>& steps, int bought) {
    // The number bought is also the index of the next step: of three steps, 2 bought gives the
    // last and 3 bought gives null. `std::ssize` is signed, which keeps the comparison free of a
    // mixed sign. The pointer leads into `steps`, so that vector has to outlive its use.
    return bought >= 0 && bought < std::ssize(steps) ? &steps[static_cast<std::size_t>(bought)] : nullptr;
}

void offerZeus() {
    MyMessageBox::showConfirm(
        LOC_STR("str_confirm_to_buy_diamond"), "",
        {PurchaseDialogHelper::SharedManager(), &PurchaseDialogHelper::confirmToBuyZeusCallback});
}

void tellOfPurchase(const char* key) {
    ToastBox::show(HString::format(LOC_STR("str_toast_buy_success"), LOC_STR(key)));
}

}  // namespace

// Defined here, where `HeroAvatarUI` is a complete type; the header only declares it and holds it
// in a `Ref`.
ResourcesUI::ResourcesUI() = default;
ResourcesUI::~ResourcesUI() = default;

bool ResourcesUI::init() {
    setRootLayout("resourceBar");
    addHero();
    addNamePlate();
    addShield();

    m_coin = addCount("coin", image_ui_item_101);
    m_zeus = addCount("zeus", image_ui_item_100);
    m_ruby = addCount("ruby", image_ui_item_107);
    m_population = addCount("population", image_ui_symbol_population);
    m_energy = addCount("energy", image_ui_item_106);
    // Kept in a field because `showCoinSign` changes its picture and makes it blink; the signs
    // added below stay as they are.
    m_coinSign = addPicture("coin_add", image_ui_resource_add);
    for (const char* name : {"zeus_add", "population_add", "energy_add"})
        addPicture(name, image_ui_resource_add);
    setBackground("energy_wait", image_ui_resource_bg);
    // The text sits in the same widget as its background, so `showEnergy` hides both at once.
    m_energyWait = addLabel("energy_wait", "", 18);
    // Decided once, when the bar is built, as is the place of the subtitles below.
    widget("resource_stat")->setVisible(!isVisiting());

    m_subTitles = put(isVisiting() ? "visit_subtitle" : "rolling_subtitle", RollingSubTitles::create());
    m_subTitles->setVisible(false);
    // Nothing has been shown yet, so this call gets past the comparison in `updateEnergyCountdown`
    // and fills the clock and the energy count before the first `syncData`.
    updateEnergyCountdown(player().getHeroData().getNextEngWait());
    return true;
}

void ResourcesUI::addHero() {
    addPicture("xp_bg", image_camp_expBar_bg);
    m_experience =
        put("xp_bg", engine::make<engine::ProgressTimer>(UIHelper::createSprite(image_camp_expBar)));
    m_experience->setType(engine::ProgressTimer::Type::Bar);
    // Together with the change rate of 0 in x and 1 in y, this makes the bar grow in height only,
    // from the edge at y = 0; its width stays whole.
    m_experience->setMidpoint({0, 0});
    m_experience->setBarChangeRate({0, 1});

    const ClassType* hero = isVisiting() ? host().getHeroClassType() : player().getHeroType();
    m_avatar = HeroAvatarUI::create();
    m_avatar->setSkeletonScale(kPortraitScale);
    // The hero's class may be null, and then the avatar is given a null unit type.
    m_avatar->setHeroType(hero ? hero->toUnitType() : nullptr, host().getIconIndex());
    m_avatar->setLayout(getAvatarWidget(), image_ui_hero_frame_clip);
    addPicture("avatar_frame", image_camp_heroframe);
    addPicture("vip", image_ui_item_vip);

    setBackground("padding", image_hero_avatar_padding);
    m_level = addLabel("xpLevel", "", 20);
}

void ResourcesUI::addNamePlate() {
    // Plate, back and text share one widget and are put in from back to front. `showName` later
    // sizes the first two around the third.
    m_namePlate = put("name", UIHelper::createNineSlice(image_camp_heroname_noard));
    m_nameBack = put("name", UIHelper::createNineSlice(image_ui_name_bg));
    m_name = addLabel("name", "", 20);
    m_name->setMaxWidth(kWidestName);
}

void ResourcesUI::addShield() {
    setBackground("shield", image_ui_resource_bg);
    addPicture("shieldImg", image_ui_pvp_shield);
    m_shieldTime = addLabel("shieldText", "", 20);
}

// Fills three widgets named after the resource: "coin" needs "coin_bg", "coinImg" and "coinText"
// in the layout. The "_bg" one is also the touch area listed in `kTouchAreas`.
MyNumber* ResourcesUI::addCount(const std::string& name, const ImageData& icon) {
    setBackground(name + "_bg", image_ui_resource_bg);
    addPicture(name + "Img", icon);
    return addNumber(name + "Text", 22, Align::Right);
}

// --- Showing ---

void ResourcesUI::syncData() {
    // The default of true lets the sync run when the key is not on the board. With false the whole
    // method is skipped, so numbers put in by `setResourceCount` stay.
    if (!SharedMapManager::sharedManager().getValue(MyProtocal::kResUISyncData, true).value<bool>()) return;
    m_avatar->updateAvatarIndex(host().getIconIndex());
    showName();
    // Levels count from 0 in the data and from 1 on the screen, so level 0 reads "Level.1".
    m_level->setString(HString::format("Level.%d", host().getLevel() + 1));
    setResourceCount(kCoin, player().getCoin());
    setResourceCount(kZeus, player().getZeus());
    setResourceCount(kRuby, player().getRuby());
    showPopulation();
    showEnergy();
    updatePvpShiledInfo();
    setXpScale();
    setVip();
}

void ResourcesUI::update(float seconds) {
    m_avatar->update(seconds);
    updatePvpShiledInfo();
    updateEnergyCountdown(player().getHeroData().getNextEngWait());
}

// Changes only what is shown; the player's data stay as they are.
void ResourcesUI::setResourceCount(ResourceType type, int count) {
    switch (type) {
        case kCoin:
            // The sign goes by the room left in the player's data, not by `count`.
            showCoinSign();
            m_coin->setNumber(count);
            break;
        case kZeus:
            m_zeus->setNumber(count);
            break;
        case kRuby:
            m_ruby->setNumber(count);
            break;
    }
}

void ResourcesUI::showCoinSign() {
    const bool isFull = player().getCointLimitRest() <= 0;
    // A blink switches visibility, so stopping it halfway can leave the sign hidden; hence it is
    // shown again right after. Stopping first also keeps repeated syncs from piling up one endless
    // blink on another.
    m_coinSign->stopAllActions();
    m_coinSign->setVisible(true);
    ResourceDataHelper::createSpirte(isFull ? image_ui_coin_upperlimit : image_ui_resource_add, m_coinSign);
    if (isFull) m_coinSign->runAction(engine::make<engine::Forever>(engine::make<engine::Blink>(1.f, 1)));
}

void ResourcesUI::showName() {
    m_name->setString(player().getUserName());
    const float text = m_name->getRealSize().width;
    // This is the picture's own size, not the present one, so the plate can shrink again when a
    // shorter name follows a long one.
    const engine::Size least = m_nameBack->getImageSize();
    WidgetLayout* box = widget("name");
    // With a text of 120 and a picture of 150 the box becomes 180 wide and the back 170. With a
    // text of 60 both stay at 150, since 120 and 110 fall below it.
    box->setContentSize({std::max(text + 60, least.width), box->getHeight()});
    m_namePlate->setContentSize(box->getContentSize());
    m_nameBack->setContentSize({std::max(text + 50, least.width), least.height});
    // The new size has moved the middle of the box, so its children are centred again, and only
    // after they have their own new sizes.
    for (const engine::Ref<Node>& part : box->getChildren())
        UIHelper::setNodeToCenter(box, part);
}

void ResourcesUI::showPopulation() {
    m_population->setString(HString::format("%d/%d", player().getPopulation(), player().getPopulationMax()));
}

void ResourcesUI::showEnergy() {
    const int energy = player().getHeroData().getEng();
    const int limit = player().getEngLimit();
    m_energy->setString(HString::format("%d/%d", energy, limit));
    // The countdown is for energy still to come, so at the limit or above it, say 10 of 10, it is
    // hidden.
    widget("energy_wait")->setVisible(energy < limit);
}

void ResourcesUI::setXpScale() {
    m_experience->setPercentage(levelProgress(host().getLevel(), host().getExp()));
}

void ResourcesUI::setVip() {
    widget("vip")->setVisible(player().getUserAccount().isVip());
}

void ResourcesUI::updatePvpShiledInfo() {
    // The account holds the moment when the shield ends. The rest is worked out anew from the
    // server's time on each call, so it cannot drift as a counter in frames would.
    const std::int64_t left = player().getUserAccount().getPvpShield() - GameNet::instance().serverTime();
    widget("shield")->setVisible(left > 0);
    if (left > 0) m_shieldTime->setString(StringUtil::toClock(left));
}

void ResourcesUI::updateEnergyCountdown(std::int64_t seconds) {
    // Called from each `update`, but the work below runs only when the value has changed. The
    // field starts as an empty optional, which equals no number, so the first call always goes
    // through.
    if (std::exchange(m_shownEnergyWait, seconds) == seconds) return;
    // Comes before `showEnergy`, which then reads the energy as this call leaves it.
    player().getHeroData().updateGetEng();
    // 125 seconds give 125 / 60 = 2 and 125 % 60 = 5, shown as "+1 in 02:05".
    m_energyWait->setString(HString::format("+1 in %02d:%02d", seconds / 60 % 60, seconds % 60));
    showEnergy();
}

void ResourcesUI::startRollingSubTitles() {
    m_subTitles->start();
}

// --- Touches ---

TouchType ResourcesUI::getTouchType(engine::Point point) {
    for (const TouchArea& area : kTouchAreas) {
        if (UIHelper::hitTest(point, widget(area.widget))) return area.type;
    }
    return TouchType::None;
}

bool ResourcesUI::ccTouchBegan(engine::Touch* touch, engine::Event*) {
    // A hidden bar answers to no touch, though its widgets still have their places.
    m_touchType = isVisible() ? getTouchType(touch->getLocation()) : TouchType::None;
    // On a visit only the avatar can be touched, so none of the purchases can be started from
    // here.
    if (isVisiting() && m_touchType != TouchType::Avatar) m_touchType = TouchType::None;
    return m_touchType != TouchType::None;
}

void ResourcesUI::ccTouchEnded(engine::Touch* touch, engine::Event*) {
    // Cleared before anything is opened, so the next touch starts afresh whatever the action does.
    const TouchType type = std::exchange(m_touchType, TouchType::None);
    // A finger that has slid away does nothing: begun on the coins and lifted over the zeus, the
    // two types differ.
    if (type != getTouchType(touch->getLocation())) return;
    switch (type) {
        case TouchType::None:
            break;
        case TouchType::Avatar:
            isVisiting() ? showFriendProfile() : startDepot();
            break;
        case TouchType::Coin:
            addCoin();
            break;
        case TouchType::Ruby:
            openRubySourceDiag();
            break;
        case TouchType::Zeus:
            openStoreDiamondDiag();
            break;
        case TouchType::Population:
            addpopulation();
            break;
        case TouchType::Energy:
            addEnergy();
            break;
    }
}

void ResourcesUI::ccTouchCancelled(engine::Touch*, engine::Event*) {
    m_touchType = TouchType::None;
}

void ResourcesUI::startDepot() {
    // On the map no dialog is opened here; an event is posted and the rest is left to its
    // listeners.
    if (SceneManager::sharedManager().getCurrentSceneType() == SceneManager::kMap) {
        EventUtil::postEvent(MyProtocal::kMapFocusHero);
    } else {
        openHeroInfoDialog();
    }
}

void ResourcesUI::showFriendProfile() {
    openFriendInfoDialog();
}

// --- Coins for zeus ---

void ResourcesUI::addCoin() {
    // Exchanges still allowed: with 5 permitted and 5 used this is 0, and the player is told so.
    // Full coins are checked first, so that message wins when both hold.
    const int left = ParamsConfig::coin_ex_times - player().getFinanceData().getCoinExchange();
    if (player().getCointLimitRest() <= 0) {
        ToastBox::show(LOC_STR("str_coin_on_limit"));
    } else if (left <= 0) {
        ToastBox::show(LOC_STR("str_businessman_gone"));
    } else {
        const int zeus = ParamsConfig::coin_ex_diamonds;
        const std::string text =
            UIHelper::getString(LOC_STR("str_cost_tpl"), UIHelper::getPurchaseMessageIcon(0, 0, zeus)) +
            UIHelper::getString(LOC_STR("str_remaining_num"), LOC_STR("str_exchange"), std::to_string(left));
        DialogUtils::confirmToPurchase(
            0, 0, zeus, HString::format(LOC_STR("str_exchange_glod"), ParamsConfig::coin_ex_coins),
            UIHelper::AnalysisTextToLayer(text, 400, 28), {this, &ResourcesUI::addCoinCallback});
    }
}

// Runs once the player has agreed to the price. He is asked a second time only when the bought
// coins do not all fit.
void ResourcesUI::addCoinCallback(int, void*) {
    const int room = player().getCointLimitRest();
    if (room >= ParamsConfig::coin_ex_coins) {
        // Takes the same way as an OK in the second box, so the request is sent from one place.
        addCoinConfirm(BoxAnswer::kOk, nullptr);
        return;
    }
    // For 1000 coins with room for 300, the question names 700 as too many and the present coins
    // plus 300 as the new total.
    const std::string question = HString::format(
        LOC_STR("str_coin_on_limit_confirm"), ParamsConfig::coin_ex_coins - room, player().getCoin() + room);
    MyMessageBox::showConfirm("", question, {this, &ResourcesUI::addCoinConfirm});
}

void ResourcesUI::addCoinConfirm(int button, void*) {
    if (button == BoxAnswer::kOk) request(Requests::kBuyCoins, {}, {});
}

// --- Energy ---

void ResourcesUI::addEnergy() {
    const auto* step =
        nextStep(BuyExtendedConfig::sharedConfigs()->getEngSteps(), player().getHeroData().getEngExpandNum());
    if (!step) {
        ToastBox::show(LOC_STR("str_refills_tip_2"));
        return;
    }
    // A step costs either zeus, when `t` is 0, or coins. A cost of 50 becomes 50 zeus and 0 coins
    // in the first case, and 0 zeus and 50 coins in the second, through `step->cost - zeus` below.
    const int zeus = step->t == 0 ? step->cost : 0;
    // Catches a lack of zeus only; with a price in coins `zeus` is 0 and the question is asked.
    if (zeus > player().getZeus()) {
        offerZeus();
        return;
    }
    DialogUtils::confirmToPurchase(
        step->cost - zeus, 0, zeus, HString::format(LOC_STR("str_refills_tip_1"), step->v),
        CallObj(this, &ResourcesUI::addEnergyRequest).askedBy({this, &ResourcesUI::addEnergy}));
}

void ResourcesUI::addEnergyRequest(int payKind, void*) {
    Json::Value body;
    // The way of paying comes from the answered dialog, not from the step, and is sent as text.
    body["t"] = UIHelper::getCurTypeStr(payKind);
    request(Requests::kBuyEnergy, body, &ResourcesUI::addPopuRequestCallback);
}

void ResourcesUI::addPopuRequestCallback(NetResponse*) {
    tellOfPurchase("str_energy");
}

// --- Room for more people ---

void ResourcesUI::addpopulation() {
    const auto* step = nextStep(BuyExtendedConfig::sharedConfigs()->getPopuSteps(),
                                player().getArmyData().getExpPopuLevel());
    // The reasons to refuse are tried in order: no step left, level too low, too little zeus. The
    // player hears only the first that applies.
    if (!step) {
        ToastBox::show(LOC_STR("str_population_reached_the_limit"));
    } else if (player().getLevel() < step->lv) {
        // `lv` counts from 0 like the player's level, so a step with 9 is announced as level 10.
        ToastBox::show(HString::format(LOC_STR("str_population_cap_tips_fail"), step->lv + 1));
    } else if (step->price > player().getZeus()) {
        offerZeus();
    } else {
        DialogUtils::confirmToPurchase(
            0, 0, step->price, HString::format(LOC_STR("str_expansion_population_cap"), step->popu),
            CallObj(this, &ResourcesUI::requestAddPopu).askedBy({this, &ResourcesUI::addpopulation}));
    }
}

// Checks neither level nor price and uses neither argument, so a caller has to have settled both
// before.
void ResourcesUI::requestAddPopu(int, void*) {
    request(Requests::kBuyRoom, Json::objectValue, &ResourcesUI::requestAddPopuCallback);
}

void ResourcesUI::requestAddPopuCallback(NetResponse*) {
    tellOfPurchase("str_population");
}
