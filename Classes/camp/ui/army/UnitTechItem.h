#pragma once

#include "Classes/camp/ui/army/StudyRow.h"

class ArmTechType;
struct TechLevelData;

/// A technology of the laboratory, which makes all soldiers some percent better. Level 0 is not studied yet.
class UnitTechItem : public StudyRow {
public:
    void setData(const ArmTechType* tech) { m_tech = tech; }

private:
    [[nodiscard]] Standing getStanding() const override;
    [[nodiscard]] Study getRunningStudy() const override;
    void setDesc(const Standing& standing) override;
    [[nodiscard]] std::string getGain() const override;

    void studyNetRequest(int payKind, void* count) override;
    void boostNetRequest(int payKind, void* count) override;
    void boostNetCallback(NetResponse* reply);

    /// Of the level so many above the present one; null when there is none.
    [[nodiscard]] const TechLevelData* getRow(int above) const;
    /// The present bonus, and the next when there is one.
    [[nodiscard]] std::string getPercents() const;

    const ArmTechType* m_tech = nullptr;
};
