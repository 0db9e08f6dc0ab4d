"""Bodies, talking heads and portraits."""
import re

import heroes
import parts
import signs
from canvas import INK, Canvas, colour, own_hue, shade
from look import *


FACES = [  # whose head it is
    ("soul", "soul"),
    ("thunder|orge|orc", "thunder"),
    ("magi|landlady", "magi"),
    ("witch", "witch"),
    ("pike", "pikeman"),
]
HEROES = {"soulface": "soul", "magiface": "magi", "thunderface": "thunder"}
HERO_TYPES = {"hero_soulblade": "soul", "hero_orcthunder": "thunder", "hero_magister": "magi"}


def hero_face(c, name):
    hero, face, _ = name.split("_", 2)
    heroes.face(c, HEROES[hero], int(face))


def face_part(c, name):
    """Parts of the large talking heads. Head, closed eyes and open mouth lie on each other."""
    kind = next(kind for pattern, kind in FACES if re.search(pattern, name))
    look = re.search(r"_\d_([a-z]+)_", name)
    look = look and look[1]
    part = name.rpartition("_")[2]
    hero = HEROES.get(name.partition("_")[0])
    skin = parts.PEOPLE[kind][0]
    tone = colour(own_hue(look or name.partition("_")[0]), 0.5, 0.75)
    w, h = c.w, c.h
    x, y, r = w * 0.5, h * 0.56, min(w * 0.44, h * 0.41)  # as in parts.py
    if "background" in part:
        c.glow(w / 2, h / 2, min(w, h) / 2, shade(tone, 1.3))
    elif hero and re.search("eye", part):
        heroes.eyelids(c, hero)
    elif hero and re.search("mouth|jaw", part):
        heroes.mouth(c, hero)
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


HERO_LOOKS = ["naked", "knight", "devil", "dark", "icecry", "thor"]


def body_part(c, name):
    if name in heroes.PICTURES:
        heroes.draw(c, *heroes.PICTURES[name])
    elif parts.identify(name):
        parts.draw(c, *parts.identify(name))
    elif "landlady" in name:
        face_part(c, name)
    elif "mouth" in name:
        c.oval(c.w * 0.2, c.h * 0.35, c.w * 0.8, c.h * 0.65, (140, 50, 58, 255), 1.2)
    elif "eye" in name:
        signs.eye(c, c.w / 2, c.h / 2, min(c.w, c.h) * 0.48)
    else:
        parts.draw(c, "pikeman", "flag", None, "blue" if "blue" in name else "red")


def backdrop(c, tone):
    c.slab(0, 0, c.w, c.h, shade(tone, 1.35), shade(tone, 0.85), 8)


def class_button(c, name):
    """Somebody's portrait: the head, and his weapon behind it."""
    kind, _, variant = name.removeprefix("ui_button_").rpartition("_")
    team = {"none": "blue"}.get(variant, "red")
    backdrop(c, colour(own_hue(kind), 0.34, 0.78))
    look = variant if variant in ("fire", "ice") else "prick" if variant == "spike" else None
    if kind in ("barrel", "rock"):
        sheet = Canvas(54, 54)
        parts.draw(sheet, "pikeman", "barrel" if kind == "barrel" else "stone", None, None)
        c.paste(sheet.finish(), c.w / 2, c.h / 2)
        return
    for part, size, x in ("weapon", (24, 64), 0.19), ("head", (56, 54), 0.58):
        if (kind, part) == ("rams", "weapon"):
            continue
        sheet = Canvas(*size)
        parts.draw(sheet, kind, part, look, team)
        c.paste(sheet.finish(), c.w * x, c.h * 0.52)
    if look:
        mark = {"fire": signs.flame, "ice": signs.snow, "prick": signs.sword}[look]
        stick(c, mark, c.w - 13, c.h - 13, 10)


def hero_button(c, name):
    hero = name.removeprefix("ui_button_").removesuffix("_none")
    backdrop(c, colour(own_hue(hero), 0.34, 0.78))
    hero_portrait(c, HERO_TYPES[hero])


def hero_head(c, name):
    look = HERO_LOOKS[(number(name) - 1) % 6]
    backdrop(c, parts.LOOKS[look] or SAND)
    hero_portrait(c, HERO_TYPES[name.removeprefix("head_").rpartition("_")[0]], number(name))


def hero_portrait(c, hero, face=1):
    sheet = Canvas(c.w - 8, c.h - 8)
    heroes.face(sheet, hero, face)
    c.lay(sheet, 4, 4)


RULES = [
    ("unit_* magi_* worldboss_npc_* landlady_*", body_part),
    ("soulface_*_head magiface_*_magihead thunderface_*_orcfacedie", hero_face),
    # Two of his faces have no head of their own in the catalogue.
    ("thunderface_4_iron_orceyes thunderface_6_gangster_orceyes", hero_face),
    ("soulface* magiface* thunderface* witch_*face* orge_* pikeman_*", face_part),
    ("template_landlady* template_orc* template_pike*", face_part),
    ("unit_barrel", lambda c, name: parts.draw(c, "pikeman", "barrel", None, None)),
    ("unit_rock", lambda c, name: parts.draw(c, "pikeman", "stone", None, None)),
    # The mages: who hurts, who heals and who makes others quick.
    ("unit_mage_ef4", lambda c, name: parts.draw(c, "mage", "weapon", None, None)),
    ("unit_mage_ef2", lambda c, name: parts.draw(c, "mage", "weapon", "forest", None)),
    ("unit_mage_ef3", lambda c, name: parts.draw(c, "mage", "weapon", "thor", None)),
    ("unit_mage_ef_1", lambda c, name: parts.draw(c, "mage", "head", "forest", None)),
    ("unit_mage_ef_2", lambda c, name: parts.draw(c, "mage", "head", "thor", None)),
    ("unit_viking_crus", lambda c, name: parts.draw(c, "thunder", "weapon", None, None)),
    ("ui_button_*", class_button),
    ("ui_button_hero_*", hero_button),
    ("head_hero_*", hero_head),
    ("ui_admin", layers(lambda c, name: backdrop(c, BLUE), icon(signs.crown, size=0.75))),
]
