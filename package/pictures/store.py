"""Buying diamonds, gifts, the daily reward and the lottery."""
import signs
from canvas import fade
from look import *


def diamonds(c, name):
    """The higher its number, the larger the heap."""
    spots = (0, 0.1), (-0.24, 0.2), (0.24, 0.2), (-0.13, -0.12), (0.13, -0.12), (0, -0.26)
    count = number(name) + 1
    for x, y in reversed(spots[:count]):
        stick(
            c, signs.gem, c.w * (0.5 + x), c.h * (0.47 + y), c.w * (0.3 - 0.018 * count), (90, 190, 250, 255)
        )


def light(c, name):
    c.star(c.w / 2, c.h / 2, c.w / 2, c.w * 0.2, 12, fade(YELLOW, 90), 0)
    c.glow(c.w / 2, c.h / 2, c.w * 0.42, PAPER)


RULES = [
    ("ui_charge_sign", marked(signs.gem, signs.plus)),
    ("ui_charge_board", plate(BARK, 14)),
    ("ui_charge_board_small", veil(220, NIGHT, 14)),
    ("ui_diamond_sign*", diamonds),
    ("ui_dollar_sign", words("$")),
    ("ui_rmb_sign", words("¥", WHITE)),
    ("ui_recommended_sign", tag("HOT", CRIMSON)),
    ("ui_unrecommended_sign", lambda c, name: None),
    ("ui_diamond_favourable", tag("%", MOSS)),
    ("ui_fristcharge_double", medallion(signs.letter("x2"), CRIMSON)),
    ("ui_double_gift", icon(signs.star)),
    ("ui_double_gift_board", plate(CRIMSON, 14)),
    ("ui_giving_sign ui_gift_icon", icon(signs.gift)),
    ("ui_gift_ruby_icon", layers(medallion(), marked(signs.gift, signs.gem, 0.66))),
    # the daily reward
    ("ui_login_rew_title", ribbon(CRIMSON)),
    ("ui_login_rew_itemboard", plate(BARK, 12)),
    ("ui_login_rew_itemboard_gray", board(ASH, 12)),
    ("ui_login_rew_sel", highlight(6)),
    ("ui_login_rew_received_en", tag("TAKEN", CRIMSON)),
    ("ui_login_rew_received_cn", tag("已领取", CRIMSON)),
    ("ui_login_rew_received_tw", tag("已領取", CRIMSON)),
    # the lottery
    ("ui_lottery_btnbttm", medallion(tone=CRIMSON)),
    ("ui_lottery_start", words("GO!", YELLOW, 0.8)),
    ("ui_lottery_light", light),
    ("ui_lottery_prize_show", well(NIGHT, 10)),
    ("ui_lottery_prizebttm", plate(BARK, 12)),
    ("ui_lottery_prize_sel", lambda c, name: inset(highlight(4), 0, 10, 10)(c, name)),  # shown raised by 10
]
