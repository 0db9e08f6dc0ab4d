/*
 * Checks that pictures follow the language of the texts. Each round initialises the text table
 * first and the images after it, then looks for the variant of that language, with English
 * standing in for French. The singletons outlive the test, so it ends by dropping what the rounds
 * loaded.
 */
#include "assets/catalogue.h"
#include "Classes/utils/CCLocalizedImage.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyTeaDecoder.h"
#include "engine/data/Files.h"
#include "engine/sprites/SpriteFrameCache.h"
#include "engine/testing/Folders.h"
#include "engine/testing/TestStage.h"

#include <gtest/gtest.h>

TEST(CCLocalizedImage, ShowsPicturesInThePlayersLanguage) {
    const engine::TestStage stage;
    engine::Files::setPackagePath(engine::buildFolder() + "/package/");
    engine::Files::setDecoder(&MyTeaDecoder::_instance);
    CCLocalizedString& texts = *CCLocalizedString::Instance();
    texts.init("tw");
    CCLocalizedImage::init();
    // The handle names the picture, not the language: the _cn one goes in and the _tw one comes
    // out.
    const ImageData* image = CCLocalizedImage::getLocalImage(image_ui_login_rew_received_cn);
    EXPECT_EQ(image, &image_ui_login_rew_received_tw);
    EXPECT_NE(engine::SpriteFrameCache::shared().get(image->name), nullptr);

    texts.init("en");
    CCLocalizedImage::init();
    EXPECT_NE(engine::SpriteFrameCache::shared().get("ui_login_rew_received_en"), nullptr);

    texts.init("fr");
    CCLocalizedImage::init();
    EXPECT_EQ(CCLocalizedImage::getLocalImage("ui_login_rew_received"), &image_ui_login_rew_received_en);
    // Null is expected here, not the picture that was passed in.
    EXPECT_EQ(CCLocalizedImage::getLocalImage(image_login_bg), nullptr);

    ResourceLoader& loader = *ResourceLoader::sharedLoader();
    loader.unloadGroup("localized_images");
    loader.removeResource("localized_images", "image/localized_images_tw.plist");
    loader.removeResource("localized_images", "image/localized_images_en.plist");
    texts.purgeCCLocalizedStringCached();
}
