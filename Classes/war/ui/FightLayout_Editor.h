#pragma once

#include "Classes/ui/CloseButtonDialog.h"

#include <vector>

class LayoutEditorList;
class LayoutEditType;
class WarController;

/// The player's saved line-ups, beside the field. A tap on one puts it on the field, or saves the field under
/// its name, as the dialog was opened.
class FightLayout_Editor : public CloseButtonDialog {
public:
    /// One of them, as the player's data have it.
    struct Slot {
        int index = 0;
        std::string name;  ///< empty until something is saved there
        std::vector<std::vector<int>> layout;

        /// The same place in the list.
        friend bool operator==(const Slot& left, const Slot& right) { return left.index == right.index; }
    };

    /// The controller is that of the scene that it is opened in.
    bool init(const LayoutEditType* type, WarController* controller);
    void refresh() override;
    void toFadeOut() override;

    /// The player has named what is to be saved. The list shows it when the server has it.
    void saveLayout(const Slot& slot);

private:
    void applyLayoutData(const Slot& slot);
    void saveLayoutData(const Slot& slot);
    void hideInputBox();

    WarController* m_controller = nullptr;
    LayoutEditorList* m_list = nullptr;
    engine::WeakRef<engine::Node> m_inputBox;
};
