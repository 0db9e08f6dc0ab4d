"""What every picture of the catalogue shows.

RULES is read from the top; the first pattern that a name contains decides. A new picture that no rule knows
becomes a tile with its sign and its name, so that nothing is ever missing.
"""
import math
import random
import re

import parts
import scenes
import signs
from canvas import INK, Canvas, colour, fade, own_hue, shade

PARCHMENT = (238, 220, 180, 255)
PAPER = (250, 240, 214, 255)
WOOD = (146, 98, 62, 255)
DARK = (62, 48, 50, 255)
SLATE = (90, 100, 118, 255)
YELLOW = (244, 184, 60, 255)
WHITE = signs.WHITE

TONES = [
    ("yellow", YELLOW),
    ("green", signs.GREEN),
    ("red", signs.RED),
    ("blue", signs.BLUE),
    ("white", (236, 232, 224, 255)),
    ("gr[ae]y", (150, 150, 154, 255)),
    ("disable", (150, 150, 154, 255)),
    ("purple", signs.VIOLET),
    ("syan", (80, 196, 206, 255)),
    ("dark|deep|back|unsel|mask|shade|translucent", DARK),
]


def tone_of(name, default):
    return next((tone for word, tone in TONES if re.search(word, name)), default)


def number(name):
    found = re.findall(r"\d+", name)
    return int(found[-1]) if found else 0


def short(name):
    """A name as a person would say it."""
    return re.sub(r"_+", " ", re.sub(r"^(ui|sp|camp|map|ss|unit|mystery|bigmap|worldmap)_", "", name)).strip()


# ---- Panels, buttons and what else a screen is built of. Stretched pictures keep their middle plain.


def panel(tone=PARCHMENT, rim=WOOD):
    def draw(c, name):
        paint = tone_of(name, tone)
        edge = 4 if min(c.w, c.h) >= 40 else 2
        radius = min(14, min(c.w, c.h) * 0.3)
        c.box(0, 0, c.w, c.h, rim, 1.5, radius)
        c.box(edge, edge, c.w - edge, c.h - edge, paint, 1, radius * 0.75, shade(rim, 0.7))

    return draw


def veil(alpha):
    return lambda c, name: c.box(0, 0, c.w, c.h, (20, 16, 24, alpha), 0, min(12, c.w / 4, c.h / 4))


def frame(c, name):
    """Only a border; what lies below shows through."""
    tone = YELLOW if "sel" in name else tone_of(name, (196, 146, 84, 255))
    thick = max(3.0, min(c.w, c.h) * 0.07)
    radius = min(14, min(c.w, c.h) * 0.2)
    c.box(0, 0, c.w, c.h, tone, 1.5, radius)
    c.hole(thick, thick, c.w - thick, c.h - thick, radius * 0.6)


def button(tone=YELLOW, sign=True):
    def draw(c, name):
        paint = tone_of(name, tone)
        radius = min(16, c.h * 0.32)
        c.box(0, 2, c.w, c.h, shade(paint, 0.55), 1.5, radius)
        c.box(1, 0, c.w - 1, c.h - c.h * 0.1, paint, 1.5, radius)
        c.box(5, 3, c.w - 5, c.h * 0.42, fade(shade(paint, 1.5), 150), 0, radius * 0.7)
        mark = sign and signs.sign_for(name)
        if mark:
            mark(c, c.w / 2, c.h * 0.46, min(c.w, c.h) * 0.3)

    return draw


def round_button(c, name):
    r = min(c.w, c.h) / 2 - 1
    tone = signs.RED if "close" in name else tone_of(name, (232, 168, 70, 255))
    c.dot(c.w / 2, c.h / 2, r, shade(tone, 0.6), 2)
    c.dot(c.w / 2, c.h / 2 - r * 0.06, r * 0.86, tone, 1)
    (signs.sign_for(name) or signs.star)(c, c.w / 2, c.h / 2 - r * 0.06, r * 0.56)


def bar(c, name):
    back = bool(re.search("_bk|back|board|wrapper|_bg|off$", name))
    tone = (70, 56, 60, 255) if back else tone_of(name, signs.RED if re.search("enemy|hp", name) else YELLOW)
    if "own" in name and not back:
        tone = signs.GREEN
    radius = c.h * 0.45
    c.box(0, 0, c.w, c.h, tone, 1.5, radius)
    if not back:
        c.box(2, 2, c.w - 2, c.h * 0.42, fade(shade(tone, 1.6), 150), 0, radius * 0.6)


