"""Everybody who fights, walks through the camp or stands on a map.

A figure is a row in FIGURES: how it is built, and the pictures of its parts. MOVES lets all of them walk, strike
and fall; a part that somebody lacks is left out. Heroes wear clothes: the bones of theirs are called "skin_...",
and each has one picture for every look that equipment can give them, see heroes.py.
"""
import heroes
from skeleton import Bone, Skeleton, timed

SHADOW = "sp_unit_shadow"
TILT = 26  # upright, a weapon would hide its owner's face
HEADROOM = 1.28  # the game puts a health bar at 0.8 of a skeleton's height: that must be above the head


def team(name):
    """Both colours of a part: the player's own side wears blue, the enemy red."""
    return (name + "blue", name + "red")


class Build:
    """Bones for pictures whose sizes the catalogue knows."""

    def __init__(self, sizes):
        self.sizes = sizes
        self.bones = []

    def size(self, picture):
        name = picture[0] if isinstance(picture, tuple) else picture
        if name not in self.sizes:
            raise ValueError(f"no picture is called {name}")
        return self.sizes[name]

    def add(self, name, pictures, x, y, parent, depth, hang=None, **more):
        """`hang` tells where the joint lies in the picture, from 0 below to 1 above; the middle without it."""
        pictures = pictures if isinstance(pictures, list) else [pictures]
        height = self.size(pictures[0])[1] * more.get("psize", 1)
        py = 0 if hang is None else (0.5 - hang) * height
        self.bones.append(Bone(name, pictures, x, y, parent, depth=depth, py=more.pop("py", 0) + py, **more))

    def joint(self, name, x, y, parent):
        self.bones.append(Bone(name, x=x, y=y, parent=parent))


def person(
    sizes,
    body,
    head,
    arms,
    legs,
    weapon=None,
    shield=None,
    extra=(),
    scale=1.0,
    legless=False,
    skin="",
    aim=None,
    tilt=TILT,
    grip=0.3,
    tucked=False,
):
    """Somebody on two legs. `extra` are more bones; `aim` is the angle at which a shooter holds his weapon,
    `tilt` that at which anybody else does; `grip` is where he holds it.

    With `tucked` he wears a coat from another atlas than his limbs, that of the shadow: body and sleeve are drawn
    next to a shadow, so that he costs no more draw calls."""
    b = Build(sizes)
    first = lambda pictures: pictures[0] if isinstance(pictures, list) else pictures
    leg, trunk, top = b.size(first(legs[0])), b.size(first(body)), b.size(first(head))
    hip = leg[1] * 0.78
    b.add("shadow", SHADOW, 0, 3, "root", 0, psize=max(0.4, trunk[0] / 80))
    b.joint("all", 0, 0, "root")
    far = trunk[0] * (0.46 if tucked else 0.28)
    b.add(skin + "arm_back", arms[1], far, hip + trunk[1] * 0.8, "all", 1, 0.85)
    if shield:
        b.add(
            skin + "shield",
            shield[0],
            0,
            -b.size(first(arms[1]))[1] * 0.6,
            skin + "arm_back",
            7,
            variants=shield[1],
        )
    if not legless:
        b.add(skin + "leg_back", legs[1], trunk[0] * 0.2, hip, "all", 2, 0.88)
        b.add(skin + "leg_front", legs[0], -trunk[0] * 0.12, hip, "all", 3, 0.88)
    b.add(skin + "body", body, 0, hip - 3, "all", 0.5 if tucked else 4, 0.04)
    b.add(skin + "head", head, -trunk[0] * 0.08, trunk[1] * 0.86, skin + "body", 6, 0.1)
    if weapon:
        hand = -b.size(first(arms[0]))[1] * 0.62
    b.joint("hold", -trunk[0] * 0.3, trunk[1] * 0.76, skin + "body")
    if weapon:
        b.add(skin + "weapon", weapon, -2, hand, "hold", 7.5, grip, turn=tilt if aim is None else aim)
    b.add(skin + "arm_front", arms[0], 0, 0, "hold", 8, 0.85)
    if tucked:
        sleeve = team("unit_viking_shoulder")
        wide = b.size(first(arms[0]))[0] / b.size(sleeve)[0]
        b.add("sleeve", sleeve, 0, 0, "arm_front", 9, 0.85, psize=wide)
    for name, pictures, parent, x, y, depth, variants in extra:
        b.add(name, pictures, x, y, parent, depth, variants=variants)
    b.joint("attachpoint", 0, trunk[1] * 0.5, skin + "body")
    height = hip + trunk[1] * 0.86 + top[1] * 0.9
    return _figure(b, trunk[0] * 1.5, height, scale, skin, MOVES if aim is None else MOVES | SHOTS)


