/*
 * Lays out the speech box: its background, the text, an optional hint and the picture of whoever
 * speaks. `init` builds the fixed parts and must come before `show`, which swaps the speaker, sets
 * the text and then places it by its measured width. An avatar is made when its role first speaks
 * and kept in a map, so later lines of that role use it again.
 */
#include "guidance/SpeechBox.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/NineSlice.h"
#include "engine/sprites/Sprite.h"
#include "engine/stage/Director.h"
#include "guidance/CustomHeroAvatar.h"

#include <algorithm>

namespace {

constexpr engine::Size kBoxSize{800, 240};
constexpr float kBoxBottom = 10;
constexpr float kBoxTop = kBoxBottom + kBoxSize.height;
const engine::Rect kBoxInsets{140, 125, 1, 1};
/// From the middle of the box.
constexpr engine::Point kHintPlace{kBoxSize.width / 2 - 100, 45 - kBoxSize.height / 2};

constexpr float kFontSize = 30;
constexpr float kTextWidth = 470;
constexpr float kTextTop = kBoxTop - 50;
constexpr float kTextBottom = kBoxBottom + 20;
/// What the text leaves free at the portrait's end of the box.
constexpr float kPortraitRoom = 250;
/// From the middle of the box to that of a portrait.
constexpr float kPortraitOffset = 250;
constexpr engine::Point kLadyPlace{100, 590};

// Counts up from 9, so the box (10) covers the lady where they overlap, the text (11) lies on the
// box, and framed portraits (12) stand in front of both.
enum Depth { kLadyZ = 9, kBoxZ, kTextZ, kPortraitZ };

}  // namespace

std::vector<SpeakItem> SpeechBox::readLines(const std::string& prefix, std::span<const char* const> roles) {
    std::vector<SpeakItem> lines;
    while (true) {
        // Numbers begin at 1: after two lines have been found, the next keys tried hold "_3_".
        const std::string start = prefix + "_" + std::to_string(lines.size() + 1) + "_";
        const auto speaker = std::ranges::find_if(roles, [&](const char* role) {
            return CCLocalizedString::Instance()->hasLocalString(start + role);
        });
        if (speaker == roles.end()) return lines;
        lines.push_back({*speaker, LOC_STR(start + *speaker)});
    }
}

bool SpeechBox::init(bool withHint) {
    m_box = UIHelper::createNineSlice(image_mission_show, kBoxInsets);
    m_box->setContentSize(kBoxSize);
    // The middle comes to a height of 250 - 120 = 130, so the box reaches from 10 to 250.
    m_box->setPosition({engine::Director::shared().getWindowSize().width / 2, kBoxTop - kBoxSize.height / 2});
    addChild(m_box, kBoxZ);

    if (withHint) {
        engine::Sprite* hint = ResourceDataHelper::createSpirte(image_tutorial_next_tip);
        hint->setPosition(getMiddle() + kHintPlace);
        addChild(hint, kBoxZ);
    }

    m_label = MyLabel::create("", kFontSize, false, kTextWidth);
    // Leaves 200 - 30 = 170 for the height of the text.
    m_label->setMaxHeight(kTextTop - kTextBottom);
    // Held by its top left corner, the text grows downwards from kTextTop, and
    // `adjustContentPosition` can set its left edge directly.
    m_label->setAnchorPoint({0, 1});
    addChild(m_label, kTextZ);
    setVisible(false);
    return true;
}

void SpeechBox::show(const SpeakItem& line) {
    // Must come before `setVisible(true)`, because it hides the whole box along with the avatars.
    hideAllSpeakers();
    setVisible(true);
    addSpeaker(line.role);
    m_label->setString(line.text);
    adjustContentPosition(line.role);
}

void SpeechBox::hideAllSpeakers() {
    setVisible(false);
    for (const auto& [role, avatar] : m_speakers)
        avatar->setVisible(false);
}

void SpeechBox::addSpeaker(const std::string& role) {
    // A new role gets a null entry, and the reference lets the avatar made below go straight into
    // the map.
    CustomHeroAvatar*& avatar = m_speakers[role];
    if (!avatar) {
        avatar = CustomHeroAvatar::create(role, &image_tutorial_hero_frame, &image_tutorial_hero_frame_clip);
        if (role == CustomHeroAvatar::kLady) {
            avatar->setPosition(kLadyPlace);
        } else if (role == CustomHeroAvatar::kWitch) {
            avatar->setPosition({getMiddle().x + kPortraitOffset, kBoxTop - 10});
        } else {
            avatar->setPosition({getMiddle().x - kPortraitOffset, kBoxTop - 20});
        }
        addChild(avatar, role == CustomHeroAvatar::kLady ? kLadyZ : kPortraitZ);
    }
    avatar->setVisible(true);
    avatar->refreshState();
}

void SpeechBox::adjustContentPosition(const std::string& role) {
    const float width = m_label->getRealSize().width;
    // Offsets count from the middle of the box. Beside a portrait on the left the text starts at
    // 250 - 400 = -150. For the witch, on the right, it ends at 400 - 250 = 150, so a width of 300
    // also starts at -150. Without a framed portrait it is centred.
    float left = kPortraitRoom - kBoxSize.width / 2;
    if (role == CustomHeroAvatar::kLady || role == CustomHeroAvatar::kNobody) left = -width / 2;
    if (role == CustomHeroAvatar::kWitch) left = kBoxSize.width / 2 - kPortraitRoom - width;
    m_label->setPosition({getMiddle().x + left, kTextTop});
}
