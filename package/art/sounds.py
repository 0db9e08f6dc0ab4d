"""Sounds made of tones and noise. They are WAV data, whatever the game calls the files."""
import functools
import io
import re
import wave

import numpy

RATE = 22050


# --- What sounds are made of ---
def _time(seconds):
    return numpy.arange(int(RATE * seconds)) / RATE


def _swell(t, attack):
    """What begins or ends at once crackles."""
    return numpy.minimum(1, numpy.minimum(t / attack, (t[-1] - t) / 0.01))


def tone(frequency, seconds, end=None, fade=4.0, overtones=(1,), attack=0.004):
    """A tone that glides to `end` and dies away. `overtones` are the volumes of its multiples."""
    t = _time(seconds)
    phase = 2 * numpy.pi * numpy.cumsum(numpy.geomspace(frequency, end or frequency, len(t))) / RATE
    sound = sum(volume * numpy.sin(i * phase) for i, volume in enumerate(overtones, 1) if volume)
    return sound * numpy.exp(-fade * t / seconds) * _swell(t, attack)


def noise(seconds, low, high, fade=5.0, seed=1, attack=0.002):
    """Only what lies between two frequencies: a rumble, a hiss."""
    t = _time(seconds)
    parts = numpy.fft.rfft(numpy.random.default_rng(seed).uniform(-1, 1, len(t)))
    pitches = numpy.fft.rfftfreq(len(t), 1 / RATE)
    parts /= 1 + (low / numpy.maximum(pitches, 1)) ** 4 + (pitches / high) ** 4
    sound = numpy.fft.irfft(parts, len(t))
    return sound / abs(sound).max() * numpy.exp(-fade * t / seconds) * _swell(t, attack)


VOWELS = {"a": (750, 1200), "e": (450, 1900), "i": (300, 2300), "o": (450, 850), "u": (320, 700)}


def voice(pitch, end, seconds, vowel, rough=0.0, seed=1):
    """A cry, from a song (0) to a growl (1)."""
    t = _time(seconds)
    shakes = numpy.random.default_rng(seed).uniform(-1, 1, int(60 * seconds) + 2)
    shaking = 1 + rough / 4 * numpy.interp(60 * t, range(len(shakes)), shakes)
    phase = 2 * numpy.pi * numpy.cumsum(numpy.geomspace(pitch, end, len(t)) * shaking) / RATE
    middle = (pitch * end) ** 0.5
    sound = numpy.zeros(len(t))
    for i in range(1, int(3500 / middle) + 1):
        volume = 0.05 + sum(1 / (1 + ((i * middle - formant) / 130) ** 2) for formant in VOWELS[vowel])
        sound += volume * numpy.sin(i * phase)
    return sound * numpy.sin(numpy.pi * (t / seconds) ** 0.5) ** 0.8


def together(*sounds):
    result = numpy.zeros(max(map(len, sounds)))
    for sound in sounds:
        result[: len(sound)] += sound
    return result


def after(seconds, sound):
    return numpy.concatenate((numpy.zeros(int(RATE * seconds)), sound))


def row(pause, *sounds):
    """Each begins so long after the one before."""
    return together(*(after(i * pause, sound) for i, sound in enumerate(sounds)))


# --- Music ---
MAJOR, MINOR, DARK = (0, 2, 4, 5, 7, 9, 11), (0, 2, 3, 5, 7, 8, 10), (0, 1, 3, 5, 7, 8, 10)
PLUCK, FLUTE = (1, 0.5, 0.25, 0.12, 0.06), (1, 0.15, 0.08)
BELL, HORN = (1, 0, 0.4, 0, 0.1), (1, 0.7, 0.5, 0.3, 0.2)


def play_in_hall(ears):
    """What rings past the end is heard at the beginning."""
    t = numpy.arange(ears.shape[1]) / RATE
    echoes = numpy.random.default_rng(1).normal(0, 0.012, ears.shape) * numpy.exp(-5 * t)
    echoes[:, 0] = 1
    return numpy.fft.irfft(numpy.fft.rfft(ears) * numpy.fft.rfft(echoes), len(t))


