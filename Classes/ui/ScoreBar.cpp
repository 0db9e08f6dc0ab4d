/*
 * Stacks a grey board, the bar, a frame over the bar and a label on top, in the order they are
 * added. setValue() turns its two numbers into a fraction for the bar and writes them as they are
 * on the label.
 */
#include "Classes/ui/ScoreBar.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/SwitchProgress.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/HString.h"

#include <algorithm>

namespace {

constexpr float kRim = 8;  // of the frame, at either end

}  // namespace

ScoreBar* ScoreBar::addTo(engine::Node* parent, const ImageData& bar) {
    auto* made = engine::make<ScoreBar>(parent->getContentSize(), bar);
    parent->addChild(made);
    return made;
}

bool ScoreBar::init(engine::Size size, const ImageData& bar) {
    setContentSize(size);
    setCascadeOpacity(true);
    UIHelper::setBackground(this, image_achieve_board_grey);

    // The rim comes off both ends: a width of 300 leaves 284 for the bar.
    m_bar = SwitchProgress::create(static_cast<int>(size.width - 2 * kRim), bar);
    m_bar->setAnchorPoint({0, 0.5f});
    m_bar->setPosition({kRim, size.height / 2});
    addChild(m_bar);

    UIHelper::addNodeToCenter(this, UIHelper::createNineSlice(image_recruit_process_back, size));
    m_label = MyLabel::create("", 20, true);
    UIHelper::addNodeToCenter(this, m_label);
    return true;
}

void ScoreBar::setValue(int current, int most) {
    // The bar never gets narrower than its picture, so it must be hidden to look empty.
    m_bar->setVisible(current > 0);
    // Keeps a maximum of 0 from dividing by zero.
    m_bar->setValue(static_cast<float>(current) / static_cast<float>(std::max(most, 1)));
    m_label->setString(HString::format("%d/%d", current, most));
}
