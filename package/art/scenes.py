"""Landscapes: everything that lies far away or fills the screen."""
import math
import random

import routes
import signs
from canvas import colour, shade

# sky at the top, sky at the horizon, far hills, ground
SKINS = {
    "common": ((120, 190, 235, 255), (222, 240, 246, 255), (130, 170, 150, 255), (150, 184, 98, 255)),
    "forest": ((134, 198, 214, 255), (226, 240, 212, 255), (70, 128, 92, 255), (112, 164, 82, 255)),
    "snowfield": ((150, 186, 222, 255), (236, 244, 250, 255), (164, 186, 210, 255), (232, 240, 246, 255)),
    "basement": ((44, 36, 52, 255), (96, 72, 84, 255), (66, 54, 70, 255), (112, 92, 92, 255)),
    "worldboss": ((92, 44, 52, 255), (238, 150, 92, 255), (104, 56, 58, 255), (150, 104, 80, 255)),
}


def ridge(c, base, height, tone, seed, steps=9, edge=1.5):
    """A line of hills from side to side, filled down to the lower edge."""
    rng = random.Random(seed)
    phase = rng.random() * 6
    # Whole waves only, so that the right end fits the left one.
    slow, fast = (round(pace * steps * 4 / math.tau) * math.tau / (steps * 4) for pace in (0.55, 1.3))
    points = [
        (
            c.w * i / (steps * 4),
            base - height * (0.5 + 0.28 * math.sin(phase + i * slow) + 0.22 * math.sin(phase * 2 + i * fast)),
        )
        for i in range(steps * 4 + 1)
    ]
    c.shape(
        [(-4, c.h + 4)] + [(-4, points[0][1])] + points + [(c.w + 4, points[-1][1]), (c.w + 4, c.h + 4)],
        tone,
        edge,
        shade(tone, 0.6),
    )


def battlefield(c, skin):
    """The horizon lies high enough for the totems behind the last row to stand on the ground."""
    top, low, hills, ground = SKINS[skin]
    c.blend(top, low)
    horizon = c.h * 0.21
    if skin == "worldboss":
        c.glow(c.w * 0.5, horizon, c.h * 0.25, (255, 230, 150, 255), 2)
    ridge(c, horizon + 10, c.h * 0.16, shade(hills, 1.25), skin + "far")
    ridge(c, horizon + 14, c.h * 0.08, hills, skin + "near")
    c.box(0, horizon, c.w, c.h, ground, 0)
    rng = random.Random(skin)
    for _ in range(90):  # blades, stones or cracks, larger towards the front
        x, near = rng.random() * c.w, rng.random()
        y = horizon + 12 + near * (c.h - horizon - 20)
        size = 3 + 9 * near
        c.line(
            [(x - size, y), (x, y - size * 0.5), (x + size, y)],
            shade(ground, rng.choice((0.82, 1.25))),
            1 + near * 2,
        )
    for i in range(12):
        # None is cut by an edge: from wave to wave the two edges meet in the middle of the screen.
        x = min(max(c.w * (i + 0.5) / 12 + rng.uniform(-24, 24), 50), c.w - 50)
        {"forest": tree, "snowfield": pine, "common": bush, "basement": pillar, "worldboss": pillar}[skin](
            c, x, horizon + 14, 26 + rng.random() * 26
        )


def tree(c, x, foot, r, tone=(78, 148, 74, 255)):
    c.box(x - r * 0.13, foot - r, x + r * 0.13, foot, signs.WOOD)
    for dx, dy, size in (-0.4, -1.1, 0.5), (0.4, -1.15, 0.5), (0, -1.55, 0.6):
        c.dot(x + dx * r, foot + dy * r, r * size, tone, 1.5, shade(tone, 0.55))
    c.dot(x - r * 0.15, foot - r * 1.6, r * 0.3, shade(tone, 1.25), 0)


