"""The spells.

Every spell has LEVELS levels. A number is written as (at the first level, more for each level).
"""
from camp import LEVELS as PLAYER_LEVELS

LEVELS = 10
COINS_A_ZEUS = 20
TAP, TAP_POINTS, TAP_AHEAD, DRAG_UNITS, DRAG_PLACE, PASSIVE = 0, 1, 3, 10, 11, 20
ORC, SOUL, MAGISTER, BOOST, RUIN, SUMMON = 10004, 10005, 10006, 10007, 10008, 10009  # the books

# id: how it is cast, seconds until it takes effect and until the hero is free again, cool-down, mana, range in
# cells, book, the player's level that opens it, price in coins, what it does; marks
EVERYBODY = {
    # What falls from the sky: v is the damage. A rock is seen to fall for two seconds.
    1000: (DRAG_PLACE, 2.0, 1.0, 12, 30, 1.5, RUIN, 0, 100, {"v": (150, 36)}),
    1021: (DRAG_PLACE, 2.0, 1.0, 14, 40, 1.5, RUIN, 6, 400, {"v": (220, 52)}),
    1022: (DRAG_PLACE, 2.0, 1.0, 16, 50, 2.0, RUIN, 12, 1200, {"v": (260, 62)}),
    1023: (TAP_POINTS, 2.0, 1.0, 16, 45, 1.2, RUIN, 8, 600, {"v": (120, 28)}),
    1024: (TAP_POINTS, 2.0, 1.0, 18, 55, 1.5, RUIN, 14, 1500, {"v": (150, 36)}),
    1025: (TAP_POINTS, 2.0, 1.0, 20, 65, 1.8, RUIN, 20, 3000, {"v": (180, 42)}),
    1001: (DRAG_UNITS, 0.4, 1.0, 14, 40, 1.2, RUIN, 4, 300, {"v": (90, 22), "dura": (1.5, 0.1)}, "ctrl"),
    1002: (TAP_POINTS, 0.3, 1.0, 18, 50, 1.5, RUIN, 10, 800, {"v": (80, 20)}),
    # Helpers: v is how many seconds they stay, slv their level.
    1003: (TAP, 0.5, 1.0, 20, 40, 0, SUMMON, 2, 200, {"v": (12, 0.5), "slv": (0, 3)}),
    1004: (TAP, 0.5, 1.0, 20, 45, 0, SUMMON, 5, 400, {"v": (12, 0.5), "slv": (0, 3)}),
    1005: (TAP, 0.5, 1.0, 22, 50, 0, SUMMON, 8, 600, {"v": (12, 0.5), "slv": (0, 3)}),
    1006: (TAP, 0.5, 1.0, 22, 50, 0, SUMMON, 11, 900, {"v": (10, 0.5), "slv": (0, 3)}),
    1007: (TAP, 0.5, 1.0, 24, 55, 0, SUMMON, 14, 1400, {"v": (10, 0.5), "slv": (0, 3)}),
    1008: (TAP, 0.5, 1.0, 26, 60, 0, SUMMON, 17, 2000, {"v": (10, 0.5), "slv": (0, 3)}),
    1009: (TAP, 0.5, 1.0, 24, 55, 0, SUMMON, 20, 3000, {"v": (10, 0.5), "slv": (0, 3)}),
    # Always at work: v is the share of faster cool-down, of dodged and of critical blows.
    1010: (PASSIVE, 0, 0, 0, 0, 0, BOOST, 3, 300, {"v": (0.05, 0.02)}),
    1011: (PASSIVE, 0, 0, 0, 0, 0, BOOST, 7, 500, {"v": (0.03, 0.01)}),
    1012: (PASSIVE, 0, 0, 0, 0, 0, BOOST, 9, 700, {"v": (0.03, 0.01)}),
}
WITHOUT_ICON = {1003, 1007, 1008, 1009}  # and so not for sale
RAMS = {  # nobody learns them
    1100: (DRAG_PLACE, 0.5, 1.0, 10, 0, 1.0, 0, 0, 0, {"v": (100, 24)}),
    1101: (TAP_AHEAD, 0.6, 1.2, 12, 0, 2.0, 0, 0, 0, {"v": (160, 38)}),
    1102: (TAP, 1.15, 1.2, 16, 0, 6.0, 0, 0, 0, {"v": (90, 28)}),  # as far as the claws are seen to fall
}
SOULBLADE = {
    # v: share of the attack; attach: burning each second; dura: seconds of it, and a little for the last one to count
    1500: (
        TAP_AHEAD,
        0.5,
        1.0,
        10,
        25,
        2.5,
        SOUL,
        0,
        100,
        {"v": (1.2, 0.1), "attach": (10, 4), "dura": (4.1, 0)},
    ),
    1501: (DRAG_PLACE, 0.5, 1.0, 14, 35, 1.5, SOUL, 4, 300, {"v": (180, 42)}),
    # v: share of the attack that equipment adds, which is about a tenth of his own
    1502: (TAP_AHEAD, 0.3, 1.4, 16, 45, 5.0, SOUL, 8, 800, {"v": (18.0, 1.2)}),
}
ORCTHUNDER = {
    1600: (TAP, 0.5, 1.0, 16, 30, 3.0, ORC, 0, 100, {"v": (12, 4), "dura": (8, 0.2)}, "forself"),
    # The ground shakes at 1.26 seconds and stuns; the hammer itself falls after that.
    1601: (
        TAP,
        1.4,
        1.6,
        14,
        40,
        2.5,  # from middle to middle: less would miss the rider whom he fights
        ORC,
        4,
        300,
        {"v": (1.5, 0.15), "attach": (140, 34), "dura": (1.5, 0.1)},
        "ctrl",
    ),
    1602: (TAP, 0.5, 1.0, 30, 40, 0, ORC, 8, 800, {"v": (0.3, 0.03), "dura": (5.1, 0)}, "forself"),
}
MAGI = {
    1700: (DRAG_UNITS, 0.4, 1.0, 12, 40, 1.0, MAGISTER, 0, 100, {"v": (8, 2), "dura": (3, 0.2)}, "ctrl"),
    1701: (DRAG_UNITS, 0.4, 1.0, 14, 45, 1.5, MAGISTER, 4, 300, {"v": (0.2, 0.02)}, "forself"),
    # attach: how much damage each point of mana adds
    1702: (
        DRAG_UNITS,
        0.4,
        1.0,
        16,
        55,
        1.5,
        MAGISTER,
        8,
        800,
        {"v": (70, 18), "attach": (0.3, 0.03), "dura": (2, 0.1)},
        "ctrl",
    ),
}


