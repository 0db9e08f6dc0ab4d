/*
 * Creates the ReplayData here because make_shared needs the full type, which the header only
 * declares.
 */
#include "Classes/war/ui/WarInfoData.h"

#include "Classes/war/ReplayData.h"

ReplayInfoData::ReplayInfoData() : _replayData(std::make_shared<ReplayData>()) {}
