#pragma once

#include <json/forwards.h>
#include <map>
#include <memory>

class ClassAction;
class ClassType;

/// The class actions, for the life of the process.
class ClassActionManager {
public:
    [[nodiscard]] static ClassActionManager* sharedManager();

    /// Null for a class without one: such a unit's blows do nothing.
    [[nodiscard]] ClassAction* getActionByClassType(ClassType* type) const;
    /// The rows of "class_action.conf"; those of unknown classes are left out. May be called again.
    void load(const Json::Value& rows);

private:
    ClassActionManager();
    ~ClassActionManager();

    std::map<ClassType*, std::unique_ptr<ClassAction>> m_actions;  // only looked up, never walked
};
