/*
 * Turns comma-separated text into numbers, and a stored id into the class or unit kind that it
 * names. The objects keep just the id, so each call looks it up again.
 */
#include "Classes/configs/TypeCountData.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/StringUtil.h"

std::vector<int> TypeCountData::splitNumbers(const std::string& text) {
    std::vector<int> numbers;
    for (const std::string& piece : StringUtil::split(text, ","))
        numbers.push_back(HString(piece).to<int>());
    return numbers;
}

ClassType* ClassType_CountData::getClassType() const {
    return ClassType::Get(getType());
}

GlobalType* GlobalType_CountData::getGlobalType() const {
    return GlobalType::Get(getType());
}
