"""The title screen: a valley full of bracken at dawn, the three heroes, and the game's name."""
import math
import random

import parts
from canvas import INK, Canvas, fade, shade
from look import *

DAWN = (255, 214, 140, 255)


def frond(c, x, y, length, angle, curl, tone):
    """A leaf of bracken from (x, y). Degrees clockwise from the right; it turns by `curl` on its way."""
    steps = 16
    for i in range(steps):
        along = i / steps
        heading = math.radians(angle + curl * along**1.6)
        dx, dy = math.cos(heading) * length / steps, math.sin(heading) * length / steps
        c.line([(x, y), (x + dx, y + dy)], tone, max(1, length / 90 * (1 - along)))
        reach = 4.4 * (1 - along) ** 0.8 + 0.3
        for side in (1, -1) if i > 1 else ():
            out_x, out_y = (-dy * side + dx * 0.45) * reach, (dx * side + dy * 0.45) * reach
            belly_x, belly_y = x + out_x * 0.3, y + out_y * 0.3
            leaflet = (x, y), (belly_x - dx * 0.45, belly_y - dy * 0.45), (x + out_x, y + out_y)
            c.shape([*leaflet, (belly_x + dx * 0.5, belly_y + dy * 0.5)], tone, 0)
        x, y = x + dx, y + dy


def bracken(c, x, foot, size, tone):
    for lean in -52, 50, -26, 24, -3:
        frond(c, x, foot, size * (1 - abs(lean) / 220), lean - 90, lean * 1.3 + 8, tone)


def hill(c, height_at, top, bottom):
    """From side to side, hazier towards its foot."""
    sheet = Canvas(c.w, c.h)
    edge = [(x, height_at(x)) for x in range(0, c.w + 8, 8)]
    crest = min(y for _, y in edge)
    sheet.slab(0, crest - 2, c.w, crest + 200, top, bottom)
    sheet.box(0, crest + 198, c.w, c.h, bottom, 0)
    sheet.cut([(0, 0), *edge, (edge[-1][0], 0)])
    c.lay(sheet)


def peaks(base, height, phase):
    def zigzag(t):
        return abs(t % 2 - 1)

    return lambda x: base - height * (0.7 * zigzag(x / 130 + phase) + 0.3 * zigzag(x / 47 + phase * 3)) * (
        0.35 + abs(x - 512) / 620
    )


def castle(c, x, foot, tone):
    c.box(x - 78, foot - 46, x + 78, foot + 30, tone, 0)
    for i in range(-6, 7):
        c.box(x + i * 12 - 3.5, foot - 53, x + i * 12 + 3.5, foot - 44, tone, 0)
    for dx, half, height in (-74, 13, 74), (-30, 15, 104), (8, 20, 138), (70, 14, 86):
        top = foot - height
        c.box(x + dx - half, top, x + dx + half, foot + 30, tone, 0)
        c.box(x + dx - half, top, x + dx - half + 4, foot - 46, (214, 136, 122, 255), 0)
        tip = top - half * 2.4
        c.shape([(x + dx - half - 5, top), (x + dx, tip), (x + dx + half + 5, top)], (128, 52, 78, 255), 0)
        c.line([(x + dx, tip), (x + dx, tip - 16)], tone, 1.5)
        c.shape([(x + dx, tip - 16), (x + dx + 17, tip - 12), (x + dx, tip - 7)], YELLOW, 0)
        c.box(x + dx - 2.5, top + 14, x + dx + 2.5, top + 26, DAWN, 0, 2.5)
    c.box(x - 2, foot - 26, x + 18, foot + 4, DAWN, 0, 9)


def fir(c, x, foot, height, tone):
    for i in range(4):
        y, half = foot - height * 0.2 * i, height * (0.27 - 0.055 * i)
        c.shape([(x - half, y), (x, y - height * 0.4), (x + half, y)], tone, 0)


