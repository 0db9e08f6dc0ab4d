"""What makes the camp a place that is lived in: its light, its road, and the things that stand about."""
import math
import random

import scenes
from canvas import fade, shade
from look import *

SUNLIGHT = (255, 244, 190, 255)
EARTH = (196, 168, 112, 255)


def sun(c, name):
    """It stands in the upper right corner of the screen."""
    c.glow(c.w, 0, c.w, SUNLIGHT)
    c.dot(c.w, 0, c.w * 0.45, (255, 250, 222, 255), 0)


def sunshine(c, name):
    """Widens away from the sun, which is at its right end, and fades on the way."""
    for i in range(1, 13):
        length, spread = c.w * i / 12, c.h / 2 * (1.08 - i / 12)
        c.oval(c.w - length, c.h / 2 - spread, c.w, c.h / 2 + spread, fade(SUNLIGHT, 9), 0)


def meadow(c, name):
    """The ground, with the road that runs through the camp; left and right edge fit each other."""
    rng = random.Random(name)
    c.blend((146, 192, 96, 255), (104, 158, 72, 255))

    def edge(y, turns, height):
        return [(x, y + height * math.sin(math.tau * turns * x / c.w)) for x in range(-10, c.w + 20, 10)]

    far, near = c.h - 128, c.h - 38
    for _ in range(150):
        x, y = rng.uniform(8, c.w - 8), rng.uniform(10, c.h - 2)
        tone = rng.choice(((112, 168, 74, 255), (172, 210, 114, 255)))
        c.line([(x - 4, y), (x - 2, y - 6), (x, y), (x + 3, y - 5), (x + 4, y)], tone, 1.5)
    c.shape(edge(far - 5, 3, 7) + edge(near + 5, 2, 9)[::-1], fade(EARTH, 110), 0)
    c.shape(edge(far, 3, 6) + edge(near, 2, 8)[::-1], EARTH, 0)
    for y in far + 30, near - 28:
        c.line(edge(y, 2, 4), shade(EARTH, 0.93), 4)
    for _ in range(60):
        x, y, r = rng.uniform(10, c.w - 10), rng.uniform(far + 12, near - 12), rng.uniform(1.5, 3.5)
        c.oval(x - r * 1.6, y - r, x + r * 1.6, y + r, shade(EARTH, rng.choice((0.82, 1.15))), 0)


def shadow_below(c):
    c.oval(1, c.h - 14, c.w - 1, c.h, (40, 40, 30, 60), 0)


def army_tent(c, name):
    w, h = c.w, c.h
    shadow_below(c)
    c.shape([(w * 0.36, 6), (w * 0.74, 10), (w - 4, h - 10), (w * 0.62, h - 5)], shade(PARCHMENT, 0.86))
    c.shape([(5, h - 6), (w * 0.36, 6), (w * 0.66, h - 5)], PARCHMENT)
    c.shape([(w * 0.24, h - 6), (w * 0.36, h * 0.42), (w * 0.48, h - 6)], NIGHT, 0)
    c.line([(w * 0.36, 6), (w * 0.74, 10)], CRIMSON, 4)


def stores(c, name):
    """A crate, a barrel and a sack."""
    h = c.h
    shadow_below(c)
    c.box(6, h - 46, 46, h - 6, OAK, 1.5, 2)
    c.line([(8, h - 44), (44, h - 8)], BARK, 2)
    c.line([(44, h - 44), (8, h - 8)], BARK, 2)
    c.box(48, h - 50, 80, h - 5, WOOD, 1.5, 10)
    for y in 38, 18:
        c.line([(49, h - y), (79, h - y)], SLATE, 3)
    c.oval(32, h - 26, 60, h - 2, SAND)


def fence(c, name):
    for y in 0.4, 0.68:
        c.box(0, c.h * y - 3, c.w, c.h * y + 3, OAK, 1)
    for x in 0.17, 0.5, 0.83:
        c.box(c.w * x - 4, c.h * 0.14, c.w * x + 4, c.h - 2, WOOD, 1.5, 3)


def rocks(c, name):
    scenes.rock(c, c.w * 0.42, c.h - 3, c.h * 0.55)
    scenes.rock(c, c.w * 0.74, c.h - 2, c.h * 0.3)


def flowers(c, name):
    scenes.bush(c, c.w / 2, c.h - 6, c.h * 0.7, (92, 156, 76, 255))
    for x, y, tone in (0.28, 0.62, PAPER), (0.48, 0.4, RED), (0.56, 0.7, YELLOW), (0.72, 0.6, RED):
        c.star(c.w * x, c.h * y, 5.5, 3, 5, tone, 0.8)


def dummy(c, name):
    w, h = c.w, c.h
    c.box(w / 2 - 3, h * 0.3, w / 2 + 3, h - 1, WOOD, 1)
    c.box(w * 0.1, h * 0.38, w * 0.9, h * 0.46, WOOD, 1)
    c.oval(w * 0.3, h * 0.3, w * 0.7, h * 0.78, SAND, 1.2)
    c.dot(w / 2, h * 0.54, w * 0.09, CRIMSON, 0)
    c.dot(w / 2, h * 0.17, w * 0.14, SAND, 1.2)


def flagpole(c, name):
    c.box(c.w / 2 - 2, 4, c.w / 2 + 2, c.h - 1, WOOD, 1)
    c.dot(c.w / 2, 5, 4, YELLOW, 1)


def pennant(c, name):
    """Flies from its middle, where the pole is."""
    c.shape([(c.w / 2, 3), (c.w - 2, c.h * 0.3), (c.w * 0.86, c.h / 2), (c.w - 2, c.h * 0.7), (c.w / 2, c.h - 3)], CRIMSON)


def grill(c, name):
    """Two forks for the spit, and the logs between them."""
    w, h = c.w, c.h
    for x in 0.06, 0.94:
        c.line([(w * x, 2), (w * x, h - 2)], BARK, 3)
    c.box(w * 0.24, h * 0.8, w * 0.76, h * 0.9, WOOD, 1, 3)
    for x in 0.2, 0.4, 0.6, 0.8:
        scenes.rock(c, w * x, h - 1, w * 0.1)


RULES = [
    ("camp_sun", sun),
    ("camp_sunshine", sunshine),
    ("camp_grassland", meadow),
    ("tent_tent2", army_tent),
    ("tent_tent3", stores),
    ("camp_fence_wood", fence),
    ("camp_rock", rocks),
    ("camp_flower", flowers),
    ("camp_barrack_wood", dummy),
    ("camp_flagbase", flagpole),
    ("camp_flag1", pennant),
    ("camp_barbecue1", grill),
]
