/*
 * Words the offers of rubies that come with bought diamonds. describeNextTopUp() has three cases:
 * nothing paid yet, a next step still ahead, or all steps reached.
 */
#include "Classes/camp/ui/store/TopUpTexts.h"

#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Reward.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"

using std::to_string;

namespace {

constexpr char kRuby[] = "{ui_item_107}";
constexpr std::size_t kDigits = 4;

/// Two blanks are about as wide as a digit.
std::string getNeatStr(int number) {
    const std::string digits = to_string(number);
    // 50 gets 2 * (4 - 2) = 4 blanks. The min keeps the unsigned difference from wrapping for
    // numbers of more than four digits, which get none.
    return digits + std::string(2 * (kDigits - std::min(digits.size(), kDigits)), ' ');
}

}  // namespace

std::string describeNextTopUp(bool hasPaid, int diamondsBought) {
    if (!hasPaid)
        return UIHelper::getString(LOC_STR("str_frist_charge"), kRuby,
                                   to_string(ParamsConfig::frist_pay_ruby));

    const std::vector<Reward> steps = Reward::getRewardsfromString(ParamsConfig::pay_to_ruby);
    if (steps.empty()) return {};
    for (const Reward& step : steps) {
        // A step's type is its threshold in diamonds. With steps at 100 and 500 and 120 bought,
        // the first gives -20 and the second 380, which is told. The first positive one wins, so
        // the steps must be listed in ascending order.
        const long long missing = 1LL * step.getType() - diamondsBought;
        if (missing > 0) {
            return UIHelper::getString(LOC_STR("str_pay_to_ruby"), to_string(missing), kRuby,
                                       to_string(step.getCount()), to_string(diamondsBought));
        }
    }
    return UIHelper::getString(LOC_STR("str_pay_to_noruby"), to_string(diamondsBought));
}

std::string describeRubyStep(int diamonds, int rubies) {
    return UIHelper::getString(LOC_STR("str_pay_to_ruby_item"), getNeatStr(diamonds), kRuby,
                               to_string(rubies));
}
