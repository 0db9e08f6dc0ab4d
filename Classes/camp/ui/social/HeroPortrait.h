#pragma once

#include "engine/stage/Node.h"

class ClassType;
class HeroAvatarUI;

/// A hero's living head in its frame, as large as that.
class HeroPortrait : public engine::Node {
public:
    enum Format { kLarge, kSmall };

    HeroPortrait();
    ~HeroPortrait() override;
    /// Without a hero the frame stays empty.
    bool init(const ClassType* hero, int face, Format format);

    void setFace(int face);
    void update(float seconds) override;

private:
    engine::Ref<HeroAvatarUI> m_avatar;
};
