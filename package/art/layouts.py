"""Works out the places of widgets from the notation of package/layouts/, which package/README.md explains."""
import copy
import dataclasses
import math
import re

SCREEN = (960, 640)
DIALOG_PADDING = (26, 48, 26, 26)  # left, top, right, bottom: clear of the rim and the title
FIT = ("fit", 0)
FILL = ("share", 1)
SIDES = {"left": (0, 0), "right": (0, 1), "top": (1, 0), "bottom": (1, 1)}  # axis, and how far along it
FLAGS = {"row", "column", "spread", "over", "screen", "dialog", "bare", "nocanvas"}
NUMBER = r"\d+(?:\.\d+)?"
LENGTH = rf"{NUMBER}%?|(?:{NUMBER})?\*|\?"
SERIES = re.compile(r"\{(?:(\d+)\.\.(\d+)|([^{},]+(?:,[^{},]+)+))\}")


class LayoutError(Exception):
    """The text begins with file and line."""


@dataclasses.dataclass
class Line:
    where: str
    words: list[str]
    children: list["Line"] = dataclasses.field(default_factory=list)


@dataclasses.dataclass
class Widget:
    """Pairs are (across, down). Places count from the parent's top left until they are written out."""

    where: str
    name: str  # empty: only arranges its children, and is no widget in the game
    wish: list = dataclasses.field(default_factory=lambda: [None, None])  # (kind, amount)
    flags: set = dataclasses.field(default_factory=set)
    side: list = dataclasses.field(default_factory=lambda: [None, None])
    align: list = dataclasses.field(default_factory=lambda: [0.5, 0.5])
    padding: tuple | None = None
    gap: tuple = (0, 0)
    columns: int = 0
    at: tuple | None = None  # x, y from the lower left, and which part of the size lies before that point
    move: tuple = (0, 0)
    tag: int = 0
    z: int = 0
    root: str = "dialog"
    children: list["Widget"] = dataclasses.field(default_factory=list)
    place: list = dataclasses.field(default_factory=lambda: [0, 0])
    size: list = dataclasses.field(default_factory=lambda: [0, 0])

    def fail(self, text):
        raise LayoutError(f"{self.where}: {text}")

    def rim(self, axis):
        """The padding before and after."""
        return (self.padding or (0, 0, 0, 0))[axis::2]

    def lanes(self, axis):
        """The children by column (axis 0) or by row; those placed by themselves are in none."""
        flow = [child for child in self.children if not child.at and "over" not in child.flags]
        columns = len(flow) if "row" in self.flags else 1 if "column" in self.flags else self.columns
        if not flow or not columns:
            return [flow] if flow else []
        if axis == 0:
            return [flow[i::columns] for i in range(min(columns, len(flow)))]
        return [flow[i : i + columns] for i in range(0, len(flow), columns)]

    def is_lined_up(self, axis):
        return bool(self.columns) or ("row", "column")[axis] in self.flags


# ---- Reading


def _read_lines(file, text):
    top = Line("", [])
    open_lines = [(-1, top)]
    for number, raw in enumerate(text.splitlines(), 1):
        where, content = f"{file}:{number}", raw.partition("#")[0].rstrip()
        if not content:
            continue
        if "\t" in content:
            raise LayoutError(f"{where}: indent with blanks")
        depth, closed = len(content) - len(content.lstrip()), None
        while open_lines[-1][0] >= depth:
            closed = open_lines.pop()[0]
        if closed not in (None, depth):
            raise LayoutError(f"{where}: indented like no line above it")
        line = Line(where, content.split())
        open_lines[-1][1].children.append(line)
        open_lines.append((depth, line))
    return top.children


def _length(text):
    if text == "?":
        return FIT
    if text.endswith("*"):
        return "share", float(text[:-1] or 1)
    return ("part", float(text[:-1]) / 100) if text.endswith("%") else ("points", float(text))


def _numbers(text, *counts):
    numbers = tuple(float(part) for part in text.split(","))
    if len(numbers) not in counts or not all(map(math.isfinite, numbers)):
        raise ValueError
    return numbers


