/*
 * Shows the player's own profile and opens what can change it. init() lays out the parts, and
 * refresh() fills in the values that may change while the dialog is open. ccTouchEnded() sorts
 * touches on areas of the board that are not buttons. The input box for the signature lies on the
 * scene instead of on the dialog, so the ways out and the ways on have to remove it through
 * closeInputBox().
 */
#include "Classes/camp/ui/social/HeroInfoDialog.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampGuide.h"
#include "Classes/camp/ui/social/ChangePwdBoard.h"
#include "Classes/camp/ui/social/HeroPortrait.h"
#include "Classes/camp/ui/social/HeroSelectAvatar.h"
#include "Classes/camp/ui/social/InviteDialog.h"
#include "Classes/camp/ui/social/SignatureInputBox.h"
#include "Classes/configs/ChannelConfig.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/LevelConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "engine/stage/Scene.h"
#include "guidance/GuideTarget.h"
#include "guidance/TaskGuideManager.h"
#include "login/SystemSetting.h"

namespace {

constexpr engine::Color3B kPale{226, 214, 196};  // a middle gray is lost on this board

DataManager& player() {
    return DataManager::SharedManager();
}

bool canChangePassword(const UserAccount& account) {
    // All three have to hold: an e-mail address, a channel that permits the change, and a password
    // of the account's own.
    return !account.getEmail().empty() && ChannelConfig::_instance.canChangePasswd() &&
           account.getOwnPasswd();
}

std::string experienceText() {
    const LevelConfig* level = ItemConfigs::sharedConfigs()->getLevelConfig(player().getLevel());
    // Without a config for the level, the player's own experience stands on both sides: 350 gives
    // "350 / 350".
    return HString::format("%d / %d", player().getXp(), level ? level->getXp() : player().getXp());
}

}  // namespace

void openHeroInfoDialog() {
    openDialog<HeroInfoDialog>();
}

bool HeroInfoDialog::init() {
    if (!CloseButtonDialog::init("ui_hero_info.json", "str_player_profile")) return false;
    setBackground("backboard", image_ui_savelineup_board);
    m_portrait = put("head_frame", engine::make<HeroPortrait>(player().getHeroType(), player().getIconIndex(),
                                                              HeroPortrait::kLarge));
    // Decided once while the dialog is built; refresh() does not add or remove the button.
    if (canChangePassword(player().getUserAccount())) {
        UIHelper::addNodeToCenter(
            addButton("change_password", image_text_btn, {this, &HeroInfoDialog::changePwdBtnCallback}),
            MyLabel::createByKey("str_change_password", 20));
    }
    addFacts();
    addSignature();
    addTextButton("system_setting", "str_system_settings", {this, &HeroInfoDialog::toSetting},
                  RectTextButton::kLarge);
    return true;
}

void HeroInfoDialog::addFacts() {
    for (const char* row : {"bottom0", "bottom1", "bottom2", "bottom3"})
        setBackground(row, image_ui_forge_showbaord);

    const UserAccount& account = player().getUserAccount();
    // The widget names do not match what they hold: "user_exp" and "hero_exp" carry the name,
    // "user_name" and "hero_name" the experience.
    addCaption("user_exp", "str_user_name");
    addLabel("hero_exp", player().getUserName(), 20, Align::Left);
    addCaption("user_name", "str_exp");
    // Starts empty, like the label for invited friends; refresh() writes both.
    m_experience = addLabel("hero_name", "", 20, Align::Left);
    addCaption("user_mail", "str_mailbox");
    addLabel("hero_mail", account.getEmail(), 20, Align::Left);
    addCaption("user_invite", "str_invitation_code");
    addLabel("hero_invite", account.getInviteKey(), 20, Align::Left);
    m_invited = addLabel("hero_invited", "", 16, Align::Left);
}

void HeroInfoDialog::addCaption(const std::string& name, const std::string& key) {
    addLabel(name, LOC_STR(key), 20, Align::Left)->setColor(Colors::kSoftInk);
}

