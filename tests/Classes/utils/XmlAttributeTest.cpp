/*
 * Reads typed attributes from a parsed element and collects texts by name from a file, with
 * missing or unfit input giving null, false or 0.
 */
#include "Classes/utils/XmlAttribute.h"
#include "Classes/utils/XMLParser.h"
#include "engine/testing/TestFolder.h"

#include <gtest/gtest.h>
#include <tinyxml.h>

namespace {

TEST(XmlAttribute, ReadsTypedAttributesOrNothing) {
    TiXmlDocument document;
    document.Parse(R"(<unit name="orge" big="True" small="true" level="3" speed="1.5"/>)");
    const TiXmlElement* unit = document.RootElement();
    EXPECT_STREQ(framework::Query_String_XmlAttribute(unit, "name"), "orge");
    EXPECT_EQ(framework::Query_String_XmlAttribute(unit, "none"), nullptr);
    EXPECT_TRUE(framework::Query_Bool_XmlAttribute(unit, "big"));
    // Only the spelling with a capital T counts as true.
    EXPECT_FALSE(framework::Query_Bool_XmlAttribute(unit, "small"));
    EXPECT_FALSE(framework::Query_Bool_XmlAttribute(unit, "none"));
    EXPECT_EQ(framework::Query_Int_XmlAttribute(unit, "level"), 3);
    // A value that is no number reads as 0, just like a missing attribute.
    EXPECT_EQ(framework::Query_Int_XmlAttribute(unit, "name"), 0);
    EXPECT_EQ(framework::Query_Float_XmlAttribute(unit, "speed"), 1.5f);
    EXPECT_EQ(framework::Query_Float_XmlAttribute(unit, "none"), 0);
}

TEST(XMLParser, CollectsTextsByName) {
    const engine::TestFolder folder;
    folder.addToPackage(
        "texts.xml",
        "<texts>\n<string name='a'>one &amp; two</string>\n<string name='b'>\n</string></texts>");
    // adopt() takes over the reference that new created, so the parser is released with the Ref.
    const auto parser = engine::Ref<XMLParser>::adopt(new XMLParser);
    EXPECT_FALSE(parser->initWithFile("none.xml"));
    ASSERT_TRUE(parser->initWithFile("texts.xml"));
    EXPECT_EQ(parser->getTexts()->getText("a"), "one & two");
    // A string that holds nothing but a line break gets no entry, whereas the entity in the first
    // one is decoded.
    EXPECT_EQ(parser->getTexts()->get("b"), nullptr);
}

}  // namespace