def rider(sizes, mount, mount_head, hooves, body, head, arm, weapon, extra=(), scale=1.0):
    """Somebody on a four-legged animal."""
    b = Build(sizes)
    hoof, back = b.size(hooves[0]), b.size(mount)
    hip = hoof[1] * 0.8
    b.add("shadow", SHADOW, 0, 3, "root", 0, psize=back[0] / 112)
    b.joint("all", 0, 0, "root")
    for i, (name, x, depth) in enumerate(
        (("leg_back", -0.26, 1), ("leg_front", 0.22, 1), ("leg_back2", 0.34, 3), ("leg_front2", -0.36, 3))
    ):
        b.add(name, hooves[i % 2], back[0] * x, hip + 3, "all", depth, 0.88)
    b.add("mount", mount, 0, hip, "all", 2, 0.1)
    b.add("mount_head", mount_head, -back[0] * 0.46, back[1] * 0.6, "mount", 2.5, 0.35)
    b.add("body", body, back[0] * 0.08, back[1] * 0.66, "mount", 4, 0.04)
    b.add("head", head, -2, b.size(body)[1] * 0.86, "body", 6, 0.1)
    b.joint("hold", -b.size(body)[0] * 0.3, b.size(body)[1] * 0.76, "body")
    b.add("weapon", weapon, -2, -b.size(arm)[1] * 0.62, "hold", 7.5, 0.3, turn=TILT)
    b.add("arm_front", arm, 0, 0, "hold", 8, 0.85)
    for name, pictures, parent, x, y, depth, variants in extra:
        b.add(name, pictures, x, y, parent, depth, variants=variants)
    b.joint("attachpoint", 0, back[1] * 0.5, "mount")
    return _figure(b, back[0] * 1.1, hip + back[1] * 0.66 + b.size(body)[1] + b.size(head)[1] * 0.8, scale)


def thing(sizes, pieces, width, height, scale=1.0, body="body", moves=None, feet=(0, 0), hits=None):
    """Anything else: pieces are (name, pictures, parent, x, y, depth, variants); `feet` is where it stands, seen
    from its origin; `hits` as in _figure."""
    b = Build(sizes)
    b.add("shadow", SHADOW, feet[0], 3 + feet[1], "root", 0, psize=width / 132)
    b.joint("all", *feet, "root")
    for name, pictures, parent, x, y, depth, variants in pieces:
        b.add(name, pictures, x, y, parent, depth, variants=variants)
    b.joint("attachpoint", 0, height * 0.4, body)
    return _figure(b, width, height, scale, all_moves=moves, hits=hits)


def _hits(width, height, scale):
    """Where blows show their numbers: so far apart that several can be read at once."""
    rows, columns = max(4, int(height * scale / 30)), max(2, round(width * scale / 44))
    for row in range(rows):
        for column in range(columns):
            x, y = (column - (columns - 1) / 2) * 44, (row - (rows - 1) / 2) * 21
            yield "all", x / scale, height * 0.45 + y / scale


def _figure(b, width, height, scale, skin="", all_moves=None, hits=None):
    """`hits` are the points (parent, x, y) of a figure that is not struck all over."""
    hits = hits or list(_hits(width, height, scale))
    if skin:  # unseen until a battle shows it: both sides may have the same hero in the same clothes
        b.add("banner", team("unit_viking_boar_"), 20, 70, skin + "body", 0.5, variants=(1,))
    for i, (parent, x, y) in enumerate(hits):
        b.joint(f"hit{i}", x, y, parent)
    if scale != 1:
        next(bone for bone in b.bones if bone.name == "all").size = scale
        next(bone for bone in b.bones if bone.name == "shadow").psize *= scale
    names = {bone.name for bone in b.bones}
    moves = {}
    for key, table in (all_moves or MOVES).items():
        moves[key] = {
            skin + part if skin + part in names else part: timelines
            for part, timelines in table.items()
            if skin + part in names or part in names
        }
    return Skeleton(
        width * scale,
        height * scale * HEADROOM,
        b.bones,
        moves,
        OVERLAYS,
        [f"hit{i}" for i in range(len(hits))],
    )


# A limb swings forward with a negative angle, since everybody looks to the left.
def _step(seconds, far):
    return {
        "leg_front": timed(seconds, turn=[-far, far, -far]),
        "leg_back": timed(seconds, turn=[far, -far, far]),
        "leg_front2": timed(seconds, turn=[far, -far, far]),
        "leg_back2": timed(seconds, turn=[-far, far, -far]),
        "arm_back": timed(seconds, turn=[-far * 0.8, far * 0.8, -far * 0.8]),
        "hold": timed(seconds, turn=[far * 0.5, -far * 0.5, far * 0.5]),
        "all": timed(seconds, move=[(0, 0), (0, 3), (0, 0), (0, 3), (0, 0)]),
        "wheel": timed(seconds, turn=[0, 120, 240, 360]),
        "wheel_back": timed(seconds, turn=[0, 120, 240, 360]),
        "rotor": timed(seconds, size=[(1, 1), (0.1, 1), (1, 1), (0.1, 1), (1, 1)]),
        "head": timed(seconds, turn=[-2, 3, -2]),
        "tail": timed(seconds, turn=[-9, 9, -9]),
    }


