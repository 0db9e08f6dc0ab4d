/*
 * Builds the shared frame of the advice dialogs: the dimmed screen, the board with its title and
 * buttons, and the animated landlady. A derived dialog calls init first, since it creates the
 * labels, and then the setters for its text or list and its choices. update runs the landlady's
 * current animation and, whenever it ends, asks nextAnimation for another. While the dialog is on
 * the stage, the timer of SuggestionManager stands still.
 */
#include "guidance/SuggestionDialog.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/MyScrollView.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MathUtils.h"
#include "engine/sprites/ColorLayer.h"
#include "guidance/SuggestionManager.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

#include <algorithm>

namespace {

constexpr float kTitleSize = 28;
constexpr float kSubTitleSize = 24;
constexpr float kRichTextSize = 28;
constexpr float kRichTextWidth = 400;
constexpr float kButtonTextSize = 20;
constexpr engine::Size kButtonTextRoom{160, 50};
constexpr engine::Color4B kDimming{0, 0, 0, 120};

constexpr engine::Point kLandladyPlace{10, 590};
constexpr int kLandladyZ = 10;
// Each name that nextAnimation may return, here or in a derived class, has to stand in this list,
// since addLandlady makes players for these only.
constexpr const char* kAnimations[] = {"com_stand", "com_talk1", "com_talk2",
                                       "def_stand", "def_talk",  "def_blink"};

/// The widgets for one, two and three buttons.
constexpr const char* kButtonPlaces[][3] = {{"btn2"}, {"btn4", "btn5"}, {"btn1", "btn2", "btn3"}};

}  // namespace

bool SuggestionDialog::init(bool withList) {
    // Set before the base init, because createRootWidget picks the layout by it.
    m_withList = withList;
    if (!CloseButtonDialog::init()) return false;
    addDimming();
    m_title = addLabel("title", "", kTitleSize, Align::Left);
    if (withList) m_subTitle = addText("sub_title", "", kSubTitleSize, Align::Left);
    addButton("close", image_ui_closebtn, {this, &SuggestionDialog::closeCallback});
    addLandlady();
    return true;
}

WidgetLayout* SuggestionDialog::createRootWidget() {
    return UIHelper::getWidgetLayout(m_withList ? "suggestion_dialog2.json" : "suggestion_dialog.json", false,
                                     getLayoutMap());
}

void SuggestionDialog::setContentBackground() {
    setContentBg(setBackground("dialog", image_ui_savelineup_board));
    setBackground("content", image_ui_forge_showbaord, {30, 30, 1, 1});
}

void SuggestionDialog::addDimming() {
    m_dimming = engine::make<engine::ColorLayer>(kDimming);
    UIHelper::addNodeToCenter(getRootWidget(), m_dimming, -1);
}

// --- What the kinds fill in ---

void SuggestionDialog::setTitleByKey(const std::string& key) {
    m_title->setStringByKey(key);
}

void SuggestionDialog::setSubTitleByKey(const std::string& key) {
    setSubTitle(LOC_STR(key));
}

void SuggestionDialog::setSubTitle(const std::string& text) {
    // Without a list there is no such label, and the call does nothing.
    if (m_subTitle) m_subTitle->setString(text);
}

void SuggestionDialog::setText(const std::string& text, float fontSize) {
    addText("text_field", text, fontSize, Align::Left);
}

void SuggestionDialog::setRichText(const std::string& text) {
    MyScrollView::addTo(widget(m_withList ? "list" : "text_field"),
                        UIHelper::AnalysisTextToLayer(text, kRichTextWidth, kRichTextSize));
}

void SuggestionDialog::setItems(const std::vector<int>& itemIds) {
    std::string rows;
    for (const int id : itemIds)
        rows += itemRow(id);
    setRichText(rows);
}

std::string SuggestionDialog::itemRow(int itemId) {
    return HString::format("%s {ui_item_%d}", UIHelper::getItemName(itemId), itemId);
}

void SuggestionDialog::setChoices(const std::vector<Choice>& choices) {
    // The row of kButtonPlaces is chosen by the number of buttons: two choices give row 1 with
    // btn4 and btn5, while four are cut to three and take row 2. With no choices the loop never
    // runs, so count - 1 is not used as an index.
    const std::size_t count = std::min(choices.size(), std::size(kButtonPlaces));
    for (std::size_t i = 0; i < count; ++i) {
        CCScaleButton* button = addButton(kButtonPlaces[count - 1][i], image_text_btn, choices[i].action);
        MyLabel* label = MyLabel::createByKey(choices[i].key, kButtonTextSize, false);
        UIHelper::shrinkToFit(label, kButtonTextRoom);
        UIHelper::addNodeToCenter(button, label);
    }
}

// --- The landlady ---

void SuggestionDialog::addLandlady() {
    Skeleton* landlady =
        SkeletonFactory::sharedManager()->createSkeleton(spine_camp_landlady, false, true, true);
    // Without her skeleton the dialog still works, but no updates are scheduled.
    if (!landlady) return;
    // On a taller screen too, she stands on its lower edge.
    landlady->setPosition({kLandladyPlace.x, kLandladyPlace.y - getPositionY()});
    getRootWidget()->addChild(landlady, kLandladyZ);
    for (const char* name : kAnimations)
        m_players[name] = landlady->createAnimationPlayer(name, false);
    // Only after the players are there, since updateState looks them up by name.
    updateState();
    scheduleUpdate();
}

const char* SuggestionDialog::nextAnimation(bool isFirst) const {
    if (!isFirst) return "com_stand";
    return byChance(0.5f) ? "com_talk1" : "com_talk2";
}

void SuggestionDialog::updateState() {
    // No current player means that this is the first animation. An unknown name makes the map
    // insert a null player; she then stands still, for update passes over a null one.
    m_currentPlayer = m_players[nextAnimation(!m_currentPlayer)];
    if (!m_currentPlayer) return;
    m_currentPlayer->reset(false);
    m_currentPlayer->play();
}

void SuggestionDialog::update(float seconds) {
    if (m_currentPlayer && !m_currentPlayer->update(seconds)) updateState();
}

// --- Coming and going ---

void SuggestionDialog::toFadeOut() {
    m_dimming->setVisible(false);  // it would shrink with the board
    CloseButtonDialog::toFadeOut();
}

// Paired with onExit: a pause without its resume would stop the advice that comes with time. The
// resume also sets the wait to zero, so it counts from the end of this dialog.
void SuggestionDialog::onEnter() {
    CloseButtonDialog::onEnter();
    SuggestionManager::shareInstance().pauseTimer();
}

void SuggestionDialog::onExit() {
    SuggestionManager::shareInstance().resumeTimer();
    CloseButtonDialog::onExit();
}
