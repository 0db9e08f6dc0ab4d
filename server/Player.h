#pragma once

#include "server/player/Hidden.h"
#include "server/player/Sections.h"

/// One player, as the server keeps him: plain data. The rules in rules/ change it, and `ClientView.h` makes
/// of it what the client reads.
struct Player {
    [[nodiscard]] unsigned uid() const { return static_cast<unsigned>(base.uid); }
    [[nodiscard]] bool hasHero() const { return base.heroType.has_value(); }
    /// A number that no other letter, report or message of his has.
    [[nodiscard]] int newId() { return ++hidden.lastId; }

    Credentials account{};
    Seconds now = 0;  ///< up to which his timers have run: the present, for every rule
    BaseSection base{};
    HeroSection hero{};
    ArmySection army{};
    FinanceSection finance{};
    PlayerBag bag{};
    TaskSection tasks{};
    MapsSection maps{};
    SocialSection social{};
    MailSection mail{};
    LayoutSection layouts{};
    CampSection camp{};
    HiddenState hidden{};

    void fields(auto& field) {
        field("account", account);
        field("now", now);
        field("base", base);
        field("hero", hero);
        field("army", army);
        field("finance", finance);
        field("bag", bag);
        field("tasks", tasks);
        field("maps", maps);
        field("social", social);
        field("mail", mail);
        field("layouts", layouts);
        field("camp", camp);
        field("hidden", hidden);
    }
};
