#pragma once

#include "Classes/data/DataManager.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/ui/WidgetJsonStorage.h"
#include "Classes/utils/CCLocalizedString.h"
#include "tests/skeleton/PackageStage.h"

#include <gmock/gmock.h>

/// A stage with the package's layouts and English texts, for widgets that need no server.
class PanelTest : public testing::Test {
protected:
    using Texts = std::vector<std::string>;

    PanelTest() {
        WidgetJsonStorage::shareLayoutStorage()->loadWidgetJson();
        CCLocalizedString::Instance()->init("en");
        DataManager::SharedManager().reset();
    }
    ~PanelTest() override { DataManager::SharedManager().reset(); }

    template <class T>
    T* show(T* node) {
        stage.scene()->addChild(node);
        return node;
    }
    /// An empty box in the scene's lower left corner.
    engine::Node* showBox(engine::Size size) {
        auto* box = show(engine::make<engine::Node>());
        box->setContentSize(size);
        return box;
    }

    /// The visible nodes of a kind, from this one on down.
    template <class T>
    static std::vector<T*> seen(engine::Node* node) {
        if (!node->isVisible()) return {};
        if (auto* found = dynamic_cast<T*>(node)) return {found};
        std::vector<T*> all;
        for (const engine::Ref<engine::Node>& child : node->getChildren()) {
            for (T* found : seen<T>(child))
                all.push_back(found);
        }
        return all;
    }
    template <class Label = MyLabel>
    static Texts textsOf(engine::Node* node) {
        Texts texts;
        for (const Label* label : seen<Label>(node))
            texts.push_back(label->getString());
        return texts;
    }

    PackageStage stage;
};
