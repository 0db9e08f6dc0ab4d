/*
 * Joins the page for founding a union and the page for finding one in a tabbed dialog, with one
 * awards button in the corner for both. Opening either tab takes the awards table away. The dialog
 * leaves on `kCreateUnionSucc`, or from `refresh` when the union exists although its reply was
 * lost.
 */
#include "Classes/camp/ui/union/UnionCreateDiag.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/union/UnionApplicationLayer.h"
#include "Classes/camp/ui/union/UnionAwards.h"
#include "Classes/camp/ui/union/UnionCreateLayer.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"

bool UnionCreateDiag::init(int tab) {
    if (!TabbedDialog::init("ui_create_union.json")) return false;
    // Made before the pages, since the callback of the first tab binds this pointer.
    m_awards = put("corner", UnionAwards::create(widget("backGrid")));
    m_creation = addPage(image_ui_union_create_btn, "str_create_union", UnionCreateLayer::create(),
                         {m_awards, &UnionAwards::hideAward});
    m_application = addPage(image_ui_union_join, "str_union_apply", UnionApplicationLayer::create(),
                            {this, &UnionCreateDiag::onApplicationTab});
    listen(MyProtocal::kCreateUnionSucc, {this, &UnionCreateDiag::onCreateUnionSucc});
    // The pages must be added by now, in the order of `Tab`: 0 is founding and 1 is finding.
    getTab()->setActivatedIndex(tab);
    return true;
}

void UnionCreateDiag::refresh() {
    if (m_creation->hasFoundedUnheard()) leaveNow();
}

void UnionCreateDiag::onApplicationTab() {
    m_application->showRecommended();
    m_awards->hideAward();
}

void UnionCreateDiag::onCreateUnionSucc() {
    EventUtil::postEvent(MyProtocal::Msg_OpenUnion);
    leaveNow();
}
