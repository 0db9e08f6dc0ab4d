/*
 * Fills a dictionary while the reader calls back: the start of a "string" element sets the key
 * under which the text that follows is stored.
 */
#include "Classes/utils/XMLParser.h"

#include "engine/base/Log.h"

bool XMLParser::initWithFile(const std::string& path) {
    m_key.clear();
    m_texts = engine::Ref<engine::Dictionary>::adopt(new engine::Dictionary);
    return engine::XmlReader::parse(path, *this);
}

void XMLParser::startElement(const std::string& name, const engine::XmlAttributes& attributes) {
    engine::Log::line("start=%s", name.c_str());
    if (name == "string") m_key = attributes.get("name");
}

void XMLParser::endElement(const std::string& name) {
    engine::Log::line("end=%s", name.c_str());
}

void XMLParser::textHandler(const std::string& text) {
    // The key outlives its element, so blanks that follow would be stored under it too.
    if (text.find_first_not_of(" \t\n") == std::string::npos) return;
    engine::Log::line("key=%s value=%s", m_key.c_str(), text.c_str());
    m_texts->setText(m_key, text);
}
