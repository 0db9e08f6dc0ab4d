#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class ClassAvatar;
class UserAccount;

/// The base of the rows that show another player. Their layouts have "avatar" and "name_label".
class PlayerBoard : public MyWidgetLayer {
protected:
    bool init(const std::string& layout);
    void showPlayer(const UserAccount& player);
    /// A button with a text, as large as its widget.
    CCScaleButton* addFightButton(const std::string& name, const ImageData& image, const std::string& key,
                                  Handler handler);
    /// The first three get a medal in the widget, all others the text.
    void showRank(const std::string& name, int rank, const std::string& text);

    ClassAvatar* m_avatar = nullptr;
    MyLabel* m_name = nullptr;
};
