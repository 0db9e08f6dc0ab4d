#pragma once

#include "Classes/configs/ConfigsManager.h"
#include "Classes/utils/MyTeaDecoder.h"
#include "engine/testing/Folders.h"
#include "engine/testing/TestStage.h"
#include "skeleton/SkeletonFactory.h"

/// A stage on which the sample package's tables and skeletons are there. Its pictures are not loaded.
///
/// The skeletons are read once for all tests, so only by way of here: a first use on a bare stage would find
/// no files.
class PackageStage : public engine::TestStage {
public:
    explicit PackageStage(float width = 960, float height = 640)
        : TestStage(width, height), skeletons(usePackage()) {}

    SkeletonFactory& skeletons;

private:
    static SkeletonFactory& usePackage() {
        engine::Files::setPackagePath(engine::buildFolder() + "/package");
        engine::Files::setDecoder(&MyTeaDecoder::_instance);
        Singleton<ConfigsManager>::sharedInstance().loadConfig();
        return *SkeletonFactory::sharedManager();
    }
};
