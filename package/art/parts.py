"""Body parts of everybody who fights. All look to the left; limbs hang down from their joint."""
import re

import signs
from canvas import INK, colour, own_hue, shade

SKIN = (242, 201, 160, 255)
ORC = (126, 176, 88, 255)
BONE = (236, 230, 208, 255)
FUR = (128, 120, 130, 255)
STEEL = signs.STEEL
WOOD = signs.WOOD
TEAMS = {"blue": (66, 128, 214, 255), "red": (214, 70, 62, 255)}

# kind: skin, clothes, head, weapon
PEOPLE = {
    "pikeman": (SKIN, (156, 150, 140, 255), "helmet", "spear"),
    "orge": (ORC, (150, 104, 62, 255), "orc", "club"),
    "hackbuteer": (SKIN, (190, 152, 84, 255), "hat", "gun"),
    "mage": (SKIN, (132, 92, 190, 255), "wizard", "staff"),
    "goblin": ((168, 196, 96, 255), (176, 112, 56, 255), "goggles", "club"),
    "knight": (SKIN, (176, 186, 200, 255), "visor", "sword"),
    "sknight": ((156, 112, 76, 255), (176, 186, 200, 255), "horse", "sword"),
    "copter": ((168, 196, 96, 255), (200, 120, 60, 255), "goggles", "gun"),
    "ents": ((134, 98, 62, 255), (120, 88, 56, 255), "tree", "club"),
    "viking": (SKIN, (148, 84, 62, 255), "horns", "axe"),
    "viking_boar": ((116, 84, 72, 255), (116, 84, 72, 255), "boar", "axe"),
    "lycan": (FUR, (98, 92, 108, 255), "wolf", "club"),
    "medusa": ((140, 200, 160, 255), (70, 140, 130, 255), "snakes", "staff"),
    "skullshoot": (BONE, (92, 86, 110, 255), "skull", "bow"),
    "robber": (SKIN, (72, 78, 92, 255), "mask", "dagger"),
    "oric": ((170, 190, 214, 255), (96, 110, 140, 255), "tusks", "club"),
    "zombie": ((150, 182, 138, 255), (118, 106, 82, 255), "dead", "sword"),
    "witch": ((214, 190, 226, 255), (104, 50, 120, 255), "witch", "staff"),
    "witch_beast": ((170, 96, 170, 255), (120, 60, 130, 255), "wolf", "staff"),
    "rams": ((196, 92, 62, 255), (222, 170, 92, 255), "dragon", "club"),
    "soul": (SKIN, (88, 112, 176, 255), "hero", "sword"),
    "thunder": (ORC, (160, 110, 70, 255), "orc", "hammer"),
    "magi": (SKIN, (206, 96, 150, 255), "lady", "staff"),
    "landlady": (SKIN, (196, 84, 84, 255), "lady", "club"),
    "worldboss_npc": ((230, 180, 140, 255), (90, 120, 80, 255), "horns", "axe"),
}
# What a hero's or a creature's later looks are made of.
LOOKS = {
    "naked": None,
    "ice": (150, 210, 240, 255),
    "fire": (230, 110, 50, 255),
    "icecry": (130, 200, 240, 255),
    "dark": (70, 62, 92, 255),
    "knight": (170, 180, 196, 255),
    "forest": (96, 160, 80, 255),
    "moon": (150, 140, 210, 255),
    "devil": (170, 40, 50, 255),
    "thor": (230, 190, 80, 255),
    "rock": (150, 140, 130, 255),
    "bear": (130, 90, 60, 255),
    "blackiron": (80, 84, 94, 255),
    "wolf": (140, 140, 150, 255),
    "cleric": (240, 236, 220, 255),
    "mars": (200, 70, 60, 255),
    "prick": (170, 150, 90, 255),
}
NAME = re.compile(
    r"""(?:unit_|(?=magi_|worldboss_npc_|landlady_(?:\w+_small|[lr]_foot)))
    (?P<kind>viking_boar|witch_beast|worldboss_npc|"""
    + "|".join(PEOPLE)
    + r""")_
    (?:[1-9]_(?:[lr]_)?(?P<look>[a-z]+)_)?
    (?P<part>\w+?)(?P<team>blue|red)?(?:_?\d)?(?:_small\d?)?$""",
    re.VERBOSE,
)
PARTS = [  # part, what its name contains
    ("shield", r"shield|scapula|ornament"),
    ("weapon", r"weapon|spear|sword|staff|roer|crus$|props"),
    ("wing", r"wing"),
    ("arrows", r"arrow"),
    ("tail", r"tail|ophiurid"),
    ("smoke", r"smoke|mist|ef_?$|gunfire|spark|flame|moonfire"),
    ("sleeve", r"shoulder"),
    ("leg", r"leg|foot|toe|thigh|hoof|crus"),
    ("arm", r"arm|hand|finger|claw"),
    ("head", r"head|mask|hat|miter|orcish|face"),
    ("cabin", r"cabin"),
    ("body", r"body|waist|hip|neck"),
    ("skirt", r"folds|cloth|scarf|belt"),
    ("hair", r"hair|mane|beard|plait|horn|ear|lvory|flower|queen|tooth"),
    ("flag", r"flag"),
    ("wheel", r"felloe|gear|engine"),
    ("cart", r"chariot"),
    ("barrel", r"barrel"),
    ("bomb", r"shell"),
    ("stone", r"stone|bullet"),
]
OWN_PARTS = {  # what somebody has in place of such a part
    ("rams", "body"): "hide",
    ("copter", "wing"): "rotor",
    ("ents", "hair"): "blossom",
}


