"""The laboratory: a class can be raised as far as the player himself has come."""
import arms
import warconfig


def table(sizes):
    levels = [{"v": level} for level in range(1, warconfig.LEVELS)]
    return {"v": 1, "lab_l": [[{"cls": unit, "l": levels} for unit in units] for units in arms.UNITS]}
