/*
 * Holds three lists behind tabs: attacks, defences and system letters. Opening a tab or refreshing
 * the dialog runs refresh, which reloads the open list alone and sets the tip for it; the others
 * catch up when their tab is opened. Rows call replay, which fetches the fight from the server and
 * passes the answer on to be watched. Letters open in a dialog of their own.
 */
#include "Classes/camp/ui/social/WarReportDialog.h"

#include "assets/catalogue.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/ConquerData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MailData.h"
#include "Classes/data/PvpReports.h"
#include "Classes/data/SysMailData.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/war/ui/Fights.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

constexpr ListShape kReports{.layout = ReportItem::kLayout, .pitch = 1.05f};
constexpr ListShape kLetters{.layout = SysMailItem::kLayout, .pitch = 1.07f};

}  // namespace

void openWarReportDialog() {
    openDialog<WarReportDialog>();
}

bool WarReportDialog::init() {
    if (!TabbedDialog::init("ui_report.json")) return false;
    addPages();
    // One label serves all three pages. It must exist before a tab is activated, because refresh
    // writes to it.
    m_tip = addLabel("itemList", "", 28);
    getTab()->setActivatedIndex(kDefencesTab);
    return true;
}

void WarReportDialog::addPages() {
    // The same handler serves every page; refresh finds out for itself which one is open.
    const Handler show{this, &WarReportDialog::refresh};
    const engine::Size size = widget("itemList")->getContentSize();
    // The pages must be added in the order of the Tab values, since refresh and the badge address
    // them by index: attacks 0, defences 1, letters 2.
    m_attacks = addPage(image_mail_attackbtn, "str_attack_report",
                        engine::make<WarReportList>(size, kReports, this), show);
    m_defences = addPage(image_mail_defbtn, "str_defence_report",
                         engine::make<WarReportList>(size, kReports, this), show);
    m_letters =
        addPage(image_mail_sysbtn, "str_system_messages", engine::make<SysMailList>(size, kLetters), show);
    m_letters->setOnTap({this, &WarReportDialog::opendialog});
}

void WarReportDialog::refresh() {
    const int tab = getTab()->getActivatedIndex();
    if (tab == kAttacksTab) attackReportCallback();
    if (tab == kDefencesTab) defenceReportCallback();
    if (tab == kLettersTab) sysmailCallback();
    // Done whichever tab is open, as the unread count shows on the letters' tab from outside.
    updateSysMailSubscript();
}

void WarReportDialog::attackReportCallback() {
    m_attacks->updateData(PvpReports::getInstance().getAttackResults());
    // Counted after the update, so the tip follows the new contents: it appears with the last row
    // gone and is emptied with the first one added.
    setTips(m_attacks->getCount() == 0, "str_no_offense_battlefield");
}

void WarReportDialog::defenceReportCallback() {
    m_defences->updateData(PvpReports::getInstance().getDefenceResults());
    setTips(m_defences->getCount() == 0, "str_no_defense_battlefield");
}

void WarReportDialog::sysmailCallback() {
    m_letters->updateData(DataManager::SharedManager().getMailData().getSysMailDatas());
    setTips(m_letters->getCount() == 0, "str_no_system_messages");
}

void WarReportDialog::updateSysMailSubscript() {
    setBadge(kLettersTab, DataManager::SharedManager().getMailData().getUnreadSysMailCount());
}

void WarReportDialog::setTips(bool shown, const std::string& key) {
    m_tip->setString(shown ? LOC_STR(key) : "");
}

void WarReportDialog::opendialog(const std::shared_ptr<SysMailData>& mail) {
    openSysMailShowDialog(mail);
}

// --- Replays ---

void WarReportDialog::replay(const ConquerData& report) {
    // Remembered here because the callback gets only the reply. Of two requests under way, the
    // later one decides the side for both.
    m_replayIsDefence = !report.getIsAttack();
    request(Requests::kFetchReplay, JsonBuilder().set(SPara::kID, report.getReplayId()).build(),
            &WarReportDialog::getReplayDataCallback);
}

void WarReportDialog::getReplayDataCallback(NetResponse* reply) {
    Fights::watchReplay(reply->json, m_replayIsDefence);
}