def identify(name):
    """(kind, part, look, team) of a picture's name, or nothing when it shows no body part."""
    found = NAME.match(name)
    if not found:
        return None
    part = next((part for part, pattern in PARTS if re.search(pattern, found["part"])), None)
    return part and (found["kind"], OWN_PARTS.get((found["kind"], part), part), found["look"], found["team"])


def draw(c, kind, part, look, team):
    skin, cloth, head, weapon = PEOPLE[kind]
    if look and look != "naked":
        cloth = LOOKS.get(look) or colour(own_hue(look), 0.5, 0.75)
        if kind in ("oric", "zombie"):
            skin = shade(cloth, 1.2)
    if look == "naked" and kind in ("soul", "thunder", "magi"):
        cloth = (222, 206, 180, 255)
    trim = TEAMS.get(team) or shade(cloth, 1.35)
    if team and part == "body":  # a coat of his side's colour
        cloth, trim = trim, shade(trim, 1.25)
    PAINTERS[part](c, skin, cloth, trim, head if part == "head" else weapon)


def _body(c, skin, cloth, trim, _):
    w, h = c.w, c.h
    c.shape(
        [
            (w * 0.16, h * 0.1),
            (w * 0.5, h * 0.03),
            (w * 0.84, h * 0.1),
            (w * 0.95, h * 0.5),
            (w * 0.86, h * 0.96),
            (w * 0.14, h * 0.96),
            (w * 0.05, h * 0.5),
        ],
        cloth,
    )
    c.shape(
        [
            (w * 0.16, h * 0.1),
            (w * 0.45, h * 0.04),
            (w * 0.3, h * 0.94),
            (w * 0.14, h * 0.94),
            (w * 0.06, h * 0.5),
        ],
        trim,
        1,
    )
    c.line([(w * 0.12, h * 0.74), (w * 0.88, h * 0.74)], shade(cloth, 0.5), h * 0.09)
    c.dot(w * 0.34, h * 0.74, h * 0.07, signs.GOLD, 1)


