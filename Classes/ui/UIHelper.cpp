/*
 * Builds widgets from stored layouts, places and scales nodes, makes pictures and badges, and
 * answers small questions about touches and prices. The placing calls named after a side or corner
 * end in `setNodeTo`, which does the arithmetic; their add variants place the node first and
 * attach it afterwards. A picture goes through `createSprite`, or through `getFrame` into
 * `createNineSlice`, on which `setBackground` and the boards rest. Between calls the code here
 * keeps no state of its own except the shared grey program.
 */
#include "Classes/ui/UIHelper.h"

#include "assets/catalogue.h"
#include "Classes/configs/Prices.h"
#include "Classes/configs/SPara.h"
#include "Classes/ui/controls/Subscript.h"
#include "Classes/ui/Insets.h"
#include "Classes/ui/WidgetJsonStorage.h"
#include "Classes/ui/WidgetReader.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/StringUtil.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/base/Log.h"
#include "engine/draw/Program.h"
#include "engine/sprites/NineSlice.h"
#include "engine/sprites/Sprite.h"
#include "engine/stage/Director.h"
#include "net/GameNet.h"

#include <algorithm>

namespace {

/// A finger that has gone farther than this share of the screen's height drags.
constexpr float kDragsPerHeight = 24;

// Pure red comes out as 0.299 in each colour channel. Of the vertex colour only the alpha is used,
// so a tint is lost while the node is grey. That alpha scales all four channels, as premultiplied
// blending needs.
constexpr char kGrayShader[] = R"(
precision mediump float;
varying vec4 v_color;
varying highp vec2 v_texCoord;
uniform sampler2D u_texture;
void main() {
    vec4 color = texture2D(u_texture, v_texCoord);
    gl_FragColor = vec4(vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), color.a) * v_color.a;
})";

/// One for all, for as long as anything is grey.
engine::Program* grayProgram() {
    // The weak reference does not keep the program alive. Once the last node has let go of it, the
    // next call builds a new one.
    static engine::WeakRef<engine::Program> program;
    if (!program)
        program = engine::make<engine::Program>(engine::Program::standardVertexSource(), kGrayShader);
    return program.get();
}

// A missing layout becomes Json's null value rather than a null pointer, so both callers can pass
// the result straight to the reader.
const Json::Value& storedWidget(const std::string& name, bool firstChild) {
    const Json::Value* top = WidgetJsonStorage::shareLayoutStorage()->getWidgetJson(name);
    if (!top) return Json::Value::nullSingleton();
    return firstChild ? JsonUtil::element(JsonUtil::member(*top, "children"), 0) : *top;
}

engine::Size screenSize() {
    return engine::Director::shared().getWindowSize();
}

}  // namespace

// --- Layouts ---

WidgetLayout* UIHelper::getWidgetLayout(const std::string& name, bool firstChild, LayoutMap* layoutMap) {
    return WidgetReader::shareReader()->widgetFromJsonDictionary(storedWidget(name, firstChild), layoutMap);
}

void UIHelper::getWidgetInfo(const std::string& name, bool firstChild, InfoMap& infoMap) {
    WidgetReader::shareReader()->widgetInfoFromJsonDictionary(storedWidget(name, firstChild), infoMap);
}

// --- Placing ---

void UIHelper::setNodeTo(const Node* parent, Node* node, Align align, ByAnchor byAnchor) {
    if (!parent || !node) {
        engine::Log::assertion("nothing to place", __FILE__, __func__, __LINE__);
        return;
    }
    // The box is the node's size after scaling, in the parent's coordinates, whereas the parent
    // counts with its own unscaled size.
    const engine::Rect box = node->getBoundingBox();
    const engine::Size room = parent->getContentSize();
    const engine::Point share = toAnchor(align);
    // The share divides the room left over. A box 50 wide in a parent 200 wide has 150 to spare,
    // so a share of 0.5 puts its left edge at 75. A box larger than the parent leaves a negative
    // remainder and sticks out on both sides when centred.
    const engine::Point corner{(room.width - box.size.width) * share.x,
                               (room.height - box.size.height) * share.y};
    // Tests whether the option was given at all; its value is looked at only in the next line.
    if (byAnchor) {
        node->setPosition(*byAnchor ? corner + pointInSize(box.size, 0.5f, 0.5f) : corner);
    } else {
        // The difference is the way from the box's corner to the node's anchor. It is the same
        // wherever the node stood before, so the old position has no effect. With the box of 50
        // above and an anchor in its middle it is 25, and the node goes to 100.
        node->setPosition(corner + (node->getPosition() - box.origin));
    }
}

