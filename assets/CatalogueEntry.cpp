/*
 * Fills three global arrays of resource entries from tables of rows that are included as source
 * text. An element's default constructor works out its index from its own address and hands the
 * row at that index to the private constructor, which passes the values on to the data class. The
 * row types stand before the include because the tables are made of them.
 */
#include "assets/CatalogueEntry.h"

#include "assets/catalogue.h"

#include <iterator>

template <>
struct CatalogueRow<ImageData> {
    const char* path;
    const char* name;
    int atlas;  // its index, -1 for none
    int x, y, w, h;

    // Only the address is taken: most pictures stand before their atlas.
    [[nodiscard]] const ImageData* parent() const { return atlas < 0 ? nullptr : &g_images[atlas]; }
};

template <>
struct CatalogueRow<SequenceImageData> {
    CatalogueRow<ImageData> image;
    int frames;
};

template <>
struct CatalogueRow<ResourceData> {
    const char* path;
    const char* type;
};

namespace {
#include "assets/catalogue_rows.inc"
}

template <>
CatalogueEntry<ImageData>::CatalogueEntry(const CatalogueRow<ImageData>& row)
    : ImageData(row.path, "image", row.name, row.parent(), row.x, row.y, row.w, row.h) {}
// The distance from the start of the array is the row's index: the element at `g_images + 3` reads
// `kImages[3]`. An entry made outside the array would get a meaningless index.
template <>
CatalogueEntry<ImageData>::CatalogueEntry() : CatalogueEntry(kImages[this - g_images]) {}

// The atlas index of a sequence counts in `g_images` too, not in `g_sequences`.
template <>
CatalogueEntry<SequenceImageData>::CatalogueEntry(const CatalogueRow<SequenceImageData>& row)
    : SequenceImageData(row.image.path, "image", row.image.name, row.image.parent(), row.image.x, row.image.y,
                        row.image.w, row.image.h, row.frames) {}
template <>
CatalogueEntry<SequenceImageData>::CatalogueEntry() : CatalogueEntry(kSequences[this - g_sequences]) {}

template <>
CatalogueEntry<ResourceData>::CatalogueEntry(const CatalogueRow<ResourceData>& row)
    : ResourceData(row.path, row.type) {}
template <>
CatalogueEntry<ResourceData>::CatalogueEntry() : CatalogueEntry(kFiles[this - g_files]) {}

// This is the order of ResourceData::resources().
CatalogueEntry<ImageData> g_images[std::size(kImages)];
CatalogueEntry<SequenceImageData> g_sequences[std::size(kSequences)];
CatalogueEntry<ResourceData> g_files[std::size(kFiles)];
