/*
 * Draws a texture through a fragment shader that turns each colour into its brightness and sets
 * alpha to 1.
 */
#include "Classes/utils/render/GraySprite.h"

#include "engine/draw/Program.h"
#include "engine/draw/TextureCache.h"

namespace {

// The weights add up to 1, so white stays white; pure red becomes a grey of 0.299.
constexpr char kGrayShader[] = R"(
#ifdef GL_ES
precision mediump float;
#endif
varying vec2 v_texCoord;
uniform sampler2D u_texture;
void main() {
    float gray = dot(texture2D(u_texture, v_texCoord).rgb, vec3(0.299, 0.587, 0.114));
    gl_FragColor = vec4(gray, gray, gray, 1.0);
})";

}  // namespace

GraySprite* GraySprite::create(const std::string& file) {
    return engine::make<GraySprite>(engine::TextureCache::shared().load(file).get());
}

bool GraySprite::init(engine::Texture* texture) {
    // The null test has to come first, because the texture is asked for its size in the same
    // condition.
    if (!texture || !Sprite::init(texture, {{}, texture->getPixelSize()})) return false;
    setProgram(engine::make<engine::Program>(engine::Program::standardVertexSource(), kGrayShader));
    return true;
}
