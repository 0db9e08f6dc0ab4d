#include "server/Mishaps.h"

#include "server/Dice.h"
#include "server/Refusal.h"

#include <array>

namespace {

// Percent of the requests
constexpr int kRefused = 6;
constexpr int kDelayed = 10;
constexpr int kDropped = 2;
/// Of the refusals. These send the player back to the title screen, so they are rare.
constexpr int kGrave = 8;

constexpr std::array kErrors{Error::ServerFault, Error::NoCoins, Error::NoRubies, Error::NoEnergy,
                             Error::NotNow,      Error::BagFull, Error::NotFound};
/// The session is lost; the server is closed; the client's data are out of date.
constexpr std::array kGraveErrors{int{Error::LoggedOut}, -120, -700};
/// Milliseconds: within an animation, after a dialog has closed, after a scene has changed.
constexpr std::array kDelays{200, 600, 1500, 4000, 9000};

}  // namespace

std::optional<Fault> Mishaps::draw(int command) {
    Dice dice((m_seed << 40) + (static_cast<std::uint64_t>(command) << 24) + m_requests[command]++);
    const int lot = dice.below(100);
    if (lot < kRefused) {
        const int error =
            dice.chance(kGrave) ? dice.pick(kGraveErrors) : static_cast<int>(dice.pick(kErrors));
        return Fault{.kind = Fault::Kind::Error, .amount = error};
    }
    if (lot < kRefused + kDelayed) return Fault{.kind = Fault::Kind::Delay, .amount = dice.pick(kDelays)};
    if (lot < kRefused + kDelayed + kDropped) return Fault{.kind = Fault::Kind::Drop};
    return std::nullopt;
}
