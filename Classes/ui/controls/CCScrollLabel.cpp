/*
 * Puts one wrapped label into a scroll view's container. Each new text goes through adjustLayout,
 * which fits the box and the container to it and scrolls back to the beginning.
 */
#include "Classes/ui/controls/CCScrollLabel.h"

#include "Classes/ui/controls/MyLabel.h"

#include <algorithm>

CCScrollLabel* CCScrollLabel::create(const std::string& text, float fontSize, engine::Size size,
                                     engine::TextAlign alignment, bool fitHeight) {
    return engine::make<CCScrollLabel>(text, fontSize, size, alignment, fitHeight);
}

bool CCScrollLabel::init(const std::string& text, float fontSize, engine::Size size,
                         engine::TextAlign alignment, bool fitHeight) {
    ScrollView::init(size);
    setDirection(Direction::Vertical);
    m_fullSize = size;
    m_fitHeight = fitHeight;
    m_label = MyLabel::create(text, fontSize, false, size.width, alignment);
    // The label is only as wide as its longest line, so it hangs on the side that it is aligned to.
    const float side = engine::alignedLeft(alignment, 1, 0);
    m_label->setAnchorPoint({side, 0});
    m_label->setPositionX(side * size.width);
    getContainer()->addChild(m_label);
    adjustLayout();
    return true;
}

void CCScrollLabel::setString(const std::string& text) {
    m_label->setString(text);
    adjustLayout();
}

void CCScrollLabel::setColor(engine::Color3B color) {
    m_label->setColor(color);
}

void CCScrollLabel::adjustLayout() {
    const float height = m_label->getRealSize().height;
    // For a full height of 100, a text of 60 gives a box of 60 with m_fitHeight and 100 without; a
    // text of 250 gives 100 either way.
    setViewSize({m_fullSize.width, m_fitHeight ? std::min(height, m_fullSize.height) : m_fullSize.height});
    getContainer()->setContentSize({m_fullSize.width, height});
    // Comes last, since the offset depends on both sizes set above.
    setContentOffset({0, minContainerOffset().y});
}
