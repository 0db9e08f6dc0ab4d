/*
 * Lists the saved line-ups and, depending on how it was opened, puts the tapped one on the field
 * or saves the field in its place. To save, a tap opens an input box that holds the slot's index
 * and name and the field's layout; when the player is done, the box hands this slot back to
 * saveLayout(), which sends it. The box hangs in the scene and not in the dialog, so the dialog
 * has to remove it itself when it fades out. Both sides refer to each other weakly, as either may
 * go first.
 */
#include "Classes/war/ui/FightLayout_Editor.h"

#include "assets/catalogue.h"
#include "Classes/configs/LayoutEditType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/LayoutData.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/InputBox.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/war/ui/WarController.h"
#include "engine/actions/Flow.h"
#include "engine/stage/Scene.h"
#include "net/Requests.h"

namespace {

using Slot = FightLayout_Editor::Slot;

constexpr int kLongestName = 20;
constexpr float kRightMargin = 16;  // the close button hangs over the board

/// Asks for the name of a line-up.
class LayoutInputBox : public InputBox {
public:
    bool init(FightLayout_Editor* editor, Slot slot) {
        InputBox::init(image_ui_savelineup_board, {94, 94}, image_inputBoard, {692, 88});
        m_editor = editor;
        m_slot = std::move(slot);
        getTalkTextField()->setText(m_slot.name);
        getTalkTextField()->setMaxLength(kLongestName);
        return true;
    }

    void editBoxReturn(engine::EditBox*) override { layoutBox_Return(); }
    void toReturn() override { layoutBox_Return(); }

private:
    void layoutBox_Return() {
        // Both callbacks above end here, so one input may report twice. hideInputBox() hides the
        // box at once, and a second report then finds it invisible and saves nothing.
        if (!m_editor || !isVisible()) return;
        // An emptied field keeps the old name. If the slot had none either, it is named after its
        // place: index 0 becomes "item1".
        if (!getTalkTextField()->isEmpty()) m_slot.name = getTalkTextField()->getText();
        if (m_slot.name.empty()) m_slot.name = HString::format("item%d", m_slot.index + 1);
        m_editor->saveLayout(m_slot);
    }

    engine::WeakRef<FightLayout_Editor> m_editor;
    Slot m_slot;
};

}  // namespace

/// One row: the line-up's name.
class LayoutEditorItem : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "layout_editor_item";

    /// The key of what a row without a name says.
    bool init(const char* placeholder) {
        MyWidgetLayer::init(kLayout);
        m_placeholder = placeholder;
        setBackground("board", image_ui_savelineup_board, {45, 40, 1, 1});
        m_frame = setBackground("select", image_friendsBoard_Frame);
        m_frame->setVisible(false);
        m_name = addLabel("layout_name", "", 24, Align::Left);
        m_name->setColor(Colors::kCaption);
        return true;
    }
    void setData(const Slot& slot) {
        // Sets the text in both cases, so a row that is given another slot shows nothing of the
        // former one.
        m_name->setString(slot.name.empty() ? LOC_STR(m_placeholder) : slot.name);
    }
    void setSelected(bool selected) { m_frame->setVisible(selected); }

private:
    const char* m_placeholder = nullptr;
    engine::Node* m_frame = nullptr;
    MyLabel* m_name = nullptr;
};

class LayoutEditorList : public ListOf<LayoutEditorItem, Slot> {};

bool FightLayout_Editor::init(const LayoutEditType* type, WarController* controller) {
    // Compared by address: a type other than the let_save object itself opens the dialog for
    // reading.
    const bool saves = type == &LayoutEditType::let_save;
    if (!CloseButtonDialog::init("setFightLayout.json", saves ? "str_save_lineup" : "str_read_lineup"))
        return false;
    m_controller = controller;
    // Over the enemy's half, so that the player sees his own.
    setPositionX(static_cast<float>(UIHelper::getVisibleWidth()) - getContentSize().width - kRightMargin);

    const ListShape shape{.layout = LayoutEditorItem::kLayout, .pitch = 1.02f, .reused = true};
    // The last argument goes to each row's init() as its placeholder key, so an unnamed slot
    // invites a tap when saving and reads as empty otherwise.
    m_list = engine::make<LayoutEditorList>(widget("itemList")->getContentSize(), shape,
                                            saves ? "str_click_to_saved_lineup" : "str_empty");
    widget("itemList")->addChild(m_list);
    m_list->setOnTap(
        {this, saves ? &FightLayout_Editor::saveLayoutData : &FightLayout_Editor::applyLayoutData});
    return true;
}

void FightLayout_Editor::refresh() {
    const LayoutData& saved = DataManager::SharedManager().getLayoutData();
    std::vector<Slot> slots;
    // The index is the place in the saved list and is what the server gets back as "idx". Names
    // and layouts are read in step, so there must be a name for each layout.
    for (std::size_t i = 0; i < saved.getLayoutList().size(); ++i)
        slots.push_back({static_cast<int>(i), saved.getNames()[i], saved.getLayoutList()[i]});
    m_list->updateData(std::move(slots));
}

void FightLayout_Editor::toFadeOut() {
    // The input box is no child of this dialog and would otherwise stay on the screen.
    hideInputBox();
    CloseButtonDialog::toFadeOut();
}

void FightLayout_Editor::applyLayoutData(const Slot& slot) {
    m_controller->resetLayout(slot.layout);
}

// --- Saving ---

void FightLayout_Editor::saveLayoutData(const Slot& slot) {
    // A tap on another row while a box is open replaces that box, so there is one at a time.
    hideInputBox();
    // The layout is taken at the tap. What changes on the field while the player types is not
    // saved.
    auto* box = engine::make<LayoutInputBox>(this, Slot{slot.index, slot.name, m_controller->getLayout()});
    m_inputBox = box;
    UIHelper::getScene()->addChild(box, SceneOrder::kDialog);
    box->setOriginPositionY(box->getPosition().y);
    box->getTalkTextField()->openKeyBoard();
}

void FightLayout_Editor::saveLayout(const Slot& slot) {
    // The slot belongs to the input box that is calling. It stays valid to the end because
    // hideInputBox() leaves the removal to an action.
    Json::Value body;
    body["idx"] = slot.index;
    body["name"] = slot.name;
    JsonUtil::saveArrayArray(body, "v", slot.layout);
    request(Requests::kSaveFormation, body, nullptr);
    hideInputBox();
}

void FightLayout_Editor::hideInputBox() {
    // Also empty when the box has been destroyed in another way, since the reference is weak.
    if (!m_inputBox) return;
    // Not at once: its text field may be the caller.
    m_inputBox->setVisible(false);
    m_inputBox->runAction(engine::make<engine::RemoveSelf>());
    m_inputBox = nullptr;
}
