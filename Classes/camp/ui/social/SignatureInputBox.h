/*
 * Ties an input box to the hero dialog that opened it. Whichever callback ends the input, the text
 * takes the same path: check, request, then report to the dialog.
 */
#pragma once

#include "Classes/ui/controls/InputBox.h"

class HeroInfoDialog;

/// Where the player types his signature. It stays open when the server refuses that.
class SignatureInputBox : public InputBox {
public:
    [[nodiscard]] static SignatureInputBox* create(HeroInfoDialog* dialog, const ImageData& background,
                                                   engine::Size backgroundSize,
                                                   const ImageData& fieldBackground, engine::Size panelSize);
    bool init(HeroInfoDialog* dialog, const ImageData& background, engine::Size backgroundSize,
              const ImageData& fieldBackground, engine::Size panelSize);

    void toReturn() override { signature_return(); }
    void editBoxReturn(engine::EditBox*) override { signature_return(); }

private:
    void signature_return();
    void saveSignatureCallBack(NetResponse* reply);
    void finish(bool saved);

    // Weak, so that this box does not keep its dialog alive; test it before each use.
    engine::WeakRef<HeroInfoDialog> m_dialog;
    // The text last submitted, set before the check and read in finish.
    std::string m_text;
};
