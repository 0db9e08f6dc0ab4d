"""Short sounds made of tones and noise. They are WAV data, whatever the game calls the files."""
import io
import re
import wave
import zlib

import numpy

RATE = 22050


def _time(seconds):
    return numpy.arange(int(RATE * seconds)) / RATE


def tone(frequency, seconds, end=None, fade=4.0, shape=0.0):
    """A tone that glides to `end` and dies away; `shape` mixes in what makes it rough."""
    t = _time(seconds)
    pitch = numpy.linspace(frequency, end or frequency, len(t))
    phase = 2 * numpy.pi * numpy.cumsum(pitch) / RATE
    sound = (1 - shape) * numpy.sin(phase) + shape * numpy.sign(numpy.sin(phase)) * 0.6
    return sound * numpy.exp(-fade * t / seconds)


def noise(seconds, dull=0.6, fade=5.0, seed=1):
    """From a hiss (0) to a rumble (near 1)."""
    t = _time(seconds)
    rough = numpy.random.default_rng(seed).uniform(-1, 1, len(t))
    width = max(1, int(1 + dull * 40))
    smooth = numpy.convolve(rough, numpy.ones(width) / width**0.5, "same")
    return smooth * numpy.exp(-fade * t / seconds) * 0.7


def together(*sounds):
    result = numpy.zeros(max(map(len, sounds)))
    for sound in sounds:
        result[: len(sound)] += sound
    return result


def in_turn(*sounds):
    return numpy.concatenate(sounds)


def tune(notes, beat=0.28, bass=(), shape=0.1):
    """Loops without a gap. Notes are half tones above the A below middle C; None is a rest."""
    length = int(RATE * beat * len(notes))
    result = numpy.zeros(length)
    for line, volume, octave, stretch in ((notes, 0.5, 2, 2.2), (bass, 0.4, 0.5, 4)):
        step = length // max(1, len(line))
        for i, note in enumerate(line):
            if note is None:
                continue
            played = tone(220 * octave / 2 * 2 ** (note / 12), beat * stretch, fade=5, shape=shape) * volume
            for start in range(0, len(played), length):  # what rings past the end is heard at the beginning
                place = (i * step + numpy.arange(len(played[start : start + length]))) % length
                numpy.add.at(result, place, played[start : start + length])
    return result


MUSIC = {
    "camp_back": lambda: tune(
        [0, 4, 7, 12, 7, 4, 5, 9, 12, 9, 5, 4, 7, 11, 14, 11, 7, 2, 0, 4, 7, 4, 0, None], 0.3, [0, 5, 7, 0]
    ),
    "war_back": lambda: tune([0, 0, 3, 0, 5, 0, 3, -2, 0, 0, 3, 0, 7, 5, 3, -2], 0.18, [0, 0, -4, -2], 0.3),
    "forest_back": lambda: tune(
        [7, None, 12, 11, 9, None, 7, None, 4, None, 9, 7, 5, None, 4, None], 0.4, [0, 5, -3, 7]
    ),
    "snow_back": lambda: tune(
        [12, 19, 16, None, 14, 21, 17, None, 12, 16, 19, None, 11, 14, 19, None], 0.42, [0, 2, 4, 7], 0
    ),
    "under_palace_back": lambda: tune(
        [0, None, 1, None, -2, None, 3, None, 0, None, 6, None, 5, None, 1, None], 0.45, [0, 1, -2, -4], 0.2
    ),
}
EFFECTS = [
    (re.compile(pattern), make)
    for pattern, make in [
        (r"click", lambda n: tone(900, 0.05, 1300)),
        (r"coin|pay", lambda n: in_turn(tone(1200, 0.07), tone(1800, 0.25))),
        (r"bell", lambda n: together(tone(520, 1.6), tone(1310, 1.2), tone(1970, 0.8))),
        (r"campfire|forest$|iceland", lambda n: noise(2.0, 0.2, 0.1, n) * 0.3),
        (r"crowd", lambda n: together(noise(1.2, 0.8, 2, n), tone(240, 1.2, 300, 2, 0.5) * 0.2)),
        (
            r"done|levelup|vic|deliver",
            lambda n: in_turn(*(tone(440 * 2 ** (i / 12), 0.14, fade=2, shape=0.2) for i in (0, 4, 7, 12))),
        ),
        (
            r"fail|grave",
            lambda n: in_turn(*(tone(330 * 2 ** (-i / 12), 0.25, fade=2, shape=0.3) for i in (0, 3, 7))),
        ),
        (r"metalhit", lambda n: together(tone(2100, 0.4), tone(3170, 0.3), noise(0.05, 0))),
        (r"speedup|enter|pick", lambda n: tone(500, 0.2, 1400, 2)),
        (r"footstep", lambda n: noise(0.12, 0.5 + n % 3 * 0.2, 6, n)),
        (
            r"fight|battlestart",
            lambda n: together(tone(196, 0.9, fade=2, shape=0.5), tone(294, 0.9, fade=2, shape=0.5)),
        ),
        (r"airship", lambda n: tone(90, 1.2, 110, 0.5, 0.6) * 0.5),
        (r"explo|rockfall", lambda n: together(noise(0.9, 0.95, 4, n), tone(90, 0.7, 40))),
        (r"woodbreak", lambda n: together(noise(0.25, 0.3, 8, n), tone(300, 0.1, 120))),
        (r"reload", lambda n: in_turn(noise(0.05, 0, 6), noise(0.08, 0.2, 6))),
        (r"drop", lambda n: together(noise(0.2, 0.8, 6, n), tone(130 + n % 60, 0.2, 70))),
        (r"death", lambda n: tone(380 + n % 240, 0.5, 110, 2, 0.35)),
        (
            r"spell",
            lambda n: together(
                tone(300 + n % 300, 0.9, 900 + n % 500, 2), tone(450 + n % 300, 0.9, 1300, 2) * 0.5
            ),
        ),
        (r"hit", lambda n: together(noise(0.14, (n % 9) / 10, 6, n), tone(160 + n % 500, 0.12, 90, 4, 0.4))),
    ]
]


def make(name):
    if name in MUSIC:
        sound = MUSIC[name]()
    else:
        maker = next(
            (maker for pattern, maker in EFFECTS if pattern.search(name)), lambda n: tone(300 + n % 700, 0.25)
        )
        sound = maker(zlib.crc32(name.encode()) % 1000)
        ramp = min(len(sound), 60)
        sound[-ramp:] *= numpy.linspace(1, 0, ramp)  # no crackle at the end
    sound = sound / max(1e-9, abs(sound).max()) * (0.45 if name in MUSIC else 0.7)
    data = io.BytesIO()
    with wave.open(data, "wb") as file:
        file.setnchannels(1)
        file.setsampwidth(2)
        file.setframerate(RATE)
        file.writeframes((sound * 32767).astype("<i2").tobytes())
    return data.getvalue()
