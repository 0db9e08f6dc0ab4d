#include "Classes/map/MapHelper.h"

std::string getFileNameFromPath(const std::string& path) {
    return path.substr(path.find_last_of("/\\") + 1);
}
