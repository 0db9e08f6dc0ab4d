#pragma once

#include "Classes/camp/ui/pvp_ranklist/CoveringPage.h"

/// The rules of the arena.
class PvpRulesLayer : public CoveringPage {
public:
    [[nodiscard]] static PvpRulesLayer* create() { return engine::make<PvpRulesLayer>(); }
    bool init();

    /// Fills a widget with paragraphs, which scroll when they are too many.
    static void captionInit(engine::Node* box, const std::vector<std::string>& rules, float fontSize);
};
