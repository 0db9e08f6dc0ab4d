#pragma once

#include "Classes/utils/loadres/ResourceUnit.h"

/// All skeletons. They are read once and stay until the program ends.
class SpineResourceUnit : public ResourceUnit {
public:
    bool init();

    [[nodiscard]] std::string uniqName() const override { return "spine"; }

protected:
    void read() override;
    void letGo() override {}
};
