"""Missiles, spells, fire and smoke."""
import math
import random
import re

import scenes
import signs
from canvas import INK, Canvas, colour, fade, own_hue, shade
from look import *


def effect_tone(name):
    return next(
        (
            tone
            for word, tone in [
                ("ice|froz|snow|magi_i", (170, 225, 255, 255)),
                ("poison|green|heal|cure|elf", (140, 230, 110, 255)),
                ("purple|spell|magic_", (190, 130, 250, 255)),
                ("thunder|light|yellow|star", (255, 236, 120, 255)),
                ("mp|blue", (110, 180, 255, 255)),
                ("red|hp|blood", (255, 110, 100, 255)),
                ("smoke|ash|mist", (208, 204, 200, 255)),
            ]
            if re.search(word, name)
        ),
        (255, 176, 84, 255),
    )


def glow(c, name):
    c.glow(c.w / 2, c.h / 2, min(c.w, c.h) / 2, effect_tone(name), max(1.0, c.w / c.h))


def smoke(c, name):
    rng = random.Random(name)
    tone = (90, 84, 90, 220) if "black" in name else (226, 222, 216, 220)
    for _ in range(5):
        r = min(c.w, c.h) * rng.uniform(0.16, 0.28)
        c.dot(c.w / 2 + rng.uniform(-0.25, 0.25) * c.w, c.h / 2 + rng.uniform(-0.25, 0.25) * c.h, r, tone, 0)


def fire(c, name):
    """Frames of one fire differ in height and lean."""
    n = number(name)
    signs.flame(
        c,
        c.w * (0.5 + 0.04 * (n % 3 - 1)),
        c.h * 0.52,
        min(c.w * (0.44 + 0.05 * (n % 2)), c.h * 0.48),
        (120, 90, 220, 255)
        if "purple" in name
        else (90, 190, 90, 255)
        if "green" in name
        else (240, 120, 40, 255),
    )


def wave(c, name):
    tone = effect_tone(name)
    r = min(c.w, c.h)
    c.oval(2, 2, c.w - 2, c.h - 2, fade(tone, 70), max(3, r * 0.06), tone)
    c.oval(c.w * 0.18, c.h * 0.18, c.w * 0.82, c.h * 0.82, fade(tone, 60), max(2, r * 0.03), shade(tone, 1.4))


def burst(c, name):
    tone = effect_tone(name)
    r = min(c.w, c.h) / 2 - 1
    c.star(c.w / 2, c.h / 2, r, r * 0.55, 9 + own_hue(name) % 4, tone, 1.5, own_hue(name))
    c.star(c.w / 2, c.h / 2, r * 0.6, r * 0.34, 9, shade(tone, 1.6), 0)


def slash(c, name):
    tone = effect_tone(name)
    c.shape(
        [
            (c.w * 0.04, c.h * 0.9),
            (c.w * 0.3, c.h * 0.3),
            (c.w * 0.95, c.h * 0.05),
            (c.w * 0.55, c.h * 0.42),
            (c.w * 0.3, c.h * 0.75),
        ],
        tone,
        1,
        shade(tone, 0.7),
    )
    c.line([(c.w * 0.12, c.h * 0.8), (c.w * 0.4, c.h * 0.36), (c.w * 0.86, c.h * 0.1)], WHITE, 2)


def lightning(c, name):
    rng = random.Random(name)
    points = [(c.w * (0.5 + (rng.uniform(-0.34, 0.34) if 0 < i < 6 else 0)), c.h * i / 6) for i in range(7)]
    c.line(points, (120, 160, 255, 150), c.w * 0.2)
    c.line(points, (255, 250, 200, 255), c.w * 0.08)


def ice(c, name):
    c.shape(
        [
            (c.w * 0.5, 1),
            (c.w * 0.85, c.h * 0.25),
            (c.w * 0.97, c.h * 0.8),
            (c.w * 0.6, c.h * 0.98),
            (c.w * 0.15, c.h * 0.94),
            (c.w * 0.03, c.h * 0.45),
        ],
        (170, 220, 250, 170),
        1.5,
        (90, 150, 210, 255),
    )
    c.line([(c.w * 0.3, c.h * 0.25), (c.w * 0.2, c.h * 0.6)], WHITE, 2.5)


