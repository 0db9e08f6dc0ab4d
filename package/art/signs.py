"""Signs that say what a button, an item or a mark is for. Each draws into a square with its middle at (x, y)
and half its side r."""
from canvas import INK, shade

WHITE = (255, 255, 255, 255)
GOLD = (247, 196, 63, 255)
STEEL = (196, 206, 217, 255)
WOOD = (150, 98, 56, 255)
RED = (214, 66, 58, 255)
GREEN = (96, 179, 82, 255)
BLUE = (74, 142, 214, 255)
VIOLET = (150, 98, 205, 255)


def envelope(c, x, y, r, tone=WHITE):
    c.box(x - r, y - r * 0.65, x + r, y + r * 0.65, tone, 1.5, 2)
    c.line([(x - r * 0.9, y - r * 0.5), (x, y + r * 0.15), (x + r * 0.9, y - r * 0.5)], INK, 1.5)


def coin(c, x, y, r, tone=GOLD):
    c.dot(x, y, r * 0.9, tone)
    c.dot(x, y, r * 0.6, shade(tone, 1.4), 1, shade(tone, 0.6))
    c.line([(x, y - r * 0.3), (x, y + r * 0.3)], shade(tone, 0.6), r * 0.22)


def gem(c, x, y, r, tone=BLUE):
    c.shape(
        [
            (x - r * 0.5, y - r * 0.7),
            (x + r * 0.5, y - r * 0.7),
            (x + r * 0.95, y - r * 0.15),
            (x, y + r * 0.9),
            (x - r * 0.95, y - r * 0.15),
        ],
        tone,
    )
    c.shape(
        [(x - r * 0.4, y - r * 0.15), (x + r * 0.4, y - r * 0.15), (x, y + r * 0.75)], shade(tone, 1.5), 0
    )
    c.line([(x - r * 0.9, y - r * 0.15), (x + r * 0.9, y - r * 0.15)], shade(tone, 0.6), 1)


def sword(c, x, y, r, tone=STEEL):
    c.shape(
        [
            (x + r * 0.9, y - r * 0.9),
            (x + r * 0.75, y - r * 0.35),
            (x - r * 0.3, y + r * 0.6),
            (x - r * 0.6, y + r * 0.3),
            (x + r * 0.35, y - r * 0.75),
        ],
        tone,
    )
    c.line([(x - r * 0.75, y + r * 0.05), (x - r * 0.05, y + r * 0.75)], GOLD, r * 0.22)
    c.line([(x - r * 0.5, y + r * 0.5), (x - r * 0.85, y + r * 0.85)], WOOD, r * 0.26)


def swords(c, x, y, r, tone=STEEL):
    c.line([(x - r * 0.8, y - r * 0.8), (x + r * 0.8, y + r * 0.8)], INK, r * 0.42)
    c.line([(x - r * 0.8, y - r * 0.8), (x + r * 0.8, y + r * 0.8)], tone, r * 0.24)
    c.line([(x + r * 0.8, y - r * 0.8), (x - r * 0.8, y + r * 0.8)], INK, r * 0.42)
    c.line([(x + r * 0.8, y - r * 0.8), (x - r * 0.8, y + r * 0.8)], tone, r * 0.24)
    c.line([(x - r * 0.8, y + r * 0.3), (x - r * 0.3, y + r * 0.8)], GOLD, r * 0.2)
    c.line([(x + r * 0.8, y + r * 0.3), (x + r * 0.3, y + r * 0.8)], GOLD, r * 0.2)


def shield(c, x, y, r, tone=BLUE):
    c.shape(
        [
            (x - r * 0.8, y - r * 0.75),
            (x, y - r * 0.9),
            (x + r * 0.8, y - r * 0.75),
            (x + r * 0.7, y + r * 0.2),
            (x, y + r * 0.95),
            (x - r * 0.7, y + r * 0.2),
        ],
        tone,
    )
    c.line([(x, y - r * 0.7), (x, y + r * 0.7)], shade(tone, 1.6), r * 0.2)
    c.line([(x - r * 0.6, y - r * 0.2), (x + r * 0.6, y - r * 0.2)], shade(tone, 1.6), r * 0.2)


def heart(c, x, y, r, tone=RED):
    c.shape(
        [
            (x, y + r * 0.85),
            (x - r * 0.9, y - r * 0.1),
            (x - r * 0.75, y - r * 0.65),
            (x - r * 0.35, y - r * 0.75),
            (x, y - r * 0.4),
            (x + r * 0.35, y - r * 0.75),
            (x + r * 0.75, y - r * 0.65),
            (x + r * 0.9, y - r * 0.1),
        ],
        tone,
    )


def clock(c, x, y, r, tone=WHITE):
    c.dot(x, y, r * 0.9, tone, 2)
    c.line([(x, y), (x, y - r * 0.55)], INK, r * 0.16)
    c.line([(x, y), (x + r * 0.4, y + r * 0.15)], INK, r * 0.16)


def lock(c, x, y, r, tone=GOLD):
    c.arc(x, y - r * 0.15, r * 0.5, 180, 360, STEEL, r * 0.25)
    c.box(x - r * 0.75, y - r * 0.15, x + r * 0.75, y + r * 0.85, tone, 1.5, 3)
    c.dot(x, y + r * 0.3, r * 0.17, INK, 0)