def sign(c, name):
    """A free-standing mark."""
    mark = signs.sign_for(name)
    if mark and re.search(r"\d$", name):  # one of several
        mark(c, c.w / 2, c.h / 2, min(c.w, c.h) * 0.48, colour(own_hue(name), 0.6, 0.85))
    elif mark:
        mark(c, c.w / 2, c.h / 2, min(c.w, c.h) * 0.48)
    else:
        tile(c, name)


def tile(c, name):
    """For a picture that no rule knows: its name."""
    c.box(0, 0, c.w, c.h, colour(own_hue(name), 0.4, 0.85), 1.5, min(c.w, c.h) * 0.16)
    words = short(name).split()
    height = c.h / (len(words) + 1)
    for i, word in enumerate(words, 1):
        c.text(word, c.w / 2, height * i, c.w * 0.92, height * 0.9)


def dial(c, name):
    """The lottery's wheel."""
    r = min(c.w, c.h) / 2 - 1
    c.dot(c.w / 2, c.h / 2, r, WOOD, 2)
    for i in range(8):
        c.dot(c.w / 2, c.h / 2, 0.1, WOOD, 0)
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


def digit(c, name):
    c.text(name[-1], c.w / 2, c.h / 2, c.w, c.h * 1.1, YELLOW, INK)


def words(text, tone=YELLOW):
    return lambda c, name: c.text(text or short(name), c.w / 2, c.h / 2, c.w * 0.96, c.h * 0.9, tone, INK)


def ribbon(text, tone=signs.RED):
    def draw(c, name):
        c.shape(
            [
                (2, c.h * 0.3),
                (c.w * 0.2, c.h * 0.3),
                (c.w * 0.2, c.h * 0.95),
                (2, c.h * 0.95),
                (c.w * 0.08, c.h * 0.62),
            ],
            shade(tone, 0.7),
        )
        c.shape(
            [
                (c.w - 2, c.h * 0.3),
                (c.w * 0.8, c.h * 0.3),
                (c.w * 0.8, c.h * 0.95),
                (c.w - 2, c.h * 0.95),
                (c.w * 0.92, c.h * 0.62),
            ],
            shade(tone, 0.7),
        )
        c.box(c.w * 0.12, c.h * 0.08, c.w * 0.88, c.h * 0.76, tone, 2, 6)
        if text:
            c.text(text, c.w / 2, c.h * 0.42, c.w * 0.7, c.h * 0.5, WHITE, INK)

    return draw


# ---- Items


def item(c, name):
    """Kinds are told apart by their sign, the items of one kind by colour and number."""
    found = re.search(r"\d+$", name)
    n = int(found[0]) if found else 0
    hue = (n * 47) % 360
    tone = colour(hue, 0.35, 0.9)
    own = colour(hue + 180, 0.6, 0.85)
    if n >= 26000:
        mark = [signs.helmet, signs.sword, signs.armour, signs.trousers, signs.boot, signs.ring][n % 2000 % 6]
    elif 11000 <= n < 12000:
        mark = [signs.gear, signs.paw, signs.scroll, signs.gem][n % 4]
    elif 14500 <= n < 14600:
        mark = [
            signs.heart,
            signs.potion,
            signs.coin,
            signs.coin,
            signs.ring,
            signs.star,
            signs.paw,
            signs.gem,
            signs.drop,
            signs.lock,
            signs.envelope,
            signs.snow,
            signs.drop,
            signs.star,
            signs.gem,
            signs.gem,
        ][n % 16]
    elif 10100 <= n < 10200:
        mark = signs.tower
    elif 1000 <= n < 2000:
        mark = {
            1000: signs.flame,
            1002: signs.swords,
            1004: signs.skull,
            1005: signs.skull,
            1006: signs.skull,
            1500: signs.flame,
            1501: signs.sword,
            1502: signs.sword,
            1600: signs.speech,
            1601: signs.hammer,
            1602: signs.bolt,
            1700: signs.paw,
            1701: signs.heart,
            1702: signs.snow,
        }.get(n, signs.flame if n > 1020 else signs.spiral)
        tone = colour(262, 0.35, 0.75)
    else:
        mark = {
            100: signs.gem,
            101: signs.coin,
            102: signs.cup,
            105: signs.star,
            106: signs.bolt,
            107: signs.gem,
            108: signs.flag,
            10000: signs.potion,
            10001: signs.potion,
            10002: signs.clock,
            10003: signs.bolt,
            15000: signs.lock,
            19999: signs.gift,
            10020: signs.star,
            10021: signs.star,
            10022: signs.star,
            10023: signs.shield,
            10024: signs.shield,
        }.get(n, signs.book)
        own = {100: signs.BLUE, 101: signs.GOLD, 10000: signs.RED, 10001: signs.BLUE, 107: signs.RED}.get(
            n, own
        )
    if "piece" in name:
        mark = signs.gear
    if "vip" in name:
        mark = signs.letter("VIP")
    c.box(0, 0, c.w, c.h, tone, 1.5, 10)
    c.box(4, 4, c.w - 4, c.h - 4, shade(tone, 1.35), 0, 8)
    mark(c, c.w / 2, c.h * 0.44, c.w * 0.32, own)
    c.text(str(n) if n else "", c.w / 2, c.h * 0.87, c.w * 0.8, 10, INK)


