/*
 * Shows a table of awards, one row for each, as a page that covers part of a dialog. init() hands
 * the awards to a list, whose rows write the winner's text and let showPrizes() draw the icons and
 * counts. showPrizes(), the opener button and the request body are static, so they can be used
 * without such a page.
 */
#include "Classes/camp/ui/pvp_ranklist/AwardLayer.h"

#include "assets/catalogue.h"
#include "Classes/configs/Reward.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/stReward.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/ItemIcon.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/render/ResourceDataHelper.h"

#include <span>

namespace {

constexpr engine::Size kIconRoom{40, 40};
constexpr float kPrizeGap = 20;
constexpr std::size_t kMostPrizes = 12;  // more could not be read in one row
constexpr float kParcelScale = 0.6f;

/// Icons with their counts, side by side.
engine::Node* createPrizes(const std::vector<int>& pairs) {
    auto* line = engine::make<engine::Node>();
    float x = 0;
    const auto append = [&](engine::Node* node) {
        // With the anchor at the left middle, x is the node's left edge and all nodes share one
        // centre line.
        node->setAnchorPoint({0, 0.5f});
        node->setPosition({x, kIconRoom.height / 2});
        line->addChild(node);
        // The width is measured after each node is added: an icon 40 wide and a count 30 wide put
        // the next prize at 90, with the gap of 20.
        x += node->getBoundingBox().size.width;
    };
    const std::vector<Reward> prizes = Reward::getVectorFromIntArray<Reward>(pairs);
    // first() must not ask for more than there is, hence the smaller of the two numbers.
    for (const Reward& prize : std::span(prizes).first(std::min(prizes.size(), kMostPrizes))) {
        append(ItemIcon::create(kIconRoom, prize.getType(),
                                ResourceDataHelper::getItemUIImageData(prize.getType())));
        append(MyLabel::create("x" + std::to_string(prize.getCount()), 20));
        x += kPrizeGap;
    }
    // The last gap counts in the width too, so the line is a little wider than its icons.
    line->setContentSize({x, kIconRoom.height});
    return line;
}

/// The world boss's table has the same rows.
class PvpRanklistAwardItem : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "award_item";

    bool init() {
        MyWidgetLayer::init(kLayout);
        setBackground(kLayout, image_ui_forge_showbaord);
        m_winner = addText("content", "", 20, Align::Left);
        m_winner->setColor(Colors::kInk);
        return true;
    }
    void setData(const stReward& award) {
        // The list reuses its rows, so a row may get another award later; both the text and the
        // prizes are replaced whole.
        m_winner->setString(award.desc);
        AwardLayer::showPrizes(widget("award"), award.rew);
    }

private:
    MyLabel* m_winner = nullptr;
};

using PvpRanklistAwardList = ListOf<PvpRanklistAwardItem, stReward>;

}  // namespace

CCScaleButton* AwardLayer::createOpener(Handler handler) {
    CCScaleButton* button = CCScaleButton::create(image_extended_content_board, std::move(handler));
    engine::Sprite* parcel = UIHelper::createSprite(image_ui_item_19999);
    parcel->setScale(kParcelScale);
    UIHelper::addNodeToCenter(button, parcel);
    return button;
}

Json::Value AwardLayer::askForTable() {
    const DataManager& player = DataManager::SharedManager();
    return JsonBuilder()
        .set("lan", player.getClientLan())
        .set("herot", player.getUserAccount().getHerotype())
        .build();
}

void AwardLayer::showPrizes(engine::Node* box, const std::vector<int>& pairs) {
    engine::Node* prizes = createPrizes(pairs);
    prizes->setCascadeOpacity(true);
    // Fitted to the box's own size, so that a long line of prizes is made smaller and does not run
    // out of its row.
    UIHelper::shrinkToFit(prizes, box->getContentSize());
    // Whatever the box held goes, or the prizes of an earlier call would lie under the new ones.
    box->removeAllChildren();
    UIHelper::addNodeTo(box, prizes, Align::Left);
}

bool AwardLayer::init(const std::string& layout, const std::string& titleKey, std::string_view returnEvent,
                      const std::vector<stReward>& awards) {
    // This loads the layout, so it comes before the title and the list are looked up in it.
    CoveringPage::init(layout, returnEvent);
    addPicture("title", image_campbuilding_back);
    addLabel("title", LOC_STR(titleKey), 20);
    PvpRanklistAwardList::addTo(widget("list"),
                                {.layout = PvpRanklistAwardItem::kLayout, .pitch = 1.1f, .reused = true})
        ->setData(awards);
    return true;
}
