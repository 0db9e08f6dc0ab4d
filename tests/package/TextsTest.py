import pathlib
import runpy
import tempfile
import unittest

pack = runpy.run_path(str(pathlib.Path(__file__).resolve().parents[2] / "tools" / "pack"))


def read(**files):
    with tempfile.TemporaryDirectory() as folder:
        for name, text in files.items():
            (pathlib.Path(folder) / f"{name}.txt").write_text(text, encoding="utf-8")
        return pack["read_texts"](pathlib.Path(folder))


class Texts(unittest.TestCase):
    def test_traditional_chinese_is_converted_and_keeps_its_placeholders(self):
        texts = read(a="str_won | %d won | 战胜%d\narray_tips | a | 仓库\narray_tips | b ; c | 队 ; 门")
        self.assertEqual(texts["str_won"], ("%d won", "战胜%d", "戰勝%d"))
        self.assertEqual(texts["array_tips[2]"], ("c", "门", "門"))

    def test_opencc_is_corrected(self):
        self.assertEqual(read(a="str_bag | Bag | 背包")["str_bag"][2], "背包")

    def test_simplified_letters_are_drawn_in_the_shape_that_they_have_in_words(self):
        shapes = pack["traditional_shapes"](read(a="str_motto | Motto | 签名"))
        self.assertEqual(shapes["签"], "簽")  # alone, it would become a bamboo slip

    def test_a_key_in_two_files_is_refused(self):
        for line in "str_ok | OK | 好", "array_tips | a ; b | 一 ; 二":
            with self.assertRaisesRegex(pack["SourceError"], r"b.txt:1: .* stands in .*a.txt:1 too"):
                read(a=line, b=line)


if __name__ == "__main__":
    unittest.main()
