"""The world map: sets of maps, each a chain. Ids count from 0 through all sets, and each map opens a level later."""
import routes

FIRST_LEVEL = 4  # the tutorial leads to the first map on this level


def level_of(id):
    return FIRST_LEVEL + id


def table(sizes):
    sets, first = [], 0
    for name, flags in routes.WORLD.items():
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
    return {"s_l": sets}
