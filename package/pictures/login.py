"""Starting, signing in, the settings and the choice of a hero."""
import scenes
import signs
from canvas import fade, shade
from look import *


def bird(c, name):
    wing = 0.3 + 0.12 * (number(name) % 3)
    outline = (0.02, 0.3), (0.5, wing), (0.98, 0.2), (0.55, 0.75)
    c.shape([(c.w * x, c.h * y) for x, y in outline], PAPER, 0)


def field(rim):
    return lambda c, name: c.box(0, 0, c.w, c.h, WHITE, 2, 6, rim)


def card(skin):
    def draw(c, name):
        sky, horizon, hills, ground = scenes.SKINS[skin]
        c.blend(sky, horizon)
        scenes.ridge(c, c.h * 0.66, c.h * 0.16, hills, skin, 5)
        scenes.ridge(c, c.h * 0.78, c.h * 0.04, ground, name, 4)

    return draw


def spotlight(c, name):
    for i in range(12):
        wide = c.w * 0.5 * (1 - i / 14)
        top, bottom = c.w / 2 - wide * 0.2, c.h * (1 - i / 30)
        c.shape(
            [(top, 0), (c.w - top, 0), (c.w / 2 + wide, bottom), (c.w / 2 - wide, bottom)], fade(PAPER, 7), 0
        )


def switch(sign, on):
    mark = icon(sign, size=0.6)
    return layers(medallion(tone=MOSS if on else ASH), mark, *([] if on else [icon(signs.stroke, size=0.7)]))


def pedestal(c, name):
    """A figure stands on it, or a hero's name."""
    c.oval(1, 7, c.w - 1, c.h - 1, shade(OAK, 0.6))
    c.oval(1, 1, c.w - 1, c.h - 6, OAK)
    c.oval(7, 4, c.w - 7, c.h - 9, BARK, 0)


RULES = [
    ("landing4", inset(button(MOSS, signs.play), 10, 16)),
    ("landing5", lambda c, name: c.glow(c.w / 2, c.h / 2, c.h / 2, YELLOW, c.w / c.h)),
    ("landing_bird* landing_swallow*", bird),
    ("retry_back", inset(button(AMBER), 4, 22)),
    ("retry_cn", words("重试", WHITE, 0.7)),
    ("retry_en", words("Retry", WHITE, 0.7)),
    ("login_text_bg", veil(200, NIGHT, 12)),
    ("login_choose_board", veil(130, NIGHT, 24)),
    ("ss_loading_bg", inset(groove, 2, 15)),
    ("ss_loadingbar", bar(AMBER, 10)),
    ("ss_loadingbar_wrapper", inset(frame(OAK, 5, 16), 0, 19)),
    # signing in, on white sheets
    ("ui_self_sign", medallion(signs.person, AMBER)),
    ("ui_email_sign", medallion(signs.envelope, MOSS)),
    ("ui_facebook_sign", medallion(signs.letter("f"), BLUE)),
    ("ui_googleplus_sign", medallion(signs.letter("g"), CRIMSON)),
    ("ui_gamecenter_sign", medallion(signs.star, VIOLET)),
    ("ui_comb_sign", medallion(signs.key, TEAL)),
    ("ui_edit_edge1 ui_login_inputarea", field((190, 182, 170, 255))),
    ("ui_edit_edge2", veil(255, WHITE, 2)),
    ("ui_edit_edge3", field(AMBER)),
    ("ui_login_back", veil(255, MOSS, 8)),
    ("ui_login_backsel", veil(255, AMBER, 8)),
    ("ui_login_ok", icon(signs.tick)),
    ("ui_login_close", medallion(signs.cross, CRIMSON)),
    ("ui_login_return", medallion(signs.arrow_left)),
    # settings
    ("slider_bar_off", groove),
    ("slider_bar_on", plate(GREEN, 99)),
    ("music_on", switch(signs.note, True)),
    ("music_off", switch(signs.note, False)),
    ("sound_on", switch(signs.speaker, True)),
    ("sound_off", switch(signs.speaker, False)),
    ("setting_tips", medallion(signs.letter("i"), BLUE)),
    # the choice of a hero
    ("herochoose_unit_bg1", card("forest")),
    ("herochoose_unit_bg2", card("worldboss")),
    ("herochoose_unit_bg3", card("snowfield")),
    ("herochoose_frame", frame(OAK, 14, 18)),
    ("herochoose_mask", veil(140, radius=0)),
    ("herochoose_light", spotlight),
    ("herochoose_shadow_bg", lambda c, name: c.blend(fade(NIGHT, 90), fade(NIGHT, 200))),
    ("herochoose_text_frame", well(DEEP)),
    ("herochoose_start", button(MOSS, signs.play)),
    ("herochoose_change_equip", button(SAND, signs.armour)),
    ("herochoose_totem1", icon(signs.spiral, size=0.75)),
    ("herochoose_totem2", icon(signs.bolt, size=0.75)),
    ("herochoose_totem3", icon(signs.sword, size=0.75)),
    ("herochoose_totem_frame", frame(OAK, 7)),
    ("unit_showplate", pedestal),
]
