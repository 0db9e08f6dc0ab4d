"""The resource bar, the news ticker and the buttons around the camp and the maps."""
import signs
from canvas import Canvas
from look import *


def daily_tasks(c, name):
    """The day's score is written on the plate, in dark letters."""
    sheet = Canvas(c.w, c.w)
    medallion(signs.calendar)(sheet, name)
    c.paste(sheet.finish(), c.w / 2, c.w / 2)
    c.box(2, c.h - 36, c.w - 2, c.h - 12, PAPER, 1.5, 10)


def experience(c, name):
    """A ring around the portrait, which covers its inside; it fills from the bottom."""
    c.slab(0, 0, c.w, c.h, (196, 244, 120, 255), (84, 180, 66, 255), c.w / 2)


RULES = [
    ("ui_resource_bg", plate(NIGHT, 11, 225)),
    ("ui_resource_add", button(MOSS, signs.plus)),
    ("ui_coin_upperlimit", button(CRIMSON, signs.letter("!"))),
    ("camp_heroname_noard", plate(BARK, 12)),
    ("ui_name_bg", inset(veil(235, NIGHT, 14), 2, 18)),
    ("hero_avatar_padding", plate(CRIMSON, 12)),
    ("camp_expBar", experience),
    ("camp_expBar_bg", lambda c, name: c.oval(0, 0, c.w, c.h, NIGHT)),
    ("ui_symbol_population", icon(signs.people)),
    ("ui_pvp_shield ui_pvp_shield_small", icon(signs.shield)),
    ("ui_exp", icon(signs.star, TEAL)),
    ("ui_eng_recovery", icon(signs.bolt)),
    ("ui_circle_board", medallion(tone=YELLOW)),
    ("ui_camp_btnSwitchSign", icon(signs.plus)),
    ("ui_camp_btnSwitchSign1", icon(signs.minus)),
    ("camp_map", medallion(signs.chart, MOSS)),
    ("camp_pvp", medallion(signs.swords, CRIMSON)),
    ("camp_mission", medallion(signs.scroll)),
    ("camp_activity", medallion(signs.horn)),
    ("camp_gift", medallion(signs.gift)),
    ("camp_friends", medallion(signs.people)),
    ("camp_mail", medallion(signs.envelope)),
    ("ui_mapbag", medallion(signs.bag)),
    ("achieve_btn", medallion(signs.cup)),
    ("daily_task_btn", daily_tasks),
    ("crusade_boss_btn", medallion(signs.skull, CRIMSON)),
    ("ui_backcamp", medallion(signs.house, MOSS)),
    ("ui_mapicon", medallion(signs.chart)),
    ("ui_maptask_acceptable", medallion(signs.letter("!"), AMBER)),
    ("ui_maptask_complete", medallion(signs.tick, MOSS)),
    ("ui_im_board", plate(NIGHT, 19, 215)),
    ("ui_im_accelerate", icon(signs.forward)),
    ("ui_im_cheer", icon(signs.heart)),
    ("ui_im_fire ui_friends_fire", icon(signs.flame)),
    ("ui_im_friend_acc", icon(signs.people)),
    ("ui_im_getequip", icon(signs.armour)),
    ("ui_im_pick_gold", icon(signs.coin)),
]
