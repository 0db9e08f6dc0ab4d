#pragma once

#include "Classes/utils/loadres/ResourceUnit.h"
#include "Classes/utils/loadres/TmxObjInfo.h"

#include <string>
#include <vector>

namespace engine {
class MapFile;
}

/// A map that the player explores. Its skin goes to `MapPvEData` as soon as it is loaded.
class TmxResourceUnit : public ResourceUnit {
public:
    TmxResourceUnit();
    ~TmxResourceUnit() override;
    /// `map` is the path of its file.
    bool init(const std::string& map);

    /// The unit that has loaded this map; null when none has, or the file is missing or broken.
    [[nodiscard]] static TmxResourceUnit* find(const std::string& map);

    [[nodiscard]] std::string uniqName() const override { return m_map; }
    /// Null until it is loaded.
    [[nodiscard]] engine::MapFile* getMapFile() const { return m_file; }
    /// Those that are something to meet or to see.
    [[nodiscard]] const std::vector<TmxObjInfo>& getObjects() const { return m_objects; }

protected:
    void read() override;
    void takeOver() override;
    void letGo() override;

private:
    void forgetName();

    std::string m_map;
    engine::Ref<engine::MapFile> m_file;
    std::vector<TmxObjInfo> m_objects;
};
