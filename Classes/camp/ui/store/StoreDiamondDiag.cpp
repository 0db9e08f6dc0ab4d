/*
 * Lists the diamond packs, shows a line on the next top-up reward above them, and opens a table of
 * all reward steps on a button. The list carries pack indexes; a tapped index goes straight to
 * payment, or first to the dialog of payment ways when there are several. Banner line and table
 * rows are both made by AnalysisText, which turns a text with a picture name in braces into one
 * row of nodes. The row helpers place parts from left to right, and the width of a row records how
 * far it has been filled.
 */
#include "Classes/camp/ui/store/StoreDiamondDiag.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/store/StoreDiamondBoard.h"
#include "Classes/camp/ui/store/StoreOptionLayer.h"
#include "Classes/camp/ui/store/TopUpTexts.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Reward.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/Tutorial.h"
#include "login/VoxPaymentManager.h"

#include <numeric>

namespace {

/// Of the packs' indexes, by which the platform is asked.
using StroeDiamondList = ListOf<StoreDiamondBoard, int>;

constexpr engine::Color3B kTipColor{254, 229, 45};
constexpr float kLineHeight = 40;
constexpr float kBannerRoom = 60;
constexpr float kLeastTableWidth = 400;
constexpr float kTableHeadHeight = 72;

// Opacity cascades so that a fade of the box reaches the labels and pictures in it.
engine::Node* createBox(engine::Size size) {
    auto* box = engine::make<engine::Node>();
    box->setContentSize(size);
    box->setCascadeOpacity(true);
    return box;
}

/// The line grows by the part.
void append(engine::Node* line, engine::Node* part) {
    // The row's width so far is where the part starts. A part 40 wide added to a row of 100 gets
    // its position at 120, and the row becomes 140 wide.
    const float start = line->getContentSize().width;
    // The bounding box counts the part's scale, which the content size would not; pictures are
    // scaled before they get here.
    const float width = part->getBoundingBox().size.width;
    part->setPosition({start + width / 2, kLineHeight / 2});
    line->addChild(part);
    line->setContentSize({start + width, kLineHeight});
}

void appendWords(engine::Node* line, const std::string& words) {
    MyLabel* label = MyLabel::create(words, 20);
    label->setColor(kTipColor);
    append(line, label);
}

// Builds the table from the bottom: rows first, each 40 above the last, then the head over them.
// The head comes late because its width is that of the widest row. Three steps give rows at 0, 40
// and 80, the head at 120 and a table 192 high.
engine::Node* createRubyTable(const std::vector<Reward>& steps) {
    engine::Node* table = createBox({});
    engine::Size size{kLeastTableWidth, 0};
    // Rows stack upwards from 0, so going backwards leaves the first step right under the head.
    for (auto step = steps.rbegin(); step != steps.rend(); ++step) {
        engine::Node* line =
            StoreDiamondDiag::AnalysisText(describeRubyStep(step->getType(), step->getCount()));
        // Rows are indented by the head's height, the same distance the title is moved, so rows
        // and title start on one line.
        line->setPosition({kTableHeadHeight, size.height});
        table->addChild(line);
        // The width never falls below kLeastTableWidth, with which it starts.
        size = {std::max(size.width, line->getBoundingBox().maxX()), size.height + kLineHeight};
    }

    engine::Node* head = createBox({size.width, kTableHeadHeight});
    UIHelper::addNodeToLeftCenter(head, UIHelper::createSprite(image_ui_gift_ruby_icon));
    MyLabel* title = MyLabel::createByKey("str_pay_to_ruby_title", 30);
    // The space at the left, as wide as the head is high, is kept for the icon.
    title->setMaxWidth(size.width - kTableHeadHeight);
    UIHelper::addNodeToLeftCenter(head, title);
    // The title was placed at the left edge, where the icon is, and is moved past it.
    title->setPosition(title->getPosition() + engine::Point{kTableHeadHeight, 0});
    head->setPosition({0, size.height});
    table->addChild(head);
    table->setContentSize({size.width, size.height + kTableHeadHeight});
    return table;
}

}  // namespace

void openStoreDiamondDiag() {
    StoreDiamondDiag::show();
}

void StoreDiamondDiag::show(int z) {
    if (StoreDiamondDiag* dialog = create()) dialog->open(z);
}

