/*
 * Shows the own union's events in a list that fills its widget; `updateData` hands them over and
 * returns how many rows there are.
 */
#include "Classes/camp/ui/union/UnionNewsLayer.h"

#include "Classes/camp/ui/union/OwnUnion.h"
#include "Classes/camp/ui/union/UnionNewsList.h"

bool UnionNewsLayer::init() {
    initUnderTab("union_newsboy_layer", "str_union_no_news");
    m_list = UnionNewsList::create(widget("list")->getContentSize());
    widget("list")->addChild(m_list);
    return true;
}

unsigned UnionNewsLayer::updateData() {
    m_list->setData(ownUnion().getEventsData());
    return m_list->getCount();
}