def valley(c, name):
    rng = random.Random(name)
    c.slab(0, 0, c.w, 270, (32, 40, 92, 255), (134, 92, 148, 255))
    c.slab(0, 269, c.w, 400, (134, 92, 148, 255), (240, 146, 122, 255))
    c.slab(0, 399, c.w, 520, (240, 146, 122, 255), DAWN)
    for _ in range(70):
        y = rng.uniform(0, 230)
        c.dot(rng.uniform(0, c.w), y, rng.uniform(0.6, 1.5), fade(PAPER, round(230 - y * 0.8)), 0)
    c.glow(c.w / 2, 470, 300, fade(DAWN, 230), 1.7)
    for x, y, width in (130, 300, 230), (210, 322, 170), (850, 250, 240), (770, 274, 150), (640, 372, 200):
        c.box(x - width / 2, y - 7, x + width / 2, y + 7, (255, 190, 170, 70), 0, 7)

    hill(c, peaks(500, 170, 0.4), (150, 100, 146, 255), (238, 166, 142, 255))
    hill(c, peaks(545, 120, 1.3), (104, 76, 130, 255), (198, 134, 138, 255))

    def castle_hill(x):
        return 580 - 112 * math.exp(-(((x - 850) / 170) ** 2)) - 50 * math.exp(-(((x - 90) / 220) ** 2))

    castle(c, 850, 474, (62, 52, 98, 255))
    hill(c, castle_hill, (58, 58, 100, 255), (84, 100, 116, 255))
    for x in *range(10, 400, 19), *range(610, 760, 21), *range(950, 1030, 18):
        fir(c, x + rng.uniform(-6, 6), castle_hill(x) + 14, rng.uniform(38, 66), (50, 58, 94, 255))

    hill(c, lambda x: 606 + 16 * math.sin(x / 150 + 1), (74, 122, 88, 255), (26, 62, 62, 255))
    for x in range(20, c.w, 62):
        bracken(c, x + rng.uniform(-20, 20), rng.uniform(630, 668), rng.uniform(40, 58), (104, 150, 88, 255))
    for x in range(0, c.w, 96):
        bracken(c, x + rng.uniform(-24, 24), rng.uniform(715, 750), rng.uniform(70, 100), (48, 100, 72, 255))
    for x, size in (700, 150), (860, 190), (1000, 250), (10, 200):
        bracken(c, x, 780, size, (18, 46, 50, 255))
    for _ in range(26):
        c.glow(rng.uniform(0, c.w), rng.uniform(560, 740), rng.uniform(4, 8), DAWN)


def hero(c, style, look, x, foot, size):
    """Turned to the right, where the logo is."""
    sheet = Canvas(round(170 * size), round(220 * size))
    for dx in 78, 110:
        sheet.box((dx - 13) * size, 178 * size, (dx + 13) * size, 216 * size, BARK, 1.5, 8 * size)
    for part, width, height, across, down in (
        ("body", 92, 96, 94, 146),
        ("head", 96, 92, 92, 66),
        ("weapon", 38, 150, 36, 92),
    ):
        piece = Canvas(round(width * size), round(height * size))
        parts.draw(piece, style, part, look, "blue")
        sheet.lay(piece, round((across - width / 2) * size), round((down - height / 2) * size))
    sheet.line([(62 * size, 124 * size), (40 * size, 146 * size)], INK, 19 * size)
    sheet.line([(62 * size, 124 * size), (40 * size, 146 * size)], parts.PEOPLE[style][0], 16 * size)
    sheet.light(0, sheet.h)
    sheet.outline(1.2)
    sheet.mirror()
    c.lay(sheet, round(x - sheet.w / 2), round(foot - sheet.h))


def heroes(c, name):
    rock = (44, 52, 70, 255)
    c.shape([(0, 206), (120, 196), (300, 208), (338, 232), (372, 300), (0, 300)], rock, 0)
    c.shape([(0, 206), (120, 196), (300, 208), (338, 232), (200, 244), (0, 238)], (84, 126, 88, 255), 0)
    hero(c, "magi", "forest", 62, 220, 0.78)
    hero(c, "thunder", "thor", 268, 224, 0.8)
    hero(c, "soul", "knight", 166, 236, 0.98)
    for x, size in (20, 84), (130, 62), (240, 70), (336, 66):
        bracken(c, x, 306, size, (22, 58, 56, 255))


def sword(c, x, y, side):
    """Through (x, y), its tip up and to the side."""

    def at(along, across):
        return x + side * (along * 0.74 + across * 0.67), y - along * 0.67 + across * 0.74

    c.shape([at(-60, -10), at(128, -10), at(150, 0), at(128, 10), at(-60, 10)], (226, 232, 240, 255), 2)
    c.shape([at(-60, 0), at(146, 0), at(127, 8), at(-60, 8)], (170, 182, 202, 255), 0)


def shield(c, x, y, half, tone, edge):
    right = [(1, -1), (1, 0.1), (0.86, 0.55), (0.55, 0.95)]
    outline = [(0, -1.18), *right, (0, 1.3), *[(-dx, dy) for dx, dy in reversed(right)]]
    c.shape([(x + dx * half, y + dy * half) for dx, dy in outline], tone, edge)


def logo(c, name):
    x = c.w / 2
    for side in 1, -1:
        for lean, length, tone in (12, 200, MOSS), (32, 170, (112, 170, 76, 255)):
            frond(c, x + side * 40, 176, length, -90 + side * (90 - lean), side * 16, tone)
        sword(c, x, 118, side)
    shield(c, x, 88, 68, YELLOW, 2.5)
    shield(c, x, 88, 58, (38, 78, 66, 255), 1.5)
    frond(c, x - 6, 150, 118, -96, 40, DAWN)

    banner = Canvas(c.w, 140)
    ribbon(CRIMSON)(banner, name)
    c.lay(banner, 0, 128)
    for drop, tone, edge in (3, shade(CRIMSON, 0.4), 3.4), (0, INK, 3.2), (0, (255, 222, 120, 255), 1.3):
        c.text("BRACKEN FRAY", x, 196 + drop, c.w * 0.73, 70, tone, tone, edge)


RULES = [
    ("login_bg", valley),
    ("login_heros", heroes),
    ("login_logo", logo),
]
