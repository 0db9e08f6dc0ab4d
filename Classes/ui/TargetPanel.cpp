/*
 * Turns a task into one or more TargetPair objects and sets them side by side. setData() first
 * asks sentenceOf() whether words alone will do; if not, a task without targets gets one pair
 * about its parameter, and otherwise each target gets its own. showLine() then replaces the former
 * line and shrinks the new one if the panel is too narrow.
 */
#include "Classes/ui/TargetPanel.h"

#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/QualityType.h"
#include "Classes/configs/TaskConfig.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/ui/TargetPair.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/render/ResourceDataHelper.h"

#include <array>
#include <optional>

namespace {

constexpr std::array kBuildings{"str_store", "str_recruit_title", "str_the_statue",
                                "str_depot", "str_wall",          "str_mine"};

bool isTitleOnly(int type) {
    // Relies on the order of the TaskKind values: SetGuard belongs to the range, HoldItems does
    // not.
    return type == TaskKind::Fight || type == TaskKind::DrillFight || type == TaskKind::BeatChief ||
           (type >= TaskKind::SetGuard && type < TaskKind::HoldItems);
}

/// Something to be done so many times, which has no icon.
bool isCounted(int type) {
    return type == TaskKind::HaveFriends || type == TaskKind::Help || (type >= 501 && type <= 511);
}

std::string buildingName(int index) {
    // An index outside the list gives an empty name instead of reading past the array; 3 gives the
    // text of "str_depot".
    return index >= 0 && index < std::ssize(kBuildings) ? LOC_STR(kBuildings[static_cast<std::size_t>(index)])
                                                        : "";
}

std::string qualityName(int id) {
    const QualityType* quality = QualityType::Get(id);
    return quality ? LOC_STR("str_" + quality->name) : "";
}

/// For the tasks that words alone describe.
std::optional<std::string> sentenceOf(const std::string& title, int type, int param, int count) {
    if (isTitleOnly(type)) return title;
    if (isCounted(type)) return UIHelper::getString(title, std::to_string(count));
    switch (type) {
        case TaskKind::ClearMap:
            return UIHelper::getString(title, "[" + MapConfigs::getMapName(param) + "]");
        case TaskKind::Study:
            // The count is a level one below the one shown: 2 is written as 3.
            return UIHelper::getString(title, buildingName(param), std::to_string(count + 1LL));
        case TaskKind::OwnQuality:
            return UIHelper::getString(title, qualityName(param), std::to_string(count));
        default:
            // Tells the caller to build pairs with icons, which an empty string could not, since
            // that would pass as a sentence.
            return std::nullopt;
    }
}

}  // namespace

bool TargetPanel::init(engine::Size size) {
    setContentSize(size);
    return true;
}

void TargetPanel::setData(const std::vector<Reward>& targets, int type, int param, int count, int taskId) {
    const std::string title = LOC_STR("str_tasktype_" + std::to_string(type));
    std::vector<TargetPair*> pairs;
    if (const std::optional<std::string> sentence = sentenceOf(title, type, param, count)) {
        // The null picture leaves out the icon and the usual progress. The count and the id are
        // still passed on, because a pair for making friends shows them as digits.
        pairs.push_back(TargetPair::create(nullptr, *sentence, count, nullptr, taskId));
    } else if (targets.empty()) {
        // A title with "@" is handed over unfilled, because TargetPair puts count + 1 into the
        // part behind the mark. Any other title gets the plain count here.
        const bool hasPattern = title.find('@') != std::string::npos;
        pairs.push_back(TargetPair::create(
            ResourceDataHelper::getItemUIImageData(param),
            hasPattern ? title : UIHelper::getString(title, std::to_string(count)), count, nullptr, taskId));
    } else {
        for (const Reward& target : targets) {
            // The title goes to the first pair alone, or it would be repeated before every target.
            // With kNoCount the number comes from the target, and one with a count of 0 shows no
            // progress.
            pairs.push_back(TargetPair::create(ResourceDataHelper::getItemUIImageData(target.getType()),
                                               pairs.empty() ? title : "", TargetPair::kNoCount, &target,
                                               taskId));
        }
    }
    showLine(pairs);
}

void TargetPanel::setData(const TaskConfig& task) {
    setData(task.getTargets(), task.getTaskType(), task.getXID(), task.getXNUM(), task.getID());
}

void TargetPanel::showLine(const std::vector<TargetPair*>& pairs) {
    removeAllChildren();
    auto* line = engine::make<engine::Node>();
    line->setCascadeOpacity(true);
    engine::Size size;
    for (TargetPair* pair : pairs) {
        pair->setPositionX(size.width);
        line->addChild(pair);
        // Widths add up, while the height is that of the last pair. Pairs of 120 and 80 stand at 0
        // and 120 in a line of 200.
        size = {size.width + pair->getContentSize().width, pair->getContentSize().height};
    }
    line->setContentSize(size);
    // A line of 400 in a panel of 300 is scaled to 0.75, and m_lineWidth becomes 300. A shorter
    // line keeps its size.
    if (size.width > getContentSize().width) line->setScale(getContentSize().width / size.width);
    line->setAnchorPoint({0, 0.5f});
    line->setPositionY(getContentSize().height / 2);
    addChild(line);
    m_lineWidth = size.width * line->getScaleX();
}
