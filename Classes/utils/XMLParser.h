#pragma once

#include "engine/base/Dictionary.h"
#include "engine/data/XmlReader.h"

#include <string>

/// Collects the texts of the "string" elements of an XML file by their "name". The game reads its own texts
/// with `CCLocalizedString`.
class XMLParser : public engine::Object, public engine::XmlDelegate {
public:
    /// False when the file is missing or broken.
    bool initWithFile(const std::string& path);
    /// Null before a file is read.
    [[nodiscard]] engine::Dictionary* getTexts() const { return m_texts; }

    void startElement(const std::string& name, const engine::XmlAttributes& attributes) override;
    void endElement(const std::string& name) override;
    void textHandler(const std::string& text) override;

private:
    std::string m_key;
    engine::Ref<engine::Dictionary> m_texts;
};
