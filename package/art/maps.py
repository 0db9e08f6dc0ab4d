"""Maps to explore, drawn with letters in package/maps/, one letter a tile.

levels.txt says which drawing each level uses, in which landscape, and whether it is mirrored. Objects get the
numbers 1, 2, 3 ... of their level, from the upper left.
"""
import random
from xml.sax.saxutils import quoteattr

TILE = 32
WAY = "."
OBJECTS = {  # type and size in tiles; the object stands with its foot on its letter
    "C": ("camp", 4, 3),
    "B": ("barrack", 4, 3),
    "S": ("pumpkin_store", 4, 4),
    "T": ("teleporter", 3, 2),
    "t": ("teleporter_bind", 3, 2),
    "N": ("npc_hero", 2, 3),
    "M": ("creep", 2, 2),
    "O": ("organ", 2, 2),
    "R": ("roadblock", 3, 2),
    "D": ("door", 4, 4),
    "X": ("treasure_box", 2, 2),
    "g": ("pickup_gold", 1, 1),
    "z": ("pickup_zeus", 1, 1),
    "h": ("pickup_hp", 1, 1),
    "m": ("pickup_mana", 1, 1),
    "v": ("pickup_movepoint", 1, 1),
    "k": ("pickup_key", 1, 1),
    "a": ("pickup_collection_apple", 1, 1),
    "s": ("pickup_collection_star_grass", 1, 1),
    "f": ("pickup_collection_snow_fish", 1, 1),
}
SKINS = {  # background, the way's picture, animated growth, still growth
    "forest": (
        "6a9c4e",
        "map3_pass_1",
        [f"static_map3_tree{i}" for i in (1, 2, 3, 4, 7)],
        ["map3_tree5", "map3_stone1", "map3_flower1", "map3_mushroom1", "map3_stakes1"],
    ),
    "snowfield": (
        "dfe8f0",
        "map1_path_1",
        [f"static_map1_pine{i}" for i in range(1, 11)],
        ["map1_iceberg_1", "map1_iceberg_2", "map1_casque", "map1_guidepost", "map1_icecastle_1"],
    ),
    "basement": (
        "4a3e4c",
        "map2_pass1",
        [f"static_map2_candlestick{i}" for i in range(1, 6)],
        ["map2_pillar", "map2_bone1", "map2_grave_1", "map2_cage", "map2_death1"],
    ),
}


def make(level, skin, rows, sizes):
    background, way, growing, still = SKINS[skin]
    width, height = max(map(len, rows)), len(rows)
    rows = [row.ljust(width, "#") for row in rows]
    rng = random.Random(level)
    across, down = sizes[way][0] // TILE, sizes[way][1] // TILE
    tiles = across * down
    lines = [
        '<?xml version="1.0" encoding="UTF-8"?>',
        f'<map version="1.0" orientation="orthogonal" width="{width}" height="{height}"'
        f' tilewidth="{TILE}" tileheight="{TILE}" backgroundcolor="#{background}">',
        " <properties>",
        f'  <property name="skin" value="{skin}"/>',
        f'  <property name="id" value="{level}"/>',
        " </properties>",
    ]
    lines.append(f' <tileset firstgid="1" name="{way}" tilewidth="{TILE}" tileheight="{TILE}">')
    lines.append(f'  <image source="{way}.png" width="{across * TILE}" height="{down * TILE}"/>')
    lines += [
        f'  <tile id="{i}"><properties><property name="pathinfo" value="1"/></properties></tile>'
        for i in range(tiles)
    ]
    lines.append(" </tileset>")
    gids = {}
    for picture in still:
        gids[picture] = 1 + tiles + len(gids)
        w, h = sizes[picture]
        lines.append(
            f' <tileset firstgid="{gids[picture]}" name="{picture}" tilewidth="{w}" tileheight="{h}">'
        )
        lines.append(f'  <image source="{picture}.png" width="{w}" height="{h}"/>')
        lines.append(" </tileset>")

    ground = [
        ",".join("0" if letter == "#" else str(1 + rng.randrange(tiles)) for letter in row) for row in rows
    ]
    lines.append(f' <layer name="path" width="{width}" height="{height}">')
    lines += [
        '  <data encoding="csv">',
        ",\n".join(ground),
        "  </data>",
        " </layer>",
        ' <objectgroup name="objects">',
    ]

    def add(x, y, w, h, unittype="", gid=0, number=0):
        attributes = {"name": unittype, "type": number, "x": x, "y": y, "width": w, "height": h}
        if gid:
            attributes["gid"] = gid
        text = " ".join(f"{key}={quoteattr(str(value))}" for key, value in attributes.items())
        inner = f'<properties><property name="unittype" value="{unittype}"/></properties>' if unittype else ""
        lines.append(f"  <object {text}>{inner}</object>")

    number = 0
    for row, letters in enumerate(rows):
        for column, letter in enumerate(letters):
            x, foot = column * TILE, (row + 1) * TILE
            if letter == "#":
                if (row + column) % 2 or rng.random() < 0.55:
                    continue
                if rng.random() < 0.7:
                    add(x - TILE, foot - 3 * TILE, 3 * TILE, 3 * TILE, rng.choice(growing))
                else:
                    picture = rng.choice(still)
                    add(x + TILE // 2 - sizes[picture][0] // 2, foot, *sizes[picture], gid=gids[picture])
            elif letter != WAY:
                if letter not in OBJECTS:
                    raise ValueError(f"line {row + 1}: {letter!r} stands for nothing")
                unittype, w, h = OBJECTS[letter]
                number += 1
                add(
                    x + TILE // 2 - w * TILE // 2,
                    foot - h * TILE,
                    w * TILE,
                    h * TILE,
                    unittype,
                    number=number,
                )
    lines += [" </objectgroup>", "</map>"]
    return "\n".join(lines) + "\n"


def mirror(rows, how):
    width = max(map(len, rows))
    rows = [row.ljust(width, "#") for row in rows]
    if "x" in how:
        rows = [row[::-1] for row in rows]
    if "y" in how:
        rows = rows[::-1]
    return rows