def class_button(c, name):
    """Somebody's portrait: the head, his weapon behind it, and the name of his kind."""
    kind, _, variant = name.removeprefix("ui_button_").rpartition("_")
    team = {"none": "blue"}.get(variant, "red")
    hue = own_hue(kind)
    c.box(0, 0, c.w, c.h, colour(hue, 0.35, 0.62), 1.5, 10)
    c.box(4, 4, c.w - 4, c.h - 4, colour(hue, 0.3, 0.84), 0, 8)
    look = variant if variant in ("fire", "ice") else "prick" if variant == "spike" else None
    if kind in ("barrel", "rock"):
        sheet = Canvas(46, 46)
        parts.draw(sheet, "pikeman", "barrel" if kind == "barrel" else "stone", None, None)
        c.paste(sheet.finish(), c.w / 2, c.h * 0.44)
    else:
        style = {"hero_soulblade": "soul", "hero_orcthunder": "thunder", "hero_magister": "magi"}.get(
            kind, kind
        )
        sheet = Canvas(22, 58)
        parts.draw(sheet, style, "weapon", look, team)
        c.paste(sheet.finish(), c.w * 0.2, c.h * 0.46)
        sheet = Canvas(50, 48)
        parts.draw(sheet, style, "head", look, team)
        c.paste(sheet.finish(), c.w * 0.56, c.h * 0.42)
    c.text(kind.removeprefix("hero_"), c.w / 2, c.h * 0.87, c.w * 0.9, 12, INK, WHITE)


HERO_LOOKS = ["naked", "knight", "devil", "dark", "icecry", "thor"]


def hero_head(c, name):
    style = "thunder" if "thunder" in name else "magi" if "magister" in name else "soul"
    look = HERO_LOOKS[(number(name) - 1) % 6]
    c.box(0, 0, c.w, c.h, shade(parts.LOOKS[look] or PARCHMENT, 1.2), 1.5, 10)
    sheet = Canvas(62, 58)
    parts.draw(sheet, style, "head", look, "blue")
    c.paste(sheet.finish(), c.w / 2, c.h * 0.5)


FACES = [  # whose head it is
    ("soul", "soul"),
    ("thunder|orge|orc", "thunder"),
    ("magi|landlady", "magi"),
    ("witch", "witch"),
    ("pike", "pikeman"),
]


def face_part(c, name):
    """Parts of the large talking heads. Head, closed eyes and open mouth lie on each other."""
    kind = next(kind for pattern, kind in FACES if re.search(pattern, name))
    look = re.search(r"_\d_([a-z]+)_", name)
    look = look and look[1]
    part = name.rpartition("_")[2]
    skin = parts.PEOPLE[kind][0]
    tone = colour(own_hue(look or name.partition("_")[0]), 0.5, 0.75)
    w, h = c.w, c.h
    x, y, r = w * 0.5, h * 0.56, min(w * 0.44, h * 0.41)  # as in parts.py
    if "background" in part:
        c.glow(w / 2, h / 2, min(w, h) / 2, shade(tone, 1.3))
    elif re.search("eye|senses", part):
        for eye in x - r * 0.42, x + r * 0.3:
            c.oval(eye - r * 0.2, y - r * 0.27, eye + r * 0.2, y + r * 0.23, skin, 0)
            c.line([(eye - r * 0.17, y + r * 0.05), (eye + r * 0.17, y + r * 0.05)], INK, 2)
    elif re.search("mouth|jaw|cigar", part):
        c.oval(x - r * 0.5, y + r * 0.36, x, y + r * 0.72, (140, 50, 58, 255), 1.2)
    elif re.search("hair|crown|star|earring", part):
        c.shape(
            [(w * 0.05, h * 0.9), (w * 0.2, h * 0.2), (w * 0.8, h * 0.2), (w * 0.95, h * 0.9)],
            shade(tone, 0.8),
        )
    elif re.search("^(orc|magi)?ear", part):
        c.shape([(w * 0.1, h * 0.5), (w * 0.9, h * 0.08), (w * 0.7, h * 0.92)], skin)
    elif re.search("body|shoulder|arm|scapula|hand", part):
        c.shape(
            [
                (w * 0.02, h * 0.97),
                (w * 0.14, h * 0.3),
                (w * 0.38, h * 0.05),
                (w * 0.62, h * 0.05),
                (w * 0.86, h * 0.3),
                (w * 0.98, h * 0.97),
            ],
            tone,
        )
        c.line([(w * 0.5, h * 0.2), (w * 0.5, h * 0.9)], shade(tone, 0.6), 2)
    else:
        parts.draw(c, kind, "head", look, "blue")