void UIHelper::addNodeTo(Node* parent, Node* node, Align align, int z, ByAnchor byAnchor) {
    setNodeTo(parent, node, align, byAnchor);
    // Checks again because `setNodeTo` only logs a null and returns.
    if (parent && node) parent->addChild(node, z);
}

void UIHelper::setNodeToCenter(const Node* parent, Node* node, ByAnchor byAnchor) {
    setNodeTo(parent, node, Align::Center, byAnchor);
}

void UIHelper::addNodeToCenter(Node* parent, Node* node, int z, ByAnchor byAnchor) {
    addNodeTo(parent, node, Align::Center, z, byAnchor);
}

void UIHelper::setNodeToLeftCenter(const Node* parent, Node* node, ByAnchor byAnchor) {
    setNodeTo(parent, node, Align::Left, byAnchor);
}

void UIHelper::addNodeToLeftCenter(Node* parent, Node* node, int z, ByAnchor byAnchor) {
    addNodeTo(parent, node, Align::Left, z, byAnchor);
}

void UIHelper::setNodeToLeftTop(const Node* parent, Node* node, ByAnchor byAnchor) {
    setNodeTo(parent, node, Align::LeftTop, byAnchor);
}

void UIHelper::addNodeToLeftTop(Node* parent, Node* node, int z, ByAnchor byAnchor) {
    addNodeTo(parent, node, Align::LeftTop, z, byAnchor);
}

void UIHelper::setNodeToLeftBottom(const Node* parent, Node* node, ByAnchor byAnchor) {
    setNodeTo(parent, node, Align::LeftBottom, byAnchor);
}

void UIHelper::addNodeToLeftBottom(Node* parent, Node* node, int z, ByAnchor byAnchor) {
    addNodeTo(parent, node, Align::LeftBottom, z, byAnchor);
}

void UIHelper::setNodeToRightCenter(const Node* parent, Node* node, ByAnchor byAnchor) {
    setNodeTo(parent, node, Align::Right, byAnchor);
}

void UIHelper::addNodeToRightCenter(Node* parent, Node* node, int z, ByAnchor byAnchor) {
    addNodeTo(parent, node, Align::Right, z, byAnchor);
}

void UIHelper::setNodeToRightTop(const Node* parent, Node* node, ByAnchor byAnchor) {
    setNodeTo(parent, node, Align::RightTop, byAnchor);
}

void UIHelper::addNodeToRightTop(Node* parent, Node* node, int z, ByAnchor byAnchor) {
    addNodeTo(parent, node, Align::RightTop, z, byAnchor);
}

void UIHelper::setNodeToRightBottom(const Node* parent, Node* node, ByAnchor byAnchor) {
    setNodeTo(parent, node, Align::RightBottom, byAnchor);
}

void UIHelper::addNodeToRightBottom(Node* parent, Node* node, int z, ByAnchor byAnchor) {
    addNodeTo(parent, node, Align::RightBottom, z, byAnchor);
}

void UIHelper::setNodeToTopCenter(const Node* parent, Node* node, ByAnchor byAnchor) {
    setNodeTo(parent, node, Align::Top, byAnchor);
}

void UIHelper::addNodeToTopCenter(Node* parent, Node* node, int z, ByAnchor byAnchor) {
    addNodeTo(parent, node, Align::Top, z, byAnchor);
}

void UIHelper::setNodeToBottomCenter(const Node* parent, Node* node, ByAnchor byAnchor) {
    setNodeTo(parent, node, Align::Bottom, byAnchor);
}

void UIHelper::addNodeToBottomCenter(Node* parent, Node* node, int z, ByAnchor byAnchor) {
    addNodeTo(parent, node, Align::Bottom, z, byAnchor);
}

// Needs all three pointers. Unlike `addNodeTo` it moves the node's anchor to the point and never
// looks at its bounding box, so `centre` suits a node anchored at its middle. A record at 10 with
// a width of 80 then gives 10 + 40 = 50.
void UIHelper::addNodeToPosition(Node* parent, Node* node, const WidgetInfo* info, bool centre, bool fit) {
    const float share = centre ? 0.5f : 0;
    node->setPosition(info->getPosition() + pointInSize(info->getContentSize(), share, share));
    const engine::Size size = node->getContentSize();
    // Each side is stretched by itself, so proportions may change: a node 40 wide gets a scale of
    // 2.5 in a record 100 wide. A node without a size keeps its scale, as there is nothing to
    // divide by.
    if (fit && size.width > 0 && size.height > 0) {
        node->setScaleX(info->getWidth() / size.width);
        node->setScaleY(info->getHeight() / size.height);
    }
    parent->addChild(node, info->getTag());
}

