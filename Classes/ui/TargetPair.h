#pragma once

#include "Classes/ui/MyWidgetLayer.h"

#include <string>

class ImageData;
class Reward;

/// One thing that a task asks for, in a line as wide as it needs: a text, an icon and the progress.
class TargetPair : public MyWidgetLayer {
public:
    static constexpr int kNoCount = -1;
    static constexpr int kNoTask = -1;

    /// The text may be "before@after": then "after", with "$0" for the wanted count as a level, stands in
    /// place of the progress. Without a picture there is neither icon nor progress. The wanted count is that
    /// of `target` when there is one, else `count`.
    [[nodiscard]] static TargetPair* create(const ImageData* image, const std::string& text, int count,
                                            const Reward* target = nullptr, int taskId = kNoTask);
    bool init();
    void setData(const ImageData* image, const std::string& text, int count, const Reward* target = nullptr,
                 int taskId = kNoTask);

private:
    /// Puts the node, which may be null, into a widget that then follows what is there; returns its width.
    float append(const char* name, engine::Node* node, float x);
};
