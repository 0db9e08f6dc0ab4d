#pragma once

#include <json/value.h>
#include <vector>

/// The steps in which players buy energy and room for more population, each in the order of buying.
class BuyExtendedConfig {
public:
    struct stbuyEng {
        int t = 0;  ///< the currency; 0 is zeus
        int v = 0;  ///< energy bought
        int cost = 0;
    };
    struct stbuyPopu {
        int lv = 0;  ///< the player's level that the step needs
        int popu = 0;
        int price = 0;  ///< zeus
    };

    [[nodiscard]] static BuyExtendedConfig* sharedConfigs();

    /// Takes over the lists that the document has; the others stay.
    void fromJson(const Json::Value& document);

    [[nodiscard]] const std::vector<stbuyEng>& getEngSteps() const { return m_engSteps; }
    [[nodiscard]] const std::vector<stbuyPopu>& getPopuSteps() const { return m_popuSteps; }

private:
    std::vector<stbuyEng> m_engSteps;
    std::vector<stbuyPopu> m_popuSteps;
};
