/*
 * Draws a block for each figure and animation and saves each full sheet as a numbered PNG in
 * m_folder. listFigures sets the order, makeBlock poses a figure at three moments, and
 * applicationDidFinishLaunching does all the work within the launch. Blocks run from left to right
 * and from top to bottom, with y growing upwards. The configs and atlases are loaded before the
 * figures are listed and made.
 */
#include "desktop/ContactSheets.h"

#include "assets/ImageData.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigsManager.h"
#include "Classes/utils/MyTeaDecoder.h"
#include "engine/data/Files.h"
#include "engine/draw/GlRenderer.h"
#include "engine/sprites/SpriteFrameCache.h"
#include "engine/stage/Director.h"
#include "engine/text/Label.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"
#include "skeleton/UnitSkeletonFactory.h"

#include <algorithm>
#include <filesystem>
#include <functional>
#include <set>

namespace {

// Fractions of an animation's duration; makeBlock counts on three of them, one for each cell.
constexpr float kMoments[] = {0.15F, 0.5F, 1};
constexpr float kCell = 78;  // a square for each moment
// Three cells take 234 of it. Eight blocks fill the sheet's width of 1920.
constexpr float kBlockWidth = 240;
constexpr float kBlockHeight = 91;  // with a line of text below

/// Shows nothing outside its size.
class Cell : public engine::Node {
    void visit(engine::Renderer& renderer) override {
        // The clip is given in world coordinates, so the cell's rectangle goes through its
        // transform first. It must be popped after the children, or it would cut off the nodes
        // drawn next.
        renderer.pushClip(nodeToWorld().apply(engine::Rect({}, getContentSize())));
        Node::visit(renderer);
        renderer.popClip();
    }
};

// Makes a new skeleton at each call, because the three poses of a block are in the sheet at the
// same time.
struct Figure {
    std::string name;
    std::function<Skeleton*()> make;
};

std::vector<Figure> listFigures() {
    const SkeletonFactory& factory = *SkeletonFactory::sharedManager();
    const UnitSkeletonFactory& dresser = *UnitSkeletonFactory::sharedManager();
    std::vector<Figure> figures;
    // Data already shown by a class, which the second loop leaves out when it meets it again as a
    // file. Classes are not checked against each other, so two that share a skeleton both appear.
    std::set<const SkeletonData*> seen;
    for (ClassType* type : *ClassType::s_enums) {
        const SkeletonData* data = type->isUnit() ? factory.getSkeletonData(type->toUnitType()) : nullptr;
        if (!data) continue;
        seen.insert(data);
        // The captured references name the shared factories and not locals, so the function stays
        // usable after this one returns.
        figures.push_back({type->name, [=, &factory, &dresser] {
                               return type->isHero() ? dresser.createHeroSkeleton(type, false, nullptr)
                                                     : factory.createSkeletonByType(type, false, nullptr);
                           }});
    }
    std::vector<ResourceData*> files;
    ResourceData::GetResourceDataByType(files, ResourceData::kSpine);
    for (const ResourceData* file : files) {
        const SkeletonData* data = factory.getSkeletonData(*file);
        if (!data || seen.contains(data)) continue;
        figures.push_back(
            {file->name, [=, &factory] { return factory.createSkeleton(*file, false, true, true); }});
    }
    return figures;
}

void loadAtlases() {
    // Many images share one parent; the set makes each atlas load once. One without a plist is
    // passed over.
    std::set<const ImageData*> atlases;
    for (const ResourceData* entry : ResourceData::resources()) {
        const auto* image = dynamic_cast<const ImageData*>(entry);
        if (image && image->parent) atlases.insert(image->parent);
    }
    for (const ImageData* atlas : atlases) {
        if (const auto* list = ResourceData::GetResourceDataByNameAndType(atlas->name.c_str(), "plist")) {
            engine::SpriteFrameCache::shared().add(list->loadPath);
        }
    }
}

engine::Node* makeBlock(const Figure& figure, const std::string& animation) {
    auto* block = engine::make<engine::Node>();
    for (int i = 0; i < 3; ++i) {
        Skeleton* skeleton = figure.make();
        const SkeletonData& data = skeleton->getData();
        const auto size = static_cast<float>(std::max({data.width, data.height, 1}));
        // Shrinks a figure whose larger side exceeds 46.8, but enlarges none: a side of 200 gives
        // 0.234, one of 30 stays at 1. The 1 in the maximum above keeps a size of zero from
        // dividing by zero.
        skeleton->setScale(std::min(kCell * 0.6F / size, 1.0F));
        skeleton->setPosition({kCell * 0.5F, kCell * 0.3F});
        AnimationPlayer* player = skeleton->createAnimationPlayer(animation, false);
        player->reset(false);
        player->play();
        // A single step from the start reaches the moment: a duration of 2 gives 0.3, 1 and 2.
        player->update(player->getDuration() * kMoments[i]);
        auto* cell = engine::make<Cell>();
        cell->setContentSize({kCell, kCell});
        cell->setPosition({kCell * static_cast<float>(i), kBlockHeight - kCell});
        cell->addChild(skeleton);
        block->addChild(cell);
    }
    auto* label = engine::make<engine::Label>(figure.name + " " + animation, "Arial", 10);
    label->setAnchorPoint({0, 0});
    block->addChild(label);
    return block;
}

}  // namespace

bool ContactSheets::applicationDidFinishLaunching() {
    std::error_code failed;
    std::filesystem::create_directories(m_folder, failed);
    engine::Director& director = engine::Director::shared();
    director.end();  // nothing follows
    engine::Files::setDecoder(&MyTeaDecoder::_instance);
    Singleton<ConfigsManager>::sharedInstance().loadConfig();
    loadAtlases();

    // The cast to a reference throws std::bad_cast when the director has another kind of renderer.
    auto& renderer = dynamic_cast<engine::GlRenderer&>(*director.getRenderer());
    renderer.setDrawsScreen(true);
    renderer.setClearColor({112, 128, 104, 255});
    engine::Ref<engine::Node> sheet;
    int sheets = 0;
    const auto save = [&] {
        const engine::Size size{kWidth, kHeight};
        renderer.beginFrame(size, size);
        sheet->visit(renderer);
        renderer.endFrame();
        // Lets go of the finished sheet before the next one is begun, so that the nodes do not
        // pile up over the run. The pixels are read afterwards from what is already drawn.
        sheet = nullptr;
        engine::AutoreleaseScope::drain();
        return renderer.readPixels().writePng(m_folder + "/" + std::to_string(++sheets) + ".png");
    };
    float x = 0;
    float y = kHeight;
    for (const Figure& figure : listFigures()) {
        for (const auto& [animation, data] : figure.make()->getData().animations) {
            // Made only when a block needs it, so a last sheet that is exactly full leaves no
            // empty one behind.
            if (!sheet) sheet = engine::make<engine::Node>();
            engine::Node* block = makeBlock(figure, animation);
            block->setPosition({x, y - kBlockHeight});
            sheet->addChild(block);
            x += kBlockWidth;
            if (x + kBlockWidth <= kWidth) continue;
            x = 0;
            y -= kBlockHeight;
            // Goes on while another row fits: after 13 rows y is 97 and a row of 91 still fits,
            // after 14 it is 6 and the sheet is saved.
            if (y >= kBlockHeight) continue;
            y = kHeight;
            if (!save()) return false;
        }
    }
    // Saves a sheet that was begun but not filled; null means that nothing is left over.
    return !sheet || save();
}
