#pragma once

#include "Classes/ui/slots/MyItemUIGroup.h"
#include "engine/input/InputQueue.h"
#include "engine/stage/Director.h"
#include "tests/Classes/camp/CampTest.h"

/// The game, with a finger for the grid of the page of items that is open.
class ItemPageTest : public CampTest {
protected:
    /// The first node of that class that can be seen; null for none.
    template <class Wanted>
    static Wanted* findShown(engine::Node* node = UIHelper::getScene()) {
        if (!node->isVisible()) return nullptr;
        if (auto* wanted = dynamic_cast<Wanted*>(node)) return wanted;
        for (const engine::Ref<engine::Node>& child : node->getChildren()) {
            if (Wanted* wanted = findShown<Wanted>(child.get())) return wanted;
        }
        return nullptr;
    }

    static MyItemUIGroup& grid() {
        auto* shown = findShown<MyItemUIGroup>();
        if (!shown) throw std::runtime_error("no grid of items is shown");
        return *shown;
    }

    void tapSlot(int index) {
        const MyItemUI* slot = grid().slotAt(index);
        ASSERT_TRUE(slot) << "slot " << index << " is not in view";
        driver().tap(slot->convertToWorldSpace({48, 48}));
    }

    void tapItem(int id) {
        const BattleItems& items = grid().getItems();
        const auto item = std::ranges::find(items, id, &BattleItem::getID);
        ASSERT_NE(item, items.end()) << "the grid lacks " << id;
        tapSlot(static_cast<int>(item - items.begin()));
    }

    /// The second tap comes two frames after the first.
    void tapTwice(const std::string& target) {
        const engine::Point place = driver().locate(target);
        engine::InputQueue& input = engine::Director::shared().getInput();
        input.fingerDown(0, place);
        driver().frames();
        input.fingerUp(0, place);
        driver().frames(2);
        driver().tap(place);
    }

    /// Follows the tutorial until the server has refused that command once, and then to the checkpoint.
    void followThroughRefusal(int command, int checkpoint) {
        refuse(command);
        for (int gestures = 0; gestures < 20 && sent(command).empty(); ++gestures)
            play("follow");
        mendServer();
        play("picture repeated; follow " + std::to_string(checkpoint));
        EXPECT_EQ(sent(command).size(), 2U);
    }
};
