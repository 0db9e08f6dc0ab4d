#pragma once

#include "Classes/war/UnitInfo.h"

/// The wall behind an army, in column 7. Row: [wall class id, life].
class WallInfo : public UnitInfo {
public:
    static std::shared_ptr<WallInfo> create(int life);
    static std::shared_ptr<WallInfo> create(const std::vector<int>& row, int version);

    [[nodiscard]] std::vector<int> getData() const override;
    int initiate(const std::vector<int>& row, int version) override;

    [[nodiscard]] int getLife() const { return m_life; }

private:
    int m_life = 0;
};
