/*
 * Measures and draws lines of text with one installed font, found through fontconfig and opened
 * with SDL_ttf. TextSource::get hands out either a replacement or a single InstalledFont, which is
 * built at the first call that needs it. That maps the font file into memory once, opens it for
 * each point size on demand and keeps the open fonts, with the widths and heights measured in
 * them, until it is destroyed.
 */
#include "engine/text/TextSource.h"

#include "engine/base/Log.h"
#include "engine/draw/Texture.h"
#include "engine/text/TextLayout.h"

#include <algorithm>
#include <cmath>
#include <fcntl.h>
#include <fontconfig/fontconfig.h>
#include <map>
#include <memory>
#include <SDL_ttf.h>
#include <string_view>
#include <sys/mman.h>
#include <unistd.h>
#include <unordered_map>

namespace engine {
namespace {

struct FontFile {
    std::string path;
    int index = 0;
    // The open fonts go on reading from these bytes, so the mapping is never undone.
    std::string_view bytes;  // stay until the program ends
};

/// Empty on failure.
std::string_view mapFile(const std::string& path) {
    const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    if (file < 0) return {};
    // A mapping of length 0 fails, so an empty file ends as an empty view too.
    const auto length = static_cast<std::size_t>(lseek(file, 0, SEEK_END));
    const void* bytes = mmap(nullptr, length, PROT_READ, MAP_PRIVATE, file, 0);
    // The mapping stays valid without the descriptor.
    close(file);
    return bytes == MAP_FAILED ? std::string_view()
                               : std::string_view(static_cast<const char*>(bytes), length);
}

/// The installed sans serif that has Chinese as well.
FontFile findFont() {
    FontFile found;
    FcPattern* wanted = FcNameParse(reinterpret_cast<const FcChar8*>("sans:lang=zh-cn"));
    // Both substitutions have to be done before the match; they fill in the configured rules and
    // the defaults that the matching relies on.
    FcConfigSubstitute(nullptr, wanted, FcMatchPattern);
    FcDefaultSubstitute(wanted);
    FcResult result = FcResultNoMatch;
    if (FcPattern* match = FcFontMatch(nullptr, wanted, &result)) {
        FcChar8* path = nullptr;
        if (FcPatternGetString(match, FC_FILE, 0, &path) == FcResultMatch) {
            // The string belongs to `match`, so it is copied before the pattern is destroyed.
            found.path = reinterpret_cast<const char*>(path);
        }
        // Which font of a collection file is meant; stays 0 when the pattern has no index.
        FcPatternGetInteger(match, FC_INDEX, 0, &found.index);
        FcPatternDestroy(match);
    }
    FcPatternDestroy(wanted);
    found.bytes = mapFile(found.path);
    return found;
}

class InstalledFont : public TextSource {
public:
    // The comma runs TTF_Init first, so the library is ready before any font is opened.
    InstalledFont() : m_file((TTF_Init(), findFont())) {}
    ~InstalledFont() override {
        // Members are destroyed after this body, so without the clear the fonts would be closed
        // after TTF_Quit.
        m_sizes.clear();
        TTF_Quit();
    }

