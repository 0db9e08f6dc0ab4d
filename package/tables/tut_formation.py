"""The fight of the intro: the player's hero at his best against the witch.

The player places only the hero. The tutorial then has him tap the first spell, so that must be one that a tap casts.
"""
import equip
from warconfig import stand, wall

LEVEL = 29
SUIT = 3
HEROES = {
    "hero_soulblade": (530, [1500, 1501, 1502]),
    "hero_orcthunder": (540, [1600, 1601, 1602]),
    "hero_magister": (550, [1023, 1701, 1702]),
}
SKILL_LEVEL = 5
POTIONS = [2, 2]  # red and blue
# Ids of what a piece can do, and of its slot.
ABILITIES = {"hp": 1, "mp": 2, "ar": 3, "at": 4, "crt": 5, "cd": 17, "miss": 18}


def worn(hero):
    """The number of pieces, then for each its slot and its record as in a replay, which starts with its length."""
    first = equip.HEROES[hero][1] + SUIT * len(equip.SLOTS)
    row = [len(equip.SLOTS)]
    for place, slot in enumerate(equip.SLOTS):
        best = equip.abilities(slot, equip.LEVELS[SUIT])[-1]["abili"]
        record = [2, 3, 3, place + 1, 4, equip.LEVELS[SUIT], 5, first + place, 6, len(best)]
        for ability in best:
            record += [ABILITIES[ability["t"]], round(ability["v_max"] * 100)]
        row += [place + 1, len(record) + 1, *record]
    return row


def table(sizes):
    armies = []
    for name, (id, skills) in HEROES.items():
        spells = [number for skill in skills for number in (skill, SKILL_LEVEL)]
        hero = [*stand(id, LEVEL, 3, 2), -1, *spells, -1, *POTIONS, *worn(name), -1]
        armies.append((name + "#1", [hero, *(stand(30, LEVEL, 5, row) for row in range(6)), wall(LEVEL)]))
    armies.append(
        (
            "witch",
            [
                stand(280, LEVEL, 3, 2),
                *(stand(230, LEVEL, 0, row) for row in range(6)),
                *(stand(271, LEVEL, 1, row) for row in range(6)),
                wall(LEVEL),
            ],
        )
    )
    return {
        "groups": [{"name": "tut", "data": [{"name": name, "data": rows} for name, rows in armies]}],
    }
