#!/usr/bin/env python3
"""Makes the pieces of road of all places, what stands in their lanes, and the sequences of all levels from roads.txt.

A place has twelve pieces: three roads, each with four surroundings. Each group of obstacles that its sequences ask for lies on
one piece in three, and on about every second one mirrored. Which ones follows from its name alone, so a new group moves no
other. Pieces with a shape of their own follow: a bridge, a gap, a ground to defend. A sequence draws from libraries that change
the surroundings from piece to piece.
"""
import pathlib
import re
import zlib

import blocks
import boss_roads
import shaped_roads
from table_file import write_template
from packs import Pack

FOLDER = pathlib.Path(__file__).parent
TEXT, LEVELS = blocks.read(FOLDER / 'roads.txt'), blocks.read(FOLDER / 'levels.txt')
PLACES = {'meadow': 1, 'cherry': 2, 'royal': 3, 'volcano': 4, 'snow': 5}       # with their scenes
BETWEEN = 'royal'                                                  # the second piece of its scene is the tunnel between two places
ENDLESS = 10
ROADS, SIDES = 'abc', 'abcd'                                       # models: any fits any
STILL = {('cherry', 'side_d'), ('meadow', 'rift'), *(('royal', model) for model in ('side_a', 'side_b', 'side_c', 'side_d', 'river', 'rift'))}  # surroundings in which nothing moves
SIDE_ORDER = 'abcadbcd'                                            # how surroundings follow one another

LANE, PIECE = 12, 500
TUNNEL = 300                                                       # a change of place takes seven or more of these pieces
TUNNEL_ROWS = 90, 240
OUT_OF_SIGHT = 100                                                 # So far on, what lies before the tunnel may go.
GATE = -14                                                         # before a tunnel, and clear of its rock
# What stands in a tunnel belongs to no place, and so not to the pool that changes there. A model for each lane, and the volume's depth, height and place.
TUNNEL_BARS = {'o': ('round_a', 'DeadTrigger', 'size="9 16 3" centre="0 8 -2"'), 'j': ('jump_a', 'Trap10Trigger', 'size="11 6 2" centre="0 3 0"')}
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
BOMBER_CALLED = -545                                               # then its bombs land near the rows of a raid: BigPlane.xml
LAST_WAVE = 'scene1_normal_defend3'                                # by this name a stop knows that it waits for the display's warning
STOP = 150                                                         # where the hero stands to defend himself
APART, HEIGHT = 24, 7                                              # of coins
ARC = (15, 24, 28, 24, 15)                                         # over a low bar
ARC_BEGINS = -33                                                   # before the bar: the middle coin lies 15 beyond it
AFTER_ROW, BEFORE_ROW = 40, 20                                     # free of coins
UNDER_BAR = 48                                                     # so far a row of coins goes on
LEAST_COINS, MOST_COINS = 3, 8
BOARD, FLIGHT, FLIGHT_HEIGHT = 85, 330, 38                         # where a springboard lies; how far and high it throws: tantiao.xml
GIFT_BEFORE_END = 30
LESSON_ROW, LESSON_BEGINS, LESSON_LENGTH = 310, 250, 45
SAFE, CHECKPOINT = ('solo', 'gentle'), 480                            # kinds of rows with a checkpoint behind them, and where it lies
CODES = {'(': 1, 'once': 2, 'story': 3, 'lessons': 100, 'unarmed': 101, 'boss': 102, 'petless': 103}        # of RoadManager
NEXT_PLACE = 200
ONLY_ONCE = {'(': 5, 'once': 1, 'story': 2}                           # the pieces after a code that don't come again
RESTS = {'calm', 'stroll', 'straight', 'coins'}
BATCH = 4                                                          # pieces that are laid together; only the first may fork
LANDMARK_SITE = ['  <LandmarkSite scenery="side" landmark="landmark"/> <node name="landmark" active="false"> <Model/> <ClipPlayer autoPlay="false"/> </node>']


def number(value):
    return f'{value:g}'


def move(cell):
    """The plain letter that is passed in the same way."""
    passed = THINGS.get(cell.lower(), [cell])[0]
    return passed.upper() if cell.isupper() else passed


