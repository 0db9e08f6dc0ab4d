#pragma once

#include "Classes/utils/loadres/ResourceUnit.h"

class ResourceData;

/// A sound effect that is ready to be played.
class SoundResourceUnit : public ResourceUnit {
public:
    SoundResourceUnit() : ResourceUnit(517) {}
    /// False without a sound.
    bool init(const ResourceData* sound) { return (m_sound = sound) != nullptr; }

    [[nodiscard]] std::string uniqName() const override;

protected:
    void read() override;
    void letGo() override;

private:
    const ResourceData* m_sound = nullptr;
};
