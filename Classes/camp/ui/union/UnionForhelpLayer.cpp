/*
 * Lists the members who call for help and sends the player's help to one of them. Each row keeps
 * the id of its caller and hands it to `helpBtnCallback`, which remembers it in `m_helped` for the
 * reply. The reply's flag decides between a message that names the member and one of success with
 * the reputation gained. The rows come from `openHelps` whenever the base page refreshes.
 */
#include "Classes/camp/ui/union/UnionForhelpLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/union/OwnUnion.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Reward.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/controls/TipsRising.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonBuilder.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

using Call = std::shared_ptr<AlliaHelpsData::HelpItem>;
using HelpPressed = engine::Callback<void(int)>;

// The text behind `key` needs one place for the member's name, which is looked up anew on each
// call. Both the rows and the message of failure use it.
std::string tellOfMember(const char* key, int uid) {
    return HString::format(LOC_STR(key), ownUnion().getMembersData().getMemberName(uid));
}

}  // namespace

class UnionForhelpItem : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "forhelp_item";

    bool init(const HelpPressed& pressed) {
        MyWidgetLayer::init(kLayout);
        setBackground(kLayout, image_ui_forge_showbaord);
        m_text = addText("content", "", 20, Align::Left);
        m_text->setColor(Colors::kInk);
        // Reads `m_caller` when tapped, so the button follows the latest `setdata`. Before the
        // first one it would report 0.
        addTextButton("btn", "str_help", [this, pressed] { pressed(m_caller); });
        return true;
    }
    void setdata(const AlliaHelpsData::HelpItem& call) {
        // Set before the text, which is made from it.
        m_caller = call.from;
        m_text->setString(tellOfMember("str_help_content", m_caller));
    }

private:
    MyLabel* m_text = nullptr;
    int m_caller = 0;
};

// The calls are shared pointers, so the list keeps each one alive for as long as it holds it.
class UnionFrohelpList : public ListOf<UnionForhelpItem, Call> {
    void fill(UnionForhelpItem& row, const Call& call) override { row.setdata(*call); }
};

bool UnionForhelpLayer::init() {
    initUnderTab("union_newsboy_layer", "str_union_no_helps");
    m_list = engine::make<UnionFrohelpList>(widget("list")->getContentSize(),
                                            ListShape{.layout = UnionForhelpItem::kLayout, .pitch = 1.1f},
                                            HelpPressed{this, &UnionForhelpLayer::helpBtnCallback});
    widget("list")->addChild(m_list);
    return true;
}

unsigned UnionForhelpLayer::updateData() {
    // `UnionDiag` takes its badge from the same `openHelps`, so the number on the tab and the rows
    // here follow one rule.
    m_list->updateData(openHelps());
    return m_list->getCount();
}

void UnionForhelpLayer::helpBtnCallback(int uid) {
    // Kept before sending, because the message of failure has to name this member later.
    m_helped = uid;
    request(Requests::kHelpMember, JsonBuilder().set("pear_uid", uid).set("aid", ownUnionId()).build(),
            &UnionForhelpLayer::helpNetCallback);
}

void UnionForhelpLayer::helpNetCallback(NetResponse* reply) {
    // Only a flag of exactly 1 is success. A missing flag reads as 0 and so counts as failure.
    if (JsonUtil::GetWithDefault(reply->json, "flag", 0) != 1)
        return ToastBox::show(tellOfMember("str_help_failed", m_helped));
    ToastBox::show(LOC_STR("str_help_succ"));
    // The amount comes from the configuration and not from the reply.
    TipsRising::showSilentRow({Reward(ClassType::rep.id, ParamsConfig::alia_help_recr)});
}
