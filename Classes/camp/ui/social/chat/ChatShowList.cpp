/*
 * Stacks the rows of a chat upward from y = 0 and makes the container as high as the stack.
 * showRows does this for both subclasses, which only choose where the rows come from. It rebuilds
 * all the nodes when the rows differ from the stored ones, and otherwise leaves them alone.
 */
#include "Classes/camp/ui/social/chat/ChatShowList.h"

#include "Classes/camp/ui/social/chat/ChatShowItem.h"
#include "Classes/data/AlliaManager.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float kRowGap = 10;
constexpr float kTextIndent = 20;

}  // namespace

bool ChatShowList::init(engine::Size viewSize) {
    m_viewSize = viewSize;
    setContentSize(viewSize);
    setCascadeOpacity(true);
    return true;
}

void ChatShowList::showRows(const ChatRows& rows) {
    // Cleared before the comparison, so that an unchanged chat reports 0 and not the height from
    // an earlier change.
    m_arrivedHeight = 0;
    if (rows == m_rows) return;
    const ChatRows before = std::exchange(m_rows, rows);
    removeAllChildren();
    float y = 0;
    for (const ChatRow& row : rows) {
        // The front row is the newest and lies lowest. If two rows of height 40 have come in, the
        // old front is now found at y = 2 * (40 + 10) = 100, which is the height that arrived. If
        // it is no longer among the rows, the height stays 0.
        if (!before.empty() && row == before.front()) m_arrivedHeight = y;
        engine::Node* item = createRow(row);
        if (!item) continue;
        const engine::Size size = item->getContentSize();
        item->setPosition({row.kind == ChatRow::kDate ? (m_viewSize.width - size.width) / 2 : 0, y});
        addChild(item);
        y = std::floor(y + size.height + kRowGap);
    }
    setContentSize({m_viewSize.width, std::max(y, m_viewSize.height)});
}

engine::Node* ChatShowList::createRow(const ChatRow& row) const {
    if (row.kind == ChatRow::kDate) return engine::make<ChatShowItem>(row.time);
    if (row.kind == ChatRow::kReplay)
        return engine::make<ChatShowItem>(row.sender, row.content, row.time, row.isSelf);
    return engine::make<ChatShowItem>(row.sender, row.content.asString(), row.time,
                                      m_viewSize.width - kTextIndent, row.isSelf);
}

void AllyChatShowList::setdata() {
    AlliaManager::SharedManager().getAlliaData().setHasMessages(false);
    showRows(unionChatRows());
}