bool StoreDiamondDiag::init() {
    if (!CloseButtonDialog::init("ui_diamond.json", "str_diamond_buying")) return false;
    addPicture("sign", image_ui_charge_sign);
    addBanner();
    addPacks();
    addButton("ruby_btn", image_ui_gift_ruby_icon, {this, &StoreDiamondDiag::payToRubyBtnCallback});

    listen(MyProtocal::TutoMsg_Camp_CloseRecharge, {this, &StoreDiamondDiag::onInitCloseRechargeTutoData});
    return true;
}

void StoreDiamondDiag::addBanner() {
    setBackground("board", image_ui_double_gift_board);
    addPicture("icon1", image_ui_double_gift);
    addPicture("icon2", image_ui_double_gift);
}

void StoreDiamondDiag::addPacks() {
    WidgetLayout* room = widget("list");
    // Without a tip the banner is hidden, and the list takes over its 60 of height. This is
    // settled once in init, before the list is built in the room; a tip that comes or goes later
    // changes the banner but not the list.
    if (getTipTitle().empty()) room->setContentSize({room->getWidth(), room->getHeight() + kBannerRoom});

    // The list's data are just 0, 1, 2 and so on, one for each pack in the configuration, so a
    // tapped item is itself the index to pay for.
    std::vector<int> packs(VoxPaymentManager::getInstance().getConfig().packs.size());
    std::iota(packs.begin(), packs.end(), 0);
    auto* list =
        StroeDiamondList::addTo(room, {.layout = StoreDiamondBoard::kLayout, .pitch = 1.13f, .columns = 2});
    list->setOnTap({this, &StoreDiamondDiag::choosePack});
    list->setData(std::move(packs));
}

void StoreDiamondDiag::refresh() {
    const std::string tip = getTipTitle();
    widget("board")->setVisible(!tip.empty());
    engine::Node* line = AnalysisText(tip);
    UIHelper::shrinkToFit(line, widget("content")->getContentSize());
    // The line is made anew on each refresh, so the former one must go or the two would overlap.
    widget("content")->removeAllChildren();
    put("content", line);
}

// Depends on what the account has paid and the diamonds it paid for, so the text can change after
// a purchase; refresh therefore asks again.
std::string StoreDiamondDiag::getTipTitle() {
    const UserAccount& account = DataManager::SharedManager().getUserAccount();
    return describeNextTopUp(account.getPaid(), account.getPayDaimands());
}

// Splits the text into words, picture and words. "Get {gem} now" gives the label "Get ", the
// picture named "gem" and the label " now". With no brace both searches return npos, the first
// label takes the whole text, and the row ends there. An empty text gives a row with one empty
// label.
engine::Node* StoreDiamondDiag::AnalysisText(const std::string& text) {
    engine::Node* line = createBox({0, kLineHeight});
    const std::size_t open = text.find('{');
    const std::size_t close = text.find('}', open);
    appendWords(line, text.substr(0, open));
    if (close == std::string::npos) return line;

    engine::Sprite* picture =
        UIHelper::createSprite(UIHelper::getImage(text.substr(open + 1, close - open - 1)));
    // Scaled by width, so each picture takes 40 of the row: one 80 wide is halved. A picture
    // taller than wide would stand higher than the row.
    picture->setScale(kLineHeight / picture->getContentSize().width);
    append(line, picture);
    appendWords(line, text.substr(close + 1));
    return line;
}

void StoreDiamondDiag::choosePack(const int& index) {
    // With a single way there is nothing to ask, and pay falls back on way 0. With none the same
    // branch is taken.
    if (VoxPaymentManager::getInstance().getOptionCount() < 2) {
        StoreDiamondBoard::pay(index);
    } else {
        openDialog<StoreOptionLayer>(index);
    }
}

void StoreDiamondDiag::payToRubyBtnCallback() {
    const std::vector<Reward> steps = Reward::getRewardsfromString(ParamsConfig::pay_to_ruby);
    // An empty or unset list of steps shows no box at all, rather than a head without rows.
    if (!steps.empty()) ToastBox::show(createRubyTable(steps));
}

void StoreDiamondDiag::onInitCloseRechargeTutoData() {
    Tutorial::pointAt(getCloseBtn());
}