def _strike(seconds, back, forth, lean):
    """Draws back, strikes at half the time, returns."""
    tip = 85 - TILT - forth  # the weapon comes down flat, whatever the arm does
    return {
        "hold": {
            "turn": [
                (0, 0),
                (seconds * 0.3, back),
                (seconds * 0.5, forth),
                (seconds * 0.65, forth),
                (seconds, 0),
            ]
        },
        "weapon": {
            "turn": [
                (0, 0),
                (seconds * 0.3, -35 - back),
                (seconds * 0.4, (tip - 35 - back) / 2),
                (seconds * 0.5, tip),
                (seconds * 0.65, tip),
                (seconds * 0.85, tip / 2),
                (seconds, 0),
            ]
        },
        "body": {"turn": [(0, 0), (seconds * 0.3, -lean * 0.6), (seconds * 0.5, lean), (seconds, 0)]},
        "all": {"move": [(0, 0, 0), (seconds * 0.3, 4, 0), (seconds * 0.5, -12, 0), (seconds, 0, 0)]},
        "mount_head": timed(seconds, turn=[0, -14, 10, 0]),
        "leg_front": timed(seconds, turn=[0, 6, -18, 0]),
        "rotor": _step(seconds, 0)["rotor"],
        "jaw": timed(seconds, turn=[0, 0, 24, 0]),
        "neck": timed(seconds, turn=[0, -14, 18, 0]),
    }


def _shoot(seconds):
    """Raises the weapon, which keeps pointing ahead, and is pushed back by the shot."""
    return {
        "hold": timed(seconds, turn=[0, -50, -84, -84, -70, 0]),
        "weapon": timed(seconds, turn=[0, 50, 84, 84, 84, 0]),
        "all": timed(seconds, move=[(0, 0), (0, 0), (0, 0), (7, 0), (3, 0), (0, 0)]),
        "head": timed(seconds, turn=[0, 5, 5, -8, 0]),
        "arm_back": timed(seconds, turn=[0, -60, -80, -60, 0]),
    }


def _fall(seconds, angle):
    return {
        "all": {
            "turn": [
                (0, 0),
                (seconds * 0.25, angle * 0.12),
                (seconds * 0.7, angle),
                (seconds * 0.8, angle * 0.94),
                (seconds, angle),
            ],
            "move": [(0, 0, 0), (seconds * 0.3, 0, 8), (seconds * 0.7, 0, 10), (seconds, 0, 10)],
        },
        "hold": timed(seconds, turn=[0, -70, -120]),
        "arm_back": timed(seconds, turn=[0, 60, 110]),
        "head": timed(seconds, turn=[0, -12, 14]),
        "leg_front": timed(seconds, turn=[0, -26, -12]),
        "rotor": timed(seconds, size=[(1, 1), (0.4, 1)]),
    }


def _collapse(seconds, angle):
    """What is too broad to fall over sinks onto its belly."""
    return {
        "all": {
            "turn": [(0, 0), (seconds * 0.3, -angle), (seconds, angle)],
            "size": [(0, 1, 1), (seconds * 0.3, 0.97, 1.06), (seconds * 0.8, 1.12, 0.5), (seconds, 1.1, 0.55)],
        },
        "neck": timed(seconds, turn=[0, -20, 62]),
        "neck2": timed(seconds, turn=[0, -10, 30]),
        "hold": timed(seconds, turn=[0, -30, 50]),
        "jaw": timed(seconds, turn=[0, 24, 24]),
    }


