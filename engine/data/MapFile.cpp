/*
 * Reads a tile map in one pass over its XML and then checks that the result can be used. The
 * reader keeps a stack of the open elements, each with the list that takes its properties, and
 * writes straight into the map. Tile data is gathered as text and decoded when its element closes.
 * `init` refuses sizes and counts that do not fit, so after a success each layer has exactly
 * columns times rows gids. After a failure the map holds whatever was read until then.
 */
#include "engine/data/MapFile.h"

#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/XmlReader.h"

#include <algorithm>
#include <charconv>
#include <filesystem>
#include <openssl/evp.h>

namespace engine {
namespace {

// Parses as far as the text is a number: "16px" gives 16. A missing attribute, or one that does
// not begin with a number, leaves the 0.
template <class Number>
Number read(const XmlAttributes& attributes, const char* name) {
    const std::string_view text = attributes.get(name);
    Number number{};
    std::from_chars(text.data(), text.data() + text.size(), number);
    return number;
}

Size readSize(const XmlAttributes& attributes, const char* width, const char* height) {
    return {read<float>(attributes, width), read<float>(attributes, height)};
}

std::vector<std::uint32_t> gidsOfCsv(std::string_view text) {
    std::vector<std::uint32_t> gids;
    const char* end = text.data() + text.size();
    for (const char* at = text.data(); at != end;) {
        std::uint32_t gid = 0;
        const auto [behind, error] = std::from_chars(at, end, gid);
        if (error == std::errc()) gids.push_back(gid);
        // Where no number begins, `behind` equals `at`, so a step of one is needed to get past
        // commas and line ends. A number too large for 32 bits is skipped whole, and the layer
        // then fails the count in `init`.
        at = std::max(at + 1, behind);
    }
    return gids;
}

std::string decodeBase64(std::string text) {
    // Files wrap and indent the text, and the sizes below count on groups of four characters
    // without gaps.
    std::erase_if(text, [](unsigned char c) { return std::isspace(c); });
    std::string bytes(text.size() / 4 * 3, '\0');
    const int length =
        EVP_DecodeBlock(reinterpret_cast<unsigned char*>(bytes.data()),
                        reinterpret_cast<const unsigned char*>(text.data()), static_cast<int>(text.size()));
    if (length < 0) return {};
    // The decoder counts padding as zero bytes. "AQAAAA==" has 8 characters and yields 6 bytes, of
    // which the two "=" take 2 away, leaving the 4 bytes of gid 1.
    bytes.resize(length - std::min<int>(length, std::count(text.begin(), text.end(), '=')));
    return bytes;
}

std::vector<std::uint32_t> gidsOfBytes(std::string_view bytes) {
    std::vector<std::uint32_t> gids;
    for (std::size_t i = 0; i + 4 <= bytes.size(); i += 4) {
        std::uint32_t gid = 0;
        // Lowest byte first in the file, whatever the machine's own order: 01 02 00 00 becomes
        // 0x201, or 513. Fewer than four bytes at the end are dropped.
        for (int byte = 3; byte >= 0; --byte)
            gid = gid << 8 | static_cast<unsigned char>(bytes[i + byte]);
        gids.push_back(gid);
    }
    return gids;
}

}  // namespace

class MapFile::Reader : public XmlDelegate {
public:
    Reader(MapFile& map, std::filesystem::path folder) : m_map(map), m_folder(std::move(folder)) {}

    void startElement(const std::string& name, const XmlAttributes& attributes) override {
        if (name == "property") {
            // "properties" and "property" never enter the stack, so its top is the element around
            // them. A null there means that the element's properties are not kept.
            if (!m_owners.empty() && m_owners.back()) {
                m_owners.back()->set(attributes.get("name"), attributes.get("value"));
            }
        } else if (name != "properties") {
            // Pushed for each other element, also with null, because `endElement` pops once for
            // each of them.
            m_owners.push_back(open(name, attributes));
        }
    }
    void endElement(const std::string& name) override {
        if (name == "property" || name == "properties") return;
        // The text has arrived by now, since it is handed over before the closing tag is reported.
        if (name == "data" && !m_map.m_layers.empty()) fillLayer(m_map.m_layers.back());
        if (name == "tile") m_inTile = false;
        // Copied only here, when the object's own properties have been added to `m_object`.
        if (name == "object" && takesObjects()) m_map.m_objectGroups.back().objects.push_back(m_object);
        m_owners.pop_back();
    }
    void textHandler(const std::string& text) override { m_text = text; }

private:
    /// Notes the element; returns what takes its properties, or null.
    PropertyList* open(const std::string& name, const XmlAttributes& attributes) {
        if (name == "map") {
            m_map.m_columns = read<int>(attributes, "width");
            m_map.m_rows = read<int>(attributes, "height");
            m_map.m_tileSize = readSize(attributes, "tilewidth", "tileheight");
            m_map.m_backgroundColor = attributes.get("backgroundcolor");
            if (m_map.m_backgroundColor.starts_with('#')) m_map.m_backgroundColor.erase(0, 1);
            return &m_map.m_properties;
        }
        if (name == "tileset") {
            m_map.m_tilesets.push_back({read<std::uint32_t>(attributes, "firstgid"),
                                        attributes.get("name"),
                                        {},
                                        readSize(attributes, "tilewidth", "tileheight"),
                                        read<float>(attributes, "spacing"),
                                        read<float>(attributes, "margin")});
        } else if (name == "image" && !m_map.m_tilesets.empty()) {
            // The source is relative to the map's folder: "../tiles/a.png" in a map from
            // "maps/world" becomes "maps/tiles/a.png".
            m_map.m_tilesets.back().image = (m_folder / attributes.get("source")).lexically_normal();
        } else if (name == "tile" && !m_map.m_tilesets.empty()) {
            m_inTile = true;
            // Ids count from 0 within a tileset: id 4 in one that starts at gid 101 is gid 105.
            // The pointer may stay on the stack because a `std::map` does not move its entries.
            return &m_map.m_tileProperties[m_map.m_tilesets.back().firstGid +
                                           read<std::uint32_t>(attributes, "id")];
        } else if (name == "layer") {
            // Without the attribute the layer is visible; only "0" hides it.
            m_map.m_layers.push_back(
                {attributes.get("name"), std::string_view(attributes.get("visible")) != "0", {}});
        } else if (name == "data") {
            // Otherwise an empty element would be decoded from the text before it.
            m_text.clear();
            m_encoding = attributes.get("encoding");
            m_packed = *attributes.get("compression") != '\0';
        } else if (name == "objectgroup" && !m_inTile) {
            m_map.m_objectGroups.push_back({attributes.get("name"), {}});
        } else if (name == "object" && takesObjects()) {
            m_object = readObject(attributes);
            return &m_object;
        }
        return nullptr;
    }

