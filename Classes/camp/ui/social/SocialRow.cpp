/*
 * Gives list rows a common look: a board behind the layout, wells, ink-coloured captions, avatars
 * and fitted buttons. Names passed in are widgets of the layout, so init must load it before a
 * helper is called.
 */
#include "Classes/camp/ui/social/SocialRow.h"

#include "assets/catalogue.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/ClassAvatar.h"
#include "Classes/ui/Colors.h"

bool SocialRow::init(const std::string& layout) {
    setRootLayout(layout);
    setBackground(layout, image_ui_savelineup_board);
    return true;
}

void SocialRow::addWell(const std::string& name) {
    setBackground(name, image_ui_forge_showbaord);
}

MyLabel* SocialRow::addCaption(const std::string& name, const std::string& text, float fontSize,
                               Align align) {
    MyLabel* label = addLabel(name, text, fontSize, align);
    label->setColor(Colors::kInk);
    return label;
}

void SocialRow::addAvatar(const std::string& name, const UserAccount& player, int face) {
    ClassAvatar* avatar = put(name, ClassAvatar::create(ClassAvatar::kBig));
    // Without a hero type the class, face and marks are left out, but the level is still set.
    if (const ClassType* hero = player.getHeroClassType())
        avatar->setClassType(hero, face, player.isAdmin(), player.isVip());
    // Levels are stored from zero and shown from one: a stored 0 reads as 1.
    avatar->setLevel(player.getLevel() + 1);
}

RectTextButton* SocialRow::addRowButton(const std::string& name, const std::string& key, Handler handler) {
    RectTextButton* button = addTextButton(name, key, std::move(handler), RectTextButton::kLarge);
    UIHelper::shrinkToFit(button, widget(name)->getContentSize());
    return button;
}