MOVES = {
    "stand": {
        "body": timed(1.2, move=[(0, 0), (0, -1.5), (0, 0)]),
        "head": timed(1.2, turn=[0, 3, 0]),
        "hold": timed(1.2, turn=[0, -7, 0]),
        "arm_back": timed(1.2, turn=[0, 6, 0]),
        "mount_head": timed(1.2, turn=[0, 5, 0]),
        "tail": timed(1.2, turn=[-6, 6, -6]),
        "rotor": _step(0.4, 0)["rotor"],
        "neck": timed(1.2, turn=[0, 4, 0]),
    },
    "walk": _step(0.8, 30),
    "attack_1": _strike(0.8, 62, -78, 12),
    "attack_2": _strike(0.7, -150, -52, 9),
    "attack_3": _strike(0.9, 110, -110, 16),
    "attack_up": _strike(0.8, 20, -130, 6),
    "attack_down": _strike(0.8, -60, -30, 16),
    "spell_1": {
        "hold": timed(1.2, turn=[0, -82, -165, -170, -82, 0]),
        "weapon": timed(1.2, turn=[0, 82, 165, 170, 82, 0]),
        "arm_back": timed(1.2, turn=[0, -150, -150, 0]),
        "all": timed(1.2, move=[(0, 0), (0, 9), (0, 9), (0, 0)]),
        "head": timed(1.2, turn=[0, -12, -12, 0]),
    },
    "spell_2": {
        "hold": timed(1.0, turn=[0, 60, -95, -95, 0]),
        "weapon": timed(1.0, turn=[0, -30, 95, 95, 0]),
        "body": timed(1.0, turn=[0, -8, 12, 12, 0]),
    },
    "play": {
        "hold": timed(0.9, turn=[-120, -165, -120]),
        "weapon": timed(0.9, turn=[120, 150, 120]),
        "arm_back": timed(0.9, turn=[-110, -150, -110]),
        "all": timed(0.9, move=[(0, 0), (0, 16), (0, 0)]),
        "head": timed(0.9, turn=[0, -8, 0]),
        "rotor": _step(0.9, 0)["rotor"],
    },
    "lighthurt": {
        "body": timed(0.3, turn=[0, -12, 0]),
        "head": timed(0.3, turn=[0, -16, 0]),
        "hold": timed(0.3, turn=[0, -26, 0]),
    },
    "heavyhurt": {
        "all": timed(0.6, turn=[0, -16, -10, 0], move=[(0, 0), (10, 0), (7, 0), (0, 0)]),
        "head": timed(0.6, turn=[0, -22, 0]),
        "hold": timed(0.6, turn=[0, -60, 0]),
        "arm_back": timed(0.6, turn=[0, 50, 0]),
    },
    "stun": {
        "all": timed(1.0, turn=[-4, 4, -4]),
        "head": timed(1.0, turn=[14, -14, 14]),
        "hold": timed(1.0, turn=[10, -6, 10]),
    },
    "droponfloor": {
        "all": {
            "move": [(0, 0, 70), (0.22, 0, 0), (0.34, 0, 5), (0.5, 0, 0)],
            "size": [(0, 1, 1), (0.22, 1, 1), (0.28, 1.12, 0.84), (0.5, 1, 1)],
        },
        "arm_back": timed(0.5, turn=[-120, 0]),
    },
    "death_1": _fall(1.0, -88),
    "death_2": _fall(1.0, 88),
    "pickedup": {
        "all": timed(0.8, turn=[-5, 5, -5]),
        "leg_front": timed(0.8, turn=[-16, 16, -16]),
        "leg_back": timed(0.8, turn=[16, -16, 16]),
        "arm_back": timed(0.8, turn=[-140, -120, -140]),
        "hold": timed(0.8, turn=[-130, -110, -130]),
    },
    "clickon": {
        "all": timed(0.5, move=[(0, 0), (0, 18), (0, 0)], size=[(1, 1), (0.94, 1.08), (1, 1)]),
        "head": timed(0.5, turn=[0, -10, 0]),
    },
    # A disguise: into a small, bent and harmless figure, and out of it again.
    "zp": {"all": timed(1.0, size=[(1, 1), (-0.95, 0.95), (0.85, 0.85), (-0.75, 0.75), (0.65, 0.65)])},
    "stand_1": {
        "all": timed(1.2, size=[(0.65, 0.65), (0.65, 0.63), (0.65, 0.65)]),
        "head": timed(1.2, turn=[14, 20, 14]),
        "body": timed(1.2, turn=[10, 12, 10]),
    },
    "zp_1": {"all": timed(1.0, size=[(0.65, 0.65), (-0.8, 0.8), (1, 1), (-1.25, 1.25), (1, 1)])},
    "cool": {
        "head": timed(1.8, turn=[0, 10, 10, -12, -12, 0]),
        "hold": timed(1.8, turn=[0, -40, -46, -40, 0]),
        "body": timed(1.8, turn=[0, 3, 0]),
    },
}
SHOTS = {"attack_1": _shoot(0.8), "attack_2": _shoot(0.7), "attack_3": _shoot(0.9)}
BROAD = {"death_1": _collapse(1.2, 5), "death_2": _collapse(1.2, -5)}
ROLLING = {"walk": {"body": timed(0.8, turn=[0, 120, 240, 360])}}
OVERLAYS = ("lighthurt",)
HERO_MOVES = {
    "firesmash": _strike(1.0, -170, -40, 22),
    "greathammer": _strike(1.1, 150, -60, 22),
    "shout_1": MOVES["spell_1"],
    "dash": {
        "all": timed(0.8, turn=[0, 20, 20, 0], move=[(0, 0), (-60, 4), (-80, 4), (0, 0)]),
        "hold": timed(0.8, turn=[0, -90, -90, 0]),
    },
    "sword_whirlwind_go": {
        "all": {"size": [(0, 1, 1), (0.15, -1, 1), (0.3, 1, 1), (0.45, -1, 1), (0.6, 1, 1)]},
        "hold": timed(0.6, turn=[0, -90, -90]),
    },
    "sword_whirlwind_wait": {
        "hold": timed(0.8, turn=[-90, -100, -90]),
        "arm_back": timed(0.8, turn=[-80, -90, -80]),
    },
    "sword_whirlwind_back": {"hold": timed(0.4, turn=[-90, 0]), "arm_back": timed(0.4, turn=[-80, 0])},
    "touched": MOVES["clickon"],
    "action": MOVES["attack_2"],
}


