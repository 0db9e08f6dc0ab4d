"""The three heroes in all that they can wear, and the colours of it, which the items' icons share.

Look 0 shows where nothing is worn, 1 to 7 are the hero's own suits, 8 and 9 fit every hero.
"""
import math

import signs
from canvas import INK, colour, shade

FACE = 23, 34  # its middle in the picture of a head
EYES = (-10, -4), (0.5, 7.5)  # left and right of each, from there
DETAIL = 2  # pixels for each point of the figure: two screens draw it at twice its size
EDGE = 1.4
LINEN = (226, 220, 208, 255)
BROWN = (112, 74, 50, 255)
SKINS = {"soul": (242, 201, 160, 255), "thunder": (126, 176, 88, 255), "magi": (248, 212, 176, 255)}
HAIR = {"soul": (104, 66, 44, 255), "thunder": (58, 46, 44, 255), "magi": (222, 122, 52, 255)}
SUITS = {  # by the first piece's id, as in art/names.py
    26000: [(62, 114, 198, 255), (112, 146, 136, 255)],
    28000: [
        (104, 150, 78, 255),
        (214, 222, 232, 255),
        (116, 126, 146, 255),
        (88, 70, 148, 255),
        (206, 58, 50, 255),
        (140, 212, 246, 255),
        (246, 144, 42, 255),
    ],
    30000: [
        (150, 160, 76, 255),
        (70, 76, 92, 255),
        (128, 80, 46, 255),
        (172, 166, 158, 255),
        (184, 48, 46, 255),
        (120, 196, 236, 255),
        (250, 204, 64, 255),
    ],
    32000: [
        (252, 244, 222, 255),
        (86, 166, 74, 255),
        (196, 176, 242, 255),
        (240, 96, 58, 255),
        (252, 212, 92, 255),
        (60, 190, 194, 255),
        (142, 84, 200, 255),
    ],
}
FIRST_PIECE = {"soul": 28000, "thunder": 30000, "magi": 32000}

# What the catalogue calls the parts. It has nine looks; the tenth is drawn on pictures that nobody else shows.
NAMES = {
    "soul": (
        "unit_soul",
        dict(
            head="head", body="body", arm="l_arm", leg="l_leg", boot="l_foot", weapon="sword", ring="l_hand"
        ),
        dict(head="1_naked_mask", body="1_naked_hip", arm="1_naked_l_arm2", weapon="1_naked_sword_2"),
    ),
    "thunder": (
        "unit_thunder",
        dict(
            head="head",
            body="body",
            arm="leftuperarm",
            leg="leftfoot",
            boot="righttoe",
            weapon="weapon",
            ring="finger",
            shield="shield",
        ),
        dict(
            head="2_animal_miter",
            body="5_rock_r_ornament",
            arm="1_naked_rightuperarm",
            weapon="1_naked_rightlowerarm",
            shield="5_rock_l_ornament",
        ),
    ),
    "magi": (
        "magi",
        dict(
            head="head",
            body="body",
            arm="l_arm",
            leg="l_u_leg",
            boot="l_d_leg",
            weapon="weapon",
            ring="l_hand",
        ),
        dict(head="4_moon_hat1", body="1_naked_folds1", arm="1_naked_r_arm", weapon="1_naked_r_hand2"),
    ),
}
SUIT_NAMES = {
    "soul": "naked mercenary knight wolf dark violent icecry barlog magicka".split(),
    "thunder": "naked animal blackiron bear rock rage icecry thor devil".split(),
    "magi": "naked apostle forest moon mars cleric icecry sm nigflame".split(),
}


def looks(hero, part):
    """The ten pictures of one part; none when this hero has no such part."""
    prefix, names, tenth = NAMES[hero]
    if part not in names:
        return None
    pictures = [f"{prefix}_{i}_{suit}_{names[part]}" for i, suit in enumerate(SUIT_NAMES[hero], 1)]
    return pictures + [f"{prefix}_{tenth[part]}" if part in tenth else pictures[-1]]


PICTURES = {
    picture: (hero, part, look)
    for hero, (_, parts, _) in NAMES.items()
    for part in parts
    for look, picture in reversed(list(enumerate(looks(hero, part))))
}


def tone(hero, look):
    return (SUITS[FIRST_PIECE[hero]] + SUITS[26000])[look - 1] if look else LINEN


