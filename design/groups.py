"""What lies on a straight piece of road: groups of obstacles, coins and sights, as roads.txt describes them in letters.

A group's `layout` gives the records of its obstacles and coins. On a road that bends, climbs or parts they follow its line.
"""
import pathlib

import blocks
import shaped_roads

TEXT = blocks.read(pathlib.Path(__file__).parent / 'roads.txt')

LANE, PIECE = 12, 500                                              # how far apart lanes are; how long a piece is

BARS = {'j': ('jump', 'ab'), 's': ('slide', 'ab'), 'o': ('round', 'abc')}
PLAIN = 'jsor.+'                                                   # these letters have a meaning of their own in the rows of a group
for line in TEXT['things']:
    assert len(line[0]) == 1 and line[0].lower() not in PLAIN, f'{line.place}: "{line[0]}" is no free letter'
    assert line[0] == line[0].lower(), f'{line.place}: capitals are for the coins'
THINGS = {letter: (passed, file, int(lanes)) for letter, passed, file, lanes, _ in TEXT['things']}
TRAPS = {'cherry': {'s': ['drum'], 'o': ['thorns']},                   # in place of bars, now and then; none of them kills
         'volcano': {'j': ['spikes', 'spike_trap'], 'o': ['flame_jet', 'glass_machine']},
         'snow': {'j': ['spikes'], 'o': ['glass_machine']}}
BESIDE = {'cherry': ['sliding_board'], 'volcano': ['arm_machine', 'sawing_machine']}      # in place of the brown ones, in the right lane
TRAP_EACH = 3                                                      # so many places of a lane: one has a trap, where there is one
ROLLING = {'meadow': 'barrel', 'cherry': 'barrel', 'volcano': 'cart', 'royal': 'barrel'}
ROLLS_FROM, ROLLS = 260, 50                                        # a snowball: when the hero is so near; so fast
SNAIL_WAKES, SNAIL_CREEPS, SNAIL_ASIDE = 320, 7, 11                # it is in its lane when he is there
BOMBER_CALLED = -421                                               # then its bombs land near the rows of a raid, however fast he is: BigPlane.xml

APART, HEIGHT = 24, 7                                              # of coins
ARC = (15, 24, 28, 24, 15)                                         # over a low bar
ARC_BEGINS = -33                                                   # before the bar: the middle coin lies 15 beyond it
AFTER_ROW, BEFORE_ROW = 40, 20                                     # free of coins
UNDER_BAR = 48                                                     # so far a row of coins goes on
LEAST_COINS, MOST_COINS = 3, 8
BOARD, FLIGHT, FLIGHT_HEIGHT = 85, 330, 38                         # where a springboard lies; how far and high it throws: tantiao.xml
GIFT_BEFORE_END = 30
SAFE, CHECKPOINT = ('solo', 'gentle'), 480                         # kinds of rows with a checkpoint behind them, and where it lies
ROWS = {name: [int(at) for at in places.split()] for name, places in TEXT['rows']}


def number(value):
    return f'{value:g}'


def move(cell):
    """The plain letter that is passed in the same way."""
    passed = THINGS.get(cell.lower(), [cell])[0]
    return passed.upper() if cell.isupper() else passed