def star(c, x, y, r, tone=GOLD):
    c.star(x, y, r * 0.98, r * 0.45, 5, tone)


def cross(c, x, y, r, tone=WHITE):
    for width, paint in (r * 0.6, INK), (r * 0.36, tone):
        c.line([(x - r * 0.55, y - r * 0.55), (x + r * 0.55, y + r * 0.55)], paint, width)
        c.line([(x + r * 0.55, y - r * 0.55), (x - r * 0.55, y + r * 0.55)], paint, width)


def tick(c, x, y, r, tone=WHITE):
    for width, paint in (r * 0.6, INK), (r * 0.36, tone):
        c.line([(x - r * 0.65, y), (x - r * 0.15, y + r * 0.5), (x + r * 0.7, y - r * 0.5)], paint, width)


def plus(c, x, y, r, tone=WHITE):
    for width, paint in (r * 0.62, INK), (r * 0.38, tone):
        c.line([(x, y - r * 0.6), (x, y + r * 0.6)], paint, width)
        c.line([(x - r * 0.6, y), (x + r * 0.6, y)], paint, width)


def minus(c, x, y, r, tone=WHITE):
    c.line([(x - r * 0.6, y), (x + r * 0.6, y)], INK, r * 0.62)
    c.line([(x - r * 0.6, y), (x + r * 0.6, y)], tone, r * 0.38)


def arrow_right(c, x, y, r, tone=WHITE):
    c.shape(
        [
            (x - r * 0.8, y - r * 0.3),
            (x + r * 0.05, y - r * 0.3),
            (x + r * 0.05, y - r * 0.75),
            (x + r * 0.9, y),
            (x + r * 0.05, y + r * 0.75),
            (x + r * 0.05, y + r * 0.3),
            (x - r * 0.8, y + r * 0.3),
        ],
        tone,
    )


def arrow_left(c, x, y, r, tone=WHITE):
    c.shape(
        [
            (x + r * 0.8, y - r * 0.3),
            (x - r * 0.05, y - r * 0.3),
            (x - r * 0.05, y - r * 0.75),
            (x - r * 0.9, y),
            (x - r * 0.05, y + r * 0.75),
            (x - r * 0.05, y + r * 0.3),
            (x + r * 0.8, y + r * 0.3),
        ],
        tone,
    )


def arrow_up(c, x, y, r, tone=GREEN):
    c.shape(
        [
            (x, y - r * 0.9),
            (x + r * 0.75, y),
            (x + r * 0.3, y),
            (x + r * 0.3, y + r * 0.8),
            (x - r * 0.3, y + r * 0.8),
            (x - r * 0.3, y),
            (x - r * 0.75, y),
        ],
        tone,
    )


def turn(c, x, y, r, tone=WHITE):
    c.arc(x, y, r * 0.6, -40, 250, INK, r * 0.5)
    c.arc(x, y, r * 0.6, -40, 250, tone, r * 0.28)
    c.shape([(x + r * 0.05, y - r * 0.85), (x + r * 0.85, y - r * 0.75), (x + r * 0.5, y - r * 0.05)], tone)


def lens(c, x, y, r, tone=WHITE):
    c.line([(x + r * 0.2, y + r * 0.2), (x + r * 0.8, y + r * 0.8)], WOOD, r * 0.35)
    c.dot(x - r * 0.2, y - r * 0.2, r * 0.6, tone, 2)


def flag(c, x, y, r, tone=RED):
    c.line([(x - r * 0.55, y + r * 0.9), (x - r * 0.55, y - r * 0.9)], WOOD, r * 0.18)
    c.shape([(x - r * 0.45, y - r * 0.85), (x + r * 0.85, y - r * 0.5), (x - r * 0.45, y - r * 0.05)], tone)


def chest(c, x, y, r, tone=WOOD):
    c.box(x - r * 0.85, y - r * 0.65, x + r * 0.85, y + r * 0.1, shade(tone, 1.25), 1.5, r * 0.4)
    c.box(x - r * 0.85, y - r * 0.1, x + r * 0.85, y + r * 0.75, tone, 1.5, 2)
    c.box(x - r * 0.18, y - r * 0.25, x + r * 0.18, y + r * 0.2, GOLD, 1.2, 1)


def open_chest(c, x, y, r, tone=WOOD):
    c.shape(
        [
            (x - r * 0.85, y - r * 0.2),
            (x - r * 0.65, y - r * 0.85),
            (x + r * 0.65, y - r * 0.85),
            (x + r * 0.85, y - r * 0.2),
        ],
        shade(tone, 0.6),
    )
    for i in range(-2, 3):
        c.dot(x + i * r * 0.3, y - r * 0.15, r * 0.2, GOLD, 1)
    c.box(x - r * 0.85, y - r * 0.1, x + r * 0.85, y + r * 0.75, tone, 1.5, 2)


def hammer(c, x, y, r, tone=STEEL):
    c.line([(x - r * 0.7, y + r * 0.8), (x + r * 0.25, y - r * 0.3)], INK, r * 0.38)
    c.line([(x - r * 0.7, y + r * 0.8), (x + r * 0.25, y - r * 0.3)], WOOD, r * 0.24)
    c.shape(
        [
            (x - r * 0.35, y - r * 0.55),
            (x + r * 0.1, y - r * 0.95),
            (x + r * 0.9, y - r * 0.1),
            (x + r * 0.45, y + r * 0.3),
        ],
        tone,
    )


