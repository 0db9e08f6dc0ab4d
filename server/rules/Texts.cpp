/*
 * Translates English texts by looking them up in a fixed table with one simplified and one
 * traditional Chinese version for each row. The English text is itself the key and must match as a
 * whole, so a change to its wording, even to a number in it, has to be made both here and where
 * the text is written. An unknown text or language is no error: the English comes back unchanged.
 */
#include "server/rules/Texts.h"

#include "server/Player.h"

#include <algorithm>
#include <string_view>

namespace {

// One row of the table. The views and pointers refer to string literals, which live as long as the
// program, so rows own nothing.
struct Translation {
    std::string_view english;
    // A plain pointer, because it turns into the returned std::string by itself, which a
    // string_view would not do.
    const char* simplified;
    const char* traditional;
};

// Searched from the top, so of two rows with the same English the second would not be reached.
// Neighbouring literals without a comma between them join into one text; a comma too many would
// shift the columns.
constexpr Translation kTranslations[] = {
    // Letters
    {"Welcome", "欢迎", "歡迎"},
    {"The camp is yours. Keep the barracks busy and the gate guarded.",
     "营地交给你了。别让兵营闲着，也别忘了守好大门。", "營地交給你了。別讓兵營閒著，也別忘了守好大門。"},
    {"Supplies", "补给", "補給"},
    {"A little something for your first march: 20 diamonds, 2 red potions and 2 blue ones.",
     "一点心意，祝你首次出征顺利：20颗钻石、2瓶红药水和2瓶蓝药水。",
     "一點心意，祝你首次出征順利：20顆鑽石、2瓶紅藥水和2瓶藍藥水。"},
    {"A little something for your first march.", "一点心意，祝你首次出征顺利。",  // in letters from before
     "一點心意，祝你首次出征順利。"},
    // Packs and notices
    {"Marching pack", "行军礼包", "行軍禮包"},
    {"Smith's pack", "锻造礼包", "鍛造禮包"},
    {"The landlady's basket", "老板娘的礼篮", "老闆娘的禮籃"},
    {"Veteran's chest", "老兵宝箱", "老兵寶箱"},
    {"Rubies with every top-up", "充值送红宝石", "充值送紅寶石"},
    {"Your first top-up brings rubies, and so does every step after it.",
     "首次充值即送红宝石，累计充值还有更多。", "首次充值即送紅寶石，累計充值還有更多。"},
    {"Packs in the store", "商店礼包", "商店禮包"},
    {"Supplies for the march and the forge are on sale until the day ends.",
     "行军与锻造礼包限时出售，今日结束。", "行軍與鍛造禮包限時出售，今日結束。"},
    // The neighbours
    {"Ask me anything.", "有事尽管问我。", "有事儘管問我。"},
    {"The kettle is always on.", "茶水随时为你备着。", "茶水隨時為你備著。"},
    {"First in, last out.", "冲锋在前，撤退在后。", "衝鋒在前，撤退在後。"},
    {"Mind the ogres.", "小心食人魔。", "小心食人魔。"},
    {"You will feel it tomorrow.", "明天你就知道疼了。", "明天你就知道疼了。"},
    {"Your coins look heavy.", "你的金币看起来很沉。", "你的金幣看起來很沉。"},
    {"Welcome aboard!", "欢迎加入！", "歡迎加入！"},
    // Their chat and their union
    {"Good to hear from you!", "很高兴收到你的消息！", "很高興收到你的消息！"},
    {"Come and see my camp some time.", "有空来我的营地坐坐。", "有空來我的營地坐坐。"},
    {"Keep your gate guarded.", "记得守好大门。", "記得守好大門。"},
    {"What a fight!", "打得真精彩！", "打得真精彩！"},
    {"A small donation", "少量捐献", "少量捐獻"},
    {"A large donation", "大量捐献", "大量捐獻"},
    {"Helping a member", "帮助成员", "幫助成員"},
    // Heroes on the maps and in the mystery land
    {"Sedge the Wanderer", "流浪者莎草", "流浪者莎草"},
    {"Hemlock the Grim", "冷面毒芹", "冷面毒芹"},
    {"Yarrow the Wise", "智者蓍草", "智者蓍草"},
    {"Bramble the Bold", "勇者荆棘", "勇者荊棘"},
    {"Teasel the Tall", "高个起绒草", "高個起絨草"},
    {"Sorrel the Sly", "狡猾的酸模", "狡猾的酸模"},
    // The arena
    {"Players are ranked by their medals.", "玩家按奖章数量排名。", "玩家按獎章數量排名。"},
    {"A victory brings 10 medals, a defeat costs 5.", "胜利获得10枚奖章，失败扣除5枚。",
     "勝利獲得10枚獎章，失敗扣除5枚。"},
    {"Attacking ends your shield.", "主动进攻会失去护盾。", "主動進攻會失去護盾。"},
    {"Ranks bring no rewards.", "排名没有奖励。", "排名沒有獎勵。"},
    // The world boss
    {"The dragon", "巨龙", "巨龍"},
    {"For every 100 damage", "每造成100点伤害", "每造成100點傷害"},
    {"For the last blow", "最后一击", "最後一擊"},
    {"The dragon keeps its wounds from fight to fight. Whoever fells it is the champion, and a new one "
     "comes.",
     "巨龙的伤势会一直保留。击倒它的人将成为冠军，随后会有新的巨龙出现。",
     "巨龍的傷勢會一直保留。擊倒它的人將成為冠軍，隨後會有新的巨龍出現。"},
    {"You have felled the dragon!", "你击倒了巨龙！", "你擊倒了巨龍！"},
    {"The dragon lives, but its wounds will not heal.", "巨龙还活着，但它的伤势不会恢复。",
     "巨龍還活著，但它的傷勢不會恢復。"},
};

}  // namespace

int translationOf(const std::string& language) {
    // The match is exact: "cn" gives 1, "tw" gives 2, and anything else, an empty string or "CN"
    // included, gives 0.
    if (language == "cn") return 1;
    return language == "tw" ? 2 : 0;
}

std::string translate(const std::string& language, const std::string& english) {
    const int translation = translationOf(language);
    const auto* row = std::ranges::find(kTranslations, english, &Translation::english);
    // The end of the table must be ruled out before the row is read below.
    if (translation == 0 || row == std::end(kTranslations)) return english;
    return translation == 2 ? row->traditional : row->simplified;
}

std::string translate(const Player& player, const std::string& english) {
    return translate(player.hidden.language, english);
}
