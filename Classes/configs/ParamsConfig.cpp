/*
 * Copies the parameters of the game from a list of named rows into the static fields of
 * ParamsConfig. The rows are first gathered into one object by name; then three tables, for whole
 * numbers, fractions and texts, say which name fills which field. Every field in the tables is
 * written on each load, so a value from an earlier list does not linger. Last come the corrections
 * and the one derived value, which need the loaded fields and so must stay behind the loops.
 */
#include "Classes/configs/ParamsConfig.h"

#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/SPara.h"
#include "Classes/utils/JsonUtil.h"

#include <algorithm>
#include <cfloat>
#include <cmath>
#include <utility>

namespace {

// Ties a name in the file to the static field that it fills and to the value used when the file
// gives none.
template <class T>
struct Parameter {
    const char* name;  ///< in the file: odd spelling included
    T* value;
    T fallback;
};

// To add a whole number, declare its static field and add a row here; the loop in initiate does
// the rest. The name and the field may differ: "frist_pay_zeus" fills frist_pay_ruby. The name is
// what must agree with the file, character for character, or the field gets its fallback.
constexpr Parameter<int> kIntegers[] = {
    {"sync_internal", &ParamsConfig::sync_internal, 180},
    {"bossopen_sync", &ParamsConfig::bossopen_sync, 1},
    {"notify_internal", &ParamsConfig::notify_internal, 600},
    {"wboss_time_limit", &ParamsConfig::wboss_time_limit, 90},
    {"chat_combine_time", &ParamsConfig::chat_combine_time, 600},
    {"lottery_gap", &ParamsConfig::lottery_gap, 240},
    {"equip_exp2coin", &ParamsConfig::equip_exp2coin, 5},
    {"piece_combine_num", &ParamsConfig::piece_combine_num, 10},
    {"pvp_start_lv", &ParamsConfig::pvp_start_lv, 0},
    {"alia_start_lv", &ParamsConfig::alia_start_lv, 0},
    {"wboss_start_lv", &ParamsConfig::wboss_start_lv, 0},
    {"lab_open_lv", &ParamsConfig::lab_open_lv, 0},
    {"shop_open_lv", &ParamsConfig::shop_open_lv, 4},
    {"strengthen_open_lv", &ParamsConfig::strengthen_open_lv, 7},
    {"daily_task_open_lv", &ParamsConfig::daily_task_open_lv, 9},
    {"sweep_start_lv", &ParamsConfig::sweep_start_lv, 9},
    {"armtech_open_lv", &ParamsConfig::armtech_open_lv, 12},
    {"trial_start_lv", &ParamsConfig::trial_start_lv, 0},
    {"spell_hosting_open", &ParamsConfig::spell_hosting_open, 0},
    {"spd_open_1", &ParamsConfig::spd_open_1, 0},
    {"spd_open_2", &ParamsConfig::spd_open_2, 0},
    {"alia_member_max", &ParamsConfig::alia_member_max, 0},
    {"allia_vice_max", &ParamsConfig::allia_vice_max, 2},
    {"alia_apply_max", &ParamsConfig::alia_apply_max, 0},
    {"alia_apply_timeout", &ParamsConfig::alia_apply_timeout, 0},
    {"alia_create_cost", &ParamsConfig::alia_create_cost, 0},
    {"alia_help_recr", &ParamsConfig::alia_help_recr, 0},
    {"pvp_free_times", &ParamsConfig::pvp_free_times, 0},
    {"pvp_f_cost", &ParamsConfig::pvp_f_cost, 0},
    {"vip_extra_pvp", &ParamsConfig::vip_extra_pvp, 1},
    {"pvp_rankcount", &ParamsConfig::pvp_rankcount, 20},
    {"pvp_score_2_rubyp", &ParamsConfig::pvp_score_2_rubyp, 10},
    {"pvp_score_2_bstonep", &ParamsConfig::pvp_score_2_bstonep, 10},
    {"pvp_score_2_essebp", &ParamsConfig::pvp_score_2_essebp, 10},
    {"bosschall_count", &ParamsConfig::bosschall_count, 20},
    {"coin_ex_times", &ParamsConfig::coin_ex_times, 3},
    {"coin_ex_diamonds", &ParamsConfig::coin_ex_diamonds, 10},
    {"coin_ex_coins", &ParamsConfig::coin_ex_coins, 10000},
    {"lottery_cost", &ParamsConfig::lottery_cost, 1},
    {"frist_pay_zeus", &ParamsConfig::frist_pay_ruby, 20},
    {"shop_equip_cost_min", &ParamsConfig::shop_equip_cost_min, 100},
    {"shop_equip_cost_max", &ParamsConfig::shop_equip_cost_max, 1000},
    {"shop_mater_cost_min", &ParamsConfig::shop_mater_cost_min, 100},
    {"shop_mater_cost_max", &ParamsConfig::shop_mater_cost_max, 1000},
    {"bag_item_split", &ParamsConfig::bag_item_split, 0},
    {"grid_mater_max", &ParamsConfig::grid_mater_max, 99},
    {"max_ultimate_lv", &ParamsConfig::max_ultimate_lv, 10},
    {"eat_rb_effect", &ParamsConfig::eat_rb_effect, 1},
    {"eat_rb_item", &ParamsConfig::eat_rb_item, 1},
    {"star_rate3_val", &ParamsConfig::star_rate3_val, 20},
    {"star_rate2_val", &ParamsConfig::star_rate2_val, 50},
    {"hero_eng_max", &ParamsConfig::hero_eng_max, 200},
    {"hero_eng_recover", &ParamsConfig::hero_eng_recover, 5},
    {"vip_extra_eng", &ParamsConfig::vip_extra_eng, 20},
    {"vip_recr", &ParamsConfig::vip_recr, 30},
    {"max_frien d", &ParamsConfig::max_friend, 50},
    {"max_invite", &ParamsConfig::max_invite, 0},
    {"cheeron_friend", &ParamsConfig::cheeron_friend, 0},
    {"cheeron_mine", &ParamsConfig::cheeron_mine, 0},
    {"forma_save_num", &ParamsConfig::forma_save_num, 3},
    {"shied_lv1_hours", &ParamsConfig::shied_lv1_hours, 12},
    {"shied_lv2_hours", &ParamsConfig::shied_lv2_hours, 24},
    {"rate_hero_lv1", &ParamsConfig::rate_hero_lv1, 13},
    {"rate_hero_lv2", &ParamsConfig::rate_hero_lv2, 18},
    {"rate_hero_lv3", &ParamsConfig::rate_hero_lv3, 23},
    {"rate_hero_lv4", &ParamsConfig::rate_hero_lv4, 28},
    {"rate_max_count", &ParamsConfig::rate_max_count, 3},
};

// Read without the range check that whole numbers get. diamond2time_rate is corrected after
// loading, so its fallback of 600 is not the only guard for it.
constexpr Parameter<float> kFloats[] = {
    {"c2z_rate", &ParamsConfig::coin_to_zeus_rate, 0.01f},
    {"d2t_rate", &ParamsConfig::diamond2time_rate, 600},
    {"sell_rate", &ParamsConfig::sell_rate, 0.5f},
    {"skill_sell_rate", &ParamsConfig::skill_sell_rate, 0.5f},
    {"ultimate_stone_para", &ParamsConfig::ultimate_stone_para, 1.1f},
    {"ultimate_ab_para", &ParamsConfig::ultimate_ab_para, 1.1f},
};

// Texts have no fallback column; a missing one becomes empty.
constexpr std::pair<const char*, std::string*> kTexts[] = {
    {"pvp_metal_2_score", &ParamsConfig::pvp_metal_2_score},
    {"pay_to_ruby", &ParamsConfig::pay_to_ruby},
    {"vip_login_rew", &ParamsConfig::vip_login_rew},
    {"vip7_gift", &ParamsConfig::vip7_gift},
    {"vip30_gift", &ParamsConfig::vip30_gift},
    {"feedback", &ParamsConfig::feedback},
    {"help", &ParamsConfig::help},
    {"sharesdk_key", &ParamsConfig::sharesdk_key},
    {"sinaweibo_appkey", &ParamsConfig::sinaweibo_appkey},
    {"sinaweibo_appsecret", &ParamsConfig::sinaweibo_appsecret},
    {"tencentweibo_appkey", &ParamsConfig::tencentweibo_appkey},
    {"tencentweibo_appsecret", &ParamsConfig::tencentweibo_appsecret},
    {"qqconnect_appid", &ParamsConfig::qqconnect_appid},
    {"qqconnect_appkey", &ParamsConfig::qqconnect_appkey},
    {"weixin_appid", &ParamsConfig::weixin_appid},
};

/// Whole numbers may be written with a fraction, which is cut.
int readInteger(const Json::Value& values, const Parameter<int>& parameter) {
    // Read in a wider type first, so that a number too large for int can be noticed instead of
    // being cut to a wrong one.
    const auto whole = JsonUtil::GetWithDefault<long long>(values, parameter.name, parameter.fallback);
    // For example, 3000000000 fits long long but not int, so the parameter keeps its fallback.
    return std::in_range<int>(whole) ? static_cast<int>(whole) : parameter.fallback;
}

}  // namespace

