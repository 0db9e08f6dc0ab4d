"""Finds the rule that draws a picture, among the RULES of all files in package/pictures/.

A rule is (names, painter); a name may be a pattern with *, ? and [0-9]. An exact name wins over every pattern,
and of two patterns the one with more letters, so the order of rules and files does not matter. A picture that
no rule knows becomes a tile with its name.
"""
import fnmatch
import functools
import importlib.util
import pathlib
import re
import typing

from canvas import Canvas, colour, own_hue

FOLDER = pathlib.Path(__file__).resolve().parent.parent / "pictures"


class RuleError(Exception):
    """The text names the file."""


class Rule(typing.NamedTuple):
    file: pathlib.Path
    painter: typing.Callable


def _tile(c, name):
    c.box(0, 0, c.w, c.h, colour(own_hue(name), 0.4, 0.85), 1.5, min(c.w, c.h) * 0.16)
    words = name.split("_")
    height = c.h / (len(words) + 1)
    for i, word in enumerate(words, 1):
        c.text(word, c.w / 2, height * i, c.w * 0.92, height * 0.9)


NO_RULE = Rule(pathlib.Path(__file__), _tile)


class Rules:
    def __init__(self, rules_by_file):
        self._rules = {}
        for file, rules in rules_by_file.items():
            for names, painter in rules:
                for name in names.split():
                    if name in self._rules:
                        raise RuleError(f"{file}: {name} has a rule in {self._rules[name].file} too")
                    self._rules[name] = Rule(file, painter)
        patterns = [name for name in self._rules if re.search(r"[*?[]", name)]
        patterns.sort(key=lambda pattern: (-len(re.sub(r"\[.*?\]", "?", pattern).replace("*", "")), pattern))
        self._patterns = {pattern: re.compile(fnmatch.translate(pattern)).match for pattern in patterns}

    def find(self, name):
        name = name.strip()
        if name not in self._rules:
            name = next((pattern for pattern, matches in self._patterns.items() if matches(name)), None)
        return self._rules.get(name, NO_RULE)

    def refuse_unknown(self, names):
        """A misspelt name would leave its picture to some pattern."""
        for name in sorted(self._rules.keys() - self._patterns.keys() - {name.strip() for name in names}):
            raise RuleError(f"{self._rules[name].file}: the catalogue has no picture {name}")


@functools.cache
def rules():
    found = {}
    for file in sorted(FOLDER.glob("*.py")):
        description = importlib.util.spec_from_file_location(f"pictures_{file.stem}", file)
        module = importlib.util.module_from_spec(description)
        description.loader.exec_module(module)
        found[file] = module.RULES
    return Rules(found)


def draw(image):
    """A picture of the catalogue. The painter of an animation's frames gets that entry, and gives the sheet."""
    painter = rules().find(image.name).painter
    if image.frames:
        return painter(image)
    c = Canvas(image.width, image.height)
    painter(c, image.name.strip())
    return c.finish()