def staff(c, x, y, r, tone=VIOLET):
    for width, paint in (0.32, INK), (0.18, WOOD):
        c.line([(x - r * 0.8, y + r * 0.8), (x + r * 0.2, y - r * 0.2)], paint, r * width)
    for turn in 0, 1:  # two prongs around the stone
        points = (-0.2, 0.2), (-0.3, -0.5), (-0.05, -0.8), (0.05, -0.1)
        c.shape([(x + r * (-b if turn else a), y + r * (-a if turn else b)) for a, b in points], GOLD)
    c.dot(x + r * 0.42, y - r * 0.42, r * 0.46, tone)
    c.dot(x + r * 0.28, y - r * 0.56, r * 0.13, shade(tone, 1.7), 0)


def potion(c, x, y, r, tone=RED):
    c.dot(x, y + r * 0.25, r * 0.65, tone)
    c.box(x - r * 0.22, y - r * 0.85, x + r * 0.22, y - r * 0.25, shade(tone, 1.5), 1.5, 1)
    c.box(x - r * 0.3, y - r * 0.95, x + r * 0.3, y - r * 0.7, WOOD, 1.2, 1)
    c.dot(x - r * 0.22, y + r * 0.05, r * 0.15, WHITE, 0)


def book(c, x, y, r, tone=VIOLET):
    c.box(x - r * 0.7, y - r * 0.85, x + r * 0.75, y + r * 0.85, tone, 1.5, 2)
    c.box(x - r * 0.7, y - r * 0.85, x - r * 0.4, y + r * 0.85, shade(tone, 0.6), 1.2, 1)
    c.star(x + r * 0.18, y, r * 0.4, r * 0.18, 5, GOLD, 1)


def skull(c, x, y, r, tone=WHITE):
    c.box(x - r * 0.4, y + r * 0.2, x + r * 0.4, y + r * 0.8, tone, 1.5, 2)
    c.dot(x, y - r * 0.15, r * 0.72, tone)
    for side in -1, 1:
        c.dot(x + side * r * 0.28, y - r * 0.1, r * 0.17, INK, 0)
        c.line([(x + side * r * 0.13, y + r * 0.5), (x + side * r * 0.13, y + r * 0.72)], INK, 1)


def flame(c, x, y, r, tone=(240, 120, 40, 255)):
    c.shape(
        [
            (x, y - r * 0.95),
            (x + r * 0.35, y - r * 0.25),
            (x + r * 0.55, y - r * 0.45),
            (x + r * 0.7, y + r * 0.3),
            (x + r * 0.35, y + r * 0.85),
            (x - r * 0.35, y + r * 0.85),
            (x - r * 0.7, y + r * 0.3),
            (x - r * 0.45, y - r * 0.3),
        ],
        tone,
        1.2,
        shade(tone, 0.6),
    )
    c.shape(
        [(x, y - r * 0.15), (x + r * 0.32, y + r * 0.45), (x, y + r * 0.8), (x - r * 0.32, y + r * 0.45)],
        (255, 224, 110, 255),
        0,
    )


def drop(c, x, y, r, tone=BLUE):
    c.shape(
        [
            (x, y - r * 0.95),
            (x + r * 0.55, y + r * 0.05),
            (x + r * 0.5, y + r * 0.6),
            (x, y + r * 0.9),
            (x - r * 0.5, y + r * 0.6),
            (x - r * 0.55, y + r * 0.05),
        ],
        tone,
    )
    c.dot(x - r * 0.15, y + r * 0.3, r * 0.15, WHITE, 0)


def snow(c, x, y, r, tone=(190, 232, 255, 255)):
    for a, b in ((0, 1), (0.87, 0.5), (0.87, -0.5)):
        c.line(
            [(x - a * r * 0.85, y - b * r * 0.85), (x + a * r * 0.85, y + b * r * 0.85)],
            (70, 130, 190, 255),
            r * 0.34,
        )
    for a, b in ((0, 1), (0.87, 0.5), (0.87, -0.5)):
        c.line([(x - a * r * 0.85, y - b * r * 0.85), (x + a * r * 0.85, y + b * r * 0.85)], tone, r * 0.2)


def bolt(c, x, y, r, tone=(255, 222, 80, 255)):
    c.shape(
        [
            (x + r * 0.3, y - r * 0.95),
            (x - r * 0.6, y + r * 0.15),
            (x - r * 0.05, y + r * 0.15),
            (x - r * 0.3, y + r * 0.95),
            (x + r * 0.6, y - r * 0.2),
            (x + r * 0.05, y - r * 0.2),
        ],
        tone,
    )


def person(c, x, y, r, tone=BLUE):
    c.shape(
        [
            (x - r * 0.8, y + r * 0.9),
            (x - r * 0.6, y + r * 0.15),
            (x + r * 0.6, y + r * 0.15),
            (x + r * 0.8, y + r * 0.9),
        ],
        tone,
    )
    c.dot(x, y - r * 0.35, r * 0.5, (242, 201, 160, 255))


def people(c, x, y, r, tone=BLUE):
    person(c, x + r * 0.4, y - r * 0.1, r * 0.65, shade(tone, 0.7))
    person(c, x - r * 0.3, y + r * 0.1, r * 0.8, tone)