def _apply(widget, word, pictures):
    key, _, value = word.partition("=")
    if size := re.fullmatch(rf"({LENGTH})x({LENGTH})", word):
        widget.wish = [_length(part) for part in size.groups()]
    elif picture := re.fullmatch(rf"@([^*]+)(?:\*({NUMBER}))?", word):
        if picture[1] not in pictures:
            widget.fail(f"the catalogue has no picture {picture[1]}")
        widget.wish = [("points", side * float(picture[2] or 1)) for side in pictures[picture[1]]]
    elif word in FLAGS:
        widget.flags.add(word)
    elif word in SIDES:
        widget.side[SIDES[word][0]] = SIDES[word][1]
    elif key in ("w", "h") and re.fullmatch(LENGTH, value):
        widget.wish["wh".index(key)] = _length(value)
    elif key == "align":
        for axis, along in (SIDES[side] for side in value.split(",")):
            widget.align[axis] = along
    elif key == "pad":
        widget.padding = (_numbers(value, 1, 2, 4) * 4)[:4]
    elif key == "gap":
        widget.gap = (_numbers(value, 1, 2) * 2)[:2]
    elif key == "grid" and int(value) > 0:
        widget.columns = int(value)
    elif key in ("at", "centre"):
        widget.at = (*_numbers(value, 2), 0.5 if key == "centre" else 0)
    elif key == "move":
        widget.move = _numbers(value, 2)
    elif key in ("tag", "z"):
        setattr(widget, key, int(value))
    elif key == "root" and value:
        widget.root = value
    else:
        raise ValueError


def _widgets(line, pictures, turn=None):
    """One widget, or one for each turn of a series; `turn` is that of the nearest series around it."""
    name, turns = line.words[0], [turn]
    if series := SERIES.search(name):
        if series[3]:
            turns = series[3].split(",")
        else:
            first, last = int(series[1]), int(series[2])
            turns = [
                str(i) for i in (range(first, last + 1) if first <= last else range(first, last - 1, -1))
            ]
    for own in turns:
        words = [name.replace(series[0], own) if series else name, *line.words[1:]]
        if own is not None:
            words[0] = words[0].replace("{}", turn if series and turn else own)
            words = [word.replace("{}", own) for word in words]
        widget = Widget(line.where, "" if words[0].startswith("-") else words[0])
        if re.search(r"[{}=@*?]", widget.name) or re.fullmatch(r"\d+x\d+", widget.name):
            widget.fail(f"a line begins with the widget's name, or with - for none; not with {words[0]}")
        for word in words[1:]:
            try:
                _apply(widget, word, pictures)
            except (ValueError, KeyError):
                widget.fail(f"cannot read {word!r}")
        if len(widget.flags & {"row", "column"}) + bool(widget.columns) > 1:
            widget.fail("row, column or grid: only one of them")
        if not widget.name and (widget.tag or widget.z):
            widget.fail("only a widget with a name has a tag or a z")
        widget.children = [child for inner in line.children for child in _widgets(inner, pictures, own)]
        for child in widget.children:
            if child.flags & {"screen", "dialog"}:
                child.fail("only a layout's first line can be a screen or a dialog")
        yield widget


# ---- Arranging


def _least(widget, axis):
    """The room that a widget needs."""
    kind, amount = widget.wish[axis] or FILL
    if kind == "points":
        return amount
    lanes = widget.lanes(axis)
    inner = sum(max(_least(child, axis) for child in lane) for lane in lanes)
    return inner + widget.gap[axis] * max(len(lanes) - 1, 0) + sum(widget.rim(axis))


def _extent(widget, axis, room, whole):
    kind, amount = widget.wish[axis] or FILL
    return room if kind == "share" else amount * whole if kind == "part" else _least(widget, axis)


def _put(child, axis, start, room, whole, along):
    child.size[axis] = _extent(child, axis, room, whole)
    side = child.side[axis]
    child.place[axis] = start + (room - child.size[axis]) * (along if side is None else side)


def _arrange(widget, axis):
    """Sizes and places the children along one axis; the widget's own size is known."""
    before, after = widget.rim(axis)
    whole = widget.size[axis] - before - after
    lanes, gap = widget.lanes(axis), widget.gap[axis]
    if widget.is_lined_up(axis) and lanes:
        shares = [
            max(
                (amount for kind, amount in (c.wish[axis] or FILL for c in lane) if kind == "share"),
                default=0,
            )
            for lane in lanes
        ]
        rooms = [
            0 if share else max(_extent(child, axis, 0, whole) for child in lane)
            for lane, share in zip(lanes, shares)
        ]
        free = whole - sum(rooms) - gap * (len(lanes) - 1)
        if free < -0.5:
            widget.fail(f"its children are {-free:g} too {('wide', 'high')[axis]} for it")
        if any(shares):
            rooms = [room + free * share / sum(shares) for room, share in zip(rooms, shares)]
            free = 0
        elif "spread" in widget.flags and len(lanes) > 1:
            gap, free = gap + free / (len(lanes) - 1), 0
        start = before + free * widget.align[axis]
        for lane, room in zip(lanes, rooms):
            for child in lane:
                _put(child, axis, start, room, whole, widget.align[axis])
            start += room + gap
    else:
        for child in sum(lanes, []):
            _put(child, axis, before, whole, whole, widget.align[axis])

    for child in widget.children:
        if child.at or "over" in child.flags:
            _put(child, axis, 0, widget.size[axis], widget.size[axis], 0.5)
        if child.at:
            corner = child.at[axis] - child.size[axis] * child.at[2]
            child.place[axis] = widget.size[1] - corner - child.size[1] if axis else corner
        child.place[axis] += -child.move[1] if axis else child.move[0]
        if child.name and child.size[axis] <= 0 and (child.wish[axis] or FILL)[0] != "points":
            child.fail(f"no {('width', 'height')[axis]} is left for {child.name}")
        _arrange(child, axis)


