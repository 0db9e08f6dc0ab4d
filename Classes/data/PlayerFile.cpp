/*
 * Binds a document name to one player's folder: `load` sets the path, and both ways of saving
 * refuse while it is empty.
 */
#include "Classes/data/PlayerFile.h"

#include "Classes/data/JsonSerializable.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/HString.h"

Json::Value PlayerFile::load(unsigned uid) {
    reset();
    Json::Value document;
    // The path is still empty here, so after uid 0 every save returns false.
    if (uid == 0) return document;
    const std::string folder = HString::format("data/%u/", uid);
    FileUtil::creatDirectory(folder);
    m_path = FileUtil::getWritablePath() + folder + m_name;
    JsonSerializable::fromJsonFile(m_path, document);
    return document;
}

bool PlayerFile::save(const Json::Value& document) const {
    return hasPlayer() && JsonSerializable::toJsonFile(m_path, document);
}

bool PlayerFile::saveCache(const std::string& text) const {
    return hasPlayer() && FileUtil::writeCacheFile(m_path, text);
}