    [[nodiscard]] bool takesObjects() const { return !m_inTile && !m_map.m_objectGroups.empty(); }

    [[nodiscard]] PropertyList readObject(const XmlAttributes& attributes) const {
        PropertyList object;
        for (const char* name : {"name", "type", "x", "width", "height", "gid"})
            object.set(name, attributes.get(name));
        // The file counts down from the map's top, to the lower edge of tiles and the upper one of
        // rectangles.
        float y = m_map.m_rows * m_map.m_tileSize.height - read<float>(attributes, "y");
        // With 10 rows of 32 pixels, y 64 and height 16, a rectangle's lower edge is at 320 - 64 -
        // 16 = 240. A tile object with the same numbers stays at 256. The gid is read with 64
        // bits, so flip bits do not disturb the test.
        if (object.getInteger("gid") == 0) y -= object.getNumber("height");
        object.set("y", std::to_string(y));
        return object;
    }

    void fillLayer(Layer& layer) {
        if (m_encoding == "csv") {
            layer.gids = gidsOfCsv(m_text);
        } else if (m_encoding == "base64") {
            const std::string bytes = decodeBase64(std::move(m_text));
            // Data that cannot be decoded or unpacked gives no gids, and so does an encoding not
            // named here. `init` then refuses the layer by its count.
            layer.gids = gidsOfBytes(m_packed ? inflate(bytes.data(), bytes.size()) : bytes);
        }
    }

    MapFile& m_map;
    std::filesystem::path m_folder;
    std::vector<PropertyList*> m_owners;  // of the open elements
    PropertyList m_object;                // the open one
    std::string m_text;
    std::string m_encoding;
    bool m_packed = false;
    bool m_inTile = false;  // whose own shapes are not the map's objects
};

bool MapFile::init(const std::string& file) {
    Reader reader(*this, std::filesystem::path(file).parent_path());
    if (!XmlReader::parse(file, reader)) return false;

    if (m_columns <= 0 || m_rows <= 0) {
        Log::line("%s: is no map", file.c_str());
        return false;
    }
    for (const Tileset& tileset : m_tilesets) {
        const auto [width, height] = tileset.tileSize;
        // Written as what must hold, so that a width or height that is not a number fails as well.
        if (width >= 1 && height >= 1 && tileset.spacing >= 0 && tileset.margin >= 0) continue;
        Log::line("%s: tileset %s has no room for tiles", file.c_str(), tileset.name.c_str());
        return false;
    }
    for (const Layer& layer : m_layers) {
        // Widened before multiplying, so that large maps do not overflow an int. Whoever indexes a
        // layer by row and column relies on this check.
        if (layer.gids.size() == static_cast<std::size_t>(m_columns) * m_rows) continue;
        Log::line("%s: layer %s has %zu tiles instead of %d x %d", file.c_str(), layer.name.c_str(),
                  layer.gids.size(), m_columns, m_rows);
        return false;
    }
    return true;
}

const MapFile::Layer* MapFile::getLayer(std::string_view name) const {
    const auto found =
        std::find_if(m_layers.begin(), m_layers.end(), [&](const Layer& each) { return each.name == name; });
    return found == m_layers.end() ? nullptr : &*found;
}

// Searches from the back for the last tileset that starts at or below the gid, which needs them in
// rising order. With starts 1 and 101, gid 100 belongs to the first and 0x80000065, a flipped 101,
// to the second. There is no upper end, so a gid beyond the last tile still gets the last tileset.
const MapFile::Tileset* MapFile::getTileset(std::uint32_t gid) const {
    gid &= ~kFlipBits;
    if (gid == 0) return nullptr;
    const auto found = std::find_if(m_tilesets.rbegin(), m_tilesets.rend(),
                                    [&](const Tileset& each) { return each.firstGid <= gid; });
    return found == m_tilesets.rend() ? nullptr : &*found;
}

const PropertyList& MapFile::getTileProperties(std::uint32_t gid) const {
    static const PropertyList none;
    const auto found = m_tileProperties.find(gid & ~kFlipBits);
    return found == m_tileProperties.end() ? none : found->second;
}

}  // namespace engine