class Pen:
    """Draws on a canvas in points, however many of its pixels a point has."""

    def __init__(self, c, width, left=0, top=0):
        self.c, self.k, self.left, self.top = c, c.w / width, left, top

    def _on_canvas(self, points):
        return [((x - self.left) * self.k, (y - self.top) * self.k) for x, y in points]

    def shape(self, points, fill, edge=EDGE):
        self.c.shape(self._on_canvas(points), fill, edge * self.k)

    def oval(self, x0, y0, x1, y1, fill, edge=EDGE):
        (x0, y0), (x1, y1) = self._on_canvas([(x0, y0), (x1, y1)])
        self.c.oval(x0, y0, x1, y1, fill, edge * self.k)

    def dot(self, x, y, radius, fill, edge=EDGE):
        self.oval(x - radius, y - radius, x + radius, y + radius, fill, edge)

    def line(self, points, fill, width):
        self.c.line(self._on_canvas(points), fill, width * self.k)


def curve(x, y, across, up, start, end):
    """Points on an oval around (x, y); degrees clockwise from the right."""
    steps = max(2, round(abs(end - start) / 10))
    turns = [math.radians(start + (end - start) * i / steps) for i in range(steps + 1)]
    return [(x + across * math.cos(a), y + up * math.sin(a)) for a in turns]


def draw(c, hero, part, look):
    PAINTERS[part](c, hero, look, tone(hero, look))


# ---- Portraits: the bare head in a square picture


def face(c, hero, number=1):
    """A player can choose between six, which a headband and war paint tell apart."""
    p = _portrait(c, hero)
    _draw_head(p, hero)
    if number > 1:
        x, y = FACE
        paint = colour((0, 50, 130, 190, 290)[number - 2], 0.85, 0.9)
        p.line([(x - 12.5, y - 8.5), (x + 13, y - 8.5)], INK, 5)
        p.line([(x - 12.5, y - 8.5), (x + 13, y - 8.5)], paint, 3)
        for cheek in y + 6, y + 9:
            p.line([(x + 4, cheek), (x + 9, cheek)], paint, 1.6)


def eyelids(c, hero):
    p = _portrait(c, hero)
    for left, right in EYES:
        x, y = FACE
        p.oval(x + left - 0.6, y - 5.6, x + right + 0.6, y + 5.1, SKINS[hero], 0)
        p.line([(x + left, y + 1), (x + right, y + 1)], INK, 1.6)


def mouth(c, hero):
    x, y = FACE
    _portrait(c, hero).oval(x - 7.5, y + 6, x, y + 11.5, (140, 50, 58, 255), 1)


def _portrait(c, hero):
    return Pen(c, 48, 0, 7) if hero == "thunder" else Pen(c, 40, 4, 14.5)


# ---- Parts; all look to the left


def _head(c, hero, look, suit):
    _draw_head(Pen(c, 48), hero, suit if look else None)


def _draw_head(p, hero, helmet=None):
    x, y = FACE
    skin, hair = SKINS[hero], HAIR[hero]
    if hero == "magi":  # down to the shoulders
        p.shape([*curve(x + 3, y - 1, 15, 15, 200, 380), (43, 50), (34, 53), (27, 46), (14, 46)], hair)
    elif hero == "soul":
        p.shape([*curve(x + 2, y - 1, 14.5, 14.5, 220, 380), (38, 45), (30, 47)], hair)
    else:
        p.shape([(x + 8, y - 4), (47, y - 13), (44, y - 2), (x + 10, y + 6)], skin)
        p.shape([(x + 11, y - 2), (43, y - 9), (41, y - 2)], shade(skin, 0.75), 0)
    p.dot(x, y, 14, skin)
    if hero != "thunder":
        p.oval(x + 9.6, y - 0.5, x + 13.6, y + 6, shade(skin, 0.88), 0.8)
    _face(p, hero, x, y, skin, hair)
    if helmet:
        _helmet(p, x, y, helmet)
    elif hero == "thunder":  # a topknot
        p.shape(
            [
                (x - 1, y - 12),
                (x - 3, y - 19),
                (x + 4, y - 25),
                (x + 13, y - 22),
                (x + 8, y - 17),
                (x + 7, y - 11),
            ],
            hair,
        )
        p.line([(x, y - 14), (x + 7.5, y - 13.5)], signs.RED, 2.4)
    else:
        _fringe(p, x, y, hair, hero)


