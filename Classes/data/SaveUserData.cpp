/*
 * Keeps the player's data as a JSON tree in `cache` and as ready text for each member in
 * `m_texts`. `load` fills the tree from the file and passes it on to the data manager; `save`
 * joins the texts into one document and renders anew only what is new or named in the update. A
 * change in `cache` that the update does not name therefore does not reach the file if its text is
 * already kept.
 */
#include "Classes/data/SaveUserData.h"

#include "Classes/data/DataManager.h"
#include "Classes/utils/JsonUtil.h"

namespace {

/// Writes the members that are new or in the update; `texts` has the others.
void appendSection(std::string& document, const Json::Value& section, const Json::Value& update,
                   std::map<std::string, std::string>& texts) {
    // The first member opens the brace and later ones get a comma, as in {"a":1,"b":2}.
    char separator = '{';
    for (auto member = section.begin(); member != section.end(); ++member) {
        const std::string name = member.name();
        std::string& text = texts[name];
        // An empty text means that this member has not been rendered since the texts were last
        // cleared.
        if (text.empty() || JsonUtil::find(update, name))
            text = JsonUtil::toCompactText(name) + ':' + JsonUtil::toCompactText(*member);
        document += separator + text;
        separator = ',';
    }
    document += section.empty() ? "{}" : "}";
}

}  // namespace

SaveUserData& SaveUserData::SharedUserData() {
    static auto* const shared = new SaveUserData;
    return *shared;
}

bool SaveUserData::load(unsigned uid) {
    // Texts kept from an earlier player would otherwise be written into this one's file.
    m_texts.clear();
    cache = m_file.load(uid);
    // A document that is no object, such as a list, counts as no file.
    if (!cache.isObject()) cache = Json::Value();
    if (cache.isNull()) return false;
    DataManager::SharedManager().initiate(cache, false);
    return true;
}

bool SaveUserData::save(const Json::Value& update) {
    if (!m_file.hasPlayer()) return false;
    std::string document;
    for (auto section = cache.begin(); section != cache.end(); ++section) {
        document += document.empty() ? '{' : ',';
        document += JsonUtil::toCompactText(section.name()) + ':';
        if (section->isObject()) {
            appendSection(document, *section, JsonUtil::member(update, section.name()),
                          m_texts[section.name()]);
        } else {
            document += JsonUtil::toCompactText(*section);
        }
    }
    if (m_file.saveCache(document.empty() ? "{}" : document + '}')) return true;
    // The texts no longer match the file; without them the next save renders everything from
    // `cache`.
    m_texts.clear();
    return false;
}

void SaveUserData::reset() {
    m_file.reset();
    m_texts.clear();
    cache = Json::Value();
}

std::string SaveUserData::getTimeStr() const {
    return JsonUtil::GetWithDefault<std::string>(cache, "time", "0");
}
