"""The materials of the smith, in the order of the shop."""
from equip import BASIC, PER_SUIT, SPECIAL

# The tutorial feeds a weapon of the second suit one of these, and then has it strengthened.
LESSON = {11012: 200}


def suit_of(material):
    return (material - SPECIAL[0]) // PER_SUIT


def experience_of(material):
    """What it adds to a piece that it is fed to. Three coins in the shop, whichever material it is."""
    return 20 if material in BASIC else LESSON.get(material, 50 * (suit_of(material) + 1))


def table(sizes):
    rarities = dict.fromkeys(BASIC, 0) | {id: min(3, 1 + suit_of(id) // 3) for id in SPECIAL}
    return {"mater_l": [{"id": id, "exp": experience_of(id), "v": v} for id, v in rarities.items()]}
