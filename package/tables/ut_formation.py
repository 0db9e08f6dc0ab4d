"""The fights in which a task asks the player to try out a kind of unit.

The game takes the units of the task's class out of the armies: the player places as many himself, and the first
one's place is where the game points. Enemies are therefore of other classes.
"""
from warconfig import stand, wall

LEVEL = 3
# The task's class: how many, the column of the first, and whom they fight.
TASKS = {
    "orge_none": (10, 4, 0, 20),
    "pikeman_none": (20, 5, 0, 230),
    "hackbuteer_none": (30, 5, 4, 270),
    "mage_none": (40, 4, 4, 10),
    "goblin_none": (50, 4, 4, 270),
    "knight_none": (60, 3, 0, 30),
    "copter_none": (70, 2, 4, 20),
    "ents_none": (80, 2, 0, 20),
    "viking_none": (90, 4, 0, 30),
}
HEROES = {"hero_soulblade_none": 530, "hero_orcthunder_none": 540, "hero_magister_none": 550}
ROWS = {70: 2, 80: 2}  # how many rows a unit covers; one where nothing is said


def own(id, count, column):
    """The task's units one above the other, behind or before two rows of helpers."""
    helpers = 2 if column else 4
    high = ROWS.get(id, 1)
    return [
        *(stand(id, LEVEL, column, i * high) for i in range(count)),
        *(stand(230, LEVEL, helpers, row) for row in (1, 4)),
        wall(LEVEL),
    ]


def enemy(id):
    return [*(stand(id, LEVEL, 1, row) for row in range(5)), wall(0)]


def table(sizes):
    groups = [
        {
            "name": "ut",
            "data": [
                {"name": name, "data": own(id, count, column)}
                for name, (id, count, column, _) in TASKS.items()
            ],
        }
    ]
    for hero, hero_id in HEROES.items():
        armies = []
        for name, (id, count, column, foe) in TASKS.items():
            armies.append({"name": name, "data": [stand(hero_id, LEVEL, 3, 5), *own(id, count, column)]})
            armies.append({"name": name, "data": enemy(foe)})
        groups.append({"name": hero, "data": armies})
    return {"v": 1, "groups": groups}