def body_part(c, name):
    parts.draw(c, *parts.identify(name))


# ---- The world


def building(roof=None):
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
        mark = signs.sign_for(name)
        if mark:
            mark(c, w / 2, h * 0.27, min(w, h) * 0.12)

    return draw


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
    c.box(w * 0.42, h * 0.36, w * 0.58, h * 0.56, DARK, 1, w * 0.08)


def planks(c, name):
    """Wood that gates, walls and barricades are nailed together from."""
    count = max(1, round(c.w / 18))
    tone = tone_of(name, WOOD) if "stake" in name else WOOD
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


def fire(c, name):
    """Frames of one fire differ in height and lean."""
    n = number(name)
    signs.flame(
        c,
        c.w * (0.5 + 0.04 * (n % 3 - 1)),
        c.h * 0.52,
        min(c.w * (0.44 + 0.05 * (n % 2)), c.h * 0.48),
        (120, 90, 220, 255)
        if "purple" in name
        else (90, 190, 90, 255)
        if "green" in name
        else (240, 120, 40, 255),
    )


def road(c, name):
    """A worn patch of ground; several lie side by side as a path."""
    tone = {"1": (206, 218, 230, 255), "2": (126, 106, 104, 255), "3": (190, 160, 110, 255)}[name[3]]
    rng = random.Random(name)
    c.box(0, 0, c.w, c.h, tone, 0)
    for _ in range(16):
        x, y, r = rng.uniform(6, c.w - 6), rng.uniform(6, c.h - 6), rng.uniform(2, 6)
        c.oval(x - r * 1.5, y - r, x + r * 1.5, y + r, shade(tone, rng.choice((0.9, 1.2))), 0)


def cloud(c, name):
    scenes.cloud(c, name)


def shadow(c, name):
    c.oval(0, 0, c.w, c.h, (20, 18, 30, 90), 0)


def slime(c, name):
    tone = (132, 178, 78, 255) if "mud" in name else (96, 158, 128, 255)
    c.oval(c.w * 0.04, c.h * 0.08, c.w * 0.96, c.h * 0.96, tone)
    c.oval(c.w * 0.62, c.h * 0.2, c.w * 0.78, c.h * 0.34, shade(tone, 1.5), 0)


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


def airship(c, name):
    w, h = c.w, c.h
    if "body" in name or name == "camp_airship":
        c.oval(w * 0.02, h * 0.04, w * 0.98, h * 0.7, (222, 126, 74, 255), 2)
        for x in 0.3, 0.5, 0.7:
            c.arc(w * x, h * 0.37, h * 0.32, 250, 290, shade((222, 126, 74, 255), 0.7), 2)
        c.box(w * 0.32, h * 0.72, w * 0.68, h * 0.97, WOOD, 2, 4)
    else:
        parts.draw(c, "copter", ["wheel", "barrel", "flag", "cart"][number(name) % 4], None, "blue")


# ---- Effects


def glow(c, name):
    c.glow(c.w / 2, c.h / 2, min(c.w, c.h) / 2, effect_tone(name), max(1.0, c.w / c.h))


def effect_tone(name):
    return next(
        (
            tone
            for word, tone in [
                ("ice|froz|snow|magi_i", (170, 225, 255, 255)),
                ("poison|green|heal|cure|elf", (140, 230, 110, 255)),
                ("purple|spell|magic_", (190, 130, 250, 255)),
                ("thunder|light|yellow|star", (255, 236, 120, 255)),
                ("mp|blue", (110, 180, 255, 255)),
                ("red|hp|blood", (255, 110, 100, 255)),
                ("smoke|ash|mist", (208, 204, 200, 255)),
            ]
            if re.search(word, name)
        ),
        (255, 176, 84, 255),
    )


