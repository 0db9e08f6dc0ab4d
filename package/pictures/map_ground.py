"""The ground of the maps, their fog, and the larger things that stand on them.

Their atlas is drawn without smoothing, for the fog's sake, so each is as large as it is shown.
"""
import math
import random

import maps
import signs
from canvas import INK, Canvas, shade
from look import *
from PIL import Image

FOG = 34, 36, 54
SHADOW = (20, 24, 20, 70)
WAYS = {"1": (190, 204, 222, 255), "2": (128, 112, 112, 255), "3": (198, 168, 116, 255)}


def way_tile(tone, sides, rng):
    """`sides` are the flags of maps.SIDES on which the way goes on; on the others it has a verge."""
    size = maps.TILE
    c = Canvas(size, size)
    left, right, top, bottom = (sides >> i & 1 for i in range(4))
    for margin, colour in (0, shade(tone, 0.74)), (3, tone):
        near = [-size if goes_on else margin for goes_on in (left, top)]
        far = [2 * size if goes_on else size - margin for goes_on in (right, bottom)]
        c.box(*near, *far, colour, 0, 15 - margin)
    for _ in range(rng.randrange(3)):
        x, y, r = rng.uniform(9, size - 9), rng.uniform(9, size - 9), rng.uniform(1.2, 2.6)
        c.oval(x - r * 1.5, y - r, x + r * 1.5, y + r, shade(tone, rng.choice((0.88, 1.15))), 0)
    return c


def land_tile(skin, rng):
    """Lies on the map's plain colour: a tuft, a drift or a flagstone."""
    c = Canvas(maps.TILE, maps.TILE)
    x, y = rng.uniform(11, 21), rng.uniform(14, 26)
    if skin == "3":
        for lean in -4, 0, 4:
            c.line([(x + lean / 2, y), (x + lean * 1.3, y - 9 + abs(lean) / 2)], (78, 128, 60, 255), 1.6)
    elif skin == "1":
        c.arc(x, y, rng.uniform(6, 10), 205, 335, (206, 220, 238, 255), 2)
    else:
        c.box(2, y - 12, 30, y + 4, (64, 53, 67, 255), 0, 3)
    return c


