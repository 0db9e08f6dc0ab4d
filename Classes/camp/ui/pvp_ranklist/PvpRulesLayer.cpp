/*
 * Builds the page with the challenge rules, and the scrolling text block that PvPRankLayer uses
 * for its own rules too. Texts go through captionInit(), which stacks one label per rule in a node
 * and gives that node to a scroll view.
 */
#include "Classes/camp/ui/pvp_ranklist/PvpRulesLayer.h"

#include "assets/catalogue.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/MyScrollView.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MyProtocal.h"

namespace {

// One text per number has to exist, from str_pvp_challenge_rule1 to str_pvp_challenge_rule6.
constexpr int kRules = 6;
constexpr float kRuleGap = 10;

std::vector<std::string> challengeRules() {
    std::vector<std::string> rules;
    for (int number = 1; number <= kRules; ++number) {
        rules.push_back(UIHelper::getString(LOC_STR("str_pvp_challenge_rule" + std::to_string(number)),
                                            std::to_string(ParamsConfig::pvp_free_times)));
    }
    return rules;
}

}  // namespace

bool PvpRulesLayer::init() {
    CoveringPage::init("pvp_rules_layer", MyProtocal::kHidePvpRules);
    setBackground("content", image_ui_forge_showbaord);
    captionInit(widget("rules"), challengeRules(), 22);
    return true;
}

void PvpRulesLayer::captionInit(engine::Node* box, const std::vector<std::string>& rules, float fontSize) {
    const float width = box->getContentSize().width;
    auto* paragraphs = engine::make<engine::Node>();
    float height = 0;
    // Runs from the last rule to the first, because positions grow upwards from the bottom. With
    // two rules 40 and 60 high, the second sits at 10 and raises the height to 70, then the first
    // sits at 80 and the total is 120.
    for (auto rule = rules.rbegin(); rule != rules.rend(); ++rule) {
        MyLabel* label = MyLabel::create(*rule, fontSize, false, width);
        label->setColor(Colors::kInk);
        // An empty point is the lower left corner, which the sums below rely on.
        label->setAnchorPoint({});
        label->setPosition({0, height + kRuleGap});
        paragraphs->addChild(label);
        // Uses the measured height after wrapping to the box's width, so a rule of several lines
        // pushes the ones above it up.
        height += label->getRealSize().height + kRuleGap;
    }
    // The scroll view gets the full height this way; with no rules the node is simply 0 high.
    paragraphs->setContentSize({width, height});
    MyScrollView::addTo(box, paragraphs);
}