def _hide(c, skin, cloth, trim, _):
    """A scaly piece of a large animal."""
    w, h = c.w, c.h
    c.oval(w * 0.02, h * 0.06, w * 0.98, h * 0.96, skin, 2)
    c.oval(w * 0.16, h * 0.5, w * 0.84, h * 0.94, cloth, 0)
    for row in range(2):
        for i in range(4):
            c.arc(
                w * (0.26 + 0.16 * i + 0.08 * row),
                h * (0.24 + 0.13 * row),
                w * 0.07,
                20,
                160,
                shade(skin, 0.7),
                2,
            )


def _arm(c, skin, cloth, trim, _):
    w, h = c.w, c.h
    thick = min(w, h) * 0.62
    c.line([(w / 2, thick * 0.6), (w / 2, h - thick * 0.6)], INK, thick + 3)
    c.line([(w / 2, thick * 0.6), (w / 2, h - thick * 0.6)], skin, thick)
    c.line([(w / 2, thick * 0.6), (w / 2, h * 0.5)], trim, thick)
    c.dot(w / 2, h - thick * 0.62, thick * 0.55, skin, 1.2)


def _sleeve(c, skin, cloth, trim, _):
    """Over an arm of that size, whatever skin it has."""
    w, h = c.w, c.h
    thick = min(w, h) * 0.66
    c.line([(w / 2, thick * 0.6), (w / 2, h * 0.46)], INK, thick + 3)
    c.line([(w / 2, thick * 0.6), (w / 2, h * 0.46)], trim, thick)


def _leg(c, skin, cloth, trim, _):
    w, h = c.w, c.h
    thick = w * 0.5
    x = w * 0.62
    c.line([(x, thick * 0.6), (x, h - thick * 0.5)], INK, thick + 3)
    c.line([(x, thick * 0.6), (x, h - thick * 0.5)], shade(cloth, 0.8), thick)
    c.shape(
        [
            (w * 0.94, h * 0.66),
            (w * 0.36, h * 0.66),
            (w * 0.05, h * 0.86),
            (w * 0.05, h * 0.97),
            (w * 0.94, h * 0.97),
        ],
        shade(cloth, 0.45),
    )


