/*
 * Shows one letter on an animated scroll and handles its single action. The contents stay hidden
 * until update sees the scroll opened, and the view leaves once update sees it closed. Claiming
 * and deleting each send a request, and both end in dropLetter, which removes the letter locally
 * and posts the quit message. This dialog listens for that message itself and starts to roll up.
 */
#include "Classes/camp/ui/social/SysMailShowDialog.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/social/AgeText.h"
#include "Classes/camp/ui/social/SysMailItem.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MailData.h"
#include "Classes/data/ServerTexts.h"
#include "Classes/data/SysMailData.h"
#include "Classes/ui/controls/MyScrollView.h"
#include "Classes/ui/MiniMapBack.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/Shade.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/MyProtocal.h"
#include "net/Error.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

constexpr engine::Color3B kInk{64, 55, 39};
constexpr int kContentBytes = 4000;
constexpr int kContentBreaks = 100;

/// The text becomes one picture, and a few thousand line breaks would make that larger than the memory.
std::string limitContent(const std::string& content) {
    // Cut first, so that the loop below walks over a bounded text.
    std::string text = UIHelper::getLimitString(content, kContentBytes);
    int breaks = 0;
    for (char& byte : text) {
        // The first 100 breaks stay; from the 101st on each becomes a space, so the words remain
        // apart and the length is unchanged.
        if (byte == '\n' && ++breaks > kContentBreaks) byte = ' ';
    }
    return text;
}

MailData& mails() {
    return DataManager::SharedManager().getMailData();
}

}  // namespace

void openSysMailShowDialog(const std::shared_ptr<SysMailData>& mail) {
    openDialog<SysMailShowDialog>(*mail);
}

bool SysMailShowDialog::init(const SysMailData& mail) {
    if (!CloseButtonDialog::init("ui_sysmail_dialog.json")) return false;
    // The id is copied, because the letter is removed from the mail data while this view is still
    // rolling up.
    m_id = mail.getID();
    m_wasRead = mail.getisRead();
    addHeading("title", "str_title", oneLine(mail.getMailTitle(), SysMailItem::kLongestTitle));
    addHeading("time", "str_time", dateText(mail.getMailTime(), mail.getTimeStr(), DateStyle::Minute));
    addContent(mail.getMailContent());
    addButtons(mail.getMailType() == SysMailData::kRewardMail);

    // Text and buttons would otherwise hang in the air while the scroll is still unrolling.
    getRootWidget()->setVisible(false);
    listen(MyProtocal::Msg_Quit, {this, &SysMailShowDialog::finish});
    scheduleUpdate();
    return true;
}

// Creates m_scroll, which toFadeIn, finish and update use without a check. It lies at -1, behind
// the contents.
void SysMailShowDialog::setContentBackground() {
    addShade(this);  // or the mailbox behind it would seem to be in reach
    m_scroll = MiniMapBack::create(spine_map_mini);
    UIHelper::addNodeToCenter(this, m_scroll, -1);
}

void SysMailShowDialog::addHeading(const std::string& name, const std::string& captionKey,
                                   const std::string& text) {
    addLabel(name + "_label", LOC_STR(captionKey), 28, Align::Right)->setColor(kInk);
    addLabel(name, text, 24, Align::Left)->setColor(kInk);
}

void SysMailShowDialog::addContent(const std::string& text) {
    setBackground("mail_content", image_sys_mail_content_board);
    WidgetLayout* holder = widget("mail_text");
    // The two added breaks leave room under the last line when the text is scrolled to its end.
    MyLabel* label = MyLabel::create(limitContent(text) + "\n\n", 24, false, holder->getWidth());
    label->setColor(kInk);
    auto* page = engine::make<engine::Node>();
    // The page is as tall as the finished label, so the label must be made first; this height is
    // what there is to scroll.
    page->setContentSize({holder->getWidth(), label->getContentSize().height});
    UIHelper::addNodeToLeftTop(page, label);
    MyScrollView::addTo(holder, page);
}

