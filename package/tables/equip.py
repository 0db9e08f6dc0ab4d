"""What the heroes wear.

Each hero has seven suits of five pieces, and a ring to each; a piece's id is that of the hero's first one, plus six for every suit
before it, plus the place of its slot. art/heroes.py tells which look each suit has.
"""
import figures

HEROES = {
    "hero_soulblade": (3, 28000),
    "hero_orcthunder": (4, 30000),
    "hero_magister": (5, 32000),
}  # index, first id
SHARED = range(26000, 26009)  # for everybody
PLAIN, TRAVELLER, OLD = 0, 8, 9  # the looks that are no hero's own suit
NO_SUIT = -1  # rings: a suit's bonus takes the other five pieces
LEVELS = [0, 4, 8, 12, 16, 21, 26]  # the player's level for each suit
GROWTH = 0.08  # as with the units
QUALITIES = [1, 1.3, 1.7, 2.2]

# Slot: what a piece of the first suit gives. Whole numbers grow with the suits' levels and the qualities; shares
# gain a hundredth with each quality, since no smaller part of them counts.
SLOTS = {
    "el_helmet": {"hp": 60, "ar": 3},
    "el_weapon": {"at": 10, "crt": 0.02},
    "el_cloth": {"hp": 90, "ar": 4},
    "el_pants": {"hp": 50, "ar": 3},
    "el_shoe": {"hp": 40, "miss": 0.01},
    "el_decorate": {"mp": 20, "cd": 0.02},
}

# Basic materials by slot. Of the others each suit has ten: one for each slot, one for each hero, one for what
# everybody wears. The last five belong to no suit; some players have them from earlier.
BASIC = [11000, 11001, 11002, 11003, 11004, 11005]
SPECIAL = range(11010, 11085)
PER_SUIT = 10


def abilities(slot, level):
    def spread(value, quality):
        if isinstance(value, float):
            share = round(value + quality / 100, 2)
            return {"v_min": share, "v_max": share}
        middle = value * QUALITIES[quality] * (1 + GROWTH * level)
        return {"v_min": round(middle * 0.9), "v_max": round(middle * 1.1)}

    return [
        {"abili": [{"t": name} | spread(value, quality) for name, value in SLOTS[slot].items()]}
        for quality in range(len(QUALITIES))
    ]


def piece(id, hero, suit, place, own_material, skin):
    slot, level = list(SLOTS)[place], LEVELS[suit]
    return {
        "id": id,
        "g_id": NO_SUIT if slot == "el_decorate" else suit + 1,
        "t": hero,
        "e_t": slot,
        "lv": level,
        "breaknum": suit + 1,
        "i_coin": 100 * (suit + 1) ** 2,
        "i_time": 60 * (suit + 1),
        "metas": [
            BASIC[place],
            3 + suit,
            SPECIAL[suit * PER_SUIT + place],
            2 + suit // 2,
            own_material,
            1 + suit // 3,
        ],
        "breaks": [3 + suit, 2 + suit // 2, suit // 3],  # more than selling it brings, less than it took
        "idts": [3 + suit, 5 + 2 * suit, 9 + 3 * suit],
        "exps": [100 * (suit + 1), 300 * (suit + 1), 600 * (suit + 1)],
        "v": abilities(slot, level),
        "ab_s": skin,
    }


def dress(bones, slot, look):
    return [{"b": bones[bone], "a": look} for bone in figures.SLOTS[slot]]


def table(sizes):
    rows = []
    bones = figures.FIGURES["war_hero_soulblade"](sizes).index
    for name, (hero, first) in HEROES.items():
        if figures.FIGURES["war_" + name](sizes).index != bones:
            raise ValueError(f"{name}: what fits every hero needs the same bones in all of them")
        # What shows where nothing is worn, and the suits of what fits everybody: no items, hence without an id.
        rows += [
            {"id": -1, "g_id": look, "t": hero, "e_t": slot, "ab_s": dress(bones, slot, look)}
            for look in (PLAIN, TRAVELLER, OLD)
            for slot in SLOTS
            if (look, slot) != (PLAIN, "el_decorate")
        ]
        rows += [
            piece(
                first + suit * len(SLOTS) + place,
                hero,
                suit,
                place,
                SPECIAL[suit * PER_SUIT + 6 + hero - 3],
                dress(bones, slot, suit + 1),
            )
            for suit in range(len(LEVELS))
            for place, slot in enumerate(SLOTS)
        ]
    for i, id in enumerate(SHARED):
        look, place = TRAVELLER + i // len(SLOTS), i % len(SLOTS)
        skin = dress(bones, list(SLOTS)[place], look)
        suit = i * len(LEVELS) // len(SHARED)
        rows.append(piece(id, -1, suit, place, SPECIAL[suit * PER_SUIT + 9], skin))
    return {"equips_l": rows}
