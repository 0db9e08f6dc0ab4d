"""Houses, towers, walls and machines: in the camp, on maps and in battle."""
import math
import random

import parts
import scenes
import signs
from canvas import INK, colour, own_hue, shade
from look import *


def building(roof=None, mark=None):
    def draw(c, name):
        tone = roof or colour(own_hue(name), 0.5, 0.75)
        w, h = c.w, c.h
        c.oval(w * 0.02, h * 0.9, w * 0.98, h, (40, 40, 30, 70), 0)
        c.box(w * 0.14, h * 0.42, w * 0.86, h * 0.96, (216, 190, 146, 255), 2, 2)
        c.shape(
            [(w * 0.03, h * 0.46), (w * 0.24, h * 0.08), (w * 0.76, h * 0.08), (w * 0.97, h * 0.46)], tone, 2
        )
        for i in range(1, 4):
            c.line(
                [
                    (w * (0.24 - 0.05 * i), h * (0.08 + 0.095 * i)),
                    (w * (0.76 + 0.05 * i), h * (0.08 + 0.095 * i)),
                ],
                shade(tone, 0.7),
                1.5,
            )
        c.box(w * 0.4, h * 0.64, w * 0.6, h * 0.96, (98, 64, 44, 255), 1.5, w * 0.05)
        for x in 0.22, 0.68:
            c.box(w * x, h * 0.55, w * (x + 0.1), h * 0.68, (250, 226, 140, 255), 1.5, 1)
        if mark:
            mark(c, w / 2, h * 0.27, min(w, h) * 0.12)

    return draw


def gate(c, name):
    """Two turrets and an arch; the portcullis is a picture of its own."""
    w, h, stone = c.w, c.h, (186, 176, 162, 255)
    c.box(w * 0.1, h * 0.3, w * 0.9, h * 0.99, shade(stone, 0.9), 2)
    for left in 0.01, 0.75:
        c.box(w * left, h * 0.2, w * (left + 0.24), h * 0.99, stone, 2)
        c.shape(
            [(w * left, h * 0.2), (w * (left + 0.12), h * 0.02), (w * (left + 0.24), h * 0.2)], CRIMSON, 2
        )
        c.box(w * (left + 0.08), h * 0.32, w * (left + 0.16), h * 0.44, NIGHT, 0, 6)
    c.box(w * 0.28, h * 0.5, w * 0.72, h * 1.3, NIGHT, 2, w * 0.2)
    signs.shield(c, w / 2, h * 0.4, w * 0.1)


def portcullis(c, name):
    for x in 0.2, 0.4, 0.6, 0.8:
        c.box(c.w * x - 7, c.h * 0.14, c.w * x + 7, c.h, WOOD, 2.5, 5)
    for y in 0.3, 0.55, 0.8:
        c.box(c.w * 0.08, c.h * y - 6, c.w * 0.92, c.h * y + 6, SLATE, 2.5, 3)


def pavilion(c, name):
    w, h, cloth = c.w, c.h, (72, 150, 128, 255)
    c.oval(w * 0.02, h * 0.9, w * 0.98, h, (40, 40, 30, 70), 0)
    for i in range(6):
        x0, x1, tone = w * (0.11 + 0.13 * i), w * (0.24 + 0.13 * i), PAPER if i % 2 else cloth
        c.box(x0, h * 0.5, x1 + 1, h * 0.96, shade(tone, 0.92))
        c.shape(
            [(w * (0.02 + 0.16 * i), h * 0.54), (w / 2, h * 0.14), (w * (0.18 + 0.16 * i), h * 0.54)], tone
        )
    c.shape([(w * 0.36, h * 0.96), (w / 2, h * 0.58), (w * 0.64, h * 0.96)], NIGHT)
    signs.crown(c, w / 2, h * 0.1, h * 0.09)


def mine(c, name):
    w, h = c.w, c.h
    scenes.rock(c, w / 2, h - 3, w * 0.49, (158, 140, 120, 255))
    c.box(w * 0.36, h * 0.56, w * 0.64, h - 3, NIGHT, 0)
    for x in 0.34, 0.66:
        c.box(w * x - 5, h * 0.54, w * x + 5, h - 3, WOOD)
    c.box(w * 0.26, h * 0.48, w * 0.74, h * 0.57, WOOD)
    for x, y in (0.17, 0.8), (0.82, 0.76):
        signs.crystal(c, w * x, h * y, 9, YELLOW)


