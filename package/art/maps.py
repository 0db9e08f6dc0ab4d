"""Maps to explore, from their plans in package/maps/levels.txt.

A plan is a grid of places, one letter each, joined by the trails - and |. A place becomes a clearing with its object
in the middle, a trail a way three tiles wide. Enemies, doors and road blocks stop the hero within a tile and a half,
so they get no clearing and nobody gets round them. Doors and road blocks belong between two upright trails.

Objects are numbered in the order of OBJECTS. The server relies on that: the nth lever opens the nth road block, gates
lead to each other in pairs, and the last creep is the chief. A fence has the number of the creep beside it, one of
whose soldiers walks in it.
"""
import random
from typing import NamedTuple
from xml.sax.saxutils import quoteattr

TILE = 32
# A landscape's tiles, four in a row. A way's tile is numbered by the SIDES on which the way goes on, 1 for the first;
# those from 15 on lie in its middle. The rest are strewn over the land.
WAY_TILES, LAND_TILES = 20, 4
STEP = 7, 6  # tiles from place to place
MARGIN = 7  # keeps the outer places clear of the buttons at the window's edges
SMALLEST = 40, 30  # fills any window
FIRST_NUMBER = 2  # 1 is the hero
BEND, CLEARING = "+", "."  # places without an object
OBJECTS = {  # type and size in tiles
    "C": ("camp", 4, 3),
    "S": ("pumpkin_store", 4, 4),
    "T": ("teleporter", 3, 2),
    "t": ("teleporter_bind", 3, 2),  # a pair of gates
    "u": ("teleporter_bind", 3, 2),  # another
    "1": ("organ", 2, 2),  # the lever of I
    "2": ("organ", 2, 2),  # and that of J
    "I": ("roadblock", 3, 2),
    "J": ("roadblock", 3, 2),
    "D": ("door", 4, 4),
    "X": ("treasure_box", 2, 2),
    "g": ("pickup_gold", 2, 2),
    "z": ("pickup_zeus", 2, 2),
    "h": ("pickup_hp", 2, 2),
    "m": ("pickup_mana", 2, 2),
    "v": ("pickup_movepoint", 2, 2),
    "k": ("pickup_key", 2, 2),
    "e": ("pickup_equipment", 2, 2),
    "c": ("pickup_collection_", 2, 2),
    "N": ("npc_hero", 2, 3),
    "M": ("creep", 3, 4),
    "W": ("creep", 3, 4),  # the chief
    "F": ("creep_fence", 8, 7),
}
NARROW = BEND + "IJDNMW"
SIDES = [(-1, 0), (1, 0), (0, -1), (0, 1)]
EQUIPMENT = range(26000, 26009)  # what any hero can wear, the better the later
# Background, the way's picture, that of fences, animated growth with the points that it covers, still growth.
SKINS = {
    "forest": (
        "6a9c4e",
        "map3_pass_1",
        "map3_stakes1",
        {f"static_map3_tree{i}": (170, 130) for i in (1, 2, 3, 4, 7)},
        ["map3_tree5", "map3_stone1", "map3_flower1", "map3_mushroom1"],
    ),
    "snowfield": (
        "f0f5fa",
        "map1_path_1",
        "map1_guidepost",
        {f"static_map1_pine{i}": (130, 80) for i in range(1, 11)},
        ["map1_iceberg_1", "map1_iceberg_2", "map1_casque"],
    ),
    "basement": (
        "4a3e4c",
        "map2_pass1",
        "map2_cage",
        {f"static_map2_candlestick{i}": (40, 62) for i in range(1, 6)},
        ["map2_pillar", "map2_grave_1", "map2_bone1"],
    ),
}


class Level(NamedTuple):
    name: str
    skin: str
    collection: str
    line: int  # of its name
    plan: list


def read(text):
    levels = []
    for number, line in enumerate(text.splitlines(), 1):
        if line.startswith("maplevel"):
            name, skin, collection = [*line.split(), "", ""][:3]
            levels.append(Level(name, skin, collection, number, []))
        elif levels and line.strip() and not line.startswith("#"):
            levels[-1].plan.append(line.rstrip())
    return levels


