"""Signs that say what a button, an item or a mark is for. Each draws into a square with its middle at (x, y)
and half its side r. SIGNS finds the sign that a picture's name asks for."""
import re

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
    c.shape(
        [
            (x - r * 0.75, y + r * 0.6),
            (x - r * 0.75, y - r * 0.2),
            (x - r * 0.35, y - r * 0.75),
            (x + r * 0.35, y - r * 0.75),
            (x + r * 0.75, y - r * 0.2),
            (x + r * 0.75, y + r * 0.6),
            (x + r * 0.25, y + r * 0.75),
            (x + r * 0.2, y + r * 0.1),
            (x - r * 0.2, y + r * 0.1),
            (x - r * 0.25, y + r * 0.75),
        ],
        tone,
    )
    c.line([(x, y - r * 0.95), (x, y - r * 0.1)], RED, r * 0.24)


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
    return lambda c, x, y, r, tone=WHITE: c.text(words, x, y, r * 2, r * 1.8, tone, INK)


# The first that a name contains.
SIGNS = [
    (re.compile(pattern), sign)
    for pattern, sign in [
        (r"(chest|box).*open|can_open", open_chest),
        (r"chest|treasure|_box|bag", chest),
        (r"offline", minus),
        (r"online", tick),
        (r"star(?!t)", star),
        (r"key$", lock),
        (r"at_normal", hammer),
        (r"at_sting", sword),
        (r"at_magic", spiral),
        (r"dt_none", boot),
        (r"dt_light", armour),
        (r"dt_heavy", helmet),
        (r"blade", sword),
        (r"teleport|twist", spiral),
        (r"endpoint", flag),
        (r"organ", lever),
        (r"cross|close(?!d)|cancel|roadblock|delete|fail|mp_shortage|mpshort|restrict|disable", cross),
        (r"minus", minus),
        (r"(?<!sur)plus|resource_add|invite|cheer", plus),
        (r"confirm|_ok\b|ok$|_sel\b|unsel|smallhook|complete", tick),
        (r"mail|envelope|email", envelope),
        (r"chat|talk|speech|speel|msg", speech),
        (r"gear|setting|layout|save|soldier_tech|war_tech", gear),
        (r"switch", lever),
        (r"point$|node$|path$|symble", dot),
        (r"music", note),
        (r"sound", speaker),
        (r"eyes_close", shut_eye),
        (r"eyes|recommend|eye_", eye),
        (r"friend|members|people|union_join|popu|armys|recr", people),
        (r"return|backcamp|back_chat|changerow", arrow_left),
        (r"refresh|transfer|restart|turn|replenish|revenge", turn),
        (r"gift|rew|prize|lottery", gift),
        (r"coin|gold|money|mine", coin),
        (r"zeus|diamon|ruby|gem|charge|favour", gem),
        (r"clock|time|cooldown|accelerate|im_acc|speedup|hosting", clock),
        (r"lock", lock),
        (r"forge|hammer|strengthen|decompose|smith", hammer),
        (r"search|lens", lens),
        (r"fire|burn|flame", flame),
        (r"frozen|ice|snow", snow),
        (r"thunder|attack_speed|flash", bolt),
        (r"poison|mp\b|_mp|mana|movepoint", drop),
        (r"autohp|hp\b|_hp|life|cure|heal", heart),
        (r"magic|skill|spell|vertigo|stun", spiral),
        (r"sting|crit", sword),
        (r"pvp|fight|battle|attack|war|challenge|vs$|combat|boss", swords),
        (r"shield|heavy|defen|dp\b|_dp|dodge|rebound|light$", shield),
        (r"helmet", helmet),
        (r"cloth|equip", armour),
        (r"pants", trousers),
        (r"shoe|slow", boot),
        (r"decorate", ring),
        (r"weapon|arms|_ap", sword),
        (r"mission|task|reel|book|stat$|read", scroll),
        (r"map|go_", chart),
        (r"achieve|win(?![dg])|rank|league|cup|pointer", cup),
        (r"star|level|lv|vip|exp", star),
        (r"wall|tower|base|camp\b", tower),
        (r"info|help|tips?$", letter("?")),
        (r"free", letter("FREE")),
        (r"upgrade|up$", arrow_up),
        (r"arrow|next|go\b|start|play|share|send", arrow_right),
        (r"totem", tower),
        (r"video", arrow_right),
        (r"creep|enemy|orc", skull),
        (r"flag|union", flag),
        (r"finger|click", hand),
        (r"home|house|shop|store|door", house),
        (r"hero|avatar|admin|self", person),
    ]
]


PLACE = re.compile(r"^((ui|sp|camp|(big|mini|world)?map\d?|mystery|(arm)?tech)_)+")  # tells nothing


def sign_for(name):
    name = PLACE.sub("", name)
    return next((sign for pattern, sign in SIGNS if pattern.search(name)), None)
