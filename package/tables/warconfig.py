"""Units, heroes, walls and obstacles.

Every class has its numbers at level 0 here; each level adds the share GROWTH of them. Damage is
attack * attack * factor / (attack + defence), so equal growth keeps fights equally long. Armies that take the
same room win about every second fight against each other, whatever class they are of. But the field has few places,
and most of the later classes put more strength on each: a field full of them beats one of the first classes.
"""
LEVELS = 30
GROWTH = 0.08
# Coins for a level of any class, times the level squared: whoever may train it has a treasury that holds them.
TRAINING = 340

# Kind: id, columns and rows that it covers, seconds of an attack, when the blow may fall, chance of a red and a
# blue potion when it dies as an enemy.
KINDS = {
    "orge": (1, 1, 1, 1.2, [0.6], 0.05, 0.03),
    "pikeman": (2, 1, 1, 1.0, [0.5], 0.05, 0.03),
    "hackbuteer": (3, 1, 1, 1.4, [0.7], 0.05, 0.03),
    "mage": (4, 1, 1, 1.6, [0.8], 0.03, 0.10),
    "goblin": (5, 1, 1, 1.6, [0.8], 0.05, 0.03),
    "knight": (6, 2, 1, 1.2, [0.5], 0.08, 0.03),
    "copter": (7, 2, 2, 1.8, [0.9], 0.08, 0.05),
    "ents": (8, 2, 2, 2.0, [1.0], 0.10, 0.05),
    "viking": (9, 1, 1, 1.1, [0.4, 0.7], 0.08, 0.03),
    "medusa": (20, 1, 1, 1.6, [0.8], 0.03, 0.10),
    "lycan": (21, 1, 1, 0.9, [0.4], 0.05, 0.03),
    "skullshoot": (22, 1, 1, 1.4, [0.7], 0.05, 0.03),
    "robber": (23, 1, 1, 0.9, [0.4], 0.05, 0.03),
    "oric": (26, 2, 2, 1.6, [0.8], 0.10, 0.05),
    "zombie": (27, 1, 1, 1.4, [0.7], 0.05, 0.03),
    "witch": (28, 2, 2, 1.6, [0.8], 0.20, 0.20),
    "rams": (29, 3, 6, 2.0, [1.0], 0.20, 0.20),  # across all rows: nobody gets past him
    "hero_undead": (50, 1, 1, 1.0, [0.5], 0, 0),
    "hero_orc": (51, 1, 1, 1.0, [0.5], 0, 0),
    "hero_elf": (52, 1, 1, 1.0, [0.5], 0, 0),
    "hero_soulblade": (53, 1, 1, 0.9, [0.3, 0.6], 0, 0),
    "hero_orcthunder": (54, 1, 1, 1.2, [0.6], 0, 0),
    "hero_magister": (55, 1, 1, 1.3, [0.6], 0, 0),
    "armywall": (60, 1, 6, 1.0, [0.5], 0, 0),
    "barrel": (61, 1, 1, 1.0, [0.5], 0, 0),
    "rock": (62, 1, 1, 1.0, [0.5], 0, 0),
}

