"""The skeletons of buildings, map objects, effects, talking heads and screens.

A row of SCENERY is: width, height, pieces, animations. A piece is (bone, picture or list of pictures, x, y) and
whatever else a Bone takes; the screens ask for some bones by name and for some by their number, the first being 1.
"""
import dataclasses
import math
import re

from skeleton import Bone, Skeleton, timed


def piece(name, pictures=(), x=0, y=0, **more):
    return Bone(name, [pictures] if isinstance(pictures, str) else list(pictures), x, y, **more)


def fan(pattern, step=26, y=None, **more):
    """All pictures whose names fit, side by side; in a table of pieces it stands for as many bones."""
    return lambda sizes: [
        piece(
            name,
            name,
            (i - (len(found) - 1) / 2) * step,
            sizes[name][1] / 2 if y is None else y,
            depth=-(i % 2),
            **more,
        )
        for found in [sorted(name for name in sizes if re.fullmatch(pattern, name))]
        for i, name in enumerate(found)
    ]


# ---- Movements of a whole skeleton


def still(seconds=1.0):
    return lambda bones: {"root": timed(seconds, size=[(1, 1), (1, 1)])}


def bob(high=5, seconds=1.2):
    return lambda bones: {"root": timed(seconds, move=[(0, 0), (0, high), (0, 0)])}


def sway(angle=2.5, seconds=2.4):
    """Everything bends around its own foot."""
    return lambda bones: {
        bone.name: timed(seconds, turn=[-angle, angle * (1 - 0.3 * (i % 2)), -angle])
        for i, bone in enumerate(bones)
        if bone.pictures
    }


def pulse(factor=1.08, seconds=0.9):
    return lambda bones: {"root": timed(seconds, size=[(1, 1), (factor, factor), (1, 1)])}


def spin(seconds=2.0):
    return lambda bones: {"root": timed(seconds, turn=[0, 120, 240, 360])}


def shake(angle=6, seconds=0.5):
    return lambda bones: {"root": timed(seconds, turn=[0, angle, -angle, angle / 2, 0])}


def hop(high=16, seconds=0.5):
    return lambda bones: {
        "root": timed(seconds, move=[(0, 0), (0, high), (0, 0)], size=[(1, 1), (0.95, 1.08), (1, 1)])
    }


def _lights(bones, seconds, values):
    return {bone.name: timed(seconds, light=values) for bone in bones if bone.pictures}


def born(seconds=0.4):
    return lambda bones: {"root": timed(seconds, size=[(0.1, 0.1), (1.15, 1.15), (1, 1)])} | _lights(
        bones, seconds, [0, 1, 1]
    )


def gone(seconds=0.4):
    return lambda bones: {"root": timed(seconds, size=[(1, 1), (1.1, 1.1), (0.1, 0.1)])} | _lights(
        bones, seconds, [1, 1, 0]
    )


def blow(seconds=0.7, size=1.5, turn=0):
    """Grows and fades: explosions, flashes, waves."""
    return lambda bones: {
        "root": timed(seconds, size=[(0.3, 0.3), (1, 1), (size, size)], turn=[0, turn / 2, turn])
    } | _lights(bones, seconds, [1, 1, 0])


def fly(x, y, seconds=0.8):
    """Comes from there, then fades."""
    return lambda bones: {"root": timed(seconds, move=[(x, y), (0, 0), (0, 0)])} | _lights(
        bones, seconds, [1, 1, 0]
    )


def scatter(seconds=0.7, far=60):
    """The pieces fly apart and fall."""

    def move(bones):
        drawn = [bone for bone in bones if bone.pictures]
        table = {}
        for i, bone in enumerate(drawn):
            side = (i - (len(drawn) - 1) / 2) / max(1, len(drawn) - 1) * 2
            table[bone.name] = timed(
                seconds,
                move=[(0, 0), (side * far * 0.6, far * 0.7), (side * far, -far * 0.2)],
                turn=[0, 120, 240],
                light=[1, 1, 0],
            )
        return table

    return move


def only(animation, **bones):
    """The movement and, beside it, what single bones do."""
    return lambda all_bones: {**animation(all_bones), **bones}


def swap(name, count, seconds=0.8, movement=None):
    """Shows a bone's pictures one after the other."""
    keys = {name: {"show": [(seconds * i / count, i) for i in range(count)] + [(seconds, count - 1)]}}
    return lambda bones: {**(movement or still(seconds))(bones), **keys}


STAND = {"stand": still()}


def building(width, height, pieces, *names, motion=still(1.5)):
    return (
        width,
        height,
        pieces,
        {name: motion if i == 0 else hop(5, 0.8) for i, name in enumerate(names or ("animation",))},
    )


# ---- Talking heads: closed eyes and an open mouth lie over the head, seen only for a moment


def bust(body, head, eyes, mouth=None, back=None, scale=1.0, looks=()):
    """`looks` are the pictures of "skin_..." bones, which a hero's other faces lay over the first one."""
    pieces = [piece("back", back, 0, 70, depth=0, psize=2)] if back else []
    pieces += [piece("body", body, 0, 26, depth=1, psize=1.9 * scale)]
    pieces += [piece("head", head, 0, 52 * scale, depth=3, parent="body", psize=1.6 * scale)]
    pieces += [
        piece(
            "skin_" + name, pictures, depth=depth, parent=name, psize=(1.9 if name == "body" else 1.6) * scale
        )
        for name, pictures, depth in looks
    ]
    pieces += [piece("eyes", eyes, depth=5, parent="head", psize=1.6 * scale)]
    pieces += [piece("mouth", mouth or (), depth=5, parent="head", psize=1.6 * scale)]
    return talking(110 * scale, 130 * scale, pieces)


def landlady(x, y, scale):
    """At full length, her head at this place."""
    face = [("eyes", "landlady_3", 0, 0), ("mouth", "landlady_4", 0, 0)]
    earrings = [("landlady_12", "landlady_12", -62, -46), ("landlady_16", "landlady_16", 66, -46)]
    pieces = [
        piece("body", "landlady_1", x, y - 248 * scale, size=scale),
        piece("head", "landlady_2", 0, 248, depth=1, parent="body"),
        *(piece(*part, depth=2, parent="head") for part in face + earrings),
    ]
    return talking(240 * scale, 540 * scale, pieces)


def talking(width, height, pieces):
    shut = {"light": [(0, 0), (1.5, 0), (1.52, 1), (1.64, 1), (1.66, 0), (2.0, 0)]}
    quiet = {"light": [(0, 0), (2.0, 0)]}
    calm = {
        "head": timed(2.0, turn=[0, 2, 0]),
        "body": timed(2.0, size=[(1, 1), (1, 1.02), (1, 1)]),
        "eyes": quiet,
        "mouth": quiet,
    }
    blink = {**calm, "eyes": shut}
    talk = {**calm, "head": timed(2.0, turn=[0, 4, -3, 0]), "mouth": timed(2.0, light=[0, 1, 0, 1, 0, 1, 0])}
    names = {"animation": blink, "stand": blink, "stand_1": blink, "stand_2": calm, "stand_3": talk}
    names |= {"com_stand": calm, "com_talk1": talk, "com_talk2": talk, "def_stand": calm, "def_talk": talk}
    names |= {"def_blink": blink}
    return width, height, pieces, {name: lambda bones, table=table: table for name, table in names.items()}


