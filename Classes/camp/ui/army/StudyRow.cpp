/*
 * Lays out a technology's row, shows its state and leads the player through studying or speeding
 * up. refresh asks the derived row for its standing and for the one running study, and derives
 * from these which button, price, clock or hint is visible. update watches the server's clock and
 * refreshes when that study ends. The buttons ask for consent through dialogs and then call the
 * derived row's requests.
 */
#include "Classes/camp/ui/army/StudyRow.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/army/OwnArmy.h"
#include "Classes/configs/ClassType.h"
#include "Classes/ui/controls/LevelUI.h"
#include "Classes/ui/DialogUtils.h"
#include "Classes/ui/MyMessageBoxIcon.h"
#include "Classes/ui/RewardPair.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/StringUtil.h"
#include "net/GameNet.h"

namespace {

constexpr float kDescriptionSize = 20;
constexpr float kSuffixGap = 6;
constexpr engine::Color3B kTipsColor{237, 28, 36};

engine::Node* createQuestion(int coin, int ruby, int zeus, const std::string& rest) {
    const std::string price = UIHelper::getPurchaseMessageIcon(coin, ruby, zeus);
    return MyMessageBoxIcon::createContent(UIHelper::getString(LOC_STR("str_cost_tpl"), price) + rest);
}

}  // namespace

bool StudyRow::init() {
    setRootLayout(kLayout);
    setBackground(kLayout, image_ui_savelineup_board);
    // The z order of -1 puts this picture behind the others in "icon", so the frame does not
    // depend on being added last.
    addPicture("icon", image_equip_quality_general)->setZOrder(-1);
    addPicture("icon", image_ui_commonframe_big);
    m_level = put("level", LevelUI::create(0));

    setBackground("descboard", image_ui_forge_showbaord);
    m_name = addLabel("name", "", 24, Align::Left);

    setBackground("tips", image_ui_num_board);
    m_tips = addText("tips_text", "", 24, Align::Center);
    m_tips->setColor(kTipsColor);
    m_time = addLabel("time", "", 24);
    // Shares its place with the clock, as the two buttons below share "btn". refresh keeps them
    // apart: price and study button need a row that is not being studied, clock and boost button
    // need one that is.
    m_rubies = put("time", RewardPair::create(ClassType::ruby.id, &image_ui_item_107, 0, true, false));
    m_study = addTextButton("btn", "str_study", {this, &StudyRow::studyBtnCallback});
    m_boost = addTextButton("btn", "str_speedup", {this, &StudyRow::boost});

    scheduleUpdate();
    return true;
}

// --- What is shown ---

void StudyRow::refresh() {
    const Study running = getRunningStudy();
    const Standing standing = getStanding();
    const bool isOpen = standing.next == Next::Open;
    // The running study may belong to another row, so the name keys are compared. The end is
    // tested first because 0 means that nothing runs, whatever the key says.
    const bool isMySelf = running.end != 0 && running.nameKey == standing.nameKey;
    // Kept even when another row's study runs, so that this row also refreshes when that one ends.
    m_shownEnd = running.end;

    widget("picture")->removeAllChildren();
    addPicture("picture", UIHelper::getImage(standing.icon));
    m_level->setLevel(standing.shownLevel);
    m_name->setStringByKey(standing.nameKey);
    setDesc(standing);

    widget("tips")->setVisible(!isOpen && !isMySelf);
    // The needed level is counted from 0 but shown from 1: a neededLevel of 9 is written as 10.
    m_tips->setString(standing.next == Next::NeedsLevel
                          ? HString::format(LOC_STR("str_study_need_lv"), standing.neededLevel + 1)
                          : HString(LOC_STR("str_toast_level_is_max")));
    m_study->setVisible(isOpen && !isMySelf);
    m_rubies->setVisible(m_study->isVisible() && standing.price.getRuby() > 0);
    m_rubies->setData(ClassType::ruby.id, &image_ui_item_107, standing.price.getRuby(), true);
    m_boost->setVisible(isMySelf);
    m_boost->showFreeTip(isBoostFree());
    m_time->setVisible(isMySelf);
    if (isMySelf) updateTime(running.end);
}

void StudyRow::showDescription(const std::string& text, engine::Node* suffix) {
    widget("desc")->removeAllChildren();
    const MyLabel* label = addText("desc", text, kDescriptionSize, Align::Left);
    if (!suffix) return;
    // A label made only for measuring gives the last line's width. In a text without a line break,
    // rfind returns npos, and npos + 1 wraps to 0, so the whole text is measured.
    const engine::Size lastLine =
        MyLabel::create(text.substr(text.rfind('\n') + 1), kDescriptionSize)->getRealSize();
    suffix->setAnchorPoint(toAnchor(Align::LeftTop));
    suffix->setPosition({lastLine.width + kSuffixGap, label->getBoundingBox().minY() + lastLine.height});
    widget("desc")->addChild(suffix);
}

void StudyRow::update(float /*seconds*/) {
    if (m_shownEnd == 0) return;
    // refresh reads the running study again and stores its end, so a 0 there puts this method to
    // rest until a later refresh finds a study.
    if (GameNet::instance().serverTime() >= m_shownEnd) return refresh();
    if (m_time->isVisible()) updateTime(m_shownEnd);
}

void StudyRow::updateTime(std::int64_t end) {
    m_time->setString(StringUtil::toClock(end - GameNet::instance().serverTime()));
}

// --- What the buttons do ---

void StudyRow::studyBtnCallback() {
    // Just one study runs at a time. With none running the usual question follows; otherwise the
    // running one must be ended first, at once when that is free, or after the player agrees to
    // pay for it.
    const Study running = getRunningStudy();
    if (running.end == 0) return study();
    if (isBoostFree()) return boostAndstudy(0, nullptr);
    const int zeus = UIHelper::time2diamond(running.end);
    DialogUtils::confirmToStudyTech(0, 0, zeus, LOC_STR(running.nameKey),
                                    createQuestion(0, 0, zeus, LOC_STR("str_study_tech_immediately")),
                                    {this, &StudyRow::boostAndstudy}, {}, false);
}

void StudyRow::study() {
    // Read anew at each call, so the price and the gain fit the player's data at the moment of
    // asking.
    const Standing standing = getStanding();
    const int coin = standing.price.getCoin();
    const int ruby = standing.price.getRuby();
    DialogUtils::confirmToStudyTech(
        coin, ruby, 0, LOC_STR(standing.nameKey), createQuestion(coin, ruby, 0, getGain()),
        CallObj(this, &StudyRow::studyNetRequest).askedBy({this, &StudyRow::study}), {}, true);
}

void StudyRow::boostAndstudy(int /*payKind*/, void* count) {
    // Sends 0 as the kind of payment whatever the dialog passed on, and then opens the question
    // for this row's study without waiting for the reply.
    boostNetRequest(0, count);
    study();
}

void StudyRow::boost() {
    OwnArmy::offerSpeedUp(getRunningStudy().end - GameNet::instance().serverTime(), isBoostFree(),
                          {this, &StudyRow::boostNetRequest});
}
