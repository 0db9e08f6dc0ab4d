/*
 * Finds unions and sends the player's applications to them. One list serves both ways of finding:
 * each reply handler replaces its rows, either with the recommendations or with the single union
 * that a search returned. Recommendations pass through the data of `AlliaManager` and are read
 * back from there, while a search result goes straight to the list. Applying holds its request in
 * `m_application`, so that one is under way at a time, and checks the number of open applications
 * before it sends anything.
 */
#include "Classes/camp/ui/union/UnionApplicationLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/union/OwnUnion.h"
#include "Classes/camp/ui/union/UnionNameField.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/AlliaManager.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/ui/controls/MyTextField.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/JsonUtil.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

AlliaData& unionData() {
    return AlliaManager::SharedManager().getAlliaData();
}

const std::set<int>& openApplications() {
    return DataManager::SharedManager().getFriendsData().getAlliaInApply();
}

}  // namespace

bool UnionApplicationLayer::init() {
    MyWidgetLayer::init("union_application_layer");
    setBackground("searchbar", image_ui_savelineup_board);
    m_name = addUnionNameField(widget("inputbox"), "");
    addButton("search", image_friends_search, {this, &UnionApplicationLayer::searchCallback});
    addButton("refresh", image_refresh_icon, {this, &UnionApplicationLayer::refreshRecommend});
    m_list = UnionApplicationList::addTo(widget("union_list"),
                                         {.layout = UnionApplicationItem::kLayout, .pitch = 1.1f}, this);
    return true;
}

// --- Finding ---

void UnionApplicationLayer::showRecommended() {
    // Both ways end in `listRecommended`: at once when unions are stored, or from
    // `refreshNetCallback` once the server has replied.
    unionData().getRecom().empty() ? refreshRecommend() : listRecommended();
}

void UnionApplicationLayer::refreshRecommend() {
    request(Requests::kRecommendUnions, Json::Value(Json::objectValue),
            &UnionApplicationLayer::refreshNetCallback);
}

void UnionApplicationLayer::refreshNetCallback(NetResponse* reply) {
    // The reply must be stored first, because `listRecommended` reads the stored recommendations
    // and not the reply.
    unionData().loadRecom(reply->json);
    listRecommended();
}

void UnionApplicationLayer::listRecommended() {
    std::vector<AlliaBasicData> unions;
    for (const auto& recommended : unionData().getRecom())
        unions.push_back(*recommended);
    m_list->setData(std::move(unions));
}

void UnionApplicationLayer::searchCallback() {
    // An empty name is stopped here, and the list keeps what it shows.
    if (m_name->isEmpty()) {
        ToastBox::show(LOC_STR("str_input_union_name"));
        return;
    }
    request(Requests::kSearchUnion, JsonBuilder().set("name", m_name->getText()).build(),
            &UnionApplicationLayer::searchNetCallback);
}

void UnionApplicationLayer::searchNetCallback(NetResponse* reply) {
    const Json::Value& target = JsonUtil::member(reply->json, "target");
    // A reply without an object under "target" counts as no match. The rows from before stay in
    // the list.
    if (!target.isObject()) {
        ToastBox::show(LOC_STR("str_union_not_found"));
        return;
    }
    AlliaBasicData found;
    found.fromJson(target, nullptr);
    // The one union found takes the place of all the rows. The stored recommendations are not
    // touched, so `showRecommended` can bring them back without a new request.
    m_list->setData({found});
}

// --- Applying ---

bool UnionApplicationLayer::hasAppliedTo(int unionId) const {
    // One that is accepted at once is never listed.
    return openApplications().contains(unionId) || unionId == ownUnionId();
}

void UnionApplicationLayer::refresh() {
    m_list->refill();
}

void UnionApplicationLayer::applicationCallback(int unionId) {
    // A tap while an application still waits for its reply is dropped, so two quick taps send one
    // application.
    if (m_application.isOpen()) return;
    // The limit is the number that may be open at once: with a limit of 3, two open applications
    // let a third through, and three stop the fourth before it is sent. `std::ssize` gives a
    // signed count for the comparison.
    if (std::ssize(openApplications()) >= ParamsConfig::alia_apply_max) {
        ToastBox::show(HString::format(LOC_STR("str_apply_failed"), ParamsConfig::alia_apply_timeout));
        return;
    }
    m_application = request(Requests::kApplyToUnion, JsonBuilder().set("aid", unionId).build(),
                            &UnionApplicationLayer::applicationNetCallback);
}

// The reply's content is not used: that it came is enough for the message.
void UnionApplicationLayer::applicationNetCallback(NetResponse* /*reply*/) {
    ToastBox::show(LOC_STR("str_apply_succ"));
}
