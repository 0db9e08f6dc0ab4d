/*
 * Keeps two fixed price lists, zeus for money and goods for zeus, and looks things up in them. The
 * login gets the first as JSON, where each pack's product string goes out as "ext"; findTopUp
 * finds the row again by that same string. Both lists last as long as the program, so the pointers
 * and references handed out stay valid.
 */
#include "server/rules/Offers.h"

#include <algorithm>

namespace {

constexpr TopUp kTopUps[] = {
    {.product = "zeus60", .zeus = 60, .bonus = 0, .dollars = 0.99},
    {.product = "zeus300", .zeus = 300, .bonus = 30, .dollars = 4.99, .isHot = true},
    {.product = "zeus600", .zeus = 600, .bonus = 90, .dollars = 9.99},
    {.product = "zeus1200", .zeus = 1200, .bonus = 240, .dollars = 19.99},
    {.product = "zeus3000", .zeus = 3000, .bonus = 750, .dollars = 49.99},
};

}  // namespace

const TopUp* findTopUp(const std::string& product) {
    const auto* topUp =
        std::ranges::find_if(kTopUps, [&](const TopUp& each) { return product == each.product; });
    return topUp == std::end(kTopUps) ? nullptr : topUp;
}

Json::Value describeTopUps() {
    std::vector<Json::Value> packs;
    for (const TopUp& topUp : kTopUps) {
        // The total already has the bonus in it: zeus300 goes out with n = 330 and n_free = 30.
        packs.push_back(jsonObject({{"n", topUp.zeus + topUp.bonus},
                                    {"n_free", topUp.bonus},
                                    {"mon", topUp.dollars},
                                    {"mon2", topUp.dollars},
                                    {"ext", topUp.product},
                                    {"ishot", topUp.isHot}}));
    }
    std::vector<Json::Value> options;
    for (const char* option : {"checkout", "paypal"})
        options.push_back(jsonObject({{"option", option}, {"cb_url", "http://127.0.0.1/pay"}}));
    return jsonObject({{"m_l", packs}, {"p_l_ext", options}, {"mt", "usd"}});
}

const std::vector<StorePack>& storePacks() {
    // Built at the first call and shared by all later ones.
    static const std::vector<StorePack> kPacks{
        {"march", "Marching pack", 30, 1, 3, {{10000, 5}, {10001, 5}, {10002, 25}}},
        {"smith", "Smith's pack", 80, 2, 1, {{10003, 15}, {11000, 20}, {11001, 20}, {107, 5}}},
    };
    return kPacks;
}