def chance(name):
    """A number that only this name has. Python's own hash differs from run to run."""
    return zlib.crc32(name.encode())


class Group:
    """Rows of three lanes, and the way through them that the coins take."""

    def __init__(self, name, kind, rows):
        self.name, self.kind, self.rows = name, kind, rows.split()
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
                        records = next(group for group in GROUPS if group.name == name).layout(place, model == 'fork_left')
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


def make_bars():
    for place in PLACES:
        for kind, looks in BARS.values():
            wide = ('_two', 23) if kind == 'round' else ('_wide', 35)
            for look in looks:
                model = f'obstacles/{place}/{kind}_{look}'
                write_template('world/obstacles', f'{place}_{kind}_{look}', [f'<use template="world/bars/{kind}" name="{place}_{kind}_{look}" model="{model}"/>'])
                write_template('world/obstacles', f'{place}_{kind}_{look}{wide[0]}', [
                    f'<use template="world/bars/{kind}{wide[0]}" name="{place}_{kind}_{look}{wide[0]}" model="{model}{wide[0]}"/>'])


def piece_name(place, road, side):
    return f'scene_{place}_{ROADS.index(road) * len(SIDES) + SIDES.index(side) + 1}'


def surroundings(place, model):
    moves = '' if (place, model) in STILL else ' play="idle"'
    return f'  <set path="side" model="road/{place}/{model}"{moves}/>'


def group_lines(group, place, mirrored):
    return [f'    <group name="{group.name}">', *(f'      {record}' for record in group.layout(place, mirrored)), '    </group>']


