/*
 * Holds what the rows about another player have in common: avatar and name, a button with a text,
 * and a rank shown as medal or text. A derived row calls init() with its own layout first, since
 * the other methods look up widgets of that layout or use the views made there. Its setData() then
 * calls the show methods, which can run again with other values on the same row.
 */
#include "Classes/camp/ui/pvp_ranklist/PlayerBoard.h"

#include "Classes/data/UserAccount.h"
#include "Classes/ui/ClassAvatar.h"
#include "Classes/ui/Colors.h"

namespace {

// Each rank up to this one needs its own picture, rank_top1 to rank_top3, because showRank()
// builds the name from the number.
constexpr int kMedalRanks = 3;
constexpr float kButtonMargins = 16;

}  // namespace

bool PlayerBoard::init(const std::string& layout) {
    // The layout has to be loaded before widget("avatar") can be asked for its size.
    MyWidgetLayer::init(layout);
    m_avatar = put("avatar", ClassAvatar::create(ClassAvatar::kBig, widget("avatar")->getContentSize()));
    m_name = addLabel("name_label", "", 24, Align::Left);
    m_name->setColor(Colors::kInk);
    return true;
}

void PlayerBoard::showPlayer(const UserAccount& player) {
    m_avatar->setPlayer(player.getHeroClassType(), player.getIconIndex(), player.isVip(), player.getLevel());
    m_name->setString(player.getName());
}

CCScaleButton* PlayerBoard::addFightButton(const std::string& name, const ImageData& image,
                                           const std::string& key, Handler handler) {
    const engine::Size size = widget(name)->getContentSize();
    CCScaleButton* button = addButton(widget(name), CCScaleButton::create(image, true, size, {20, 20, 1, 1}));
    button->setTarget(std::move(handler));
    MyLabel* label = MyLabel::createByKey(key, 24);
    // The label is centred, so the margin is shared by both sides: a button 120 wide leaves 104
    // for the text, 8 free on the left and 8 on the right.
    label->setMaxWidth(size.width - kButtonMargins);
    UIHelper::addNodeToCenter(button, label);
    return button;
}

void PlayerBoard::showRank(const std::string& name, int rank, const std::string& text) {
    // Whatever an earlier call put here goes first, otherwise a row that gets new data would show
    // two ranks on top of each other.
    widget(name)->removeAllChildren();
    // The lower bound matters too: a rank of 0 or -1 has no picture and falls through to the text.
    if (rank >= 1 && rank <= kMedalRanks) {
        addPicture(name, UIHelper::getImage("rank_top" + std::to_string(rank)));
    } else {
        addLabel(name, text, 26);
    }
}
