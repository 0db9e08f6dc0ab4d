"""What a skeleton file is made of.

Positions are in points, y up, from the middle of the feet; angles turn counter-clockwise. Everybody looks to the
left. An animation is a table {bone: {kind: keys}} with these kinds of keys:

    turn   (time, angle)            added to the bone's own angle
    move   (time, x, y)             added to its own place
    size   (time, x, y)             factors of its own size
    light  (time, value)            0 unseen, 1 full
    show   (time, number or None)   which of its pictures, from 0
"""
import dataclasses

KINDS = {"turn": "rot", "move": "tras", "size": "scl", "light": "colr", "show": "att"}


@dataclasses.dataclass
class Bone:
    name: str
    pictures: list = dataclasses.field(default_factory=list)  # names; a pair is (own side, enemy's side)
    x: float = 0
    y: float = 0
    parent: str = "root"
    turn: float = 0
    size: float = 1
    px: float = 0  # where the middle of the picture lies
    py: float = 0
    pturn: float = 0
    psize: float = 1
    depth: float = 0  # the highest is drawn last
    variants: tuple = ()  # the class variants that have this bone; empty: all
    drawn: bool = True


class Skeleton:
    def __init__(self, width, height, bones, animations, overlays=(), effects=()):
        """`overlays` name the animations that are laid over another one and fade out."""
        self.width, self.height = width, height
        self.bones = [Bone("root")] + list(bones)
        self.animations = animations
        self.overlays = overlays
        self.effects = effects
        self.index = {bone.name: i for i, bone in enumerate(self.bones)}

    def pictures(self):
        for bone in self.bones:
            for picture in bone.pictures:
                yield from picture if isinstance(picture, tuple) else (picture,)

    def document(self, name):
        """The file's content; says which bone, animation or key is wrong."""
        if len(self.index) != len(self.bones):
            raise ValueError(f"{name}: two bones of one name")
        order = [i for i, bone in enumerate(self.bones) if bone.drawn and bone.pictures]
        order.sort(key=lambda i: self.bones[i].depth)
        document = {
            "name": name,
            "wid": round(self.width),
            "hei": round(self.height),
            "draw_order": order,
            "bones": [self._bone(name, i, bone) for i, bone in enumerate(self.bones)],
            "anim": [self._animation(name, key, value) for key, value in self.animations.items()],
        }
        if "shadow" in self.index:
            document["shadow"] = self.index["shadow"]
        if self.effects:
            document["efct_ids"] = [self.index[effect] for effect in self.effects]
        return document

    def _bone(self, name, i, bone):
        parent = -1 if i == 0 else self.index.get(bone.parent, i)
        if parent >= i:
            raise ValueError(
                f"{name}: bone {bone.name} hangs on {bone.parent}, which does not stand before it"
            )
        row = {"name": bone.name, "p_id": parent}
        row.update(_filled(x=bone.x, y=bone.y, rot=bone.turn))
        if bone.size != 1:
            row["scale_x"] = row["scale_y"] = bone.size
        if any(isinstance(picture, tuple) for picture in bone.pictures):
            row["mark"] = True
        if bone.pictures:
            row["attach"] = [self._attachment(bone, picture) for picture in bone.pictures]
        return row

    @staticmethod
    def _attachment(bone, picture):
        own, enemy = picture if isinstance(picture, tuple) else (picture, None)
        row = {"v": own}
        if enemy or any(isinstance(other, tuple) for other in bone.pictures):
            row["v1"] = enemy or own
        row.update(_filled(x=bone.px, y=bone.py, rot=bone.pturn))
        if bone.psize != 1:
            row["scale_x"] = row["scale_y"] = bone.psize
        return row

    def _animation(self, name, key, table):
        bones = []
        for bone, timelines in table.items():
            if bone not in self.index:
                raise ValueError(f"{name}: animation {key} moves {bone}, which is no bone")
            bones.append(
                {
                    "id": self.index[bone],
                    "v": [
                        {"t": KINDS[kind], "v": [_key(kind, *value) for value in keys]}
                        for kind, keys in timelines.items()
                    ],
                }
            )
        row = {"name": key, "v": bones}
        if key in self.overlays:
            row["mixed"] = True
        return row


def _filled(**values):
    return {key: round(value, 2) for key, value in values.items() if value}


def _key(kind, time, *values):
    key = {"t": round(time, 3)}
    if kind == "turn":
        key["ang"] = round(values[0], 2)
    elif kind == "light":
        key["alpha"] = round(values[0] + 1, 2)
    elif kind == "show":
        key["att"] = 0 if values[0] is None else values[0] + 1
    else:
        key["x"], key["y"] = round(values[0], 2), round(values[1], 2)
    return key


def timed(seconds, **kinds):
    """Keys at even steps over that time: timed(1, turn=[0, 20, 0])."""
    result = {}
    for kind, values in kinds.items():
        steps = max(1, len(values) - 1)
        result[kind] = [
            (seconds * i / steps, *(value if isinstance(value, tuple) else (value,)))
            for i, value in enumerate(values)
        ]
    return result
