"""The experience that each level of the player takes, counted from the start."""

LEVELS = 30


def table(sizes):
    total, rows = 0, []
    for level in range(LEVELS):
        total += 100 + 60 * level * level
        rows.append({"xp": total})
    return {"v": 1, "camplv_l": rows}
