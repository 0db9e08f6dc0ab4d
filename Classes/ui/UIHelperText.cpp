/*
 * Turns ids, amounts and error codes into the texts the player reads, and cuts or checks texts by
 * length. Item texts start from getItemString(), on which names, descriptions, toasts and purchase
 * messages build. Lengths are counted in three ways, which must not be mixed: in bytes, in
 * measured width, and in the weight given by getLogicLengthofChar(). A failed reply goes through
 * isTold() in showFailure() and toastFailure(), then getErrString() words it for a box or a toast.
 */
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/ui/ItemUse.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/slots/ItemKind.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/utils/StringUtil.h"
#include "net/Error.h"
#include "net/GameNet.h"

#include <algorithm>

namespace {

// Both limits are weights, not numbers of characters, and both are themselves allowed.
constexpr int kLightestName = 3;
constexpr int kHeaviestName = 12;
// Ids from here on are pieces, which borrow their texts from the item they belong to.
constexpr int kFirstPiece = 200000;

// The upper end is not included: 33999 is equipment, 34000 is not.
bool isEquipment(int id) {
    return id >= 20000 && id < 34000;
}

float widthOf(const std::string& text, int fontSize, bool bitmapFont) {
    return MyLabel::create(text, static_cast<float>(fontSize), bitmapFont)->getRealSize().width;
}

struct Character {
    char32_t code;
    std::size_t begin;  ///< in bytes
    std::size_t end;
};

// nextCharacter() moves `at` past the character it reads, so each entry's end is the next one's
// begin and a cut at either never splits a character.
std::vector<Character> charactersOf(const std::string& text) {
    std::vector<Character> characters;
    for (std::size_t at = 0; at < text.size();) {
        const std::size_t begin = at;
        const char32_t code = engine::nextCharacter(text, at);
        characters.push_back({code, begin, at});
    }
    return characters;
}

int weightOf(const std::vector<Character>& characters) {
    int weight = 0;
    for (const Character& character : characters)
        weight += UIHelper::getLogicLengthofChar(character.code);
    return weight;
}

// A piece shows its use alone, and an item without a known use shows its name alone. Otherwise the
// name comes first, with a colon after it when the item is a spell book.
std::string describeItem(int itemId, const std::string& name) {
    const std::string use = describeItemUse(itemId);
    if (itemId >= kFirstPiece) return use;
    if (use.empty()) return name;
    return name + (SpellConfig::_book2spell.contains(itemId) ? ":\n" : "\n") + use;
}

/// The amounts that are above 0, each put into words by `spell(amount, itemId)`.
std::string listAmounts(int coin, int ruby, int zeus, const char* between, std::string (*spell)(int, int)) {
    std::string text;
    for (const auto& [amount, type] :
         {std::pair{coin, &ClassType::coin}, {ruby, &ClassType::ruby}, {zeus, &ClassType::zeus}}) {
        // The separator goes in only once there is text before it, so amounts that are left out
        // leave no gap: 100, 0 and 5 with "," give two entries and one comma.
        if (amount > 0) text += (text.empty() ? "" : between) + spell(amount, type->id);
    }
    return text;
}

std::string spellWithName(int amount, int itemId) {
    return HString::format("%d %s", amount, UIHelper::getItemName(itemId));
}

std::string spellWithIcon(int amount, int itemId) {
    return HString::format("%d {ui_item_%d}", amount, itemId);
}

/// What the player should know before he gives the item away.
std::string warningFor(int itemId) {
    if (ClassType::isCollection(itemId)) return "(" + LOC_STR("str_collection_confirm") + ")";
    return isEquipment(itemId) ? "(" + LOC_STR("str_equip_sell_confirm") + ")" : "";
}

/// Hears the answer to an error that ends the session.
class TmpObj : public engine::Object {
public:
    void backToLogin(int, void*) { UIHelper::returnToLogin(); }
};

// One listener serves all requests. It is a static, so it is still there when a reply comes in
// long after the caller has gone.
class FailureListener : public engine::Object {
public:
    static FailureListener& shared() {
        static FailureListener only;
        return only;
    }
    void show(NetResponse* reply) { UIHelper::showFailure(reply); }
    void toast(NetResponse* reply) { UIHelper::toastFailure(reply); }
};

// True for replies that need no message: somebody has dealt with them already, or the request was
// abandoned.
bool isTold(const NetResponse& reply) {
    return reply.handled || reply.result == Error::Abandoned;
}

}  // namespace

