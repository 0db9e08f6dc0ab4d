#include "server/rules/Texts.h"

#include "server/Player.h"

#include <algorithm>
#include <string_view>

namespace {

struct Translation {
    std::string_view english;
    const char* chinese;
};

constexpr Translation kTranslations[] = {
    // Letters
    {"Welcome", "欢迎"},
    {"The camp is yours. Keep the barracks busy and the gate guarded.",
     "营地交给你了。别让兵营闲着，也别忘了守好大门。"},
    {"Supplies", "补给"},
    {"A little something for your first march.", "一点心意，祝你首次出征顺利。"},
    // Packs and notices
    {"Marching pack", "行军礼包"},
    {"Smith's pack", "锻造礼包"},
    {"The landlady's basket", "老板娘的礼篮"},
    {"Veteran's chest", "老兵宝箱"},
    {"Rubies with every top-up", "充值送红宝石"},
    {"Your first top-up brings rubies, and so does every step after it.",
     "首次充值即送红宝石，累计充值还有更多。"},
    {"Packs in the store", "商店礼包"},
    {"Supplies for the march and the forge are on sale until the day ends.",
     "行军与锻造礼包限时出售，今日结束。"},
    // The neighbours
    {"Ask me anything.", "有事尽管问我。"},
    {"The kettle is always on.", "茶水随时为你备着。"},
    {"First in, last out.", "冲锋在前，撤退在后。"},
    {"Mind the ogres.", "小心食人魔。"},
    {"You will feel it tomorrow.", "明天你就知道疼了。"},
    {"Your coins look heavy.", "你的金币看起来很沉。"},
    {"Welcome aboard!", "欢迎加入！"},
    // Their chat and their union
    {"Good to hear from you!", "很高兴收到你的消息！"},
    {"Come and see my camp some time.", "有空来我的营地坐坐。"},
    {"Keep your gate guarded.", "记得守好大门。"},
    {"What a fight!", "打得真精彩！"},
    {"A small donation", "少量捐献"},
    {"A large donation", "大量捐献"},
    {"Helping a member", "帮助成员"},
    // Heroes on the maps and in the mystery land
    {"Sedge the Wanderer", "流浪者莎草"},
    {"Hemlock the Grim", "冷面毒芹"},
    {"Yarrow the Wise", "智者蓍草"},
    {"Bramble the Bold", "勇者荆棘"},
    {"Teasel the Tall", "高个起绒草"},
    {"Sorrel the Sly", "狡猾的酸模"},
    // The arena
    {"Players are ranked by their medals.", "玩家按奖章数量排名。"},
    {"A victory brings 10 medals, a defeat costs 5.", "胜利获得10枚奖章，失败扣除5枚。"},
    {"Attacking ends your shield.", "主动进攻会失去护盾。"},
    {"Ranks bring no rewards.", "排名没有奖励。"},
    // The world boss
    {"The dragon", "巨龙"},
    {"For every 100 damage", "每造成100点伤害"},
    {"For the last blow", "最后一击"},
    {"The dragon keeps its wounds from fight to fight. Whoever fells it is the champion, and a new one "
     "comes.",
     "巨龙的伤势会一直保留。击倒它的人将成为冠军，随后会有新的巨龙出现。"},
    {"You have felled the dragon!", "你击倒了巨龙！"},
    {"The dragon lives, but its wounds will not heal.", "巨龙还活着，但它的伤势不会恢复。"},
};

}  // namespace

bool isTranslated(const std::string& language) {
    return language == "cn" || language == "tw";
}

std::string translate(const std::string& language, const std::string& english) {
    if (!isTranslated(language)) return english;
    const auto* row = std::ranges::find(kTranslations, english, &Translation::english);
    return row == std::end(kTranslations) ? english : row->chinese;
}

std::string translate(const Player& player, const std::string& english) {
    return translate(player.hidden.language, english);
}
