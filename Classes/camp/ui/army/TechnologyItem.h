/*
 * Ties the general study row to one camp technology, whose data and requests it provides.
 */
#pragma once

#include "Classes/camp/ui/army/StudyRow.h"

class TechType;

/// A technology of the camp. A good reply ends with `MyProtocal::kUpdateTechCount`.
class TechnologyItem : public StudyRow {
public:
    // Needed before the first refresh, since the row's answers read through the pointer. It only
    // stores the pointer and does not refresh.
    void setData(const TechType* tech) { m_tech = tech; }

private:
    [[nodiscard]] Standing getStanding() const override;
    [[nodiscard]] Study getRunningStudy() const override;
    void setDesc(const Standing& standing) override;
    [[nodiscard]] std::string getGain() const override;
    [[nodiscard]] bool isBoostFree() const override;

    void studyNetRequest(int payKind, void* count) override;
    void studyNetCallback(NetResponse* reply);
    void boostNetRequest(int payKind, void* count) override;
    void boostNetCallback(NetResponse* reply);

    /// Counted from 0.
    [[nodiscard]] int getLevel() const;

    // Compared by address with constants such as TechType::arms, so it must point at the shared
    // object, not at a copy.
    const TechType* m_tech = nullptr;
};
