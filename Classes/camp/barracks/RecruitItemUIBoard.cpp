/*
 * Runs one button over the shared recruiting queue. The tap either orders the uncommitted changes
 * or speeds up what is already ordered, and both paths go from an offer of payment to a server
 * request and then to a reply handler, with one failure handler between them. On success events
 * are posted so that other views can follow. The queue holds the state, so the button works out
 * its mode anew on each tap and each refresh.
 */
#include "Classes/camp/barracks/RecruitItemUIBoard.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/army/OwnArmy.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/CallingUnitManager.h"
#include "Classes/ui/MyBasicObject.h"
#include "Classes/ui/PurchaseDialogHelper.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SoundManager.h"
#include "guidance/Tutorial.h"
#include "net/Error.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

/// Tells the barracks in the camp why their queue has changed.
constexpr int kWasSpedUp = 2;

CallingUnitManager& queue() {
    return CallingUnitManager::getInstance();
}

// Sends only the classes with a pending change: +3 for one class and 0 for another gives a single
// entry. The test is against zero, so a reduction is sent as a negative number.
Json::Value changesOfQueue() {
    EnumMap<ClassType, int> changes;
    for (const auto& units : queue().getCallingUnits()) {
        if (units->getUnCommittedCount() != 0)
            changes[ClassType::Get(units->getID())] = units->getUnCommittedCount();
    }
    return JsonUtil::GetJsonFromClassTypeIntMap(changes, OwnArmy::classes());
}

}  // namespace

bool RecruitItemUIBoard::init() {
    setRootLayout("recruit_board");
    m_button = addTextButton("btn1", "str_confirm", [this] {
        // Chosen at the tap and not at the last refresh, so the action follows the queue even when
        // the label has fallen behind.
        queue().hasUnCommited() ? confirmBtnCallback() : speedUpBtnCallback();
    });
    return true;
}

void RecruitItemUIBoard::refresh() {
    const bool isChanged = queue().hasUnCommited();
    m_button->setVisible(isChanged || queue().getSpeedUpCost() > 0);
    m_button->setTextByKey(isChanged ? "str_confirm" : "str_speedup");
    // A pending change outranks speeding up, so the free tip stays off until the change has been
    // ordered or dropped.
    m_button->showFreeTip(!isChanged && OwnArmy::speedsUpForFree());
}

// --- Ordering ---

void RecruitItemUIBoard::confirmBtnCallback() {
    const Price price = queue().getUnCommittedCost();
    PurchaseDialogHelper::SharedManager()->purchase(price.getCoin(), 0, price.getZeus(),
                                                    {this, &RecruitItemUIBoard::confirmBtnNetRequest});
}

void RecruitItemUIBoard::confirmBtnNetRequest(int payKind, void* /*count*/) {
    Json::Value body;
    body["units"] = changesOfQueue();
    body["t"] = UIHelper::getCurTypeStr(payKind);
    Tutorial::addCheckPoint(body);
    request(Requests::kRecruit, body, &RecruitItemUIBoard::confirmBtnNetCallback)
        .onFailure({this, &RecruitItemUIBoard::onFailed});
}

void RecruitItemUIBoard::confirmBtnNetCallback(NetResponse*) {
    // The changes go before the event is posted, so that a listener reading the queue no longer
    // finds them pending.
    queue().removeAllUnCommitted();
    EventUtil::postEvent(MyProtocal::Msg_UpdateCallingUI);
    Tutorial::replied(true);
}

// Serves both requests. After a fault of the line nobody here knows whether the server took the
// order, so the changes are dropped instead of being ordered twice. After other failures they
// stay, and the player can confirm again.
void RecruitItemUIBoard::onFailed(NetResponse* reply) {
    // They may have been ordered. A lesson repeats its request instead.
    if (Error::isFaultOfTheLine(reply->result) && !Tutorial::isInLesson()) queue().removeAllUnCommitted();
    UIHelper::showFailure(reply);
    Tutorial::replied(false);
}

// --- Speeding up ---

void RecruitItemUIBoard::speedUpBtnCallback() {
    OwnArmy::offerSpeedUp(queue().getCallingTotalTime(), OwnArmy::speedsUpForFree(),
                          {this, &RecruitItemUIBoard::speedUpBtnNetRequest});
}

void RecruitItemUIBoard::speedUpBtnNetRequest(int payKind, void* /*count*/) {
    Json::Value body;
    body["t"] = payKind;
    Tutorial::addCheckPoint(body);
    request(Requests::kSpeedUpRecruiting, body, &RecruitItemUIBoard::speedUpBtnNetCallback)
        .onFailure({this, &RecruitItemUIBoard::onFailed});
}

void RecruitItemUIBoard::speedUpBtnNetCallback(NetResponse*) {
    // The value tells this event from the one posted after an order, which carries none.
    EventUtil::postEvent(MyProtocal::Msg_UpdateCallingUI, MyBasicObject::create(kWasSpedUp));
    EventUtil::postEvent(MyProtocal::Msg_UpdateDragUIs);
    SoundManager::sharedManager()->playSoundEffect(sound_speedup);
    Tutorial::replied(true);
}
