#pragma once

#include "Classes/ui/CloseButtonDialog.h"

class AnimationPlayer;

/// The landlady beside a board, on a dimmed screen. Each kind of advice gives it a title, either a text or a
/// subtitle and a list, and its buttons.
class SuggestionDialog : public CloseButtonDialog {
public:
    void setTitleByKey(const std::string& key);
    /// These two are for a dialog with a list.
    void setSubTitleByKey(const std::string& key);
    void setSubTitle(const std::string& text);

    void toFadeOut() override;
    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;

protected:
    struct Choice {
        const char* key;  ///< of the button's text
        Handler action;
    };

    bool init(bool withList);
    /// For a dialog without a list.
    void setText(const std::string& text, float fontSize);
    /// Rich text that scrolls, in the list or in place of the text.
    void setRichText(const std::string& text);
    /// The same with a row for each item.
    void setItems(const std::vector<int>& itemIds);
    /// A row of rich text with an item's name and icon.
    [[nodiscard]] static std::string itemRow(int itemId);
    /// Side by side; there is room for the first three.
    void setChoices(const std::vector<Choice>& choices);

    /// What the landlady does first, and whenever she has done something.
    [[nodiscard]] virtual const char* nextAnimation(bool isFirst) const;

    WidgetLayout* createRootWidget() override;
    CCScaleButton* createCloseBtn() override { return nullptr; }
    void setContentBackground() override;

private:
    void addDimming();
    void addLandlady();
    void updateState();

    bool m_withList = false;
    MyLabel* m_title = nullptr;
    MyLabel* m_subTitle = nullptr;
    engine::Node* m_dimming = nullptr;
    std::map<std::string, AnimationPlayer*> m_players;  // the landlady's
    AnimationPlayer* m_currentPlayer = nullptr;
};