class Group:
    """Rows of three lanes, and the way through them that the coins take."""

    def __init__(self, name, kind, rows):
        self.name, self.kind, self.rows = name, kind, rows.split()
        assert kind in ROWS, f'{name}: no kind of [rows] is called "{kind}"'
        self.places = ROWS[kind]
        self.moves = [''.join(map(move, row)) for row in self.rows]
        assert len(self.rows) == len(self.places), f'{name}: {len(self.rows)} rows, {kind} has {len(self.places)}'

    def way(self):
        """The lane in which each row is passed: where the text says so, else where it is free, with the fewest lane changes."""
        ways = {lane: (0, ()) for lane in range(3)}
        for row in self.moves:
            marked = any(cell in '+JS' for cell in row)
            ways = {lane: min((cost + 2 * abs(lane - before) + (cell in 'jsJS'), way + (lane,)) for before, (cost, way) in ways.items())
                    for lane, cell in enumerate(row) if (cell in '+JS' if marked else cell not in 'or')}
        return min(ways.values())[1]

    def layout(self, place, mirrored):
        """The records of this group on a piece."""
        rows, way = self.rows, self.way()
        if mirrored:
            rows, way = [row[::-1] for row in rows], [2 - lane for lane in way]
        if self.kind == 'raid':
            yield bomber(rows)
        if self.kind in SAFE:
            yield f'<obstacle name="checkpoint" at="0 0 {CHECKPOINT}"/>'
        yield from (record for at, row in zip(self.places, rows) for record in obstacles(place, self.name, at, row.lower()))
        free = 0                                                       # from here on there is room for coins
        for at, row, lane in zip(self.places, rows, way):
            x, cell = LANE * (lane - 1), move(row[lane])
            if cell == 'J':
                yield arc(x, at)
            else:
                end = at + UNDER_BAR if cell == 'S' else at - BEFORE_ROW
                count = min((end - free) // APART + 1, MOST_COINS)
                if count >= LEAST_COINS:
                    yield coins(x, end - APART * (count - 1), [(0, HEIGHT, APART * i) for i in range(count)])
            free = at + max(AFTER_ROW, UNDER_BAR + APART if cell in 'JS' else 0)
        yield pickup(LANE * (way[-1] - 1), free)


class Flight(Group):
    """A springboard in the first lane named, coins along the way through the air, and a row below it."""

    def __init__(self, name, kind, rows):
        board, row = rows.split()
        super().__init__(name, kind, row)
        self.board = 'lmr'.index(board)

    def layout(self, place, mirrored):
        row, x = self.rows[0], LANE * (self.board - 1) * (-1 if mirrored else 1)
        yield f'<obstacle name="tantiao" at="{x} 0 {BOARD}"/>'
        yield from obstacles(place, self.name, self.places[0], (row[::-1] if mirrored else row).lower())
        flown = [APART * i / FLIGHT for i in range(1, FLIGHT // APART)]
        yield coins(x, BOARD, [(0, round(HEIGHT + 4 * FLIGHT_HEIGHT * way * (1 - way), 1), round(FLIGHT * way)) for way in flown])
        yield pickup(x, PIECE - 10)


class Coins:
    """A piece without obstacles, and what waits at its end for the next ones."""

    def __init__(self, name, lines, gift='', kind='coins'):
        self.name, self.lines, self.gift, self.kind = name, lines.split(), gift, kind

    def layout(self, _, mirrored):
        last = 0
        for line in self.lines:
            yield from (f'<obstacle name="speed_plate" at="{LANE * ("LMR".index(letter) - 1) * (-1 if mirrored else 1)} 0 {20 + APART * i}"/>'
                        for i, letter in enumerate(line) if letter in 'LMR')
            lanes = [('lmr'.index(letter) - 1) * (-LANE if mirrored else LANE) if letter in 'lmr' else None for letter in line]
            start = None
            for i, lane in enumerate([*lanes, None]):
                if lane is not None and start is None:
                    start = i
                elif lane is None and start is not None:
                    row = lanes[start:i]
                    bent = [(row[max(k - 1, 0)] + 2 * x + row[min(k + 1, len(row) - 1)]) / 4 for k, x in enumerate(row)]
                    yield coins(0, 20 + APART * start, [(x, HEIGHT, APART * k) for k, x in enumerate(bent)])
                    last, start = row[-1], None
        if self.gift:
            yield f'<obstacle name="{self.gift}" at="{last} 0 {PIECE - GIFT_BEFORE_END}"/>'
        yield pickup(last, PIECE - 10)


class Sight(Coins):
    """Coins, and in the middle of the road something to see."""

    def __init__(self, name, lines, thing, at):
        super().__init__(name, lines, kind='sight')
        self.thing, self.at = thing, at

    def layout(self, place, mirrored):
        for thing, at in zip(self.thing.split(), self.at.split()):
            yield f'<obstacle name="{thing}" at="0 0 {at}"/>'
        yield from super().layout(place, mirrored)


class Along:
    """Groups of straight pieces, one behind the other on a road that bends, climbs or parts."""

    def __init__(self, name, kind, groups):
        self.name, self.kind, self.groups = name, kind, groups.split()

    def layout(self, place, _):
        ways = shaped_roads.ways_of(place)
        for model in ways:
            if model.startswith(self.kind):
                for k, name in enumerate(self.groups):
                    if name != '.' and not (model == 'fork_left' and k == 0):      # there the branches are still one road
                        records = next(group for group in STRAIGHT if group.name == name).layout(place, model == 'fork_left')
                        yield from (shaped_roads.bent(ways[model], record, k * PIECE) for record in records)


def obstacles(place, name, at, row):
    """What blocks a row: one thing for each lane, or one for several beside each other."""
    lane = 0
    while lane < 3:
        cell = row[lane]
        width = len(row[lane:]) - len(row[lane:].lstrip(cell))
        if cell == 'r':
            width = 1
            yield rolling(place, LANE * (lane - 1), at)
        elif cell in THINGS:
            _, file, lanes = THINGS[cell]
            assert width >= lanes, f'{name}: {file} takes {lanes} lanes'
            width = lanes
            if file:
                yield special(file, LANE * (lane + (width - 1) / 2 - 1), at)
        elif cell in BARS:
            kind, looks = BARS[cell]
            width = width if (cell == 'o' and width == 2) or (cell != 'o' and width == 3) else 1
            which = len(name) + at + lane
            traps = (lane == 2 and cell == 'o' and BESIDE.get(place)) or TRAPS.get(place, {}).get(cell)
            trap = traps[which // TRAP_EACH % len(traps)] if traps and width == 1 and which % TRAP_EACH == 0 else None
            thing = trap or f'{place}_{kind}_{looks[which % len(looks)]}{("", "_two", "_wide")[width - 1]}'
            yield (f'<obstacle name="{thing}" '
                   f'at="{number(LANE * (lane + (width - 1) / 2 - 1))} 0 {at}"/>')
        else:
            width = 1
        lane += width


def rolling(place, x, at):
    if place in ROLLING:
        return f'<obstacle name="rolling_{ROLLING[place]}" at="{x} 0 {at}" turn="0 180 0"/>'
    return (f'<obstacle name="snowmove" at="{x} 0 {at}"><snow movePosition="0 0 {-ROLLS_FROM}">'
            f'<ball snowName="snowball" offset="0 0 {ROLLS_FROM}" speed="{ROLLS}"/></snow></obstacle>')


def special(file, x, at):
    """One of the things with a letter of their own. Two of them come from the kerb, and are turned about on the right."""
    turn = ' turn="0 180 0"' if x > 0 and file in ('Snail', 'stone_door') else ''
    if file == 'Snail':
        x += SNAIL_ASIDE if turn else -SNAIL_ASIDE
        return f'<obstacle name="Snail" at="{number(x)} 0 {at}"{turn}><snail distance="{SNAIL_WAKES}" speed="{SNAIL_CREEPS}"/></obstacle>'
    return f'<obstacle name="{file}" at="{number(x)} 0 {at}"{turn}/>'


def bomber(rows):
    """Its mark, with a drop for each row."""
    drops = [[str(lane) for lane, cell in enumerate(row) if cell == 'b'] for row in rows]
    return (f'<obstacle name="BombPlane" at="0 0 {BOMBER_CALLED}"><raid>'
            + ''.join(f'<bomb roadIndex="{" ".join(lanes)}"><range min="{len(lanes)}" max="{len(lanes)}"/></bomb>' for lanes in drops) + '</raid></obstacle>')


def coins(x, at, places):
    """A row of coins; its path ends one step behind the last one. A straight one needs but its ends."""
    straight = len({place[:2] for place in places}) == 1
    path = [*places, (*places[-1][:2], places[-1][2] + APART)]
    path = path[::len(places)] if straight else path
    points = ' '.join(','.join(map(number, point)) for point in path)
    return f'<obstacle name="money" at="{x} 0 {at}"><spline coinCount="{len(places)}" localPosition="{points}"/></obstacle>'


def arc(x, at):
    """Coins over a low bar."""
    return coins(x, at + ARC_BEGINS, [(0, height, APART * i) for i, height in enumerate(ARC)])


def pickup(x, at):
    return f'<obstacle name="collect"><points localPosition="{x},0,{at}"/></obstacle>'


STRAIGHT = [*(Group(*fields) for fields in TEXT['groups']), *(Flight(*fields) for fields in TEXT['flights']), *(Coins(*fields) for fields in TEXT['coins']),
            *(Sight(*fields) for fields in TEXT['sights']), *(Coins(*fields, kind='treasure') for fields in TEXT['treasure']),
            *(Coins(*fields, kind='calm') for fields in TEXT['calm'])]
ALONG = [Along(*fields) for fields in TEXT['along']]
