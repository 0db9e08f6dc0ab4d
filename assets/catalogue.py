"""The list of packaged files, catalogue.txt, with a place in its atlas for every picture.

Run by CMake as `catalogue.py FOLDER`, it writes what the compiler sees of the list: catalogue.h names every
entry, catalogue_rows.inc holds its values. The package tool draws the atlases from the same list.
"""
import dataclasses
import pathlib
import re
import sys

FILE = pathlib.Path(__file__).with_name("catalogue.txt")
LINE = re.compile(r'("[^"]+"|\S+)(?: (\d+)x(\d+)(?: at (\d+),(\d+) frames (\d+)| (repeated))?)?')
KINDS = {"mp3": "sound"}  # extensions that are not the name of their kind


class CatalogueError(Exception):
    pass


@dataclasses.dataclass
class Image:
    name: str
    width: int
    height: int
    path: str = ""  # of a picture file; empty inside an atlas
    atlas: "Image | None" = None
    x: int = 0
    y: int = 0
    frames: int = 0  # above 0: an animation, laid out in a grid
    repeated: bool = False  # its opposite edges lie beside it in the atlas
    line: int = 0
    images: list["Image"] = dataclasses.field(default_factory=list)  # of an atlas


@dataclasses.dataclass
class Catalogue:
    images: list[Image]  # the pictures of an atlas stand before it
    sequences: list[Image]
    files: list[str]


def read(file=FILE):
    """The checked list, every picture placed."""
    roots, files, line_of = [], [], {}

    def fail(number, text):
        raise CatalogueError(f"{file}:{number}: {text}")

    for number, line in enumerate(file.read_text(encoding="utf-8").splitlines(), 1):
        if not line.strip() or line.startswith("#"):
            continue
        inside = line[0] == " "
        found = LINE.fullmatch(line.strip())
        if not found or (inside and not found[2]):
            fail(number, f"cannot read {line.strip()!r}")
        name = found[1].strip('"')
        if not found[2]:
            files.append(name)
            key = name
        else:
            width, height, x, y, frames = (int(value or 0) for value in found.groups()[1:6])
            image = Image(name, width, height, x=x, y=y, frames=frames, repeated=bool(found[7]), line=number)
            if inside:
                if not roots:
                    fail(number, f"{name} stands below no picture file")
                image.atlas = roots[-1]
                roots[-1].images.append(image)
            else:
                image.path, image.name = name, pathlib.PurePath(name).stem
                roots.append(image)
            key = ("image", image.name)
        if key in line_of:
            fail(number, f"{name} stands in line {line_of[key]} too")
        line_of[key] = number

    images, sequences = [], []
    for root in roots:
        unplaced = _place(root)
        if unplaced:
            fail(unplaced.line, f"{root.name} has no room left for {unplaced.name}")
        plain = [image for image in root.images if not image.frames]
        images += sorted(plain, key=lambda image: image.name) + [root]
        sequences += [image for image in root.images if image.frames]
    return Catalogue(images, sequences, files)


def _place(atlas):
    """Sets the pictures of an atlas in rows, the tallest first, below the animations, whose places are given.

    One pixel stays free between two pictures, so that neither shows at the other's edge.
    Returns the first picture that finds no room.
    """
    x = row = 0
    y = max((image.y + image.height + 1 for image in atlas.images if image.frames), default=0)
    loose = [image for image in atlas.images if not image.frames]
    for image in sorted(loose, key=lambda image: (-image.height, -image.width, image.name)):
        edge = int(image.repeated)
        width = image.width + 2 * edge
        if x + width > atlas.width:
            x, y, row = 0, y + row + 1, 0
        if x + width > atlas.width or y + image.height > atlas.height:
            return image
        image.x, image.y = x + edge, y
        x += width + 1
        row = max(row, image.height)
    return None


def _kind(path):
    extension = path.rpartition(".")[2]
    return KINDS.get(extension, extension)


def write_code(catalogue, folder):
    names = [
        "#pragma once",
        "",
        "// Made from assets/catalogue.txt.",
        "",
        '#include "assets/CatalogueEntry.h"',
        "",
    ]
    rows = ["// Made from assets/catalogue.txt.", ""]
    index = {id(image): i for i, image in enumerate(catalogue.images)}

    def image_row(image):
        atlas = index[id(image.atlas)] if image.atlas else -1
        return f'{{"{image.path}", "{image.name}", {atlas}, {image.x}, {image.y}, {image.width}, {image.height}}}'

    def array(name, data, entries):
        """`entries`: identifier and row."""
        rows.append(f"constexpr CatalogueRow<{data}> k{name.title()}[] = {{")
        rows.extend(f"    {row}," for _, row in entries)
        rows.append("};")
        names.append(f"extern CatalogueEntry<{data}> g_{name}[{len(entries)}];")
        names.extend(
            f"inline constexpr {data}& {identifier} = g_{name}[{i}];"
            for i, (identifier, _) in enumerate(entries)
        )

    array(
        "images",
        "ImageData",
        [("image_" + image.name.rstrip(), image_row(image)) for image in catalogue.images],
    )
    array(
        "sequences",
        "SequenceImageData",
        [(image.name, f"{{{image_row(image)}, {image.frames}}}") for image in catalogue.sequences],
    )
    array(
        "files",
        "ResourceData",
        [
            (f"{_kind(path)}_{pathlib.PurePath(path).stem}", f'{{"{path}", "{_kind(path)}"}}')
            for path in catalogue.files
        ],
    )

    folder.mkdir(parents=True, exist_ok=True)
    for file, lines in ("catalogue.h", names), ("catalogue_rows.inc", rows):
        text = "\n".join(lines) + "\n"
        target = folder / file
        if not target.exists() or target.read_text(encoding="utf-8") != text:  # spares the compiler the work
            target.write_text(text, encoding="utf-8")


if __name__ == "__main__":
    try:
        write_code(read(), pathlib.Path(sys.argv[1]))
    except CatalogueError as error:
        sys.exit(str(error))
