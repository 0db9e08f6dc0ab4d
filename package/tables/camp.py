"""The experience that each level of the player takes, counted from the start."""
import itertools

LEVELS = 30


def experience(level):
    """What leads from the start of this level to the next."""
    return 100 + 60 * level * level


def table(sizes):
    return {
        "camplv_l": [{"xp": total} for total in itertools.accumulate(map(experience, range(LEVELS)))],
    }
