/*
 * Turns an event of the union into a sentence and makes the row as high as that sentence needs.
 * `getItemString` picks the text by the event's type and fills in names and values. `getItemSize`
 * measures it with a label of its own, before any row exists, while `setdata` writes it into a
 * live row and resizes that. Both go through `sizeAround` with the same font size and text width,
 * so the height a list reserves matches the row; change them together.
 */
#include "Classes/camp/ui/union/UnionNewsItem.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/union/OwnUnion.h"
#include "Classes/configs/AlliaEventType.h"
#include "Classes/data/ServerTexts.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/WidgetJsonStorage.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"

#include <algorithm>

namespace {

constexpr float kTextMargins = 10;  // above and below together

/// The events that tell of nothing but who it was.
struct PlainNews {
    // Compared by address, as are the types in `getItemString`.
    const AlliaEventType* type;
    const char* key;
};
// Each of these texts takes the player's name and nothing else. A type that is neither here nor
// handled in `getItemString` gives an empty sentence.
constexpr PlainNews kPlainNews[] = {
    {&AlliaEventType::join, "str_join_succ"},
    {&AlliaEventType::exit, "str_player_quit_succ"},
    {&AlliaEventType::kick, "str_kick_succ"},
    {&AlliaEventType::set_vice, "str_appointed_deputy_leader"},
    {&AlliaEventType::fire_vice, "str_exempted_deputy_leader"},
    {&AlliaEventType::wonder_win, "str_allia_mystery_won"},
};

/// By the id of a `QualityType`.
constexpr const char* kQualityKeys[] = {"str_qt_general", "str_qt_noble", "str_qt_fabulous",
                                        "str_qt_brilliant"};

/// Of the member with this uid, or of the player who is described there.
std::string personIn(const Json::Value& info, std::string_view key) {
    // The value comes in two forms: a whole number is a uid, looked up among the union's members,
    // and anything else is read as a description with a name in it.
    const Json::Value& person = JsonUtil::member(info, key);
    return person.isInt() ? ownUnion().getMembersData().getMemberName(person.asInt())
                          : nameOf(person, "name");
}

std::string itemIn(const Json::Value& info) {
    // An id of 108 asks for the texts under "array_108" and takes the first. A missing id becomes
    // -1, and an empty list of texts gives an empty name, on which the callers drop the whole
    // sentence.
    const auto texts = LOC_STR_ARRAY(HString::format("array_%d", JsonUtil::GetWithDefault(info, "id", -1)));
    return texts.empty() ? "" : texts.front();
}

std::string qualityIn(const Json::Value& info) {
    const int quality = JsonUtil::GetWithDefault(info, "qual", -1);
    // 0 to 3 have a key, so 2 gives "str_qt_fabulous"; a missing quality becomes -1 and, like 4,
    // gives an empty text.
    return quality >= 0 && quality < std::ssize(kQualityKeys) ? LOC_STR(kQualityKeys[quality]) : "";
}

engine::Size sizeAround(const MyLabel& sentence) {
    const engine::Size least = WidgetJsonStorage::shareLayoutStorage()->getWidgetSize(UnionNewsItem::kLayout);
    // With a layout 40 high, a sentence of 60 gives 70, while one of 24 would need 34 and stays at
    // 40. The width is always the layout's.
    return {least.width, std::max(least.height, sentence.getRealSize().height + kTextMargins)};
}

}  // namespace

std::string UnionNewsItem::getItemString(const EventItem& event) {
    // Puts the name of the event's player first and the given values after it, so the placeholders
    // in each text must come in that order. `event.from` must be set.
    const auto tell = [&event](const char* key, const auto&... values) -> std::string {
        return HString::format(LOC_STR(key), event.from->getName(), values...);
    };
    const Json::Value& info = event.info;
    const int reputation = JsonUtil::GetWithDefault(info, "rep", 0);

    // A leader's exit carries his successor in "next" and gets a text with both names. Without it
    // the event falls through to the plain text for an exit in `kPlainNews`.
    if (event.type == &AlliaEventType::exit && JsonUtil::find(info, "next"))
        return tell("str_admin_quit_succ", personIn(info, "next"));
    if (event.type == &AlliaEventType::help)
        return tell("str_player_help_other", personIn(info, "target"), reputation);
    if (event.type == &AlliaEventType::upg) {
        const std::string title = rankTitle(event.from->getAlliaLevel());
        return title.empty() ? "" : tell("str_player_get_title", title);
    }
    if (event.type == &AlliaEventType::dona) {
        const std::string item = itemIn(info);
        return item.empty() ? "" : tell("str_player_dona", item, reputation);
    }
    if (event.type == &AlliaEventType::geteq) {
        const std::string item = itemIn(info);
        // Only a missing item suppresses this sentence; an unknown quality just leaves its place
        // in the text empty.
        return item.empty() ? "" : tell("str_union_get_equip", qualityIn(info), item);
    }
    if (event.type == &AlliaEventType::admin_leave) {
        const std::string successor = personIn(info, "next");
        return successor.empty() ? "" : tell("str_alia_admin_leave", successor);
    }
    const auto* plain = std::ranges::find(kPlainNews, event.type, &PlainNews::type);
    return plain == std::end(kPlainNews) ? "" : tell(plain->key);
}

engine::Size UnionNewsItem::getItemSize(const EventItem& event) {
    InfoMap widgets;
    // There is no row to ask yet, so the text width is read from the layout.
    UIHelper::getWidgetInfo(kLayout, false, widgets);
    const float width = widgets["content"].getContentSize().width;
    return sizeAround(*MyLabel::create(getItemString(event), _fontSize, false, width));
}

bool UnionNewsItem::init() {
    MyWidgetLayer::init(kLayout);
    m_back = UIHelper::createNineSlice(image_ui_forge_showbaord);
    // The negative order puts it behind the row's other widgets.
    addChild(m_back, -1);
    // The fixed width makes a long sentence wrap and grow in height, which `sizeAround` then
    // measures.
    m_sentence = put("content", MyLabel::create("", _fontSize, false, widget("content")->getWidth()));
    m_sentence->setColor(Colors::kInk);
    return true;
}

void UnionNewsItem::setdata(const EventItem& event) {
    m_sentence->setString(getItemString(event));
    // Measured after the text is set. It starts from the layout's size and not from the row's
    // present one, so a row that is filled anew can shrink as well as grow.
    const engine::Size size = sizeAround(*m_sentence);
    setContentSize(size);
    getRootWidget()->setContentSize(size);
    m_back->setContentSize(size);
    UIHelper::setNodeToCenter(this, m_back);
    WidgetLayout* content = widget("content");
    // The text's widget keeps its width and takes the row's new height, so that the sentence ends
    // up in the middle of the row.
    content->setContentSize({content->getWidth(), size.height});
    UIHelper::setNodeToLeftCenter(content, m_sentence);
}