# Class: id, attack type, defence type, life, attack, defence, reach in cells, factor of the walking speed, chance
# of a critical blow; population, coin and seconds to recruit one. Heroes have mana in place of a population.
N, S, M, H = "at_normal", "at_sting", "at_magic", "at_hero"
NONE, LIGHT, HEAVY, HERO = "dt_none", "dt_light", "dt_heavy", "dt_hero"
CLASSES = [
    (10, N, HEAVY, 460, 44, 20, 0.5, 0.9, 0.05, 2, 90, 45),  # ogre: slow and tough
    (11, N, HEAVY, 689, 74, 16, 0.5, 1.0, 0.08, 3, 150, 55),
    (12, N, HEAVY, 500, 32, 28, 0.5, 0.8, 0.03, 2, 120, 60),
    (20, S, LIGHT, 280, 35, 10, 0.5, 1.0, 0.05, 1, 50, 30),  # pikeman: the backbone
    (21, S, HEAVY, 290, 27, 20, 0.5, 0.9, 0.03, 1, 70, 40),
    (22, S, LIGHT, 240, 35, 8, 0.8, 1.0, 0.08, 1, 80, 45),
    (30, S, LIGHT, 150, 30, 5, 4.0, 0.9, 0.05, 1, 70, 40),  # shooter: far, but frail
    (31, S, LIGHT, 296, 48, 5, 4.0, 0.9, 0.08, 3, 150, 75),
    (32, S, LIGHT, 357, 35, 5, 4.5, 0.9, 0.05, 3, 150, 75),
    (40, M, NONE, 190, 77, 3, 3.5, 0.8, 0.05, 2, 110, 60),  # mage: hurts heavy armour
    (41, M, NONE, 323, 91, 4, 3.5, 0.8, 0.05, 3, 150, 70),
    (42, M, NONE, 190, 74, 3, 3.5, 1.0, 0.05, 2, 130, 70),
    (50, N, NONE, 210, 92, 3, 3.0, 0.9, 0.05, 2, 100, 55),  # goblin: throws bombs
    (51, N, NONE, 170, 56, 3, 3.0, 0.9, 0.05, 2, 120, 65),  # these two never strike: offer them to nobody
    (52, N, NONE, 200, 64, 3, 2.5, 1.1, 0.10, 2, 130, 70),
    (60, N, HEAVY, 840, 79, 24, 0.6, 1.3, 0.08, 6, 300, 100),  # knight: fast and strong
    (61, N, HEAVY, 480, 58, 22, 0.6, 1.3, 0.10, 3, 230, 115),
    (62, N, HEAVY, 1021, 74, 32, 0.6, 1.2, 0.05, 6, 300, 120),
    (70, N, HEAVY, 1416, 215, 16, 4.0, 1.0, 0.05, 12, 600, 150),  # copter: bombs from above
    (71, N, HEAVY, 500, 105, 16, 4.0, 1.0, 0.08, 4, 340, 170),
    (72, N, HEAVY, 540, 97, 18, 4.5, 1.0, 0.08, 4, 360, 180),
    (80, N, HEAVY, 1448, 126, 30, 2.5, 0.6, 0.03, 8, 400, 160),  # ent: a walking fortress
    (81, N, HEAVY, 2427, 215, 28, 2.5, 0.6, 0.05, 12, 600, 180),
    (82, N, HEAVY, 890, 73, 34, 3.0, 0.6, 0.03, 4, 380, 190),
    (90, N, LIGHT, 479, 70, 12, 0.5, 1.1, 0.15, 3, 150, 70),  # viking: often critical
    (91, N, LIGHT, 544, 85, 12, 0.5, 1.1, 0.18, 3, 150, 80),
    (92, N, LIGHT, 390, 50, 16, 0.5, 1.1, 0.15, 2, 170, 85),
    (200, M, LIGHT, 375, 75, 10, 3.0, 0.9, 0.08, 3, 150, 85),
    (210, N, LIGHT, 561, 75, 12, 0.5, 1.5, 0.10, 3, 150, 65),
    (220, S, NONE, 395, 63, 5, 4.0, 0.9, 0.08, 3, 150, 75),
    (230, N, NONE, 230, 40, 5, 0.5, 1.4, 0.10, 1, 50, 25),
    (260, N, HEAVY, 2614, 224, 26, 0.6, 0.8, 0.05, 12, 600, 130),
    (261, M, HEAVY, 680, 78, 24, 0.6, 0.8, 0.05, 3, 300, 150),
    (262, M, HEAVY, 2215, 173, 28, 0.6, 0.8, 0.05, 12, 600, 150),
    (270, N, NONE, 1269, 93, 8, 0.5, 0.6, 0.03, 3, 150, 75),
    (271, S, NONE, 430, 39, 8, 0.5, 0.6, 0.05, 1, 80, 40),
    (280, M, HERO, 2400, 110, 40, 2.0, 0.7, 0.10, 300, 0, 0),  # witch: the enemy of the story
    (290, N, HERO, 12000, 120, 50, 3.0, 0.4, 0.05, 300, 0, 0),  # rams: the world boss
    (500, H, HERO, 1000, 76, 24, 0.6, 1.0, 0.08, 200, 0, 0),
    (510, H, HERO, 1100, 78, 26, 0.6, 1.0, 0.08, 180, 0, 0),
    (520, H, HERO, 900, 82, 18, 0.6, 1.1, 0.12, 200, 0, 0),
    (530, H, HERO, 1000, 84, 22, 0.6, 1.1, 0.12, 180, 0, 0),  # soulblade: quick and critical
    (540, H, HERO, 1250, 76, 30, 0.6, 0.9, 0.06, 160, 0, 0),  # orcthunder: tough
    (550, H, HERO, 800, 88, 16, 3.5, 0.9, 0.08, 260, 0, 0),  # magister: from afar, with much mana
    (600, N, NONE, 5000, 1, 0, 0.5, 0, 0, 0, 0, 0),  # a wall's life comes from its building
    (610, N, NONE, 200, 1, 0, 0.5, 0, 0, 0, 0, 0),
    (620, N, NONE, 5000, 1, 0, 0.5, 0, 0, 0, 0, 0),
]


def grown(value, level):
    return round(value * (1 + GROWTH * level))


def class_row(id, attack_type, defence_type, hp, attack, defence, reach, walk, critical, popu, coin, seconds):
    hero = defence_type == HERO
    levels = [
        {
            "hp": grown(hp, level),
            "mp": grown(popu, level) if hero else 0,
            "ap": grown(attack, level),
            "dp": grown(defence, level),
            "rg_x": reach,
            "rg_y": 0.5,
            "crt": critical,
            "mspd": walk,
            "aspd": 1.0,
        }
        for level in range(LEVELS)
    ]
    row = {"t": id, "att": attack_type, "dft": defence_type, "c_l": levels}
    if coin:
        row["r_l"] = [
            {
                "o_coin": TRAINING * level * level,
                "o_time": 10 * seconds * level,
                "o_ruby": max(0, level - 9) // 5,
                "popu": popu,
                "r_coin": grown(coin, level),
                "r_time": seconds,
            }
            for level in range(LEVELS)
        ]
    return row


def kind_row(id, columns, rows, attack_time, timings, red, blue):
    return {
        "t": id,
        "wid": columns,
        "hei": rows,
        "ak_t": attack_time,
        "ak_timings": timings,
        "r_odd": red,
        "b_odd": blue,
        "s_scale": 1.0,
        "classes": [class_row(*row) for row in CLASSES if row[0] // 10 == id],
    }


def table(sizes):
    return {"wrd_l": [kind_row(*kind) for kind in KINDS.values()]}


def stand(id, level, column, row):
    """The row of a unit in an army. Columns count from the middle of the field, rows from below; both name the
    nearest cell that the unit covers."""
    columns = next(kind[1] for kind in KINDS.values() if kind[0] == id // 10)
    return [id, level, column + columns - 1, row]


def wall(level):
    return [600, grown(5000, level)]
