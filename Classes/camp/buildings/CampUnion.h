#pragma once

#include "Classes/camp/buildings/CampBuilding.h"

/// The union's hall. It stirs while members ask for help.
class CampUnion : public CampBuilding {
public:
    bool init(CampForeground* foreground, WidgetLayout* widget);
    void refresh() override;
    void onOver(const std::string& state) override;

private:
    void open() override;
    void updateHelp();

    bool m_hasHelp = false;
};
