"""What things cost that are no equipment. Half of it comes back when the player sells them.

Rows without "on sale" only have a price: the shop offers materials on a page of their own, and the rest is won.
"""
from equip import BASIC, SPECIAL
from mater_rar import experience_of

# id: currency, price, most in the bag, on sale, the player's level that it takes
PROPS = {
    10000: ("coin", 80, 99, True, 0),  # potions of life and of mana
    10001: ("coin", 80, 99, True, 0),
    10002: ("coin", 500, 99, True, 0),  # hourglasses: a diamond saves as much time
    10003: ("coin", 400, 999, True, 0),  # stones that raise the quality of equipment
    10004: ("coin", 600, 99, True, 2),  # skill books
    10005: ("coin", 600, 99, True, 2),
    10006: ("coin", 600, 99, True, 2),
    10007: ("coin", 900, 99, True, 3),
    10008: ("coin", 800, 99, True, 0),
    10009: ("coin", 800, 99, True, 2),
    10020: ("zeus", 10, 9, True, 0),  # VIP cards
    10021: ("zeus", 50, 9, True, 0),
    10022: ("zeus", 150, 9, True, 0),
    10023: ("coin", 500, 9, True, 0),  # cards that keep other players away
    10024: ("coin", 900, 9, True, 0),
    10100: ("coin", 1500, 9, True, 7),  # totems of attack, defence, life and the wall
    10101: ("coin", 6000, 9, True, 12),
    10102: ("coin", 20000, 9, True, 20),
    10109: ("zeus", 120, 9, True, 15),
    10110: ("coin", 1500, 9, True, 7),
    10111: ("coin", 6000, 9, True, 12),
    10112: ("coin", 20000, 9, True, 20),
    10119: ("zeus", 120, 9, True, 15),
    10120: ("coin", 1500, 9, True, 7),
    10121: ("coin", 6000, 9, True, 12),
    10122: ("coin", 20000, 9, True, 20),
    10129: ("zeus", 120, 9, True, 15),
    10130: ("coin", 1200, 9, True, 7),
    10131: ("coin", 5000, 9, True, 12),
    10132: ("coin", 16000, 9, True, 20),
    15000: ("coin", 2000, 99, True, 0),  # keys of the doors, for whoever sold the one that he found
    200060: ("coin", 40, 9999, False, 0),  # pieces of stones and rubies
    399999: ("coin", 100, 9999, False, 0),
}
COLLECTIONS = range(14500, 14516)


def table(sizes):
    rows = PROPS | {id: ("coin", 3 * experience_of(id), 999, False, 0) for id in [*BASIC, *SPECIAL]}
    rows |= {id: ("coin", 50, 99, False, 0) for id in COLLECTIONS}
    return {
        "props_l": [
            {"id": id, "t_cur": currency, "v": price, "b_max": bag, "c_sell": on_sale, "openlv": level}
            for id, (currency, price, bag, on_sale, level) in rows.items()
        ],
    }