// Each row has a name, a number and a note, and supplies either the number or the note. Where a
// name occurs twice, the later row wins, since both write to the same entry.
void ParamsConfig::initiate(const Json::Value& list) {
    // With an empty list this stays an empty object, and the fields then take their fallbacks or
    // empty texts.
    Json::Value values(Json::objectValue);
    for (const Json::Value& row : list) {
        const double number = JsonUtil::asDouble(JsonUtil::member(row, SPara::kValue));
        Json::Value& value = values[JsonUtil::asString(JsonUtil::member(row, SPara::kName))];
        // Tells zero from other numbers, negative ones included: FLT_MIN is the smallest normal
        // float, about 1.2e-38. A row with the number 5 stores 5 and its note is ignored; a row
        // with the number 0 stores its note. A text parameter therefore needs a row whose number
        // is zero.
        if (std::abs(number) >= FLT_MIN) {
            value = number;
        } else {
            value = JsonUtil::asString(JsonUtil::member(row, "note"));
        }
    }

    for (const auto& parameter : kIntegers)
        *parameter.value = readInteger(values, parameter);
    for (const auto& parameter : kFloats) {
        *parameter.value = JsonUtil::GetWithDefault(values, parameter.name, parameter.fallback);
    }
    for (const auto& [name, text] : kTexts)
        *text = JsonUtil::GetWithDefault<std::string>(values, name, "");
    // These two are added to the values of technologies.
    vip_extra_eng = limitedCount(vip_extra_eng);
    // Has to come after the loop over kIntegers, which would otherwise overwrite the limited
    // value.
    vip_recr = limitedCount(vip_recr);
    // Must come before the next step, which derives speedup_time from the corrected rate.
    if (diamond2time_rate <= 0) diamond2time_rate = 1;  // prices are divided by it
    // The fraction is cut: the fallback rate of 600 gives 10, a rate of 90 gives 1, and a rate
    // below 60 gives 0. The clamp keeps the quotient within the range of int, because converting a
    // float outside it is undefined behaviour.
    speedup_time = static_cast<int>(std::clamp(diamond2time_rate / 60, -1e9f, 1e9f));
}
