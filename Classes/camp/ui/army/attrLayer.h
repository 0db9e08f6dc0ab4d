#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class ClassType;

/// What the player's soldiers of one class can do, at their present level.
class attrLayer : public MyWidgetLayer {
public:
    bool init();
    void setData(ClassType* type);

private:
    void showLine(const std::string& name, const ImageData& icon, const std::string& captionKey,
                  const std::string& value);
};
