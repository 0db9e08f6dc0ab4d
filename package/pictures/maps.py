"""The world map, what lies on a map, the small map and the land of mysteries."""
import signs
from canvas import colour, shade
from look import *


ELITE = (190, 90, 220, 255)


def joint(tone, mark, elite=False):
    """A place on the world map; an elite one stands on a purple base."""

    def draw(c, name):
        c.oval(c.w * 0.08, c.h * 0.68, c.w * 0.92, c.h - 1, ELITE if elite else SAND, 2)
        stick(c, signs.flag, c.w * 0.56, c.h * 0.44, c.w * 0.4, tone)
        if mark:
            stick(c, mark, c.w * 0.72, c.h * 0.72, c.w * 0.2)

    return draw


def fight_node(c, name):
    tone = colour(110 - number(name) * 11 + 360, 0.55, 0.6)
    inset(medallion(signs.swords, tone), 8, 8)(c, name)
    c.dot(c.w / 2, c.h - 17, 16, NIGHT, 2, YELLOW)
    c.text(str(number(name)), c.w / 2, c.h - 17, 24, 20, WHITE)


def treasure(c, name):
    tone = [WOOD, BLUE, CRIMSON][number(name) - 1]
    icon(signs.open_chest if name.endswith("open") else signs.chest, tone)(c, name)


def mound(c, name):
    c.oval(2, c.h * 0.45, c.w - 2, c.h * 0.9, STONE, 2)
    c.oval(c.w * 0.15, c.h * 0.48, c.w * 0.85, c.h * 0.74, shade(STONE, 1.3), 0)


def portal(tone):
    def draw(c, name):
        c.dot(c.w / 2, c.h / 2, c.w / 2 - 1, STONE, 1.5)
        c.dot(c.w / 2, c.h / 2, c.w * 0.39, shade(tone, 0.4), 1)
        signs.spiral(c, c.w / 2, c.h / 2, c.w * 0.38, tone)

    return draw


def lamp(tone):
    def draw(c, name):
        c.glow(c.w / 2, c.h / 2, c.w / 2, tone)
        c.dot(c.w / 2, c.h / 2, c.w * 0.2, shade(tone, 1.2))

    return draw


def lid(c, name):
    """Lies on the picture of the emptied box."""
    c.box(c.w * 0.12, c.h * 0.12, c.w * 0.88, c.h * 0.52, shade(WOOD, 0.55), 1.5, 6)


def emptied_box(c, name):
    c.box(c.w * 0.1, c.h * 0.44, c.w * 0.9, c.h * 0.86, WOOD, 1.5, 2)
    c.box(c.w * 0.14, c.h * 0.44, c.w * 0.86, c.h * 0.54, NIGHT, 0)


def rod(c, name):
    """One end of a scroll."""
    c.slab(c.w * 0.3, 1, c.w * 0.7, c.h - 1, shade(OAK, 1.2), shade(OAK, 0.8), 8, 1.5)


def pumpkin_shop(c, name):
    rind = (232, 132, 40, 255)
    c.oval(4, 110, 136, 129, (40, 40, 30, 70), 0)
    c.shape([(62, 28), (66, 4), (82, 6), (78, 28)], MOSS)
    for left, right, light in (4, 70, 0.85), (70, 136, 0.85), (30, 110, 1):
        c.oval(left, 22, right, 124, shade(rind, light), 2)
    c.box(42, 66, 98, 104, NIGHT, 2, 6)
    for stripe in range(6):
        c.box(34 + 12 * stripe, 54, 46 + 12 * stripe, 72, PAPER if stripe % 2 else CRIMSON, 1, 3)
    signs.bag(c, 70, 89, 13)
    c.box(36, 100, 104, 110, OAK, 1.5, 3)


