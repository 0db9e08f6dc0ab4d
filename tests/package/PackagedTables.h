#pragma once

#include "Classes/configs/ConfigsManager.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/testing/Folders.h"
#include "engine/testing/TestFolder.h"

#include <gtest/gtest.h>

/// The game's tables as a first start finds them in the sample package. A line in the log fails the test.
class PackagedTables : public testing::Test {
protected:
    PackagedTables() {
        engine::Files::setPackagePath(engine::buildFolder() + "/package");
        engine::Log::setSink([](const std::string& line) {
            if (!line.starts_with("[ObjectCounter] Objects count")) ADD_FAILURE() << line;
        });
        Singleton<ConfigsManager>::sharedInstance().loadConfig();
    }
    ~PackagedTables() override { engine::Log::setSink(nullptr); }

    const engine::TestFolder m_folder;
};
