/*
 * Builds the JSON that the client sees of a player and his union, and works out which parts of it
 * are new to one client. The describe functions work on copies or fresh values, so that
 * translating and hiding do not touch the player's own data. ClientView keeps the last picture
 * told; addNews builds a new one, puts the differences into the reply and stores the new picture
 * in place of the old. Whatever it puts into a body counts as told from then on, whether or not
 * the body arrives.
 */
#include "server/ClientView.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/MysteryLandConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "server/Player.h"
#include "server/rules/Camp.h"
#include "server/rules/Chat.h"
#include "server/rules/Neighbours.h"
#include "server/rules/Progress.h"
#include "server/rules/Texts.h"

#include <utility>

namespace {

// Each row is id, look or class, count, and for pieces and gifts a fourth entry with the details.
// A stack of 5 items with id 30 becomes [30, 30, 5].
Json::Value describeBag(const Player& player) {
    const PlayerBag& bag = player.bag;
    using Row = std::vector<Json::Value>;
    std::vector<Row> rows;
    for (const PieceRecord& piece : bag.pieces)
        rows.push_back({piece.id, piece.look, 1, toJson(piece)});
    for (const auto& [id, count] : bag.items)
        rows.push_back({id, id, count});
    // Copied by value, since the name is replaced by its translation.
    for (GiftPack gift : bag.gifts) {
        gift.name = translate(player, gift.name);
        rows.push_back({gift.id, ClassType::gift.id, gift.count, toJson(gift)});
    }
    return toJson(rows);
}

// Works on a copy of the section. Users in social mail and defence reports are looked up afresh by
// uid, while attack reports keep the rival as recorded and get only his motto translated.
MailSection describeMail(const Player& player) {
    MailSection mail = player.mail;
    for (Letter& letter : mail.letters) {
        letter.title = translate(player, letter.title);
        letter.content = translate(player, letter.content);
    }
    for (FightReport& report : mail.attacks)
        report.rival.motto = translate(player, report.rival.motto);
    // Whom he can still answer is shown as he is now.
    for (FriendMail& each : mail.social)
        each.from = describeUser(player, each.from.uid);
    for (FightReport& report : mail.defences)
        report.rival = describeUser(player, report.rival.uid);
    return mail;
}

HeroSection describeHero(const Player& player) {
    HeroSection hero = player.hero;
    // The client shows these as something to do.
    if (player.base.level < MysteryLandConfig::_instance.openLevel) hero.mystery.restarts = 0;
    return hero;
}

// Each open task with a config lands in maps, in list, or in both. Once the checkpoint is reached,
// a map task goes to both, unless it is of type BeatChief, which stays in maps alone; before that,
// map tasks appear in maps only. Tasks without a config are left out.
Json::Value describeTasks(const Player& player) {
    // Claimed in the camp, the first map's task would leave the tutorial waiting on that map for ever.
    const bool listsMapTasks = player.base.checkpoint >= TutorialCheckPoint::claim_map_task.id;
    std::vector<TaskRecord> list;
    std::vector<TaskRecord> ofMaps;
    for (const TaskRecord& task : player.tasks.open) {
        const TaskConfig* config = TaskConfigs::Instance()->getTask(task.id);
        if (!config) continue;
        if (config->isOnMap()) ofMaps.push_back(task);
        // The list has no button for this type.
        if (!config->isOnMap() || (listsMapTasks && task.type != TaskKind::BeatChief)) list.push_back(task);
    }
    TaskSection tasks = player.tasks;
    // The client counts the chests that he could empty.
    if (player.base.level < ParamsConfig::daily_task_open_lv) tasks.daily.counts.clear();
    Json::Value section = toJson(tasks);
    section["list"] = toJson(list);
    section["maps"] = toJson(ofMaps);
    return section;
}

Json::Value describeSocial(const Player& player) {
    return jsonObject({{"friends", describeUsers(player, player.social.friends)},
                       {"recom", describeStrangers(player)},
                       {"allia_apply", player.social.unionsAsked}});
}

Json::Value describeEvents(const Player& player, const PlayerUnion& alliance) {
    Json::Value events(Json::arrayValue);
    // Whoever has left is no longer among the members, where the client would look up a bare uid.
    for (const UnionEvent& event : alliance.events) {
        UserRecord actor = describeUser(player, event.from);
        actor.motto.clear();  // shown nowhere, and twenty long ones would fill the reply
        events.append(toJson(event))["from"] = toJson(actor);
    }
    return events;
}

Json::Value describeMessages(const Player& player, const PlayerUnion& alliance) {
    Json::Value messages(Json::arrayValue);
    for (const UnionMessage& message : alliance.messages) {
        Json::Value& content = messages.append(toJson(message))["content"];
        // A replay is a text holding JSON and goes out parsed, the words of others are translated,
        // and the player's own stay as he wrote them.
        if (message.kind == ChatLine::kReplay) {
            content = JsonUtil::GetJsonFromString(message.content);
        } else if (message.uid != player.base.uid) {
            content = translate(player, message.content);
        }
    }
    return messages;
}

Json::Value asList(const char* key, const Json::Value& list) {
    return jsonObject({{key, list}});
}

}  // namespace

