#pragma once

#include "Classes/utils/loadres/ResourceUnit.h"

class ImageData;

/// The texture of a picture: the whole atlas for a part of one.
class ImageResourceUnit : public ResourceUnit {
public:
    /// False without a picture.
    bool init(const ImageData* image);

    [[nodiscard]] std::string uniqName() const override;

protected:
    void read() override;
    void letGo() override;
    void startLoading() override;
    /// The texture has come, or null when it is missing or broken.
    virtual void textureCacheCallBack(engine::Object* texture);

    const ImageData* m_image = nullptr;
};