def _face(p, hero, x, y, skin, hair):
    iris = {"soul": (66, 110, 170, 255), "thunder": (190, 60, 40, 255), "magi": (64, 150, 90, 255)}[hero]
    for left, right in EYES:
        left += x
        p.oval(left, y - 5, x + right, y + 4.5, (255, 255, 255, 255), 1)
        p.oval(left + 0.8, y - 3.2, left + 4.8, y + 3.6, iris, 0)
        p.oval(left + 1.5, y - 1.6, left + 4, y + 2.4, INK, 0)
        p.dot(left + 3.6, y - 1.6, 0.8, (255, 255, 255, 255), 0)
    if hero == "thunder":
        p.line([(x - 10.5, y - 6.5), (x - 4, y - 4)], INK, 2)
        p.line([(x + 0.5, y - 4), (x + 8, y - 6.5)], INK, 2)
        p.line([(x - 8, y + 9), (x + 4, y + 9)], shade(skin, 0.4), 1.2)
        for tusk in x - 7.5, x + 1:
            p.shape([(tusk, y + 9.5), (tusk + 1, y + 4.8), (tusk + 3.4, y + 9.5)], (250, 244, 222, 255), 1)
        return
    lift = 0 if hero == "soul" else -1.2
    p.line([(x - 10, y - 7 + lift), (x - 4.5, y - 6.4 + lift)], shade(hair, 0.75), 1.6)
    p.line([(x + 0.5, y - 6.4 + lift), (x + 7, y - 7.2 + lift)], shade(hair, 0.75), 1.6)
    if hero == "magi":
        p.line([(x - 10, y - 4.6), (x - 4.5, y - 5)], INK, 1.5)
        p.line([(x + 0.5, y - 5), (x + 7.8, y - 4.4)], INK, 1.5)
        p.line([(x - 6, y + 8), (x - 4, y + 8.8), (x - 1, y + 8)], (190, 66, 70, 255), 1.8)
    else:
        p.line([(x - 7, y + 8.4), (x - 0.5, y + 7.8)], shade(skin, 0.4), 1.4)


def _fringe(p, x, y, hair, hero):
    top = curve(x + 1, y - 2, 15.5, 15.5, 195, 350)
    if hero == "magi":
        p.shape(
            [*top, (x + 13, y + 1), (x + 9, y - 7), (x - 2, y - 12), (x - 9, y - 7), (x - 14, y + 1)], hair
        )
    else:
        tips = (x + 13, y - 1), (x + 8, y - 8), (x + 5, y - 5), (x + 1, y - 9), (x - 3, y - 5), (x - 6, y - 9)
        p.shape([*top, *tips, (x - 12, y - 4)], hair)
    p.line(curve(x, y - 3, 10.5, 9.5, 215, 270), shade(hair, 1.3), 1.6)


def _helmet(p, x, y, suit):
    """Open in front; with the icon's band and red plume."""
    p.shape(
        [
            (x - 3, y - 15),
            *curve(x + 8, y - 19, 13, 12, 190, 330),
            (x + 23, y - 12),
            *curve(x + 10, y - 11, 8, 7, 340, 220),
        ],
        signs.RED,
    )
    p.line(curve(x + 8, y - 17, 9, 9, 200, 320), shade(signs.RED, 1.35), 1.8)
    p.shape(
        [
            *curve(x + 0.5, y - 3.5, 16.2, 16.2, 183, 357),
            (x + 17, y + 9),
            (x + 12, y + 13),
            (x + 9.5, y + 4),
            (x + 9.5, y - 4),
        ],
        suit,
    )
    p.line(curve(x - 1, y - 4, 10.5, 11.5, 205, 262), shade(suit, 1.55), 2.4)
    p.shape(
        [(x - 17, y - 8.6), (x + 17.6, y - 8.6), (x + 17.6, y - 3.6), (x - 17, y - 3.6)],
        shade(suit, 1.4),
        1.2,
    )
    for stud in x - 12, x - 3, x + 6, x + 14:
        p.dot(stud, y - 6.1, 1, shade(suit, 0.55), 0)


