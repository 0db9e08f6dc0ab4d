"""The world map: sets of maps, each a chain. Ids count from 0 through all sets, and each map opens a level later."""

FIRST_LEVEL = 4  # the tutorial leads to the first map on this level
# Where the flags of a set stand.
SETS = {
    "meadow": [(150, 150), (300, 240), (450, 160), (620, 260)],
    "snowfield": [(140, 300), (300, 180), (480, 280), (660, 160)],
    "heights": [(160, 180), (330, 290), (500, 190), (680, 300)],
    "wood": [(150, 280), (320, 170), (490, 270), (670, 180)],
    "basement": [
        (120, 150),
        (210, 280),
        (310, 170),
        (400, 300),
        (490, 180),
        (580, 300),
        (660, 170),
        (720, 290),
    ],
}


def level_of(id):
    return FIRST_LEVEL + id


def table(sizes):
    sets, first = [], 0
    for name, flags in SETS.items():
        joints = [
            {
                "id": id,
                "p_id": id - 1 if id > first else -1,
                "x": x,
                "y": y,
                "lv": level_of(id),
                "insid": "",
                "m_id": str(1000 + id),
                "m_file": f"maplevel{1000 + id}.tmx",
            }
            for id, (x, y) in enumerate(flags, first)
        ]
        sets.append({"name": name, "j_l": joints})
        first += len(flags)
    return {"v": 1, "s_l": sets}
