/*
 * Builds the progress bar and puts a randomly picked tip on a background that grows with the text.
 * The bar's owner shows and drives it through `getSwitchProgress`.
 */
#include "login/LoadingBoard.h"

#include "assets/catalogue.h"
#include "Classes/ui/SwitchProgress.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MathUtils.h"

namespace {

constexpr int kBarWidth = 480;
constexpr engine::Size kTipMargins{40, 5};

// Stretches the image to the bar's width but keeps its own height.
engine::NineSlice* createBarPart(const ImageData& image, const engine::Rect& capInsets) {
    return UIHelper::createNineSlice(image, capInsets, {kBarWidth, static_cast<float>(image.h)});
}

}  // namespace

bool LoadingBoard::init() {
    MyWidgetLayer::init("loadingBoard");
    addBar();
    addTip();
    return true;
}

void LoadingBoard::addBar() {
    m_progress = SwitchProgress::create(kBarWidth);
    m_progress->setTip("str_please_wait");
    m_progress->setVisible(false);
    m_progress->setAnchorPoint({0, 0.5f});
    // The order matters: the progress goes between the background and the frame.
    put("gp", createBarPart(image_ss_loading_bg, {58, 30, 1, 1}), Align::Left);
    put("gp", m_progress, Align::Left);
    put("gp", createBarPart(image_ss_loadingbar_wrapper, {58, 35, 1, 1}), Align::Left);
}

void LoadingBoard::addTip() {
    const std::vector<std::string> tips = LOC_STR_ARRAY("array_gametips");
    // Without tips there is nothing to index, and no empty background is left behind.
    if (tips.empty()) return;
    // The cast cuts off the fraction: 7.9 gives index 7.
    const auto index = static_cast<std::size_t>(randomFloat(0, static_cast<float>(tips.size())));
    const engine::Size text = addText("tipText", tips[index], 20, Align::Center)->getContentSize();
    // The image's own size is the minimum. If it is 200 wide, a text of 300 gets 340, but one of
    // 100 gets 200 and not 140.
    const engine::Size back(
        std::max(text.width + kTipMargins.width, static_cast<float>(image_login_text_bg.w)),
        std::max(text.height + kTipMargins.height, static_cast<float>(image_login_text_bg.h)));
    put("tipText", UIHelper::createNineSlice(image_login_text_bg, back), Align::Center, -1);
}