def _body(c, hero, look, suit):
    p = Pen(c, 38)
    broad = 1.5 if hero == "thunder" else 0
    sides = [(33 + broad, 8), (32, 26), (34, 36), (5, 36), (6, 26), (5 - broad, 8)]
    if hero == "magi":
        sides = [(32, 8), (29, 23), (36, 37), (2.5, 37), (8, 23), (6, 8)]
    p.shape([(12, 2), (26, 2), *sides], suit)
    p.shape([(26, 4), (31 + broad, 9), (30, 26), (32, 34.6), (26, 34.6), (26, 26)], shade(suit, 0.8), 0)
    if not look:
        p.shape([(13, 2.4), (24, 2.4), (18, 12)], SKINS[hero], 1)
        p.line([(7, 27), (31.5, 27)], BROWN, 3)
        p.line([(15, 28), (13, 35)], BROWN, 1.8)
        return
    light, dark = shade(suit, 1.45), shade(suit, 0.6)
    if hero == "soul":  # a breastplate
        p.line([(17, 8), (16, 22)], dark, 1.4)
        p.line([(7.5, 20), (16, 23), (30.5, 20)], dark, 1.4)
        p.line([(10, 8), (9.5, 16)], light, 2.4)
    elif hero == "thunder":  # straps over thick hide
        p.line([(8, 6), (30, 24)], BROWN, 4)
        p.line([(29, 5), (9, 24)], BROWN, 4)
        p.dot(19, 14.6, 4.6, light, 1.2)
        p.dot(19, 14.6, 1.8, dark, 0)
    else:  # a robe with a broad hem
        p.line([(18, 4), (17, 23)], light, 3)
        p.line([(6.5, 34), (32.5, 34)], light, 2.6)
        p.dot(17.6, 10, 2.6, signs.RED, 1)
    p.line([(7, 27), (31, 27)], INK, 5.4)
    p.line([(7, 27), (31, 27)], BROWN, 3.4)
    p.shape([(13, 23.6), (20, 23.6), (20, 30.4), (13, 30.4)], signs.GOLD, 1)


def _arm(c, hero, look, suit):
    p = Pen(c, 16)
    skin = SKINS[hero]
    thick = 8.4 if hero == "thunder" else 7
    for width, paint in (thick + 2 * EDGE, INK), (thick, skin):
        p.line([(8, 8), (8, 25)], paint, width)
    if look:
        p.line([(8, 8), (8, 18)], suit, thick)
        p.line([(8 - thick / 2, 20), (8 + thick / 2, 20)], shade(suit, 0.6), 2.6)
        p.oval(1.2, 1.4, 14.8, 13, shade(suit, 1.25))
        p.line([(4.5, 8), (6, 5), (9, 4)], shade(suit, 1.65), 1.4)
    else:
        p.shape([(3, 5), (8, 2), (13, 5), (13.2, 13), (2.8, 13)], suit)


def _leg(c, hero, look, suit):
    p = Pen(c, 16)
    skin = SKINS[hero]
    for width, paint in (8 + 2 * EDGE, INK), (8, suit if look else skin):
        p.line([(8, 6), (8, 22)], paint, width)
    if look:
        p.line([(10.4, 6), (10.4, 22)], shade(suit, 0.78), 2.6)
        p.oval(4, 13, 10, 19, shade(suit, 1.3), 1)
    else:
        p.shape([(2.4, 2), (13.6, 2), (13.8, 15), (2.2, 15)], shade(suit, 0.9))


def _boot(c, hero, look, suit):
    p = Pen(c, 24)
    if not look:  # a sandal
        p.shape([(11, 1.5), (19, 1.5), (19.5, 12), (3, 12), (4, 8), (10, 7)], SKINS[hero])
        p.line([(3, 13), (19.5, 13)], BROWN, 2.6)
        p.line([(8, 8), (10, 12)], BROWN, 1.6)
        p.line([(11, 5), (19, 5)], BROWN, 1.6)
        return
    p.shape([(9, 3), (21, 3), (20.6, 13), (1.6, 13), (2, 8.6), (9, 7)], suit)
    p.line([(3.4, 10), (8, 9)], shade(suit, 1.45), 1.6)
    p.line([(2, 13.6), (20.6, 13.6)], shade(suit, 0.3), 2.4)
    p.shape([(8, 1), (22, 1), (22, 5), (8, 5)], shade(suit, 1.35), 1.2)