def smoke(c, name):
    rng = random.Random(name)
    tone = (90, 84, 90, 220) if "black" in name else (226, 222, 216, 220)
    for _ in range(5):
        r = min(c.w, c.h) * rng.uniform(0.16, 0.28)
        c.dot(c.w / 2 + rng.uniform(-0.25, 0.25) * c.w, c.h / 2 + rng.uniform(-0.25, 0.25) * c.h, r, tone, 0)


def ring(c, name):
    tone = effect_tone(name)
    r = min(c.w, c.h)
    c.oval(2, 2, c.w - 2, c.h - 2, fade(tone, 70), max(3, r * 0.06), tone)
    c.oval(c.w * 0.18, c.h * 0.18, c.w * 0.82, c.h * 0.82, fade(tone, 60), max(2, r * 0.03), shade(tone, 1.4))


def burst(c, name):
    tone = effect_tone(name)
    r = min(c.w, c.h) / 2 - 1
    c.star(c.w / 2, c.h / 2, r, r * 0.55, 9 + own_hue(name) % 4, tone, 1.5, own_hue(name))
    c.star(c.w / 2, c.h / 2, r * 0.6, r * 0.34, 9, shade(tone, 1.6), 0)


def slash(c, name):
    tone = effect_tone(name)
    c.shape(
        [
            (c.w * 0.04, c.h * 0.9),
            (c.w * 0.3, c.h * 0.3),
            (c.w * 0.95, c.h * 0.05),
            (c.w * 0.55, c.h * 0.42),
            (c.w * 0.3, c.h * 0.75),
        ],
        tone,
        1,
        shade(tone, 0.7),
    )
    c.line([(c.w * 0.12, c.h * 0.8), (c.w * 0.4, c.h * 0.36), (c.w * 0.86, c.h * 0.1)], WHITE, 2)


def lightning(c, name):
    rng = random.Random(name)
    points = [(c.w * (0.5 + (rng.uniform(-0.34, 0.34) if 0 < i < 6 else 0)), c.h * i / 6) for i in range(7)]
    c.line(points, (120, 160, 255, 150), c.w * 0.2)
    c.line(points, (255, 250, 200, 255), c.w * 0.08)


def ice(c, name):
    c.shape(
        [
            (c.w * 0.5, 1),
            (c.w * 0.85, c.h * 0.25),
            (c.w * 0.97, c.h * 0.8),
            (c.w * 0.6, c.h * 0.98),
            (c.w * 0.15, c.h * 0.94),
            (c.w * 0.03, c.h * 0.45),
        ],
        (170, 220, 250, 170),
        1.5,
        (90, 150, 210, 255),
    )
    c.line([(c.w * 0.3, c.h * 0.25), (c.w * 0.2, c.h * 0.6)], WHITE, 2.5)


def rubble(c, name):
    rng = random.Random(name)
    tone = effect_tone(name) if re.search("purple|green", name) else (150, 130, 116, 255)
    for _ in range(5):
        x, y, r = (
            rng.uniform(0.2, 0.8) * c.w,
            rng.uniform(0.3, 0.85) * c.h,
            min(c.w, c.h) * rng.uniform(0.1, 0.24),
        )
        scenes.rock(c, x, y + r / 2, r, shade(tone, rng.uniform(0.8, 1.2)))


