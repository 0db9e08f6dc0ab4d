"""A sheet to draw one small picture on: points in its own pixels from the top left, smooth edges."""
import colorsys
import functools
import math
import zlib

from PIL import Image, ImageChops, ImageDraw, ImageFilter, ImageFont

FONT = "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc"  # Latin and Chinese
SMOOTH = 3  # drawn this much larger, then shrunk
INK = (43, 33, 38, 255)


def colour(hue, saturation=0.55, value=0.8, alpha=255):
    """Hue in degrees."""
    return tuple(round(part * 255) for part in colorsys.hsv_to_rgb(hue / 360, saturation, value)) + (alpha,)


def own_hue(name):
    """A hue that belongs to this name, the same in every run."""
    return zlib.crc32(name.encode()) % 360


def shade(tone, factor):
    """Darker below 1, lighter above."""
    if factor <= 1:
        parts = [part * factor for part in tone[:3]]
    else:
        parts = [part + (255 - part) * (factor - 1) for part in tone[:3]]
    return tuple(round(part) for part in parts) + (tone[3] if len(tone) > 3 else 255,)


def fade(tone, alpha):
    return tone[:3] + (alpha,)


@functools.lru_cache(None)
def font(size):
    return ImageFont.truetype(FONT, size)


class Canvas:
    def __init__(self, width, height):
        self.w, self.h = width, height
        self._image = Image.new("RGBA", (width * SMOOTH, height * SMOOTH))
        self._draw = ImageDraw.Draw(self._image)

    def finish(self):
        """The picture, its edges without a fringe of another colour."""
        return self._image.convert("RGBa").resize((self.w, self.h), Image.Resampling.BOX).convert("RGBA")

    def _put(self, paint, points, fill, margin=0.0):
        """paint(draw, points) in the sheet's large pixels."""
        points = [(x * SMOOTH, y * SMOOTH) for x, y in points]
        if len(fill) < 4 or fill[3] == 255:
            paint(self._draw, points)
            return
        # Half-transparent colours lie over what is there; only the part that they touch is put together anew.
        left, top = (max(0, int(min(p[i] for p in points) - margin) - 1) for i in (0, 1))
        right, bottom = (
            min(self._image.size[i], int(max(p[i] for p in points) + margin) + 2) for i in (0, 1)
        )
        if right <= left or bottom <= top:
            return
        layer = Image.new("RGBA", (right - left, bottom - top))
        paint(ImageDraw.Draw(layer), [(x - left, y - top) for x, y in points])
        self._image.alpha_composite(layer, (left, top))

    def shape(self, points, fill, edge=1.5, ink=INK):
        """A closed polygon with an outline `edge` wide."""
        self._put(lambda draw, corners: draw.polygon(corners, fill), points, fill)
        if edge:
            corners = [(x * SMOOTH, y * SMOOTH) for x, y in points]
            self._draw.line(corners + corners[:2], ink, round(edge * SMOOTH), "curve")

    def oval(self, x0, y0, x1, y1, fill, edge=1.5, ink=INK):
        self._put(
            lambda draw, box: draw.ellipse(box, fill, ink if edge else None, round(edge * SMOOTH)),
            [(x0, y0), (max(x0 + 0.4, x1), max(y0 + 0.4, y1))],
            fill,
        )

    def dot(self, x, y, radius, fill, edge=1.5, ink=INK):
        self.oval(x - radius, y - radius, x + radius, y + radius, fill, edge, ink)

    def box(self, x0, y0, x1, y1, fill, edge=1.5, radius=0.0, ink=INK):
        if x1 <= x0 or y1 <= y0:
            return  # nothing is left of it, as below the foot of a low hill; Pillow may refuse to draw it
        radius = min(radius, (x1 - x0) / 2, (y1 - y0) / 2) * SMOOTH
        self._put(
            lambda draw, box: draw.rounded_rectangle(
                box, radius, fill, ink if edge else None, round(edge * SMOOTH)
            ),
            [(x0, y0), (max(x0, x1 - 1 / SMOOTH), max(y0, y1 - 1 / SMOOTH))],
            fill,
        )

    def slab(self, x0, y0, x1, y1, top, bottom, radius=0.0, edge=0.0, ink=INK):
        """A box whose colour runs from `top` to `bottom`."""
        box = [x0 * SMOOTH, y0 * SMOOTH, x1 * SMOOTH - 1, y1 * SMOOTH - 1]
        radius = min(radius, (x1 - x0) / 2, (y1 - y0) / 2) * SMOOTH
        mask = Image.new("L", self._image.size)
        ImageDraw.Draw(mask).rounded_rectangle(box, radius, 255)
        self._image.paste(self._run(y0, y1, top, bottom), mask=mask)
        if edge:
            self._draw.rounded_rectangle(box, radius, None, ink, round(edge * SMOOTH))

    def _run(self, y0, y1, top, bottom):
        column = Image.new("RGBA", (1, self._image.height))
        parts = (min(1, max(0, (y / SMOOTH - y0) / (y1 - y0))) for y in range(column.height))
        column.putdata([tuple(round(a + (b - a) * part) for a, b in zip(top, bottom)) for part in parts])
        return column.resize(self._image.size, Image.Resampling.NEAREST)

    def light(self, y0, y1):
        """Darkens what is drawn a little towards y1."""
        self._image.paste(
            ImageChops.multiply(self._image, self._run(y0, y1, (255,) * 4, (214, 204, 198, 255)))
        )

    def outline(self, width):
        """A dark line around all that is drawn."""
        spread = self._image.getchannel("A").filter(ImageFilter.GaussianBlur(width * SMOOTH * 0.7))
        below = Image.new("RGBA", self._image.size, INK)
        below.putalpha(spread.point(lambda alpha: min(255, max(0, alpha - 12) * 9)))
        self._image.paste(Image.alpha_composite(below, self._image))

    def mirror(self):
        self._image.paste(self._image.transpose(Image.Transpose.FLIP_LEFT_RIGHT))

    def lay(self, other, x=0, y=0, opacity=1.0):
        """Another sheet over this one, its top left at (x, y)."""
        image = other._image.copy()
        image.putalpha(image.getchannel("A").point(lambda alpha: round(alpha * opacity)))
        self._image.alpha_composite(image, (round(x * SMOOTH), round(y * SMOOTH)))

    def line(self, points, tone, width=2.0):
        thick = max(1, round(width * SMOOTH))

        def paint(draw, points):
            draw.line(points, tone, thick, "curve")
            for x, y in (points[0], points[-1]):
                draw.ellipse([x - thick / 2, y - thick / 2, x + thick / 2, y + thick / 2], tone)

        self._put(paint, points, tone, thick)

    def arc(self, x, y, radius, start, end, tone, width=2.0):
        """Degrees clockwise from the right."""
        steps = max(2, int(abs(end - start) / 12))
        turn = [math.radians(start + (end - start) * i / steps) for i in range(steps + 1)]
        self.line([(x + radius * math.cos(a), y + radius * math.sin(a)) for a in turn], tone, width)

    def star(self, x, y, outer, inner, points, fill, edge=1.5, turn=-90.0):
        corners = []
        for i in range(points * 2):
            angle = math.radians(turn + 180 * i / points)
            radius = inner if i % 2 else outer
            corners.append((x + radius * math.cos(angle), y + radius * math.sin(angle)))
        self.shape(corners, fill, edge)

    def blend(self, top, bottom):
        """Fills the whole sheet with a vertical run of colours."""
        for y in range(self._image.height):
            part = y / max(1, self._image.height - 1)
            tone = tuple(round(a + (b - a) * part) for a, b in zip(top, bottom))
            self._draw.line([(0, y), (self._image.width, y)], tone)

    def glow(self, x, y, radius, tone, width=1.0):
        """A soft light, strongest in the middle."""
        steps = max(9, int(radius / 5))
        for i in range(steps):
            part = 1 - i / steps
            self.oval(
                x - radius * width * part,
                y - radius * part,
                x + radius * width * part,
                y + radius * part,
                fade(tone, round(560 / steps * (0.15 + i / steps))),
                0,
            )

    def hole(self, x0, y0, x1, y1, radius=0.0):
        """Clears what was drawn there."""
        self._draw.rounded_rectangle(
            [x0 * SMOOTH, y0 * SMOOTH, x1 * SMOOTH, y1 * SMOOTH], radius * SMOOTH, (0, 0, 0, 0)
        )

    def cut(self, points):
        """Clears a polygon."""
        self._draw.polygon([(x * SMOOTH, y * SMOOTH) for x, y in points], (0, 0, 0, 0))

    def text(self, words, x, y, width, height, tone=INK, rim=None, edge=1.0):
        """As large as fits into the box around (x, y); nothing where nobody could read it."""
        for size in range(min(48, int(height)), 7, -1):
            if font(size).getlength(words) <= width:
                self._draw.text(
                    (x * SMOOTH, y * SMOOTH),
                    words,
                    tone,
                    font(size * SMOOTH),
                    "mm",
                    stroke_width=round(edge * SMOOTH) if rim else 0,
                    stroke_fill=rim,
                )
                return size
        return 0

    def paste(self, picture, x, y, scale=1.0):
        """Another finished picture, its centre at (x, y)."""
        size = (max(1, round(picture.width * scale * SMOOTH)), max(1, round(picture.height * scale * SMOOTH)))
        picture = picture.resize(size, Image.Resampling.BICUBIC)
        self._image.alpha_composite(
            picture, (max(0, round(x * SMOOTH - size[0] / 2)), max(0, round(y * SMOOTH - size[1] / 2)))
        )