def _descendants(widget):
    for child in widget.children:
        yield child
        yield from _descendants(child)


def _dress_dialog(dialog, pictures):
    """Adds the places of the title and the close button, unless the layout has its own."""
    dialog.padding = dialog.padding or DIALOG_PADDING
    own = {widget.name for widget in _descendants(dialog)}
    title = pictures["ui_alterlayout_title"][1]
    usual = (
        f"titlePanel @ui_alterlayout_title over top move=0,{title / 2 - 8}",
        "closeBtn @ui_closebtn_board over top right move=12,12",
    )
    for words in map(str.split, usual):
        if "bare" not in dialog.flags and words[0] not in own:
            dialog.children += _widgets(Line(dialog.where, words), pictures)


def _finish(top, pictures):
    """The arranged layout."""
    if not top.name:
        top.fail("a layout needs a name")
    if "dialog" in top.flags:
        _dress_dialog(top, pictures)
    for axis in 0, 1:
        usual = FILL if "screen" in top.flags else FIT
        top.wish[axis] = top.wish[axis] or usual
        top.size[axis] = _extent(top, axis, SCREEN[axis], SCREEN[axis])
        if top.size[axis] <= 0:
            top.fail("a layout needs a size")
        _arrange(top, axis)
        top.place[axis] = (SCREEN[axis] - top.size[axis]) / 2
    top.place = [top.place[0] + top.move[0], top.place[1] - top.move[1]]
    if "dialog" not in top.flags:
        top.place = (
            [top.at[0], SCREEN[1] - top.at[1] - top.size[1]] if top.at else [0, SCREEN[1] - top.size[1]]
        )
    elif "nocanvas" not in top.flags:
        board = copy.copy(top)
        board.name = top.root
        return Widget(top.where, top.name, children=[board], size=list(SCREEN))
    return top


# ---- Writing


def _documents(widget, parent_height, left=0, top=0):
    """The widget as the game reads it; for one without a name, its children."""
    left, top = left + widget.place[0], top + widget.place[1]
    if not widget.name:
        return [inner for child in widget.children for inner in _documents(child, parent_height, left, top)]
    width, height = widget.size
    box = {"x": left, "y": parent_height - top - height, "width": width, "height": height}
    options = {key: math.floor(value + 0.5) for key, value in box.items()}  # whole points keep texts sharp
    return [
        {
            "classname": "Panel",
            "options": {"name": widget.name.removeprefix("."), "tag": widget.tag, "ZOrder": widget.z, **options},
            "children": [inner for child in widget.children for inner in _documents(child, height)],
        }
    ]


def _named_children(widget):
    for child in widget.children:
        yield from [child] if child.name else _named_children(child)


def _refuse_twins(widgets, seen):
    for widget in widgets:
        if widget.name[:1] not in ("", ".") and seen.setdefault(widget.name, widget.where) != widget.where:
            widget.fail(f"{widget.name} stands in {seen[widget.name]} too")


def make(sources, pictures):
    """The game's list of layouts, from {file: text} and {picture: (width, height)}."""
    layouts, seen = [], {}
    for file, text in sources.items():
        for line in _read_lines(file, text):
            for top in _widgets(line, pictures):
                top = _finish(top, pictures)
                controls = list(_named_children(top)) if "controls" in top.name else []
                _refuse_twins([top, *controls], seen)
                for scope in controls or [top]:
                    _refuse_twins([scope, *_descendants(scope)], {})
                layouts.append({"name": top.name, "v": _documents(top, SCREEN[1])[0]})
    return layouts


def read(folder):
    """{file: text} of all layouts below a folder."""
    files = sorted(file for file in folder.rglob("*") if file.is_file() and not file.name.startswith("."))
    for file in files:
        if file.suffix != ".layout":
            raise LayoutError(f"{file}: a layout's file ends in .layout")
    return {str(file): file.read_text(encoding="utf-8") for file in files}
