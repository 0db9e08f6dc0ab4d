/*
 * Lays out the hero cards, keeps one of them selected and carries the choice through to the first
 * scene of the game. The start button opens the name panel, which calls back into
 * chooseHeroRequest. When the hero is made, two requests fetch the player's data and the drop
 * table, and the second good answer leads on. The results kept in the three request members decide
 * what a further press of the start button does: wait, fetch again or ask for a name.
 */
#include "Classes/hero_choose/HeroChooseLayer.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/DropData.h"
#include "Classes/data/LoginData.h"
#include "Classes/data/PlayerStart.h"
#include "Classes/data/UserAccount.h"
#include "Classes/hero_choose/HeroChooseBoard.h"
#include "Classes/hero_choose/HeroCreateName.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/utils/ScreenLayout.h"
#include "login/AppChannel.h"
#include "login/MyAsyncRequest.h"
#include "net/GameNet.h"
#include "net/Requests.h"

namespace {

// The cards stand from left to right in this order, and kFirstSelected is an index into it.
constexpr HeroChooseBoard::Hero kHeroes[] = {
    {&ClassType::hero_magister_none, &image_herochoose_unit_bg1, &image_herochoose_totem1},
    {&ClassType::hero_orcthunder_none, &image_herochoose_unit_bg2, &image_herochoose_totem2},
    {&ClassType::hero_soulblade_none, &image_herochoose_unit_bg3, &image_herochoose_totem3},
};
// Counted from 0, so the middle one of the three cards is selected at first.
constexpr std::size_t kFirstSelected = 1;
constexpr float kCardGap = 5;
constexpr int kHighlightZ = 10;
constexpr int kNamePanelZ = 1000;

void leadIntoGame() {
    // A player whose tutorial flag is past the final talk of the war goes straight to the camp;
    // one who is exactly at it still gets the story.
    const bool knowsStory = DataManager::SharedManager().getUserAccount().getTutorialFlag() >
                            TutorialCheckPoint::war_final_talking.id;
    SceneManager::sharedManager().runScene(knowsStory ? SceneManager::kCamp : SceneManager::kStory,
                                           SceneManager::kCommon);
}

}  // namespace

// --- The picture ---

bool HeroChooseLayer::init() {
    MyWidgetLayer::init("ui_herochoose.json");
    setContentSize(ScreenLayout::getVisibleRect().size);
    UIHelper::setNodeToCenter(this, getRootWidget());
    addBackground();
    addButton("back_btn", image_ui_return_btn, {this, &HeroChooseLayer::onClickBackBtn});
    addLabel("title", LOC_STR("str_hero_choose"), 36);

    setBackground("back_board", image_ui_board_background49);
    addPicture("totem_frame", image_herochoose_totem_frame);
    setBackground("text_board", image_herochoose_text_frame);
    // Must exist before addCards, which selects a card and so writes its description here.
    m_description = addText("text_field", "", 24, Align::Left);
    addButton("start_btn", image_herochoose_start, {this, &HeroChooseLayer::onClickStartBtn});
    addCards();
    return true;
}

void HeroChooseLayer::addBackground() {
    addChild(UIHelper::createBackground(image_login_bg), -1);
    engine::Sprite* shadow = UIHelper::createSprite(image_herochoose_shadow_bg);
    // A little larger than the screen, since the edge of a stretched picture is soft.
    shadow->setScaleX(getContentSize().width / static_cast<float>(image_herochoose_shadow_bg.w - 2));
    // With a picture 100 high and a layer 980 high the factor is 980 / 98 = 10. The picture is
    // then drawn 1000 high and reaches 10 beyond the screen at the top and the bottom.
    shadow->setScaleY(getContentSize().height / static_cast<float>(image_herochoose_shadow_bg.h - 2));
    shadow->setPosition(ScreenLayout::getVisibleCenter());
    addChild(shadow, -1);
}

void HeroChooseLayer::addCards() {
    // Made before the cards, because selecting the first one already moves it. Its z order keeps
    // it above them.
    m_highlight = UIHelper::createSprite(image_herochoose_light);
    widget("show_area")->addChild(m_highlight, kHighlightZ);
    float left = 0;
    for (const HeroChooseBoard::Hero& hero : kHeroes) {
        HeroChooseBoard* card = HeroChooseBoard::create(hero, this);
        card->setPosition({left, 0});
        widget("show_area")->addChild(card);
        // With cards 200 wide the left edges lie at 0, 205 and 410.
        left += card->getContentSize().width + kCardGap;
        // The loop runs over references into kHeroes, so comparing addresses finds the entry. The
        // card must have its position by now, since the highlight is placed from it.
        if (&hero == &kHeroes[kFirstSelected]) showHeroInfo(card);
    }
}

