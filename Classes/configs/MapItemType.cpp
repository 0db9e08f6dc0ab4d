/*
 * Defines the static objects that the header's list declares, with their data.
 */
#include "Classes/configs/MapItemType.h"

#include "Classes/configs/MapFactionType.h"

#define MEMBER(name, id, kind, faction) \
    MapItemType MapItemType::name{#name, id, kind, &MapFactionType::faction};
MAP_ITEM_TYPES(MEMBER)
#undef MEMBER