def _weapon(c, skin, cloth, trim, kind):
    w, h = c.w, c.h
    x = w / 2
    shaft = {
        "spear": 1,
        "staff": 1,
        "axe": 1,
        "hammer": 1,
        "club": 0.5,
        "sword": 0.22,
        "dagger": 0.3,
        "gun": 0,
        "bow": 0,
    }
    if shaft[kind]:
        for width, tone in (w * 0.26 + 2.4, INK), (w * 0.26, WOOD):
            c.line([(x, h * (1 - shaft[kind]) + 3), (x, h - 3)], tone, min(width, 8))
    if kind == "spear":
        c.shape([(x, 1), (x + w * 0.42, h * 0.14), (x, h * 0.24), (x - w * 0.42, h * 0.14)], STEEL)
        c.line([(x, h * 0.27), (x, h * 0.31)], trim, w * 0.5)
    elif kind == "staff":
        c.star(x, h * 0.13, w * 0.5, w * 0.28, 8, shade(trim, 1.2), 1.2)
        c.dot(x, h * 0.13, w * 0.22, (255, 246, 190, 255), 1)
    elif kind in ("sword", "dagger"):
        c.shape(
            [
                (x, 1),
                (x + w * 0.26, h * 0.12),
                (x + w * 0.22, h * 0.74),
                (x - w * 0.22, h * 0.74),
                (x - w * 0.26, h * 0.12),
            ],
            STEEL,
        )
        c.line([(x, h * 0.1), (x, h * 0.7)], shade(STEEL, 1.6), 1.2)
        c.line([(w * 0.12, h * 0.76), (w * 0.88, h * 0.76)], trim, max(3, h * 0.05))
    elif kind == "axe":
        c.shape([(x, h * 0.06), (w * 0.06, 1), (1, h * 0.2), (w * 0.06, h * 0.38), (x, h * 0.28)], STEEL)
        c.shape([(x, h * 0.1), (w * 0.9, h * 0.06), (w * 0.9, h * 0.28), (x, h * 0.25)], trim)
    elif kind == "hammer":
        c.box(1, h * 0.03, w - 1, h * 0.27, STEEL, 1.5, 3)
        c.box(w * 0.38, h * 0.03, w * 0.62, h * 0.27, trim, 1.2)
    elif kind == "club":
        c.shape(
            [
                (x - w * 0.15, h * 0.6),
                (w * 0.08, h * 0.2),
                (w * 0.25, 2),
                (w * 0.75, 2),
                (w * 0.92, h * 0.2),
                (x + w * 0.15, h * 0.6),
            ],
            WOOD,
        )
        for px, py in (0.3, 0.14), (0.68, 0.2), (0.45, 0.32):
            c.dot(w * px, h * py, 2.2, STEEL, 1)
    elif kind == "gun":
        c.shape(
            [(x - w * 0.12, 1), (x + w * 0.16, 1), (x + w * 0.18, h * 0.62), (x - w * 0.16, h * 0.62)],
            (110, 116, 128, 255),
        )
        c.shape(
            [
                (x - w * 0.2, h * 0.5),
                (x + w * 0.24, h * 0.5),
                (x + w * 0.42, h * 0.97),
                (x - w * 0.12, h * 0.97),
            ],
            WOOD,
        )
    elif kind == "bow":
        c.line([(w * 0.8, 3), (w * 0.8, h - 3)], (240, 240, 230, 255), 1)
        c.line(
            [(w * 0.8, 3), (w * 0.3, h * 0.2), (w * 0.18, h * 0.5), (w * 0.3, h * 0.8), (w * 0.8, h - 3)],
            INK,
            5,
        )
        c.line(
            [(w * 0.8, 3), (w * 0.3, h * 0.2), (w * 0.18, h * 0.5), (w * 0.3, h * 0.8), (w * 0.8, h - 3)],
            WOOD,
            3,
        )


def _shield(c, skin, cloth, trim, _):
    signs.shield(c, c.w / 2, c.h / 2, min(c.w * 0.62, c.h * 0.52), trim)


