#pragma once

#include "engine/stage/Node.h"

class ImageData;

namespace engine {
class Sprite;
}

/// A union's logo on its backing, in a frame. It is as large as the frame.
class UnionSign : public engine::Node {
public:
    static constexpr int kLogos = 8;

    /// The first logo stands in for one that there is not.
    [[nodiscard]] static const ImageData& imageOf(int logo);

    [[nodiscard]] static UnionSign* create(int logo = 0);
    bool init(int logo, const ImageData& backing);

    void setLogo(int logo);

private:
    engine::Sprite* m_logo = nullptr;
};
