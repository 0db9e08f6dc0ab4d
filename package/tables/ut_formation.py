"""The fights in which a task asks the player to try out a kind of unit.

The game takes the units of the task's class out of the armies: the player places as many himself, and the first
one's place is where the game points. Enemies and helpers are therefore of other classes.

These are lessons. The units have the player's own levels, which may be 0, and win even then and without a hero: they
fill their column, so that nobody slips through to the wall.
"""
from warconfig import KINDS, stand, wall

ROWS = 6
FRONT, REAR = 0, 3
ROBBER, ZOMBIE, SHIELD_PIKEMAN = 230, 271, 21
# The task's class: its id and column, whom it fights and how many of them.
TASKS = {
    "orge_none": (10, FRONT, ROBBER, 3),
    "pikeman_none": (20, FRONT, ROBBER, 3),
    "hackbuteer_none": (30, REAR, ZOMBIE, 4),
    "mage_none": (40, REAR, SHIELD_PIKEMAN, 6),
    "goblin_none": (50, REAR, ZOMBIE, 6),
    "knight_none": (60, FRONT, 30, 6),
    "copter_none": (70, REAR, 20, 6),
    "ents_none": (80, FRONT, 20, 4),
    "viking_none": (90, FRONT, 30, 6),
}
HEROES = {"hero_soulblade_none": 530, "hero_orcthunder_none": 540, "hero_magister_none": 550}
HERO_COLUMN = 2
ENEMY_ROWS = [2, 4, 1, 3, 0, 5]  # in the order in which they are filled


def own(id, column):
    """A full column of the task's units; those who shoot stand behind a line of helpers."""
    high = next(kind[2] for kind in KINDS.values() if kind[0] == id // 10)
    helpers = [stand(20, 0, FRONT, row) for row in range(ROWS)] if column == REAR else []
    return [*(stand(id, 0, column, row) for row in range(0, ROWS, high)), *helpers, wall(0)]


def enemy(id, count):
    return [*(stand(id, 0, 1, row) for row in ENEMY_ROWS[:count]), [600, 500]]


def group(name, heroes):
    """For each class the player's army, then the enemy's."""
    armies = [
        {"name": task, "data": army}
        for task, (id, column, *foes) in TASKS.items()
        for army in (heroes + own(id, column), enemy(*foes))
    ]
    return {"name": name, "data": armies}


def table(sizes):
    heroes = [group(name, [stand(id, 0, HERO_COLUMN, 4)]) for name, id in HEROES.items()]
    return {"groups": [group("ut", []), *heroes]}
