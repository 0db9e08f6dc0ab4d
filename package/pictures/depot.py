"""The bag, the values of heroes and units, and the smith's workshop."""
import signs
from look import *


RULES = [
    ("tab_stequip", icon(signs.armour)),
    ("tab_skill tab_sskill", icon(signs.book)),
    ("tab_sprop", icon(signs.potion)),
    ("tab_material", icon(signs.ingot)),
    # values
    ("ui_small_ap", icon(signs.sword)),
    ("ui_small_dp", icon(signs.shield, signs.STEEL)),
    ("ui_small_hp", icon(signs.heart)),
    ("ui_small_mp", icon(signs.drop)),
    ("arms_attack_distance", icon(signs.boot)),  # in spite of its name, the speed of walking
    ("ui_attack_distance_icon", icon(signs.target)),
    ("ui_attack_speed", marked(signs.sword, signs.bolt)),
    ("ui_crit_icon", marked(signs.sword, signs.star)),
    ("ui_attacktohp_icon", marked(signs.sword, signs.heart)),
    ("ui_attacktomp_icon", marked(signs.sword, signs.drop)),
    ("ui_autohp_icon", marked(signs.heart, signs.plus)),
    ("ui_automp_icon", marked(signs.drop, signs.plus)),
    ("ui_cooldown_icon", icon(signs.hourglass)),
    ("ui_dodgeicon", icon(signs.wing)),
    ("ui_rebound_icon", marked(signs.shield, signs.arrow_left)),
    ("ui_fire_icon", icon(signs.flame)),
    ("ui_frozen_icon", icon(signs.snow)),
    ("ui_poisoning_icon", icon(signs.skull, GREEN)),
    ("ui_slow_icon", marked(signs.boot, signs.arrow_down)),
    ("ui_vertigo_icon", icon(signs.spiral, YELLOW)),
    # the workshop
    ("ui_equip_forge_btn ui_forge_hammer", icon(signs.hammer)),
    ("ui_strengthen_btn", marked(signs.sword, signs.arrow_up)),
    ("ui_equip_decompose_btn", marked(signs.armour, signs.puzzle)),
    ("decompose_arrow", icon(signs.arrow_right, YELLOW)),
    ("ui_white_btn", icon(signs.gem, WHITE)),
    ("ui_green_btn", icon(signs.gem, GREEN)),
    ("ui_blue_btn", icon(signs.gem, BLUE)),
    ("ui_yellow_btn", icon(signs.gem, YELLOW)),
    ("ui_strengthen_probar", bar(MOSS)),
    ("ui_strengthen_proborad", veil(255, NIGHT, 2)),
    ("ui_strengthen_proframe", frame(OAK, 4, 7)),
    ("ui_mapgo_btn", button(MOSS, signs.arrow_right)),
    ("ui_mystery_fight", icon(signs.tower, VIOLET)),
]
