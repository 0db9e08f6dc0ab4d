/*
 * Shows a score by laying a mark over each of three holes once and then only switching the marks'
 * visibility.
 */
#include "Classes/ui/PumkinScore.h"

#include "assets/catalogue.h"
#include "engine/sprites/Sprite.h"

namespace {

struct Place {
    const char* widget;
    const ImageData* hole;
    const ImageData* mark;
};

// `init` reads one entry for each of `m_marks`, so this table must not be shorter.
constexpr Place kPlaces[] = {
    {"hole1", &image_starPlacement_litle, &image_ui_enemylevelboard},
    {"hole2", &image_starPlacement_big, &image_star},
    {"hole3", &image_starPlacement_litle, &image_ui_enemylevelboard},
};

}  // namespace

bool PumkinScore::init(int score) {
    setRootLayout("pumpkinScore");
    for (std::size_t i = 0; i < m_marks.size(); ++i) {
        addPicture(kPlaces[i].widget, *kPlaces[i].hole);
        m_marks[i] = addPicture(kPlaces[i].widget, *kPlaces[i].mark);
    }
    setScore(score);
    return true;
}

void PumkinScore::setScore(int score) {
    // A score of 2 shows the first two marks; 0 or less shows none, and 3 or more shows all.
    for (std::size_t i = 0; i < m_marks.size(); ++i)
        m_marks[i]->setVisible(static_cast<int>(i) < score);
}
