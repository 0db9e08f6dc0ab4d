#pragma once

#include "Classes/camp/ui/social/ReportItem.h"
#include "Classes/camp/ui/social/SysMailItem.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/TabbedDialog.h"

using WarReportList = ListOf<ReportItem, std::shared_ptr<const ConquerData>>;
using SysMailList = ListOf<SysMailItem, std::shared_ptr<SysMailData>>;

/// The mailbox: the player's attacks, the attacks on him, and letters from the game.
class WarReportDialog : public TabbedDialog {
public:
    enum Tab { kAttacksTab, kDefencesTab, kLettersTab };

    [[nodiscard]] static WarReportDialog* create() { return engine::make<WarReportDialog>(); }
    /// On the defences.
    bool init();
    /// The open page and the badge; also for the tabs.
    void refresh() override;

    /// For its rows: fetches the fight, and shows it with the player on the left.
    void replay(const ConquerData& report);

private:
    void addPages();
    void attackReportCallback();
    void defenceReportCallback();
    void sysmailCallback();
    void updateSysMailSubscript();
    void setTips(bool shown, const std::string& key);
    void opendialog(const std::shared_ptr<SysMailData>& mail);
    void getReplayDataCallback(NetResponse* reply);

    WarReportList* m_attacks = nullptr;
    WarReportList* m_defences = nullptr;
    SysMailList* m_letters = nullptr;
    MyLabel* m_tip = nullptr;
    bool m_replayIsDefence = false;  ///< of the one that was asked for last
};
