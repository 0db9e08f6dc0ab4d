#pragma once

#include <json/forwards.h>
#include <string>
#include <vector>

/// A platform on which the player can invite his friends.
class InviteItem {
public:
    /// One of the sharing kit's platforms, named in the player's language.
    explicit InviteItem(int platType);
    /// One that the server names.
    explicit InviteItem(std::string name) : m_name(std::move(name)) {}

    [[nodiscard]] const std::string& getName() const { return m_name; }
    [[nodiscard]] const std::string& getImageName() const { return m_imageName; }
    /// The id of a `SharedPlatType`, or 0.
    [[nodiscard]] int getPlatType() const { return m_platType; }

private:
    std::string m_name;
    std::string m_imageName;
    int m_platType = 0;
};

/// The platforms that the server offers.
class InviteConfig {
public:
    [[nodiscard]] static InviteConfig& getInstance();

    /// Replaces them; anything but a list changes nothing.
    void fromJson(const Json::Value& json);
    [[nodiscard]] const std::vector<InviteItem>& getInviteItems() const { return m_items; }

private:
    std::vector<InviteItem> m_items;
};
