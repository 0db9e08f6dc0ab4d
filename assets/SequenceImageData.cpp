/*
 * Cuts a rectangle of an atlas into equal frames on a nearly square grid, row by row from the top
 * left.
 */
#include "assets/SequenceImageData.h"

#include <cmath>

SequenceImageData::SequenceImageData(const char* path, const char* type, const char* name,
                                     const ImageData* parent, int x, int y, int w, int h, int frameCount)
    : ImageData(path, type, name, parent, x, y, w, h), frameCount(frameCount) {
    // Without frames there would be no columns, and the divisions below would divide by zero.
    if (frameCount <= 0) return;
    // Five frames give 3 columns and (5 + 2) / 3 = 2 rows; frame 4 then lies in column 1 of row 1.
    const int columns = static_cast<int>(std::ceil(std::sqrt(static_cast<double>(frameCount))));
    const int rows = (frameCount + columns - 1) / columns;
    const int width = w / columns;
    const int height = h / rows;
    for (int i = 0; i < frameCount; ++i) {
        frames.emplace_back(static_cast<float>(x + width * (i % columns)),
                            static_cast<float>(y + height * (i / columns)), static_cast<float>(width),
                            static_cast<float>(height));
    }
}