# Which bones an item of a slot dresses.
SLOTS = {
    "el_helmet": ["skin_head"],
    "el_weapon": ["skin_weapon", "skin_shield"],
    "el_cloth": ["skin_body", "skin_arm_front", "skin_arm_back"],
    "el_pants": ["skin_leg_front", "skin_leg_back"],
    "el_shoe": ["skin_boot_front", "skin_boot_back"],
    "el_decorate": ["skin_ring"],
}


def hero(sizes, name):
    """Some equipment fits every hero: the bones that it dresses have the same numbers in all of them."""
    b = Build(sizes)
    add = lambda bone, part, *place, **more: b.add(
        "skin_" + bone, heroes.looks(name, part), *place, psize=1 / heroes.DETAIL, **more
    )
    b.add("shadow", SHADOW, 0, 3, "root", 0, psize=0.45)
    b.joint("all", 0, 0, "root")
    add("arm_back", "arm", 10, 52, "all", 1, 0.8)
    for side, x, depth in ("back", 6, 2), ("front", -5, 3):
        add("leg_" + side, "leg", x, 28, "all", depth, 0.86)
        add("boot_" + side, "boot", -2.5, -20, "skin_leg_" + side, depth + 0.5, 0.5)
    add("body", "body", 0, 24, "all", 4, 0.04)
    add("head", "head", -2, 32, "skin_body", 6, 0.14)
    b.joint("hold", -11, 27, "skin_body")
    add("weapon", "weapon", -1, -18, "hold", 7.5, 0.16, turn=32)  # upright, it would hide his face
    add("arm_front", "arm", 0, 0, "hold", 8, 0.8)
    add("ring", "ring", 0, -16, "skin_arm_front", 8.5)
    b.joint("attachpoint", 0, 20, "skin_body")
    if heroes.looks(name, "shield"):
        add("shield", "shield", 2, -18, "skin_arm_back", 7)
    else:
        b.joint("skin_shield", 2, -18, "skin_arm_back")
    return _figure(b, 48, 88, 1.15, "skin_", MOVES | HERO_MOVES)


def piece(name, pictures, parent, x, y, depth, variants=()):
    return name, pictures, parent, x, y, depth, variants


