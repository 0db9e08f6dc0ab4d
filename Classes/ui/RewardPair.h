#pragma once

#include "Classes/ui/MyWidgetLayer.h"

#include <string>

class ImageData;
class ItemIcon;
class MyLabel;

/// An icon and how many of it: "+5", with `multiply` "x5", and a loss as "-5".
class RewardPair : public MyWidgetLayer {
public:
    /// `type` is the item's id, for the badge of a piece; the picture may be null.
    [[nodiscard]] static RewardPair* create(int type, const ImageData* image, const std::string& count,
                                            bool multiply, bool bitmapFont);
    [[nodiscard]] static RewardPair* create(int type, const ImageData* image, int count, bool multiply,
                                            bool bitmapFont);
    /// Empty until `setData`.
    bool init(bool bitmapFont = false);

    void setData(int type, const ImageData* image, const std::string& count, bool multiply);
    void setData(int type, const ImageData* image, int count, bool multiply);
    /// With the same icon and sign.
    void setData(int count) { showCount(std::to_string(count)); }

private:
    void showCount(const std::string& count);

    ItemIcon* m_icon = nullptr;
    MyLabel* m_count = nullptr;
    bool m_multiply = false;
};
