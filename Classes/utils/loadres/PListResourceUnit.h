#pragma once

#include "Classes/utils/loadres/ImageResourceUnit.h"

class ResourceData;

/// An atlas: its texture and the sprite frames in it.
class PListResourceUnit : public ImageResourceUnit {
public:
    /// Takes the description, whose texture is the picture of the same name. False when one is missing.
    bool init(const ResourceData* description);

    [[nodiscard]] std::string uniqName() const override;

protected:
    void read() override;
    void letGo() override;
    /// The frames are read on a thread when their texture is there.
    void textureCacheCallBack(engine::Object* texture) override;

private:
    const ResourceData* m_description = nullptr;
};
