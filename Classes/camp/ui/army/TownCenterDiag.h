/*
 * Declares a dialog that adds a badge and tutorial handlers to TabbedDialog. The handlers are
 * private, since they are reached through the listeners that listenToTutorial() registers.
 */
#pragma once

#include "Classes/ui/TabbedDialog.h"

class RectTextButton;
class StudyRow;
class TownCenterTechnologyLayer;

/// The town center: the camp's technologies, the army's numbers, and the player's VIP time and shield.
class TownCenterDiag : public TabbedDialog {
public:
    [[nodiscard]] static TownCenterDiag* create() { return engine::make<TownCenterDiag>(); }
    bool init();

    void toNormal() override;
    void refresh() override { updateTechSubscriptCount(); }

private:
    using RowButton = RectTextButton* (StudyRow::*)() const;

    void updateTechSubscriptCount();

    void listenToTutorial();
    void initArmamentResearchBtnTutoData();
    void initArmamentConfirmTutoData();
    void initArmamentBoostBtnTutoData();
    void initTrainingBtnTutoData();
    void initTrainingConfirmTutoData();
    void initTrainingBoostBtnTutoData();
    void initCloseDialogdTutoData();
    void pointAtRow(unsigned index, RowButton button);

    // Null until init() has added the page. pointAtRow() uses it without a check, so the listeners
    // must be registered after that.
    TownCenterTechnologyLayer* m_technologies = nullptr;
};
