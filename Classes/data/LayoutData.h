#pragma once

#include "Classes/data/JsonSerializable.h"

#include <string>
#include <vector>

/// The formations that the player has saved under names of his own.
class LayoutData : public JsonSerializable {
public:
    /// Rows [class id, column, row]
    using Layout = std::vector<std::vector<int>>;

    void fromJson(const Json::Value& json, Json::Value* mirror) override;

    [[nodiscard]] const std::vector<Layout>& getLayoutList() const { return m_layouts; }
    /// In the same order.
    [[nodiscard]] const std::vector<std::string>& getNames() const { return m_names; }

private:
    std::vector<Layout> m_layouts;
    std::vector<std::string> m_names;
};
