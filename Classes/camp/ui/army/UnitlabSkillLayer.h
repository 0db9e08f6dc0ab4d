#pragma once

#include "Classes/camp/ui/army/UnitlabSkillUIGroup.h"

/// The laboratory's page on which the hero learns and improves his skills. It is empty until `showAnew`.
class UnitlabSkillLayer : public MyWidgetLayer {
public:
    bool init();
    /// With the focus on his first skill.
    void showAnew();

private:
    UnitlabSkillUIGroup* addGroup(const std::string& place, const std::string& titleKey,
                                  UnitlabSkillUIGroup::Kind kind);
    void updateData();

    UnitlabSkillUIGroup* m_proprietary = nullptr;
    UnitlabSkillUIGroup* m_public = nullptr;
};
