/*
 * Runs two animations side by side: the figure's own, which `onOver` picks anew each time one
 * ends, and that of a sign over his head, which this class has to update itself. The crusade's
 * state, read again as each new second is reported, decides what is seen: the sign while the fight
 * is open, otherwise the countdown in the badge. A tap starts the crusade, or tells the player
 * which level it takes.
 */
#include "Classes/camp/buildings/CampWorldBossNpc.h"

#include "assets/catalogue.h"
#include "Classes/camp/buildings/CampUpgradeLayer.h"
#include "Classes/camp/CampUI.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/CrusadeManager.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/OpeningLevel.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MathUtils.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"

namespace {

constexpr char kStand1[] = "stand1";
constexpr char kStand2[] = "stand2";
constexpr const char* kGestures[] = {kStand2, "stand3", "stand4"};
constexpr float kGestureChance = 0.15f;
constexpr float kScale = 0.65f;
constexpr float kSignHeight = 1.2f;  // of the widget's

}  // namespace

bool CampWorldBossNpc::init(CampForeground* foreground, WidgetLayout* widget) {
    CampBuilding::init(foreground, widget, kWorldBoss);
    setAnimItem(spine_camp_worldboss_npc, kStand1, Origin::Middle);
    setScale(kScale);
    setSwells();
    addReadySign();
    if (CampUpgradeLayer* badge = getUpgradeLayer()) badge->setTimeIcon(image_ui_wb_time);
    // Needs `m_ready`, so the sign must have been made before.
    showCrusadeState();
    return true;
}

void CampWorldBossNpc::addReadySign() {
    m_ready = engine::Ref<AnimItem>::adopt(new AnimItem(spine_camp_worldboss_ready));
    m_ready->setUpdateZOrderEnabled(false);
    m_ready->changePlayer(kStand1, false, false);
    Skeleton* sign = m_ready->getSkeleton();
    // `m_ready` is set even when it has no skeleton, so `update` can go on calling it.
    if (!sign) return;
    WidgetLayout* widget = getWidgetLayout();
    // Over a widget 200 wide and 100 high the sign sits at (100, 120), 20 above the top edge.
    sign->setPosition({widget->getWidth() / 2, widget->getHeight() * kSignHeight});
    sign->setVisible(false);
    widget->addChild(sign);
}

void CampWorldBossNpc::update(float seconds) {
    // The state and the countdown text change by the second, so they are not read again in every
    // frame.
    if (CrusadeManager::SharedManager().isNextSecond()) showCrusadeState();
    CampBuilding::update(seconds);
    updateReadySign(seconds);
}

void CampWorldBossNpc::showCrusadeState() {
    const CrusadeManager& crusade = CrusadeManager::SharedManager();
    // While the state is not known, sign and badge stay as they are; at first that means a hidden
    // sign.
    if (crusade.getCrusadeState() == CrusadeManager::kUnknown) return;
    const bool isOpen = crusade.getCrusadeState() == CrusadeManager::kBeforeEnd;
    if (Skeleton* sign = m_ready->getSkeleton()) sign->setVisible(isOpen);
    if (CampUpgradeLayer* badge = getUpgradeLayer()) {
        badge->setModel(isOpen ? CampUpgradeLayer::kName : CampUpgradeLayer::kNameAndTime);
        if (!isOpen) badge->updateTime(crusade.getStartTimeStr());
    }
}

void CampWorldBossNpc::updateReadySign(float seconds) {
    m_ready->update(seconds);
    const AnimationPlayer* player = m_ready->getCurrentPlayer();
    if (!player || player->isPlaying()) return;
    // The sign's animation has ended, so the next is chosen here. After "stand1" either may follow
    // with an even chance; after "stand2" it is "stand1" again, so "stand2" is not played twice
    // running.
    m_ready->changePlayer(m_ready->getCurState() == kStand1 && byChance(0.5f) ? kStand2 : kStand1, false,
                          false);
}

void CampWorldBossNpc::onOver(const std::string& /*state*/) {
    // The cast drops the fraction: a draw of 1.7 gives index 1, which is "stand3". The result is
    // used only when the 15 percent chance below comes up; otherwise he plays "stand1".
    const auto gesture = static_cast<std::size_t>(randomFloat(0, std::size(kGestures)));
    play(byChance(kGestureChance) ? kGestures[gesture] : kStand1);
}

void CampWorldBossNpc::selected() {
    CampBuilding::selected();
    swell(m_ready->getSkeleton(), 1, true);
}

void CampWorldBossNpc::unselected() {
    CampBuilding::unselected();
    swell(m_ready->getSkeleton(), 1, false);
}

void CampWorldBossNpc::open() {
    const int level = ParamsConfig::wboss_start_lv;
    // The start level itself is enough.
    if (DataManager::SharedManager().getLevel() >= level) {
        getCampUI()->startCrusade();
    } else {
        ToastBox::show(LOC_STR("str_uncivilized") + ", " + openingLevelText(level, "str_necessary_level"));
    }
}
