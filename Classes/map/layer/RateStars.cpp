/*
 * Draws three empty places and lays a star over the first `stars` of them; zero leaves all empty,
 * and more than three fill no further place.
 */
#include "Classes/map/layer/RateStars.h"

#include "assets/catalogue.h"

bool RateStars::init() {
    setRootLayout("rate_stars");
    setData(0);
    return true;
}

void RateStars::setData(int stars) {
    constexpr int kPlaces = 3;
    for (int i = 0; i < kPlaces; ++i) {
        const std::string place = "star" + std::to_string(i);
        // Clears the place, so that repeated calls do not pile up pictures.
        widget(place)->removeAllChildren();
        addPicture(place, image_ui_start_enemy_board);
        if (i < stars) addPicture(place, image_ui_start_enemy);
    }
}
