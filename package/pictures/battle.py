"""Lining up, the battle's controls and bars, and its result."""
import random

import signs
from canvas import fade, shade
from look import *


def grid(c, name):
    """The free cells are a pale checkerboard; those that a unit would take are blue."""
    tone, strength = {"1": (WHITE, 30), "2": (WHITE, 80)}.get(name[-1], (signs.BLUE, 170))
    c.box(1, 1, c.w - 1, c.h - 1, fade(tone, strength), 2, 6, fade(tone, strength + 80))


def mist(c, name):
    rng = random.Random(name)
    for _ in range(14):
        x, y = (side * rng.uniform(0.3, 0.7) for side in (c.w, c.h))
        c.glow(x, y, c.w * 0.29, (214, 216, 222, 255))


RULES = [
    ("war_grid_*", grid),
    ("war_dense_fog", mist),
    ("formation_ttip_arrow", icon(signs.arrow_down, YELLOW)),
    ("ui_restricting", icon(signs.arrow_up, GREEN)),
    ("ui_restricted", icon(signs.arrow_down, RED)),
    ("ui_button_changerow", icon(signs.turn)),
    ("ui_button_deletelayout", icon(signs.bin)),
    ("ui_button_totem", icon(signs.totem)),
    ("ui_layoutbtn_board", plate(BARK, 14)),
    ("ui_switch_layout_board", button(SAND, signs.arrow_right)),
    ("ui_layout_readbtn", layers(button(SAND), marked(signs.ranks, signs.arrow_up, 0.72))),
    ("ui_layout_savebtn", layers(button(YELLOW), marked(signs.ranks, signs.arrow_down, 0.72))),
    # controls
    ("replay_play ui_replay_btn", icon(signs.play, GREEN)),
    ("replay_restart", icon(signs.turn)),
    ("replay_share", icon(signs.share)),
    ("replay_speedup1", words("x1", WHITE, 0.75)),
    ("replay_speedup2", words("x2", YELLOW, 0.75)),
    ("replay_speedup4", words("x4", (255, 130, 80, 255), 0.75)),
    ("spell_hosting_on", marked(signs.book, signs.turn)),
    ("spell_hosting_off", layers(faint(icon(signs.book)), icon(signs.stroke))),
    ("ui_eyes_open", icon(signs.eye)),
    ("ui_eyes_close", icon(signs.shut_eye)),
    ("ui_spell_ready spell_ready", highlight(5)),
    ("ui_spell_mpshort spell_mp_shortage", layers(veil(130, (30, 60, 150, 255)), icon(signs.drop, size=0.5))),
    ("ui_dragskilltop", icon(signs.arrow_up, YELLOW)),
    # bars
    ("hit_hp_board", veil(230, NIGHT, 3)),
    ("ui_process_green", bar((110, 214, 80, 255))),
    ("ui_war_hpbar_own", bar(BLUE)),
    ("ui_war_hpbar_enemy", bar(RED)),
    ("ui_war_hpbar_own_bk", bar(shade(BLUE, 1.65))),
    ("ui_war_hpbar_enemy_bk", bar(shade(RED, 1.65))),
    ("ui_war_hp_frame", frame(OAK, 4, 7)),
    ("ui_war_hp_side ui_strengthen_side achieve_side", button(YELLOW)),
    ("ui_battleborn_bar", plate(BARK, 14)),
    ("ui_battleborn_garden", medallion(tone=BARK)),
    ("ui_battleborn_gear", icon(signs.gear, OAK)),
    ("ui_battleborn_trabecula", board(OAK, 4)),
    ("ui_war_wall", icon(signs.tower)),
    ("ui_gold_bag", marked(signs.bag, signs.coin)),
    ("battle_round", words("ROUND")),
    ("battle_round[0-9]*", lambda c, name: words(str(number(name)))(c, name)),
    ("battle_roundfight", words("FIGHT!")),
    # the result
    ("war_result_big_star war_result_little_star", icon(signs.star)),
    ("war_result_big_star_back war_result_little_star_back", icon(signs.star, DEEP)),
    ("war_result_title_frmae_win", icon(signs.wing, YELLOW)),
    ("war_result_title_back war_result_title_win", ribbon(CRIMSON)),
    ("war_result_title_lose", ribbon(SLATE)),
    ("war_result_title_worldboss", ribbon(shade(VIOLET, 0.75))),
    ("boss_damage_icon", marked(signs.skull, signs.sword)),
    ("ui_replenish_btn", marked(signs.people, signs.plus)),
    ("chest_close chest_reward1", icon(signs.chest)),
    ("chest_open chest_reward*", icon(signs.open_chest)),
]