def laboratory(c, name):
    w, h = c.w, c.h
    c.box(w * 0.2, h * 0.42, w * 0.8, h * 0.98, (196, 188, 204, 255), 2)
    c.shape(
        [(w * 0.06, h * 0.48), (w * 0.42, h * 0.04), (w * 0.58, h * 0.04), (w * 0.94, h * 0.48)], VIOLET, 2
    )
    c.box(w * 0.4, h * 0.68, w * 0.6, h * 0.98, BARK, 1.5, w * 0.05)
    signs.potion(c, w / 2, h * 0.3, w * 0.11, GREEN)


def tower(c, name):
    w, h = c.w, c.h
    stone = colour(30 + own_hue(name) % 30, 0.12, 0.72)
    c.box(w * 0.2, h * 0.25, w * 0.8, h * 0.98, stone, 2)
    for i in range(4):
        c.box(w * (0.14 + i * 0.19), h * 0.1, w * (0.28 + i * 0.19), h * 0.27, stone, 1.5)
    for i in range(3):
        c.line(
            [(w * 0.22, h * (0.45 + 0.17 * i)), (w * 0.78, h * (0.45 + 0.17 * i))], shade(stone, 0.75), 1.5
        )
    c.box(w * 0.42, h * 0.36, w * 0.58, h * 0.56, NIGHT, 1, w * 0.08)


STAKES = {"green": GREEN, "purple": VIOLET, "yellow": YELLOW}


def planks(c, name):
    """Wood that gates, walls and barricades are nailed together from."""
    count = max(1, round(c.w / 18))
    tone = STAKES.get(name.rpartition("_")[2].rstrip("0123456789"), WOOD)
    for i in range(count):
        x0, x1 = c.w * i / count, c.w * (i + 1) / count
        top = c.h * (0.1 + 0.07 * ((i * 5) % 3))
        c.shape(
            [
                (x0 + 1, c.h - 1),
                (x0 + 1, top),
                ((x0 + x1) / 2, max(1, top - c.h * 0.09)),
                (x1 - 1, top),
                (x1 - 1, c.h - 1),
            ],
            shade(tone, 0.9 + 0.1 * (i % 3)),
        )
    if count > 1:
        c.line([(2, c.h * 0.45), (c.w - 2, c.h * 0.45)], shade(tone, 0.6), 3)


WALLS = {
    "battle": (178, 142, 98, 255),
    "forest": (126, 146, 84, 255),
    "snow": (196, 212, 230, 255),
    "under": (120, 104, 118, 255),
}


def stockade(c, name):
    """A piece of the wall; the higher its number, the more is broken off."""
    kind, damage = name.split("_")[0], number(name) - 1
    tone, rng = WALLS[kind], random.Random(name)
    for i in range(4):
        x0, x1 = c.w * i / 4, c.w * (i + 1) / 4
        top = c.h * min(0.82, 0.08 + damage * 0.17 * (0.4 + rng.random()))
        c.shape(
            [
                (x0 + 1, c.h - 1),
                (x0 + 1, top + 7),
                ((x0 + x1) / 2, top),
                (x1 - 1, top + 7),
                (x1 - 1, c.h - 1),
            ],
            shade(tone, 0.92 + 0.08 * (i % 2)),
        )
    c.line([(2, c.h * 0.84), (c.w - 2, c.h * 0.84)], shade(tone, 0.55), 4)


def sails(c, name):
    for angle in 45, 135, 225, 315:
        a = math.radians(angle)
        x, y = c.w / 2 + math.cos(a) * c.w * 0.44, c.h / 2 + math.sin(a) * c.h * 0.44
        b = math.radians(angle + 28)
        c.shape(
            [
                (c.w / 2, c.h / 2),
                (x, y),
                (c.w / 2 + math.cos(b) * c.w * 0.42, c.h / 2 + math.sin(b) * c.h * 0.42),
            ],
            PAPER,
        )
    c.dot(c.w / 2, c.h / 2, 5, WOOD)


