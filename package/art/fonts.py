"""Bitmap fonts: the letters as one picture, and the text file that says where each lies."""
from PIL import Image, ImageDraw

from canvas import font

NUMBERS = "0123456789+-,.:/%xKMLvhms "
COLOURS = {"red0": (235, 72, 58), "red1": (255, 190, 70), "blue0": (214, 238, 255), "blue1": (250, 250, 250)}
TEXT_SIZE, NUMBER_SIZE = 30, 26  # labels scale the fonts from these sizes
RIM = 2  # room around each letter for its dark outline


def place(letters, size, width, height):
    """(letter, x, y, width, advance) of each, in rows; nothing when they do not fit."""
    places, x, y, line = [], 1, 1, size + 2 * RIM
    for letter in letters:
        advance = round(font(size).getlength(letter))
        if x + advance + 2 * RIM > width:
            x, y = 1, y + line + 1
        if y + line > height:
            return None
        places.append((letter, x, y, advance + 2 * RIM, advance))
        x += advance + 2 * RIM + 1
    return places


def make(name, width, height, letters):
    """Picture and description; `letters` are those of a font for text, each with the one that is drawn for it."""
    size = TEXT_SIZE
    if name.startswith("num_"):
        letters, size = {letter: letter for letter in NUMBERS}, NUMBER_SIZE
    places = place(letters, size, width, height)
    if not places:
        raise ValueError(f"no room for {len(letters)} letters: give it a larger size in the catalogue")
    colour = next((colour for key, colour in COLOURS.items() if key in name), (255, 255, 255))
    image = Image.new("RGBA", (width, height))
    draw = ImageDraw.Draw(image)
    line = size + 2 * RIM
    rows = [
        f'info face="{name}" size={size}',
        f"common lineHeight={line} base={size} scaleW={width} scaleH={height} pages=1",
        f'page id=0 file="{name}.png"',
        f"chars count={len(places)}",
    ]
    for letter, x, y, cell, advance in places:
        draw.text(
            (x + RIM, y + RIM + size / 2),
            letters[letter],
            (*colour, 255),
            font(size),
            "lm",
            stroke_width=RIM,
            stroke_fill=(44, 30, 34, 255),
        )
        rows.append(
            f"char id={ord(letter)} x={x} y={y} width={cell} height={line}"
            f" xoffset={-RIM} yoffset=0 xadvance={advance + 1} page=0"
        )
    return image, "\n".join(rows) + "\n"
