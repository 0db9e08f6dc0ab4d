#pragma once

class MyItemUI;
class MyItemUIEx;

namespace engine {
class Node;
}

// How screens reach those of other folders without including them. Each function is defined beside its
// screen; until that is built, in MissingOpeners.cpp.

/// The store's top-up of zeus.
void openStoreDiamondDiag();
/// Where rubies come from.
void openRubySourceDiag();
/// The totems of the guard.
void openTotemDialog();
/// The player's profile, and that of the friend whose camp he visits.
void openHeroInfoDialog();
void openFriendInfoDialog();

/// What stands behind a slot that holds a totem, or a skill.
[[nodiscard]] MyItemUIEx* createTotemItemUIEx(MyItemUI* slot);
[[nodiscard]] MyItemUIEx* createSkillItemUIEx(MyItemUI* slot);

/// The chat's button, which takes its own touches; may be null.
[[nodiscard]] engine::Node* createChatIcon();

/// The node that holds the camp's buttons and some of its dialogs; null outside the camp.
[[nodiscard]] engine::Node* findCampUI();
