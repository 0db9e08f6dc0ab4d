"""The tasks. Their titles are in strings/task_names.txt.

A map's task comes when its map opens. Any other comes once to the "heroes" that it names (without: to all), from
the level "lv" on, when one of the tasks "after" has been claimed.

The tutorial presses the button of the first row, and waits for a new level after each claim. So its tasks come one
at a time and give exactly one level each, and no other gives experience before the third map's has been claimed.
"""
from camp import experience
from map_level import level_of

# Types, with what they make of x_id and x_num. Where x_id means nothing, it is the goal's icon, or -1.
FIGHT, DRILL = 0, 1  # against the server's army; with the class x_id, guided by the tutorial
RECRUIT, UPGRADE = 2, 3  # x_num of the class x_id; that class to the level x_num
FRIENDS, HELP, GUARD, WEAR, ACCOUNT, MOTTO = 4, 5, 6, 7, 8, 9
COLLECT, HUNT, CLEAR, CHIEF = (
    12,
    13,
    14,
    22,
)  # on the map x_id: hold the "items", kill them, beat all, beat one
FORGE, TOTEM, STUDY, MINE, ARENA, UNION = 15, 16, 17, 18, 19, 20
TRIAL = 111  # and the tens of the class x_id: a fight with borrowed units of it
TOWN_CENTRE = 3  # the x_id of STUDY is the building that its goal names and its guide leads to
GUIDED = {
    RECRUIT,
    UPGRADE,
    FRIENDS,
    HELP,
    GUARD,
    WEAR,
    MOTTO,
    FORGE,
    TOTEM,
    STUDY,
    MINE,
    ARENA,
    UNION,
}

ZEUS, COIN, MEDAL, EXP, ENERGY, RUBY, REPUTATION = 100, 101, 102, 105, 106, 107, 108
RED, BLUE, HOURGLASS, STONE, RUIN_BOOK = 10000, 10001, 10002, 10003, 10008
OGRE, PIKEMAN = 10, 20
WEAPON = 26001  # one that fits every hero
SOULBLADE, OTHERS = [3], [4, 5]
FIRST_MAP_TASK = 100  # the others follow by their maps' ids
FIRST_MAP, THIRD_MAP = [FIRST_MAP_TASK], [FIRST_MAP_TASK + 2]


def task(id, type, x_id, x_num, reward, after=(), level=0, heroes=(), items=()):
    return {
        "id": id,
        "taskType": type,
        "x_id": x_id,
        "x_num": x_num,
        "guild": type in GUIDED,
        "rew": [number for pair in reward.items() for number in pair],
        "items": [{"id": item, "count": count} for item, count in items],
        "after": after,
        "lv": level,
        "heroes": heroes,
    }


def study(id, tech, tech_level, reward, after, level=0):
    """All is studied in the town centre, so the task's description has to name the technology."""
    return task(id, STUDY, TOWN_CENTRE, tech_level, reward, after, level) | {"tech": tech}


