#pragma once

#include "Classes/utils/JsonUtil.h"

#include <string>
#include <vector>

class ClassType;
class GlobalType;

/// So many of something. Rewards, losses and costs travel as flat lists of these: [type, count, type, ...].
///
/// The conversions below take `TypeCountData` or what derives from it, and ignore a last number without a
/// partner.
class TypeCountData {
public:
    TypeCountData() = default;
    TypeCountData(int type, int count) : m_type{type}, m_count{count} {}

    void setData(int type, int count) { *this = {type, count}; }
    /// An id of the classes, items and resources.
    [[nodiscard]] int getType() const { return m_type; }
    [[nodiscard]] int getCount() const { return m_count; }

    bool operator==(const TypeCountData&) const = default;

    template <class T>
    [[nodiscard]] static std::vector<T> getVectorFromIntArray(const std::vector<int>& numbers) {
        std::vector<T> pairs;
        for (std::size_t i = 0; i + 1 < numbers.size(); i += 2)
            pairs.emplace_back(numbers[i], numbers[i + 1]);
        return pairs;
    }
    template <class T>
    [[nodiscard]] static std::vector<T> getVectorFromJson(const Json::Value& numbers) {
        return getVectorFromIntArray<T>(JsonUtil::AsVector<int>(numbers));
    }
    /// The same, but a last type without a count has 0 of it.
    template <class T>
    [[nodiscard]] static std::vector<T> getPaddedVectorFromJson(const Json::Value& numbers) {
        std::vector<int> pairs = JsonUtil::AsVector<int>(numbers);
        if (pairs.size() % 2 != 0) pairs.push_back(0);
        return getVectorFromIntArray<T>(pairs);
    }
    /// From numbers separated by ","; what is no number counts as 0.
    template <class T>
    [[nodiscard]] static std::vector<T> getVectorFromString(const std::string& text) {
        return getVectorFromIntArray<T>(splitNumbers(text));
    }

    template <class T>
    [[nodiscard]] static std::vector<int> getIntArrayFromArray(const std::vector<T>& pairs) {
        std::vector<int> numbers;
        for (const T& pair : pairs) {
            numbers.push_back(pair.getType());
            numbers.push_back(pair.getCount());
        }
        return numbers;
    }
    template <class T>
    [[nodiscard]] static Json::Value getJsonArrayFromArray(const std::vector<T>& pairs) {
        return JsonUtil::CreateArray(getIntArrayFromArray(pairs));
    }

private:
    [[nodiscard]] static std::vector<int> splitNumbers(const std::string& text);

    int m_type = 0;
    int m_count = 0;
};

/// So many of a class; the class is null when the id names none.
class ClassType_CountData : public TypeCountData {
public:
    using TypeCountData::TypeCountData;
    [[nodiscard]] ClassType* getClassType() const;
};

/// So many of a unit kind; the kind is null when the id names none.
class GlobalType_CountData : public TypeCountData {
public:
    using TypeCountData::TypeCountData;
    [[nodiscard]] GlobalType* getGlobalType() const;
};
