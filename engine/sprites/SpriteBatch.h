#pragma once

#include "engine/draw/Texture.h"
#include "engine/stage/Node.h"

namespace engine {

/// A group of sprites of one atlas. The renderer merges neighbours anyway, so this is an ordinary node that
/// keeps them together and their texture loaded; children with another texture are drawn all the same.
class SpriteBatch : public Node {
public:
    /// False without a texture. The capacity is where it starts; it grows.
    bool init(Texture* texture, int capacity = 0);
    bool init(const std::string& path, int capacity = 0);

    [[nodiscard]] Texture* getTexture() const { return m_texture; }

private:
    Ref<Texture> m_texture;
};

}  // namespace engine
