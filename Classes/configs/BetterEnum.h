#pragma once

#include <map>
#include <string>
#include <vector>

/// A fixed vocabulary of the game whose members travel by id or name through files and messages.
///
/// A registry derives from the template instantiated for itself; its members are its static objects, each
/// named like its C++ identifier. Inside the program a member is always its address: compare pointers, and
/// expect null from `Get` when an id or a name comes from outside.
///
///     class Season : public BetterEnum<Season> {
///     public:
///         using BetterEnum::BetterEnum;
///         static Season spring, autumn;
///     };
///     Season Season::spring{"spring"};  // 0
///     Season Season::autumn{"autumn"};  // 1
///
/// All members are made before `main`, and nothing changes afterwards: any thread may read.
template <class T>
class BetterEnum {
public:
    /// Takes the id after that of the member before.
    explicit BetterEnum(const char* name) : BetterEnum{name, s_enum_count} {}
    BetterEnum(const char* name, int id) : id{id}, name{name} {
        // Other files' static objects may come first, so the first member makes the containers.
        if (!s_enums) {
            s_id_map = new std::map<int, T*>;
            s_name_map = new std::map<std::string, T*>;
            s_enums = new std::vector<T*>;
        }
        T* const self = static_cast<T*>(this);
        s_enum_count = id + 1;
        (*s_id_map)[id] = self;
        (*s_name_map)[this->name] = self;
        s_enums->push_back(self);
    }
    BetterEnum(const BetterEnum&) = delete;
    BetterEnum& operator=(const BetterEnum&) = delete;

    /// The member with this id or exactly this name, or null.
    [[nodiscard]] static T* Get(int id) { return find(s_id_map, id); }
    [[nodiscard]] static T* Get(const std::string& name) { return find(s_name_map, name); }

    operator const std::string&() const { return name; }

    const int id;
    const std::string name;

    /// The next automatic id.
    inline static int s_enum_count = 0;
    /// Null until the first member is made, and never freed.
    inline static std::map<int, T*>* s_id_map = nullptr;
    inline static std::map<std::string, T*>* s_name_map = nullptr;
    /// In the order of construction, which is not that of the ids.
    inline static std::vector<T*>* s_enums = nullptr;

private:
    template <class Key>
    static T* find(const std::map<Key, T*>* members, const Key& key) {
        if (!members) return nullptr;
        const auto found = members->find(key);
        return found == members->end() ? nullptr : found->second;
    }
};

/// Orders members by id, null first. Maps keyed by members need it wherever their order can be seen: that of
/// the addresses differs from build to build.
struct EnumIdLess {
    template <class T>
    bool operator()(const T* left, const T* right) const {
        if (!left || !right) return !left && right;
        return left->id < right->id;
    }
};

template <class T, class Value>
using EnumMap = std::map<T*, Value, EnumIdLess>;
