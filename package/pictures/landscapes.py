"""Backgrounds, and what grows and lies in them."""
import random
import re

import parts
import scenes
import signs
from canvas import INK, colour, own_hue, shade
from look import *


def grass(c, name):
    tone = {"snow": (238, 244, 250, 255), "under": (120, 108, 112, 255), "forest": (96, 158, 74, 255)}.get(
        name.split("_")[0], (130, 176, 82, 255)
    )
    if "snow" in name or name.startswith("map1"):
        tone = (238, 244, 250, 255)
    blades = max(3, c.w // 7)
    c.oval(0, c.h * 0.6, c.w, c.h * 1.3, tone, 0)
    for i in range(blades):
        x = c.w * (i + 0.5) / blades
        c.shape(
            [(x - 3.5, c.h), (x + (i % 3 - 1) * 3, c.h * (0.08 + 0.12 * (i % 3))), (x + 3.5, c.h)],
            shade(tone, 0.9 + 0.12 * (i % 3)),
            1,
            shade(tone, 0.55),
        )


def plant(kind):
    def draw(c, name):
        rng = random.Random(name)
        tone = colour(95 + rng.randrange(50), 0.5, 0.5 + 0.25 * rng.random())
        kind(c, c.w / 2, c.h - 2, min(c.w * 0.55, c.h * 0.42), tone)

    return draw


def flower(c, name):
    tone = colour(own_hue(name), 0.55, 0.95)
    for x, y in (0.28, 0.4), (0.7, 0.34), (0.5, 0.62):
        c.line([(c.w * x, c.h * y), (c.w * 0.5, c.h * 0.97)], (84, 146, 70, 255), 2)
        c.star(c.w * x, c.h * y, min(c.w, c.h) * 0.2, min(c.w, c.h) * 0.11, 6, tone)
        c.dot(c.w * x, c.h * y, min(c.w, c.h) * 0.06, YELLOW, 1)


def mushroom(c, name):
    c.box(c.w * 0.38, c.h * 0.45, c.w * 0.62, c.h * 0.97, PAPER, 1.5, 4)
    c.shape(
        [
            (c.w * 0.06, c.h * 0.55),
            (c.w * 0.25, c.h * 0.15),
            (c.w * 0.75, c.h * 0.15),
            (c.w * 0.94, c.h * 0.55),
        ],
        signs.RED,
    )
    for x, y in (0.35, 0.3), (0.62, 0.4):
        c.dot(c.w * x, c.h * y, c.h * 0.06, WHITE, 0)


def boulder(c, name):
    tone = (
        (196, 222, 242, 255)
        if re.search("ice", name)
        else (236, 120, 56, 255)
        if "lava" in name
        else colour(30, 0.08, 0.55 + own_hue(name) % 20 / 100)
    )
    scenes.rock(c, c.w / 2, c.h - 2, c.w * 0.48, tone)


def bones(c, name):
    c.line([(c.w * 0.15, c.h * 0.8), (c.w * 0.85, c.h * 0.6)], INK, c.h * 0.16)
    c.line([(c.w * 0.15, c.h * 0.8), (c.w * 0.85, c.h * 0.6)], parts.BONE, c.h * 0.1)
    signs.skull(c, c.w * 0.5, c.h * 0.4, min(c.w, c.h) * 0.33, parts.BONE)


def candle(c, name):
    c.box(c.w * 0.42, c.h * 0.45, c.w * 0.58, c.h * 0.95, PAPER, 1.5, 2)
    c.box(c.w * 0.2, c.h * 0.88, c.w * 0.8, c.h * 0.98, SLATE, 1.5, 2)
    signs.flame(c, c.w / 2, c.h * 0.25, min(c.w, c.h) * 0.2)


def road(c, name):
    """A worn patch of ground; several lie side by side as a path."""
    tone = {"1": (206, 218, 230, 255), "2": (126, 106, 104, 255), "3": (190, 160, 110, 255)}[name[3]]
    rng = random.Random(name)
    c.box(0, 0, c.w, c.h, tone, 0)
    for _ in range(16):
        x, y, r = rng.uniform(6, c.w - 6), rng.uniform(6, c.h - 6), rng.uniform(2, 6)
        c.oval(x - r * 1.5, y - r, x + r * 1.5, y + r, shade(tone, rng.choice((0.9, 1.2))), 0)


def boat(c, name):
    c.shape(
        [
            (c.w * 0.04, c.h * 0.5),
            (c.w * 0.96, c.h * 0.5),
            (c.w * 0.78, c.h * 0.94),
            (c.w * 0.22, c.h * 0.94),
        ],
        WOOD,
        2,
    )
    c.line([(c.w * 0.5, c.h * 0.5), (c.w * 0.5, c.h * 0.05)], shade(WOOD, 0.6), 3)
    c.shape([(c.w * 0.52, c.h * 0.08), (c.w * 0.88, c.h * 0.42), (c.w * 0.52, c.h * 0.42)], PAPER)


def backdrop(c, name):
    scenes.battlefield(c, ["common", "forest", "snowfield", "basement"][number(name) - 1])


RULES = [
    ("war_back_*", lambda c, name: scenes.battlefield(c, name.removeprefix("war_back_"))),
    ("w_map*", lambda c, name: scenes.world(c, number(name))),
    ("mystery_map*", lambda c, name: scenes.cave_map(c, number(name))),
    ("story1_*", lambda c, name: scenes.story(c, number(name) - 1)),
    ("back_*", backdrop),
    ("camp_bluesky camp_castle_back camp_forest_* camp_hillside_*", scenes.strip),
    ("*cloud*", scenes.cloud),
    ("*_wargrass* camp_*_grass camp_grass_front map?_grass*", grass),
    ("map?_pass* map?_path_*", road),
    ("map?_pine_*", plant(scenes.pine)),
    ("map?_tree*", plant(scenes.tree)),
    ("map?_flower*", flower),
    ("map?_mushroom*", mushroom),
    ("map?_boat_*", boat),
    ("map?_bone* map?_death* map?_grave_*", bones),
    ("map?_candlestick*", candle),
    ("map?_shield", icon(signs.shield)),
    ("map?_casque map?_hillside* map?_iceberg_* map?_icesurface map?_lava_* map?_stone*", boulder),
    ("camp_barrack_stone unitlab_stone[0-9]* bigmap_ground", boulder),
]