def at_level(number, level):
    first, more = number
    return round(first + more * level, 3)


def opening_level(first, level):
    """Every second level of the player brings one, or more often where he would not live to see the last."""
    return first + min(2 * level, (PLAYER_LEVELS - 1 - first) * level // (LEVELS - 1))


def spell(id, cast, timing, busy, cool_down, mana, reach, book, opens, price, does, *marks):
    row = {
        "t": id,
        "lt": cast,
        "ak_timing": timing,
        "dura": busy,
        "cd": cool_down,
        "sell": bool(book) and id not in WITHOUT_ICON,
        "forself": "forself" in marks,
        "ctrl": "ctrl" in marks,
        "v": [
            {"rg_x": reach, "mp": round(mana * (1 + 0.1 * level))}
            | {key: at_level(number, level) for key, number in does.items()}
            for level in range(LEVELS)
        ],
    }
    # The first level is bought, the later ones take books too. The store sells what everybody can learn, for zeus.
    prices = [price * (level + 1) for level in range(LEVELS)]
    if id in EVERYBODY:
        prices[0] //= COINS_A_ZEUS
    row["open"] = (
        [
            {"lv": opening_level(opens, level), "v": prices[level]}
            | ({"bid": book, "bnum": level} if level else {})
            for level in range(LEVELS)
        ]
        if book
        else [{"lv": 0, "v": 0} for _ in range(LEVELS)]
    )
    return row


# The lists of everybody and of the six heroes, in their order.
GROUPS = [EVERYBODY, RAMS, {}, {}, SOULBLADE, ORCTHUNDER, MAGI]


def table(sizes):
    return {
        "spell_g_l": [{"name": "summon_ghost_hp", "v": 0.8}, {"name": "summon_ghost_ap", "v": 0.8}],
        "spell_l": [[spell(id, *row) for id, row in group.items()] for group in GROUPS],
    }
