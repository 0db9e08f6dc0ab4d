/*
 * Shows a dialog with a scrolling-style list of hints, each a localized text on its own small
 * board. The dialog makes the list of text keys, and the list hands one key to each board, whose
 * label looks the text up. Nothing here depends on the player's data, so the list is filled once
 * in init.
 */
#include "Classes/camp/ui/store/RubySourceDiag.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/HString.h"

namespace {

constexpr int kSources = 10;

/// One way to get rubies.
class RubySouceItem : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "ruby_source_item";

    bool init() {
        MyWidgetLayer::init(kLayout);
        setBackground(kLayout, image_ui_forge_showbaord);
        addPicture("right", image_ui_button_confirm);
        m_text = addText("content", "", 20, Align::Left);
        return true;
    }
    void setData(const std::string& key) { m_text->setStringByKey(key); }

private:
    MyLabel* m_text = nullptr;
};

using RubySourceList = ListOf<RubySouceItem, std::string>;

// Numbers run from 0, so the texts needed are str_ruby_source_0 to str_ruby_source_9. Raising
// kSources calls for a new text under the next number.
std::vector<std::string> sourceKeys() {
    std::vector<std::string> keys;
    for (int i = 0; i < kSources; ++i)
        keys.push_back(HString::format("str_ruby_source_%d", i));
    return keys;
}

}  // namespace

void openRubySourceDiag() {
    RubySourceDiag::show();
}

void RubySourceDiag::show(int z) {
    // create gives null when init returns false, for instance when the base dialog can't be set
    // up, and then nothing opens.
    if (RubySourceDiag* dialog = create()) dialog->open(z);
}

bool RubySourceDiag::init() {
    if (!CloseButtonDialog::init("ui_ruby_source.json", "str_ruby_source")) return false;
    setBackground("list", image_ui_savelineup_board);
    RubySourceList::addTo(widget("rows"), {.layout = RubySouceItem::kLayout, .pitch = 1.1f})
        ->setData(sourceKeys());
    return true;
}