def hero_bust(prefix, body, head, eyes, mouth=None, back=None):
    def make(sizes):
        def looks(*parts):
            """By look, each with the last of these parts that it has; those without any keep the first one."""
            found = {
                name.split("_")[1]: name
                for part in parts
                for name in sizes
                if re.fullmatch(rf"{prefix}_\d_[a-z]+_{part}", name)
            }
            return [found.get(str(i), found["1"]) for i in range(1, 7)]

        bodies, heads = looks(body), looks(eyes, head)
        first = [part and f"{prefix}_1_naked_{part}" for part in (eyes, mouth, back)]
        return bust(bodies[0], heads[0], *first, looks=[("body", bodies, 2), ("head", heads, 4)])

    return make


FIRE = [
    piece("flame", ["sp_torchfire1", "sp_torchfire2", "sp_torchfire3", "sp_torchfire4"], 0, 26),
    piece("spark", "sp_torchfiredots", 4, 50),
]
BURN = {"animation": swap("flame", 4, 0.5), "stand": swap("flame", 4, 0.5)}


def effect(*pictures, motion=None, size=60, **names):
    """Pictures on top of each other around the middle."""
    return (
        size,
        size,
        [piece(f"part{i}", picture, 0, 0, depth=i) for i, picture in enumerate(pictures)],
        names or {"animation": motion or blow()},
    )


def grown(factor, row):
    """The same, larger: for what the battle shrinks to a unit's size, or must stand out of a crowd."""
    width, height, pieces, animations = row
    pieces = [
        dataclasses.replace(bone, x=bone.x * factor, y=bone.y * factor, size=bone.size * factor)
        if bone.parent == "root"
        else bone
        for bone in pieces
    ]
    return width * factor, height * factor, pieces, animations


def mark(picture, height):
    """Over the object that the hero is about to go to."""
    return 44, 44, [piece("mark", picture, 0, height)], {"born": born(), "click": gone(), "animation": still()}


def arrows(picture, **names):
    return 40, 60, [piece("arrowup", picture, 0, 20)], names


def illustration(picture, size=1.0):
    return (
        420,
        240,
        [piece("picture", picture, 0, 120, psize=size)],
        {"animation": bob(3, 2.4), "stand": bob(3, 2.4)},
    )


def menu_picture(*pictures, turn=30):
    """What the depot shows of a spell."""
    return (
        200,
        120,
        [piece(f"part{i}", picture, i * 34 - 34, 40 + i * 6, depth=i) for i, picture in enumerate(pictures)],
        {"animation": blow(1.2, 1.3, turn)},
    )


def missile(picture):
    return effect(picture, motion=pulse(1.15, 0.3), size=40)


def ghost(picture):
    return (
        100,
        120,
        [piece("ring", "sp_tele_swavetele", 0, 10), piece("ghost", picture, 0, 60)],
        {
            "animation": only(
                still(1.4), ghost=timed(1.4, move=[(0, -40), (0, 0), (0, 6)], light=[0, 0.7, 0.7])
            )
        },
    )


def throw(start, end, lit, dark):
    """A lever; it stays as this leaves it."""
    return lambda bones: {
        "lever": timed(0.6, turn=[start, end]),
        lit: timed(0.6, light=[0, 1]),
        dark: timed(0.6, light=[1, 0]),
    }


def wing(side, x):
    """Of the door between two scenes, as high as an upright screen."""
    leaf = "ss_doorswitch_wood"
    return [
        piece(side, leaf, x, 0, psize=2.25),
        piece(f"{side}_above", leaf, 0, 742, parent=side, psize=2.25),
        piece(f"{side}_below", leaf, 0, -742, parent=side, psize=2.25),
    ]


def story_scenes():
    """Each scene shows one picture; its animation is named after its number."""
    pieces = [piece(f"picture{i}", f"story1_{i}", 0, 0, psize=1.9) for i in range(1, 8)]

    def scene(number):
        return lambda bones: {
            f"picture{i}": timed(
                2.6, light=[0, 1, 1, 1] if i == number else [0, 0], size=[(1, 1), (1.05, 1.05)]
            )
            for i in range(1, 8)
        }

    return 880, 460, pieces, {str(i): scene(i) for i in range(1, 8)} | {"animation": scene(7)}


def sheep():
    look = [
        "sweetsheep_0_dragon_",
        "sweetsheep_1_magi_",
        "sweetsheep_2_orc_",
        "sweetsheep_3_soul_",
        "sweetsheep_4_witch_",
        "sweetsheep_5_naked_",
    ]
    wool = lambda name, x, y, depth=1, size=0.6, parent="body": piece(
        name, "sweetsheep5", x, y, depth=depth, psize=size, parent=parent
    )
    # Body and plain head are not their namesakes, which lie in another atlas and would cost draw calls.
    heads = [name + "head" for name in look[:-1]] + ["sweetsheep_4_witch_head2"]
    pieces = [piece("body", "sweetsheep8", 10, 44, depth=2, psize=2.2)]
    pieces += [
        wool(name, x, y, 1)
        for name, x, y in (
            ("b_leg21", 22, -32),
            ("b_leg22", 34, -32),
            ("f_leg21", -18, -32),
            ("f_leg22", -6, -32),
            ("tail2", 48, 4),
        )
    ]
    pieces += [
        wool("body2", 18, 16, 2.5, 1),
        piece("wing", "unit_witch_beast_wing2", 26, 30, depth=3, parent="body"),
        piece("wing_1", "unit_witch_beast_wing3", 14, 34, depth=1, parent="body"),
        piece("head", heads, -34, 20, depth=4, parent="body", psize=0.8),
        piece("eye", [name + "eye" for name in look], -8, 0, depth=5, parent="head", psize=0.5),
        piece("eye_1", [name + "eye1" for name in look], 8, 0, depth=5, parent="head", psize=0.5),
        piece(
            "eye_2",
            [name + ("eye" if "magi" in name else "eye2") for name in look],
            0,
            12,
            depth=4.5,
            parent="head",
            psize=0.2,
        ),
        wool("head2", 14, 24, 3.9, 1, "head"),
        piece("plait", "sweetsheep_1_magi_plait", 26, -6, depth=3.9, parent="head"),
    ]
    return 110, 100, pieces, {"born": born(), "stand": bob(4, 0.8), "hurt": shake(), "animation": bob(4, 0.8)}


WALL = {"forest": "forest", "snowfield": "snow", "basement": "under", "common": "battle"}