def _head(c, skin, cloth, trim, kind):
    w, h = c.w, c.h
    x, y, r = w * 0.5, h * 0.56, min(w * 0.44, h * 0.41)
    if kind in ("wolf", "horse", "boar", "dragon"):
        _beast(c, skin, trim, kind)
        return
    if kind == "snakes":
        for i in range(7):
            c.line(
                [(x, y), (x + r * (i - 3) * 0.42, h * 0.06 + abs(i - 3) * h * 0.06)], (60, 130, 90, 255), 4
            )
    if kind == "tree":
        for dx in -0.7, -0.2, 0.4, 0.8:
            c.line([(x + dx * r * 0.5, y - r * 0.5), (x + dx * r, h * 0.08)], shade(skin, 0.8), 4)
            c.dot(x + dx * r, h * 0.13, r * 0.3, (98, 168, 74, 255), 1)
    if kind in ("lady", "witch", "hero"):
        hair = {"lady": (214, 150, 70, 255), "witch": (60, 40, 80, 255), "hero": (110, 72, 48, 255)}[kind]
        c.shape(
            [
                (x - r * 0.6, h * 0.12),
                (x + r * 0.8, h * 0.1),
                (w * 0.97, y),
                (w * 0.9, h * 0.97),
                (x + r * 0.3, h * 0.97),
            ],
            hair,
        )
    c.dot(x, y, r, skin)
    if kind in ("orc", "tusks", "goggles"):
        c.shape([(x + r * 0.4, y - r * 0.3), (w * 0.98, y - r * 0.75), (x + r * 0.75, y + r * 0.25)], skin)
    eye = x - r * 0.42
    if kind == "skull":
        c.dot(eye, y - r * 0.05, r * 0.24, INK, 0)
        c.dot(eye + r * 0.75, y - r * 0.05, r * 0.24, INK, 0)
        for i in range(4):
            c.line(
                [(x - r * 0.5 + i * r * 0.3, y + r * 0.5), (x - r * 0.5 + i * r * 0.3, y + r * 0.8)], INK, 1
            )
        return
    if kind == "mask":
        c.box(x - r, y - r * 0.3, x + r, y + r * 0.25, (40, 42, 54, 255), 0, 3)
    for dx in 0, r * 0.72:
        c.oval(eye + dx - r * 0.17, y - r * 0.24, eye + dx + r * 0.17, y + r * 0.2, (255, 255, 255, 255), 1)
        c.dot(eye + dx - r * 0.06, y, r * 0.09, INK, 0)
    c.line([(eye - r * 0.15, y + r * 0.5), (eye + r * 0.5, y + r * 0.52)], shade(skin, 0.45), 1.5)
    if kind in ("orc", "tusks"):
        for dx in -0.1, 0.55:
            c.shape(
                [
                    (eye + dx * r, y + r * 0.55),
                    (eye + dx * r + r * 0.22, y + r * 0.55),
                    (eye + dx * r + r * 0.08, y + r * 0.12),
                ],
                BONE,
                1,
            )
    if kind == "orc":
        c.shape([(x - r * 0.2, y - r * 0.85), (x + r * 0.2, h * 0.02), (x + r * 0.75, y - r * 0.65)], trim)
    if kind == "dead":
        c.line([(x - r * 0.2, y - r * 0.75), (x + r * 0.3, y - r * 0.45)], (120, 50, 60, 255), 2)
    if kind in ("helmet", "visor"):
        c.shape(
            [
                (x - r * 1.02, y - r * 0.28),
                (x - r * 0.75, y - r * 0.95),
                (x, y - r * 1.2),
                (x + r * 0.75, y - r * 0.95),
                (x + r * 1.05, y - r * 0.2),
                (x + r * 1.0, y + r * 0.4),
                (x + r * 0.55, y + r * 0.4),
                (x + r * 0.5, y - r * 0.28),
            ],
            STEEL,
        )
        c.shape(
            [
                (x, y - r * 1.15),
                (x + r * 0.3, h * 0.01),
                (x + r * 1.05, h * 0.06),
                (x + r * 0.6, y - r * 0.95),
            ],
            trim,
        )
    if kind == "visor":
        c.box(x - r * 0.95, y - r * 0.3, x + r * 0.4, y + r * 0.6, STEEL, 1.5, 3)
        c.line([(x - r * 0.8, y), (x + r * 0.2, y)], INK, 2)
    if kind == "hat":
        c.shape(
            [
                (1, y - r * 0.38),
                (x - r * 0.6, y - r * 0.55),
                (x - r * 0.45, h * 0.06),
                (x + r * 0.55, h * 0.06),
                (x + r * 0.7, y - r * 0.55),
                (w - 1, y - r * 0.38),
            ],
            trim,
        )
        c.line([(x - r * 0.5, y - r * 0.6), (x + r * 0.6, y - r * 0.6)], shade(cloth, 0.6), 3)
    if kind in ("wizard", "witch"):
        c.shape(
            [
                (1, y - r * 0.3),
                (x - r * 0.55, y - r * 0.55),
                (x + r * 0.35, h * 0.01),
                (x + r * 0.65, y - r * 0.55),
                (w - 1, y - r * 0.3),
            ],
            cloth,
        )
        c.line([(x - r * 0.5, y - r * 0.56), (x + r * 0.62, y - r * 0.56)], trim, 3)
    if kind == "horns":
        c.shape(
            [
                (x - r, y - r * 0.25),
                (x - r * 0.6, y - r * 0.95),
                (x + r * 0.6, y - r * 0.95),
                (x + r, y - r * 0.25),
            ],
            STEEL,
        )
        for side in -1, 1:
            c.shape(
                [
                    (x + side * r * 0.65, y - r * 0.75),
                    (x + side * r * 1.1, y - r * 0.7),
                    (x + side * r * 1.05, h * 0.02),
                ],
                BONE,
            )
        c.shape(
            [(x - r * 0.8, y + r * 0.35), (x + r * 0.7, y + r * 0.35), (x - r * 0.1, h * 0.99)],
            (206, 122, 50, 255),
        )
    if kind == "goggles":
        c.box(x - r * 0.95, y - r * 0.95, x + r * 0.95, y - r * 0.4, trim, 1.5, 5)
        c.dot(x - r * 0.45, y - r * 0.6, r * 0.26, (150, 220, 240, 255))
        c.dot(x + r * 0.25, y - r * 0.6, r * 0.26, (150, 220, 240, 255))
    if kind in ("lady", "hero"):
        hair = {"lady": (214, 150, 70, 255), "hero": (110, 72, 48, 255)}[kind]
        c.shape(
            [
                (x - r * 0.95, y - r * 0.3),
                (x - r * 0.6, h * 0.06),
                (x + r * 0.5, h * 0.03),
                (x + r, y - r * 0.1),
                (x + r * 0.2, y - r * 0.5),
            ],
            hair,
        )
        c.line([(x - r * 0.8, y - r * 0.48), (x + r * 0.85, y - r * 0.52)], trim, 3)