def speech(c, x, y, r, tone=WHITE):
    c.shape([(x - r * 0.5, y + r * 0.3), (x - r * 0.6, y + r * 0.95), (x + r * 0.1, y + r * 0.4)], tone)
    c.box(x - r * 0.9, y - r * 0.75, x + r * 0.9, y + r * 0.45, tone, 1.5, r * 0.4)
    for i in -1, 0, 1:
        c.dot(x + i * r * 0.4, y - r * 0.15, r * 0.12, INK, 0)


def note(c, x, y, r, tone=WHITE):
    c.line(
        [
            (x - r * 0.3, y + r * 0.55),
            (x - r * 0.3, y - r * 0.6),
            (x + r * 0.55, y - r * 0.8),
            (x + r * 0.55, y + r * 0.35),
        ],
        tone,
        r * 0.2,
    )
    c.dot(x - r * 0.5, y + r * 0.6, r * 0.27, tone, 1)
    c.dot(x + r * 0.35, y + r * 0.4, r * 0.27, tone, 1)


def speaker(c, x, y, r, tone=WHITE):
    c.shape(
        [
            (x - r * 0.8, y - r * 0.3),
            (x - r * 0.4, y - r * 0.3),
            (x + r * 0.1, y - r * 0.75),
            (x + r * 0.1, y + r * 0.75),
            (x - r * 0.4, y + r * 0.3),
            (x - r * 0.8, y + r * 0.3),
        ],
        tone,
    )
    c.arc(x + r * 0.1, y, r * 0.45, -50, 50, tone, r * 0.15)
    c.arc(x + r * 0.1, y, r * 0.75, -50, 50, tone, r * 0.15)


def gift(c, x, y, r, tone=RED):
    c.box(x - r * 0.75, y - r * 0.2, x + r * 0.75, y + r * 0.85, tone, 1.5, 2)
    c.box(x - r * 0.85, y - r * 0.45, x + r * 0.85, y - r * 0.05, shade(tone, 1.2), 1.5, 2)
    c.box(x - r * 0.15, y - r * 0.45, x + r * 0.15, y + r * 0.85, GOLD, 1)
    c.oval(x - r * 0.6, y - r * 0.9, x, y - r * 0.4, GOLD)
    c.oval(x, y - r * 0.9, x + r * 0.6, y - r * 0.4, GOLD)


def cup(c, x, y, r, tone=GOLD):
    c.arc(x, y - r * 0.35, r * 0.7, 0, 180, shade(tone, 0.7), r * 0.16)
    c.shape(
        [
            (x - r * 0.55, y - r * 0.85),
            (x + r * 0.55, y - r * 0.85),
            (x + r * 0.35, y + r * 0.1),
            (x + r * 0.1, y + r * 0.25),
            (x + r * 0.1, y + r * 0.55),
            (x + r * 0.45, y + r * 0.85),
            (x - r * 0.45, y + r * 0.85),
            (x - r * 0.1, y + r * 0.55),
            (x - r * 0.1, y + r * 0.25),
            (x - r * 0.35, y + r * 0.1),
        ],
        tone,
    )


def tower(c, x, y, r, tone=(178, 172, 164, 255)):
    c.box(x - r * 0.5, y - r * 0.4, x + r * 0.5, y + r * 0.9, tone)
    for i in -1, 0, 1:
        c.box(x + i * r * 0.45 - r * 0.17, y - r * 0.85, x + i * r * 0.45 + r * 0.17, y - r * 0.4, tone, 1.2)
    c.box(x - r * 0.17, y + r * 0.3, x + r * 0.17, y + r * 0.9, shade(tone, 0.4), 1)


def house(c, x, y, r, tone=(216, 178, 122, 255)):
    c.box(x - r * 0.6, y - r * 0.1, x + r * 0.6, y + r * 0.85, tone)
    c.shape([(x - r * 0.9, y), (x, y - r * 0.9), (x + r * 0.9, y)], RED)
    c.box(x - r * 0.17, y + r * 0.3, x + r * 0.17, y + r * 0.85, WOOD, 1)


def scroll(c, x, y, r, tone=(240, 222, 176, 255)):
    c.box(x - r * 0.6, y - r * 0.75, x + r * 0.6, y + r * 0.75, tone)
    for i in -1, 1:
        c.box(
            x - r * 0.8,
            y + i * r * 0.75 - r * 0.15,
            x + r * 0.8,
            y + i * r * 0.75 + r * 0.15,
            shade(tone, 0.8),
            1.2,
            4,
        )
    for i in -1, 0, 1:
        c.line([(x - r * 0.4, y + i * r * 0.28), (x + r * 0.4, y + i * r * 0.28)], shade(tone, 0.5), 1)


def chart(c, x, y, r, tone=(232, 210, 150, 255)):
    c.shape(
        [
            (x - r * 0.9, y - r * 0.6),
            (x - r * 0.3, y - r * 0.8),
            (x + r * 0.3, y - r * 0.55),
            (x + r * 0.9, y - r * 0.8),
            (x + r * 0.9, y + r * 0.6),
            (x + r * 0.3, y + r * 0.8),
            (x - r * 0.3, y + r * 0.55),
            (x - r * 0.9, y + r * 0.8),
        ],
        tone,
    )
    c.line(
        [(x - r * 0.6, y + r * 0.3), (x - r * 0.1, y - r * 0.1), (x + r * 0.3, y + r * 0.2)], RED, r * 0.12
    )
    cross(c, x + r * 0.5, y - r * 0.2, r * 0.25, RED)


