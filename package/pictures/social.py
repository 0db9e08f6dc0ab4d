"""Chat, friends, mail, the union and the arena."""
import signs
from canvas import INK, shade
from look import *


EMBLEMS = [
    (signs.sword, CRIMSON),
    (signs.star, BLUE),
    (signs.paw, YELLOW),
    (signs.skull, SLATE),
    (signs.bolt, VIOLET),
    (signs.tower, MOSS),
    (signs.flame, NIGHT),
    (signs.crown, TEAL),
]


def emblem(c, name):
    sign, tone = EMBLEMS[number(name)]
    outline = (0.1, 0.08), (0.9, 0.08), (0.9, 0.62), (0.5, 0.96), (0.1, 0.62)
    c.shape([(c.w * x, c.h * y) for x, y in outline], tone, 3, YELLOW)
    stick(c, sign, c.w / 2, c.h * 0.44, c.w * 0.27)


def place(tone):
    def draw(c, name):
        icon(signs.medal, tone)(c, name)
        c.dot(c.w / 2, c.h * 0.61, c.w * 0.22, shade(tone, 1.3), 0)
        c.text(name[-1], c.w / 2, c.h * 0.61, c.w, c.h * 0.42, INK)

    return draw


RULES = [
    ("camp_chat", medallion(signs.speech)),
    ("ui_union_chat_btn", icon(signs.speech)),
    ("chat_icon_msgframe", inset(veil(190, NIGHT, 18), 0, 6)),
    ("chat_bg", veil(255, DEEP)),
    ("chat_dialog_frame", frame(OAK, 11, 16)),
    ("chat_friendlist_bg", plate(BARK, 12)),
    ("chat_frienditem_bg chat_video_bg", board(shade(BARK, 1.1), 10)),
    ("chat_input_panel_bg", board(BARK, 10)),
    ("chat_input_bg", well(NIGHT, 8)),
    ("chat_tab_btn", button(shade(BARK, 1.1))),
    ("chat_btn_selected", lambda c, name: inset(highlight(3), 0, 4, -4)(c, name)),  # shown lowered by 4
    ("chat_btn_red", button(CRIMSON)),
    ("chat_close_btn ui_lottery_close", medallion(signs.cross, CRIMSON)),
    ("chat_showlist_btn", button(SAND, signs.people)),
    ("chat_video_icon ui_back_chat_replay ui_bn_chat_replay", medallion(signs.play, MOSS)),
    # friends
    ("friendsList ui_union_members_btn ui_union_popu", icon(signs.people)),
    ("playerSquare", marked(signs.person, signs.lens)),
    ("mail_firendbtn", marked(signs.envelope, signs.person)),
    ("hatredList", icon(signs.skull)),
    ("friends_search", button(SAND, signs.lens)),
    ("invite_btn", layers(button(SAND), marked(signs.person, signs.plus, 0.72))),
    ("online_icon ui_pvp_online", icon(signs.dot, GREEN)),
    ("offline_icon", icon(signs.dot, ASH)),
    # mail
    ("mail_attackbtn ui_pvp_challenge_btn", icon(signs.swords)),
    ("mail_defbtn", icon(signs.shield)),
    ("mail_sysbtn ui_campbutton_mail", icon(signs.envelope)),
    ("envelope_open", icon(signs.open_envelope)),
    ("ui_mail_gift_new", marked(signs.envelope, signs.gift)),
    ("ui_mail_gift_read", marked(signs.open_envelope, signs.gift)),
    ("win_mail ui_pvp_win", icon(signs.cup)),
    ("fail_mail", icon(signs.flag, PAPER)),
    ("sys_mail_content_board", well(shade(PARCHMENT, 1.3))),
    ("mail_claim_btn", button(MOSS)),
    # the union
    ("union_sign_*", emblem),
    ("ui_union_mainpage_btn", icon(signs.house)),
    ("ui_union_dona_btn", icon(signs.gift)),
    ("ui_union_create_btn", marked(signs.flag, signs.plus)),
    ("ui_union_join", marked(signs.flag, signs.lens)),
    ("ui_union_create_confirm", icon(signs.tick, GREEN)),
    ("ui_union_create_succ_seal", seal(signs.flag)),
    ("union_advantage_sign", icon(signs.flag, BLUE)),
    # the arena
    ("ui_pvp_rank_btn pvp_wins", icon(signs.cup)),
    ("ui_pvp_challenge", button(MOSS)),
    ("ui_pvp_revenge", button(CRIMSON)),
    ("rank_top1", place(YELLOW)),
    ("rank_top2", place(signs.STEEL)),
    ("rank_top3", place((206, 140, 70, 255))),
]