def _beast(c, skin, trim, kind):
    """A long snout instead of a face."""
    w, h = c.w, c.h
    ears = {"wolf": 0.02, "horse": 0.02, "boar": 0.12, "dragon": 0.1}[kind]
    c.shape([(w * 0.6, h * 0.25), (w * 0.68, h * ears), (w * 0.84, h * 0.3)], shade(skin, 0.8))
    c.shape(
        [
            (w * 0.03, h * 0.62),
            (w * 0.08, h * 0.48),
            (w * 0.4, h * 0.3),
            (w * 0.7, h * 0.18),
            (w * 0.96, h * 0.4),
            (w * 0.95, h * 0.85),
            (w * 0.6, h * 0.95),
            (w * 0.38, h * 0.76),
            (w * 0.1, h * 0.78),
        ],
        skin,
    )
    c.line([(w * 0.06, h * 0.68), (w * 0.4, h * 0.66)], INK, 1.3)
    c.dot(w * 0.55, h * 0.42, max(2.0, w * 0.05), (255, 230, 90, 255), 1)
    c.dot(w * 0.1, h * 0.55, 1.4, INK, 0)
    if kind in ("boar", "dragon", "wolf"):
        c.shape([(w * 0.2, h * 0.72), (w * 0.3, h * 0.72), (w * 0.24, h * 0.5)], BONE, 1)
    if kind == "dragon":
        for i in range(3):
            c.shape(
                [
                    (w * (0.62 + i * 0.12), h * 0.22),
                    (w * (0.74 + i * 0.12), h * 0.26),
                    (w * (0.78 + i * 0.1), h * 0.02),
                ],
                BONE,
                1.2,
            )
    c.line([(w * 0.52, h * 0.86), (w * 0.9, h * 0.62)], trim, 3)


def _hair(c, skin, cloth, trim, _):
    w, h = c.w, c.h
    c.shape(
        [
            (w * 0.08, h * 0.2),
            (w * 0.6, h * 0.06),
            (w * 0.94, h * 0.3),
            (w * 0.8, h * 0.6),
            (w * 0.9, h * 0.95),
            (w * 0.45, h * 0.7),
            (w * 0.2, h * 0.9),
        ],
        trim,
    )