Json::Value describeSections(const Player& player) {
    if (!player.hasHero()) return jsonObject({{"base", player.base}});
    Json::Value sections = jsonObject({{"base", player.base},
                                       {"task", describeTasks(player)},
                                       {"hero", describeHero(player)},
                                       {"army", player.army},
                                       {"finance", player.finance},
                                       {"maps", player.maps},
                                       {"social", describeSocial(player)},
                                       {"mail", describeMail(player)},
                                       {"layout", player.layouts},
                                       {"camp", player.camp}});
    sections["finance"]["bag"] = describeBag(player);
    return sections;
}

Json::Value describeUnionBasics(const PlayerUnion& alliance) {
    return jsonObject({{"id", alliance.id},
                       {"name", alliance.name},
                       {"logo", alliance.logo},
                       {"mem_n", static_cast<int>(alliance.members.size())},
                       {"admin", alliance.leader},
                       {"vice", alliance.deputies}});
}

Json::Value describeUnion(const Player& player) {
    // The null is what takeUnionNews tests to see that he has no union.
    if (!player.hidden.alliance) return {};
    const PlayerUnion& alliance = *player.hidden.alliance;
    Json::Value applications(Json::arrayValue);
    for (const auto& [uid, time] : alliance.applicants)
        applications.append(jsonObject({{"time", time}, {"from", describeUser(player, uid)}}));
    return jsonObject({{"basic", describeUnionBasics(alliance)},
                       {"members", asList("l", toJson(describeUsers(player, alliance.members)))},
                       {"reqs", asList("l", applications)},
                       {"events", asList("l", describeEvents(player, alliance))},
                       {"dona", asList("v", toJson(alliance.donations))},
                       {"helps", asList("recr", toJson(alliance.helps))},
                       {"msg", asList("l", describeMessages(player, alliance))}});
}

void ClientView::noteSections(const Json::Value& sections) {
    for (const std::string& name : sections.getMemberNames())
        m_sections[name] = sections[name];
}

void ClientView::addNews(const Player& player, Json::Value& body) {
    if (Json::Value news = takeSectionNews(player); !news.empty()) body["userdata"] = std::move(news);
    if (Json::Value news = takeUnionNews(player); !news.empty()) body["allia_data"] = std::move(news);
}

Json::Value ClientView::takeSectionNews(const Player& player) {
    Json::Value sections = describeSections(player);
    // Of a full store of energy the client moves the time by itself.
    if (player.hasHero() && player.hero.energy >= energyLimit(player))
        m_sections["hero"]["eng_t"] = player.hero.energyTime;

    // Member by member, since the client builds anew whatever it gets, also what a screen is showing.
    Json::Value news;
    // A changed member is sent whole and its unchanged siblings are not: one more item in the bag
    // gives finance.bag in full but nothing else of finance.
    for (auto section = sections.begin(); section != sections.end(); ++section) {
        const Json::Value& told = JsonUtil::member(m_sections, section.name());
        for (auto member = section->begin(); member != section->end(); ++member) {
            if (*member != JsonUtil::member(told, member.name()))
                news[section.name()][member.name()] = *member;
        }
    }
    // The two travel together: if eng goes from 10 to 20 and eng_t stays the same, the reply still
    // carries both. This also brings back the time held back above when the energy itself is news.
    if (const Json::Value& hero = JsonUtil::member(news, "hero");
        hero.isMember("eng") || hero.isMember("eng_t")) {
        news["hero"]["eng"] = player.hero.energy;
        news["hero"]["eng_t"] = player.hero.energyTime;
    }
    // This has to wait until after the loop, because told refers into m_sections.
    m_sections = std::move(sections);
    return news;
}

// Unlike the sections, a union is sent nearly whole as soon as any part differs. One he has left
// gives no news here, but m_union turns null, so that joining again sends it all, chat included.
Json::Value ClientView::takeUnionNews(const Player& player) {
    const Json::Value told = std::exchange(m_union, describeUnion(player));
    if (m_union.isNull() || m_union == told) return {};
    Json::Value news = m_union;
    // Their mere presence marks the chat as unread.
    if (news["msg"] == JsonUtil::member(told, "msg")) news.removeMember("msg");
    return news;
}