def mirrored(group, side):
    """Whether a group lies the other way round on the pieces with these surroundings."""
    return (chance(group.name) // len(ROADS) + side) % 2


def make_pieces(place, packs, groups):
    """The twelve plain pieces of a place. Answers which groups lie on which."""
    laid = []
    for r, road in enumerate(ROADS):
        for s, side in enumerate(SIDES):
            name = piece_name(place, road, side)
            lines = [f'<use template="world/road_piece" name="{name}" model="road/{place}/road_{road}">',
                     surroundings(place, f'side_{side}'), *LANDMARK_SITE, '  <node name="obstacles"> <ExtractObstruct>']
            own = packs + [group for group in groups if (chance(group.name) + s) % len(ROADS) == r]
            for k, group in enumerate(own, 1):
                laid.append((r * len(SIDES) + s + 1, k, [group.name, group.kind], side))
                lines += group_lines(group, place, mirrored(group, s))
            lines += ['  </ExtractObstruct> </node>', f'  <EnemyGroup enemys="{" ".join(pack.name for pack in packs)}"/>',
                      *(line for pack in packs for line in pack.enemies(mirrored(pack, s)))]
            write_template('world/roads', name, [*lines, '</use>'])
    return laid


def shapes(place):
    """Pieces with a shape of their own, by the words that ask for them: their road's model, what else stands there, and their groups."""
    def of_kind(kind, groups=GROUPS):
        return [group for group in groups if group.kind == kind]

    stop = [*LANDMARK_SITE, '  <set defend="/stop"/>', f'  <use template="world/defend_stop" name="stop" at="0 0 {STOP}"/>']
    planks = f'  <use template="world/plank_bridge" name="bridge" at="0 0 {ROWS["gap"][1]}"/>'
    forks = {('fork',): ('', shaped_roads.fork(place), of_kind('fork', ALONG))} if place in shaped_roads.FORKED else {}
    return {('bridge',): ('bridge', [surroundings(place, 'river')], of_kind('easy')),
            ('gap',): ('gap', [surroundings(place, 'rift'), planks], of_kind('gap')),
            ('stand', 'stand_stones'): ('road_a', [surroundings(place, 'side_a'), *stop], [Coins(name, 'mmmm', kind=name) for name in ('stand', 'stand_stones')]),
            ('last_wave',): ('road_b', [surroundings(place, 'side_c'), *stop], [Coins('last_wave', 'mmmm')]),
            ('bend',): ('', shaped_roads.bend(place), of_kind('bend', ALONG)),
            ('hill',): ('', shaped_roads.hill(place), of_kind('hill', ALONG)),
            ('cliff',): ('', shaped_roads.hill(place) + shaped_roads.broken_edge(place), [Along('cliff', 'hill', 'ledge_coins swing')]),
            **forks}


def make_place(place):
    """All its pieces. Answers their names, and which groups lie on which: (piece, number of the group, words for it, side or None)."""
    words = {word for road, at, *_ in LEVELS['roads'] if at == place for word in words_of(SEQUENCES.get(road, 'coins'))}
    words |= set(words_of(dict(TEXT['endless']).get(place, '')))
    packs, groups = ([group for group in some if {group.name, group.kind} & words and group.kind != 'gap'] for some in (PACKS, GROUPS))
    names, laid = [piece_name(place, road, side) for road in ROADS for side in SIDES], make_pieces(place, packs, groups)
    for asked, (road, more, own) in shapes(place).items():
        if not words & set(asked):
            continue
        names.append(LAST_WAVE if 'last_wave' in asked else f'scene_{place}_{len(names) + 1}')
        model = f' model="road/{place}/{road}"' if road else ''
        lines = [f'<use template="world/road_piece" name="{names[-1]}"{model}>', *more, '  <node name="obstacles"> <ExtractObstruct>']
        for k, group in enumerate(own, 1):
            laid.append((len(names), k, [group.kind if group.kind in asked else asked[0]], None))
            lines += group_lines(group, place, False)
        write_template('world/roads', names[-1], [*lines, '  </ExtractObstruct> </node>', '</use>'])
    if place == BETWEEN:
        names.insert(1, make_tunnel())
        laid = [(piece + (piece > 1), *rest) for piece, *rest in laid]
    return ' '.join(names), laid


def make_lessons():
    """The pieces that teach the moves. Answers their names."""
    names = []
    for k, (move, row, rows_of_coins) in enumerate(TEXT['lessons'], 1):
        name, fields = f'scene_jiaoxue_{k}', rows_of_coins.split()
        records = [*obstacles('meadow', name, LESSON_ROW, row.lower())]
        if 'J' in row:
            records.append(arc(LANE * (row.index('J') - 1), LESSON_ROW))
        records += [coins(LANE * ('lmr'.index(lane) - 1), int(at), [(0, HEIGHT, APART * i) for i in range(int(count))])
                    for lane, at, count in zip(*[iter(fields)] * 3)]
        spot = (f'  <node name="lesson" layer="Marker" at="0 0 {LESSON_BEGINS + LESSON_LENGTH / 2}"> <TutorialTrigger type="{move}"/> '
                f'<BoxTrigger size="60 80 {LESSON_LENGTH}" centre="0 30 0"/> </node>')
        end = [f'  <node name="learnt" layer="Marker" at="0 0 {CHECKPOINT}"> <TutorialEndTrigger/> <SaveDataTrigger/> '
               '<BoxTrigger size="60 80 4" centre="0 30 0"/> </node>'] if k == len(TEXT['lessons']) else []
        write_template('world/roads', name, [
            f'<use template="world/road_piece" name="{name}" model="road/meadow/road_{ROADS[k % 3]}">',
            f'  <set path="side" model="road/meadow/side_{SIDES[k % 4]}" play="idle"/>', *LANDMARK_SITE, spot, *end,
            f'  <node name="obstacles"> <ExtractObstruct> <group name="{move}">', *(f'    {record}' for record in records),
            '  </group> </ExtractObstruct> </node>', '</use>'])
        names.append(name)
    return names


def tunnel_bars(rows):
    """What stands in the way there."""
    for at, row in zip(TUNNEL_ROWS, rows.split()):
        for lane, cell in enumerate(row):
            if cell != '.':
                model, harm, volume = TUNNEL_BARS[cell]
                yield (f'    <node layer="Track" at="{LANE * (lane - 1)} 0 {at}" model="obstacles/{BETWEEN}/{model}"> '
                       f'<{harm}/> <Wreck/> <BoxTrigger {volume}/> </node>')


def make_tunnel():
    """The piece that is crossed between two places: each time with other coins. Answers its name."""
    name, groups = 'scene3_tantiao', []
    for group, bars in ((Coins(name, lines), bars) for name, lines, bars in TEXT['tunnel']):
        rows = [(letters.start(), len(letters.group()), letters.group()[0]) for line in group.lines for letters in re.finditer(r'l+|m+|r+', line)]
        groups += [f'  <node name="{group.name}">', *(
            f'    <node at="{LANE * ("lmr".index(lane) - 1)} {HEIGHT} {20 + APART * start}"> <SplinePath/> <CoinAutoCreated coinCount="{count}"/> '
            f'<node name="from"/> <node name="to" at="0 0 {APART * count}"/> </node>' for start, count, lane in rows), *tunnel_bars(bars), '  </node>']
    shown = ' '.join(fields[0] for fields in TEXT['tunnel'])
    write_template('world/roads', name, [
        f'<use template="world/road_piece" name="{name}">', f'  <set path="side" model="road/between/tunnel" scale="1 1 {TUNNEL / PIECE}"/>',
        f'  <set path="end" at="0 0 {TUNNEL}"/> <set path="markers/end1" at="0 0 {TUNNEL - 10}"/>', f'  <SceneTransition coinGrounp="{shown}"/>',
        '  <PlaceGate/>', f'  <node name="gate" at="0 0 {GATE}" model="road/between/gate"> '
        '<node name="word" at="0 77 -4.5"> <Text3D size="15" colour="#fff2b0" outline="#3a1f80"/> </node> </node>',
        f'  <node name="entrance"> <node name="start_cab" tag="start" layer="Marker" at="0 0 {OUT_OF_SIGHT}"> '
        '<BoxTrigger size="60 80 4" centre="0 30 0"/> </node> </node>',
        '  <node name="indoors" layer="Marker" at="0 0 20"> <LevelTrigger level="2"/> <BoxTrigger size="60 80 4" centre="0 30 0"/> </node>',
        f'  <node name="outdoors" layer="Marker" at="0 0 {TUNNEL - 6}"> <CameraTrigger toLevel="6"/> <BoxTrigger size="60 80 4" centre="0 30 0"/> </node>',
        '  <node name="inside" layer="Track" at="0 0 130"> <LoadResourceTrigger/> <BoxTrigger size="60 80 4" centre="0 30 0"/> </node>', *groups, '</use>'])
    return name


def words_of(line, packages=False):
    """The words of a sequence; with `packages`, those joined by "+" stay one."""
    return line.replace('(', '( ').replace(')', ' ').replace('+', '+' if packages else ' ').split()


def check_forks(name, words):
    """A fork has two branches only at the head of a batch, so it must come there on every pass."""
    if 'fork' in words:
        assert not set(words) & set(CODES), f'{name}: codes would move its fork'
        assert all(k % BATCH == 0 for k, word in enumerate([*words, 'fork']) if word == 'fork'), f'{name}: a fork is not first of {BATCH} pieces'


def again(words):
    """The pieces that come when a sequence begins anew."""
    skipped = 0
    for word in words:
        if word in CODES:
            skipped = ONLY_ONCE.get(word, skipped)
        elif word != ')':
            if not skipped:
                yield word
            skipped = max(0, skipped - 1)


def check_rests(name, words):
    """Nobody is left without anything to do for long, also not where the end of a sequence meets its beginning."""
    rests = ''.join('.' if word in RESTS else 'x' for word in [*again(words)] * 2)
    assert '...' not in rests, f'{name}: nothing happens on three pieces in a row'


def lead_in(road, words):
    """Harmless pieces before a road's own first one, so that nobody is hurt while reading the goal or the story."""
    place, enemies = next((place, enemies) for name, place, enemies, *_ in LEVELS['roads'] if name == road)
    if 'fork' in words.split():
        return 'calm calm '
    if enemies or road in ('meadow_first', 'treasure'):                    # among enemies the slow first piece outlasts a story
        return ''
    if {'boss', 'grove_a', 'grove_b', 'elder', 'elder_run', 'beast'} & set(words_of(words)):      # the fight itself is two pieces away
        return 'calm '
    story = 'story calm calm ' * (road in WITH_STORY)                      # these two are left out when no story is told
    pieces = 1 if place in ('meadow', 'cherry') else 2                     # in the later lands the hero is faster
    return story + 'calm ' * (pieces - (words.split()[0] == 'coins'))      # coins hurt nobody either


def sequence(name, stretches):
    """The MapRandom of a road: of each stretch its scene, its place and its groups. Between two scenes lies the tunnel."""
    libraries, packages, lines, count = [], [], [], 0
    for scene, place, words in stretches:
        lines.append(f'    <scene SceneID="{scene}">')
        check_forks(name, words_of(words))
        for word in words_of(words, packages=True):
            if word in CODES:
                lines.append(f'      <map type="special" mapID="{CODES[word]}"/>')
                continue
            choices = []
            for part in word.split('+'):
                side = SIDE_ORDER[count % len(SIDE_ORDER)]
                choices.append([f'{piece}_{k}' for piece, k, called, at in LAID[place] if part in called and at in (side, None)])
                assert choices[-1], f'{name}: no group {part} in {place}'
                count += 1
            kind, known = ('library', libraries) if len(choices) == 1 else ('package', packages)
            maps = ','.join(choices[0] if len(choices) == 1 else [each[0] for each in choices])
            if (maps, word) not in known:
                known.append((maps, word))
            lines.append(f'      <map type="{kind}" mapID="{known.index((maps, word)) + 1}"/>')
        lines += [f'      <map type="special" mapID="{NEXT_PLACE}"/>'] * (len(stretches) > 1) + ['    </scene>']
    return [f'  <node name="{name}"> <MapRandom>', *lines, *(f'    <library info="{word}" maps="{maps}"/>' for maps, word in libraries),
            *(f'    <package info="{word}" maps="{maps}"/>' for maps, word in packages), '  </MapRandom> </node>']


ROWS = {name: [int(at) for at in places.split()] for name, places in TEXT['rows']}
GROUPS = [*(Group(*fields) for fields in TEXT['groups']), *(Flight(*fields) for fields in TEXT['flights']), *(Coins(*fields) for fields in TEXT['coins']),
          *(Sight(*fields) for fields in TEXT['sights']), *(Coins(*fields, kind='treasure') for fields in TEXT['treasure']),
          *(Coins(*fields, kind='calm') for fields in TEXT['calm'])]
PACKS = [Pack(*fields) for fields in TEXT['packs']]                    # on every piece of a place, the first groups there
GROUPS += [*(boss_roads.Chased(group) for group in GROUPS if group.kind in ('easy', 'choose', 'spring')), *(boss_roads.Grove(*fields) for fields in TEXT['groves'])]
PACKS += [boss_roads.Ambush(*fields) for fields in TEXT['ambushes']]
WITH_STORY = {road for _, _, road, _, _, _, story, _ in LEVELS['levels'] if story}
RUNS = {road for _, _, road, goal, *_ in LEVELS['levels'] if goal.split()[0] in ('distance', 'coin', 'scroll')}
SEQUENCES = {road: lead_in(road, words) + words for road, words in TEXT['sequences']}
for each in RUNS:
    check_rests(each, words_of(SEQUENCES[each]))
ALONG = [Along(*fields) for fields in TEXT['along']]
make_bars()
PIECES, LAID = {}, {}
for each in PLACES:
    PIECES[each], LAID[each] = make_place(each)
scenes = ' '.join(f'scene{scene}="{PIECES[place]}"' for place, scene in PLACES.items())
roads = [line for name, place, *_ in LEVELS['roads'] for line in sequence(name, [(PLACES[place], place, SEQUENCES.get(name, 'coins'))])]
endless = sequence('endless', [(PLACES[place] if k else ENDLESS, place, words) for k, (place, words) in enumerate(TEXT['endless'])])
write_template('world', 'level_roads', ['<node name="level_roads">', f'  <RoadManager tutorials="{" ".join(make_lessons())}" {scenes}',
                                  f'    endlessScene10="{PIECES["meadow"]}"/>', *roads, *endless, '</node>'])