// --- Templates and lengths ---

std::string UIHelper::fillTemplate(std::string text, std::initializer_list<std::string> values) {
    int index = 0;
    for (const std::string& value : values)
        StringUtil::Replace(text, "$" + std::to_string(index++), value);
    return text;
}

std::string UIHelper::subString(const std::string& text, std::string& rest, float maxWidth, int fontSize,
                                bool ellipsis) {
    const float width = widthOf(text, fontSize, false);
    // The test for an empty text also keeps the division below from having a weight of 0.
    if (text.empty() || width <= maxWidth) {
        rest.clear();
        return text;
    }
    const std::vector<Character> characters = charactersOf(text);
    // Only the whole text is measured; from it comes the mean width of one unit of weight. A text
    // 80 wide with a weight of 8 gives 10 a unit, so a maxWidth of 50 has room for 5 units, or for
    // 2 when the three dots are to be added.
    const float widthOfOne = width / static_cast<float>(weightOf(characters));
    int room = static_cast<int>(maxWidth / widthOfOne) - (ellipsis ? 3 : 0);
    for (std::size_t i = 0; i < characters.size(); ++i) {
        room -= getLogicLengthofChar(characters[i].code);
        const int next = i + 1 < characters.size() ? getLogicLengthofChar(characters[i + 1].code) : 1;
        if (next > room) return text.substr(0, characters[i].begin) + (ellipsis ? "..." : "");
    }
    return text;
}

// Cuts before the first character that would end beyond maxBytes. In UTF-8 "aé" takes 3 bytes, so
// a limit of 2 gives "a" and not half of the second character. A negative limit gives an empty
// text.
std::string UIHelper::getLimitString(const std::string& text, int maxBytes) {
    for (const Character& character : charactersOf(text)) {
        if (std::cmp_greater(character.end, maxBytes)) return text.substr(0, character.begin);
    }
    return text;
}

std::string UIHelper::limitString(const std::string& text, int maxWidth, int fontSize, bool bitmapFont) {
    const std::vector<Character> characters = charactersOf(text);
    if (characters.empty()) return "";
    const auto fits = [&](const Character& last) {
        return widthOf(text.substr(0, last.end), fontSize, bitmapFont) <= static_cast<float>(maxWidth);
    };
    // A binary search, so that only a few labels are made for measuring; it relies on the width
    // not shrinking as the text grows. It starts at the second character, so the first is kept
    // even when it alone is too wide.
    const auto tooFar = std::partition_point(characters.begin() + 1, characters.end(), fits);
    return text.substr(0, std::prev(tooFar)->end);
}

// --- Names ---

bool UIHelper::is_russia(char32_t character) {
    return character >= 0x400 && character <= 0x52F;
}

// Plain ASCII and Cyrillic weigh 1, other characters up to 0xFFFF weigh 2, and those beyond it 4.
int UIHelper::getLogicLengthofChar(char32_t character) {
    if (character > 0xFFFF) return 4;  // two units of UTF-16
    return character < 127 || is_russia(character) ? 1 : 2;
}

bool UIHelper::isValidNameChar(char32_t character) {
    // Outside ASCII only 0xE000 to 0xFFFD is refused, which takes in the private use area and the
    // full-width forms.
    if (character > 126) return character < 0xE000 || character > 0xFFFD;
    const auto isIn = [character](char32_t first, char32_t last) {
        return character >= first && character <= last;
    };
    return isIn('0', '9') || isIn('a', 'z') || isIn('A', 'Z') || character == '_' || character == '.' ||
           character == '`';
}

