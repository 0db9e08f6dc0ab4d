"""Bitmap fonts: the letters as one picture, and the text file that says where each lies."""
from PIL import Image, ImageDraw

from canvas import font

NUMBERS = "0123456789+-,.:/%xKMLv "
NUMBER_COLOURS = {
    "red0": (235, 72, 58),
    "red1": (255, 190, 70),
    "blue0": (90, 170, 245),
    "blue1": (250, 250, 250),
}


def make(name, width, height, letters=""):
    """Picture and description. Letters beyond the picture's lower edge are left out."""
    colour = next((colour for key, colour in NUMBER_COLOURS.items() if key in name), (255, 255, 255))
    letters = NUMBERS if name.startswith("num_") else letters
    size = 22
    face = font(size)
    image = Image.new("RGBA", (width, height))
    draw = ImageDraw.Draw(image)
    line, x, y, rows = size + 4, 1, 1, []
    for letter in letters:
        advance = round(face.getlength(letter))
        cell = advance + 4
        if x + cell > width:
            x, y = 1, y + line + 2
        if y + line > height:
            break
        draw.text((x + 2, y), letter, colour + (255,), face, stroke_width=1, stroke_fill=(44, 30, 34, 255))
        rows.append(
            f"char id={ord(letter)} x={x} y={y} width={cell} height={line + 1} xoffset=-2 yoffset=0 "
            f"xadvance={advance + 1} page=0"
        )
        x += cell + 1
    head = [
        f'info face="{name}" size={size}',
        f"common lineHeight={line} base={size} scaleW={width} scaleH={height} pages=1",
        f'page id=0 file="{name}.png"',
        f"chars count={len(rows)}",
    ]
    return image, "\n".join(head + rows) + "\n"
