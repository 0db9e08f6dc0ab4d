/*
 * Shows the player's own invite key beside a list of platforms to send it through. The dialog only
 * lays these out; a tapped row goes to the list, which asks the static getInvitation for the text.
 * That text is built from the account and channel at the moment of the tap, not when the dialog
 * opens.
 */
#include "Classes/camp/ui/social/InviteDialog.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/social/InviteWayList.h"
#include "Classes/configs/ChannelConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/Colors.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

std::string ownCode() {
    return DataManager::SharedManager().getUserAccount().getInviteKey();
}

}  // namespace

std::string InviteDialog::getInvitation() {
    return HString::format(LOC_STR("str_share_content"), ownCode(),
                           ChannelConfig::_instance.getDownloadUrl());
}

bool InviteDialog::init() {
    if (!CloseButtonDialog::init("ui_invite_code_controls.json", "str_invite_friend")) return false;
    setBackground("code", image_restraintrelationship_lightboard);
    addLabel("code_caption", LOC_STR("str_your_verification_code"), 20, Align::Left)
        ->setColor(Colors::kCaption);
    addLabel("code_text", ownCode(), 36);
    // The list takes its size from the panel, so the layout must be loaded before this.
    put("list_panel", engine::make<InviteWayList>(widget("list_panel")->getContentSize()));
    return true;
}