def shout(text_of):
    def draw(c, name):
        burst(c, "red" + name)
        text = text_of[number(name) // 10 % len(text_of)]
        c.text(text, c.w / 2, c.h / 2, c.w * 0.8, c.h * 0.5, WHITE, INK)

    return draw


def missile(c, name):
    w, h = c.w, c.h
    if "arrow" in name:
        c.line([(w * 0.1, h / 2), (w * 0.9, h / 2)], WOOD, 3)
        c.shape([(w * 0.02, h / 2), (w * 0.24, h * 0.2), (w * 0.24, h * 0.8)], signs.STEEL)
    elif re.search("bullet|shell|powder|missile", name):
        c.oval(w * 0.08, h * 0.15, w * 0.92, h * 0.85, (84, 84, 96, 255))
        c.oval(w * 0.2, h * 0.24, w * 0.5, h * 0.45, WHITE, 0)
    elif "stone" in name:
        boulder(c, name)
    else:
        c.glow(
            w / 2,
            h / 2,
            min(w, h) / 2,
            effect_tone("mp" if "magi" in name else "purple" if "mage" in name else "green"),
        )
        c.dot(w / 2, h / 2, min(w, h) * 0.22, WHITE, 0)


def sheep(c, name):
    """Heads and eyes of the sheep that a spell makes of somebody; the heads are dressed like him."""
    w, h = c.w, c.h
    if "eye" in name:
        c.dot(w / 2, h / 2, min(w, h) * 0.36, WHITE)
        c.dot(w * 0.45, h * 0.52, min(w, h) * 0.16, INK, 0)
    elif "head" in name:
        tone = colour(own_hue(name), 0.5, 0.85)
        for x, y in (0.25, 0.3), (0.5, 0.18), (0.75, 0.3), (0.84, 0.55):
            c.dot(w * x, h * y, min(w, h) * 0.2, PAPER)
        c.oval(w * 0.16, h * 0.28, w * 0.78, h * 0.94, (96, 80, 78, 255), 2)
        c.line([(w * 0.2, h * 0.34), (w * 0.78, h * 0.3)], tone, 6)
    else:
        for x, y in (0.3, 0.4), (0.6, 0.35), (0.45, 0.65), (0.72, 0.62):
            c.dot(w * x, h * y, min(w, h) * 0.26, PAPER)


def claws(c, name):
    for i in range(3):
        x = c.w * (0.24 + 0.26 * i)
        c.shape(
            [
                (x - 4, c.h * 0.05),
                (x + c.w * 0.08, c.h * 0.5),
                (x - c.w * 0.1, c.h * 0.97),
                (x - c.w * 0.03, c.h * 0.5),
            ],
            (255, 120, 90, 255),
            2,
            (140, 30, 40, 255),
        )


def logo(c, name):
    c.box(c.w * 0.03, c.h * 0.2, c.w * 0.97, c.h * 0.86, signs.RED, 3, 22)
    c.box(c.w * 0.06, c.h * 0.26, c.w * 0.94, c.h * 0.8, shade(signs.RED, 0.75), 0, 16)
    c.text("BRACKEN FRAY", c.w / 2, c.h * 0.53, c.w * 0.84, c.h * 0.5, YELLOW, INK)
    signs.swords(c, c.w / 2, c.h * 0.16, c.h * 0.15)


def heroes(c, name):
    for x, style, look in (0.24, "thunder", "thor"), (0.76, "magi", "forest"), (0.5, "soul", "knight"):
        big = style == "soul"
        for part, size, dy in ("weapon", (30, 110), 0.3), ("body", (92, 100), 0.76), ("head", (92, 88), 0.4):
            sheet = Canvas(*size)
            parts.draw(sheet, style, part, look, "blue")
            c.paste(
                sheet.finish(), c.w * (x - (0.13 if part == "weapon" else 0)), c.h * dy, 1.15 if big else 0.95
            )


def stripes(c, name):
    """Wings of a closing door."""
    c.box(0, 0, c.w, c.h, WOOD, 0)
    for i in range(0, c.h, 44):
        c.line([(0, i), (c.w, i)], shade(WOOD, 0.6), 3)
        for x in range(24, c.w, 120):
            c.dot(x + (i // 44 % 2) * 50, i + 22, 3, shade(WOOD, 0.5), 0)
    c.box(0, 0, c.w, c.h, (0, 0, 0, 0), 6, 0, shade(WOOD, 0.5))


def grid(c, name):
    tone = signs.GREEN if name.endswith("1") else signs.RED if name.endswith("2") else signs.BLUE
    c.box(1, 1, c.w - 1, c.h - 1, fade(tone, 90), 2, 6, fade(tone, 255))


def loading(c, name):
    for i in range(8):
        angle = i * math.tau / 8
        c.dot(
            c.w / 2 + math.cos(angle) * c.w * 0.36,
            c.h / 2 + math.sin(angle) * c.h * 0.36,
            c.w * 0.09,
            fade(WHITE, 60 + 24 * i),
            0,
        )


RULES = [
    (re.compile(pattern), painter)
    for pattern, painter in [
        # whole screens
        (r"^war_back_", lambda c, name: scenes.battlefield(c, name[9:])),
        (r"^w_map\d", lambda c, name: scenes.world(c, number(name))),
        (r"^mystery_map", lambda c, name: scenes.cave_map(c, number(name))),
        (r"^login_bg", lambda c, name: scenes.login(c)),
        (r"^story1_", lambda c, name: scenes.story(c, number(name) - 1)),
        (
            r"^back_\d",
            lambda c, name: scenes.battlefield(
                c, ["common", "forest", "snowfield", "basement"][number(name) - 1]
            ),
        ),
        (r"^camp_(bluesky|castle_back|hillside|forest_|grassland)", scenes.strip),
        (r"^fog_", lambda c, name: scenes.fog(c, int(name[4]), number(name))),
        (r"cloud", cloud),
        (r"^login_logo$", logo),
        (r"^login_heros", heroes),
        (r"^ss_doorswitch", stripes),
        (r"^war_grid", grid),
        (r"^loading$", loading),
        (r"^war_dense_fog", smoke),
        (r"^farslime_mud|^sp_poisonbubble", slime),
        (r"^eye_shot", glow),
        # items, portraits, digits
        (r"^ui_item_piece$", lambda c, name: signs.star(c, c.w - 16, 16, 14)),  # lies over an item
        (r"^ui_item_(\d|vip)", item),
        (r"^ui_button_\w+_(none|fire|ice|spike)$", class_button),
        (r"^head_hero|^ui_admin", hero_head),
        (r"^ui_num_\d", digit),
        (
            r"^(soul|magi|thunder)face|^witch_\w*face|^(orge|pikeman)_|^landlady_|^template_(landlady|"
            r"orc|pike)",
            face_part,
        ),
        # the battle
        (r"^(battle|forest|snow|under)_wall_\d", stockade),
        (r"wargrass|_grass\b|grass_front", grass),
        (r"^template_wall|wall_stakes|wallpiece", planks),
        (r"^unit_barrel$", lambda c, name: parts.draw(c, "pikeman", "barrel", None, None)),
        (r"^unit_rock$", lambda c, name: parts.draw(c, "pikeman", "stone", None, None)),
        (r"^sp_unit_shadow|shadow", shadow),
        (r"^battle_manga", shout(["BAM!", "BAM!", "POW!", "STAB!", "CRIT!"])),
        (
            r"^(copter_shell|ents_stone|goblin_powder|mage_ball|magi_ball|medusa_ball|shooter_|"
            r"airstrikes_missile|farslime)",
            missile,
        ),
        (r"^sweetsheep", sheep),
        (r"^sp_rams_claw", claws),
        (r"slash|cut_|_thorn|sword_spell|sp_sw_", slash),
        (r"thunder\d|lightning|thunderlight", lightning),
        (r"icefrozen|frozon", ice),
        (r"smoke|mist|_ash", smoke),
        (r"fire|flame", fire),
        (r"brokenfloor|_rock$|_bang|end\d$|piece\d", rubble),
        (r"wave|circle|halo|shock|square|roar|twist|highlight", ring),
        (r"_ex\d|explo|impact|critical|bloom|partical|flash", burst),
        (
            r"^sp_(hero_hp|hpup)|battle_hp|sp_heal",
            lambda c, name: signs.heart(c, c.w / 2, c.h / 2, min(c.w, c.h) * 0.46),
        ),
        (r"battle_mp|sp_hero_mp", lambda c, name: signs.drop(c, c.w / 2, c.h / 2, min(c.w, c.h) * 0.46)),
        (
            r"sp_finger|finger_click|minimap_finger",
            lambda c, name: signs.hand(c, c.w / 2, c.h / 2, min(c.w, c.h) * 0.46),
        ),
        (r"sp_herothinkboard", lambda c, name: signs.speech(c, c.w / 2, c.h / 2, min(c.w, c.h) * 0.48)),
        (r"sp_war_(dagger|shield)|denfen|defens|sword", sign),
        (r"^(magi|soul)_spell|^sp_|sunshine|^particle|^streak|light\d?$|sphere|^touch_halo|camp_sun$", glow),
        # roads, plants and buildings
        (r"^map[123]_pas|^map1_path", road),
        (r"pine", plant(scenes.pine)),
        (r"map3_tree|leaf", plant(scenes.tree)),
        (r"flower", flower),
        (r"mushroom", mushroom),
        (r"map3_grass", grass),
        (r"boat", boat),
        (r"bone\d|death\d|grave", bones),
        (r"candlestick|firestation|torch", candle),
        (r"unitlab_stone$", tower),
        (r"windmill", sails),
        (r"barbecue|spit", roast),
        (r"iceberg|icesurface|lava|hillside|stone|rock|casque|ground$", boulder),
        (r"icecastle|castle|house|shop|buildings$|league|tent_tent|^coin_mine$|campbase", building()),
        (r"testtower|pillar|gate|totem\d|rank_top", tower),
        (r"fence|stakes|cage|wall\b|door_part|roadblock|barrack_(wood|door)|guidepost|buildings\d", planks),
        (r"airship", airship),
        (r"turntable", dial),
        # screens
        (
            r"^mission_show|battleborn_bar|baord|login_backsel|prize_show|inputarea|(dialog|text|msg|"
            r"input)_?frame|layoutbtn_board",
            panel(),
        ),
        (r"bar_wrapper", frame),
        (
            r"^text_btn|^ui_(yellow|green|blue|white)_btn|^chat_btn|tabbtn|_tab$|tab_(un)?sel|"
            r"^landing4$|^ui_login_ok|herochoose_(start|change)",
            button(sign=False),
        ),
        (r"closebtn$|(?<!chest)_close$|close_btn|buttonsmall_close", round_button),
        (r"vs$", words("VS")),
        (r"roundfight", words("FIGHT!")),
        (
            r"^battle_round\d+$",
            lambda c, name: c.text(str(number(name)), c.w / 2, c.h / 2, c.w, c.h, YELLOW, INK),
        ),
        (r"^battle_round$", words("ROUND")),
        (r"title_win", ribbon("VICTORY", signs.GREEN)),
        (r"title_lose", ribbon("DEFEAT", SLATE)),
        (r"title_worldboss", ribbon("WORLD BOSS")),
        (r"retry_cn", words("重试")),
        (r"retry_en", words("Retry")),
        (r"rew_received", words("TAKEN", signs.RED)),
        (r"frist|free", words("FREE", signs.GREEN)),
        (
            r"hpbar|process(?!_back)|progress|loadingbar|expBar|slider(?!_side)|probar|proborad|hpbk|"
            r"timestrip|strip",
            bar,
        ),
        (r"translucent|ui_shade|_mask$|text_darkback|text_bg|recruit_blank|frame_clip|_clip$", veil(150)),
        (r"_sel(_|$)|sel_back|frame|padding|edge|equip_quality|highlight|side$", frame),
        (r"title|upgrade_title", ribbon("")),
        (
            r"btn|button|^tab_|^camp_(mail|map|mission|pvp|friends|chat|activity|gift|cheeron)$",
            button((240, 206, 142, 255)),
        ),
        (
            r"[Bb]oard|_bg\d?\b|_back$|back$|panel|inputbox|bottom|wrapper|plate|_name|name_|content|"
            r"walkpanel|bubble|paper|reel|talkFrame|square|Square|empty|unit_bg|worldmap_left|tips?$",
            panel(),
        ),
        (
            r"bird|swallow",
            lambda c, name: c.shape(
                [
                    (c.w * 0.02, c.h * 0.3),
                    (c.w * 0.5, c.h * (0.3 + 0.12 * (number(name) % 3))),
                    (c.w * 0.98, c.h * 0.2),
                    (c.w * 0.55, c.h * 0.75),
                ],
                (60, 66, 90, 255),
            ),
        ),
        (r"^landing", building()),
    ]
]


def draw(name, width, height):
    c = Canvas(width, height)
    name = name.strip()
    if parts.identify(name):
        painter = body_part
    else:
        painter = next((painter for pattern, painter in RULES if pattern.search(name)), sign)
    painter(c, name)
    return c.finish()


def draw_frames(image):
    """An animation cut into frames: a fire that burns, or drops and sparks that fly apart."""
    columns = math.ceil(math.sqrt(image.frames))
    width, height = image.width // columns, image.height // math.ceil(image.frames / columns)
    sheet = Canvas(image.width, image.height)
    tone = next(
        tone
        for word, tone in [("blood", signs.RED), ("magic", signs.VIOLET), ("", YELLOW)]
        if word in image.name
    )
    for i in range(image.frames):
        c = Canvas(width, height)
        part = (i + 1) / image.frames
        if "fire" in image.name:
            signs.flame(
                c,
                width * (0.5 + 0.05 * (i % 3 - 1)),
                height * 0.55,
                min(width, height) * (0.4 + 0.04 * (i % 2)),
            )
        else:
            rng = random.Random(image.name)
            for _ in range(14 if "heavy" in image.name else 8):
                angle, far = rng.uniform(0, math.tau), rng.uniform(0.3, 1) * part
                c.dot(
                    width / 2 + math.cos(angle) * far * width * 0.44,
                    height / 2 + math.sin(angle) * far * height * 0.44,
                    max(0.6, 4.5 * (1.1 - part)),
                    fade(tone, 255),
                    1,
                    shade(tone, 0.6),
                )
        sheet.paste(c.finish(), (i % columns + 0.5) * width, (i // columns + 0.5) * height)
    return sheet.finish()
