/*
 * Reads another player's hero from one JSON answer. Equipment and skills keep their earlier values
 * when their member is missing, whereas the plain fields fall back to 0 or empty text.
 */
#include "Classes/data/PvpHeroInfoData.h"

#include "Classes/configs/TypeCountData.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/ServerTexts.h"

void PvpHeroInfoData::fromJson(const Json::Value& json) {
    if (const Json::Value* ids = JsonUtil::find(json, "eq_id")) m_equipIds = JsonUtil::AsVector<int>(*ids);
    if (const Json::Value* quals = JsonUtil::find(json, "eq_qual"))
        m_equipQuals = JsonUtil::AsVector<int>(*quals);
    if (const Json::Value* skills = JsonUtil::find(json, "skills")) {
        // The list is flat, id before level: [7, 3, 9, 1] gives skill 7 level 3 and skill 9 level
        // 1. An id without a level at the end is dropped.
        m_skills.clear();
        for (const TypeCountData& skill : countsOf<TypeCountData>(*skills))
            m_skills[skill.getType()] = skill.getCount();
    }
    m_uid = JsonUtil::GetWithDefault(json, "uid", 0);
    m_name = nameOf(json, "name");
    m_sign = signatureOf(json);
    m_iconIndex = countOf(json, "icon");
    m_herotype = JsonUtil::GetWithDefault(json, "herot", 0);
    m_level = countOf(json, "level");
    m_exp = experienceOf(json);
    m_medalCount = JsonUtil::GetWithDefault(json, "metal", 0);
    m_pvpShield = JsonUtil::GetWithDefault(json, "pvp_num", 0);
    m_winCount = JsonUtil::GetWithDefault(json, "pvp_win", 0);
}