def pine(c, x, foot, r, tone=(86, 134, 122, 255)):
    c.box(x - r * 0.1, foot - r * 0.5, x + r * 0.1, foot, signs.WOOD)
    for i in range(3):
        y, size = foot - r * (0.35 + 0.55 * i), r * (0.75 - 0.17 * i)
        c.shape([(x - size, y), (x, y - r * 0.9), (x + size, y)], tone, 1.5, shade(tone, 0.5))
        c.shape(
            [(x - size * 0.35, y - r * 0.58), (x, y - r * 0.9), (x + size * 0.35, y - r * 0.58)],
            (246, 250, 255, 255),
            0,
        )


def bush(c, x, foot, r, tone=(110, 160, 84, 255)):
    for dx, size in (-0.5, 0.42), (0.5, 0.4), (0, 0.56):
        c.dot(x + dx * r, foot - size * r * 0.8, r * size, tone, 1.5, shade(tone, 0.55))


def pillar(c, x, foot, r, tone=(138, 124, 128, 255)):
    c.box(x - r * 0.3, foot - r * 2, x + r * 0.3, foot, tone)
    c.box(x - r * 0.42, foot - r * 2.2, x + r * 0.42, foot - r * 1.95, shade(tone, 1.2))
    c.box(x - r * 0.42, foot - r * 0.2, x + r * 0.42, foot, shade(tone, 0.8))


def rock(c, x, foot, r, tone=(150, 146, 142, 255)):
    c.shape(
        [
            (x - r, foot),
            (x - r * 0.8, foot - r * 0.6),
            (x - r * 0.2, foot - r),
            (x + r * 0.5, foot - r * 0.8),
            (x + r, foot - r * 0.25),
            (x + r * 0.9, foot),
        ],
        tone,
    )
    c.shape(
        [(x - r * 0.6, foot - r * 0.5), (x - r * 0.2, foot - r * 0.9), (x + r * 0.1, foot - r * 0.5)],
        shade(tone, 1.3),
        0,
    )


def cloud(c, name=""):
    w, h = c.w, c.h
    white = (255, 255, 255, 235)
    for x, y, r in (0.28, 0.62, 0.3), (0.5, 0.42, 0.38), (0.72, 0.6, 0.32):
        c.oval(w * x - w * r * 0.6, h * (y - r), w * x + w * r * 0.6, h * (y + r), white, 0)
    c.box(w * 0.1, h * 0.6, w * 0.9, h * 0.92, white, 0, h * 0.16)


def world(c, index):
    """A map of a country: sea, land and a road."""
    tones = [
        (188, 206, 132, 255),
        (214, 226, 234, 255),
        (196, 208, 222, 255),
        (150, 190, 120, 255),
        (150, 122, 130, 255),
    ]
    land = tones[index % len(tones)]
    c.blend((110, 168, 200, 255), (84, 140, 180, 255))
    rng = random.Random(index)
    points = []
    for i in range(28):
        angle = i / 28 * math.tau
        far = 0.42 + rng.uniform(-0.04, 0.05)
        points.append((c.w / 2 + math.cos(angle) * c.w * far, c.h / 2 + math.sin(angle) * c.h * far))
    c.shape(points, land, 3, shade(land, 0.5))
    flags = [(x, c.h - y - 6) for x, y in list(routes.WORLD.values())[index]]
    road = winding(flags)
    c.line(road, shade(land, 0.72), 13)
    c.line(road, shade(land, 1.3), 9)
    places = [(c.w * rng.uniform(0.18, 0.82), c.h * rng.uniform(0.22, 0.78)) for _ in range(70)]
    for x, y in sorted(places, key=lambda place: place[1]):
        if all(math.dist((x, y), point) > 36 for point in road + [(u, v - 30) for u, v in flags]):
            [tree, pine, rock, bush, pillar][index % 5](c, x, y, 9 + rng.random() * 8)


def winding(places):
    """A line that swings from each place to the next."""
    return [
        (x + (u - x) * i / 16, y + (v - y) * (1 - math.cos(math.pi * i / 16)) / 2)
        for (x, y), (u, v) in zip(places, places[1:])
        for i in range(17)
    ]


