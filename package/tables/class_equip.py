"""Which bones every class of unit shows, and which of their pictures."""
import figures

# The first class of a kind, and how many classes it has.
CLASSES = {
    "orge": (10, 3),
    "pikeman": (20, 3),
    "hackbuteer": (30, 3),
    "mage": (40, 3),
    "goblin": (50, 3),
    "knight": (60, 3),
    "copter": (70, 3),
    "ents": (80, 3),
    "viking": (90, 3),
    "medusa": (200, 1),
    "lycan": (210, 1),
    "skullshoot": (220, 1),
    "robber": (230, 1),
    "oric": (260, 3),
    "zombie": (270, 2),
    "witch": (280, 1),
    "rams": (290, 1),
    "hero_undead": (500, 1),
    "hero_orc": (510, 1),
    "hero_elf": (520, 1),
    "hero_soulblade": (530, 1),
    "hero_orcthunder": (540, 1),
    "hero_magister": (550, 1),
    "barrel": (610, 1),
    "rock": (620, 1),
}


def table(sizes):
    rows = []
    for kind, (first, count) in CLASSES.items():
        figure = figures.FIGURES["war_" + kind if kind.startswith("hero_") else "war_unit_" + kind](sizes)
        for variant in range(count):
            shown = [
                (i, bone)
                for i, bone in enumerate(figure.bones)
                if not bone.variants or variant in bone.variants
            ]
            rows.append(
                {
                    "t": first + variant,
                    "v": [{"b": i, "a": min(variant, max(0, len(bone.pictures) - 1))} for i, bone in shown],
                }
            )
    return {"classEquip_l": rows}
