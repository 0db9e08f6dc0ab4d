#pragma once

#include <json/value.h>
#include <string>

/// The single numbers and texts of the game's rules, which the server can change at every login.
///
/// 0 or empty until `initiate` first runs. Read them when they are needed and keep no copies.
class ParamsConfig {
public:
    ParamsConfig() = delete;

    /// Takes over the rows {"name", "v", "note"} of "global.conf"; what they leave out gets its default.
    ///
    /// A row with a "v" other than 0 is a number, any other the text of its "note": so a number that is given
    /// as 0 gets its default too.
    static void initiate(const Json::Value& list);

    // Periods in seconds
    inline static int sync_internal = 0;    ///< between two syncs of the player, the union and the world boss
    inline static int bossopen_sync = 0;    ///< until the state of the world boss is stale
    inline static int notify_internal = 0;  ///< for the notifications of the channel
    inline static int wboss_time_limit = 0;  ///< of a fight against the world boss
    inline static int chat_combine_time = 0;
    inline static int lottery_gap = 0;

    // Rates
    inline static float coin_to_zeus_rate = 0;  ///< zeus for one coin; 0 until the parameters are read
    inline static float diamond2time_rate = 0;  ///< seconds of waiting that one diamond buys
    inline static int speedup_time = 0;         ///< the same in whole minutes, for texts
    inline static float sell_rate = 0;          ///< share of the price that a sold item returns
    inline static float skill_sell_rate = 0;    ///< the same for a skill sold from the depot
    inline static int equip_exp2coin = 0;       ///< coins for one point of strengthening
    inline static int piece_combine_num = 0;    ///< pieces that make one item
    inline static float ultimate_stone_para = 0;
    inline static float ultimate_ab_para = 0;

    // Levels of the hero from which something opens
    inline static int pvp_start_lv = 0;
    inline static int alia_start_lv = 0;   ///< unions
    inline static int wboss_start_lv = 0;  ///< the world boss
    inline static int lab_open_lv = 0;
    inline static int shop_open_lv = 0;
    inline static int strengthen_open_lv = 0;
    inline static int daily_task_open_lv = 0;
    inline static int sweep_start_lv = 0;
    inline static int armtech_open_lv = 0;
    inline static int trial_start_lv = 0;
    inline static int spell_hosting_open = 0;  ///< spells cast by themselves
    inline static int spd_open_1 = 0;          ///< double speed in battle
    inline static int spd_open_2 = 0;          ///< fourfold speed

    // Unions
    inline static int alia_member_max = 0;
    inline static int allia_vice_max = 0;
    inline static int alia_apply_max = 0;
    inline static int alia_apply_timeout = 0;
    inline static int alia_create_cost = 0;
    inline static int alia_help_recr = 0;

    // Fights against players
    inline static int pvp_free_times = 0;
    inline static int pvp_f_cost = 0;     ///< price of one more challenge
    inline static int vip_extra_pvp = 0;  ///< more challenges with a VIP card
    inline static int pvp_rankcount = 0;  ///< rows of the ranking
    inline static int pvp_score_2_rubyp = 0;
    inline static int pvp_score_2_bstonep = 0;
    inline static int pvp_score_2_essebp = 0;
    inline static std::string pvp_metal_2_score;
    inline static int bosschall_count = 0;

    // Shop
    inline static int coin_ex_times = 0;     ///< how often coins can be bought with diamonds
    inline static int coin_ex_diamonds = 0;  ///< their price
    inline static int coin_ex_coins = 0;     ///< their number
    inline static int lottery_cost = 0;
    inline static int frist_pay_ruby = 0;   ///< gift with the first payment
    inline static std::string pay_to_ruby;  ///< pairs of type and count
    inline static int shop_equip_cost_min = 0;
    inline static int shop_equip_cost_max = 0;
    inline static int shop_mater_cost_min = 0;
    inline static int shop_mater_cost_max = 0;
    inline static std::string vip_login_rew;
    inline static std::string vip7_gift;
    inline static std::string vip30_gift;

    // Equipment
    inline static int bag_item_split = 0;
    inline static int grid_mater_max = 0;
    inline static int max_ultimate_lv = 0;

    // Battle
    inline static int eat_rb_effect = 0;   ///< the hero picks up potions by itself; 0 is off
    inline static int eat_rb_item = 0;     ///< the hero drinks its own potions by itself; 0 is off
    inline static int star_rate3_val = 0;  ///< highest loss in percent that gives three stars
    inline static int star_rate2_val = 0;  ///< the same for two stars

    // Player
    inline static int hero_eng_max = 0;
    inline static int hero_eng_recover = 0;  ///< minutes for one point of energy
    inline static int vip_extra_eng = 0;     ///< more energy with a VIP card
    inline static int vip_recr = 0;          ///< shorter recruitment with a VIP card, in percent
    inline static int max_friend = 0;
    inline static int max_invite = 0;
    inline static int cheeron_friend = 0;
    inline static int cheeron_mine = 0;
    inline static int forma_save_num = 0;
    inline static int shied_lv1_hours = 0;
    inline static int shied_lv2_hours = 0;

    // Levels at which the game asks for a rating, and how often
    inline static int rate_hero_lv1 = 0;
    inline static int rate_hero_lv2 = 0;
    inline static int rate_hero_lv3 = 0;
    inline static int rate_hero_lv4 = 0;
    inline static int rate_max_count = 0;

    // Web pages
    inline static std::string feedback;
    inline static std::string help;

    // Credentials of the sharing platforms
    inline static std::string sharesdk_key;
    inline static std::string sinaweibo_appkey;
    inline static std::string sinaweibo_appsecret;
    inline static std::string tencentweibo_appkey;
    inline static std::string tencentweibo_appsecret;
    inline static std::string qqconnect_appid;
    inline static std::string qqconnect_appkey;
    inline static std::string weixin_appid;
};
