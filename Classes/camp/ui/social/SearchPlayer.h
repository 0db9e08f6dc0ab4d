#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class MyTextField;

/// The box into which the name of a player is typed.
class SearchPlayer : public MyWidgetLayer {
public:
    bool init(engine::Size size);
    [[nodiscard]] const std::string& getPlayerName() const;

private:
    MyTextField* m_field = nullptr;
};
