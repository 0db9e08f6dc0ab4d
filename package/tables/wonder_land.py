"""The mystery land. The screens count a round for every two nodes: a fight, and the treasure after it."""
import routes

LANDSCAPES = ["common", "forest", "snowfield", "basement"]


def table(sizes):
    nodes = [
        {
            "id": id,
            "p_id": id - 1,
            "x": x,
            "y": y,
            "war_bg": LANDSCAPES[id * len(LANDSCAPES) // len(routes.MYSTERY)],
            "is_war": id % 2 == 0,
        }
        for id, (x, y) in enumerate(routes.MYSTERY)
    ]
    return {"openlv": 12, "failmax": 5, "failReset": 10, "l": nodes}