void SysMailShowDialog::addButtons(bool bringsReward) {
    RectTextButton* action = RectTextButton::create(bringsReward ? "str_receive" : "str_delete",
                                                    RectTextButton::kOwnImages, &image_mail_claim_btn);
    // Caption and callback are chosen by the same flag and must stay in step, or a button would
    // claim under the name of deleting.
    action->setTarget(this,
                      bringsReward ? &SysMailShowDialog::claimCallBack : &SysMailShowDialog::deleteCallBack);
    addButton(widget("claim_btn"), action);
    UIHelper::addNodeToCenter(
        addButton("closebtn", image_ui_closebtn_board, {this, &SysMailShowDialog::finish}),
        UIHelper::createSprite(image_ui_closebtn));
}

// --- Unrolling and rolling up ---

void SysMailShowDialog::toFadeIn() {
    CloseButtonDialog::toFadeIn();
    m_scroll->showBorn();
    onShow();
}

void SysMailShowDialog::onShow() {
    // The exchange sets the mark and returns the old value, so a letter is marked and announced
    // once at most, even if the view is shown again. For a letter that was already read nothing is
    // posted.
    if (std::exchange(m_wasRead, true)) return;
    mails().markSysMailRead(m_id);
    EventUtil::postEvent(MyProtocal::Msg_ReadMail);
}

void SysMailShowDialog::finish() {
    // The close button, toFadeOut and the quit message can all arrive here. The state lets only
    // the first one start the rolling up; a second would start the animation anew.
    if (getState() == kFadeOut) return;
    setState(kFadeOut);
    // Hidden at once, since the contents do not roll up with the scroll.
    getRootWidget()->setVisible(false);
    m_scroll->showDie();
}

// Drives the scroll by the time passed and acts on the phase it reports. Leaving waits for
// kClosed, so the closing animation is seen to its end.
void SysMailShowDialog::update(float seconds) {
    const MiniMapBack::Phase phase = m_scroll->updateAni(seconds);
    if (phase == MiniMapBack::kOpened) getRootWidget()->setVisible(true);
    if (phase == MiniMapBack::kClosed) leaveNow();
}

// --- The button ---

void SysMailShowDialog::claimCallBack() {
    request(Requests::kClaimLetter, JsonBuilder().set(SPara::kID, m_id).build(),
            &SysMailShowDialog::claimNetCallback)
        .onFailure({this, &SysMailShowDialog::onFailed});
}

void SysMailShowDialog::claimNetCallback(NetResponse* reply) {
    ToastBox::show(LOC_STR("str_toast_claim_success"));
    // A claimed letter is dropped just like a deleted one; no second request is sent.
    deleteNetCallback(reply);
}

void SysMailShowDialog::deleteCallBack() {
    request(Requests::kDeleteLetter, JsonBuilder().set(SPara::kID, m_id).build(),
            &SysMailShowDialog::deleteNetCallback)
        .onFailure({this, &SysMailShowDialog::onFailed});
}

void SysMailShowDialog::onFailed(NetResponse* reply) {
    // Already claimed means that the letter has nothing more to give, so it is dropped as after a
    // success. A fault of the line closes the view but keeps the letter in the list. After other
    // errors the view stays open.
    if (reply->result == Error::LetterClaimed) return dropLetter();
    // The letter may be gone there, and the server takes the same wish once more.
    if (Error::isFaultOfTheLine(reply->result)) finish();
}

void SysMailShowDialog::deleteNetCallback(NetResponse* /*reply*/) {
    dropLetter();
}

void SysMailShowDialog::dropLetter() {
    mails().removeSysMail(m_id);
    // Posted after the removal, so that listeners who read the mail data now no longer find the
    // letter.
    EventUtil::postEvent(MyProtocal::Msg_Quit);
}
