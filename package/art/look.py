"""The look of the user interface: its colours, and painters that the rules in package/pictures/ put together.

A painter is called with a Canvas and the picture's name. Pictures that get stretched keep their middle plain.
"""
import re

from canvas import INK, Canvas, fade, shade
from signs import BLUE, GREEN, RED, VIOLET, WHITE, WOOD  # noqa: F401  (the rules take all colours from here)

CLEAR = (0, 0, 0, 0)
# Behind white text.
NIGHT = (44, 32, 30, 255)
DEEP = (64, 45, 35, 255)
SOCKET = (82, 60, 45, 255)
BARK = (104, 71, 48, 255)
CRIMSON = (176, 54, 46, 255)
MOSS = (72, 134, 58, 255)
AMBER = (196, 108, 30, 255)
SLATE = (90, 100, 118, 255)
ASH = (116, 112, 108, 255)
# Behind white and dark brown text alike.
LEATHER = (156, 120, 82, 255)
HIDE = (170, 134, 94, 255)
STONE = (146, 136, 124, 255)
# Behind dark text and signs.
SAND = (232, 198, 142, 255)
PARCHMENT = (238, 220, 180, 255)
PAPER = (250, 240, 214, 255)
YELLOW = (244, 184, 60, 255)
# Rims and ornaments.
OAK = (184, 128, 68, 255)
TEAL = (64, 184, 186, 255)


def number(name):
    """The last one in a name."""
    found = re.findall(r"\d+", name)
    return int(found[-1]) if found else 0


# ---- Putting painters together


def layers(*painters):
    def draw(c, name):
        for painter in painters:
            painter(c, name)

    return draw


def inset(painter, across, down, lower=0):
    """With a clear margin on all sides."""

    def draw(c, name):
        sheet = Canvas(round(c.w - 2 * across), round(c.h - 2 * down))
        painter(sheet, name)
        c.lay(sheet, across, down + lower)

    return draw


def mirrored(painter):
    def draw(c, name):
        sheet = Canvas(c.w, c.h)
        painter(sheet, name)
        sheet.mirror()
        c.lay(sheet)

    return draw


def faint(painter):
    """For what is off, empty or not chosen."""

    def draw(c, name):
        sheet = Canvas(c.w, c.h)
        painter(sheet, name)
        c.lay(sheet, opacity=0.5)

    return draw


# ---- Signs and words


def stick(c, sign, x, y, r, tone=None):
    """A sign that shows on any ground: lit from above, with a dark rim."""
    sheet = Canvas(c.w, c.h)
    sign(sheet, x, y, r, *([tone] if tone else []))
    sheet.light(y - r, y + r)
    sheet.outline(min(1.4, r / 14))
    c.lay(sheet)


def icon(sign, tone=None, size=1.0):
    return lambda c, name: stick(c, sign, c.w / 2, c.h / 2, (min(c.w, c.h) / 2 - 2) * 0.96 * size, tone)


def marked(sign, mark, size=1.0):
    """A sign with a smaller one in its corner."""

    def draw(c, name):
        r = (min(c.w, c.h) / 2 - 2) * size
        stick(c, sign, c.w / 2 - r * 0.12, c.h / 2 - r * 0.12, r * 0.84)
        stick(c, mark, c.w / 2 + r * 0.5, c.h / 2 + r * 0.48, r * 0.5)

    return draw


def words(text, tone=YELLOW, size=1.0):
    def draw(c, name):
        bold = min(1.0, c.h * size / 50)
        for paint, edge in (INK, bold + 1.4), (tone, bold):
            c.text(text, c.w / 2, c.h * 0.48, c.w - 2 - 4 * bold, c.h * size, paint, paint, edge)

    return draw


def tag(text, tone):
    def draw(c, name):
        c.slab(0, 0, c.w, c.h, shade(tone, 1.1), shade(tone, 0.85), c.h * 0.35, 1.5, PAPER)
        c.text(text, c.w / 2, c.h * 0.48, c.w - 8, c.h * 0.72, WHITE)

    return draw


def seal(sign):
    def draw(c, name):
        r = min(c.w, c.h) / 2 - 1
        c.star(c.w / 2, c.h / 2, r, r * 0.86, 14, CRIMSON)
        c.dot(c.w / 2, c.h / 2, r * 0.7, shade(CRIMSON, 0.8), 1, shade(CRIMSON, 1.3))
        stick(c, sign, c.w / 2, c.h / 2, r * 0.5, PAPER)

    return draw


# ---- Boards


def veil(alpha, tone=(20, 16, 24, 255), radius=10):
    return lambda c, name: c.box(0, 0, c.w, c.h, fade(tone, alpha), 0, radius)