def eye(c, x, y, r, tone=WHITE):
    c.oval(x - r * 0.95, y - r * 0.5, x + r * 0.95, y + r * 0.5, tone)
    c.dot(x, y, r * 0.35, BLUE, 1)
    c.dot(x, y, r * 0.16, INK, 0)


def shut_eye(c, x, y, r, tone=WHITE):
    c.arc(x, y - r * 0.35, r * 0.8, 25, 155, tone, r * 0.2)
    for dx in -0.6, 0, 0.6:
        c.line(
            [
                (x + dx * r, y + r * (0.5 - abs(dx) * 0.35)),
                (x + dx * r * 1.25, y + r * (0.8 - abs(dx) * 0.3)),
            ],
            tone,
            r * 0.13,
        )


def hand(c, x, y, r, tone=(246, 206, 166, 255)):
    """Points up to the left."""
    c.shape(
        [
            (x - r * 0.9, y - r * 0.9),
            (x - r * 0.55, y - r * 0.95),
            (x + r * 0.05, y - r * 0.2),
            (x + r * 0.5, y - r * 0.25),
            (x + r * 0.9, y + r * 0.3),
            (x + r * 0.6, y + r * 0.9),
            (x, y + r * 0.8),
            (x - r * 0.5, y + r * 0.35),
            (x - r * 0.35, y + r * 0.05),
        ],
        tone,
        2,
    )


def helmet(c, x, y, r, tone=STEEL):
    c.oval(x - r * 0.2, y - r * 0.98, x + r * 0.5, y - r * 0.45, RED)
    c.box(x - r * 0.72, y - r * 0.7, x + r * 0.72, y + r * 0.9, tone, 1.5, r * 0.6)
    c.box(x - r * 0.8, y - r * 0.2, x + r * 0.8, y + r * 0.02, shade(tone, 1.4), 1, 2)
    c.box(x - r * 0.5, y + r * 0.1, x + r * 0.5, y + r * 0.32, INK, 0, 2)
    c.box(x - r * 0.11, y + r * 0.1, x + r * 0.11, y + r * 0.88, INK, 0)


def armour(c, x, y, r, tone=STEEL):
    c.shape(
        [
            (x - r * 0.9, y - r * 0.55),
            (x - r * 0.35, y - r * 0.8),
            (x, y - r * 0.5),
            (x + r * 0.35, y - r * 0.8),
            (x + r * 0.9, y - r * 0.55),
            (x + r * 0.75, y),
            (x + r * 0.55, y - r * 0.1),
            (x + r * 0.55, y + r * 0.85),
            (x - r * 0.55, y + r * 0.85),
            (x - r * 0.55, y - r * 0.1),
            (x - r * 0.75, y),
        ],
        tone,
    )
    c.line([(x, y - r * 0.4), (x, y + r * 0.7)], shade(tone, 0.6), 1.5)


def trousers(c, x, y, r, tone=STEEL):
    c.shape(
        [
            (x - r * 0.55, y - r * 0.85),
            (x + r * 0.55, y - r * 0.85),
            (x + r * 0.7, y + r * 0.85),
            (x + r * 0.15, y + r * 0.85),
            (x, y - r * 0.15),
            (x - r * 0.15, y + r * 0.85),
            (x - r * 0.7, y + r * 0.85),
        ],
        tone,
    )
    c.line([(x - r * 0.5, y - r * 0.65), (x + r * 0.5, y - r * 0.65)], GOLD, r * 0.16)


def boot(c, x, y, r, tone=WOOD):
    c.shape(
        [
            (x - r * 0.1, y - r * 0.85),
            (x + r * 0.55, y - r * 0.85),
            (x + r * 0.55, y + r * 0.75),
            (x - r * 0.85, y + r * 0.75),
            (x - r * 0.8, y + r * 0.35),
            (x - r * 0.1, y + r * 0.05),
        ],
        tone,
    )
    c.line([(x - r * 0.85, y + r * 0.75), (x + r * 0.55, y + r * 0.75)], INK, r * 0.2)


def ring(c, x, y, r, tone=GOLD):
    c.dot(x, y + r * 0.2, r * 0.65, tone)
    c.dot(x, y + r * 0.2, r * 0.38, (60, 50, 60, 255), 1)
    gem(c, x, y - r * 0.55, r * 0.4, RED)


def gear(c, x, y, r, tone=STEEL):
    c.star(x, y, r * 0.95, r * 0.68, 9, tone)
    c.dot(x, y, r * 0.28, shade(tone, 0.4), 1)


def lever(c, x, y, r, tone=RED):
    c.line([(x, y + r * 0.9), (x, y - r * 0.3)], INK, r * 0.4)
    c.line([(x, y + r * 0.9), (x, y - r * 0.3)], STEEL, r * 0.22)
    c.dot(x, y - r * 0.5, r * 0.4, tone)


def dot(c, x, y, r, tone=WHITE):
    c.dot(x, y, r * 0.6, tone, 2)


