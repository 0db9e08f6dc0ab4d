"""Tasks, achievements, and the tutorial."""
import signs
from canvas import INK, shade
from look import *


def halo(c, name):
    """Turns around a place that is to be touched."""
    for i in range(4):
        for tone, width in (INK, 9), (YELLOW, 6):
            c.arc(c.w / 2, c.h / 2, c.w / 2 - 6, i * 90, i * 90 + 60, tone, width)


def scroll_board(c, name):
    c.slab(0, 0, c.w, c.h, shade(OAK, 1.12), shade(OAK, 0.85), 22, 2)
    c.box(8, 8, c.w - 8, c.h - 8, shade(BARK, 0.8), 2, 15, shade(OAK, 0.45))


RULES = [
    ("mission_show", scroll_board),
    ("mission_reel", icon(signs.scroll)),
    ("mission_Sealingpaint", seal(signs.tick)),
    ("achieve_sign", icon(signs.cup)),
    ("recruit_process", bar(MOSS)),
    ("recruit_process_back", frame(OAK, 5, 12)),
    ("ui_dailytasks_board", plate(BARK, 12)),
    ("daily_tasks_subscript", plate(NIGHT, 12)),
    ("treasure_box_close", icon(signs.chest)),
    (
        "treasure_box_can_open",
        layers(lambda c, name: c.glow(c.w / 2, c.h / 2, c.w / 2, YELLOW), icon(signs.open_chest)),
    ),
    ("treasure_box_opened", marked(signs.empty_chest, signs.tick)),
    ("touch_halo", halo),
    ("finger_click1", mirrored(icon(signs.hand))),  # held by its top right corner, so it points there
    ("finger_click*", icon(signs.hand)),
    ("tutorial_next_tip", icon(signs.arrow_down, YELLOW)),
]
