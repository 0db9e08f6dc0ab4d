"""The materials of the smith, in the order of the shop."""
from equip import BASIC, PER_SUIT, SPECIAL

# The tutorial feeds a weapon of the second suit one of these, and then has it strengthened.
LESSON = {11012: 200}


def suit_of(material):
    return (material - SPECIAL[0]) // PER_SUIT


def table(sizes):
    rows = [{"id": id, "exp": 20, "v": 0} for id in BASIC]
    rows += [
        {"id": id, "exp": LESSON.get(id, 50 * (suit_of(id) + 1)), "v": min(3, 1 + suit_of(id) // 3)}
        for id in SPECIAL
    ]
    return {"mater_l": rows}
