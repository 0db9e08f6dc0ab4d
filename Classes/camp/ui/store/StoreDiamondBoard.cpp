/*
 * Draws one diamond pack and passes a purchase on to the platform. init puts up what is the same
 * for every pack; setData then adds the pictures and numbers of the pack at one index. The static
 * pay needs no board, so the top-up dialog and the dialog of payment ways both buy through it.
 * Pack and payment way are both plain indexes into VoxPaymentManager.
 */
#include "Classes/camp/ui/store/StoreDiamondBoard.h"

#include "assets/catalogue.h"
#include "Classes/configs/Option.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "login/AppChannel.h"
#include "login/VoxPaymentManager.h"

namespace {

constexpr engine::Color3B kDiamondColor{140, 246, 255};
constexpr engine::Color3B kBonusColor{254, 229, 45};
constexpr engine::Color3B kDollarColor{251, 236, 137};
/// Later packs look like the largest heap.
constexpr int kLargestHeap = 5;

}  // namespace

bool StoreDiamondBoard::init() {
    MyWidgetLayer::init(kLayout);
    put(kLayout, UIHelper::createSprite(image_ui_charge_board), Align::Center, -1);
    setBackground("board1", image_ui_charge_board_small);
    setBackground("board2", image_ui_charge_board_small);
    addPicture("icon", image_ui_item_100);
    addPicture("bonus_packs", image_ui_giving_sign);
    addPicture("small_sign", image_ui_item_100);
    addLabel("item2", LOC_STR("str_favourable"), 20)->setColor(kBonusColor);
    m_frame = setBackground("frame", image_mission_boardFrame, {54, 53, 2, 2});
    // m_frame has to be set by now, as setSelected uses it without a check.
    setSelected(false);
    return true;
}

void StoreDiamondBoard::setData(int index) {
    const VoxPaymentManager& payments = VoxPaymentManager::getInstance();
    const std::shared_ptr<const DiamondPack> pack = payments.getDiamondPack(index);
    // An index with no pack leaves the board with only its fixed pictures.
    if (!pack) return;
    // Pictures go up to number 5: index 3 shows ui_diamond_sign3, while index 8 is held to
    // ui_diamond_sign5.
    addPicture("diamond",
               UIHelper::getImage(HString::format("ui_diamond_sign%d", std::min(index, kLargestHeap))));
    addPicture("recommended", pack->isHot ? image_ui_recommended_sign : image_ui_unrecommended_sign);
    // The pack's count includes the bonus, which is shown apart: count 330 with freeCount 30 reads
    // 300 here and 30 below. The factor 1LL makes the subtraction in long long.
    addLabel("count", std::to_string(1LL * pack->count - pack->freeCount), 20, Align::Left)
        ->setColor(kDiamondColor);

    // There are two currency pictures, so any symbol other than "$" gets the second one.
    const bool inDollars = payments.getCurrencySymbol() == "$";
    addPicture("currency", inDollars ? image_ui_dollar_sign : image_ui_rmb_sign);
    MyLabel* price = addLabel("price", HString::format("%.2f", pack->money), 20, Align::Left);
    if (inDollars) price->setColor(kDollarColor);

    // The whole bonus part is hidden for a pack without one, so the "0" written below isn't seen
    // if item1 lies within it.
    widget("bonus")->setVisible(pack->freeCount > 0);
    addLabel("item1", std::to_string(pack->freeCount), 20, Align::Left)->setColor(kDiamondColor);
}

void StoreDiamondBoard::pay(int index, int way) {
    const VoxPaymentManager& payments = VoxPaymentManager::getInstance();
    // A way without an option ends here, before the platform is asked.
    if (const Option* option = payments.getOption(way))
        AppChannel::sharedAppChannel()->pay(index, option->name, payments.getCbUrl(way));
}