def wall(order=("common", "forest", "snowfield", "basement")):
    """One row of the wall in all landscapes; the battle switches one of them on."""
    pieces = []
    for skin in order:
        stakes = [
            f"{WALL[skin]}_wall_{i}stake{'' if (skin, i) == ('common', 2) else 's'}" for i in range(1, 5)
        ]
        pieces += [
            piece("wall_" + skin, stakes, 0, 38, depth=1),
            piece(skin + "_grass", WALL[skin] + "_wargrass", 0, 8, depth=2),
        ]
    return (
        64,
        76,
        pieces,
        {
            "stand": still(),
            "behit": shake(5, 0.3),
            "born": only(still(0.4), root=timed(0.4, move=[(0, -60), (0, 6), (0, 0)])),
        },
    )


SCENERY = {
    # -- camp
    "camp_accelerate": building(50, 50, [piece("clock", "camp_accelerate", 0, 25)], motion=pulse()),
    "camp_airship": building(120, 80, [piece("ship", "camp_airship", 0, 40)], motion=bob(10, 4)),
    "camp_windmill": building(
        70,
        90,
        [
            piece("house", "blacksmith_house1", 0, 26, psize=0.5),
            piece("sails", "camp_windmill", 0, 54, depth=1),
        ],
        motion=lambda bones: {"sails": timed(4, turn=[0, 120, 240, 360])},
    ),
    "camp_barbecue": building(
        110,
        80,
        [piece("grill", "camp_barbecue1", 0, 34, psize=1.3), piece("spit", "camp_barbecue2", 0, 60, depth=2, psize=1.2)]
        + [piece("flame", ["sp_magicfire_flame2", "sp_magicfire_flame3"], 0, 32, depth=1)],
        motion=swap("flame", 2, 0.4),
    ),
    "camp_barrack1": building(
        200, 170, [piece("wall", "camp_barrack_buildings", 0, 85)], "stand", "animation"
    ),
    "camp_barrack2": (
        200,
        90,
        [
            piece("left", "camp_barrack_buildings1", -66, 34, psize=1.3),
            piece("right", "camp_barrack_buildings2", 66, 34, psize=1.3),
            piece("door", "camp_barrack_door", 0, 34, depth=1, psize=1.4),
        ],
        {
            "stand1": still(2),
            "stand2": sway(1, 2),
            "unitout": only(still(1.2), door=timed(1.2, move=[(0, 0), (0, 46), (0, 46), (0, 0)])),
            "recruiting1": shake(1, 1),
            "recruiting2": shake(1.5, 0.8),
            "animation": still(),
        },
    ),
    "camp_barrackwood": (
        50,
        70,
        [piece("dummy", "camp_barrack_wood", 0, 34, psize=1.2)],
        {"stand": still(), "hurt": shake(14, 0.6), "animation": still()},
    ),
    "camp_blacksmith": building(150, 140, [piece("house", "blacksmith_house", 0, 70)], "animation", "stand"),
    # The forge, the tower and the registrar are placed by their middle.
    "camp_forge": (
        160,
        150,
        [
            piece("house", "blacksmith_house", 0, -3),
            piece("arm", "blacksmith_arm", 56, -47, depth=2),
            piece("smoke", "camp_campsmoke", 30, 75, depth=1),
        ],
        {
            "stand1": only(still(1.4), arm=timed(1.4, turn=[0, 50, -40, 0]), smoke=timed(1.4, light=[0, 0])),
            "stand2": only(still(2), smoke=timed(2, move=[(0, 0), (10, 40)], light=[0, 1, 0])),
            "animation": still(),
        },
    ),
    "camp_chest": building(
        100,
        90,
        [
            piece("left", "chest_l_wing", -46, 50, depth=-1),
            piece("right", "chest_r_wing", 46, 50, depth=-1),
            piece("chest", "chest_box", 0, 44),
        ],
        motion=bob(),
    ),
    "camp_coinmine": (
        160,
        140,
        [
            piece("mine", "coin_mine", 0, 88, psize=1.3),
            piece("gold", ["coin_mine1", "coin_mine2", "coin_mine3"], 36, 24, depth=1),
        ],
        {
            "empty1": only(still(2), gold=timed(2, light=[0, 0])),
            "empty2": only(hop(3, 2), gold=timed(2, light=[0, 0])),
            "full1": only(still(2), gold=timed(2, size=[(1, 1), (1.15, 1.15), (1, 1)])),
            "full2": only(hop(3, 2), gold=timed(2, turn=[0, 10, 0])),
            "animation": still(),
        },
    ),
    "camp_fire": (60, 70, FIRE, BURN),
    "camp_torch": (40, 70, [piece("post", "map2_firestation1_1", 0, 24, depth=-1, psize=0.7)] + FIRE, BURN),
    "sp_catchfire": (80, 80, FIRE + [piece("smoke", "sp_blacksmoke", 4, 66, depth=-1)], BURN),
    "camp_flag": building(
        50,
        90,
        [piece("pole", "camp_flagbase", 0, 55), piece("flag", "camp_flag1", 0, 84, depth=-1)],
        motion=lambda bones: {"flag": timed(1.2, size=[(1, 1), (0.8, 1.06), (1, 1)])},
    ),
    "camp_gate": (
        180,
        200,
        [piece("gate", "camp_gate1", 0, 96), piece("wing", "camp_gate2", 0, 60, depth=1, psize=0.5)],
        {
            "stand": still(2),
            "animation": still(),
            "open": only(still(0.8), wing=timed(0.8, move=[(0, 0), (0, 60)])),
        },
    ),
    "camp_landlady": landlady(110, -160, 1),  # the screens place her by her upper left corner
    "unit_landlady": landlady(0, 80, 0.48),
    "unit_orcface": bust("orge_body", "orge_head", "orge_eyes"),
    "unit_pikemanface": bust("pikeman_body", "pikeman_head", "landlady_senses"),
    "ui_head_witch": bust("witch_bodyface", "witch_faceface", "witch_eyeface", "witch_mouthface"),
    "ui_head_hero_soulblade": hero_bust("soulface", "body", "head", "eye", "mouth", "background"),
    "ui_head_hero_orcthunder": hero_bust("thunderface", "body", "orcfacedie", "orceyes", "orcjaw"),
    "ui_head_hero_magister": hero_bust("magiface", "magibody", "magihead", "magieyes"),
    "camp_landlady_small": (
        70,
        110,
        [
            piece("leg1", "landlady_l_foot", -8, 14),
            piece("leg2", "landlady_r_foot", 8, 14),
            piece("body", "landlady_body_small", 0, 46, depth=1),
            piece("arm", "landlady_l_hand_small", -20, 48, depth=2),
            piece("head", "landlady_head_small1", 0, 90, depth=3),
        ],
        {
            "stand1": sway(1.5, 2),
            "stand2": only(still(1.6), arm=timed(1.6, turn=[0, -150, -130, -150, 0])),
            "animation": still(),
        },
    ),
    "camp_lottery": building(
        120,
        170,
        [
            piece("base", "camp_lottery_base", 0, 40),
            piece("wheel", "camp_lottery_turntable", 0, 100, depth=1, psize=0.7),
            piece("pointer", "camp_lottery_pointer", 0, 160, depth=2, psize=0.4),
            piece("ui_lottery_free", "ui_lottery_free", 46, 160, depth=3),
        ],
        motion=lambda bones: {"wheel": timed(6, turn=[0, 120, 240, 360])},
    ),
    "camp_mailbox": building(
        50,
        80,
        [piece("post", "camp_barrack_wood", 0, 24), piece("box", "camp_mail", 0, 56, depth=1)],
        "stand",
        "animation",
    ),
    "camp_tent": building(
        200,
        180,
        [piece("tent", "tent_tent1", 0, 86), piece("bell", "tent_clock", 70, 120, depth=1, psize=0.5)],
        "stand1",
        "stand2",
        "animation",
    ),
    "camp_tent_dragon": building(80, 70, [piece("head", "unit_rams_head", 0, 34, psize=0.5)], motion=sway()),
    "camp_tent_light": building(
        50,
        50,
        [piece("light", "sp_campshadow", 0, 6), piece("lamp", "map2_candlestick1_1", 0, 26)],
        motion=pulse(1.04),
    ),
    "camp_testtower": building(
        130,
        180,
        [
            piece("low", "camp_testtower1", 0, -34),
            piece("high", "camp_testtower2", 0, 40, depth=1, psize=0.75),
        ],
        "stand",
        "stand1",
        "stand2",
    ),
    "camp_union": (
        180,
        170,
        [piece("hall", "league1", 0, 80), piece("flag", "camp_flag2", 66, 150, depth=1)],
        {
            "stand": only(still(1.6), flag=timed(1.6, turn=[0, 6, 0])),
            "notice": hop(6, 0.8),
            "animation": still(),
        },
    ),
    "camp_unitlab": (
        160,
        160,
        [piece("lab", "unitlab_stone", 0, 74), piece("gem", "unitlab_gem", 0, 150, depth=1)],
        {
            "stand": only(still(2), gem=timed(2, move=[(0, 0), (0, 8), (0, 0)])),
            "working": only(
                still(0.8), gem=timed(0.8, turn=[0, 120, 240, 360], size=[(1, 1), (1.3, 1.3), (1, 1)])
            ),
            "animation": still(),
        },
    ),
    "camp_worldboss_npc": (
        110,
        150,
        [
            piece("foot", "worldboss_npc_foot", 0, -57),
            piece("arm2", "worldboss_npc_r_arm", 24, -15),
            piece("body", "worldboss_npc_body", 0, -17, depth=1),
            piece("head", "worldboss_npc_head", 0, 37, depth=3),
            piece("arm", "worldboss_npc_l_arm", -24, -15, depth=4),
        ],
        {
            "stand1": sway(1.2, 2),
            "stand2": only(still(1.4), arm=timed(1.4, turn=[0, -140, -120, -140, 0])),
            "stand3": hop(8, 0.7),
            "stand4": only(still(1.6), head=timed(1.6, turn=[0, 16, -16, 0])),
            "animation": still(),
        },
    ),
    "camp_worldboss_ready": building(
        60,
        60,
        [piece("sign", "template_ready", 0, 30), piece("swords", "crusade_boss_btn", 0, 30, depth=1)],
        "stand1",
        "stand2",
        "animation",
        motion=bob(),
    ),
    # -- PvE maps
    "map1_boat": building(100, 80, [fan(r"map1_boat_1_[15]", 60)], motion=bob(3, 3)),
    "map1_house1": building(130, 120, [piece("house", "map1_house_1", 0, 60)]),
    "map1_house4": building(130, 120, [piece("house", "map1_house_4", 0, 60)]),
    **{
        f"map1_pine{i}": building(90, 90, [fan(rf"map1_pine_{i}_[123]", 26, y=0)], motion=sway())
        for i in range(1, 11)
    },
    **{
        f"map2_candlestick{i}": building(60, 90, [piece("stick", name)], motion=pulse(1.03, 0.5))
        for i, name in enumerate(
            [
                "map2_candlestick1_1",
                "map2_candlestick1_2",
                "map2_candlestick2_1",
                "map2_firestation1_1",
                "map2_firestation2_1",
            ],
            1,
        )
    },
    **{
        f"map3_grass{i}": building(80, 50, [piece("grass", name)], motion=sway())
        for i, name in enumerate(["map3_grass1_1", "map3_grass1_2", "map3_grass2_1", "map3_grass2_2"], 1)
    },
    **{
        f"map3_tree{i}": building(120, 130, [fan(rf"map3_tree{i}_[1-4]", 34, y=0)], motion=sway(1.5))
        for i in (1, 2, 3, 4, 7)
    },
    "map_tree1": building(120, 130, [piece("tree", "map3_tree1_1", 0, 64)], motion=sway()),
    "map_tree3": building(120, 130, [piece("tree", "map3_tree3_1", 0, 64)], motion=sway()),
    "map_trees": building(160, 130, [fan(r"map3_tree2_\d", 44)], motion=sway()),
    "map_arrow": arrows(
        ["ui_maparrow2", "ui_maparrowred"],
        stand=bob(8, 0.8),
        born=born(),
        dispear=gone(),
        animation=bob(8, 0.8),
    ),
    "mystery_arrow": arrows(["mystery_arrow"], animation=bob(10, 0.8)),
    "map_ban": effect("bigmap_cancel2", motion=blow(0.6, 1.2), size=44),
    "map_blade": mark("bigmap_blade", 30),
    "map_interactive": mark("bigmap_symble_1", 62),
    "map_barrack": building(120, 110, [piece("house", "bigmap_troopsflag", 0, 4)]),
    "map_camp": building(
        130,
        120,
        [piece("house", "bigmap_campbase", 0, 4), piece("flag", "bigmap_flag", 11, 66, depth=-1)],
        motion=lambda bones: {"flag": timed(1.4, turn=[-4, 4, -4])},
    ),
    "map_creep": building(
        90,
        40,
        [piece("ring", "sp_halo2red", 0, 2)],
        motion=pulse(1.08, 1.4),
    ),
    "map_door": (
        130,
        130,
        [
            piece("left", "door_part1", -60, 50, px=30),
            piece("right", "door_part2", 60, 50, px=-30),
            piece("frame", "door_part3", 0, 65, depth=1),
        ],
        {
            "closed": still(0.2),
            "opening": lambda bones: {wing: timed(1, size=[(1, 1), (0.15, 1)]) for wing in ("left", "right")},
            "opened": lambda bones: {wing: timed(0.2, size=[(0.15, 1)] * 2) for wing in ("left", "right")},
        },
    ),
    "map_effect_teleport": building(
        90,
        110,
        [
            piece("ring", "sp_tele_swavetele", 0, 8),
            piece("light", "sp_tele_spheretele", 0, 40, depth=1, psize=1.6),
        ],
        motion=blow(1.0, 1.3),
    ),
    "map_endpoint": building(
        100,
        60,
        [piece("base", "endpoint_base", 0, 20, psize=1.4), piece("light", "endpoint_light1", 0, 50, depth=1)],
        motion=lambda bones: {"light": timed(1.2, size=[(1, 1), (1.3, 1.3), (1, 1)])},
    ),
    "map_mini": (
        720,
        500,
        [
            piece("paper", "minimap_bg", psize=2.8),
            piece("bone2", "worldmap_left", -340, 0, depth=1, psize=2),
            piece("bone3", "worldmap_left", 340, 0, depth=1, psize=2),
            piece("bone4", (), 328, 230),  # the close button
        ],
        {
            "on": lambda bones: {"root": timed(0.5, size=[(0.05, 1), (1, 1)])},
            "off": lambda bones: {"root": timed(0.4, size=[(1, 1), (0.05, 1)])},
            "animation": still(),
        },
    ),
    "map_mini_finger": (
        40,
        40,
        [piece("hand", "minimap_finger", -30, -12)],  # the mini-map sets it down beside what it means
        {
            "action": only(still(0.7), hand=timed(0.7, move=[(14, -14), (0, 0), (14, -14)])),
            "animation": still(),
        },
    ),
    "map_organ": (
        80,
        80,
        [
            piece("base", "organ_base", 0, -12, depth=2),
            piece("lever", "organ_switcher", 0, -14, py=24, depth=1),
            piece("red", "organ_red_light", 0, -18, depth=3),
            piece("green", "organ_green_light", 0, -18, depth=3),
        ],
        {
            "flash_red": lambda bones: {
                "red": timed(0.8, light=[1, 0.3, 1]),
                "green": timed(0.8, light=[0, 0]),
                "lever": timed(0.8, turn=[24, 24]),
            },
            "flash_green": lambda bones: {
                "green": timed(0.8, light=[1, 0.3, 1]),
                "red": timed(0.8, light=[0, 0]),
                "lever": timed(0.8, turn=[-24, -24]),
            },
            "switch_left": throw(-24, 24, "red", "green"),
            "switch_right": throw(24, -24, "green", "red"),
        },
    ),
    "map_path_flag": (
        40,
        60,
        [
            piece("spot", "bigmap_itemshadow", psize=0.6),
            piece("flag", ["path_flagfight", "path_flagwalk", "path_flaggo"], px=9, py=16, depth=1),
        ],
        {"born": born(0.3), "stand": sway(3, 1), "animation": still()},
    ),
    "map_path_point": (
        24,
        24,
        [piece("path_point", ["path_cross", "path_point"])],
        {"animation": born(0.3)},
    ),
    "map_pickup": building(
        50,
        50,
        [
            # Around the middle of its place, where a tap finds it
            piece("shadow", "bigmap_itemshadow", 0, -20, depth=-1),
            piece(
                "item",
                ["bigmap_coinbag", "bigmap_diamonbag", "bigmap_movepoint", "sp_hero_hp", "sp_hero_mp"]
                + [f"ui_item_{i}" for i in range(14500, 14516)]
                + ["bigmap_key"],
                0,
                -2,
                psize=0.7,
            ),
        ],
        "animation",
        "stand",
        motion=bob(4, 1),
    ),
    "map_pumpkinshop": building(
        140, 130, [piece("shop", "map_walkpanel_beer", 0, 30)], "stand", "animation", motion=pulse(1.02, 1.6)
    ),
    "map_roadblock": (
        110,
        80,
        [
            piece("base", "roadblock_chassis", 0, -22),
            piece("bars", (), 0, -22),
            piece("bar1", "roadblock_obstacle1", -27, 28, parent="bars", depth=1),
            piece("bar2", "roadblock_obstacle2", 27, 28, parent="bars", depth=1),
        ],
        {
            "roadblock_up": only(still(0.6), bars=timed(0.6, size=[(1, 0.01), (1, 1)])),
            "roadblock_down": only(still(0.6), bars=timed(0.6, size=[(1, 1), (1, 0.01)])),
        },
    ),
    "map_screenswitch": (
        200,
        200,
        [
            piece("flash", "sp_tele_sprite", psize=2.7),
            piece("twist", "sp_tele_squaretele", psize=2.7, depth=1),
        ],
        {
            "animation": lambda bones: {
                "root": timed(0.8, size=[(0.1, 0.1), (2, 2), (9, 9)], turn=[0, 120, 240])
            }
        },
    ),
    "map_teleporter": building(
        90, 60, [piece("gate", "map_teleporter", 0, 30, psize=1.6)], motion=pulse(1.05)
    ),
    "map_unithalo": (
        80,
        30,
        [
            piece("bone1", ["sp_halo", "sp_halored"], 0, 4),
            piece("bone2", ["sp_halo2", "sp_halo2red"], 0, 4, depth=1, psize=0.7),
        ],
        {"stand": pulse(1.1, 1.2), "otherplayer": pulse(1.2, 0.7), "animation": pulse(1.1, 1.2)},
    ),
    "map_zeus": building(50, 50, [piece("gem", "bigmap_diamonbag", 0, 26)], motion=bob()),
    # -- battle: walls, effects on units, effects on the field
    "war_unit_wall": wall(),
    "war_unit_wall_snow": wall(("snowfield",)),
    "war_unit_wall_under": wall(("basement",)),
    "war_totem": (
        60,
        110,
        [
            piece("shade", "sp_unit_shadow", 0, 4, depth=-1, psize=0.5),
            piece("wall", [f"ui_item_{id}" for id in (10100, 10120, 10110, 10130)], 0, 46, psize=1.4),
            piece("sign", (), 0, 80),
        ],
        STAND,
    ),
    "war_unit_totem": (
        60,
        110,
        [
            piece("shade", "sp_unit_shadow", 0, 4, depth=-1, psize=0.5),
            piece("wall", "ui_item_10100", 0, 46, psize=1.4),
        ],
        {"stand": still(), "death_1": gone(), "animation": still()},
    ),
    "war_effect_manga": (
        90,
        70,
        [piece("word", [f"battle_manga_{i}1" for i in range(1, 5)], 0, 0)],
        {"animation": blow(0.8, 1.1)},
    ),
    "war_effect_wall": (
        80,
        80,
        [
            piece(f"chip{i}", [f"barrel_wallpiece{n}" for n in range(1, 6)], 0, 0, psize=0.4)
            for i in range(1, 4)
        ],
        {f"fly_{i}": scatter(0.5 + 0.1 * i, 40 + 16 * i) for i in range(1, 4)},
    ),
    "war_effect_herothink": (
        90,
        80,
        [
            piece("cloud", "sp_herothinkboard", 0, 44, psize=1.5),
            piece("picture", ["sp_hero_hp", "sp_hero_mp", "ui_skill"], 0, 51, depth=2, psize=0.85),
        ],
        {"born": born(), "gone": gone(), "animation": still()},
    ),
    "war_effect_airstrikes_explode": effect("sp_explorball", "sp_ex1", motion=blow(0.7, 1.6)),
    "war_effect_airstrikes_missilefly": missile("airstrikes_missile"),
    "war_effect_copter_missilefly": missile("unit_copter_shell"),
    "war_effect_buff": effect("sp_defenseup", "sp_denfenseupshield", motion=blow(0.9, 1.2)),
    "war_effect_buff_fire": grown(
        2.6, (60, 60, [dataclasses.replace(FIRE[0], y=10)], {"animation": swap("flame", 4, 0.5)})
    ),
    "war_effect_buff_poison": (
        60,
        60,
        [
            piece("skull", "sp_poison", 0, 66, depth=1, psize=0.7),
            piece("drop1", "sp_poisonbubble", -26, 22, psize=0.3),
            piece("drop2", "sp_poisonbubble", 26, 40, psize=0.4),
        ],
        {"animation": bob(10, 0.7)},
    ),
    "war_effect_critical": effect("sp_criticaleffect", "sp_criticaleffect2", motion=blow(0.5, 1.3, 40)),
    "war_effect_cure": (
        60,
        80,
        [piece("ring", "sp_cure_vertical", 0, 20), piece("heart", "sp_hero_hp", 0, 20, depth=1, psize=0.6)],
        {
            "stand": only(still(0.8), heart=timed(0.8, move=[(0, -20), (0, 40)], light=[1, 0])),
            "animation": still(),
        },
    ),
    "war_effect_naturalcure": effect("sp_heal_circle", "battle_hpleaf", motion=blow(1, 1.2)),
    "war_effect_dropSmoke": effect("sp_unit_gunsmoke", motion=blow(0.5, 1.6)),
    "war_effect_explore1": effect("sp_ex31", "sp_ex2", motion=blow(0.7, 1.7)),
    "war_effect_explore2": effect("sp_ex33", "sp_exline1", motion=blow(0.7, 1.7, 30)),
    "war_effect_finger": (40, 50, [piece("hand", "sp_finger", 12, 4)], {"animation": bob(9, 0.6)}),
    "war_effect_framecut": effect("sp_flamecut_around5_1", "sp_sword_spell_2", motion=blow(0.5, 1.4)),
    "war_effect_frozen": (
        80,
        90,
        [piece("ice", "sp_icefrozen", 0, 90, psize=4.2)],
        {
            "born": born(0.3),
            "click_1": shake(),
            "click_2": shake(-6),
            "gone": scatter(0.4, 30),
            "animation": still(),
        },
    ),
    "war_effect_iceClick": (
        60,
        60,
        [piece(f"ice{i}", f"sp_icefrozenssmallpiece{i}", 0, 30) for i in range(1, 5)],
        {"click_1": scatter(0.4, 40), "click_2": scatter(0.5, 56), "animation": scatter()},
    ),
    "war_effect_goblin_hit1": effect("sp_ex34", "sp_exsmoke", motion=blow()),
    "war_effect_goblin_hit2": effect("sp_ex32", "sp_exsmoke", motion=blow(turn=40)),
    "war_effect_magicfire_explode": effect("sp_magicfire_explode", "sp_magicfire_explode1", motion=blow()),
    "war_effect_magicfire_flight": missile("sp_magicfire_flight"),
    "war_effect_magi_iceexplode": effect("sp_magi_if1", "sp_magi_ie2", motion=blow()),
    "war_effect_magi_icefly": missile("sp_magi_if2"),
    "war_effect_pig": (
        90,
        70,
        [
            piece("tail", "unit_viking_boar_tail", 34, 34, depth=-1),
            piece("body", "unit_viking_boar_body", 0, 26, depth=1),
            piece("head", "unit_viking_boar_headred", -32, 36, depth=2),
            piece("bone4", "sp_pigcolor1", -30, 58, depth=3, psize=0.6),
            piece("bone3", (), -30, 62, depth=4),  # a chief's hair: the game asks for it by name
        ],
        {"born": born(), "stand": bob(4, 0.7), "hurt": shake(), "animation": bob(4, 0.7)},
    ),
    "war_effect_pigSmoke": effect("sp_sheepsmoke1", "sp_sheepsmoke2", motion=blow(0.8, 1.6), size=80),
    "war_effect_sweetsheep": grown(2.4, sheep()),
    "war_effect_sweetsheepsmoke": grown(
        4, effect("sp_sheepsmoke1", "sp_sheepsmoke2", "sp_sheep_lights", motion=blow(0.8, 1.6), size=80)
    ),
    "war_effect_rams_clawattack": (
        300,
        300,
        [piece("claw", "sp_rams_claw", 0, 120, psize=1.6)],
        {
            "animation": only(
                still(0.75),
                claw=timed(0.75, move=[(200, 300), (0, 0), (-60, -60), (-60, -60)], light=[0, 1, 1, 0]),
            )
        },
    ),
    "war_effect_rbball": (
        61,
        61,
        [piece("shadow", "sp_unit_shadow", 0, 2, depth=-1, psize=0.3)]
        + [
            piece(
                f"part{i}",
                [red, blue],
                0 if i == 2 else round(32 * math.cos(i * math.pi / 5)),  # the small ones circle the bottle
                30 if i == 2 else round(30 + 32 * math.sin(i * math.pi / 5)),
                depth=i,
                psize=0.9 if i == 2 else 0.2,
            )
            for i, (red, blue) in enumerate(
                [("battle_hpball", "battle_mpball")] + [("battle_hpstar", "battle_mpstar")] * 10, 2
            )
        ],
        {"born": born(), "stand": bob(6, 0.9), "click": blow(0.4, 1.5), "gone": gone()},
    ),
    "war_effect_rbget": (
        70,
        70,
        [
            piece("ring", "sp_spell_sphere", 0, 0),
            piece("light", "sp_spell_flash", 0, 0, depth=1),
            piece("mark", ["battle_hpsprite", "battle_mpsprite"], 0, 0, depth=2),
            piece("drop", ["battle_hpball", "battle_mpball"], 0, 0, depth=3),
        ],
        {"animation": blow(0.6, 1.4)},
    ),
    "war_effect_skyrock": (
        140,
        300,
        [
            piece(
                "rock",
                ["sp_sr_1_yellow_rock", "sp_sr_2_purple_rock", "sp_sr_3_green_rock"],
                0,
                30,
                depth=2,
                psize=2.4,
            ),
            piece(
                "tail",
                ["sp_sr_1_yellow_fire1", "sp_sr_2_purple_fire1", "sp_sr_3_green_fire1"],
                22,
                84,
                depth=1,
                psize=2.4,
            ),
            piece(
                "hit",
                ["sp_sr_1_yellow_explor1", "sp_sr_2_purple_explor1", "sp_sr_3_green_explor1"],
                0,
                20,
                depth=3,
                psize=1.6,
            ),
        ],
        {
            "animation": lambda bones: {
                "rock": {
                    "move": [(0, 300, 500), (2.0, 0, 0), (2.5, 0, 0)],
                    "light": [(0, 1), (2.0, 1), (2.4, 0)],
                },
                "tail": {"move": [(0, 300, 500), (2.0, 0, 0)], "light": [(0, 1), (2.0, 1), (2.1, 0)]},
                "hit": {
                    "light": [(0, 0), (1.99, 0), (2.02, 1), (2.6, 0)],
                    "size": [(0, 0.2, 0.2), (2.0, 0.3, 0.3), (2.2, 2.2, 2.2), (2.6, 2.8, 2.8)],
                },
            }
        },
    ),
    "war_effect_snow": (
        960,
        640,
        [
            # The other flakes lie in the units' atlas, and would cost draw calls.
            piece(f"flake{i}", "sp_snow3", -440 + i * 80, 600 - (i * 97) % 200, psize=1.2)
            for i in range(12)
        ],
        {
            "animation": lambda bones: {
                bone.name: timed(2.2, move=[(0, 0), (30, -300), (-10, -560)], light=[0, 1, 0])
                for bone in bones
                if bone.pictures
            }
        },
    ),
    "war_effect_spell": effect("sp_speelcircle", "sp_speelcirclepiece1", motion=blow(0.9, 1.2, 90), size=90),
    "war_effect_spelllight": effect("sp_speelcirclewave", "sp_spell_flash", motion=blow(0.7, 1.4), size=90),
    "war_effect_stingStab": effect("sp_unit_slash_thorn", motion=fly(40, 0, 0.4)),
    "war_effect_stun": (
        60,
        24,
        [piece(f"star{i}", "sp_stun1", (i - 1) * 22, 20, psize=0.55) for i in range(3)],
        {
            "animation": lambda bones: {
                f"star{i}": timed(0.9, move=[(0, 0), (0, 8 if i % 2 else -8), (0, 0)], turn=[0, 180, 360])
                for i in range(3)
            }
        },
    ),
    "war_effect_sword_rain": effect("sp_srain_11", "sp_sw_6", motion=fly(0, 200)),
    "war_effect_sword_rise": (
        100,
        120,
        [piece(f"sword{i}", "unit_soul_3_knight_sword", (i - 1) * 50, 50, psize=0.9) for i in range(3)]
        + [piece("ring", "sp_tele_swavetele", 0, 4, depth=-1, psize=1.6)],
        {
            "animation": lambda bones: {
                f"sword{i}": timed(1.2, move=[(0, -60), (0, 16), (0, 8), (0, -60)], light=[0, 1, 1, 0])
                for i in range(3)
            }
        },
    ),
    "war_effect_sword_whirlwind": grown(1.8, effect("soul_spell_1", "sp_sw_9", motion=spin(0.4), size=80)),
    "war_effect_thunder": (
        60,
        240,
        [piece("bolt", "sp_thunder1", 0, 110)],
        {"animation": lambda bones: {"bolt": timed(0.6, light=[1, 0.2, 1, 0.3, 0])}},
    ),
    "war_effect_thunderlightning": (
        60,
        60,
        [
            piece(
                "bolt",
                ["sp_thunderlightning1", "sp_thunderlightning2", "sp_thunderlightning3"],
                0,
                30,
                psize=1.1,
            )
        ],
        {"animation": swap("bolt", 3, 0.3)},
    ),
    "war_effect_warroar": effect("sp_thunder_sr_roar", "sp_thunder_sr_shock", motion=blow(0.8, 2), size=90),
    "war_crazytom": effect("head_hero_orcthunder_1", motion=shake(), size=72),
    "war_losetom": effect("head_hero_orcthunder_2", motion=sway(), size=72),
    "ui_war_crazytom": effect("head_hero_orcthunder_3", motion=shake(), size=72),
    "ui_war_losetom": effect("head_hero_orcthunder_4", motion=sway(), size=72),
    "war_pk_score": effect("ui_pvp_win", "vs", motion=pulse(), size=80),
    "ui_war_round": effect("battle_round", "battle_round1", motion=blow(1, 1.2), size=120),
    # -- screens
    "transition_door": (
        960,
        640,
        [
            piece("gp", (), -240, -180),
            *wing("left", -540),
            *wing("right", 540),
        ],
        {
            "comein": lambda bones: {
                "left": timed(0.5, move=[(-1000, 0), (0, 0)]),
                "right": timed(0.5, move=[(1000, 0), (0, 0)]),
            },
            "getout": lambda bones: {
                "left": timed(0.5, move=[(0, 0), (-1000, 0)]),
                "right": timed(0.5, move=[(0, 0), (1000, 0)]),
            },
        },
    ),
    "transition_airship": (
        320,
        240,
        [
            piece("gp", (), -77, -130),
            piece("ship", "airship_body1", 0, 30, psize=2.6),
            piece("cabin", "airship_1", 0, -70, depth=-1, psize=1.6),
            piece("rotor", "airship_2", 142, 57, depth=1),
            piece("airship_52", "airship_52", 0, -120, depth=2),
        ],
        {
            "animation": lambda bones: {
                "root": timed(2, move=[(0, 0), (0, 14), (0, 0)]),
                "rotor": timed(2, turn=[0, 120, 240, 360, 480, 600, 720]),
            }
        },
    ),
    "transition_airship_cloud": (
        960,
        640,
        [
            piece("cloud1", "ss_camp_upcloud2", -260, 40, psize=2),
            piece("cloud2", "ss_camp_upcloud3", 280, -60, psize=2),
        ],
        {
            "animation": lambda bones: {
                "cloud1": timed(4, move=[(0, 0), (40, 0), (0, 0)]),
                "cloud2": timed(4, move=[(0, 0), (-40, 0), (0, 0)]),
            }
        },
    ),
    "transistion_clouds": (
        960,
        640,
        [
            piece("cloud1", "ss_camp_upcloud2", -260, 0, psize=3),
            piece("cloud2", "ss_camp_upcloud3", 280, 0, psize=3),
        ],
        {
            "animation": lambda bones: {
                "cloud1": timed(1, move=[(-600, 0), (0, 0)]),
                "cloud2": timed(1, move=[(600, 0), (0, 0)]),
            }
        },
    ),
    "transition_common": (
        300,
        300,
        [
            piece("ring", "sp_tele_squaretele", psize=2.7),
            piece("blade", "unit_soul_3_knight_sword", psize=0.9, pturn=-45, depth=1),
        ],
        {
            "born": lambda bones: {
                "root": timed(0.8, size=[(0.1, 0.1), (1.2, 1.2), (1, 1)]),
                "ring": timed(0.8, turn=[0, 120, 240]),
            }
        },
    ),
    "transition_battle_round": (
        400,
        160,
        [
            piece("bar", "ui_alterlayout_title", psize=1.4),
            piece("word", "battle_round", -50, 0, depth=1),
            piece(
                "number",
                ["battle_round1", "battle_round2", "battle_round3", "battle_round11"],
                70,
                0,
                depth=2,
            ),
        ],
        {"animation": lambda bones: {"root": timed(1.6, move=[(900, 0), (0, 0), (0, 0), (-900, 0)])}},
    ),
    "story_before_war": story_scenes(),
    "story_after_war": story_scenes(),
    "login_logo": (
        420,
        240,
        [
            piece("sign", "login_logo", 0, 170),
            piece("landing4", "landing4", 0, -38, depth=1),
            piece("landing5", "landing5", 0, -38, depth=0, psize=1.5),
        ],
        {
            "init": only(born(0.8), landing4=timed(0.8, size=[(0.2, 0.2), (1, 1)])),
            "stand": only(still(2), landing4=timed(2, size=[(1, 1), (1.04, 1.04), (1, 1)])),
            "big": only(still(0.4), landing4=timed(0.4, size=[(1.15, 1.15), (1.18, 1.18), (1.15, 1.15)])),
        },
    ),
    "login_retry": (
        200,
        100,
        [piece("back", "retry_back", 0, 50), piece("retry_cn", ["retry_cn", "retry_en"], 0, 50, depth=1)],
        {"stand": pulse(1.03, 1.4), "animation": still()},
    ),
    "login_bird": (
        60,
        50,
        [piece("bird", [f"landing_bird{i}" for i in range(1, 5)], 0, 24, psize=0.4)],
        {"animation": swap("bird", 4, 0.8, hop(8, 0.8)), "stand": swap("bird", 2, 1.6)},
    ),
    "login_swallows": (
        60,
        50,
        [
            piece("bird", [f"landing_swallow{i}" for i in range(1, 5)], 0, 0),
            piece("bird2", [f"landing_swallow{i}" for i in range(1, 5)], 40, 20, psize=0.7),
        ],
        {
            "animation": only(
                swap("bird", 4, 0.6), bird2={"show": [(0, 2), (0.15, 3), (0.3, 0), (0.45, 1), (0.6, 1)]}
            )
        },
    ),
    "welcome_back_moving": building(
        200, 120, [piece("ship", "airship_body2", 0, 60, psize=1.6)], motion=bob(8, 2)
    ),
    "chat_open_list": effect("chat_showlist_btn", stand=still(), move=shake(8, 0.8)),
    "hero_illustration_all": illustration("login_heros"),
    "hero_illustration_elf": illustration("ui_button_hero_magister_none", 3),
    "hero_illustration_orcthunder": illustration("ui_button_hero_orcthunder_none", 3),
    "hero_illustration_soulblade": illustration("ui_button_hero_soulblade_none", 3),
    "tuto_click": (
        60,
        60,
        [piece("ring", "touch_halo", 0, 0), piece("hand", "finger_click2", 20, -20, depth=1)],
        {
            "animation": lambda bones: {
                "hand": timed(0.8, move=[(14, -14), (0, 0), (14, -14)]),
                "ring": timed(0.8, size=[(0.4, 0.4), (1.4, 1.4)], light=[1, 0]),
            }
        },
    ),
    "ui_battleretreat": effect("ui_backcamp", motion=pulse()),
    "ui_battlestart": effect("battle_roundfight", motion=blow(1, 1.3), size=120),
    "ui_drum": effect("sp_drumseffect", "sp_war_shield", motion=pulse(1.2, 0.5)),
    "ui_button": (
        72,
        72,
        [
            piece("shade", "sp_unit_shadow", 0, 4, depth=-1, psize=0.5),
            piece("back", "ui_commonframe_big", 0, 36),
            piece("picture", "ui_button_pikeman_none", 0, 36, depth=2),
        ],
        {"animation": born(0.3)},
    ),
    "ui_button_click": effect("sp_clickpartical", motion=blow(0.4, 1.5), size=72),
    "ui_itemready": effect("spell_ready", motion=pulse(1.1, 0.6), size=72),
    "ui_chest_reward": (
        110,
        100,
        [
            piece("chest", ["chest_reward1", "chest_reward2"]),
            piece("light", "sp_tele_spheretele", 0, 16, depth=-1, psize=2.6),
        ],
        {
            "stand": only(bob(3, 1.2), chest={"show": [(0, 0), (1.2, 0)]}, light=timed(1.2, light=[0, 0])),
            # The picked chest bursts open and then shines; the others only show what they held.
            "opening": only(
                shake(8, 1.0),
                chest={"show": [(0, 0), (0.7, 1), (1.0, 1)]},
                light={"light": [(0, 0), (0.7, 0), (0.8, 1), (1.0, 1)]},
            ),
            "opened1": only(
                still(),
                chest={"show": [(0, 1), (1.0, 1)]},
                light=timed(1.0, light=[1, 1], size=[(1, 1), (1.25, 1.25), (1, 1)]),
            ),
            "opened2": only(hop(8, 0.4), chest={"show": [(0, 1), (0.4, 1)]}, light=timed(0.4, light=[0, 0])),
            "animation": still(),
        },
    ),
    "ui_robotarm": effect("ui_battleborn_gear", motion=spin()),
    "ui_sp_heroout": effect("sp_speelcircle", motion=blow(1, 1.3)),
    "ui_wait": effect("loading", motion=spin(1.0)),
    "ui_spell_drag": (
        120,
        60,
        [
            piece("ring", "sp_speelcircle", 0, 0, psize=1.4),
            piece("ring2", "sp_speelcirclewave", 0, 0, depth=1),
        ],
        {"born": born(0.3), "stand": pulse(1.06, 0.8), "gone": gone(0.3), "interrupt": shake(10, 0.3)},
    ),
    "ui_skill_cure": menu_picture("magi_spell_5", "magi_spell_4", "magi_spell_5"),
    "ui_skill_ghost_hackbuteer": ghost("ui_button_hackbuteer_none"),
    "ui_skill_ghost_orge": ghost("ui_button_orge_none"),
    "ui_skill_ghost_pikeman": ghost("ui_button_pikeman_none"),
    "ui_skill_magiice": menu_picture(*["magi_spell_6"] * 3),
    "ui_skill_skyrock": menu_picture("sp_magicfire_flame2", "unit_rock", "sp_magicfire_flame3"),
    "ui_skill_sweetsheep": menu_picture("magi_spell_3"),
    "ui_skill_swordwind": menu_picture(*["unit_soul_3_knight_sword"] * 3, turn=180),
}


def make(name, sizes):
    row = SCENERY[name]
    width, height, pieces, animations = row(sizes) if callable(row) else row
    bones = []
    for entry in pieces:
        bones += entry(sizes) if callable(entry) else [entry]
    return Skeleton(width, height, bones, {key: motion(bones) for key, motion in animations.items()})