def even_out(ears):
    """Halves the way from the quiet bars to the loud ones."""
    length = ears.shape[1]
    slow = numpy.exp(-((numpy.fft.rfftfreq(length, 1 / RATE) / 0.4) ** 2))
    power = numpy.fft.irfft(numpy.fft.rfft((ears**2).sum(0)) * slow, length)
    return ears / power**0.25


def piece(key, scale, beat, form, tune, drums="", **parts):
    """Loops without a gap. `form` names the parts in their order; in a small letter a second voice joins in.

    A part has bars of eight beats: the chord's step of the scale, then the tune's (1 to c; "." lets it ring).
    """
    bars = [(bar, letter.islower()) for letter in form for bar in parts[letter.upper()].split()]
    step = int(RATE * beat) // 64 * 64  # the transforms are quick for lengths with small factors
    left, right = ears = numpy.zeros((2, step * 8 * len(bars)))
    ring = functools.cache(tone)  # most notes come again

    def pitch(degree):
        return key * 2 ** (degree // 7 + scale[degree % 7] / 12)

    def play(at, side, sound):
        """`side` goes from left (-1) to right (1)."""
        place = (at * step + numpy.arange(len(sound))) % len(left)
        left[place] += sound * (1 - side)
        right[place] += sound * (1 + side)

    for i, (bar, joined) in enumerate(bars):
        at, chord = i * 8, int(bar[0]) - 1
        for j in (0, 4):
            play(at + j, 0, 0.3 * ring(pitch(chord) / 2, beat * 5, fade=2, overtones=(1, 0.6, 0.3, 0.1)))
        for j, degree in enumerate((0, 2, 4, 2, 7, 4, 2, 4)):
            play(at + j, -0.5, 0.12 * ring(pitch(chord + degree), beat * 4, fade=2.5, overtones=(1, 0.2)))
        for note in re.finditer(r"(\w)\.*", bar[2:]):
            j, degree, seconds = note.start(), int(note[1], 16) + 6, beat * (len(note[0]) + 1)
            volume = 0.36 if j % 4 else 0.44
            play(at + j, 0.1, volume * ring(pitch(degree), seconds, fade=2.5, overtones=tune, attack=0.015))
            if joined:
                second = ring(pitch(degree - 2), seconds, fade=2, overtones=FLUTE, attack=0.04)
                play(at + j, 0.6, volume / 2 * second)
        for j, drum in enumerate(drums):
            if drum == "o":
                play(at + j, 0, 0.4 * together(tone(110, 0.25, 55), noise(0.05, 100, 900)))
            elif drum == "x":
                play(at + j, 0.3, 0.12 * noise(0.12, 900, 4000, seed=at + j))
    return even_out(play_in_hall(ears))


MUSIC = {
    "camp_back": lambda: piece(
        196, MAJOR, 0.29, "AaBaCaBa", PLUCK,
        A="1:5.3.5.8. 6:a.8.6.5. 4:6.8.6.4. 5:5...2.3.",
        B="4:8.6.8.a. 1:8.5.3... 2:4.6.8.6. 5:7.9.5...",
        C="6:8....... 3:7....... 4:6..5.4.. 5:5.......",
    ),
    "war_back": lambda: piece(
        147, MINOR, 0.2, "AaBaCaBa", HORN, "o.xoo.x.",
        A="1:1.1.3.5. 6:6...8.6. 3:3.3.5.7. 7:7...5.2.",
        B="4:4.4.6.8. 1:8...5.3. 4:6.5.4.6. 5:5...7...",
        C="1:8....... 6:6....... 7:7....... 1:8..7.5.3",
    ),
    "forest_back": lambda: piece(
        220, MAJOR, 0.33, "AaBa", FLUTE,
        A="1:5...3.2. 4:6...4... 1:3.5.8.5. 5:7...5...",
        B="6:8...6.5. 3:7...5... 4:6.4.6.8. 5:9...7...",
    ),
    "snow_back": lambda: piece(
        262, MAJOR, 0.38, "AaBa", BELL,
        A="1:8..5..3. 3:7...5... 4:8..6..4. 1:5.......",
        B="6:a..8..6. 4:8...6... 2:6..4..2. 5:5...7...",
    ),
    "under_palace_back": lambda: piece(
        165, DARK, 0.42, "AaBa", BELL,
        A="1:1...3.2. 2:4...2... 1:5..4.2.. 7:2.......",
        B="6:6...8... 4:4..5.6.. 2:2...4... 1:3...1...",
    ),
}


# --- Effects ---
def notes(pause, pitch, overtones, *steps):
    return row(pause, *(tone(pitch * 2 ** (step / 12), 0.5, fade=5, overtones=overtones) for step in steps))


def blade(pitch, seed=1):
    return together(tone(pitch, 0.3, fade=7, overtones=(0.5, 0, 0.4, 0, 0.3)), noise(0.08, 2000, 8000, seed=seed))


def thud(pitch, seconds, top=900):
    return together(tone(pitch * 2, seconds, pitch, overtones=(1, 0.4)), noise(seconds * 0.7, 80, top, 6) * 0.8)


def blast(seconds=1.0):
    return numpy.tanh(3 * together(noise(seconds, 60, 1200), tone(110, 0.6, 45)))


def magic(start, end, seconds, *steps, overtones=(1, 0.3)):
    return together(*(
        tone(start * 2 ** (step / 12), seconds, end * 2 ** (step / 12), 3, overtones, 0.02) for step in steps
    ))


def wind(low, high):
    return noise(3.5, low, high, 0) * numpy.sin(numpy.pi * _time(3.5) / 3.5) ** 2


def crack(count, low, high):
    return row(0.09, *(noise(0.12, low, high, seed=i) for i in range(count)))


# How loud they are heard, in LUFS: the music all through, the others at their loudest
MUSIC_LEVEL = -24
AMBIENCE, STEP, BUTTON = -33, -31, -29
BLOW, CRY, SPELL, EVENT, BLAST = -24, -23, -22, -21, -19

EFFECTS = {
    "click": (BUTTON, lambda: tone(900, 0.06, 1200, overtones=(1, 0.2))),
    "coin": (EVENT, lambda: notes(0.07, 1319, BELL, 0, 5)),
    "pay": (EVENT, lambda: notes(0.06, 1047, BELL, 7, 3, 0, 12)),
    "bell": (BUTTON, lambda: together(tone(262, 2.5, overtones=PLUCK), tone(629, 1.8), tone(1110, 1))),
    "done": (EVENT, lambda: notes(0.09, 523, PLUCK, 0, 4, 7)),
    "levelup": (EVENT, lambda: notes(0.09, 523, PLUCK, 0, 4, 7, 12, 16, 19)),
    "vic": (EVENT, lambda: notes(0.15, 392, HORN, 0, 0, 0, 5, 9, 12)),
    "fail": (EVENT, lambda: notes(0.28, 330, HORN, 0, -2, -4, -5, -12)),
    "battlestart": (EVENT, lambda: notes(0.22, 196, HORN, 0, 0, 7)),
    "fight": (EVENT, lambda: row(0.12, blade(1500), blade(1900), blade(2300))),
    "speedup": (EVENT, lambda: notes(0.035, 698, PLUCK, 0, 2, 4, 5, 7, 9, 11, 12)),
    "deliver": (EVENT, lambda: magic(260, 1040, 0.8, 0, 7, 12)),
    "pickup": (EVENT, lambda: tone(600, 0.2, 1200, 3, (1, 0.3))),
    "forest": (AMBIENCE, lambda: together(wind(500, 2500), *(
        after(at, tone(2600, 0.1, 3300, 2, attack=0.02) * 0.3) for at in (0.8, 0.96, 1.12, 1.9, 2.06)
    ))),
    "iceland": (AMBIENCE, lambda: wind(250, 900)),
    "grave": (AMBIENCE, lambda: together(
        wind(60, 250), row(1.1, tone(1500, 0.4, 1100), tone(1200, 0.4, 900)) * 0.5
    )),
    "footstep1": (STEP, lambda: noise(0.12, 300, 2500)),
    "footstep2": (STEP, lambda: noise(0.18, 1500, 7000, 3)),
    "footstep3": (STEP, lambda: thud(120, 0.1, 1500)),
    "airship": (BLAST, lambda: tone(70, 1.4, 95, 1, HORN, 0.3) * (1.5 + numpy.sin(70 * _time(1.4)))),
    "explo1": (BLAST, blast),
    # Which soldier has which stands in SoundManager.cpp
    "hit1": (BLOW, lambda: thud(70, 0.25, 700)),
    "hit2": (BLOW, lambda: blade(2300)),
    "hit3": (BLOW, lambda: together(noise(0.35, 300, 5000, 8), tone(180, 0.15, 70))),
    "hit4": (BLOW, lambda: magic(700, 1400, 0.35, 0, 7)),
    "hit5": (BLOW, lambda: row(0.12, noise(0.12, 500, 3000, 1, attack=0.08), thud(140, 0.1))),
    "hit6": (BLOW, lambda: together(thud(110, 0.2), crack(2, 400, 1800))),
    "hit7": (BLOW, lambda: together(blade(1200), thud(90, 0.2))),
    "hit8": (BLOW, lambda: tone(420, 0.4, 160, 2, HORN)),
    "hit9": (BLOW, lambda: row(0.05, *(tone(pitch, 0.06) for pitch in (900, 1250, 800, 1100)))),
    "hit11": (BLOW, lambda: voice(120, 90, 0.3, "a", 0.8)),
    "hit12": (BLOW, lambda: together(thud(100, 0.15), voice(90, 80, 0.25, "u", 0.6) * 0.3)),
    "hit13": (BLOW, lambda: magic(1500, 500, 0.4, 0, 6)),
    "hit14": (BLOW, lambda: magic(350, 1100, 0.3, 0, overtones=HORN)),
    "hit15": (SPELL, lambda: row(0.12, *(voice(pitch, 330, 0.13, "i", 0.2) for pitch in (600, 540, 480, 420)))),
    "hit16": (BLOW, lambda: together(thud(55, 0.5, 500), crack(2, 300, 1500))),
    "hit17": (SPELL, lambda: magic(880, 330, 0.7, 0, 3, 7)),
    "hit18": (SPELL, lambda: together(noise(0.8, 600, 5000, 3, attack=0.1), tone(220, 0.7, 880, 2))),
    "drop1": (BLOW, lambda: together(thud(85, 0.2), crack(2, 1500, 5000) * 0.7)),
    "drop2": (BLOW, lambda: row(0.07, thud(200, 0.08, 2500), thud(240, 0.08, 2500))),
    "drop3": (BLOW, lambda: together(thud(65, 0.25), row(0.05, blade(2600), blade(3100)) * 0.7)),
    "drop5": (BLOW, lambda: together(thud(50, 0.45, 400), crack(4, 500, 2200))),
    "drop6": (BLOW, lambda: together(thud(75, 0.25, 600), voice(130, 110, 0.25, "o", 0.3) * 0.4)),
    "drop7": (BLOW, lambda: together(noise(0.5, 200, 1500, 2, attack=0.1), tone(200, 0.5, 110, 2, HORN) * 0.3)),
    "death1": (CRY, lambda: voice(95, 55, 0.9, "o", 0.7)),
    "death2": (CRY, lambda: voice(230, 120, 0.5, "a", 0.2)),
    "death3": (CRY, lambda: voice(190, 150, 0.35, "e", 0.2)),
    "death5": (CRY, lambda: voice(620, 300, 0.4, "i", 0.3)),
    "death6": (CRY, lambda: together(voice(160, 90, 0.6, "a", 0.2), after(0.3, blade(1800)))),
    "death7": (CRY, lambda: row(0.6, tone(330, 0.9, 90, 1, HORN), blast(0.5))),
    "death8": (CRY, lambda: together(crack(7, 250, 1600), tone(90, 0.8, 50))),
    "death9": (CRY, lambda: voice(140, 190, 0.8, "e", 0.7)),
    "death10": (CRY, lambda: together(noise(0.8, 2500, 8000, 2, attack=0.1), voice(500, 250, 0.7, "e", 0.3) * 0.4)),
    "death11": (CRY, lambda: row(0.3, voice(300, 520, 0.35, "u", 0.1), voice(520, 260, 0.6, "u", 0.1))),
    "death12": (CRY, lambda: voice(260, 110, 0.3, "u", 0.3)),
    "death13": (CRY, lambda: voice(130, 60, 0.6, "e", 1)),
    "death14": (CRY, lambda: voice(85, 75, 1.1, "u", 0.4)),
    "death15": (CRY, lambda: voice(700, 900, 0.7, "i", 0.4)),
    "h2death": (CRY, lambda: together(voice(210, 110, 0.8, "o", 0.2), magic(900, 200, 0.8, 0, 7) * 0.5)),
    "h1spell1": (SPELL, lambda: together(blade(900), magic(220, 440, 0.9, 0, 7))),
    "h1spell2_1": (SPELL, lambda: together(voice(130, 210, 0.8, "a", 0.4), blade(700))),
    "h1spell2_2": (SPELL, lambda: together(voice(150, 240, 0.7, "o", 0.4), blade(800))),
    "h1spell3": (SPELL, lambda: together(blast(0.8), magic(330, 110, 0.9, 0, 7))),
    "h2spell1": (SPELL, lambda: together(noise(0.9, 400, 3000, 2, attack=0.3), magic(440, 660, 0.9, 0, 4))),
    "h2spell2_1": (SPELL, lambda: magic(440, 880, 0.9, 0, 4, 7, 11)),
    "h2spell2_2": (SPELL, lambda: magic(494, 988, 0.9, 0, 3, 7, 10)),
    "h2spell3": (SPELL, lambda: notes(0.08, 523, BELL, 24, 19, 16, 12, 7, 4)),
    "h3spell1": (SPELL, lambda: magic(700, 175, 0.9, 0, 6)),
    "h3spell2": (SPELL, lambda: together(voice(110, 60, 0.9, "u", 0.5), magic(220, 233, 0.9, 0, 1) * 0.5)),
    "h3spell3_1": (SPELL, lambda: together(noise(0.8, 1500, 6000), magic(300, 600, 0.9, 0, 6, 12) * 0.5)),
    "h3spell3_2": (SPELL, lambda: together(noise(0.8, 1000, 5000), magic(270, 600, 0.9, 0, 5, 11) * 0.5)),
}
UNUSED = (BUTTON, lambda: tone(300, 0.1))  # the game has files that it never plays


def loudness(ears, seconds=0.4):
    """Of the loudest moment, by ITU-R BS.1770: rumbles count less, hisses more."""
    size = 2 ** (ears.shape[1] + RATE).bit_length()
    pitches = numpy.fft.rfftfreq(size, 1 / RATE)
    weight = pitches**2 / (pitches**2 + 38**2) * (1 + 0.585 * pitches**2 / (pitches**2 + 1700**2))
    power = numpy.cumsum((numpy.fft.irfft(numpy.fft.rfft(ears, size) * weight, size) ** 2).sum(0))
    window = int(RATE * seconds)
    return 10 * numpy.log10((power[window:] - power[:-window]).max() / window) - 0.69


def make(name):
    if name in MUSIC:
        ears = MUSIC[name]()
        change = MUSIC_LEVEL - loudness(ears, ears.shape[1] / RATE)
    else:
        level, maker = EFFECTS.get(name, UNUSED)
        ears = numpy.tile(maker(), (2, 1))
        change = level - loudness(ears)
    ears *= 10 ** (change / 20)
    data = io.BytesIO()
    with wave.open(data, "wb") as file:
        file.setnchannels(2)
        file.setsampwidth(2)
        file.setframerate(RATE)
        file.writeframes((ears.T.clip(-1, 1) * 32767).astype("<i2").tobytes())
    return data.getvalue()