class Ground:
    """A plan in tiles, whose rows count from the top."""

    def __init__(self, plan, rng):
        self.letters = {
            (x, y): letter for y, row in enumerate(plan) for x, letter in enumerate(row) if letter != " "
        }
        last = [max(spot[axis] for spot in self.letters) // 2 for axis in (0, 1)]
        self.size = [max(SMALLEST[axis], last[axis] * STEP[axis] + 2 * MARGIN + 1) for axis in (0, 1)]
        self.origin = [(self.size[axis] - last[axis] * STEP[axis]) // 2 for axis in (0, 1)]
        self.way = set()
        for (x, y), letter in self.letters.items():
            if (x % 2, y % 2, letter) == (1, 0, "-"):
                self.trail((x - 1, y), (x + 1, y), rng.choice((-1, 0, 1)))
            elif (x % 2, y % 2, letter) == (0, 1, "|"):
                self.trail((x, y - 1), (x, y + 1), 0)
            elif x % 2 or y % 2 or letter not in [*OBJECTS, BEND, CLEARING]:
                raise ValueError(f"{letter!r} cannot stand in row {y + 1}, column {x + 1} of the plan")
            elif letter not in NARROW:
                self.clear(self.tile((x, y)), 2)

    def tile(self, place):
        return tuple(self.origin[axis] + place[axis] // 2 * STEP[axis] for axis in (0, 1))

    def clear(self, middle, reach):
        """A square of way; a clearing is without its corners."""
        steps = range(-reach, reach + 1)
        self.way |= {(middle[0] + x, middle[1] + y) for x in steps for y in steps if abs(x) + abs(y) < 4}

    def trail(self, start, end, swerve):
        if start not in self.letters or end not in self.letters:
            raise ValueError(
                f"the trail from row {start[1] + 1}, column {start[0] + 1} of the plan has a loose end"
            )
        (left, top), (right, bottom) = self.tile(start), self.tile(end)
        self.clear((left, top), 1)
        self.clear((right, bottom), 1)
        for x in range(left, right + 1):
            for y in range(top, bottom + 1):
                shift = swerve if left + 2 < x < right - 2 else 0
                self.way |= {(x + i, y) if left == right else (x, y + i + shift) for i in (-1, 0, 1)}

    def numbers(self):
        """Of the places with objects."""
        order = list(OBJECTS)
        places = [place for place, letter in self.letters.items() if letter in OBJECTS]
        places.sort(key=lambda place: order.index(self.letters[place]))
        numbers = {place: number for number, place in enumerate(places, FIRST_NUMBER)}
        for x, y in places:
            if self.letters[x, y] == "F":
                beside = [(x + 2 * i, y + 2 * j) for i, j in SIDES if (x + i, y + j) in self.letters]
                creeps = [place for place in beside if self.letters[place] in "MW"]
                if not creeps:
                    raise ValueError("a fence needs a trail to a creep")
                numbers[x, y] = numbers[creeps[0]]
        return numbers


def properties(values):
    inner = "".join(f'<property name="{name}" value="{value}"/>' for name, value in values.items())
    return f"<properties>{inner}</properties>" if values else ""


def element(x, top, w, h, values, gid=0, number=0):
    """An object. One with a tile is placed by its foot."""
    attributes = {
        "name": values.get("unittype", ""),
        "type": number,
        "x": x,
        "y": top,
        "width": w,
        "height": h,
    }
    if gid:
        attributes |= {"y": top + h, "gid": gid}
    text = " ".join(f"{key}={quoteattr(str(value))}" for key, value in attributes.items())
    return f"  <object {text}>{properties(values)}</object>"


class Tilesets:
    def __init__(self):
        self.lines, self.next = [], 1

    def add(self, picture, size, tile_size, tiles=({},)):
        """Gives the gid of its first tile; `tiles` are the properties of each."""
        first = self.next
        self.next += len(tiles)
        self.lines += [
            f' <tileset firstgid="{first}" name="{picture}" tilewidth="{tile_size[0]}" tileheight="{tile_size[1]}">',
            f'  <image source="{picture}.png" width="{size[0]}" height="{size[1]}"/>',
            *(f'  <tile id="{i}">{properties(values)}</tile>' for i, values in enumerate(tiles) if values),
            " </tileset>",
        ]
        return first


def objects(level, ground, facing_left):
    camp = next(place for place, letter in ground.letters.items() if letter == "C")
    for place, number in ground.numbers().items():
        letter = ground.letters[place]
        unittype, w, h = OBJECTS[letter]
        values = {"unittype": unittype + (level.collection if letter == "c" else "")}
        if letter == "F":
            values["creep_objid"] = number
        if letter == "e":
            values["item"] = EQUIPMENT[min(int(level.name[-2:]) // 3, len(EQUIPMENT) - 1)]
        x, y = (tile * TILE + TILE // 2 for tile in ground.tile(place))
        top = y - h * TILE if letter == "D" else y - h * TILE // 2  # a door stops the hero at its foot
        gid = facing_left if unittype == "creep" and place[0] > camp[0] else 0
        yield element(x - w * TILE // 2, top, w * TILE, h * TILE, values, gid, number)


def growth(ground, growing, still, sizes, rng):
    """Thick along the ways and thin elsewhere; nothing stands where it would hide one."""

    def fits(column, row, size):
        aside, above = round(size[0] / 2 / TILE - 0.5), round(size[1] / TILE)
        covered = ((column + x, row - y) for x in range(-aside, aside + 1) for y in range(above))
        return ground.way.isdisjoint(covered)

    for row in range(1, ground.size[1] + 1):
        for column in range(row % 2, ground.size[0], 2):
            near = any((column + 3 * x, row + 3 * y) in ground.way for x, y in SIDES)
            if rng.random() > (0.5 if near else 0.22):
                continue
            x, foot = column * TILE + TILE // 2, (row + 1) * TILE
            plant, picture = rng.choice(list(growing)), rng.choice(list(still))
            if rng.random() < (0.8 if growing[plant][0] > 2 * TILE else 0.2) and fits(column, row, growing[plant]):
                w, h = growing[plant]
                yield element(x - w // 2, foot - h, w, h, {"unittype": plant})
            elif rng.random() < 0.5 and fits(column, row, sizes[picture]):
                w, h = sizes[picture]
                yield element(x - w // 2, foot - h, w, h, {}, still[picture])


def fences(ground, gid, size):
    """The game draws only who walks in a fence; these stand at the corners of its clearing."""
    for place, letter in ground.letters.items():
        if letter == "F":
            x, y = (tile * TILE + TILE // 2 for tile in ground.tile(place))
            for i, j in (-1, -1), (1, -1), (-1, 1), (1, 1):
                yield element(
                    x + i * 5 * TILE // 2 - size[0] // 2, y + j * 2 * TILE - size[1] // 2, *size, {}, gid
                )


def layer(name, size, gid_at):
    width, height = size
    rows = (",".join(str(gid_at(x, y)) for x in range(width)) for y in range(height))
    return [
        f' <layer name="{name}" width="{width}" height="{height}">',
        '  <data encoding="csv">',
        ",\n".join(rows),
        "  </data>",
        " </layer>",
    ]


def make(level, sizes):
    if level.skin not in SKINS:
        raise ValueError(f"the landscape must be one of {', '.join(SKINS)}")
    if "".join(level.plan).count("C") != 1:
        raise ValueError("a plan needs one camp")
    background, way, fence, growing, still = SKINS[level.skin]
    rng = random.Random(level.name)
    ground = Ground(level.plan, rng)
    width, height = ground.size

    tilesets = Tilesets()
    paving = tilesets.add(way, sizes[way], (TILE, TILE), [{"pathinfo": 1}] * WAY_TILES + [{}] * LAND_TILES)
    still = {picture: tilesets.add(picture, sizes[picture], sizes[picture]) for picture in still}
    stakes = tilesets.add(fence, sizes[fence], sizes[fence])
    # Only a tile can say which way a creep looks. Its picture is never drawn.
    creep = tuple(side * TILE for side in OBJECTS["M"][1:])
    facing_left = tilesets.add("bigmap_creepflag", creep, creep, [{"unittype": "creep", "towards": "left"}])

    def way_tile(x, y):
        if (x, y) not in ground.way:
            return 0
        sides = sum(1 << bit for bit, (i, j) in enumerate(SIDES) if (x + i, y + j) in ground.way)
        return paving + (rng.randrange(15, WAY_TILES) if sides == 15 else sides)

    def land_tile(x, y):
        is_bare = (x, y) in ground.way or rng.random() > 0.3
        return 0 if is_bare else paving + WAY_TILES + rng.randrange(LAND_TILES)

    lines = [
        '<?xml version="1.0" encoding="UTF-8"?>',
        f'<map version="1.0" orientation="orthogonal" width="{width}" height="{height}"'
        f' tilewidth="{TILE}" tileheight="{TILE}" backgroundcolor="#{background}">',
        " <properties>",
        f'  <property name="skin" value="{level.skin}"/>',
        f'  <property name="id" value="{level.name}"/>',
        " </properties>",
        *tilesets.lines,
        *layer("land", ground.size, land_tile),
        *layer("path", ground.size, way_tile),
        ' <objectgroup name="objects">',
        *objects(level, ground, facing_left),
        *fences(ground, stakes, sizes[fence]),
        *growth(ground, growing, still, sizes, rng),
        " </objectgroup>",
        "</map>",
    ]
    return "\n".join(lines) + "\n"
