#pragma once

#include "engine/draw/Recorder.h"
#include "engine/draw/Texture.h"
#include "engine/sprites/SpriteFrameCache.h"
#include "engine/testing/TestStage.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonReader.h"

#include <fstream>
#include <gtest/gtest.h>

/// A stage with small figures: write their bones and animations as in a skeleton file. Their pictures "red"
/// and "blue" are 20 x 10 and lie in one atlas, "green" lies in another.
class FigureStage : public testing::Test {
protected:
    FigureStage() {
        addAtlas("first", R"(<key>red</key>)" + frame(0) + "<key>blue</key>" + frame(20));
        addAtlas("second", "<key>green</key>" + frame(0));
    }

    /// Null when the file is refused.
    const SkeletonData* read(const std::string& file) {
        std::ofstream(stage.package() / "figure.spine") << file;
        return m_files.emplace_back(SkeletonReader::load("figure.spine")).get();
    }
    const SkeletonData* read(const std::string& bones, const std::string& animations,
                             const std::string& more = R"("draw_order": [])") {
        return read("{" + more + R"(, "bones": [{"name": "root", "p_id": -1}, )" + bones + R"(], "anim": [)" +
                    animations + "]}");
    }
    /// On the stage, with all its bones.
    Skeleton* add(const SkeletonData* data, bool flipX = false) {
        auto* skeleton = new Skeleton(data, flipX);
        skeleton->setOwnDraw();
        skeleton->activeAllBones(true);
        stage.scene()->addChild(skeleton);
        return skeleton;
    }
    /// Of the last frame, in order.
    std::vector<engine::Recorder::Call> drawn() {
        stage.step(0);
        return stage.recorder().getCalls();
    }

private:
    static std::string frame(int x) {
        return "<dict><key>x</key><integer>" + std::to_string(x) +
               "</integer><key>y</key><integer>0</integer><key>w</key><integer>20</integer><key>h</key>"
               "<integer>10</integer></dict>";
    }
    void addAtlas(const std::string& name, const std::string& frames) const {
        engine::Image{64, 16, std::vector<std::uint8_t>(64 * 16 * 4, 255)}.writePng(stage.package() /
                                                                                    (name + ".png"));
        std::ofstream(stage.package() / (name + ".plist"))
            << "<plist><dict><key>texture</key><string>" << name << ".png</string><key>frames</key><dict>"
            << frames << "</dict></dict></plist>";
        engine::SpriteFrameCache::shared().add(name + ".plist");
    }

    std::vector<std::unique_ptr<SkeletonData>> m_files;

protected:
    engine::TestStage stage;  // goes first, with the skeletons
};
