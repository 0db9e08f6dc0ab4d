#pragma once

#include "Classes/camp/ui/social/SocialRow.h"

#include <memory>

class ConquerData;
class WarReportDialog;

/// The row of a fight against another player: who, how it ended, what was robbed.
class ReportItem : public SocialRow {
public:
    static constexpr char kLayout[] = "reportItem";

    bool init(WarReportDialog* dialog);
    void setData(const std::shared_ptr<const ConquerData>& report);

private:
    void addResult();
    void addLoot();
    void addButtons();
    void replayBtnCallback();
    void revengeBtnCallback();

    WarReportDialog* m_dialog = nullptr;
    std::shared_ptr<const ConquerData> m_report;
};
