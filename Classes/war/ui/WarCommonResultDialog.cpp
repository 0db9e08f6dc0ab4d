/*
 * Gives the dialogs after a fight their common pieces and runs the recruiting of the fallen. init
 * copies the result and must come first, since the losses, the cost and the notices are read from
 * that copy. addLosses decides whether the supply and speed-up buttons exist at all. From there
 * control goes from the supply button to a cost dialog, to the request and to its reply, which
 * hides that button; refresh then offers the speed-up while the army is still recruiting.
 */
#include "Classes/war/ui/WarCommonResultDialog.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/Prices.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/CallingUnitManager.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/ui/DialogUtils.h"
#include "Classes/ui/ForceLossList.h"
#include "Classes/ui/Herald.h"
#include "Classes/ui/PurchaseDialogHelper.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/war/ui/PrepareUI.h"
#include "Classes/war/ui/WarInfoData.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "net/Requests.h"

using engine::make;

namespace {

constexpr float kBoardInset = 30;
constexpr float kListInset = 10;
constexpr char kSample[] =
    R"({"win":true, "rew":[100,4,101,5], "rate":3, "loss":[10,5,20,3,21,10,22,30,11,5,12,6]})";

DataManager& player() {
    return DataManager::SharedManager();
}

/// Those of the fallen whom the player can recruit.
std::vector<ClassType_CountData> replaceable(std::vector<ClassType_CountData> losses) {
    // The list is a copy, so the dialog can still show all the losses, heroes and locked classes
    // included.
    std::erase_if(losses, [](const ClassType_CountData& loss) {
        const ClassType* type = loss.getClassType();
        return !type || !type->isNormalUnit() || loss.getCount() <= 0 ||
               !player().isUnitOpen(player().getHeroData().getHeroTypeID(), type);
    });
    return losses;
}

bool isSpeedUpFree() {
    // The last free level is itself still free.
    return player().getLevel() <= Prices::kLastLevelOfFreeSpeedUps;
}

}  // namespace

bool WarCommonResultDialog::isNeedSupply(int fightType) {
    using Info = WarInfoData;
    // Everything from kSimulator through kTaskTutorial, both ends included, costs no soldiers. The
    // test rests on the numeric order of these constants, so a new kind numbered between them is
    // exempt too.
    return fightType != Info::kPvpCompare && fightType != Info::kSetLayout &&
           (fightType < Info::kSimulator || fightType > Info::kTaskTutorial);
}

bool WarCommonResultDialog::init(const std::string& layout, const WarResultData* result) {
    if (!CloseButtonDialog::init(layout)) return false;
    if (result) {
        m_result = *result;
    } else {
        m_result.fromJson(JsonUtil::GetJsonFromString(kSample), nullptr);
        m_result.win = true;
    }
    const engine::Size grid = widget("backGrid")->getContentSize();
    engine::NineSlice* board = UIHelper::createNineSlice(
        image_ui_savelineup_board, {grid.width - kBoardInset, grid.height - kBoardInset});
    put("backGrid", board, Align::Center, -1);
    m_confirmButton =
        addBoardButton("close", image_ui_button_confirm, {this, &CloseButtonDialog::closeCallback});
    return true;
}

void WarCommonResultDialog::onEnter() {
    CloseButtonDialog::onEnter();
    // In a lesson the pointer is on another button.
    if (m_supplyButton && m_supplyButton->isVisible() && m_result.fightType != WarInfoData::kNewTaskTutorial)
        showSlashBorder();
}

void WarCommonResultDialog::refresh() {
    // Speed-up items may have been too few to end it.
    if (m_speedUpButton)
        m_speedUpButton->setVisible(!m_supplyButton->isVisible() &&
                                    player().getArmyData().getRecrTimeEnd() != 0);
}

// --- Pieces for the dialogs ---

CCScaleButton* WarCommonResultDialog::addBoardButton(const std::string& name, const ImageData& icon,
                                                     Handler handler) {
    return addButton(widget(name), PrepareUI::createBoardButton(icon, std::move(handler)));
}

MyLabel* WarCommonResultDialog::addHeading(const std::string& name, const std::string& text, float fontSize) {
    setBackground(name, image_campbuilding_back);
    return addLabel(name, text, fontSize);
}

void WarCommonResultDialog::addTitleText(const std::string& key) {
    addLabel("title_text", LOC_STR(key), 34);
}

void WarCommonResultDialog::addWell(const std::string& name) {
    setBackground(name, image_ui_forge_showbaord);
}

void WarCommonResultDialog::setWarRrewards(const std::string& iconWidget, const ImageData& icon,
                                           const std::string& countWidget, int count) {
    addPicture(iconWidget, icon);
    // A negative number brings its own sign: 5 becomes "+5", 0 becomes "+0" and -5 stays "-5".
    addLabel(countWidget, (count < 0 ? "" : "+") + std::to_string(count), 20, Align::Left);
}

void WarCommonResultDialog::addLosses(const std::string& heading, const std::string& supplyWidget) {
    // The first entry speaks for the whole list: when it is a hero or has no class, there are no
    // buttons.
    const ClassType* first = m_result.loss.empty() ? nullptr : m_result.loss.front().getClassType();
    WidgetLayout* well = widget("combat_loss_list");
    if (isNeedSupply(m_result.fightType) && first && !first->isHero()) {
        addSupplyButtons(supplyWidget);
    } else {
        // Stretches the list to the right edge of the unused button place: from 20 to 500 it
        // becomes 480 wide. This has to happen before ForceLossList is created below, which takes
        // its width from the well.
        const float right = widget(supplyWidget)->getBoundingBox().maxX();
        well->setContentSize({right - well->getPositionX(), well->getHeight()});
    }
    addHeading("combat_loss_title", heading, 20);
    addWell("combat_loss_list");
    if (m_result.loss.empty())
        addLabel("combat_loss_list", LOC_STR("str_not_lose_soldiers"), 20);
    else
        put("combat_loss_list", ForceLossList::create(well->getWidth() - kListInset))->setData(m_result.loss);
}

