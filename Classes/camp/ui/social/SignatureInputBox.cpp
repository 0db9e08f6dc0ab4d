/*
 * Checks a typed signature for dirty words, sends it to the server and tells the dialog the
 * outcome. Both ways of ending the input lead to signature_return, and both outcomes lead to
 * finish.
 */
#include "Classes/camp/ui/social/SignatureInputBox.h"

#include "Classes/camp/ui/social/HeroInfoDialog.h"
#include "Classes/configs/DirtyWordsConfig.h"
#include "Classes/data/ServerTexts.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "net/Requests.h"

#include <json/value.h>

SignatureInputBox* SignatureInputBox::create(HeroInfoDialog* dialog, const ImageData& background,
                                             engine::Size backgroundSize, const ImageData& fieldBackground,
                                             engine::Size panelSize) {
    return engine::make<SignatureInputBox>(dialog, background, backgroundSize, fieldBackground, panelSize);
}

bool SignatureInputBox::init(HeroInfoDialog* dialog, const ImageData& background, engine::Size backgroundSize,
                             const ImageData& fieldBackground, engine::Size panelSize) {
    if (!InputBox::init(background, backgroundSize, fieldBackground, panelSize)) return false;
    m_dialog = dialog;
    getTalkTextField()->setMaxLength(kLongestSignature);
    return true;
}

void SignatureInputBox::signature_return() {
    // Kept in a member, because the reply comes later and finish must hand over the text that was
    // sent, not what the field holds by then.
    m_text = getTalkTextField()->getText();
    if (DirtyWordsConfig::_instance.isDirty(m_text)) {
        ToastBox::show(LOC_STR("str_word_shield"));
        // A dirty text is not sent; the dialog gets it back marked as not saved.
        finish(false);
        return;
    }
    Json::Value body;
    body["v"] = m_text;
    request(Requests::kSetMotto, body, &SignatureInputBox::saveSignatureCallBack);
}

void SignatureInputBox::saveSignatureCallBack(NetResponse* /*reply*/) {
    finish(true);
}

void SignatureInputBox::finish(bool saved) {
    const engine::Ref<SignatureInputBox> held = this;  // the dialog removes it
    // The dialog may have gone while the request was under way; then there is nobody to tell.
    if (m_dialog) m_dialog->editSignature(m_text, saved);
}
