#pragma once

#include "Classes/ui/MyWidgetLayer.h"

struct stMaterial;
struct WorkshopPiece;

/// One place of the workshop: empty, or with a piece of equipment or so many of a material. It takes no
/// touches.
class ItemStand : public MyWidgetLayer {
public:
    /// With a frame, for lists and the piece that is worked on.
    static constexpr char kLarge[] = "stand_baord";
    /// For what goes in or comes out.
    static constexpr char kSmall[] = "material_board";

    /// A stand in the widget that is a button too.
    static ItemStand* addTo(engine::Node* widget, const char* layout, Handler tapped);
    bool init(const char* layout = kLarge);

    void setData(const WorkshopPiece& piece);
    void setData(const stMaterial& material);
    /// An item with any text below it; returns the label, or null for no text.
    MyLabel* show(int itemId, const std::string& count = {});
    void setSelected(bool selected) { m_highlight->setVisible(selected); }
    /// Lays a picture over what it shows, until it shows something else.
    void addMark(const ImageData& image, Align align);

private:
    engine::Node* m_highlight = nullptr;
};
