"""The marks over the camp's buildings, and the dialogs of barracks, town center and laboratory."""
import signs
from canvas import fade, shade
from look import *


def balloon(sign, tone=None):
    """Floats over a building that wants to be touched."""

    def draw(c, name):
        r = c.w / 2 - 1
        c.shape([(c.w / 2 - 12, r * 1.7), (c.w / 2, c.h - 1), (c.w / 2 + 12, r * 1.7)], PAPER, 2)
        c.slab(1, 1, c.w - 1, c.w - 1, WHITE, SAND, r, 2)
        stick(c, sign, c.w / 2, c.w / 2, r * 0.62, tone)

    return draw


def ground_light(c, name):
    """At the foot of an empty picture, which the camp stretches over a whole building."""
    c.oval(1, c.h - 33, c.w - 1, c.h - 1, fade(YELLOW, 90), 2, fade(PAPER, 220))


def research(sign, tone):
    return layers(
        lambda c, name: c.slab(0, 0, c.w, c.h, shade(tone, 1.3), shade(tone, 0.8), 8), icon(sign, size=0.75)
    )


# The kinds of attack, and of armour.
ARMS = {
    "at_normal": (signs.hammer, RED),
    "at_sting": (signs.sword, AMBER),
    "at_magic": (signs.flame, VIOLET),
    "dt_none": (signs.boot, TEAL),
    "dt_light": (signs.armour, MOSS),
    "dt_heavy": (signs.helmet, BLUE),
}

RULES = [
    ("camp_fire", balloon(signs.flame)),
    ("camp_accelerate", balloon(signs.forward)),
    ("camp_gaincoin", balloon(signs.coin)),
    ("camp_cheeron", balloon(signs.heart)),
    ("template_ready", balloon(signs.letter("!"), RED)),
    ("building_highlight", ground_light),
    ("campbuilding_upgrade", icon(signs.arrow_up)),
    ("campbuilding_accelerate ui_speedup_btn", icon(signs.forward)),
    ("recruit_progress_board", plate(BARK, 10)),
    ("recurit_progress_bar", bar(GREEN)),
    ("recurit_progress_bar_frame", frame(OAK, 4, 6)),
    ("ui_canceltraining", medallion(signs.minus, CRIMSON)),
    ("arrow_restraint", icon(signs.arrow_right, YELLOW)),
    ("restraintrelationship_darkboard", well(DEEP, 9)),
    ("restraintrelationship_lightboard", well(HIDE, 9)),
    ("hero_upgrade_title", icon(signs.wing, YELLOW)),
    ("tab_camp_general", icon(signs.house)),
    ("tab_stat", icon(signs.people)),
    ("tab_vip", icon(signs.crown)),
    ("tab_upgrade", marked(signs.person, signs.arrow_up)),
    ("tab_upgrade_spell", marked(signs.book, signs.arrow_up)),
    ("ui_soldier_tech ui_war_tech", icon(signs.gear)),
    ("armys_transfer", marked(signs.person, signs.turn)),
    *((kind, medallion(sign, tone)) for kind, (sign, tone) in ARMS.items()),
    *((f"ui_armtech_{kind}", research(sign, tone)) for kind, (sign, tone) in ARMS.items()),
    ("ui_armtech_life_value", research(signs.heart, SAND)),
    ("ui_tech_arms", research(signs.swords, RED)),
    ("ui_tech_eng_max", research(signs.bolt, BLUE)),
    ("ui_tech_lab", research(signs.potion, VIOLET)),
    ("ui_tech_mine", research(signs.coin, STONE)),
    ("ui_tech_popu", research(signs.people, SAND)),
    ("ui_tech_recr", research(signs.hourglass, TEAL)),
    ("ui_tech_store", research(signs.chest, YELLOW)),
    ("ui_tech_wall", research(signs.tower, MOSS)),
]
