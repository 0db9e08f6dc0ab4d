/*
 * Turns a marked-up text into labels and icons stacked downwards. `AnalysisText` has `takeSegment`
 * cut one piece after another off the front of the text, each reaching up to and including the
 * next picture, and lays out its rows, its words and its icon before taking the next. Positions
 * run downwards from the layer's origin, with `x` and `y` as the pen; `AnalysisTextToLayer`
 * afterwards lifts everything by the total height so that it lies inside the layer.
 */
#include "assets/ImageData.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/HString.h"
#include "engine/sprites/Sprite.h"
#include "engine/stage/Layer.h"

#include <algorithm>

namespace {

constexpr float kIconSize = 40;
constexpr auto kNowhere = std::string::npos;

/// What stands up to and with the next picture.
struct Segment {
    // Two at most: the words before a row mark and those before a colour mark. They do not get the
    // segment's colour.
    std::vector<std::string> rowsBefore;
    std::string text;
    engine::Color3B color;
    std::string picture;
};

/// From "red,green,blue".
std::optional<engine::Color3B> readColor(const HString& tag) {
    std::vector<HString> parts;
    tag.to_tokens(parts, ",");
    // Anything but three parts of digits and spaces is no colour, so ordinary text between two "#"
    // stays visible.
    if (parts.size() != 3 || tag.find_first_not_of("0123456789, ") != kNowhere) return std::nullopt;
    const auto channel = [](const HString& part) {
        // Capped before the cast, since 300 would otherwise wrap round to 44.
        return static_cast<std::uint8_t>(std::min(part.to<int>(255), 255));
    };
    return engine::Color3B{channel(parts[0]), channel(parts[1]), channel(parts[2])};
}

/// Takes it off the front of the text. Markers that are not closed stay as they were typed.
Segment takeSegment(std::string& rest) {
    Segment segment;
    std::string& text = segment.text;
    const std::size_t open = rest.find('{');
    // Without a "{" the search starts at `npos` and finds nothing, so one test covers both
    // brackets. A "}" that stands before the "{" is passed over.
    const std::size_t close = rest.find('}', open);
    const bool hasPicture = close != kNowhere;
    text = hasPicture ? rest.substr(0, open) : rest;
    if (hasPicture) segment.picture = rest.substr(open + 1, close - open - 1);
    // "Win {coin} now" gives the words "Win ", the picture "coin" and leaves " now". Without a
    // picture the whole rest goes, which is what ends the loop in `AnalysisText`.
    rest.erase(0, hasPicture ? close + 1 : kNowhere);

    // Takes out what lies between two marks; what stands before them becomes a row.
    const auto cut = [&](std::size_t first, std::size_t second) {
        // For "ab@\n@cd" the marks are at 2 and 4: "ab" becomes a row and "cd" stays. A mark at
        // the very front adds no empty row.
        if (first > 0) segment.rowsBefore.push_back(text.substr(0, first));
        text.erase(0, second + 1);
    };
    if (const std::size_t first = text.find("@\n"); first != kNowhere) {
        if (const std::size_t second = text.find('@', first + 1); second != kNowhere) cut(first, second);
    }
    // Must come after the row cut, which shifts the positions in the text.
    const std::size_t first = text.find('#');
    const std::size_t second = first == kNowhere ? kNowhere : text.find('#', first + 1);
    if (!hasPicture || second == kNowhere) return segment;
    if (const auto color = readColor(text.substr(first + 1, second - first - 1))) {
        segment.color = *color;
        cut(first, second);
    }
    return segment;
}

/// Null when there is no such picture.
engine::Sprite* createIcon(const std::string& name) {
    const ImageData* image = ImageData::find(name);
    if (!image) return nullptr;
    engine::Sprite* icon = UIHelper::createSprite(*image);
    if (icon->getContentSize().width > kIconSize) icon->setWidth(kIconSize);
    if (icon->getContentSize().height > kIconSize) icon->setHeight(kIconSize);
    return icon;
}

}  // namespace

engine::Layer* UIHelper::AnalysisTextToLayer(const std::string& text, float width, float fontSize) {
    auto* layer = engine::make<engine::Layer>();
    layer->setCascadeOpacity(true);
    if (text.find('{') == kNowhere) {
        MyLabel* label = MyLabel::create(text, fontSize, false, width);
        layer->setContentSize(label->getContentSize());
        addNodeToCenter(layer, label);
        return layer;
    }
    float x = 0;
    float y = 0;
    AnalysisText(layer, text, width, x, y, fontSize);
    // Two rows of 30 have their middles at -15 and -45; adding the total of 60 moves them to 45
    // and 15.
    for (const engine::Ref<Node>& child : layer->getChildren())
        child->setPositionY(child->getPositionY() + y);
    return layer;
}

void UIHelper::AnalysisText(Node* layer, std::string text, float width, float& x, float& y, float fontSize) {
    const auto place = [&](Node* node) {
        const engine::Size size = node->getBoundingBox().size;
        // Here `y` already includes the present row, so the node stands on the row's lower edge.
        // The position is meant for a node anchored at its middle.
        node->setPosition({x + size.width / 2, size.height / 2 - y});
        layer->addChild(node);
        x += size.width;
    };
    const auto addRow = [&](const std::string& words, float leastHeight) {
        MyLabel* label = MyLabel::create(words, fontSize, false, width);
        x = 0;
        // Has to grow before `place` is called. The least height leaves room for an icon beside
        // low text, which would otherwise reach into the row above.
        y += std::max(label->getContentSize().height, leastHeight);
        place(label);
        return label;
    };
    while (!text.empty()) {
        const Segment segment = takeSegment(text);
        for (const std::string& row : segment.rowsBefore)
            addRow(row, 0);
        engine::Sprite* icon = createIcon(segment.picture);
        // Even empty words begin a row here, so in "{a}{b}" the second picture stands below the
        // first.
        addRow(segment.text, icon ? kIconSize : 0)->setColor(segment.color);
        if (!icon) continue;
        // An icon that does not fit beside its words gets a row of its own: at `x` 280 and a width
        // of 300, one of 40 would end at 320.
        if (x + icon->getBoundingBox().size.width > width) {
            x = 0;
            y += kIconSize;
        }
        place(icon);
    }
    // `y` is added to and never reset, so a caller who passes the old value again continues below
    // the earlier text.
    layer->setContentSize({width, y});
}
