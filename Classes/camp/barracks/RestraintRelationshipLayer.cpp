/*
 * Builds a chart once, in init, and hands it to a scroll view. Icons and arrows are gathered into
 * a list, createChain lays the list out from left to right, and createRow fits the chain onto a
 * background. Rows are stacked from the bottom up, so they are added in the reverse of reading
 * order. The class rows come from the restriction values of UnitHelper, while the cycles of attack
 * and armour are fixed here.
 */
#include "Classes/camp/barracks/RestraintRelationshipLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/army/OwnArmy.h"
#include "Classes/configs/ClassType.h"
#include "Classes/ui/ClassAvatar.h"
#include "Classes/ui/controls/MyScrollView.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/UnitHelper.h"
#include "engine/input/Touch.h"

#include <array>
#include <ranges>

namespace {

using engine::Node;
using Nodes = std::vector<Node*>;

constexpr engine::Size kRowSize{666, 90};
constexpr float kRowGap = 5;
constexpr float kRowMargins = 20;
constexpr float kIconGap = 10;
constexpr int kFrameZ = 10;  // above the portrait

/// An attack, the armour that it beats, and the attack that this armour withstands.
using Cycle = std::array<const char*, 3>;
// Joined end to end the rows close a loop: at_normal leads to at_sting, at_sting to at_magic, and
// at_magic back to at_normal. Each string names an image and, after "str_", a text, so both must
// exist for a new kind.
constexpr Cycle kCycles[] = {
    {"at_normal", "dt_light", "at_sting"},
    {"at_magic", "dt_heavy", "at_normal"},
    {"at_sting", "dt_none", "at_magic"},
};

Node* createBox(engine::Size size) {
    auto* box = engine::make<Node>();
    box->setContentSize(size);
    box->setCascadeOpacity(true);
    return box;
}

Node* createRow(Node* content, float height = kRowSize.height) {
    Node* row = createBox({kRowSize.width, height});
    UIHelper::setBackground(row, image_ui_forge_showbaord);
    UIHelper::shrinkToFit(content, {kRowSize.width - kRowMargins, height});
    UIHelper::addNodeToCenter(row, content);
    return row;
}

// Three links 50 wide start at 0, 60 and 120 and leave x at 180; the last gap is then taken off,
// for a width of 170. With no links that would give -10, so the width is held at 0. The size must
// be right on return, because createRow fits and centres the chain by it.
Node* createChain(const Nodes& links) {
    Node* chain = createBox({0, kRowSize.height});
    float x = 0;
    for (Node* link : links) {
        UIHelper::addNodeToLeftCenter(chain, link);
        // Adds to the x that addNodeToLeftCenter has set, so the offset it gave the link is kept.
        link->setPositionX(link->getPositionX() + x);
        x += link->getContentSize().width + kIconGap;
    }
    chain->setContentSize({std::max(x - kIconGap, 0.0f), kRowSize.height});
    return chain;
}

Node* createArrow() {
    return UIHelper::createSprite(image_arrow_restraint);
}

Node* ArmysIcon(const ClassType* type) {
    ClassAvatar* icon = ClassAvatar::create(ClassAvatar::kSmall);
    icon->setClassType(type);
    return icon;
}

Node* restraint(ClassType* type, const std::vector<ClassType*>& all) {
    Nodes links;
    Nodes beaten;
    for (ClassType* other : all) {
        // A negative value means that the other class beats this one and goes to the left; a
        // positive one sends it to the right, and zero leaves it out.
        const int edge = UnitHelper::getClassRestriction(type, other);
        if (edge != 0) (edge < 0 ? links : beaten).push_back(ArmysIcon(other));
    }
    // One that nobody beats is not shown itself.
    if (!links.empty()) {
        Node* icon = ArmysIcon(type);
        Node* frame = UIHelper::createSprite(image_ui_sel_yellow_small);
        UIHelper::shrinkToFit(frame, icon->getContentSize() * 1.2f);
        UIHelper::addNodeToCenter(icon, frame, kFrameZ);
        links.insert(links.end(), {createArrow(), icon});
    }
    if (!beaten.empty()) links.push_back(createArrow());
    // The beaten are kept in a list of their own until now, because the class itself and the
    // arrows have to come before them.
    links.insert(links.end(), beaten.begin(), beaten.end());
    return createRow(createChain(links));
}

Node* createAtDfNode(const Cycle& cycle) {
    Nodes links;
    for (const std::string kind : cycle) {
        if (!links.empty()) links.push_back(createArrow());
        auto* link = engine::make<MyWidgetLayer>();
        link->setRootLayout("restraint_kind");
        link->enableTouch(false);
        link->addPicture("icon", image_ui_units_downboard);
        link->addPicture("icon", UIHelper::getImage(kind));
        link->addLabel("name", "", 16)->setStringByKey("str_" + kind);
        links.push_back(link);
    }
    return createRow(createChain(links));
}

Node* createDescription() {
    MyLabel* text =
        MyLabel::createByKey("str_description_restraint", 20, false, kRowSize.width - kRowMargins);
    // The text may need several lines, so this row takes its height from the measured label
    // instead of the usual 90.
    return createRow(text, text->getRealSize().height + 30);
}

/// From the bottom up.
Node* createChart(float width) {
    Node* chart = createBox({width, 0});
    float y = 0;
    const auto add = [&](Node* row) {
        row->setPosition({(width - kRowSize.width) / 2, y});
        chart->addChild(row);
        y += row->getContentSize().height + kRowGap;
    };
    const std::vector<ClassType*> types = OwnArmy::classes();
    // Reversed because the first row added is the lowest: of classes A, B and C, C lands at y 0
    // and A ends up above them, just below the description.
    for (ClassType* type : types | std::views::reverse)
        add(restraint(type, types));
    add(createDescription());
    for (const Cycle& cycle : kCycles)
        add(createAtDfNode(cycle));
    // The gap after the last row is kept as a margin at the top: two rows of 90 give a height of
    // 190.
    chart->setContentSize({width, y});
    return chart;
}

}  // namespace

bool RestraintRelationshipLayer::init() {
    MyWidgetLayer::init("restraint_relationship.json");
    setBackground("backGrid", image_ui_savelineup_board);
    addButton("return_btn", image_ui_return_btn, {this, &RestraintRelationshipLayer::goBack});
    MyScrollView::addTo(widget("chart"), createChart(widget("chart")->getWidth()));
    return true;
}

bool RestraintRelationshipLayer::ccTouchBegan(engine::Touch* touch, engine::Event* /*event*/) {
    return canTouch() && hitTest(touch->getLocation());
}

void RestraintRelationshipLayer::goBack() {
    EventUtil::postEvent(MyProtocal::kHideRelation);
    // Comes last, since leaving the parent can free the layer.
    removeFromParent();
}