// Two Chinese characters weigh 4 and pass, while "ab" weighs 2 and is too short. Six Chinese
// characters or twelve Latin letters reach the upper limit.
bool UIHelper::checkUserName(const std::string& name) {
    const std::vector<Character> characters = charactersOf(name);
    const int weight = weightOf(characters);
    return weight >= kLightestName && weight <= kHeaviestName &&
           std::ranges::all_of(characters, isValidNameChar, &Character::code);
}

// --- Items and prices ---

std::vector<std::string> UIHelper::getItemString(int itemId) {
    std::vector<std::string> texts =
        LOC_STR_ARRAY("array_" + std::to_string(ClassType::getItemIDByPiece(itemId)));
    if (texts.empty()) return texts;
    if (texts.size() < 2) texts.resize(2);
    if (itemId >= kFirstPiece) {
        // The description is built first because it needs the plain name of the item, which the
        // next step replaces by the name of the piece.
        texts[1] =
            getString(LOC_STR("str_piece_tpl"), std::to_string(ParamsConfig::piece_combine_num), texts[0]);
        texts[0] = getString(LOC_STR("str_piece_name_tpl"), texts[0], LOC_STR("str_piece_name"));
    }
    return texts;
}

std::string UIHelper::getItemName(int itemId) {
    const std::vector<std::string> texts = getItemString(itemId);
    // Without texts, the first entry is asked for under the item's own id, also for a piece.
    return texts.empty() ? LOC_STR(HString::format("array_%d[0]", itemId)) : texts[0];
}

std::string UIHelper::getItemDescription(int itemId) {
    const std::vector<std::string> texts = getItemString(itemId);
    return texts.empty() ? "" : texts[1];
}

// The first kind that fits decides: material, spell book, totem, then all others. A material for
// which nothing is found gives an empty text, and describeItem() then shows only the name.
std::string describeItemUse(int itemId) {
    if (isMaterial(itemId)) {
        const DataManager& player = DataManager::SharedManager();
        const ClassType* hero = player.getHeroType();
        // The answer depends on the player's hero and level; with no hero yet, the unit type is
        // null.
        const std::string uses = BattleConfigs::sharedConfigs()->getStringFromMater(
            itemId, true, hero ? hero->toUnitType() : nullptr, player.getLevel());
        if (uses.empty()) return uses;
        return HString::format("%s:@\n@%s", LOC_STR("str_mater2equip"), uses);
    }
    if (const auto book = SpellConfig::_book2spell.find(itemId); book != SpellConfig::_book2spell.end()) {
        std::string text = HString::format("%s:@\n@", LOC_STR("str_used_to_upgrade_skills"));
        for (const int skill : book->second) {
            // Skills without picture data are passed over, as the text refers to the picture right
            // after the name.
            if (ResourceDataHelper::getItemUIImageData(skill))
                text += HString::format("%s{ui_item_%d}", UIHelper::getItemName(skill), skill);
        }
        return text;
    }
    const std::string description = UIHelper::getItemDescription(itemId);
    if (ClassType::isTotem(itemId)) {
        const std::map<int, int>& values = BattleConfigs::sharedConfigs()->totemValues;
        // A totem's description is itself a format pattern that takes the totem's value, or 0 when
        // none is configured.
        return HString::format(description, values.contains(itemId) ? values.at(itemId) : 0);
    }
    if (itemId != ClassType::item_speedup.id) return description;
    return UIHelper::getString(description, std::to_string(ParamsConfig::speedup_time));
}

void UIHelper::showItemToast(int itemId) {
    const std::vector<std::string> texts = getItemString(itemId);
    if (!texts.empty()) ToastBox::show(AnalysisTextToLayer(describeItem(itemId, texts[0]), 330, 20));
}

std::string UIHelper::getPurchaseMessage(int coin, int ruby, int zeus, int itemId, int count) {
    std::string text = listAmounts(coin, ruby, zeus, ",", spellWithName);
    // An id of 0 or a count of 0 means that no item is listed. The warning is asked for by id
    // alone, so a count of 0 does not hold it back.
    if (itemId != 0 && count > 0) text += (text.empty() ? "" : ",") + spellWithName(count, itemId);
    return text + warningFor(itemId);
}