def paw(c, x, y, r, tone=WOOD):
    c.dot(x, y + r * 0.3, r * 0.5, tone)
    for dx, dy in (-0.65, -0.15), (-0.25, -0.55), (0.25, -0.55), (0.65, -0.15):
        c.dot(x + dx * r, y + dy * r, r * 0.2, tone, 1)


def spiral(c, x, y, r, tone=VIOLET):
    for i in range(4):
        c.arc(x, y, r * (0.2 + 0.22 * i), 90 * i, 90 * i + 250, shade(tone, 0.8 + 0.25 * i), r * 0.15)


def letter(words):
    """Drawn over its own outline, which makes it bold."""
    return lambda c, x, y, r, tone=WHITE: c.text(words, x, y, r * 2, r * 2, tone, tone, r / 18)


def _outline(c, x, y, r, tone, *corners, edge=1.5):
    """A shape whose corners count in r from the middle."""
    c.shape([(x + dx * r, y + dy * r) for dx, dy in corners], tone, edge)


def arrow_down(c, x, y, r, tone=BLUE):
    _outline(
        c, x, y, r, tone, (0, 0.9), (0.75, 0), (0.3, 0), (0.3, -0.8), (-0.3, -0.8), (-0.3, 0), (-0.75, 0)
    )


def play(c, x, y, r, tone=WHITE):
    _outline(c, x, y, r, tone, (-0.55, -0.8), (0.85, 0), (-0.55, 0.8))


def forward(c, x, y, r, tone=GREEN):
    for left in 0, -0.85:
        _outline(c, x, y, r, tone, (left, -0.7), (left + 0.95, 0), (left, 0.7))


def stroke(c, x, y, r, tone=RED):
    """Crosses out what lies below."""
    c.line([(x - r * 0.7, y + r * 0.7), (x + r * 0.7, y - r * 0.7)], tone, r * 0.22)


def share(c, x, y, r, tone=WHITE):
    ends = [(x + r * 0.55, y - r * 0.6), (x - r * 0.55, y), (x + r * 0.55, y + r * 0.6)]
    c.line(ends, tone, r * 0.18)
    for end in ends:
        c.dot(*end, r * 0.32, tone, 0)


def bin(c, x, y, r, tone=STEEL):
    _outline(c, x, y, r, tone, (-0.6, -0.45), (0.6, -0.45), (0.45, 0.9), (-0.45, 0.9))
    c.box(x - r * 0.25, y - r * 0.92, x + r * 0.25, y - r * 0.6, tone, 1.2, 2)
    c.box(x - r * 0.75, y - r * 0.72, x + r * 0.75, y - r * 0.42, tone, 1.2, 2)
    for dx in -0.22, 0.22:
        c.line([(x + dx * r, y - r * 0.15), (x + dx * r, y + r * 0.6)], shade(tone, 0.5), r * 0.1)


