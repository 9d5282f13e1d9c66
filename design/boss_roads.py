"""What lies on the roads of the escort, the chase and the tree boss."""
PIECE, LANE = 500, 12
MARKS = {'j': 'chase_jump', 's': 'chase_slide'}                    # what makes the thief pass a bar
AFTER_ROW = 24                                                     # there he goes to the lane for the next row
KERB = 20                                                          # where those wait who go for the bus
POINTS = {'l': ('sprout_point', -9), 'm': ('sprout_point', 0), 'r': ('sprout_point', 9),     # what stands in a grove, and where
          'L': ('wolf_point', -9), 'M': ('wolf_point', 0), 'R': ('wolf_point', 9), '<': ('snow_sentry', -15), '>': ('snow_sentry', 15)}


class Chased:
    """A group of obstacles, with the marks that lead the thief through it on the way of the coins."""

    def __init__(self, group):
        self.group, self.name, self.kind = group, f'chased_{group.name}', f'chased_{group.kind}'

    def layout(self, place, mirrored):
        yield from self.group.layout(place, mirrored)
        begins = 0
        for at, row, lane in zip(self.group.places, self.group.moves, self.group.way()):
            lane = getattr(self.group, 'board', lane)
            yield f'<obstacle name="chase_road" at="0 0 {begins}" lane="{2 - lane if mirrored else lane}"/>'
            if row[lane].lower() in MARKS:
                yield f'<obstacle name="{MARKS[row[lane].lower()]}" at="0 0 {at}"/>'
            begins = at + AFTER_ROW


class Ambush:
    """Enemies at the kerbs, who let the bus pass and then run after it."""

    def __init__(self, name, sides):
        self.name, self.kind, self.sides = name, 'escort', sides.split()

    def layout(self, *_):
        yield f'<obstacle name="collect"><points localPosition="0,0,{PIECE - 10}"/></obstacle>'

    def enemies(self, mirrored):
        yield f'  <node name="{self.name}" active="false">'
        for number, sides in enumerate(self.sides):
            z = round(PIECE * (number + .5) / len(self.sides))
            for side in sides.strip('.'):
                x = KERB * (1 if (side == 'r') != bool(mirrored) else -1)
                yield f'    <use template="world/bosses/parts/ambush" name="{side}{number + 1}" at="{x} 0 {z}"/>'
        yield '  </node>'


class Grove:
    """Spawn points, evenly spread over a piece, with checkpoints between them."""

    def __init__(self, name, points):
        self.name, self.kind, self.points = name, 'grove', points.split()

    def layout(self, *_):
        yield '<obstacle name="checkpoints" at="0 0 0"/>'
        for number, letter in enumerate(self.points):
            name, x = POINTS[letter]
            yield f'<obstacle name="{name}" at="{x} 0 {round(PIECE * (number + .5) / len(self.points))}" turn="0 180 0"/>'