    [[nodiscard]] float widthOf(const std::string& line, float size) override {
        TTF_Font* font = ofSize(size);
        if (!font) return 0;
        // The library keeps few glyphs and would load a Chinese line's anew each time. Those characters
        // are as wide beside any neighbour, so each is measured once.
        auto& known = m_widths[font];
        // Characters written without blanks are added from the table, and the runs between them
        // are measured whole, so their kerning counts. For "ab中c" that is "ab" plus "中" in the
        // loop, then "c" at the end; `measured` is the end of what has been counted.
        int width = 0;
        std::size_t measured = 0;
        for (std::size_t at = 0; at < line.size();) {
            const std::size_t begin = at;
            const char32_t character = nextCharacter(line, at);
            if (!isWrittenWithoutBlanks(character)) continue;
            const auto [entry, isNew] = known.try_emplace(character);
            if (isNew) entry->second = measure(font, line.substr(begin, at - begin));
            width += measure(font, line.substr(measured, begin - measured)) + entry->second;
            measured = at;
        }
        return static_cast<float>(width + measure(font, line.substr(measured)));
    }
    [[nodiscard]] float lineHeight(float size) override {
        TTF_Font* font = ofSize(size);
        if (!font) return 0;
        // At some sizes the tails of letters end a pixel below the height that the font states.
        const auto [entry, isNew] = m_heights.try_emplace(font);
        if (isNew) TTF_SizeUTF8(font, "gjpqy(|", nullptr, &entry->second);
        return static_cast<float>(entry->second);
    }
    void draw(const std::string& line, float size, Image& image, int left, int top) override {
        TTF_Font* font = ofSize(size);
        SDL_Surface* drawn =
            font ? TTF_RenderUTF8_Blended(font, line.c_str(), {255, 255, 255, 255}) : nullptr;
        if (!drawn) return;
        const int width = std::min(drawn->w, image.width - left);
        const int height = std::min(drawn->h, image.height - top);
        // A negative `top` skips the rows above the image: with -2, row 2 of the drawn line lands
        // in row 0. `left` has to be 0 or more, and the image's pixels must already have their
        // full size.
        for (int y = std::max(0, -top); y < height; ++y) {
            const auto* from = reinterpret_cast<const std::uint32_t*>(
                static_cast<const std::uint8_t*>(drawn->pixels) + y * drawn->pitch);
            // Rows of the surface are `pitch` bytes apart, which may be more than its width takes;
            // those of the image follow each other directly. What the image held there is
            // overwritten, not blended.
            std::uint8_t* to = &image.pixels[(static_cast<std::size_t>(top + y) * image.width + left) * 4];
            for (int x = 0; x < width; ++x)
                to = std::fill_n(to, 4, static_cast<std::uint8_t>(from[x] >> 24));  // white, premultiplied
        }
        SDL_FreeSurface(drawn);
    }

private:
    struct Close {
        void operator()(TTF_Font* font) const { TTF_CloseFont(font); }
    };

    static int measure(TTF_Font* font, const std::string& text) {
        int width = 0;
        if (!text.empty()) TTF_SizeUTF8(font, text.c_str(), &width, nullptr);
        return width;
    }

    TTF_Font* ofSize(float size) {
        // Fonts are opened in whole points, so 17.6 and 18 share one, and sizes near 0 become 1.
        const int points = std::max(1, static_cast<int>(std::lround(size)));
        auto& font = m_sizes[points];
        if (!font && !m_file.path.empty()) {
            // From memory: the library reads a Chinese character anew each time that it has let it go.
            SDL_RWops* file = SDL_RWFromConstMem(m_file.bytes.data(), static_cast<int>(m_file.bytes.size()));
            // The 1 lets the font close `file` along with itself.
            font.reset(TTF_OpenFontIndexRW(file, 1, points, m_file.index));
            if (!font) {
                Log::line("%s: %s", m_file.path.c_str(), TTF_GetError());
                // An empty path also stops attempts at other sizes. Sizes opened before go on
                // working; the others measure 0 and draw nothing.
                m_file.path.clear();  // said once
            }
        }
        return font.get();
    }

    FontFile m_file;
    std::map<int, std::unique_ptr<TTF_Font, Close>> m_sizes;
    // Keyed by the font's address, which is not reused as long as m_sizes keeps each font open.
    std::map<const TTF_Font*, std::unordered_map<char32_t, int>> m_widths;
    std::map<const TTF_Font*, int> m_heights;
};

TextSource* g_source = nullptr;

}  // namespace

TextSource& TextSource::get() {
    // The test comes before the static, so with a replacement set from the start no installed font
    // is searched for.
    if (g_source) return *g_source;
    static InstalledFont installed;
    return installed;
}

void TextSource::replace(TextSource* source) {
    // The caller must keep the object alive until it is replaced again.
    g_source = source;
}

}  // namespace engine