def trial(id, unit, after, level):
    return task(id, TRIAL + unit // 10, unit, 1, {COIN: 80 * level, EXP: 20 * level}, after, level)


TUTORIAL = [
    task(1, DRILL, OGRE, 1, {COIN: 200, EXP: experience(0)}, heroes=OTHERS),
    task(2, DRILL, PIKEMAN, 1, {COIN: 200, EXP: experience(0)}, heroes=SOULBLADE),
    task(3, FORGE, -1, 1, {COIN: 200, EXP: experience(1)}, [1, 2]),
    task(4, DRILL, PIKEMAN, 1, {COIN: 200, EXP: experience(2)}, [3], heroes=OTHERS),
    task(5, DRILL, OGRE, 1, {COIN: 200, EXP: experience(2)}, [3], heroes=SOULBLADE),
    task(6, FIGHT, -1, 1, {COIN: 300, EXP: experience(3)}, [4, 5]),
]
CAMP = [
    task(10, MINE, COIN, 1, {ZEUS: 5}, FIRST_MAP),
    study(11, "store", 1, {COIN: 300, HOURGLASS: 2}, [10]),
    study(12, "popu", 1, {COIN: 300, RED: 2}, [11]),
    task(13, RECRUIT, PIKEMAN, 5, {COIN: 300, BLUE: 2}, [12]),
    study(14, "arms", 2, {COIN: 500, ZEUS: 5}, [13]),
    study(15, "mine", 2, {COIN: 600, HOURGLASS: 2}, [14]),
    study(16, "wall", 3, {COIN: 1200, EXP: 200}, [15], 8),
    study(17, "popu", 5, {COIN: 2000, EXP: 400, RUBY: 3}, [16], 10),
    study(18, "arms", 7, {COIN: 4000, EXP: 800, RUBY: 5}, [17], 12),
    study(19, "store", 7, {ZEUS: 40, EXP: 2000, RUBY: 10}, [18], 18),
]
ARMY = [
    task(20, WEAR, -1, 1, {COIN: 400, STONE: 2}, THIRD_MAP),
    task(21, GUARD, -1, 1, {COIN: 400, EXP: 100}, [20]),
    task(22, TOTEM, -1, 1, {COIN: 500, EXP: 100}, [21]),
    task(23, UPGRADE, OGRE, 2, {COIN: 1200, EXP: 200}, [22]),
    task(24, FORGE, WEAPON, 3, {STONE: 5, EXP: 300}, [23], 9),
    task(25, FIGHT, -1, 1, {COIN: 2000, EXP: 600, RUIN_BOOK: 2}, [24], 11),
    task(26, UPGRADE, PIKEMAN, 6, {COIN: 5000, EXP: 1200, RUBY: 5}, [25], 14),
    task(27, FIGHT, -1, 1, {COIN: 8000, EXP: 3000, RUBY: 10}, [26], 20),
]
OTHER_PLAYERS = [
    task(30, MOTTO, -1, 1, {ZEUS: 5}, THIRD_MAP),
    task(31, FRIENDS, -1, 1, {COIN: 400, EXP: 100}, [30]),
    task(32, FRIENDS, -1, 3, {ZEUS: 10, EXP: 150}, [31]),
    task(33, HELP, -1, 3, {ENERGY: 30, EXP: 150}, [32]),
    task(34, ACCOUNT, -1, 1, {ZEUS: 20}, [33]),
    task(35, ARENA, MEDAL, 1, {MEDAL: 10, EXP: 200}, THIRD_MAP, 8),
    task(36, UNION, -1, 1, {REPUTATION: 20, EXP: 300}, [35], 9),
    task(37, ARENA, MEDAL, 10, {ZEUS: 30, EXP: 1000, RUBY: 5}, [36], 13),
]
TRIALS = [
    trial(40, OGRE, THIRD_MAP, 7),
    trial(41, PIKEMAN, [40], 8),
    trial(42, 30, [41], 8),
    trial(43, 40, [42], 9),
    trial(44, 50, [43], 10),
    trial(45, 60, [44], 11),
    trial(46, 90, [45], 12),
    trial(47, 70, [46], 14),
    trial(48, 80, [47], 16),
]
# By map: the type, and what is collected or hunted. The first is a CHIEF because such a task is not in the camp's
# list: the tutorial wants it claimed on the map.
MAPS = [
    (CHIEF,),
    (COLLECT, (14500, 3)),
    (CLEAR,),
    (HUNT, (230, 8)),
    (COLLECT, (14512, 3)),
    (HUNT, (210, 8)),
    (CLEAR,),
    (CHIEF,),
    (COLLECT, (14511, 3)),
    (CLEAR,),
    (HUNT, (90, 10)),
    (CHIEF,),
    (COLLECT, (14513, 4)),
    (CLEAR,),
    (COLLECT, (14510, 2)),
    (CHIEF,),
    (HUNT, (270, 12)),
    (COLLECT, (14503, 3)),
    (CLEAR,),
    (COLLECT, (14507, 4)),
    (HUNT, (220, 12)),
    (CLEAR,),
    (CHIEF,),
    (CHIEF,),
]


def map_task(id, type, *items):
    """Gives the level that opens the next map."""
    reward = {
        COIN: 300 + 100 * id + 20 * id * id,
        EXP: experience(level_of(id)),
        ZEUS: 5 + id,
        RUBY: 1 + id // 2,
    }
    return task(FIRST_MAP_TASK + id, type, id, items[0][1] if items else 1, reward, items=items)


def table(sizes):
    maps = [map_task(id, *goal) for id, goal in enumerate(MAPS)]
    return {"task_l": [*TUTORIAL, *CAMP, *ARMY, *OTHER_PLAYERS, *TRIALS, *maps]}
