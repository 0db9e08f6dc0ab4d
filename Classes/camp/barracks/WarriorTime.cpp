/*
 * Shows the time left until a fixed moment on the server's clock. setTotalTime turns a duration
 * into that moment, and each frame subtracts the current server time from it, so skipped frames
 * add no error.
 */
#include "Classes/camp/barracks/WarriorTime.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/MyNumber.h"
#include "net/GameNet.h"

#include <algorithm>

namespace {

constexpr float kFontSize = 24;

// Runs in each frame, so the text is set only when it differs.
void show(MyNumber* number, std::int64_t value) {
    if (const std::string text = std::to_string(value); text != number->getString()) number->setString(text);
}

}  // namespace

bool WarriorTime::init() {
    setRootLayout("warrior_time");
    setBackground("warrior_time", image_campbuilding_back);
    m_hours = addPart("h");
    m_minutes = addPart("m");
    m_seconds = addPart("s");
    // Hides the timer until a duration is given. It calls update, so the three numbers must exist
    // by now.
    setTotalTime(0);
    scheduleUpdate();
    return true;
}

MyNumber* WarriorTime::addPart(const std::string& letter) {
    const std::string name = "warrior_time_" + letter;
    addNumber(name + "pic", kFontSize, Align::Left)->setString(letter);
    MyNumber* number = MyNumber::create("", kFontSize, &FontNumType::red0);
    number->setAnchorPoint(toAnchor(Align::Right));
    number->setMaxWidth(widget(name)->getWidth());
    return put(name, number, Align::Right);
}

void WarriorTime::setTotalTime(std::int64_t seconds) {
    // An end of 0 means no countdown; getTotalTime then clamps the difference to 0.
    m_end = seconds > 0 ? GameNet::instance().serverTime() + seconds : 0;
    update(0);
}

std::int64_t WarriorTime::getTotalTime() const {
    return std::max<std::int64_t>(m_end - GameNet::instance().serverTime(), 0);
}

void WarriorTime::update(float /*seconds*/) {
    const std::int64_t left = getTotalTime();
    setVisible(left > 0);
    show(m_hours, left / 3600);
    // 3725 seconds show as 1, 2 and 5. Hours do not wrap at a day: 90000 seconds show 25.
    show(m_minutes, left / 60 % 60);
    show(m_seconds, left % 60);
}
