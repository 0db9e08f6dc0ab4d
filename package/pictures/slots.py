"""Frames and backs of items and portraits, and the marks on them."""
import signs
from canvas import INK, shade
from look import *


def quality(tone):
    def draw(c, name):
        c.slab(0, 0, c.w, c.h, shade(tone, 0.5), shade(tone, 0.85), 9)
        c.glow(c.w / 2, c.h / 2, c.w * 0.46, shade(tone, 1.3))

    return draw


def round_frame(c, name):
    r = c.w / 2
    c.dot(r, r, r - 0.5, OAK, 2)
    c.dot(r, r, r - 3, YELLOW, 0)
    c.dot(r, r, r - 6.5, INK, 0)
    c.hole(8, 8, c.w - 8, c.h - 8, r)


PIECES = {
    "weapon": signs.sword,
    "cloth": signs.armour,
    "helmet": signs.helmet,
    "pants": signs.trousers,
    "shoe": signs.boot,
    "decorate": signs.ring,
}

RULES = [
    ("ui_commonframe_big ui_commonframe_small", frame(OAK, 7)),
    ("ui_commonframe_coarse", frame(shade(OAK, 0.9), 8)),
    ("ui_item_empty ui_board_bg_small ui_units_downboard*", well(SOCKET, 10)),
    ("ui_common_board", well(NIGHT, 10)),  # dark enough for notes in pure red
    ("ui_forge_typeboard ui_strengthen_itenboard ui_item_grayboard", well(SOCKET, 10)),
    ("mail_itemboard ui_enemyskillboard hero_itemtype", well(SOCKET, 10)),
    ("equip_quality_general", quality((170, 164, 156, 255))),
    ("equip_quality_noble", quality((60, 190, 100, 255))),
    ("equip_quality_fabulous", quality((70, 150, 236, 255))),
    ("equip_quality_brilliant", quality((250, 190, 40, 255))),
    *((f"et_{piece}", faint(icon(sign, size=0.85))) for piece, sign in PIECES.items()),
    *((f"et_{piece}_sel", button(YELLOW, sign)) for piece, sign in PIECES.items()),
    # what is chosen; the margin is what the screens add to the size of the thing
    ("ui_sel_yellow_big ui_sel_yellow_small", highlight(3)),
    ("ui_sel mission_boardFrame", highlight(20)),
    ("friendsBoard_Frame", highlight(10)),
    ("small_arrow", icon(signs.arrow_down, GREEN)),
    ("ui_lock", icon(signs.lock)),
    ("ui_skill_equip ui_weared_equipment", medallion(signs.tick, MOSS)),
    ("ui_item_vip", tag("VIP", AMBER)),
    ("ui_item_piece", icon(signs.puzzle)),
    ("upgrade_btn", icon(signs.arrow_up)),
    ("ui_recruit_blank", veil(160, radius=8)),
    ("ui_store_soldout_mask", veil(205)),
    # the heroes' moving portraits
    ("camp_heroframe hero_head_frame tutorial_hero_frame", round_frame),
    ("ui_hero_frame_clip", veil(255, WHITE, 999)),
    ("tutorial_hero_frame_clip", inset(veil(255, WHITE, 999), 6, 6)),
    ("ui_heroframe ui_heroframe_showalone", frame(OAK, 8)),
    ("ui_heroframe_clip ui_heroframe_showalone_clip", veil(255, WHITE, 8)),
    ("ui_hero_head_floorboard", lambda c, name: c.blend((150, 200, 226, 255), (240, 232, 200, 255))),
]
