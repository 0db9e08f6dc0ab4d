"""Names and descriptions of what comes in series: the heroes' equipment and the smith's materials."""

SLOTS = [
    ("helmet", "头盔"),
    ("weapon", "武器"),
    ("armour", "铠甲"),
    ("trousers", "护腿"),
    ("boots", "战靴"),
    ("ring", "戒指"),
]
SUITS = {  # the first piece of a hero, and his suits
    28000: [
        ("Mercenary", "佣兵"),
        ("Knight's", "骑士"),
        ("Wolf", "狼王"),
        ("Night", "暗夜"),
        ("Fury", "狂怒"),
        ("Frost", "冰霜"),
        ("Ember", "余烬"),
    ],
    30000: [
        ("Hunter's", "猎手"),
        ("Black iron", "黑铁"),
        ("Bear", "巨熊"),
        ("Rock", "岩石"),
        ("Rage", "暴怒"),
        ("Frost", "冰霜"),
        ("Thunder", "雷霆"),
    ],
    32000: [
        ("Apostle's", "使徒"),
        ("Forest", "森林"),
        ("Moon", "月光"),
        ("Flame", "烈焰"),
        ("Cleric's", "牧师"),
        ("Frost", "冰霜"),
        ("Star", "星辰"),
    ],
}
SHARED = [("Traveller's", "旅者"), ("Old", "古老")]  # for every hero, from 26000
SHARED_NOTES = "Fits every hero, and can stand in for a piece of a suit.", "所有英雄通用，可代替套装中的一件。"
RING = len(SLOTS) - 1  # belongs to no suit
RING_NOTES = "Goes with every suit.", "可与任何套装搭配。"
SHARED_RING_NOTES = "Fits every hero, and goes with every suit.", "所有英雄通用，可与任何套装搭配。"

BASIC = [
    ("Iron", "铁"),
    ("Leather", "皮革"),
    ("Cotton", "棉花"),
    ("Sinew", "兽筋"),
    ("Hide", "兽皮"),
    ("Spar", "晶石"),
]  # from 11000
ORIGINS = [
    ("Meadow", "草原"),
    ("Forest", "森林"),
    ("Snow", "雪原"),
    ("Cave", "洞窟"),
    ("Ash", "灰烬"),
    ("Storm", "风暴"),
    ("Moon", "月光"),
    ("Dragon", "巨龙"),
]
THINGS = [
    ("plume", "羽饰"),
    ("edge", "利刃"),
    ("plate", "甲片"),
    ("cloth", "布料"),
    ("sole", "鞋底"),
    ("gem", "宝石"),
    ("claw", "利爪"),
    ("horn", "号角"),
    ("dust", "粉尘"),
    ("resin", "树脂"),
]


def rows():
    """(id, English name and description, Chinese name and description)"""
    for first, suits in (SUITS | {26000: SHARED}).items():
        for suit, (english, chinese) in enumerate(suits):
            own_notes = f"Belongs to the {english} suit.", f"{chinese}套装的一部分。"
            for place, (slot, chinese_slot) in enumerate(SLOTS):
                if suits is SHARED:
                    note, chinese_note = SHARED_RING_NOTES if place == RING else SHARED_NOTES
                else:
                    note, chinese_note = RING_NOTES if place == RING else own_notes
                yield (
                    first + suit * len(SLOTS) + place,
                    (f"{english} {slot}", note),
                    (chinese + chinese_slot, chinese_note),
                )
    for i, (english, chinese) in enumerate(BASIC):
        yield 11000 + i, (english, "The smith needs a lot of it."), (chinese, "铁匠需要很多。")
    for i in range(75):
        (origin, chinese_origin), (thing, chinese_thing) = ORIGINS[i // len(THINGS)], THINGS[i % len(THINGS)]
        yield (
            11010 + i,
            (f"{origin} {thing}", "The smith knows what to make of it."),
            (chinese_origin + chinese_thing, "铁匠知道它的用处。"),
        )
