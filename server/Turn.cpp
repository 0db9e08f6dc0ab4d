/*
 * Runs a command on the turn's own copy of a player. The constructor lets time pass first; play()
 * then calls the handler inside apply(), which settles what follows from it, and a refusal
 * restores the copy that play() took at its start. Lessons go through playLesson(), which can
 * answer from memory.
 */
#include "server/Turn.h"

#include "server/Command.h"
#include "server/rules/Maps.h"
#include "server/rules/Progress.h"
#include "server/rules/TaskChain.h"
#include "server/rules/Timers.h"
#include "server/rules/Tutorial.h"

Turn::Turn(Player player, Seconds now) : m_player(std::move(player)) {
    apply([now](Player& each) { runTimers(each, now); });
}

void Turn::apply(const std::function<void(Player&)>& change) {
    const auto stage = [this] { return std::pair(m_player.base.checkpoint, m_player.base.level); };
    const auto before = stage();
    change(m_player);
    if (!m_player.hasHero()) return;
    openMaps(m_player);
    handOutTasks(m_player);
    // Comes before the goals are checked, and only when the change has moved the checkpoint or the
    // level.
    if (stage() != before) supplyTutorial(m_player);
    checkGoals(m_player);
}

Turn::Outcome Turn::play(const Command& command, Request& request, const Json::Value& body) {
    Player untouched = m_player;
    try {
        require(m_player.hasHero() || !command.needsHero, Error::NotNow);
        if (request.body.has("new_tut")) return playLesson(command, request, body);
        Outcome outcome;
        apply([&](Player&) { outcome.reply = command.handle(request); });
        return outcome;
    } catch (const Refusal& refusal) {
        m_player = std::move(untouched);
        return {.error = refusal.error};
    }
}

Turn::Outcome Turn::playLesson(const Command& command, Request& request, Json::Value body) {
    const int checkpoint = readCheckpoint(request.body, "new_tut");
    body.removeMember("synct");
    const std::string asked = std::to_string(command.number) + toFrameText(body);
    const LastLesson& last = m_player.hidden.lastLesson;
    // The first sending has already moved the checkpoint and left its text here, so a second one
    // gets the stored reply and the handler's effects do not happen twice.
    if (m_player.base.checkpoint == checkpoint && last.request == asked) {
        request.isRepeated = true;
        return {.reply = Reply(last.reply)};
    }

    Outcome outcome;
    apply([&](Player& player) {
        outcome.reply = command.handle(request);
        player.base.checkpoint = checkpoint;
        player.hidden.lastLesson = {asked, outcome.reply.body};
    });
    return outcome;
}
