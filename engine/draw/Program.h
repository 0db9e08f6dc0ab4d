#pragma once

#include "engine/base/MainObject.h"

#include <string>

namespace engine {

/// How a node's pixels are coloured: a vertex and a fragment shader of OpenGL ES 2.
///
/// Attributes: `a_position` 0, `a_color` 1, `a_texCoord` 2. Uniforms: `u_matrix`, `u_texture`. Varyings of
/// the standard vertex shader: `v_color`, `v_texCoord`.
class Program : public MainObject {
public:
    /// False, with the compiler's words in the log, when a shader does not compile.
    bool init(std::string vertex, std::string fragment);

    /// "ShaderPositionTextureColor", for textured quads: texture x vertex colour. What nodes without a
    /// program are drawn with.
    [[nodiscard]] static Program* standard();
    [[nodiscard]] static const char* standardVertexSource();

    [[nodiscard]] const std::string& getVertexSource() const { return m_vertex; }
    [[nodiscard]] const std::string& getFragmentSource() const { return m_fragment; }
    /// The renderer's own number for it; 0 for the standard program, which every renderer has built in.
    [[nodiscard]] unsigned getHandle() const { return m_handle; }

protected:
    ~Program() override;

private:
    std::string m_vertex;
    std::string m_fragment;
    unsigned m_handle = 0;
};

}  // namespace engine