def _weapon(c, hero, look, suit):
    {"soul": _sword, "thunder": _hammer, "magi": _staff}[hero](c, look, suit if look else signs.WOOD)


def _sword(c, look, blade):
    p = Pen(c, 20)
    p.line([(10, 53), (10, 63)], INK, 5.6)
    p.line([(10, 53), (10, 63)], BROWN, 3.2)
    p.shape([(10, 1), (15.4, 9), (14.6, 51), (5.4, 51), (4.6, 9)], blade)
    p.shape([(10, 4), (10, 50), (6.6, 50), (6, 9.6)], shade(blade, 1.45), 0)
    p.line([(10, 8), (10, 48)], shade(blade, 0.6), 1.2)
    p.shape([(1, 50), (19, 50), (18, 55), (2, 55)], signs.GOLD if look else BROWN)
    p.dot(10, 64, 2.6, signs.GOLD if look else BROWN, 1.2)


def _hammer(c, look, head):
    p = Pen(c, 34)
    for width, paint in (4.6 + 2 * EDGE, INK), (4.6, signs.WOOD if look else BROWN):
        p.line([(17, 16), (17, 57)], paint, width)
    p.line([(17, 48), (17, 56)], BROWN, 4.6)
    p.shape([(3, 2), (31, 2), (32.6, 5), (32.6, 20), (31, 23), (3, 23), (1.4, 20), (1.4, 5)], head)
    p.shape([(4, 4), (30, 4), (30, 7.6), (4, 7.6)], shade(head, 1.45), 0)
    p.shape([(2.8, 17.6), (31.2, 17.6), (30.2, 21.6), (3.8, 21.6)], shade(head, 0.75), 0)
    for band in 7, 23:
        p.shape([(band, 2), (band + 4, 2), (band + 4, 23), (band, 23)], signs.GOLD if look else BROWN, 1)


def _staff(c, look, orb):
    p = Pen(c, 24)
    for width, paint in (3.4 + 2 * EDGE, INK), (3.4, signs.WOOD):
        p.line([(12, 18), (12, 72)], paint, width)
    if not look:
        p.shape([(8, 20), (5, 11), (10, 4), (18, 6), (19, 13), (15, 20)], signs.WOOD)
        p.line([(9, 12), (13, 9), (15, 13), (12, 15)], BROWN, 1.4)
        return
    p.shape([(12, 26), (3, 17), (2, 8), (6, 14), (12, 18), (18, 14), (22, 8), (21, 17)], signs.GOLD)
    p.dot(12, 9.6, 8.2, orb)
    p.dot(9.6, 7, 2.4, shade(orb, 1.7), 0)
    p.line([(9.8, 30), (14.2, 30)], signs.GOLD, 2.6)


def _shield(c, hero, look, suit):
    p = Pen(c, 32)
    p.dot(16, 16, 14.6, suit if look else signs.WOOD)
    p.dot(16, 16, 10.6, shade(suit, 1.3) if look else shade(signs.WOOD, 1.25), 1)
    p.line([(16, 6), (16, 26)], shade(suit if look else signs.WOOD, 0.7), 2)
    p.line([(6, 16), (26, 16)], shade(suit if look else signs.WOOD, 0.7), 2)
    p.dot(16, 16, 4.4, signs.GOLD if look else BROWN, 1.2)


def _ring(c, hero, look, suit):
    p = Pen(c, 12)
    p.line([(2.4, 8), (9.6, 8)], INK, 4.4)
    p.line([(2.4, 8), (9.6, 8)], suit, 2.6)
    p.dot(6, 5, 2.6, signs.RED, 1)


PAINTERS = {
    "head": _head,
    "body": _body,
    "arm": _arm,
    "leg": _leg,
    "boot": _boot,
    "weapon": _weapon,
    "shield": _shield,
    "ring": _ring,
}
SIZES = {  # in points
    "head": (48, 56),
    "body": (38, 38),
    "arm": (16, 32),
    "leg": (16, 28),
    "boot": (24, 16),
    "weapon": {"soul": (20, 68), "thunder": (34, 60), "magi": (24, 76)},
    "shield": (32, 32),
    "ring": (12, 12),
}
