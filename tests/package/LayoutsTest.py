import pathlib
import sys
import unittest

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parents[2] / "package" / "art"))

import layouts  # noqa: E402

PICTURES = {"coin": (40, 20), "ui_alterlayout_title": (200, 80), "ui_closebtn_board": (60, 60)}


def make(text):
    return layouts.make({"a.layout": text}, PICTURES)[0]["v"]


def boxes(widget):
    """{name: (x, y, width, height)} of all below the widget."""
    found = {}
    for child in widget["children"]:
        options = child["options"]
        found |= {options["name"]: tuple(options[key] for key in ("x", "y", "width", "height"))} | boxes(
            child
        )
    return found


class Layouts(unittest.TestCase):
    def test_widgets_get_their_places_from_the_parents_lower_left(self):
        cases = {
            "p 100x50 row pad=10 gap=5\n a w=10\n b w=2*\n c": {
                "a": (10, 10, 10, 30),
                "b": (25, 10, 40, 30),
                "c": (70, 10, 20, 30),
            },
            "p 100x100 column align=left,top\n a @coin\n b @coin*0.5 right": {
                "a": (0, 80, 40, 20),
                "b": (80, 70, 20, 10),
            },
            "p 100x20 row spread\n {a,b} 10x50%": {"a": (0, 5, 10, 10), "b": (90, 5, 10, 10)},
            "p grid=2 gap=2,4\n c{1..3} 10x10": {
                "c1": (0, 14, 10, 10),
                "c2": (12, 14, 10, 10),
                "c3": (0, 0, 10, 10),
            },
            "p 100x100 row pad=9\n a 10x10 at=1,2\n b 10x10 centre=50,20\n c 10x10 over top right move=3,4": {
                "a": (1, 2, 10, 10),
                "b": (45, 15, 10, 10),
                "c": (93, 94, 10, 10),
            },
            "p 100x100 column\n -\n - row h=? pad=5\n  -\n  a ?x? pad=1\n   b 8x8": {
                "a": (85, 5, 10, 10),
                "b": (1, 1, 8, 8),
            },
        }
        for text, expected in cases.items():
            with self.subTest(text):
                self.assertEqual(boxes(make(text)), expected)

    def test_a_series_numbers_all_below_it(self):
        rows = make("p column\n row{2..1} 9x9 tag={} z=3\n  icon{}\n  text")["children"]
        self.assertEqual(
            [(row["options"]["tag"], row["options"]["ZOrder"]) for row in rows], [(2, 3), (1, 3)]
        )
        self.assertEqual([child["options"]["name"] for child in rows[1]["children"]], ["icon1", "text"])

    def test_a_dialog_is_the_first_child_of_a_canvas_and_has_title_and_close_button(self):
        canvas = make("d.json dialog 400x200\n backGrid\n closeBtn 10x10 at=0,0")
        self.assertEqual(canvas["options"]["name"], "d.json")
        self.assertEqual(
            boxes(canvas),
            {
                "dialog": (280, 220, 400, 200),
                "backGrid": (26, 26, 348, 126),
                "closeBtn": (0, 0, 10, 10),
                "titlePanel": (100, 152, 200, 80),
            },
        )
        board = make("d.json dialog 400x200 nocanvas bare")
        self.assertEqual((board["options"]["y"], board["children"]), (220, []))

    def test_a_mistake_is_named_with_its_line(self):
        cases = [
            ("p 9x9\n a colum", ":2: cannot read 'colum'"),
            ("p 9x9\n a pad=1,2,3", ":2: cannot read"),
            ("p 9x9\n a @con", ":2: the catalogue has no picture con"),
            ("p 9x9\n 5x5", ":2: a line begins with"),
            ("p 9x9\n   a\n b", ":3: indented"),
            ("p 9x9 row\n a w=6\n b w=6", ":1: its children are 3 too wide"),
            ("p 9x9 column\n a h=9\n b", ":3: no height is left"),
            ("p\n a", ":1: a layout needs a size"),
            ("p 9x9\n a\n b\n  a", ":4: a stands in a.layout:2 too"),
            ("p 9x9\n# again\np 5x5", ":3: p stands in a.layout:1 too"),
            ("cell 9x9\nmy_controls row\n cell 5x5", ":3: cell stands in a.layout:1 too"),
        ]
        for text, message in cases:
            with self.subTest(text), self.assertRaisesRegex(layouts.LayoutError, "^a.layout" + message):
                make(text)


if __name__ == "__main__":
    unittest.main()
