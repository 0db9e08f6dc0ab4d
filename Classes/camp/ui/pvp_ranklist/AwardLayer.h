#pragma once

#include "Classes/camp/ui/pvp_ranklist/CoveringPage.h"

struct stReward;

/// A table of who gets what. Its layout has "title" and "list" too, the list at least 400 wide.
class AwardLayer : public CoveringPage {
public:
    /// The round button with a parcel that opens such a table.
    [[nodiscard]] static CCScaleButton* createOpener(Handler handler);
    /// The body of a request for a table in the player's language and for his hero.
    [[nodiscard]] static Json::Value askForTable();
    /// Replaces what a widget holds by icons with their counts, for pairs of item id and count.
    static void showPrizes(engine::Node* box, const std::vector<int>& pairs);

    bool init(const std::string& layout, const std::string& titleKey, std::string_view returnEvent,
              const std::vector<stReward>& awards);
};