FIGURES = {
    "war_unit_pikeman": lambda s: person(
        s,
        team("unit_pikeman_body"),
        "unit_pikeman_head",
        ("unit_pikeman_r_arm", "unit_pikeman_l_arm"),
        ("unit_pikeman_leg",) * 2,
        "unit_pikeman_spear",
        (team("unit_pikeman_l_scapula"), (1,)),
        [piece("badge", team("unit_sknight_hair"), "head", 10, 30, 5, (2,))],
    ),
    "war_unit_orge": lambda s: person(
        s,
        team("unit_orge_body"),
        "unit_orge_head",
        (team("unit_orge_r_arm"), "unit_orge_l_hand"),
        ("unit_orge_l_foot", "unit_orge_r_foot"),
        "unit_orge_weapon",
        (team("unit_pikeman_r_scapula"), (2,)),
        [piece("bag", "unit_goblin_barrel", "body", 16, 18, 3.5, (1,))],
    ),
    "war_unit_hackbuteer": lambda s: person(
        s,
        "unit_hackbuteer_body",
        team("unit_hackbuteer_head"),
        (team("unit_hackbuteer_r_arm"), "unit_hackbuteer_l_arm"),
        ("unit_hackbuteer_l_leg", "unit_hackbuteer_r_foot1"),
        "unit_hackbuteer_roer",
        extra=[
            piece("pack", "unit_copter_barrel", "body", 18, 16, 3.5, (1,)),
            piece("feather", team("unit_sknight_hair"), "head", 12, 32, 5, (2,)),
        ],
        aim=78,
    ),
    "war_unit_mage": lambda s: person(
        s,
        team("unit_pikeman_body"),
        ["unit_mage_head", "unit_mage_ef_1", "unit_mage_ef_2"],
        ("unit_mage_l_arm", "unit_mage_l_arm"),
        ("unit_mage_foot",) * 2,
        # In his own atlas: any other costs two draw calls for each mage.
        ["unit_mage_ef4", "unit_mage_ef2", "unit_mage_ef3"],
    ),
    "war_unit_goblin": lambda s: thing(
        s,
        [
            piece(
                "cart",
                ["unit_goblin_chariot_1", "unit_goblin_chariot_2", "unit_goblin_chariot_3"],
                "all",
                0,
                34,
                4,
            ),
            piece("shield", team("unit_pikeman_l_scapula"), "cart", 4, -4, 4.5),
            piece("wheel", "unit_goblin_felloe", "all", -18, 16, 5),
            piece("wheel_back", "unit_goblin_felloe", "all", 20, 16, 5),
            piece("body", team("unit_pikeman_body"), "cart", 6, 24, 3),
            piece("head", team("unit_goblin_head"), "body", -2, 28, 6),
            piece("load", "unit_goblin_barrel", "cart", 26, 22, 3.5, (1, 2)),
            piece("load2", "unit_barrel", "cart", 34, 34, 3.4, (2,)),
            piece("hold", "unit_goblin_r_arm", "body", -10, 4, 8),
        ],
        84,
        96,
        scale=0.85,
    ),
    "war_unit_knight": lambda s: rider(
        s,
        "unit_sknight_body",
        team("unit_sknight_head"),
        ("unit_sknight_flleg", "unit_sknight_frleg"),
        team("unit_pikeman_body"),
        "unit_pikeman_head",
        "unit_knight_l_rarm",
        ["unit_knight_sword", "unit_viking_crus", "unit_knight_sword"],
        [
            piece("cloth", team("unit_sknight_cloth"), "mount", 10, 18, 3.5),
            piece("plume", team("unit_sknight_hair"), "head", 6, 34, 5),
            piece("guard", team("unit_pikeman_l_scapula"), "body", -8, 14, 9, (2,)),
        ],
    ),
    "war_unit_copter": lambda s: thing(
        s,
        [
            piece("body", team("unit_copter_cabin"), "all", 10, 62, 4),
            piece("rotor", "unit_copter_wing", "body", -14, 42, 3.7),
            piece("head", team("unit_copter_orcish"), "body", -14, 22, 3.8),
            piece("hold", "unit_copter_shell", "body", -14, -34, 3.5),
            piece("bomb2", "unit_copter_shell", "body", -34, -28, 3.4, (1, 2)),
            piece("bomb3", "unit_copter_shell", "body", 6, -28, 3.4, (1, 2)),
            piece("flag", team("unit_copter_flag"), "body", 20, 24, 3, (2,)),
        ],
        96,
        122,
    ),
    "war_unit_ents": lambda s: person(
        s,
        "unit_ents_body",
        "unit_ents_head",
        ("unit_ents_r_arm", "unit_ents_l_arm"),
        ("unit_ents_l_leg", "unit_ents_r_leg"),
        extra=[
            piece("flower", team("unit_ents_flower"), "head", 2, 50, 7),
            piece("cloth", team("unit_sknight_cloth"), "body", 0, 8, 5),
            piece("stone", "unit_ents_stone", "hold", 0, -34, 7, (1, 2)),
            piece("stone2", "unit_rock", "body", 26, 44, 3, (2,)),
        ],
    ),
    "war_unit_viking": lambda s: rider(
        s,
        "unit_viking_boar_body",
        team("unit_viking_boar_head"),
        ("unit_viking_boar_hoof_1", "unit_viking_boar_hoof_2"),
        team("unit_pikeman_body"),
        "unit_viking_head",
        "unit_viking_r_arm",
        team("unit_viking_weapon"),
        [
            piece("mane", "unit_viking_boar_mane", "mount", -12, 36, 3.5),
            piece("axe", team("unit_viking_weapon"), "body", 20, 34, 3, (1,)),
            piece("banner", team("unit_viking_boar_"), "body", 12, 56, 3, (2,)),
        ],
        scale=0.8,
    ),
    "war_unit_medusa": lambda s: person(
        s,
        team("unit_orge_body"),
        "unit_medusa_head",
        ("unit_medusa_r_arm", "unit_medusa_l_arm"),
        ("unit_medusa_hand",) * 2,
        "unit_medusa_staff",
        legless=True,
        extra=[
            piece("tail", "unit_medusa_ophiurid1", "all", 2, 24, 3),
            piece("tail2", "unit_medusa_ophiurid2", "all", 10, 14, 2),
            piece("tail3", "unit_medusa_ophiurid3", "all", 24, 9, 1),
        ],
        scale=0.85,
        tucked=True,
    ),
    "war_unit_lycan": lambda s: person(
        s,
        team("unit_orge_body"),
        "unit_lycan_head",
        ("unit_lycan_r_arm", "unit_lycan_l_arm"),
        ("unit_lycan_l_leg1", "unit_lycan_l_leg2"),
        extra=[piece("tail", "unit_lycan_tail1", "all", 28, 32, 1)],
        scale=0.85,
        tucked=True,
    ),
    "war_unit_skullshoot": lambda s: person(
        s,
        team("unit_pikeman_body"),
        "unit_skullshoot_head",
        ("unit_skullshoot_r_arm", "unit_skullshoot_l_hand"),
        ("unit_skullshoot_l_leg", "unit_skullshoot_r_leg"),
        "unit_skullshoot_weapon",
        aim=20,
        grip=0.5,
        extra=[piece("quiver", "unit_skullshoot_arrow", "body", 16, 30, 3)],
        tucked=True,
    ),
    "war_unit_robber": lambda s: person(
        s,
        team("unit_pikeman_body"),
        "unit_robber_head",
        ("unit_robber_r_arm", "unit_robber_l_arm"),
        ("unit_robber_l_leg", "unit_robber_r_leg"),
        "unit_zombie_2_prick_weapon",
        extra=[piece("sack", "unit_goblin_barrel", "body", 20, 22, 0.4)],
        tucked=True,
    ),
    "war_unit_oric": lambda s: person(
        s,
        team("unit_orge_body"),
        ["unit_oric_1_naked_head", "unit_oric_3_fire_head", "unit_oric_2_ice_head"],
        (
            ["unit_oric_1_naked_r_arm", "unit_oric_3_fire_r_arm", "unit_oric_2_ice_r_arm"],
            ["unit_oric_1_naked_l_arm", "unit_oric_3_fire_l_arm", "unit_oric_2_ice_l_arm"],
        ),
        (
            ["unit_oric_1_naked_l_thigh", "unit_oric_3_fire_l_thigh", "unit_oric_2_ice_l_thigh"],
            ["unit_oric_1_naked_r_thigh", "unit_oric_3_fire_r_thigh", "unit_oric_2_ice_r_thigh"],
        ),
        scale=1.2,
        tucked=True,
    ),
    "war_unit_zombie": lambda s: person(
        s,
        team("unit_pikeman_body"),
        ["unit_zombie_1_naked_head", "unit_zombie_2_prick_head"],
        (
            ["unit_zombie_1_naked_r_arm", "unit_zombie_2_prick_r_arm"],
            ["unit_zombie_1_naked_l_uperarm", "unit_zombie_2_prick_l_uperarm"],
        ),
        (
            ["unit_zombie_1_naked_l_leg", "unit_zombie_2_prick_l_leg"],
            ["unit_zombie_1_naked_r_leg", "unit_zombie_2_prick_r_leg"],
        ),
        ["unit_zombie_1_naked_weapon", "unit_zombie_2_prick_weapon"],
        (["unit_zombie_1_naked_shield", "unit_zombie_2_prick_shield"], (1,)),
        tucked=True,
    ),
    "war_unit_witch": lambda s: person(
        s,
        "unit_witch_body",
        "unit_witch_head",
        ("unit_witch_r_arm", "unit_witch_l_arm"),
        ("unit_witch_l_leg", "unit_witch_r_leg"),
        "unit_medusa_staff",
        scale=1.35,
        extra=[
            piece("wing", "unit_witch_r_wing1", "body", 38, 44, 1),
            piece("hair", "unit_witch_hair1", "head", 22, 20, 5),
            piece("tail", "unit_witch_tail1", "body", 34, 6, 1),
        ],
    ),
    "war_unit_rams": lambda s: thing(
        s,
        [
            piece("tail", "unit_rams_neck5", "all", 92, 74, 1),
            piece("tail2", "unit_rams_neck3", "tail", 54, -24, 0.5),
            piece("leg_back", "unit_rams_body3", "all", 36, 50, 2),
            piece("hold", "unit_witch_beast_wing1", "all", 40, 160, 2.5),
            piece("body", "unit_rams_body1", "all", 0, 112, 3),
            piece("leg_front", "unit_rams_body4", "all", -52, 50, 4),
            piece("neck", "unit_rams_neck1", "body", -34, 40, 3.5),
            piece("neck2", "unit_rams_neck2", "neck", -4, 36, 3.6),
            piece("head", "unit_rams_head", "neck2", -10, 34, 6),
            piece("jaw", "unit_rams_beard1", "head", -20, -44, 5),
        ],
        290,
        290,
        scale=1.45,
        # The battle puts his origin a cell behind his middle, on which spells are aimed, and a cell below the
        # lowest row.
        feet=(-61, 56),
        moves=MOVES | BROAD,
        hits=[
            (part, x, y)
            for part in ("tail2", "tail", "leg_back", "body", "leg_front", "neck", "neck2", "head")
            for x in ((-32, 32) if part in ("body", "head") else (0,))
            for y in (-30, -15, 0, 15, 30)  # a whole army strikes him at once
        ],
    ),
    "war_unit_barrel": lambda s: thing(
        s, [piece("body", "unit_barrel", "all", 0, 27, 4)], 48, 56, moves=MOVES | ROLLING
    ),
    "war_unit_rock": lambda s: thing(
        s, [piece("body", "unit_rock", "all", 0, 24, 4)], 56, 52, moves=MOVES | ROLLING
    ),
    "war_hero_soulblade": lambda s: hero(s, "soul"),
    "war_hero_orcthunder": lambda s: hero(s, "thunder"),
    "war_hero_magister": lambda s: hero(s, "magi"),
    "war_hero_undead": lambda s: person(
        s,
        "unit_zombie_2_prick_body",
        "unit_skullshoot_head",
        ("unit_skullshoot_r_arm", "unit_skullshoot_l_hand"),
        ("unit_skullshoot_l_leg", "unit_skullshoot_r_leg"),
        "unit_zombie_2_prick_weapon",
        ("unit_zombie_2_prick_shield", ()),
        scale=1.2,
    ),
    "war_hero_orc": lambda s: person(
        s,
        team("unit_orge_body"),
        "unit_orge_head",
        (team("unit_orge_r_arm"), "unit_orge_l_hand"),
        ("unit_orge_l_foot", "unit_orge_r_foot"),
        team("unit_viking_weapon"),
        scale=1.2,
    ),
    "war_hero_elf": lambda s: person(
        s,
        "unit_robber_body",
        team("unit_hackbuteer_head"),
        ("unit_robber_r_arm", "unit_robber_l_arm"),
        ("unit_robber_l_leg", "unit_robber_r_leg"),
        "unit_skullshoot_weapon",
        aim=0,
        extra=[piece("quiver", "unit_skullshoot_arrow", "body", 14, 28, 3)],
        scale=1.15,
    ),
    # Nobody recruits these yet; they are dressed from what others wear.
    "war_unit_scorpion": lambda s: thing(
        s,
        [
            piece("tail", "unit_rams_neck5", "all", 40, 70, 1),
            piece("body", "unit_rams_body4", "all", 0, 50, 3),
            piece("hold", "unit_lycan_l_hand", "body", -50, 10, 5),
        ],
        150,
        120,
        0.7,
    ),
    "war_unit_golem": lambda s: person(
        s,
        "unit_rock",
        "unit_ents_stone",
        ("unit_oric_2_ice_r_arm", "unit_oric_2_ice_l_arm"),
        ("unit_oric_2_ice_l_thigh", "unit_oric_2_ice_r_thigh"),
        scale=1.2,
    ),
    "war_unit_chameleon": lambda s: rider(
        s,
        "unit_lycan_body",
        "unit_lycan_head",
        ("unit_lycan_l_leg2", "unit_lycan_l_leg3"),
        "unit_robber_body",
        "unit_goblin_headred",
        "unit_robber_r_arm",
        "unit_zombie_2_prick_weapon",
    ),
    "war_unit_farslime": lambda s: thing(
        s,
        [
            piece("body", "farslime_mud", "all", 0, 24, 4),
            piece("head", "sweetsheep_5_naked_eye", "body", -4, 8, 5),
        ],
        60,
        50,
        moves=MOVES | BROAD,
    ),
    "war_unit_nearslime": lambda s: thing(
        s,
        [
            piece("body", "sp_poisonbubble", "all", 0, 26, 4),
            piece("head", "sweetsheep_5_naked_eye1", "body", -4, 6, 5),
        ],
        60,
        54,
        moves=MOVES | BROAD,
    ),
    "war_unit_skullman": lambda s: person(
        s,
        "unit_zombie_2_prick_body",
        "unit_skullshoot_head",
        ("unit_skullshoot_r_arm", "unit_skullshoot_l_hand"),
        ("unit_skullshoot_l_leg2", "unit_skullshoot_r_leg2"),
        "unit_zombie_1_naked_weapon",
    ),
    "war_unit_shooter": lambda s: person(
        s,
        "unit_robber_body",
        "unit_pikeman_head",
        ("unit_robber_r_arm", "unit_robber_l_arm"),
        ("unit_robber_l_leg", "unit_robber_r_leg"),
        "unit_skullshoot_weapon",
        aim=0,
    ),
}
