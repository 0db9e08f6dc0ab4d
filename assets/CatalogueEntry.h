#pragma once

#include "assets/ImageData.h"
#include "assets/SequenceImageData.h"

/// The values of one entry, as the list of packaged files gives them.
template <class Data>
struct CatalogueRow;

/// An entry that takes its values from the row at its own place in the array.
///
/// Thousands of entries written out one by one take the compiler minutes; arrays that fill themselves do not.
/// Include "assets/catalogue.h" for the entries' names.
template <class Data>
class CatalogueEntry final : public Data {
public:
    CatalogueEntry();

private:
    explicit CatalogueEntry(const CatalogueRow<Data>& row);
};
