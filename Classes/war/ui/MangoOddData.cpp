/*
 * Keeps the odds and the burst numbers for each kind of hit in one static map. `initiate` sets the
 * odds first and then sorts the attachments of the effect's second bone into the kinds;
 * `getMangoIndex` later draws twice, once for whether there is a burst and once for which.
 */
#include "Classes/war/ui/MangoOddData.h"

#include "assets/catalogue.h"
#include "skeleton/SkeletonData.h"
#include "skeleton/SkeletonFactory.h"

#include <cstdlib>

std::map<int, MangoOddData> MangoOddData::s_mangoEffectMap;

void MangoOddData::initiate() {
    addMangoEffect(1, 1);
    addMangoEffect(2, 0.4F);
    addMangoEffect(4, 0.4F);
    addMangoEffect(3, 0.2F);
    const SkeletonData* effect = SkeletonFactory::sharedManager()->getSkeletonData(spine_war_effect_manga);
    if (!effect || effect->bones.size() < 2) return;
    const std::vector<AttachmentData>& bursts = effect->bones[1].attachments;
    for (std::size_t i = 0; i < bursts.size(); ++i) {
        // The last character but one of a name is the kind: "..._12" is the second of kind 1.
        const std::string& name = bursts[i].frame;
        // A kind without odds of its own is created here with odds of 0 and so yields no burst.
        const int kind = name.size() < 2 ? 0 : name[name.size() - 2] - '0';
        s_mangoEffectMap[kind].m_attachments.push_back(static_cast<int>(i));
    }
}

void MangoOddData::addMangoEffect(int kind, float odds) {
    MangoOddData& data = s_mangoEffectMap[kind] = {};
    data.m_odds = odds;
}

int MangoOddData::getMangoIndex(int kind) {
    const auto found = s_mangoEffectMap.find(kind);
    return found == s_mangoEffectMap.end() ? -1 : found->second.getAttachIndex();
}

int MangoOddData::getAttachIndex() const {
    // The draw is scaled to between 0 and 1. With odds of 0.4, a draw of 0.3 goes on to pick a
    // burst and one of 0.7 gives -1.
    if (m_attachments.empty() || m_odds <= static_cast<float>(lrand48()) * 0x1p-31F) return -1;
    return m_attachments[lrand48() % m_attachments.size()];
}