void UIHelper::shrinkToFit(Node* node, engine::Size size) {
    const engine::Size own = node->getContentSize();
    if (own.width <= 0 || own.height <= 0) return;
    // The smallest ratio wins, and the 1 keeps small nodes from growing. 200 by 50 into 100 by 100
    // gives min(1, 0.5, 2) = 0.5. This replaces any scale set before.
    node->setScale(std::min({1.0f, size.width / own.width, size.height / own.height}));
}

bool UIHelper::hitTest(engine::Point point, const Node* node, float width, float height) {
    if (!node) return false;
    // With a width of 0 the height is ignored as well. The point is converted into the node's
    // space, so a size that is passed in must be in the node's own units, before its scaling.
    const engine::Size size = width == 0 ? node->getContentSize() : engine::Size{width, height};
    const engine::Point inside = node->convertToNodeSpace(point);
    return inside.x > 0 && inside.x < size.width && inside.y > 0 && inside.y < size.height;
}

bool UIHelper::isTouchDraged(const engine::Touch* touch) {
    // Measures the straight way from the start to the present place, so a finger that comes back
    // counts as a tap again. On a screen 960 high the limit is 40.
    return touch->getStartLocation().distance(touch->getLocation()) > screenSize().height / kDragsPerHeight;
}

int UIHelper::getVisibleWidth() {
    return static_cast<int>(screenSize().width);
}

int UIHelper::getVisibleHeight() {
    return static_cast<int>(screenSize().height);
}

int UIHelper::calRowCount(int items, int columns) {
    // Rounds up: 7 items in 3 columns give (7 + 2) / 3 = 3 rows. No items need no row, and a
    // column count of 0 or less gives 0 instead of a division by zero.
    return columns > 0 ? (items + columns - 1) / columns : 0;
}

// --- Pictures ---

const ImageData& UIHelper::getImage(const std::string& name) {
    // The result is a reference, so callers get a usable picture in either case and need no check.
    if (const ImageData* image = ImageData::find(name)) return *image;
    engine::Log::assertion("no such picture", __FILE__, name.c_str(), __LINE__);
    return image_ui_board_bg_small;
}

engine::SpriteFrame* UIHelper::getFrame(const ImageData& image) {
    if (engine::SpriteFrame* frame = ResourceDataHelper::getSpriteFrame(image)) return frame;
    const engine::Ref<engine::Texture> texture = ResourceDataHelper::getTexture2D(image);
    if (!texture) return nullptr;
    // A picture with a parent is only a part of its texture; one without takes up the whole of it.
    const engine::Rect part =
        image.parent ? ResourceDataHelper::getTextureRect(image) : engine::Rect({}, texture->getPixelSize());
    return engine::make<engine::SpriteFrame>(texture, part);
}

engine::Sprite* UIHelper::createSprite(const ImageData& image) {
    engine::Sprite* sprite = ResourceDataHelper::createSpirte(image);
    // Lets whatever is added to the sprite, such as the badge of a piece, fade together with it.
    sprite->setCascadeOpacity(true);
    return sprite;
}

engine::Sprite* UIHelper::createItemIcon(int itemId) {
    const ImageData* own = ResourceDataHelper::getItemUIImageData(itemId);
    // The general name is tried only when the item has no picture of its own, so `getImage` logs
    // nothing for those that do. Item 1203 would ask for "ui_item_1203".
    engine::Sprite* icon = createSprite(own ? *own : getImage("ui_item_" + std::to_string(itemId)));
    ResourceDataHelper::setPieceUISprite(icon, itemId);
    return icon;
}

engine::NineSlice* UIHelper::createNineSlice(const ImageData& image, const engine::Rect& capInsets,
                                             engine::Size size) {
    // An empty rectangle stands for "no insets given", just as an empty size below leaves the
    // slice as large as it is.
    auto* slice = engine::make<engine::NineSlice>(getFrame(image),
                                                  capInsets == engine::Rect() ? insetsOf(image) : capInsets);
    slice->setCascadeOpacity(true);
    if (size != engine::Size()) slice->setContentSize(size);
    return slice;
}