def cave_map(c, index):
    """A third of the mystery land, counted from 1. Ground and road go on in the next."""
    hue = (262, 200, 24)[index % 3]
    horizon = c.h * 0.38
    c.blend(colour(250, 0.5, 0.2), colour(250, 0.45, 0.7))
    rng = random.Random(index)
    for _ in range(14):
        c.glow(rng.uniform(20, c.w - 20), c.h * rng.uniform(0.05, 0.3), 14, colour(hue + 40, 0.4, 1.0))
    for tone, base, height, turns in (0.32, 30, 70, 3), (0.4, 0, 46, 5):
        hills = [(x, horizon - base - height * math.sin(math.pi * turns * x / c.w) ** 2) for x in range(0, c.w + 8, 8)]
        c.shape([(-6, c.h), (-6, hills[0][1]), *hills, (c.w + 6, hills[-1][1]), (c.w + 6, c.h)], colour(250, 0.4, tone), 0)
    c.box(-6, horizon, c.w + 6, c.h + 6, colour(240, 0.28, 0.52), 0)
    road = winding([(x - (index - 1) * c.w, c.h - y + 24) for x, y in routes.MYSTERY])
    c.line(road, colour(240, 0.3, 0.4), 34)
    c.line(road, colour(40, 0.25, 0.78), 26)
    places = [(rng.uniform(30, c.w - 30), c.h * rng.uniform(0.42, 0.98)) for _ in range(60)]
    for x, y in sorted(places, key=lambda place: place[1]):
        if all(math.dist((x, y), point) > 60 for point in road):
            rock(c, x, y, 6 + (y / c.h - 0.4) * 26, colour(hue, 0.3, 0.72))


def strip(c, name):
    """One layer of the camp's landscape; left and right edge fit each other."""

    def waves(base, height, tone, turns):
        points = [
            (x, base - height * (math.sin(math.tau * turns * x / c.w) + 1) / 2)
            for x in range(-16, c.w + 24, 8)  # past the edges, where the outline's ends would show
        ]
        c.shape([(-16, c.h + 6), *points, (c.w + 16, c.h + 6)], tone, 1.5, shade(tone, 0.7))

    if "bluesky" in name:
        c.blend((96, 172, 230, 255), (226, 242, 250, 255))
    elif "castle_back" in name:
        waves(c.h * 0.7, c.h * 0.2, (164, 190, 206, 255), 2)
        for x, height in (0.3, 0.4), (0.36, 0.56), (0.42, 0.45), (0.8, 0.3):
            c.box(
                c.w * x - 20,
                c.h * (0.74 - height),
                c.w * x + 20,
                c.h * 0.75,
                (188, 196, 210, 255),
                1.5,
                0,
                (120, 130, 150, 255),
            )
            c.shape(
                [
                    (c.w * x - 25, c.h * (0.74 - height)),
                    (c.w * x, c.h * (0.74 - height) - 32),
                    (c.w * x + 25, c.h * (0.74 - height)),
                ],
                (196, 130, 130, 255),
                1.5,
                (120, 100, 120, 255),
            )
    elif "hillside_back" in name:
        waves(c.h * 0.6, c.h * 0.5, (142, 182, 150, 255), 2)
    elif "hillside_front" in name:
        waves(c.h * 0.5, c.h * 0.4, (128, 180, 106, 255), 1)
    elif "forest" in name:
        tone = (88, 148, 98, 255) if "back" in name else (74, 140, 70, 255)
        count = 9
        for i in range(-1, count + 1):  # those past an edge go on at the other one
            r = c.h * (0.3 + 0.05 * (i % count % 3))
            tree(c, c.w * (i + 0.5) / count, c.h * 0.97, r, tone)
        c.box(0, c.h * 0.93, c.w, c.h, tone, 0)


def story(c, index):
    """The game writes the caption on the band at the foot."""
    skin = ("common", "forest", "basement", "worldboss", "snowfield", "common", "worldboss")[index % 7]
    battlefield(c, skin)
    r = c.h * 0.2
    who = (signs.house, signs.flame, signs.skull, signs.tower, signs.flag, signs.people, signs.swords)[
        index % 7
    ]
    who(c, c.w * 0.5, c.h * 0.55, r)
    c.box(0, c.h * 0.86, c.w, c.h, (30, 24, 30, 200), 0)
    c.box(0, 0, c.w, c.h, (0, 0, 0, 0), 3, 6)
