"""The barracks: each of their levels lets the player recruit one more class."""

# Price of the level, the player's level that it takes, seconds of study.
STUDIES = [
    (0, 0, 0),
    (200, 1, 60),
    (500, 2, 180),
    (1000, 4, 300),
    (1800, 6, 600),
    (3000, 8, 1200),
    (4800, 10, 1800),
    (7500, 12, 3600),
    (11000, 15, 7200),
    (16000, 18, 10800),
    (23000, 21, 14400),
    (32000, 25, 21600),
]

# The classes of the six heroes; the first three cannot be chosen.
UNITS = [
    [],
    [],
    [],
    [20, 10, 30, 40, 60, 21, 32, 70, 62, 41, 90, 220],  # soulblade
    [10, 20, 50, 90, 12, 230, 60, 210, 11, 260, 91, 270],  # orcthunder
    [10, 20, 40, 30, 80, 42, 200, 31, 70, 41, 262, 81],  # magister
]


def table(sizes):
    return {
        "barrack_l": [
            [
                {"cost": cost, "herolv": level, "time": seconds, "v": unit}
                for unit, (cost, level, seconds) in zip(units, STUDIES)
            ]
            for units in UNITS
        ],
    }
