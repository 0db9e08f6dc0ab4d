"""The landlady, who guides the player. Head, closed eyes and open mouth lie on each other."""
import parts
import signs
from canvas import INK, shade
from look import *

HAIR = (168, 82, 48, 255)
DRESS = (62, 122, 108, 255)
LIPS = (170, 62, 66, 255)
EYES = 62, 112  # she looks a little to the right, where her words stand


def body(c, name):
    c.shape([(72, 140), (168, 140), (226, 368), (14, 368)], DRESS, 2.5)
    c.shape([(88, 150), (152, 150), (182, 330), (58, 330)], PAPER, 2)
    c.box(96, 240, 144, 282, PARCHMENT, 2, 8)
    c.box(104, 4, 136, 50, parts.SKIN, 2.5, 8)
    for arm in [(62, 76), (24, 128), (66, 166)], [(178, 76), (216, 128), (174, 166)]:
        c.line(arm, INK, 29)
        c.line(arm, parts.SKIN, 24)
        c.dot(arm[0][0], arm[0][1] - 4, 27, PAPER, 2.5)
    c.shape([(70, 44), (100, 36), (120, 62), (140, 36), (170, 44), (166, 152), (74, 152)], PAPER, 2.5)
    c.shape([(72, 82), (120, 94), (168, 82), (164, 156), (76, 156)], shade(DRESS, 0.75), 2.5)
    for y in 102, 118, 134:
        c.line([(110, y), (130, y + 12)], SAND, 2.5)
        c.line([(130, y), (110, y + 12)], SAND, 2.5)
    c.box(72, 150, 168, 164, BARK, 2, 4)
    signs.key(c, 166, 192, 20)


def head(c, name):
    c.dot(78, 30, 27, HAIR, 2.5)
    c.oval(8, 34, 162, 172, HAIR, 2.5)
    c.oval(24, 58, 150, 186, parts.SKIN, 2.5)
    c.shape(
        [(18, 118), (24, 72), (56, 44), (112, 42), (146, 68), (154, 112), (132, 88), (100, 70), (60, 92)],
        HAIR,
        0,
    )
    c.line([(24, 114), (60, 92), (100, 70), (132, 88), (149, 110)], INK, 2.5)
    c.line([(28, 66), (56, 46), (88, 41), (118, 46), (143, 66)], DRESS, 9)
    for x in EYES:
        c.oval(x - 12, 110, x + 12, 136, signs.WHITE, 2)
        c.dot(x + 3, 124, 8, (70, 110, 80, 255), 0)
        c.dot(x + 3, 124, 4, INK, 0)
        c.dot(x + 6, 120, 2.5, signs.WHITE, 0)
        c.arc(x, 122, 21, 235, 305, shade(HAIR, 0.7), 3)
    for x in 48, 128:
        c.oval(x - 11, 142, x + 11, 154, (236, 160, 140, 255), 0)
    c.line([(89, 136), (93, 145), (86, 147)], shade(parts.SKIN, 0.7), 2)
    c.arc(88, 146, 21, 40, 140, LIPS, 4)


def closed_eyes(c, name):
    for x in EYES:
        c.oval(x - 14, 108, x + 14, 138, parts.SKIN, 0)
        c.arc(x, 116, 14, 30, 150, INK, 3)


def open_mouth(c, name):
    c.oval(71, 153, 105, 174, (120, 40, 48, 255), 3, LIPS)


def earring(c, name):
    c.dot(c.w / 2, c.h / 2, c.w / 2 - 1, YELLOW)


RULES = [
    ("landlady_1", body),
    ("landlady_2", head),
    ("landlady_3", closed_eyes),
    ("landlady_4", open_mouth),
    ("landlady_12 landlady_16", earring),
]
