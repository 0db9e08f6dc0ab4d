"""Where the player can go on the world map and in the mystery land: the tables list these places, and the pictures
lead their roads through them. Points count from the lower left."""

# The flags of each set of maps.
WORLD = {
    "meadow": [(190, 170), (330, 280), (480, 170), (640, 260)],
    "snowfield": [(190, 280), (330, 170), (490, 280), (650, 180)],
    "heights": [(190, 180), (340, 290), (500, 180), (650, 280)],
    "wood": [(190, 280), (330, 170), (490, 280), (650, 180)],
    "basement": [(170, 190), (240, 300), (320, 150), (390, 300), (470, 150), (540, 300), (610, 170), (680, 260)],
}

# The nodes of the mystery land, over all three of its pictures.
MYSTERY = [(230 + 238 * i, 370 if i % 2 else 220) for i in range(12)]