void HeroInfoDialog::addSignature() {
    setBackground("signature_title", image_campbuilding_back);
    addLabel("signature_title", LOC_STR("str_signature"), 24);
    setBackground("signature", image_ui_forge_showbaord);

    m_signature = addText("signature_content", "", 20);
    m_signature->setColor(Colors::kSoftInk);
    // Shares its place with m_signature, so it may be visible only while the signature is empty.
    // showTips() switches it.
    m_hint = addLabel("signature_content", LOC_STR("str_please_leave_words"), 24, Align::LeftTop);
    m_hint->setColor(kPale);
}

void HeroInfoDialog::refresh() {
    const UserAccount& account = player().getUserAccount();
    m_portrait->setFace(player().getIconIndex());
    m_experience->setString(experienceText());
    m_invited->setString(LOC_STR("str_invited_friends") +
                         HString::format("%d/%d", account.getInviteNum(), ParamsConfig::max_invite));
    m_signature->setString(account.getSignature());
    showTips(account.getSignature().empty());
}

void HeroInfoDialog::toNormal() {
    // The base goes first, so the guide points at a dialog that has reached its normal state.
    CloseButtonDialog::toNormal();
    showTaskGuide();
}

void HeroInfoDialog::toFadeOut() {
    // The box is no child of this dialog and would stay on the scene without it. toFinish() does
    // the same, and closing twice does no harm, as the reference is null by then.
    closeInputBox();
    CloseButtonDialog::toFadeOut();
}

void HeroInfoDialog::toFinish() {
    closeInputBox();
    CloseButtonDialog::toFinish();
}

void HeroInfoDialog::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    CloseButtonDialog::ccTouchEnded(touch, event);
    // Asked after the base has handled the touch, since that may have changed the state. While the
    // player is typing, a touch opens nothing here.
    if (getState() != kNormal || !canTouch() || UIHelper::isTyping()) return;
    if (UIHelper::hitTest(touch->getLocation(), widget("signature"))) {
        openInputBox();
    } else if (UIHelper::hitTest(touch->getLocation(), widget("head_frame"))) {
        closeInputBox();
        openDialog<HeroSelectAvatar>();
    } else if (UIHelper::hitTest(touch->getLocation(), widget("bottom3"))) {
        closeInputBox();
        openDialog<InviteDialog>();
    }
}

// --- The signature ---

void HeroInfoDialog::openInputBox() {
    // Keeps it to one box at a time.
    closeInputBox();
    SignatureInputBox* box =
        SignatureInputBox::create(this, image_ui_savelineup_board, {123, 88}, image_inputBoard, {692, 88});
    m_inputBox = box;
    // Editing starts from the signature in the account, not from the text on the label.
    box->getTalkTextField()->setText(player().getUserAccount().getSignature());
    UIHelper::getScene()->addChild(box, SceneOrder::kOverDialogs);
    // Below the close button, which leads out without saving.
    box->setPositionY(worldRectOf(*getCloseBtn()).minY() - static_cast<float>(UIHelper::getVisibleHeight()));
    // With the close button's lower edge at 560 on a screen 640 high, the position is -80. It is
    // read back as the origin, so it has to be set first.
    box->setOriginPositionY(box->getPositionY());
    box->getTalkTextField()->openKeyBoard();
}

void HeroInfoDialog::closeInputBox() {
    // The weak reference does not keep the box alive, so this covers a box that is already gone as
    // well as one that was never opened.
    if (m_inputBox) m_inputBox->removeFromParent();
    m_inputBox = nullptr;
}

void HeroInfoDialog::editSignature(const std::string& text, bool saved) {
    if (saved) m_signature->setString(text);
    showTips(text.empty());
    // Comes last, as the text is a reference and may belong to the box that is removed here.
    closeInputBox();
}

// --- Ways on ---

void HeroInfoDialog::changePwdBtnCallback() {
    closeInputBox();
    UIHelper::addNodeToCenter(this, ChangePwdBoard::create(), getZOrder() + 1);
}

void HeroInfoDialog::toSetting() {
    // The profile closes before the settings open, whereas it stays open beneath the choice of a
    // face and the invitation.
    leaveNow();
    openDialog<SystemSetting>();
}

void HeroInfoDialog::showTaskGuide() {
    if (TaskGuideManager::SharedManager().isGuiding(TaskKind::SetMotto)) showSignGuide();
}

void HeroInfoDialog::showSignGuide() {
    TaskGuideManager::SharedManager().pointAt(findWidget("signature"), TaskGuideManager::kArrives, this);
}