void HeroChooseLayer::showHeroInfo(HeroChooseBoard* card) {
    // Nothing is selected at the first call. Covering the old card before uncovering the new one
    // also leaves the right result when the same card is selected twice.
    if (m_selected) m_selected->setMaskVisible(true);
    m_selected = card;
    card->setMaskVisible(false);
    m_description->setString(UIHelper::getItemDescription(card->getHeroType()->id));
    // Without this the totems of earlier selections would stay under the new one.
    widget("totem")->removeAllChildren();
    addPicture("totem", card->getTotem());
    const engine::Size size = card->getContentSize();
    // The middle of the card: one at x = 205 that is 200 wide puts the light at x = 305.
    m_highlight->setPosition(card->getPosition() + engine::Point(size.width / 2, size.height / 2));
}

// --- Choosing ---

void HeroChooseLayer::onClickStartBtn() {
    // While the player's data is on its way a further press does nothing. After a failed fetch the
    // next line starts it again without asking for a second hero.
    if (m_userData.isOpen() || m_dropTable.isOpen()) return;
    if (hasHero()) return onHeroMade();
    m_namePanel = HeroCreateName::create(this);
    UIHelper::addNodeToTopCenter(this, m_namePanel.get(), kNamePanelZ);
}

void HeroChooseLayer::onClickBackBtn() {
    SceneManager::sharedManager().runScene(SceneManager::kLogin, SceneManager::kReplace);
}

// Needs a result of the creation first. Result 0 means that the hero was made; after another
// result the account's hero type decides, where a negative one stands for no hero.
bool HeroChooseLayer::hasHero() const {
    return m_creation.getResult() &&
           (m_creation.getResult() == 0 || DataManager::SharedManager().getUserAccount().getHerotype() >= 0);
}

void HeroChooseLayer::chooseHeroRequest(const std::string& name) {
    // Leaves m_name and m_heroType as they were, since they describe the hero that was already
    // asked for.
    if (hasHero()) return onHeroMade();
    m_name = name;
    m_heroType = GlobalType::getHeroTypeId(m_selected->getHeroType()->toUnitType());
    const Json::Value body = JsonBuilder()
                                 .set("t", m_heroType)
                                 .set("name", name)
                                 .set("chanelKey", LoginData::instance().getCurrent().name)
                                 .build();
    m_creation = request(Requests::kChooseHero, body, &HeroChooseLayer::chooseHeroNetCallback);
    m_creation.onFailure({this, &HeroChooseLayer::showError});
}

void HeroChooseLayer::chooseHeroNetCallback(NetResponse* /*reply*/) {
    AppChannel::sharedAppChannel()->createRoleEvent();
    onHeroMade();
}

// Reached from the server's reply, but also from the start button and from a name sent again when
// the hero already exists. The panel is held weakly because the player may have closed it in the
// meantime.
void HeroChooseLayer::onHeroMade() {
    LoginData::instance().rememberNick(m_name);
    if (m_namePanel) m_namePanel->removeFromParent();
    fetchPlayer();
}

// --- The new player's data ---

void HeroChooseLayer::fetchPlayer() {
    // Both requests run at the same time and share userDataCallback, which tells them apart by the
    // command of the reply.
    DataManager::SharedManager().setIsLogined(true);
    PlayerStart::loadFiles(GameNet::instance().getUid());
    m_userData = MyAsyncRequest::getInstance().getAllData({this, &HeroChooseLayer::userDataCallback});
    m_dropTable = request(Requests::kListDrops,
                          JsonBuilder()
                              .set("herot", m_heroType)
                              .set("level", 0)
                              .set("md5", DropData::_instance.getMD5())
                              .build(),
                          &HeroChooseLayer::userDataCallback);
    // The list holds copies of the two requests, so this relies on a copy standing for the same
    // request as the member.
    for (const NetRequest& each : {m_userData, m_dropTable})
        each.onFailure({this, &HeroChooseLayer::showError});
    AppChannel::sharedAppChannel()->initChannel();
}

void HeroChooseLayer::userDataCallback(NetResponse* reply) {
    // An answer that comes after the layer has left the stage must not change the scene any more.
    if (reply->result != 0 || !isRunning()) return;
    if (reply->command == Requests::kListDrops) {
        DropData::_instance.fromNet(reply->json);
        DropData::_instance.setHeroType(m_heroType);
    } else {
        DataManager::SharedManager().initiate(reply->json, true);
        PlayerStart::requestExtras();
    }
    // The first answer finds the other result still missing and stops here; the second finds both
    // at 0. The order in which they come does not matter.
    if (m_userData.getResult() == 0 && m_dropTable.getResult() == 0) leadIntoGame();
}

void HeroChooseLayer::showError(NetResponse* reply) {
    if (isRunning()) UIHelper::showErrorMessage(reply, false);
}