std::string UIHelper::getPurchaseMessageIcon(int coin, int ruby, int zeus, int itemId, int count) {
    // Amounts are parted by spaces here and only the item by a comma, which gives "100 {ui_item_A}
    // 5 {ui_item_B},2 {ui_item_C} (...)" for ids A, B and C.
    std::string text = listAmounts(coin, ruby, zeus, " ", spellWithIcon);
    if (itemId != 0 && count > 0) {
        const int owned = DataManager::SharedManager().getFinanceData().getPropCount(itemId);
        text += HString::format("%s%s (%s)", text.empty() ? "" : ",", spellWithIcon(count, itemId),
                                getString(LOC_STR("str_own_count"), std::to_string(owned)));
    }
    return text + warningFor(itemId);
}

// --- The server's errors ---

std::string UIHelper::getErrString(int code, int command) {
    // The code may come with either sign. The texts are numbered without it, while the Error
    // values are compared as negatives. The wider type also holds the absolute value of the
    // smallest int.
    const long long number = std::llabs(code);
    // The numbered text of a lost session is what the maps say of a find that gave nothing.
    const std::string key =
        -number == Error::LoggedOut ? "str_logged_out" : "str_ERR_" + std::to_string(number);
    // A server may know errors that are newer than our texts.
    const std::string text =
        LOC_STR(CCLocalizedString::Instance()->hasLocalString(key) ? key : "str_ERR_300");
    if (-number == Error::MustRest) {
        // Whole hours are rounded down and shown as a span: 5400 seconds give "1~2". The text for
        // this error is a pattern that takes the span, and no numbers follow it.
        const int hours = GameNet::instance().getRestTime() / 3600;
        return HString::format(text, HString::format("%d~%d", hours, hours + 1));
    }
    // The numbers in brackets tell which error it was, also when the general text had to be used:
    // command 7 with code -12 ends in "[7/12]", and without a command in "[12]".
    return command > 0 ? HString::format("%s[%d/%d]", text, command, number)
                       : HString::format("%s[%d]", text, number);
}

// A message sent by the server goes before our own texts and is shown without any numbers.
std::string UIHelper::getErrString(const NetResponse* reply) {
    const Json::Value* message = JsonUtil::find(reply->json, "errmsg");
    return message ? JsonUtil::asString(*message) : getErrString(reply->result, reply->command);
}

void UIHelper::showErrorMessage(const NetResponse* reply, const BoxAnswer& answer) {
    // On the login scene a toast is enough, but only if nobody waits for an answer, since the
    // toast is not given one to call.
    if (!answer && SceneManager::sharedManager().getCurrentSceneType() == SceneManager::kLogin) {
        ToastBox::show(getErrString(reply));
    } else {
        MyMessageBox::showMessage(LOC_STR("str_notify"), getErrString(reply), answer);
    }
}

void UIHelper::showErrorMessage(const NetResponse* reply, bool backToLogin) {
    // A static, because the box calls the listener only when the player answers, after this method
    // has returned.
    static TmpObj listener;
    showErrorMessage(reply, backToLogin ? BoxAnswer(&listener, &TmpObj::backToLogin) : BoxAnswer());
}

void UIHelper::showFailure(const NetResponse* reply) {
    if (!isTold(*reply)) showErrorMessage(reply);
}

// A toast on every scene, where showFailure() chooses between box and toast.
void UIHelper::toastFailure(const NetResponse* reply) {
    if (!isTold(*reply)) ToastBox::show(getErrString(reply));
}

void UIHelper::showFailure(const NetRequest& request) {
    request.onFailure({&FailureListener::shared(), &FailureListener::show});
}

void UIHelper::toastFailure(const NetRequest& request) {
    request.onFailure({&FailureListener::shared(), &FailureListener::toast});
}