def tiles(c, name):
    rng = random.Random(name)
    for index in range(maps.WAY_TILES + maps.LAND_TILES):
        is_way = index < maps.WAY_TILES
        tile = way_tile(WAYS[name[3]], min(index, 15), rng) if is_way else land_tile(name[3], rng)
        c.lay(tile, index % 4 * maps.TILE, index // 4 * maps.TILE)


def fog(c, name):
    """A block that is clear at some corners. Its edges depend on those alone, so that neighbours fit."""
    kind, variant = int(name[4]), number(name)
    halves = (0, 0, 1, 1) if variant < 3 else (0, 1, 1, 0) if variant == 6 else (1, 0, 1, 0)
    top_left, top_right, bottom_left, bottom_right = [(0, 0, 0, 0), (0, 0, 1, 0), halves, (1, 0, 1, 1)][kind]
    picture = Image.new("RGBA", (c.w, c.h))
    for x in range(c.w):
        for y in range(c.h):
            u, v = x / (c.w - 1), y / (c.h - 1)
            clear = (top_left * (1 - u) + top_right * u) * (1 - v) + (bottom_left * (1 - u) + bottom_right * u) * v
            inside = (math.sin(math.pi * u) * math.sin(math.pi * v)) ** 2
            billow = inside * math.sin(5 * (u + v) + 2 * variant)
            thick = 1 - min(1, max(0, clear + 0.04 * billow * (kind > 0)))
            light = round(5 * inside) if variant and not kind else 0
            picture.putpixel((x, y), (*(part + light for part in FOG), round(255 * thick**2 * (3 - 2 * thick))))
    c.paste(picture, c.w / 2, c.h / 2)


def tent(c, name):
    cloth, foot = (240, 220, 170, 255), c.h - 12
    c.oval(0, foot - 12, c.w, c.h, SHADOW, 0)
    c.shape([(c.w / 2, 4), (c.w - 8, foot), (8, foot)], cloth, 2)
    for side in -1, 1:
        c.shape([(c.w / 2, 4), (c.w * (0.5 + side * 0.32), foot), (c.w * (0.5 + side * 0.21), foot)], CRIMSON, 1)
    c.shape([(c.w / 2, c.h * 0.42), (c.w * 0.63, foot), (c.w * 0.37, foot)], NIGHT, 1.5)


def hut(c, name):
    foot = c.h - 12
    c.oval(0, foot - 12, c.w, c.h, SHADOW, 0)
    c.box(16, c.h * 0.42, c.w - 16, foot, OAK, 2, 2)
    c.shape([(4, c.h * 0.48), (26, 6), (c.w - 26, 6), (c.w - 4, c.h * 0.48)], SLATE, 2)
    c.box(c.w / 2 - 11, c.h * 0.58, c.w / 2 + 11, foot, NIGHT, 1.5, 3)
    signs.swords(c, c.w / 2, c.h * 0.27, 15)


def plate_in_ground(tone):
    def draw(c, name):
        c.oval(1, 7, c.w - 1, c.h - 1, shade(STONE, 0.7), 2)
        c.oval(1, 1, c.w - 1, c.h - 7, shade(STONE, 1.15), 2)
        for ring, light in enumerate((0.35, 0.9, 0.5, 1.2, 1.6)):
            x, y = 11 + 7.5 * ring, 7 + 4.2 * ring
            c.oval(x, y, c.w - x, c.h - 6 - y, shade(tone, light), 0)

    return draw


def door_wing(c, name):
    for board in range(3):
        c.box(c.w * board / 3, 1, c.w * (board + 1) / 3, c.h - 1, shade(WOOD, 0.85 + 0.1 * (board % 2)), 1.5, 2)
    for y in 0.25, 0.75:
        c.box(0, c.h * y - 4, c.w, c.h * y + 4, SLATE, 1.2)
    c.dot(c.w * (0.82 if name.endswith("1") else 0.18), c.h / 2, 5, YELLOW, 1.2)


def door_frame(c, name):
    for x in 1, c.w - 33:
        for course in range(5):
            top = 26 + course * (c.h - 27) / 5
            c.box(x, top, x + 32, top + (c.h - 27) / 5, shade(STONE, 0.9 + 0.15 * (course % 2)), 2, 3)
    c.box(1, 8, c.w - 1, 36, shade(STONE, 1.15), 2, 5)
    signs.key(c, c.w / 2, 20, 17)


def stakes(c, name):
    for i in range(3):
        left, right, top = c.w * i / 3 + 1, c.w * (i + 1) / 3 - 1, 2 + 6 * (i % 2)
        corners = [(left, c.h - 2), (left, top + 14), ((left + right) / 2, top), (right, top + 14), (right, c.h - 2)]
        c.shape(corners, shade(WOOD, 0.9 + 0.15 * (i % 2)), 1.5)
    c.box(0, c.h * 0.55, c.w, c.h * 0.55 + 8, CRIMSON, 1.2, 1)


def sockets(c, name):
    """What is left of a road block when its stakes have sunk."""
    c.box(1, 1, c.w - 1, c.h - 1, STONE, 1.5, 6)
    for i in range(6):
        x = 5 + (c.w - 10) * (i + 0.5) / 6
        c.oval(x - 6, 4, x + 6, c.h - 4, INK, 0)


RULES = [
    ("map1_path_1 map2_pass1 map3_pass_1", tiles),
    ("fog_*", fog),
    ("bigmap_campbase", tent),
    ("bigmap_troopsflag", hut),
    ("map_teleporter", plate_in_ground(VIOLET)),
    ("teleporter_bind", plate_in_ground(TEAL)),
    ("door_part1 door_part2", door_wing),
    ("door_part3", door_frame),
    ("roadblock_obstacle1 roadblock_obstacle2", stakes),
    ("roadblock_chassis", sockets),
]