def _blossom(c, skin, cloth, trim, _):
    """A crown of flowers."""
    w, h = c.w, c.h
    r = h * 0.24
    for i in range(9):
        x, y = w * (0.14 + 0.09 * i), h * (0.66 - 0.36 * (1 - abs(i - 4) / 4) - 0.1 * (i % 2))
        c.dot(x, y, r, trim if i % 2 else shade(trim, 1.3), 1.2)
        c.dot(x, y, r * 0.34, signs.GOLD, 0)


def _skirt(c, skin, cloth, trim, _):
    w, h = c.w, c.h
    c.shape(
        [
            (w * 0.2, h * 0.06),
            (w * 0.8, h * 0.06),
            (w * 0.96, h * 0.94),
            (w * 0.66, h * 0.8),
            (w * 0.4, h * 0.95),
            (w * 0.04, h * 0.88),
        ],
        trim,
    )


def _wing(c, skin, cloth, trim, _):
    w, h = c.w, c.h
    c.shape(
        [
            (w * 0.04, h * 0.95),
            (w * 0.2, h * 0.3),
            (w * 0.95, h * 0.04),
            (w * 0.8, h * 0.4),
            (w * 0.9, h * 0.62),
            (w * 0.6, h * 0.66),
            (w * 0.55, h * 0.9),
            (w * 0.3, h * 0.8),
        ],
        trim,
    )
    c.line([(w * 0.08, h * 0.9), (w * 0.9, h * 0.08)], shade(trim, 0.6), 1.5)


def _tail(c, skin, cloth, trim, _):
    w, h = c.w, c.h
    c.shape(
        [
            (w * 0.03, h * 0.25),
            (w * 0.5, h * 0.1),
            (w * 0.97, h * 0.5),
            (w * 0.5, h * 0.85),
            (w * 0.03, h * 0.75),
        ],
        skin,
    )
    for i in 0.3, 0.5, 0.7:
        c.line([(w * i, h * 0.2), (w * i, h * 0.78)], shade(skin, 0.75), 1.5)


def _arrows(c, skin, cloth, trim, _):
    """As they look out of a quiver on the back."""
    w, h = c.w, c.h
    for y in 0.2, 0.5, 0.8:
        c.line([(w * 0.05, h * 0.5), (w * 0.9, h * y)], INK, 3)
        c.line([(w * 0.05, h * 0.5), (w * 0.9, h * y)], WOOD, 1.5)
        c.line([(w * 0.76, h * (0.1 + 0.8 * y)), (w * 0.94, h * y)], trim, 4)


def _flag(c, skin, cloth, trim, _):
    signs.flag(c, c.w / 2, c.h / 2, min(c.w, c.h) / 2, trim)


def _wheel(c, skin, cloth, trim, _):
    r = min(c.w, c.h) / 2 - 1
    c.dot(c.w / 2, c.h / 2, r, WOOD, 2)
    c.dot(c.w / 2, c.h / 2, r * 0.66, shade(WOOD, 1.4), 1)
    for a, b in ((0, 1), (1, 0), (0.7, 0.7), (0.7, -0.7)):
        c.line(
            [(c.w / 2 - a * r * 0.7, c.h / 2 - b * r * 0.7), (c.w / 2 + a * r * 0.7, c.h / 2 + b * r * 0.7)],
            shade(WOOD, 0.7),
            2,
        )


def _cart(c, skin, cloth, trim, _):
    w, h = c.w, c.h
    c.shape(
        [
            (w * 0.02, h * 0.2),
            (w * 0.3, h * 0.35),
            (w * 0.95, h * 0.25),
            (w * 0.88, h * 0.92),
            (w * 0.14, h * 0.92),
        ],
        cloth,
    )
    c.line([(w * 0.12, h * 0.6), (w * 0.9, h * 0.6)], shade(cloth, 0.6), 2)
    c.line([(w * 0.06, h * 0.3), (w * 0.9, h * 0.36)], trim, 3)


