"""Everything that lies in the bag, and the spells."""
import heroes
import signs
from canvas import Canvas, colour, own_hue, shade
from look import *


SILVER = (206, 214, 224, 255)
ICE = (150, 214, 246, 255)
BRASS = (206, 140, 70, 255)

THINGS = {
    100: (signs.gem, (90, 190, 250, 255)),
    101: (signs.coin, None),
    102: (signs.medal, None),
    105: (signs.star, TEAL),
    106: (signs.bolt, None),
    107: (signs.gem, (240, 60, 100, 255)),
    108: (signs.flag, BLUE),
    10000: (signs.potion, RED),
    10001: (signs.potion, BLUE),
    10002: (signs.hourglass, None),
    10003: (signs.crystal, AMBER),
    10004: (signs.book, YELLOW),
    10005: (signs.book, SLATE),
    10006: (signs.book, ICE),
    10007: (signs.book, RED),
    10008: (signs.book, VIOLET),
    10009: (signs.book, GREEN),
    10020: (signs.crown, BRASS),
    10021: (signs.crown, SILVER),
    10022: (signs.crown, YELLOW),
    10023: (signs.shield, BLUE),
    10024: (signs.shield, YELLOW),
    10100: (signs.totem, RED),
    10110: (signs.totem, BLUE),
    10120: (signs.totem, GREEN),
    10130: (signs.totem, VIOLET),
    11000: (signs.ingot, SILVER),
    11001: (signs.pelt, SAND),
    11002: (signs.heap, WHITE),
    11003: (signs.spiral, BRASS),
    11004: (signs.pelt, WOOD),
    11005: (signs.crystal, SILVER),
    14500: (signs.apple, None),
    14501: (signs.potion, AMBER),
    14502: (signs.medal, (255, 220, 90, 255)),
    14503: (signs.medal, SILVER),
    14504: (signs.gear, BRASS),
    14505: (signs.loaf, None),
    14506: (signs.leaf, (240, 190, 160, 255)),
    14507: (signs.crystal, VIOLET),
    14508: (signs.leaf, YELLOW),
    14509: (signs.key, SILVER),
    14510: (signs.envelope, SAND),
    14511: (signs.snow, None),
    14512: (signs.fish, None),
    14513: (signs.leaf, GREEN),
    14514: (signs.crystal, RED),
    14515: (signs.crystal, TEAL),
    15000: (signs.key, None),
    19999: (signs.gift, None),
}

SPELLS = {  # its sign, the sign's colour, and a smaller sign in the corner
    1000: (signs.comet, AMBER, None),
    1001: (signs.bolt, None, None),
    1002: (signs.target, None, None),
    1004: (signs.skull, None, signs.sword),
    1005: (signs.skull, GREEN, signs.hammer),
    1006: (signs.skull, ICE, signs.target),
    1010: (signs.hourglass, None, None),
    1011: (signs.boot, None, None),
    1012: (signs.swords, None, None),
    1021: (signs.comet, VIOLET, None),
    1022: (signs.comet, GREEN, None),
    1023: (signs.comet, AMBER, signs.letter("3")),
    1024: (signs.comet, VIOLET, signs.letter("3")),
    1025: (signs.comet, GREEN, signs.letter("3")),
    1500: (signs.flame, None, signs.sword),
    1501: (signs.sword, None, signs.arrow_up),
    1502: (signs.spiral, SILVER, signs.sword),
    1600: (signs.horn, None, None),
    1601: (signs.hammer, None, signs.bolt),
    1602: (signs.armour, None, signs.heart),
    1700: (signs.paw, WHITE, None),
    1701: (signs.heart, GREEN, None),
    1702: (signs.snow, None, None),
}

# Materials and equipment come in the series that art/names.py names.
MATERIALS = "wing shard ingot pelt sole gem paw horn heap drop".split()
ORIGINS = [(150, 200, 90, 255), (60, 140, 90, 255), ICE, STONE, AMBER, BLUE, (200, 180, 240, 255), RED]
PIECES = [signs.helmet, None, signs.armour, signs.trousers, signs.boot, signs.ring]


def arms(c, x, y, r, tone):
    """For every hero: a sword across a hammer."""
    sheet = Canvas(c.w, c.h)
    signs.hammer(sheet, x, y, r, shade(tone, 0.7))
    sheet.mirror()
    c.lay(sheet)
    signs.sword(c, x, y, r, tone)


WEAPONS = {26000: arms, 28000: signs.sword, 30000: signs.hammer, 32000: signs.staff}


def spell(c, name):
    sign, tone, corner = SPELLS.get(number(name), (signs.spiral, None, None))
    back = colour(200 + number(name) * 37 % 110, 0.5, 0.55)
    c.slab(0, 0, c.w, c.h, shade(back, 0.7), shade(back, 1.15), 9)
    c.glow(c.w / 2, c.h / 2, c.w * 0.46, shade(back, 1.5))
    stick(c, sign, c.w / 2, c.h / 2, c.w * 0.35, tone)
    if corner:
        stick(c, corner, c.w * 0.76, c.h * 0.76, c.w * 0.18)


def item(c, name):
    """Stands free: slots put the quality's colour behind it."""
    n = number(name)
    if n >= min(heroes.SUITS):
        first = n - n % 2000
        suit, piece = divmod(n % 2000, len(PIECES))
        sign, tone = PIECES[piece] or WEAPONS[first], heroes.SUITS[first][suit]
    elif 11010 <= n < 12000:
        origin, kind = divmod(n - 11010, len(MATERIALS))
        sign, tone = getattr(signs, MATERIALS[kind]), ORIGINS[origin % len(ORIGINS)]
    else:
        sign, tone = THINGS.get(n, (signs.bag, colour(own_hue(name))))
    icon(sign, tone)(c, name)


RULES = [("ui_item_[0-9]*", item), ("ui_item_1[0-9][0-9][0-9]", spell)]