// Both buttons stand in the same widget, and refresh keeps the speed-up hidden as long as the
// supply button is visible. The border is in that widget too, so one border serves whichever
// button shows.
void WarCommonResultDialog::addSupplyButtons(const std::string& name) {
    m_supplyButton =
        addBoardButton(name, image_ui_replenish_btn, {this, &WarCommonResultDialog::supplyBtnCallback});
    m_speedUpButton =
        addBoardButton(name, image_ui_speedup_btn, {this, &WarCommonResultDialog::speedUpBtnCallback});
    if (isSpeedUpFree())
        UIHelper::addNodeToLeftBottom(m_speedUpButton, UIHelper::createSprite(image_free_tip));
    m_border = put(name, UIHelper::createSprite(image_ui_spell_ready), Align::Center, -1);
    hideSlashBorder();
}

void WarCommonResultDialog::toastOverCoin() const {
    if (m_result.overCoin > 0)
        Herald::instance().tell(HString::format(LOC_STR("str_coin_on_limit_notice"), m_result.overCoin));
}

void WarCommonResultDialog::showSlashBorder() {
    // Stops a run that is still going, so that two never overlap. The border starts fully
    // transparent, because Show makes it visible before the fade begins; the whole run takes 2.4
    // seconds.
    hideSlashBorder();
    m_border->setOpacity(0);
    m_border->runAction(make<engine::Sequence>(make<engine::Show>(), make<engine::FadeIn>(0.4f),
                                               make<engine::Blink>(1.6f, 2), make<engine::FadeOut>(0.4f)));
}

void WarCommonResultDialog::hideSlashBorder() {
    m_border->stopAllActions();
    m_border->setVisible(false);
}

// --- Recruiting the fallen anew ---

int WarCommonResultDialog::supplyCost() const {
    // Summed in 64 bits, since 30000 soldiers at 100000 coins would already pass the range of a
    // 32-bit int.
    std::int64_t coins = 0;
    for (const ClassType_CountData& loss : replaceable(m_result.loss)) {
        // A class without a recruiting row adds nothing to the price.
        if (const RecruitLevelConfig* row = player().getRecruitLevelConfig(loss.getClassType()))
            coins += std::int64_t{loss.getCount()} * row->recruitCoin;
    }
    return toInt(coins);
}

void WarCommonResultDialog::supplyBtnCallback() {
    // With nothing to pay for, the button does nothing.
    if (const int coins = supplyCost(); coins != 0) {
        PurchaseDialogHelper::SharedManager()->showCostDialog(
            coins, 0, 0, LOC_STR("str_replenish_tip"), {this, &WarCommonResultDialog::supplyBtnNetRequest});
    }
}

void WarCommonResultDialog::supplyBtnNetRequest(int payKind, void* /*count*/) {
    Json::Value units;
    // Starts from the same filter as supplyCost, so classes that the player cannot recruit are
    // neither priced nor sent.
    for (const ClassType_CountData& loss : replaceable(m_result.loss))
        units.append(JsonBuilder().set("id", loss.getType()).set("count", loss.getCount()).build());
    // Nothing was appended, so there is no request to make.
    if (units.empty()) return;
    request(Requests::kRecruit,
            JsonBuilder().setObject("units", units).set("t", UIHelper::getCurTypeStr(payKind)).build(),
            &WarCommonResultDialog::recruitNetCallbak)
        .onFailure({this, &WarCommonResultDialog::onNotRecruited});
}

void WarCommonResultDialog::onNotRecruited(NetResponse* reply) {
    // A refusal takes the supply button away as well, so it cannot be pressed again in this
    // dialog.
    m_supplyButton->setVisible(false);
    hideSlashBorder();
    UIHelper::showFailure(reply);
}

void WarCommonResultDialog::recruitNetCallbak(NetResponse* /*reply*/) {
    m_supplyButton->setVisible(false);
    // The supply button is gone by now, so the border draws the eye to the speed-up that takes its
    // place.
    showSlashBorder();
    ToastBox::show(LOC_STR("str_toast_recruit_start"));
}

void WarCommonResultDialog::speedUpBtnCallback() {
    // The free way skips the confirmation and sends 0 as the pay kind.
    if (isSpeedUpFree()) return speedUpBtnNetRequest(0, nullptr);
    // Without any time left to wait there is nothing to confirm.
    if (const std::int64_t seconds = CallingUnitManager::getInstance().getCallingTotalTime(); seconds > 0) {
        DialogUtils::confirmToSpeedUp(static_cast<float>(seconds),
                                      {this, &WarCommonResultDialog::speedUpBtnNetRequest});
    }
}

void WarCommonResultDialog::speedUpBtnNetRequest(int payKind, void* /*count*/) {
    // The player has found the button, so it needs no more pointing at.
    hideSlashBorder();
    UIHelper::showFailure(request(Requests::kSpeedUpRecruiting, JsonBuilder().set("t", payKind).build(),
                                  &WarCommonResultDialog::speedUpBtnNetCallback));
}

void WarCommonResultDialog::speedUpBtnNetCallback(NetResponse* /*reply*/) {
    // The button is not hidden here: refresh does that when the end time reads 0, and leaves it
    // for another press otherwise.
    ToastBox::show(LOC_STR("str_toast_accelerate_succ"));
}
