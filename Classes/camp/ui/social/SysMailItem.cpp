/*
 * Fills a letter's row with envelope, shortened title and age. The envelope is chosen once, when
 * the row is filled, so a letter read later needs a new row to show it.
 */
#include "Classes/camp/ui/social/SysMailItem.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/social/AgeText.h"
#include "Classes/data/ServerTexts.h"
#include "Classes/data/SysMailData.h"
#include "net/GameNet.h"

namespace {

// Two questions give four pictures: a reward letter has its own pair, and the read mark picks one
// of the pair.
const ImageData& envelopeOf(const SysMailData& mail) {
    if (mail.getMailType() == SysMailData::kRewardMail)
        return mail.getisRead() ? image_ui_mail_gift_read : image_ui_mail_gift_new;
    return mail.getisRead() ? image_envelope_open : image_ui_campbutton_mail;
}

}  // namespace

bool SysMailItem::init() {
    SocialRow::init(kLayout);
    addWell("content_back");
    return true;
}

void SysMailItem::setData(const std::shared_ptr<SysMailData>& mail) {
    addPicture("envelop", envelopeOf(*mail));
    addLabel("title", oneLine(mail->getMailTitle(), kLongestTitle), 28, Align::Left);
    addCaption(
        "time",
        ageText(GameNet::instance().serverTime(), mail->getMailTime(), mail->getTimeStr(), DateStyle::Day),
        22, Align::Right);
}
