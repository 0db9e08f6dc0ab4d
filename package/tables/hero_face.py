"""The faces that a player can choose for his hero. The first is what his skeleton shows anyway."""
import scenery

FACES = 6


def table(sizes):
    rows = []
    for hero in "hero_soulblade", "hero_orcthunder", "hero_magister":
        skeleton = scenery.make("ui_head_" + hero, sizes)
        looks = [skeleton.index[name] for name in ("skin_body", "skin_head")]
        rows += [
            {"id": face, "hero_t": hero, "v": [{"b": bone, "a": face} for bone in looks if face]}
            for face in range(FACES)
        ]
    return {"face_l": rows}
