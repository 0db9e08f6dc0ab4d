"""What every screen is built of: boards, titles, buttons, tabs, bars and numbers."""
import math

import signs
from canvas import Canvas, colour, fade, shade
from look import *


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


def dialog_board(c, name):
    c.slab(0, 0, c.w, c.h, shade(OAK, 1.12), shade(OAK, 0.85), 20, 2)
    c.box(3, 3, c.w - 3, c.h - 3, CLEAR, 1.5, 17, shade(OAK, 1.4))
    c.box(11, 11, c.w - 11, c.h - 11, BARK, 2, 11, shade(OAK, 0.4))
    for x in 13, c.w - 13:
        for y in 13, c.h - 13:
            c.dot(x, y, 7, YELLOW, 1.5)
            c.dot(x - 1.5, y - 1.5, 2, WHITE, 0)


def side_tab(tone, right):
    """Grows out of the dialog's right edge; the open one sticks out further."""
    return lambda c, name: c.slab(-20, 2, c.w - right, c.h - 2, shade(tone, 1.2), shade(tone, 0.88), 16, 2)


def top_tab(tone, top):
    return lambda c, name: c.slab(1, top, c.w - 1, c.h + 20, shade(tone, 1.12), tone, 14, 2)


def bubble(tail):
    """Somebody's words; `tail` is where it points to, as a part of the width."""

    def draw(c, name):
        x, bottom = c.w * tail, c.h - 24
        lean = 14 * (tail - 0.5) * 4
        c.box(0, 0, c.w, bottom, NIGHT, 2, 14, SAND)
        c.shape([(x - 10, bottom - 1), (x + lean, c.h - 4), (x + 10, bottom - 1)], NIGHT, 2, SAND)
        c.box(x - 9, bottom - 4, x + 9, bottom + 0.5, NIGHT, 0)

    return draw


def red_dot(radius):
    def draw(c, name):
        c.slab(
            c.w / 2 - radius,
            c.h / 2 - radius,
            c.w / 2 + radius,
            c.h / 2 + radius,
            RED,
            shade(RED, 0.7),
            radius,
            2,
            PAPER,
        )

    return draw


def fading_strip(c, name):
    """Lies behind short texts at its full width, so its ends fade."""
    for x in range(c.w):
        near = min(1.0, max(0, min(x, c.w - 1 - x) - 12) / (c.w * 0.22))
        c.box(x, 4, x + 1, c.h - 4, fade(NIGHT, round(215 * near)), 0)


def petal(c, name):
    tone = colour(number(name) * 47 % 360, 0.5, 1)
    c.oval(c.w * 0.1, c.h * 0.28, c.w * 0.9, c.h * 0.72, tone, 0)


def hanging_tag(c, name):
    """Its upper right corner lies in that of a button; the tag hangs at the other end, clear of the words."""
    sheet = Canvas(52, 24)
    tag("FREE", CRIMSON)(sheet, name)
    c.lay(sheet, 0, c.h - sheet.h)


RULES = [
    ("ui_board_background49", dialog_board),
    ("ui_board_background_deep", well(DEEP)),
    ("ui_savelineup_board", board(LEATHER)),
    ("ui_forge_showbaord", well(HIDE, 9)),
    ("ui_gray_board", board(STONE)),
    ("ui_boardleft ui_boardmiddle ui_boardnew ui_bottomboard", veil(255, BARK, 0)),
    ("ui_toast_back", plate(NIGHT, 16, 240)),
    ("ui_toast_icon", icon(signs.letter("!"), YELLOW)),
    ("ui_translucent", veil(160, radius=0)),
    ("ui_shade", veil(125, radius=0)),  # two or three may lie on top of each other
    ("ui_alterlayout_title ui_title_back ui_diag_title", ribbon(CRIMSON)),
    ("ui_mini_titleboard", inset(plate(CRIMSON, 17), 0, 7)),
    ("campbuilding_back", plate(NIGHT, 15, 235)),
    ("ui_text_darkback", fading_strip),
    ("cut_off_rule", inset(veil(120), 0, 25)),
    ("bubble_tip_board_fromleft talkFrame_Friend", bubble(0.3)),
    ("bubble_tip_board_fromright talkFrame_My", bubble(0.7)),
    ("camp_bubble", bubble(0.5)),
    ("loading", loading),
    ("sp_bloom_*", petal),
    # buttons
    ("text_btn text_btn_small", button(MOSS)),
    ("text_btn_disable text_btn_small_disable", button(ASH)),
    ("text_btn2", button(YELLOW)),
    ("ui_closebtn_board ui_btn_board ui_slider_btn", button(SAND)),
    ("extended_content_board", medallion()),
    ("ui_closebtn ui_buttonsmall_close", icon(signs.cross, RED)),
    ("ui_button_confirm", icon(signs.tick, GREEN)),
    ("ui_unsel_smallhook", inset(well(DEEP, 7), 6, 6)),
    ("ui_return_btn", button(SAND, signs.arrow_left)),
    ("ui_button_info", medallion(signs.letter("i"), BLUE)),
    ("restraint_helpbtn", icon(signs.letter("?"))),
    ("refresh_icon", button(MOSS, signs.turn)),
    ("free_tip", hanging_tag),
    ("ui_lottery_free", tag("FREE", CRIMSON)),
    # tabs
    ("tab_sel_back", side_tab(YELLOW, 0)),
    ("tab_unsel_back", side_tab(BARK, 3)),
    ("ui_newsboy_tabbtn_sel", top_tab(LEATHER, 0)),
    ("ui_newsboy_tabbtn_unsel", top_tab(shade(BARK, 0.85), 6)),
    ("ui_newsboy_tab", board(LEATHER)),
    # fields for text
    ("search_inputbox ui_chat_inputframe", well(DEEP, 10)),
    ("inputBoard search_inputbox_board", veil(255, DEEP, 4)),
    # sliders and bars
    ("ui_plus", icon(signs.plus, GREEN)),
    ("ui_minus", icon(signs.minus, RED)),
    ("ui_slider", button(YELLOW)),
    ("ui_slider_board", groove),
    ("ui_slider_side", inset(veil(255, OAK, 3), 0, 8)),
    ("ui_slider_count", well(DEEP, 10)),
    ("ui_process_blue", bar(BLUE)),
    ("ui_process_red", bar(RED)),
    ("ui_process_syan", bar(TEAL)),
    ("ui_process_yellow ui_timestrip", bar(YELLOW)),
    ("ui_process_small_red", bar(RED, 7)),
    ("ui_process_small_yellow", bar(AMBER, 7)),
    ("ui_process_green_back ui_hpbk achieve_board_grey", groove),
    # numbers and marks
    ("ui_num_[0-9]", lambda c, name: words(name[-1])(c, name)),
    ("ui_lv building_level lv_name", words("Lv")),
    ("ui_num_board count_back ui_number_smallboard", inset(veil(215, NIGHT, 13), 2, 4)),
    ("subscript_bg ui_utils_count_dot", red_dot(16)),
    ("subscript_bg2 friend_new_msg_flag", red_dot(10)),
    ("star ui_enemylevelboard ui_start_enemy ui_mainboard_expstar", icon(signs.star)),
    ("starPlacement_* ui_start_enemy_board", icon(signs.star, DEEP)),
    ("ui_clock ui_time ui_lottery_timer", icon(signs.clock)),
    ("ui_wb_time", icon(signs.hourglass)),
    ("vs", words("VS")),
]
