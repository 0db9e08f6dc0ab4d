/*
 * Returns two folders that are fixed when this is compiled.
 */
#include "engine/testing/Folders.h"

namespace engine {

std::string sourceFolder() {
    return SOURCE_FOLDER;
}

std::string buildFolder() {
    return BUILD_FOLDER;
}

}  // namespace engine