engine::Node* UIHelper::createBackground(const ImageData& image) {
    engine::Sprite* picture = ResourceDataHelper::createSpirte(image);
    const engine::Size screen = screenSize();
    const engine::Size size = picture->getContentSize();
    picture->setPosition(pointInSize(screen, 0.5f, 0.5f));
    // Takes the larger ratio, where `shrinkToFit` takes the smaller. A picture of 500 by 400 on a
    // screen of 1000 by 600 has the ratios 2 and 1.5; at 2 it is 1000 by 800, and 200 of its
    // height are lost.
    if (size.width > 0) picture->setScale(std::max(screen.width / size.width, screen.height / size.height));
    return picture;
}

engine::NineSlice* UIHelper::setBackground(Node* node, const ImageData& image, const engine::Rect& capInsets,
                                           bool cascade) {
    engine::NineSlice* background = createNineSlice(image, capInsets);
    // The size is copied once, so the node must have its final size before the call; a later
    // change does not reach the background.
    background->setContentSize(node->getContentSize());
    background->setCascadeOpacity(cascade);
    // A z of -1 puts it behind children that have the usual 0, even those added earlier.
    addNodeToCenter(node, background, -1);
    return background;
}

engine::NineSlice* UIHelper::setUIBoardMiddle(Node* node, bool cascade) {
    return setBackground(node, image_ui_boardmiddle, {}, cascade);
}

engine::NineSlice* UIHelper::setUIBoardLeft00(Node* node, bool cascade) {
    return setBackground(node, image_ui_boardleft, {}, cascade);
}

engine::NineSlice* UIHelper::setUIBoardBackground4090(Node* node, bool cascade) {
    return setBackground(node, image_ui_board_background49, {129, 122, 1, 1}, cascade);
}

void UIHelper::setSpriteWidthScale(engine::Sprite* sprite, float width, float scale) {
    engine::Rect part = sprite->getTextureRect();
    // Only the width of the rectangle changes, which keeps the left edge in place. It is worked
    // out afresh from `width`, so pass the full width each time: 200 at a scale of 0.25 shows 50.
    part.size.width = width * scale;
    sprite->setTextureRect(part);
}

void UIHelper::setGray(Node* node, bool gray) {
    // Null takes away any program the node was given, not just the grey one. Children added
    // afterwards are not covered and need a call of their own.
    node->setProgram(gray ? grayProgram() : nullptr);
    for (const engine::Ref<Node>& child : node->getChildren())
        setGray(child, gray);
}

// --- Badges ---

Subscript* UIHelper::addSubscript(Node* node, int count, bool withNumber, engine::Point at) {
    // Does not look for a badge that is already there: a second call puts another on top. Call
    // `removeSubscrpit` first to replace one.
    auto* badge = engine::make<Subscript>(withNumber);
    const bool inCorner = at.x == kCorner.x || at.y == kCorner.y;
    // The corner is read from the node's present size, so set that size before adding the badge.
    badge->setPosition(inCorner ? pointInSize(node->getContentSize(), 1, 1) : at);
    badge->setString(count);
    node->addChild(badge);
    return badge;
}

Subscript* UIHelper::addSubscriptWithNum(Node* node, int count, engine::Point at) {
    return addSubscript(node, count, true, at);
}

Subscript* UIHelper::addSubscriptWithoutNum(Node* node, engine::Point at) {
    return addSubscript(node, 0, false, at);
}

void UIHelper::removeSubscrpit(Node* node) {
    for (const engine::Ref<Node>& child : node->getChildren()) {
        // Looks at direct children only. Returning right after the removal matters, because the
        // list being walked has just changed.
        if (!dynamic_cast<Subscript*>(child.get())) continue;
        node->removeChild(child);
        return;
    }
}

// --- Values ---

std::string UIHelper::convertFloatToPercent(float value) {
    return StringUtil::toPercent(value);
}

const char* UIHelper::getCurTypeStr(int payKind) {
    return payKind != 0 ? SPara::kZeus : SPara::kCoin;
}

int UIHelper::time2diamond(std::int64_t endTime) {
    // Passes on the seconds left by the server's clock, so the device's clock has no say in the
    // price. An end at 5000 with the server at 4400 asks for 600; a wait that is already over
    // passes 0 or less.
    return Prices::ofSpeedUp(endTime - GameNet::instance().serverTime());
}