def roast(c, name):
    c.line([(2, c.h / 2), (c.w - 2, c.h / 2)], INK, 3)
    c.oval(c.w * 0.2, c.h * (0.2 + 0.02 * (number(name) % 5)), c.w * 0.8, c.h * 0.8, (190, 110, 60, 255))
    c.arc(c.w / 2, c.h / 2, c.h * 0.18, 200, 300, (240, 180, 120, 255), 2)


def dial(c, name):
    """The lottery's wheel."""
    r = min(c.w, c.h) / 2 - 1
    c.dot(c.w / 2, c.h / 2, r, WOOD, 2)
    for i in range(8):
        a, b = math.radians(i * 45), math.radians(i * 45 + 45)
        c.shape(
            [
                (c.w / 2, c.h / 2),
                (c.w / 2 + math.cos(a) * r * 0.9, c.h / 2 + math.sin(a) * r * 0.9),
                (c.w / 2 + math.cos(b) * r * 0.9, c.h / 2 + math.sin(b) * r * 0.9),
            ],
            colour(i * 45, 0.5, 0.9),
        )
    c.dot(c.w / 2, c.h / 2, r * 0.2, YELLOW)


def airship(c, name):
    w, h = c.w, c.h
    if "body" in name or name == "camp_airship":
        c.oval(w * 0.02, h * 0.04, w * 0.98, h * 0.7, (222, 126, 74, 255), 2)
        for x in 0.3, 0.5, 0.7:
            c.arc(w * x, h * 0.37, h * 0.32, 250, 290, shade((222, 126, 74, 255), 0.7), 2)
        c.box(w * 0.32, h * 0.72, w * 0.68, h * 0.97, WOOD, 2, 4)
    else:
        parts.draw(c, "copter", ["wheel", "barrel", "flag", "cart"][number(name) % 4], None, "blue")


def stripes(c, name):
    """Wings of a closing door."""
    c.box(0, 0, c.w, c.h, WOOD, 0)
    for i in range(0, c.h, 44):
        c.line([(0, i), (c.w, i)], shade(WOOD, 0.6), 3)
        for x in range(24, c.w, 120):
            c.dot(x + (i // 44 % 2) * 50, i + 22, 3, shade(WOOD, 0.5), 0)
    c.box(0, 0, c.w, c.h, (0, 0, 0, 0), 6, 0, shade(WOOD, 0.5))


RULES = [
    ("blacksmith_house*", building((112, 112, 128, 255), signs.hammer)),
    ("camp_barrack_buildings", building((186, 76, 62, 255), signs.swords)),
    ("camp_shop", building((226, 160, 60, 255), signs.bag)),
    ("coin_mine", mine),
    ("unitlab_stone", laboratory),
    ("camp_gate*", gate),
    ("camp_gate2", portcullis),
    ("league*", building((76, 122, 190, 255), signs.flag)),
    ("tent_tent*", pavilion),
    ("map?_house_* map?_icecastle_* landing[0-9]*", building()),
    ("camp_testtower* map?_pillar", tower),
    ("*_wall_[0-9]stake*", stockade),
    ("*_wallpiece* battle_wall_stakes_* template_wall*", planks),
    ("camp_barrack_buildings[0-9]* camp_barrack_door", planks),
    ("map?_cage map?_guidepost map?_stakes* map?_wall roadblock_obstacle*", planks),
    ("door_part*", planks),
    ("camp_windmill", sails),
    ("camp_barbecue*", roast),
    ("camp_lottery_turntable", dial),
    ("camp_lottery_base", icon(signs.stand)),
    ("camp_lottery_pointer", icon(signs.arrow_down, RED, 0.8)),
    ("camp_airship airship_*", airship),
    ("airship_2", sails),  # its propeller
    ("ss_doorswitch_wood", stripes),
    ("blacksmith_*", icon(signs.hammer)),
    ("camp_flag[0-9]", icon(signs.flag)),
    ("chest_box", icon(signs.chest)),
    ("chest_?_wing", lambda c, name: parts.draw(c, "pikeman", "wing", None, None)),
    ("coin_mine[0-9]*", icon(signs.coin)),
    ("tent_clock*", icon(signs.clock)),
    ("unitlab_gem*", icon(signs.gem, VIOLET)),
]
