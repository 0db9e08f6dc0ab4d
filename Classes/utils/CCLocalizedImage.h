#pragma once

#include <string>

class ImageData;

/// The pictures with written text in them. Each exists once for every language, as NAME_LANGUAGE.
class CCLocalizedImage {
public:
    /// Loads those of the player's language.
    static void init();
    static void loadLocalImages(const std::string& language);

    /// The picture NAME in the player's language, else in English; null when there is neither.
    [[nodiscard]] static const ImageData* getLocalImage(const std::string& name);
    /// The same for a picture in whatever language. One that has no language stands for itself.
    [[nodiscard]] static const ImageData* getLocalImage(const ImageData& image);
};
