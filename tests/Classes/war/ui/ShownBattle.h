/*
 * Puts a battlefield on the running scene and lets tests and benchmarks fill it with armies and
 * start the fight. Armies are rows of numbers, beginning with class id and count, followed by
 * column and row for units on the grid; hero() and fill() build such rows and begin() hands them
 * to both sides. A running scene must exist before construction, and begin() has to come before
 * the fight is looked at.
 */
#pragma once

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/UnitConfig.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/ui/BattleRenderLayer.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/WarBackGround.h"
#include "Classes/war/ui/WarHelper.h"
#include "engine/sprites/SpriteFrameCache.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"

/// A battlefield on the running scene, without a controller; for tests and benchmarks.
class ShownBattle {
public:
    using Rows = std::vector<std::vector<int>>;

    ShownBattle() : layer(BattleRenderLayer::create()), army(RenderArmy::create(nullptr)) {
        for (const char* atlas :
             {"war_effect", "war_effect2", "war_effect_sprite", "war_effect_rams", "war_unit_rams"})
            engine::SpriteFrameCache::shared().add(std::string("image/") + atlas + ".plist");
        layer->setWarBackGround(WarBackGround::create(nullptr));
        layer->getWarBackGround()->setImageData("forest", false);
        layer->setRenderArmy(army);
        engine::Director::shared().getRunningScene()->addChild(layer, 1000);
    }
    // The Ref keeps the layer alive until it has been taken off the scene.
    ~ShownBattle() { layer->removeFromParent(); }

    /// The row of a hero with these spells and three potions of each kind.
    static std::vector<int> hero(const ClassType& type, int column, int row, const std::vector<int>& spells) {
        // The -1 entries divide the parts. Spells 5 and 7 at column 2, row 1 give id, 9, 2, 1, -1,
        // 5, 0, 7, 0, -1, 3, 3, -1.
        std::vector<int> data{type.id, 9, column, row, -1};
        for (const int spell : spells)
            data.insert(data.end(), {spell, 0});
        data.insert(data.end(), {-1, 3, 3, -1});
        return data;
    }

    /// Fills the free cells of the first columns with these classes in turn, as far as they fit.
    static Rows fill(Rows rows, const std::vector<ClassType*>& classes, int columns) {
        bool taken[WarHelper::kGridColums][WarHelper::kGridRows] = {};
        // Claims the footprint of a unit, which reaches from its cell to lower columns and higher
        // rows: a 2 by 2 unit at column 5, row 1 covers 5,1, 4,1, 5,2 and 4,2. The validity check
        // comes first because it keeps the indices inside the array.
        const auto take = [&](int classId, int column, int row) {
            const UnitConfig& size =
                *BattleConfigs::sharedConfigs()->getUnitConfig(ClassType::Get(classId)->toUnitType());
            if (!WarHelper::isGridValid(column, row, size.width, size.height)) return false;
            // The first pass only looks and the second marks, so a unit that does not fit leaves
            // no cells taken.
            for (const bool marks : {false, true}) {
                for (int cell = 0; cell < size.width * size.height; ++cell) {
                    bool& isTaken = taken[column - cell % size.width][row + cell / size.width];
                    if (isTaken) return false;
                    isTaken = marks;
                }
            }
            return true;
        };
        // The given rows are kept even if their footprint cannot be claimed, and each needs at
        // least four entries.
        for (const auto& row : rows)
            take(row[0], row[2], row[3]);
        std::size_t next = 0;
        for (int column = columns - 1; column >= 0; --column) {
            for (int row = 0; row < WarHelper::kGridRows; ++row) {
                const int id = classes[next % classes.size()]->id;
                // The turn passes on only after a unit was placed; a class too large for this cell
                // is tried again at the next one. The list of classes must not be empty, as its
                // size is the divisor.
                if (!take(id, column, row)) continue;
                rows.push_back({id, 3, column, row});
                ++next;
            }
        }
        return rows;
    }

    /// Each side gets a wall; the left hero casts by himself.
    void begin(Rows left, Rows right) {
        army->preapreSetLayout();
        // A fixed seed, set before the armies are made, lets the same rows meet under the same
        // chances.
        battle().getRandom().SetRandomSeed(7);
        battle().setBgSkin("forest");
        for (const bool isLeft : {true, false}) {
            Rows& rows = isLeft ? left : right;
            rows.push_back({ClassType::wall_none.id, 1500});
            ArmyInfo info;
            info.initiate(rows, 2);
            WarHelper::createArmy(info, isLeft);
        }
        army->startFight();
        // Without a hero in the left rows there is nobody to set this for.
        if (Hero* own = battle().getLogicLeftHero()) own->setSpellHosing(true);
    }

    [[nodiscard]] BattleManager& battle() const { return *army->getBattleManager(); }

    const engine::Ref<BattleRenderLayer> layer;
    RenderArmy* const army;
};
