#pragma once

#include "Classes/configs/Reward.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/worldmap/AwardsBoard.h"

/// One reward with its count.
class MapTasksAwardsBoard : public AwardsBoard {
public:
    bool init();
    /// Without one it is empty.
    void setData(const std::optional<Reward>& reward);

private:
    MyLabel* m_count = nullptr;
};

/// The rewards for a map's goal, side by side. A tap tells what one is good for.
class MapTasksAwardList : public ListOf<MapTasksAwardsBoard, std::optional<Reward>> {
public:
    [[nodiscard]] static MapTasksAwardList* create(engine::Size size) {
        return engine::make<MapTasksAwardList>(size);
    }
    bool init(engine::Size size);
    /// None show as one empty cell.
    void setData(const std::vector<Reward>& rewards);

private:
    void explain(const std::optional<Reward>& reward);
};