def rubble(c, name):
    rng = random.Random(name)
    tone = effect_tone(name) if re.search("purple|green", name) else (150, 130, 116, 255)
    for _ in range(5):
        x, y, r = (
            rng.uniform(0.2, 0.8) * c.w,
            rng.uniform(0.3, 0.85) * c.h,
            min(c.w, c.h) * rng.uniform(0.1, 0.24),
        )
        scenes.rock(c, x, y + r / 2, r, shade(tone, rng.uniform(0.8, 1.2)))


def shout(text_of):
    def draw(c, name):
        burst(c, "red" + name)
        text = text_of[number(name) // 10 % len(text_of)]
        c.text(text, c.w / 2, c.h / 2, c.w * 0.8, c.h * 0.5, WHITE, INK)

    return draw


def missile(c, name):
    w, h = c.w, c.h
    if "arrow" in name:
        c.line([(w * 0.1, h / 2), (w * 0.9, h / 2)], WOOD, 3)
        c.shape([(w * 0.98, h / 2), (w * 0.76, h * 0.2), (w * 0.76, h * 0.8)], signs.STEEL)
    elif re.search("bullet|shell|powder|missile", name):
        c.oval(w * 0.08, h * 0.15, w * 0.92, h * 0.85, (84, 84, 96, 255))
        c.oval(w * 0.2, h * 0.24, w * 0.5, h * 0.45, WHITE, 0)
    elif "stone" in name:
        scenes.rock(c, w / 2, h - 2, w * 0.48)
    else:
        c.glow(
            w / 2,
            h / 2,
            min(w, h) / 2,
            effect_tone("mp" if "magi" in name else "purple" if "mage" in name else "green"),
        )
        c.dot(w / 2, h / 2, min(w, h) * 0.22, WHITE, 0)


def sheep(c, name):
    """Heads and eyes of the sheep that a spell makes of somebody; the heads are dressed like him."""
    w, h = c.w, c.h
    if "eye" in name:
        c.dot(w / 2, h / 2, min(w, h) * 0.36, WHITE)
        c.dot(w * 0.45, h * 0.52, min(w, h) * 0.16, INK, 0)
    elif "head" in name:
        tone = colour(own_hue(name), 0.5, 0.85)
        for x, y in (0.25, 0.3), (0.5, 0.18), (0.75, 0.3), (0.84, 0.55):
            c.dot(w * x, h * y, min(w, h) * 0.2, PAPER)
        c.oval(w * 0.16, h * 0.28, w * 0.78, h * 0.94, (96, 80, 78, 255), 2)
        c.line([(w * 0.2, h * 0.34), (w * 0.78, h * 0.3)], tone, 6)
    else:
        for x, y in (0.3, 0.4), (0.6, 0.35), (0.45, 0.65), (0.72, 0.62):
            c.dot(w * x, h * y, min(w, h) * 0.26, PAPER)


def claws(c, name):
    for i in range(3):
        x = c.w * (0.24 + 0.26 * i)
        c.shape(
            [
                (x - 4, c.h * 0.05),
                (x + c.w * 0.08, c.h * 0.5),
                (x - c.w * 0.1, c.h * 0.97),
                (x - c.w * 0.03, c.h * 0.5),
            ],
            (255, 120, 90, 255),
            2,
            (140, 30, 40, 255),
        )


def slime(c, name):
    tone = (132, 178, 78, 255) if "mud" in name else (96, 158, 128, 255)
    c.oval(c.w * 0.04, c.h * 0.08, c.w * 0.96, c.h * 0.96, tone)
    c.oval(c.w * 0.62, c.h * 0.2, c.w * 0.78, c.h * 0.34, shade(tone, 1.5), 0)


def bubble(c, name):
    """Empty: what its owner thinks of is laid on it."""
    w, h = c.w, c.h
    c.box(w * 0.06, h * 0.08, w * 0.94, h * 0.74, PAPER, 0, h * 0.2)
    c.shape([(w * 0.24, h * 0.66), (w * 0.18, h * 0.94), (w * 0.5, h * 0.7)], PAPER, 0)
    c.outline(1.5)


def shadow(c, name):
    """Softer outside: the largest fighters stand on the same shadow as all others."""
    for room in 2, 4, 6:
        c.oval(room, room / 2 + 1, c.w - room, c.h - room / 2 - 1, (20, 18, 30, 34), 0)


def frames(image):
    """An animation cut into frames: a fire that burns, or drops and sparks that fly apart."""
    columns = math.ceil(math.sqrt(image.frames))
    width, height = image.width // columns, image.height // math.ceil(image.frames / columns)
    sheet = Canvas(image.width, image.height)
    tone = next(
        tone
        for word, tone in [("blood", signs.RED), ("magic", signs.VIOLET), ("", YELLOW)]
        if word in image.name
    )
    for i in range(image.frames):
        c = Canvas(width, height)
        part = (i + 1) / image.frames
        if "fire" in image.name:
            signs.flame(
                c,
                width * (0.5 + 0.05 * (i % 3 - 1)),
                height * 0.55,
                min(width, height) * (0.4 + 0.04 * (i % 2)),
            )
        else:
            rng = random.Random(image.name)
            for _ in range(14 if "heavy" in image.name else 8):
                angle, far = rng.uniform(0, math.tau), rng.uniform(0.3, 1) * part
                c.dot(
                    width / 2 + math.cos(angle) * far * width * 0.44,
                    height / 2 + math.sin(angle) * far * height * 0.44,
                    max(0.6, 4.5 * (1.1 - part)),
                    fade(tone, 255),
                    1,
                    shade(tone, 0.6),
                )
        sheet.paste(c.finish(), (i % columns + 0.5) * width, (i // columns + 0.5) * height)
    return sheet.finish()


RULES = [
    (
        "sp_* ss_sphere* particle_* streak eye_shot magi_spell_* soul_spell_* camp_lottery_light",
        glow,
    ),
    (
        "sp_spell_sphere* sp_sr_*_light sp_sr_*_tail sp_tele_sp* endpoint_light* sp_exline*",
        glow,
    ),
    ("sp_unit_shadow battle_hpmpshadow camp_barrack_shadow sp_campshadow sp_shadowcampfire", shadow),
    ("bigmap_itemshadow", shadow),
    ("battle_manga_*", shout(["BAM!", "", "BLOCK", "IMMUNE", "MISS"])),  # a critical hit shows its number
    ("sp_stun1", icon(signs.star)),
    ("sp_poison", icon(signs.skull)),
    ("airstrikes_missile* copter_shell ents_stone goblin_powder shooter_*", missile),
    ("mage_ball magi_ball medusa_ball", missile),
    ("farslime_mud sp_poisonbubble", slime),
    ("sweetsheep*", sheep),
    ("magi_spell_3", lambda c, name: sheep(c, "head")),
    ("magi_spell_4", icon(signs.heart, (70, 170, 70, 255))),
    ("magi_spell_5", icon(signs.leaf)),
    ("magi_spell_6", icon(signs.snow)),
    ("sp_rams_claw*", claws),
    ("sp_flamecut_* sp_*_slash_* sp_sw_* sp_sword_spell_*", slash),
    ("sp_thunder[0-9]* sp_thunderlightning*", lightning),
    ("sp_frozonwave* sp_icefrozen*", ice),
    ("sp_*smoke* *_drop_smoke unit_gunsmoke* camp_campsmoke particle_blacksmoke airshi_exsmoke", smoke),
    ("sp_*fire* soul_flame_* rams_fire map?_firestation*", fire),
    ("sp_*brokenfloor sp_speelcirclepiece* sp_sr_*_bang *sp_sr_*end[0-9] sp_sr_*_rock", rubble),
    ("sp_heal_circle sp_speelcircle* sp_*spell_square* sp_spell_twist* sp_sr_*_wave* sp_*_shock*", wave),
    (
        "sp_thunder_sr_roar sp_halo* sp_tele_s[qw]a* sp_tele_squaretele ss_twist* organ_*_halo path_flaghalo",
        wave,
    ),
    ("sp_clickpartical sp_critical* sp_ex[0-9]* sp_explor* sp_sr_*_explor* sp_sr_*_impact", burst),
    ("sp_spell_flash ss_flash sp_tele_sprite bigmap_flash*", burst),
    ("battle_hpball", icon(signs.potion, RED)),
    ("battle_mpball", icon(signs.potion, BLUE)),
    ("battle_hp* battle_elfhpup sp_heal_vertical sp_hero_hp", icon(signs.heart)),
    ("battle_mp* sp_hero_mp", icon(signs.drop)),
    ("sp_finger", icon(signs.hand)),
    ("sp_herothinkboard", bubble),
    ("sp_defenseup sp_denfenseup* sp_war_shield", icon(signs.shield)),
    ("sp_denfenseupsword sp_war_dagger", icon(signs.sword)),
    ("ui_skill", icon(signs.spiral)),
    ("*_seq[0-9]_*", frames),
]