def _cabin(c, skin, cloth, trim, _):
    """A flying machine's hull with its tail; the pilot looks out of the top."""
    w, h = c.w, c.h
    c.shape([(w * 0.5, h * 0.34), (w * 0.9, h * 0.2), (w * 0.9, h * 0.34), (w * 0.5, h * 0.66)], cloth)
    c.shape([(w * 0.84, h * 0.3), (w * 0.88, h * 0.03), (w * 0.98, h * 0.03), (w * 0.95, h * 0.42)], trim)
    for x in 0.2, 0.48:
        c.line([(w * x, h * 0.7), (w * x, h * 0.93)], INK, 2.5)
    c.line([(w * 0.06, h * 0.9), (w * 0.1, h * 0.95), (w * 0.64, h * 0.95)], INK, 3)
    c.oval(w * 0.02, h * 0.2, w * 0.66, h * 0.84, trim)
    c.oval(w * 0.07, h * 0.34, w * 0.3, h * 0.64, (176, 226, 240, 255))
    c.line([(w * 0.36, h * 0.56), (w * 0.6, h * 0.56)], shade(trim, 0.6), 2)


def _rotor(c, skin, cloth, trim, _):
    w, h = c.w, c.h
    c.box(w * 0.48, h * 0.2, w * 0.52, h, cloth, 1)
    for x0, x1 in (0.01, 0.49), (0.51, 0.99):
        c.box(w * x0, h * 0.1, w * x1, h * 0.26, STEEL, 1.5, 3)
    c.dot(w / 2, h * 0.2, h * 0.17, cloth)


def _barrel(c, skin, cloth, trim, _):
    w, h = c.w, c.h
    c.shape(
        [
            (w * 0.2, h * 0.04),
            (w * 0.8, h * 0.04),
            (w * 0.95, h * 0.5),
            (w * 0.8, h * 0.96),
            (w * 0.2, h * 0.96),
            (w * 0.05, h * 0.5),
        ],
        WOOD,
    )
    for y in 0.25, 0.75:
        c.line([(w * 0.12, h * y), (w * 0.88, h * y)], STEEL, 2.5)


def _bomb(c, skin, cloth, trim, _):
    w, h = c.w, c.h
    c.shape([(w * 0.2, h * 0.03), (w * 0.8, h * 0.03), (w * 0.62, h * 0.36), (w * 0.38, h * 0.36)], cloth)
    c.oval(w * 0.14, h * 0.22, w * 0.86, h * 0.97, (70, 70, 82, 255))
    c.line([(w * 0.3, h * 0.5), (w * 0.36, h * 0.4)], (170, 174, 190, 255), 2.5)


def _stone(c, skin, cloth, trim, _):
    w, h = c.w, c.h
    c.shape(
        [
            (w * 0.2, h * 0.15),
            (w * 0.65, h * 0.05),
            (w * 0.95, h * 0.45),
            (w * 0.8, h * 0.92),
            (w * 0.25, h * 0.95),
            (w * 0.05, h * 0.55),
        ],
        (150, 144, 138, 255),
    )
    c.line([(w * 0.3, h * 0.3), (w * 0.55, h * 0.5), (w * 0.5, h * 0.75)], (104, 98, 94, 255), 1.5)


def _smoke(c, skin, cloth, trim, _):
    c.glow(c.w / 2, c.h / 2, min(c.w, c.h) / 2, (250, 220, 170, 255))


PAINTERS = {
    "body": _body,
    "cabin": _cabin,
    "rotor": _rotor,
    "blossom": _blossom,
    "hide": _hide,
    "arm": _arm,
    "sleeve": _sleeve,
    "leg": _leg,
    "weapon": _weapon,
    "shield": _shield,
    "head": _head,
    "hair": _hair,
    "skirt": _skirt,
    "wing": _wing,
    "tail": _tail,
    "arrows": _arrows,
    "flag": _flag,
    "wheel": _wheel,
    "cart": _cart,
    "barrel": _barrel,
    "bomb": _bomb,
    "stone": _stone,
    "smoke": _smoke,
}
