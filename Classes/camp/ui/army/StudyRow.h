#pragma once

#include "Classes/configs/Price.h"
#include "Classes/ui/MyWidgetLayer.h"

#include <cstdint>

class LevelUI;
class RewardPair;

/// A technology in a list, of which one at a time is studied: what it gives, and the way to its next level.
/// The rows of the town center and of the laboratory say what their technology is and send its requests.
///
/// It follows the player's data and the server's clock by itself.
class StudyRow : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "technology_item";
    static constexpr float kPitch = 1.06f;

    bool init();
    void refresh() override;

    [[nodiscard]] RectTextButton* getStudyBtn() const { return m_study; }
    [[nodiscard]] RectTextButton* getBoostBtn() const { return m_boost; }

    void update(float seconds) override;

protected:
    enum class Next { Open, NeedsLevel, None };
    /// Where the player stands with the technology.
    struct Standing {
        std::string icon{};
        std::string nameKey{};
        int shownLevel = 0;
        Next next = Next::None;
        int neededLevel = 0;  ///< the player's, counted from 0
        Price price{};
    };
    /// The one that runs, of whichever row.
    struct Study {
        std::int64_t end = 0;  ///< 0 when none does
        std::string nameKey{};
    };

    [[nodiscard]] virtual Standing getStanding() const = 0;
    [[nodiscard]] virtual Study getRunningStudy() const = 0;
    /// Calls `showDescription`.
    virtual void setDesc(const Standing& standing) = 0;
    /// Rich text: what the next level adds.
    [[nodiscard]] virtual std::string getGain() const = 0;
    [[nodiscard]] virtual bool isBoostFree() const { return false; }
    virtual void studyNetRequest(int payKind, void* count) = 0;
    virtual void boostNetRequest(int payKind, void* count) = 0;

    /// `suffix` follows the last line.
    void showDescription(const std::string& text, engine::Node* suffix = nullptr);

private:
    void updateTime(std::int64_t end);
    void studyBtnCallback();
    void study();
    void boost();
    void boostAndstudy(int payKind, void* count);

    LevelUI* m_level = nullptr;
    MyLabel* m_name = nullptr;
    MyLabel* m_tips = nullptr;
    MyLabel* m_time = nullptr;
    RewardPair* m_rubies = nullptr;
    RectTextButton* m_study = nullptr;
    RectTextButton* m_boost = nullptr;
    /// Of the study that ran at the last refresh: it ends without an event.
    std::int64_t m_shownEnd = 0;
};
