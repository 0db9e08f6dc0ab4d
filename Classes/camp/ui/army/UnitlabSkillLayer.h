#pragma once

#include "Classes/camp/ui/army/UnitlabSkillUIGroup.h"

/// The laboratory's page on which the hero learns and improves his skills.
class UnitlabSkillLayer : public MyWidgetLayer {
public:
    bool init();
    void refresh() override;
    /// Begins with the focus on his first skill.
    void showAnew();

private:
    UnitlabSkillUIGroup* addGroup(const std::string& place, const std::string& titleKey,
                                  UnitlabSkillUIGroup::Kind kind);

    UnitlabSkillUIGroup* m_proprietary = nullptr;
    UnitlabSkillUIGroup* m_public = nullptr;
};