def ranks(c, x, y, r, tone=BLUE):
    """A line-up."""
    for i in range(9):
        c.dot(x + (i % 3 - 1) * r * 0.64, y + (i // 3 - 1) * r * 0.64, r * 0.26, RED if i == 5 else tone, 0)


def key(c, x, y, r, tone=GOLD):
    c.line([(x - r * 0.2, y - r * 0.2), (x + r * 0.75, y + r * 0.75)], tone, r * 0.24)
    for along in 0.35, 0.68:
        c.line(
            [(x + r * along, y + r * along), (x + r * (along - 0.26), y + r * (along + 0.22))], tone, r * 0.2
        )
    c.dot(x - r * 0.42, y - r * 0.42, r * 0.5, tone, 0)
    c.dot(x - r * 0.46, y - r * 0.46, r * 0.2, INK, 0)


def bag(c, x, y, r, tone=(214, 166, 104, 255)):
    _outline(c, x, y, r, shade(tone, 1.2), (-0.45, -0.9), (0.45, -0.9), (0.2, -0.35), (-0.2, -0.35))
    c.oval(x - r * 0.8, y - r * 0.5, x + r * 0.8, y + r * 0.92, tone)
    c.line([(x - r * 0.3, y - r * 0.45), (x + r * 0.3, y - r * 0.45)], RED, r * 0.18)


def coins(c, x, y, r, tone=GOLD):
    for dx, dy in (0, -0.35), (-0.45, 0.35), (0.45, 0.35):
        coin(c, x + dx * r, y + dy * r, r * 0.6, tone)


def crown(c, x, y, r, tone=GOLD):
    peaks = (-0.92, -0.5), (-0.42, -0.05), (0, -0.75), (0.42, -0.05), (0.92, -0.5)
    _outline(c, x, y, r, tone, *peaks, (0.7, 0.7), (-0.7, 0.7))
    c.dot(x, y + r * 0.3, r * 0.18, RED, 1)


def medal(c, x, y, r, tone=GOLD):
    for side, cloth in (-1, BLUE), (1, RED):
        _outline(
            c, x, y, r, cloth, (side * 0.7, -0.95), (side * 0.15, -0.95), (-side * 0.2, 0), (side * 0.3, 0)
        )
    c.dot(x, y + r * 0.26, r * 0.68, tone)
    c.star(x, y + r * 0.26, r * 0.42, r * 0.2, 5, shade(tone, 1.55), 0)


def hourglass(c, x, y, r, tone=(206, 232, 244, 255)):
    _outline(
        c, x, y, r, tone, (-0.55, -0.75), (0.55, -0.75), (0.1, 0), (0.55, 0.75), (-0.55, 0.75), (-0.1, 0)
    )
    _outline(c, x, y, r, GOLD, (0, 0.2), (0.4, 0.7), (-0.4, 0.7), edge=0)
    for dy in -0.8, 0.8:
        c.line([(x - r * 0.6, y + dy * r), (x + r * 0.6, y + dy * r)], WOOD, r * 0.24)


def calendar(c, x, y, r, tone=WHITE):
    c.box(x - r * 0.8, y - r * 0.85, x + r * 0.8, y + r * 0.75, tone, 1.2, 3)
    c.box(x - r * 0.8, y - r * 0.85, x + r * 0.8, y - r * 0.35, RED, 1.2, 3)
    tick(c, x, y + r * 0.2, r * 0.5, GREEN)


def target(c, x, y, r, tone=RED):
    for part, paint in (0.92, tone), (0.62, WHITE), (0.32, tone):
        c.dot(x, y, r * part, paint, 0)


def horn(c, x, y, r, tone=GOLD):
    _outline(c, x, y, r, tone, (-0.9, -0.15), (0, -0.3), (0.6, -0.8), (0.6, 0.8), (0, 0.3), (-0.9, 0.15))
    c.oval(x + r * 0.38, y - r * 0.82, x + r * 0.9, y + r * 0.82, shade(tone, 0.65))


def wing(c, x, y, r, tone=WHITE):
    """Grows from the right."""
    for tip in (-0.45, 0.55), (-0.8, 0), (-0.95, -0.7):
        _outline(
            c, x, y, r, tone, (0.9, 0.65), (0.7, tip[1] * 0.5 - 0.05), tip, (tip[0] + 0.45, tip[1] + 0.42)
        )


def puzzle(c, x, y, r, tone=GREEN):
    c.box(x - r * 0.8, y - r * 0.45, x + r * 0.45, y + r * 0.8, tone, 0, 2)
    c.dot(x - r * 0.18, y - r * 0.6, r * 0.3, tone, 0)
    c.dot(x + r * 0.6, y + r * 0.18, r * 0.3, tone, 0)


def totem(c, x, y, r, tone=RED):
    _outline(c, x, y, r, shade(tone, 1.3), (-0.92, -0.6), (0.92, -0.6), (0.5, -0.1), (-0.5, -0.1))
    c.box(x - r * 0.42, y - r * 0.92, x + r * 0.42, y + r * 0.92, tone, 1.5, r * 0.15)
    for side in -1, 1:
        c.dot(x + side * r * 0.18, y - r * 0.45, r * 0.14, WHITE, 1)
    c.box(x - r * 0.25, y - r * 0.05, x + r * 0.25, y + r * 0.2, WHITE, 1, 1)
    c.line([(x - r * 0.33, y + r * 0.55), (x + r * 0.33, y + r * 0.55)], GOLD, r * 0.14)


def tent(c, x, y, r, tone=(236, 214, 160, 255)):
    _outline(c, x, y, r, tone, (0, -0.85), (0.95, 0.8), (-0.95, 0.8), edge=1)
    _outline(c, x, y, r, shade(tone, 0.35), (0, -0.05), (0.3, 0.8), (-0.3, 0.8), edge=0)


def door(c, x, y, r, tone=WOOD):
    c.box(x - r * 0.8, y - r * 0.9, x + r * 0.8, y + r * 0.9, STEEL, 1, r * 0.4)
    c.box(x - r * 0.5, y - r * 0.6, x + r * 0.5, y + r * 0.9, tone, 1, r * 0.25)


def barrier(c, x, y, r, tone=RED):
    for side in -1, 1:
        c.line([(x + side * r * 0.55, y - r * 0.6), (x + side * r * 0.55, y + r * 0.8)], WOOD, r * 0.26)
    c.box(x - r * 0.95, y - r * 0.45, x + r * 0.95, y + r * 0.2, tone, 1, 1)


def pole(c, x, y, r, tone=WOOD):
    c.line([(x, y - r * 0.9), (x, y + r * 0.9)], tone, r * 0.16)


def stand(c, x, y, r, tone=WOOD):
    _outline(c, x, y, r, tone, (-0.15, -0.95), (0.15, -0.95), (0.6, 0.95), (-0.6, 0.95))


def open_envelope(c, x, y, r, tone=(222, 208, 180, 255)):
    _outline(c, x, y, r, shade(tone, 0.8), (-0.9, -0.2), (0, -0.92), (0.9, -0.2), (0.9, 0.8), (-0.9, 0.8))
    c.box(x - r * 0.6, y - r * 0.5, x + r * 0.6, y + r * 0.5, WHITE, 1, 1)
    _outline(c, x, y, r, tone, (-0.9, -0.2), (0, 0.35), (0.9, -0.2), (0.9, 0.8), (-0.9, 0.8))


def empty_chest(c, x, y, r, tone=(140, 120, 104, 255)):
    _outline(c, x, y, r, shade(tone, 0.5), (-0.85, -0.1), (-0.65, -0.85), (0.65, -0.85), (0.85, -0.1))
    c.box(x - r * 0.85, y - r * 0.1, x + r * 0.85, y + r * 0.75, tone, 1.5, 2)


def crystal(c, x, y, r, tone=BLUE):
    _outline(
        c, x, y, r, tone, (0, -0.95), (0.58, -0.35), (0.48, 0.6), (0, 0.95), (-0.48, 0.6), (-0.58, -0.35)
    )
    _outline(c, x, y, r, shade(tone, 1.5), (0, -0.82), (0, 0.82), (-0.4, 0.55), (-0.48, -0.32), edge=0)


def ingot(c, x, y, r, tone=STEEL):
    _outline(c, x, y, r, tone, (-0.7, -0.05), (0.7, -0.05), (0.95, 0.6), (-0.95, 0.6))
    _outline(c, x, y, r, shade(tone, 1.5), (-0.45, -0.55), (0.45, -0.55), (0.7, -0.05), (-0.7, -0.05))


def shard(c, x, y, r, tone=STEEL):
    _outline(
        c, x, y, r, tone, (0.85, -0.85), (0.45, 0.2), (-0.25, 0.85), (-0.35, 0.4), (-0.85, 0.35), (-0.2, -0.4)
    )
    c.line([(x + r * 0.65, y - r * 0.65), (x - r * 0.3, y + r * 0.35)], shade(tone, 1.6), r * 0.08)


def footprint(c, x, y, r, tone=WOOD):
    c.oval(x - r * 0.45, y - r * 0.95, x + r * 0.45, y + r * 0.3, tone)
    c.box(x - r * 0.33, y + r * 0.38, x + r * 0.33, y + r * 0.95, tone, 1.5, r * 0.25)


def sole(c, x, y, r, tone=WOOD):
    """Of a shoe, aslant, with the line of its seam."""
    outline = (
        [(-0.1, -0.98), (0.2, -0.95), (0.4, -0.72), (0.44, -0.4), (0.36, -0.05), (0.25, 0.25), (0.3, 0.55)]
        + [(0.26, 0.85), (0.05, 0.98), (-0.18, 0.9), (-0.28, 0.62), (-0.25, 0.25), (-0.38, -0.15)]
        + [(-0.44, -0.5), (-0.36, -0.8)]
    )
    aslant = [(0.87 * dx - 0.5 * dy, 0.5 * dx + 0.87 * dy) for dx, dy in outline]
    _outline(c, x, y, r, tone, *aslant)
    seam = [(x + dx * r * 0.72, y + dy * r * 0.78) for dx, dy in aslant]
    c.line([*seam, seam[0]], shade(tone, 1.45), r * 0.08)
    heel = [(0.87 * dx - 0.5 * 0.42, 0.5 * dx + 0.87 * 0.42) for dx in (-0.26, 0.28)]
    c.line([(x + dx * r, y + dy * r) for dx, dy in heel], INK, r * 0.1)


def pelt(c, x, y, r, tone=WOOD):
    half = (0.25, -0.9), (0.4, -0.6), (0.85, -0.65), (0.55, -0.15), (0.55, 0.25), (0.85, 0.8), (0.3, 0.65)
    _outline(c, x, y, r, tone, *half, (0, 0.9), *((-dx, dy) for dx, dy in reversed(half)))
    c.oval(x - r * 0.25, y - r * 0.45, x + r * 0.25, y + r * 0.4, shade(tone, 1.3), 0)


def heap(c, x, y, r, tone=WHITE):
    for dx, dy, size in (0, -0.15, 0.55), (-0.5, 0.3, 0.42), (0.5, 0.3, 0.42), (0, 0.35, 0.42):
        c.dot(x + dx * r, y + dy * r, r * size, tone, 1, shade(tone, 0.6))


def leaf(c, x, y, r, tone=GREEN):
    _outline(
        c, x, y, r, tone, (0.85, -0.85), (0.7, 0.1), (0.1, 0.6), (-0.55, 0.55), (-0.6, -0.1), (-0.1, -0.7)
    )
    c.line([(x - r * 0.85, y + r * 0.85), (x + r * 0.5, y - r * 0.5)], shade(tone, 0.55), r * 0.09)


def apple(c, x, y, r, tone=RED):
    for side in -1, 1:
        c.oval(x + (side * 0.25 - 0.55) * r, y - r * 0.5, x + (side * 0.25 + 0.55) * r, y + r * 0.9, tone, 0)
    leaf(c, x + r * 0.25, y - r * 0.65, r * 0.32)


def loaf(c, x, y, r, tone=(216, 158, 84, 255)):
    c.oval(x - r * 0.95, y - r * 0.55, x + r * 0.95, y + r * 0.6, tone)
    for dx in -0.4, 0, 0.4:
        c.line(
            [(x + (dx + 0.1) * r, y - r * 0.3), (x + (dx - 0.1) * r, y + r * 0.1)], shade(tone, 1.6), r * 0.12
        )


def fish(c, x, y, r, tone=(170, 208, 232, 255)):
    _outline(c, x, y, r, shade(tone, 0.8), (0.3, 0), (0.95, -0.5), (0.95, 0.5))
    c.oval(x - r * 0.95, y - r * 0.48, x + r * 0.55, y + r * 0.48, tone)
    c.dot(x - r * 0.55, y - r * 0.1, r * 0.09, INK, 0)


def comet(c, x, y, r, tone=RED):
    _outline(c, x, y, r, shade(tone, 1.4), (0.95, -0.95), (0.15, 0.7), (-0.7, -0.15), edge=0)
    c.dot(x - r * 0.3, y + r * 0.3, r * 0.6, tone)
