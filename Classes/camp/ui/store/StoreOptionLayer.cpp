/*
 * Lists the ways to pay for one pack and sends the chosen one to the platform. The dialog holds
 * the pack's index from init on, while the list supplies the index of the way; a tap brings the
 * two together. It draws its own look from plain colour fills, with a shade in place of the usual
 * dialog background.
 */
#include "Classes/camp/ui/store/StoreOptionLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/store/StoreDiamondBoard.h"
#include "Classes/configs/Option.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/Shade.h"
#include "Classes/utils/CCLocalizedString.h"
#include "engine/sprites/ColorLayer.h"
#include "login/VoxPaymentManager.h"

#include <cctype>
#include <numeric>

namespace {

constexpr engine::Color3B kBlack{0, 0, 0};
constexpr engine::Color4B kWhite{255, 255, 255, 255};
constexpr engine::Color4B kGray{217, 217, 217, 255};

void fill(WidgetLayout* box, engine::Color4B color) {
    // Layer -1 puts the colour behind what the box holds, whatever is added later at the default
    // layer.
    box->addChild(engine::make<engine::ColorLayer>(color, box->getWidth(), box->getHeight()), -1);
}

/// One way to pay: the provider's logo, or its name where the package has none.
class StoreOptionBoard : public MyWidgetLayer {
public:
    bool init() {
        MyWidgetLayer::init(kLayout);
        fill(getRootWidget(), kWhite);
        return true;
    }
    void setData(int way) {
        const Option* option = VoxPaymentManager::getInstance().getOption(way);
        // A way without an option leaves a blank white board.
        if (!option) return;
        // The logo is looked up by the option's name, so a way called "card" shows "logo_card" if
        // that picture exists and the word "Card" if not.
        if (const ImageData* logo = ImageData::find("logo_" + option->name)) {
            addPicture(kLayout, *logo);
            return;
        }
        // A copy, since the option is shared and its name, as it stands, is what goes to the
        // platform.
        std::string name = option->name;
        name.front() = static_cast<char>(std::toupper(name.front()));
        addLabel(kLayout, name, 36)->setColor(kBlack);
    }

private:
    static constexpr char kLayout[] = "pay_option";
};

using StoreOptionList = ListOf<StoreOptionBoard, int>;

}  // namespace

bool StoreOptionLayer::init(int packIndex) {
    m_packIndex = packIndex;
    if (!CloseButtonDialog::init("pay_option.json")) return false;
    fill(widget("white"), kWhite);
    addLabel("title", LOC_STR("str_please_select"), 28, Align::Left)->setColor(kBlack);
    // The base dialog gets no close button from createCloseBtn, so this one, placed by the layout,
    // takes its part.
    addButton("closeBtn", image_ui_login_close, {this, &StoreOptionLayer::closeCallback});

    fill(widget("gray"), kGray);
    // As with the packs, the data are the indexes 0, 1, 2 and so on, which getOption and pay both
    // take.
    std::vector<int> ways(VoxPaymentManager::getInstance().getConfig().ways.size());
    std::iota(ways.begin(), ways.end(), 0);
    auto* list =
        StoreOptionList::addTo(widget("options"), {.layout = StoreDiamondBoard::kLayout, .pitch = 1.13f});
    list->setOnTap({this, &StoreOptionLayer::pay});
    list->setData(std::move(ways));
    return true;
}

void StoreOptionLayer::setContentBackground() {
    addShade(getRootWidget());
}

void StoreOptionLayer::pay(const int& way) {
    StoreDiamondBoard::pay(m_packIndex, way);
}
