/*
 * Lays out one line of a task from left to right: description, icon, progress. setData() chooses a
 * node for each place, or null for nothing, and append() puts it into the widget of that name and
 * returns the width, from which the next place starts. The two createProgress() functions decide
 * what the progress says from the task, the target and the count.
 */
#include "Classes/ui/TargetPair.h"

#include "Classes/configs/Reward.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/TaskData.h"
#include "Classes/data/TaskDatasubSet.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/ItemIcon.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/HString.h"

namespace {

enum MissionType { kMakeFriends = 4, kCollect = 12, kDefeat = 13 };

constexpr float kFontSize = 24;
constexpr float kGap = 6;  // between the text, the icon and the progress

/// The description before an "@", and the template of the progress behind it.
std::pair<std::string, std::string> analyzeString(const std::string& text) {
    // "Build@level $0" gives "Build" and "level $0". Without a mark, find() returns npos, so
    // substr() takes the whole text and the second part is empty.
    const std::size_t mark = text.find('@');
    return {text.substr(0, mark), mark == std::string::npos ? "" : text.substr(mark + 1)};
}

MyLabel* createText(const std::string& text) {
    MyLabel* label = MyLabel::create(text, kFontSize);
    label->setColor(Colors::kInk);
    return label;
}

MyLabel* createDigits(const std::string& text, bool bitmapFont = true) {
    return MyLabel::create(text, kFontSize, bitmapFont);
}

MyLabel* createProgress(const TaskDatasubSet* task, const Reward& target) {
    const int owned = DataManager::SharedManager().getPropCount(target.getType());
    const int wanted = target.getCount();
    // Without a task the -1 matches no case, and the default compares what the player owns with
    // what is wanted.
    switch (task ? task->getMissionType() : -1) {
        case kCollect:
            // What was collected may have been used since.
            return createDigits(task->getIsDone() ? HString::format("x%d  ", wanted)
                                                  : HString::format("%d/%d ", owned, wanted));
        case kDefeat:
            // Defeats are counted by the task itself, for each type of target, and not by what the
            // player owns.
            return createDigits(HString::format(" %d/%d ", task->getCurCount(target.getType()), wanted));
        default:
            return createDigits(HString::format(" %d/%d ", owned, wanted), false);
    }
}

/// Null when there is nothing to count.
MyLabel* createProgress(const TaskDatasubSet* task, const std::string& pattern, int count,
                        const Reward* target) {
    // A target with a count of 0 is treated like none, so that `count` decides.
    const bool hasTarget = target && target->getCount() != 0;
    if (!hasTarget && count == TargetPair::kNoCount) return nullptr;
    if (!pattern.empty()) {
        // A wanted 4 is written as level 5. The long long keeps the sum from overflowing at the
        // largest int.
        const long long level = (hasTarget ? target->getCount() : count) + 1LL;
        return createText(UIHelper::getString(pattern, std::to_string(level)));
    }
    if (hasTarget) return createProgress(task, *target);
    return createDigits(HString::format("%d/%d", task ? task->getCurCount(0) : 0, count));
}

}  // namespace

TargetPair* TargetPair::create(const ImageData* image, const std::string& text, int count,
                               const Reward* target, int taskId) {
    auto* pair = engine::make<TargetPair>();
    pair->setData(image, text, count, target, taskId);
    return pair;
}

bool TargetPair::init() {
    setRootLayout("targetPanel");
    return true;
}

void TargetPair::setData(const ImageData* image, const std::string& text, int count, const Reward* target,
                         int taskId) {
    const TaskData::Task task = DataManager::SharedManager().getTaskData().getIdTask(taskId);
    const auto [description, pattern] = analyzeString(text);

    engine::Node* icon = nullptr;
    // Here the digits take the place of the icon, even when there is a picture. TargetPanel passes
    // no picture for its sentences, so this is how such a task still shows its progress.
    if (task && task->getMissionType() == kMakeFriends) {
        icon = createDigits(HString::format("%d/%d", task->getCurSize(), count));
    } else if (image) {
        // The height of the place serves for both sides, which makes the icon square.
        const float side = widget("icon")->getContentSize().height;
        icon = ItemIcon::create({side, side}, target ? target->getType() : 0, image);
    }

    // The width so far is the x of the next place. A text 100 wide takes 106 with its gap and an
    // icon of 40 takes 46, so the progress starts at 152.
    float width = append("describe", description.empty() ? nullptr : createText(description), 0);
    width += append("icon", icon, width);
    width += append("count", image ? createProgress(task.get(), pattern, count, target) : nullptr, width);
    // TargetPanel reads this width to place the next pair.
    setContentSize({width, getContentSize().height});
}

float TargetPair::append(const char* name, engine::Node* node, float x) {
    engine::Node* place = widget(name);
    // Makes a repeated setData() replace the old content instead of adding to it.
    place->removeAllChildren();
    place->setPositionX(x);
    // An empty place shrinks to 0 and gets no gap, so what follows closes up.
    place->setContentSize(
        {node ? node->getBoundingBox().size.width + kGap : 0, place->getContentSize().height});
    if (node) UIHelper::addNodeToLeftCenter(place, node);
    return place->getContentSize().width;
}
