"""The laboratory: once it is open, a class can be raised as far as the player himself has come."""
import arms
import warconfig

OPENS = 6  # as "lab_open_lv" in configs/global.json


def table(sizes):
    levels = [{"v": max(level, OPENS)} for level in range(1, warconfig.LEVELS)]
    return {"lab_l": [[{"cls": unit, "l": levels} for unit in units] for units in arms.UNITS]}