RULES = [
    ("worldmap_frame", frame(OAK, 14, 20)),
    ("worldmap_arrow", medallion(signs.arrow_right, AMBER)),
    ("worldmap_flag_new", joint(RED, None)),
    ("worldmap_flag_done", joint(GREEN, signs.tick)),
    ("worldmap_flag_closed", joint(ASH, signs.lock)),
    ("worldmap_flag_new_elite", joint(RED, None, True)),
    ("worldmap_flag_done_elite", joint(GREEN, signs.tick, True)),
    ("worldmap_flag_closed_elite", joint(ASH, signs.lock, True)),
    ("worldmap_new_node", tag("NEW", CRIMSON)),
    ("worldmap_cur_node ui_maparrow2 mystery_arrow", icon(signs.arrow_down, YELLOW)),
    ("ui_maparrowred", icon(signs.arrow_down, RED)),
    ("ui_map_type_normal", button(MOSS)),
    ("ui_map_type_elite", button(shade(ELITE, 0.65))),
    ("ui_map_type_sel", lambda c, name: inset(highlight(3), 0, 6, 6)(c, name)),  # shown raised by 6
    # on a map
    ("ui_mapcamp minimap_camp", icon(signs.tent)),
    ("bigmap_flag", icon(signs.flag, BLUE)),
    ("bigmap_creepflag minimap_orcred", icon(signs.skull)),
    ("bigmap_creepflagpole path_flagpole", icon(signs.pole)),
    ("bigmap_blade", icon(signs.sword)),
    ("bigmap_cancel2 path_cross", icon(signs.cross, RED, 0.7)),
    ("bigmap_coinbag", icon(signs.coins)),
    ("bigmap_diamonbag*", icon(signs.gem)),
    ("bigmap_key", icon(signs.key)),
    ("bigmap_movepoint ui_movepoint", icon(signs.bolt)),
    ("bigmap_symble_1", icon(signs.letter("!"), YELLOW)),
    ("bigmap_box_closed", icon(signs.chest)),
    ("bigmap_box_open_up", lid),
    ("bigmap_box_open_down", emptied_box),
    ("map_walkpanel_beer", pumpkin_shop),
    ("door_gear1", icon(signs.gear)),
    ("organ_base", mound),
    ("organ_switcher", icon(signs.lever, signs.STEEL)),
    ("organ_red_light", lamp(RED)),
    ("organ_green_light", lamp(GREEN)),
    ("endpoint_base", layers(mound, inset(icon(signs.flag, YELLOW), 6, 6, -6))),
    ("minimap_teleporter minimap_teleportericon_big", portal(VIOLET)),
    ("minimap_teleporter_bind", portal(TEAL)),
    ("path_point", icon(signs.footprint, PAPER, 0.45)),
    ("path_flaggo", icon(signs.flag, GREEN, 0.8)),
    ("path_flagwalk", icon(signs.flag, RED, 0.8)),
    ("path_flagfight", icon(signs.flag, YELLOW, 0.8)),
    ("map_walkpanel_*", plate(NIGHT, 12)),
    # the small map
    ("minimap_bg name_back", board(PARCHMENT, 8)),
    ("bigmap_leftarm bigmap_rightarm* worldmap_left", rod),
    ("minimap_path", veil(255, OAK, 0)),
    ("minimap_orc", icon(signs.person)),
    ("minimap_enemycamp", icon(signs.tent, CRIMSON)),
    ("minimap_endpoint", icon(signs.flag, YELLOW)),
    ("minimap_door_closed", icon(signs.door)),
    ("minimap_door_open", icon(signs.door, NIGHT)),
    ("minimap_organ_closed", icon(signs.lever, RED)),
    ("minimap_organ_open", icon(signs.lever, GREEN)),
    ("minimap_roadblock_closed", icon(signs.barrier)),
    ("minimap_roadblock_open", faint(icon(signs.barrier, GREEN))),
    ("minimap_teleportericon_big_taken", highlight(4, 99)),
    ("minimap_arrow", icon(signs.arrow_down, RED)),
    ("minimap_finger", icon(signs.hand)),
    # the land of mysteries
    ("mystery_fight_node*", fight_node),
    ("mystery_treasure_box*", treasure),
    ("mystery_bottom_ui", plate(BARK, 14)),
]
