/*
 * Finds the variant of a picture for a language by its name alone, the language being what follows
 * the last underscore. The language comes from CCLocalizedString, which must have been initialised
 * before the images are loaded or looked up.
 */
#include "Classes/utils/CCLocalizedImage.h"

#include "assets/ImageData.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyScene.h"

void CCLocalizedImage::init() {
    loadLocalImages(CCLocalizedString::Instance()->getLanguage());
}

void CCLocalizedImage::loadLocalImages(const std::string& language) {
    const std::string atlas = "localized_images_" + language;
    const std::string group = MyScene::kResource_Localized_Images;
    ResourceLoader& loader = *ResourceLoader::sharedLoader();
    loader.addPListImage(group, ResourceData::GetResourceDataByNameAndType(atlas.c_str(), "plist"));
    loader.loadGroup(group);
}

const ImageData* CCLocalizedImage::getLocalImage(const std::string& name) {
    const ImageData* image = ImageData::find(name + "_" + CCLocalizedString::Instance()->getLanguage());
    return image ? image : ImageData::find(name + "_en");
}

const ImageData* CCLocalizedImage::getLocalImage(const ImageData& image) {
    const std::size_t end = image.name.rfind('_');
    // "title_cn" is cut at 5 and looked up again as "title". A name without an underscore, or with
    // its only one in front, has no base to look up and is returned unchanged.
    const bool hasLanguage = end != std::string::npos && end > 0;
    return hasLanguage ? getLocalImage(image.name.substr(0, end)) : &image;
}