def board(tone, radius=12):
    """Raised."""

    def draw(c, name):
        c.box(0, 0, c.w, c.h, shade(tone, 0.72), 1.5, radius, shade(tone, 0.35))
        c.box(1.5, 1.5, c.w - 1.5, c.h - 4, shade(tone, 1.3), 0, radius - 1.5)
        c.box(1.5, 3.5, c.w - 1.5, c.h - 4, tone, 0, radius - 1.5)

    return draw


def well(tone, radius=12):
    """Sunk in."""

    def draw(c, name):
        c.box(0, 0, c.w, c.h, shade(tone, 1.22), 0, radius)
        c.box(0, 0, c.w, c.h - 1.5, shade(tone, 0.6), 0, radius)
        c.box(1.5, 3, c.w - 1.5, c.h - 2.5, tone, 0, radius - 1.5)

    return draw


def plate(tone, radius, alpha=255):
    """Flat, with a thin rim of wood."""

    def draw(c, name):
        c.box(0, 0, c.w, c.h, fade(tone, alpha), 1, radius)
        c.box(1, 1, c.w - 1, c.h - 1, CLEAR, 2, radius - 1, OAK)

    return draw


def frame(tone, thick, radius=13):
    """Only a border; what lies below shows through."""

    def draw(c, name):
        c.slab(0, 0, c.w, c.h, shade(tone, 1.3), shade(tone, 0.85), radius, 1.5)
        inner = max(2, radius - thick + 2)
        c.box(thick - 1.2, thick - 1.2, c.w - thick + 1.2, c.h - thick + 1.2, shade(tone, 0.35), 0, inner)
        c.hole(thick, thick, c.w - thick - 0.4, c.h - thick - 0.4, inner - 1)

    return draw


def highlight(margin, radius=13):
    """A shining line around what is chosen."""

    def draw(c, name):
        for out, width, tone in (
            (3, 9, fade(YELLOW, 70)),
            (1.5, 6, fade(YELLOW, 170)),
            (0, 3, (255, 244, 170, 255)),
        ):
            edge = margin - out
            c.box(edge, edge, c.w - edge, c.h - edge, CLEAR, width, radius + out, tone)

    return draw


def ribbon(tone):
    """Behind a title, which stands in the picture's middle."""

    def draw(c, name):
        top, bottom, end = c.h * 0.2, c.h * 0.8, min(c.h * 0.42, c.w * 0.065)
        drop = c.h * 0.12
        for x, inward in (1, 1), (c.w - 1, -1):
            tail = (0, top), (end * 1.4, top), (end * 1.4, bottom), (0, bottom), (end * 0.5, c.h / 2)
            c.shape([(x + inward * dx, y + drop) for dx, y in tail], shade(tone, 0.68))
        c.slab(end * 0.8, top, c.w - end * 0.8, bottom, shade(tone, 1.08), shade(tone, 0.85), 8, 1.5)
        c.box(end * 0.8 + 3, top + 3, c.w - end * 0.8 - 3, bottom - 3, CLEAR, 1.2, 5, YELLOW)

    return draw


# ---- Buttons and bars


def button(tone, sign=None):
    def draw(c, name):
        radius, foot = min(15, c.h * 0.28), c.h * 0.08
        c.box(0, 0, c.w, c.h, shade(tone, 0.58), 1.5, radius)
        c.box(1.5, 1.5, c.w - 1.5, c.h - 1.5 - foot, shade(tone, 1.45), 0, radius - 1.5)
        c.slab(1.5, 3.5, c.w - 1.5, c.h - 1.5 - foot, shade(tone, 1.1), shade(tone, 0.9), radius - 1.5)
        if sign:
            stick(c, sign, c.w / 2, (c.h - foot) / 2, min(c.w, c.h) * 0.32)

    return draw


def medallion(sign=None, tone=BARK):
    """A round button with a golden rim."""

    def draw(c, name):
        r = min(c.w, c.h) / 2
        x, y, rim = c.w / 2, c.h / 2, r * 0.85
        c.slab(x - r, y - r, x + r, y + r, shade(YELLOW, 1.35), shade(OAK, 0.9), r, 1.5)
        c.slab(x - rim, y - rim, x + rim, y + rim, shade(tone, 1.18), shade(tone, 0.8), r, 1, shade(OAK, 0.4))
        if sign:
            stick(c, sign, x, y, r * 0.6)

    return draw


def bar(tone, radius=0):
    """What a bar is filled with. One that is cut to length has square ends."""

    def draw(c, name):
        c.slab(0, 0, c.w, c.h, shade(tone, 1.15), shade(tone, 0.8), radius)
        c.box(radius / 2, c.h * 0.12, c.w - radius / 2, c.h * 0.3, fade(WHITE, 70), 0, radius)

    return draw


def groove(c, name):
    """What a bar runs in."""
    c.box(0, 0, c.w, c.h, NIGHT, 1.5, min(c.h / 2, 16), shade(OAK, 0.8))
