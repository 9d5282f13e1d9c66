#!/usr/bin/env python3
"""Makes the pieces of road of all places, what stands in their lanes, and the sequences of all levels from roads.txt.

A place has twelve pieces: three roads, each with four surroundings. Each group of obstacles lies on one piece in three, and on
every second one mirrored. The thirteenth is a bridge. A sequence draws from libraries that change the surroundings from piece to piece.
"""
import pathlib
import re

import blocks
import table_file

FOLDER = pathlib.Path(__file__).parent
TEXT, LEVELS = blocks.read(FOLDER / 'roads.txt'), blocks.read(FOLDER / 'levels.txt')
PLACES = {'meadow': 1, 'cherry': 2, 'volcano': 4, 'snow': 5}       # with their scenes; 3 holds what lies between two places
ENDLESS = 10
ROADS, SIDES = 'abc', 'abcd'                                       # models: any fits any
STILL = {('cherry', 'd')}                                           # surroundings in which nothing moves
SIDE_ORDER = 'abcadbcd'                                            # how surroundings follow one another

LANE, PIECE = 12, 500
STANDS = {'L': -22, 'l': -LANE, 'm': 0, 'r': LANE, 'R': 22}           # enemies
BARS = {'j': ('jump', 'ab'), 's': ('slide', 'ab'), 'o': ('round', 'abc')}
TRAPS = {'cherry': {'j': ['sliding_stones'], 's': ['pendulum'], 'o': ['thorns']},
         'volcano': {'j': ['spikes', 'spike_trap'], 's': ['pendulum'], 'o': ['saw', 'glass_machine']},
         'snow': {'j': ['spikes', 'sliding_stones'], 'o': ['glass_machine']}}
BESIDE = {'cherry': ['stone_door'], 'volcano': ['arm_machine', 'sawing_machine']}      # in place of the brown ones, in the right lane
TRAP_EACH = 3                                                      # so many places of a lane: one has a trap, where there is one
ROLLING = {'meadow': 'barrel', 'cherry': 'barrel', 'volcano': 'cart', 'snow': 'snowball'}
APART, HEIGHT = 24, 7                                              # of coins
ARC = (15, 24, 28, 24, 15)                                         # over a low bar
ARC_BEGINS = -33                                                   # before the bar: the middle coin lies 15 beyond it
AFTER_ROW, BEFORE_ROW = 40, 20                                     # free of coins
UNDER_BAR = 48                                                     # so far a row of coins goes on
LEAST_COINS, MOST_COINS = 3, 8
BOARD, FLIGHT, FLIGHT_HEIGHT = 85, 330, 38                         # where a springboard lies; how far and high it throws: tantiao.xml
GIFT_BEFORE_END = 30
LESSON_ROW, LESSON_BEGINS, LESSON_LENGTH = 310, 250, 45
CODES, NEXT_PLACE = {'lessons': 100, '(': 1}, 200                   # of RoadManager


def number(value):
    return f'{value:g}'


class Group:
    """Rows of three lanes, and the way through them that the coins take."""

    def __init__(self, name, kind, rows):
        self.name, self.kind, self.rows = name, kind, rows.split()
        self.places = ROWS[kind]
        assert len(self.rows) == len(self.places), f'{name}: {len(self.rows)} rows, {kind} has {len(self.places)}'

    def way(self):
        """The lane in which each row is passed: where the text says so, else where it is free, with the fewest lane changes."""
        ways = {lane: (0, ()) for lane in range(3)}
        for row in self.rows:
            marked = any(cell in '+JS' for cell in row)
            ways = {lane: min((cost + 2 * abs(lane - before) + (cell in 'jsJS'), way + (lane,)) for before, (cost, way) in ways.items())
                    for lane, cell in enumerate(row) if (cell in '+JS' if marked else cell not in 'or')}
        return min(ways.values())[1]

    def layout(self, place, mirrored):
        """The records of this group on a piece."""
        rows, way = self.rows, self.way()
        if mirrored:
            rows, way = [row[::-1] for row in rows], [2 - lane for lane in way]
        yield from (record for at, row in zip(self.places, rows) for record in obstacles(place, self.name, at, row.lower()))
        free = 0                                                       # from here on there is room for coins
        for at, row, lane in zip(self.places, rows, way):
            x, cell = LANE * (lane - 1), row[lane]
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


class Pack:
    """Enemies, and coins in the middle lane: there the hero runs while a finger strikes."""

    def __init__(self, name, kind, rows):
        self.name, self.kind, self.rows = name, kind, rows.split()

    def layout(self, *_):
        yield coins(0, 40, [(0, HEIGHT, APART * i) for i in range(MOST_COINS)])
        yield coins(0, 280, [(0, HEIGHT, APART * i) for i in range(MOST_COINS)])
        yield pickup(0, PIECE - 10)

    def enemies(self, mirrored):
        """Their places. The group is turned to the hero, and so are they."""
        yield f'  <node name="{self.name}" at="0 0 {PIECE}" turn="0 180 0" active="false">'
        for i, row in enumerate(self.rows):
            z = PIECE - round(PIECE * (i + 0.5) / len(self.rows))
            for lane in row.strip('.'):
                x = STANDS[lane] * (1 if mirrored else -1)
                yield f'    <use template="world/enemy_place" name="{lane}{i + 1}" at="{x} 0 {z}"/>'
        yield '  </node>'


def obstacles(place, name, at, row):
    """What blocks a row: one thing for each lane, or one for several beside each other."""
    lane = 0
    while lane < 3:
        cell = row[lane]
        width = len(row[lane:]) - len(row[lane:].lstrip(cell))
        if cell == 'r':
            width = 1
            yield f'<obstacle name="rolling_{ROLLING[place]}" at="{LANE * (lane - 1)} 0 {at}" turn="0 180 0"/>'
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
    return f'<obstacle name="collect" point="{x},{HEIGHT},{at}"/>'


def template(folder, name, lines):
    _, note = table_file.head()
    table_file.write(name, '\n'.join([note, *lines, '']), folder)


def make_bars():
    for place in PLACES:
        for kind, looks in BARS.values():
            wide = ('_two', 23) if kind == 'round' else ('_wide', 35)
            for look in looks:
                model = f'obstacles/{place}/{kind}_{look}'
                template('world/obstacles', f'{place}_{kind}_{look}', [f'<use template="world/bars/{kind}" name="{place}_{kind}_{look}" model="{model}"/>'])
                template('world/obstacles', f'{place}_{kind}_{look}{wide[0]}', [
                    f'<use template="world/bars/{kind}{wide[0]}" name="{place}_{kind}_{look}{wide[0]}" model="{model}{wide[0]}"/>'])


def piece_name(place, road, side):
    return f'scene_{place}_{ROADS.index(road) * len(SIDES) + SIDES.index(side) + 1}'


def make_pieces(place, groups):
    """The pieces of a place. Answers which groups lie on which: (piece, number of the group, group, side)."""
    laid = []
    for r, road in enumerate(ROADS):
        for s, side in enumerate(SIDES):
            name, moves = piece_name(place, road, side), '' if (place, side) in STILL else ' play="idle"'
            lines = [f'<use template="world/road_piece" name="{name}" model="road/{place}/road_{road}">',
                     f'  <set path="side" model="road/{place}/side_{side}"{moves}/>', '  <node name="obstacles"> <ExtractObstruct>']
            own = PACKS + [group for k, group in enumerate(groups) if (k + s) % len(ROADS) == r]
            for k, group in enumerate(own, 1):
                laid.append((r * len(SIDES) + s + 1, k, group, side))
                lines += [f'    <group name="{group.name}">', *(f'      {record}' for record in group.layout(place, (s + k) % 2)), '    </group>']
            lines += ['  </ExtractObstruct> </node>', f'  <EnemyGroup enemys="{" ".join(pack.name for pack in PACKS)}"/>',
                      *(line for k, pack in enumerate(PACKS) for line in pack.enemies((s + k) % 2))]
            template('world/roads', name, [*lines, '</use>'])
    return laid


def make_bridge(place, groups):
    """The road crosses a river, lava or the sea."""
    name, number_of_piece = bridge_name(place), len(ROADS) * len(SIDES) + 1
    lines = [f'<use template="world/road_piece" name="{name}" model="road/{place}/bridge">', f'  <set path="side" model="road/{place}/river" play="idle"/>',
             '  <node name="obstacles"> <ExtractObstruct>']
    for group in groups:
        lines += [f'    <group name="{group.name}">', *(f'      {record}' for record in group.layout(place, False)), '    </group>']
    template('world/roads', name, [*lines, '  </ExtractObstruct> </node>', '</use>'])
    return [(number_of_piece, k, group, 'bridge') for k, group in enumerate(groups, 1)]


def bridge_name(place):
    return f'scene_{place}_{len(ROADS) * len(SIDES) + 1}'


def make_lessons():
    """The pieces that teach the moves. Answers their names."""
    names = []
    for k, (move, row, rows_of_coins, word, height) in enumerate(TEXT['lessons'], 1):
        name, fields = f'scene_jiaoxue_{k}', rows_of_coins.split()
        records = [*obstacles('meadow', name, LESSON_ROW, row.lower())] if row else []
        if 'J' in row:
            records.append(arc(LANE * (row.index('J') - 1), LESSON_ROW))
        records += [coins(LANE * ('lmr'.index(lane) - 1), int(at), [(0, HEIGHT, APART * i) for i in range(int(count))])
                    for lane, at, count in zip(*[iter(fields)] * 3)]
        spot = [f'  <node name="lesson" layer="Marker" at="0 0 {LESSON_BEGINS + LESSON_LENGTH / 2}"> <TutorialTrigger type="{move}" word="/word"/> '
                f'<BoxTrigger size="60 80 {LESSON_LENGTH}" centre="0 30 0"/> </node>',
                f'  <node name="word" at="0 {height} {LESSON_ROW + 2}"> <Text3D text="{word}" size="9" colour="#ffe873"/> </node>'] if move else []
        end = ['  <node name="learnt" layer="Marker" at="0 0 480"> <TutorialEndTrigger/> <SaveDataTrigger/> '
               '<BoxTrigger size="60 80 4" centre="0 30 0"/> </node>'] if k == len(TEXT['lessons']) else []
        template('world/roads', name, [
            f'<use template="world/road_piece" name="{name}" model="road/meadow/road_{ROADS[k % 3]}">',
            f'  <set path="side" model="road/meadow/side_{SIDES[k % 4]}" play="idle"/>', *spot, *end,
            f'  <node name="obstacles"> <ExtractObstruct> <group name="{move or "run"}">', *(f'    {record}' for record in records),
            '  </group> </ExtractObstruct> </node>', '</use>'])
        names.append(name)
    return names


def make_tunnel():
    """The piece that is crossed between two places: each time with other coins. Answers its name."""
    name, groups = 'scene3_tantiao', []
    for group in (Coins(*fields) for fields in TEXT['tunnel']):
        rows = [(letters.start(), len(letters.group()), letters.group()[0]) for line in group.lines for letters in re.finditer(r'l+|m+|r+', line)]
        groups += [f'  <node name="{group.name}">', *(
            f'    <node at="{LANE * ("lmr".index(lane) - 1)} {HEIGHT} {20 + APART * start}"> <SplinePath/> <CoinAutoCreated coinCount="{count}"/> '
            f'<node name="from"/> <node name="to" at="0 0 {APART * count}"/> </node>' for start, count, lane in rows), '  </node>']
    shown = ' '.join(fields[0] for fields in TEXT['tunnel'])
    template('world/roads', name, [
        f'<use template="world/road_piece" name="{name}" model="road/between/tunnel">', f'  <SceneTransition coinGrounp="{shown}"/>',
        '  <node name="entrance"> <node name="start_cab" tag="start" layer="Marker" at="0 0 10"> '
        '<BoxTrigger size="60 80 4" centre="0 30 0"/> </node> </node>',
        '  <node name="inside" layer="Marker" at="0 0 130"> <LoadResourceTrigger/> <BoxTrigger size="60 80 4" centre="0 30 0"/> </node>', *groups, '</use>'])
    return name


def sequence(name, stretches):
    """The MapRandom of a road: of each stretch its scene, its place and its groups. Between two scenes lies the tunnel."""
    libraries, lines, count = [], [], 0
    for scene, place, words in stretches:
        lines.append(f'    <scene SceneID="{scene}">')
        for word in words.replace('(', '( ').replace(')', ' ').split():
            if word in CODES:
                lines.append(f'      <map type="special" mapID="{CODES[word]}"/>')
                continue
            side = SIDE_ORDER[count % len(SIDE_ORDER)]
            maps = ','.join(f'{piece}_{k}' for piece, k, group, at in LAID[place]
                            if (at == side and word in (group.name, group.kind)) or at == word == 'bridge')
            assert maps, f'{name}: no group {word} in {place}'
            if (maps, word) not in libraries:
                libraries.append((maps, word))
            lines.append(f'      <map type="library" mapID="{libraries.index((maps, word)) + 1}"/>')
            count += 1
        lines += [f'      <map type="special" mapID="{NEXT_PLACE}"/>'] * (len(stretches) > 1) + ['    </scene>']
    return [f'  <node name="{name}"> <MapRandom>', *lines, *(f'    <library info="{word}" maps="{maps}"/>' for maps, word in libraries), '  </MapRandom> </node>']


ROWS = {name: [int(at) for at in places.split()] for name, places in TEXT['rows']}
GROUPS = [*(Group(*fields) for fields in TEXT['groups']), *(Flight(*fields) for fields in TEXT['flights']), *(Coins(*fields) for fields in TEXT['coins'])]
PACKS = [Pack(*fields) for fields in TEXT['packs']]                    # on every piece, the first groups there
TREASURE = [Coins(*fields, kind='treasure') for fields in TEXT['treasure']]
make_bars()
LAID = {place: make_pieces(place, GROUPS + TREASURE * (place == 'cherry')) + make_bridge(place, [group for group in GROUPS if group.kind == 'easy'])
        for place in PLACES}
SEQUENCES = dict(TEXT['sequences'])
PIECES = {place: ' '.join([*(piece_name(place, road, side) for road in ROADS for side in SIDES), bridge_name(place)]) for place in PLACES}
scenes = ' '.join(f'scene{scene}="{PIECES[place]}"' for place, scene in PLACES.items())
roads = [line for name, place, *_ in LEVELS['roads'] for line in sequence(name, [(PLACES[place], place, SEQUENCES.get(name, 'coins'))])]
endless = sequence('endless', [(PLACES[place] if k else ENDLESS, place, words) for k, (place, words) in enumerate(TEXT['endless'])])
template('world', 'level_roads', ['<node name="level_roads">', f'  <RoadManager tutorials="{" ".join(make_lessons())}" {scenes}',
                                  f'    scene3="{piece_name("meadow", "a", "a")} {make_tunnel()}" endlessScene10="{PIECES["meadow"]}"/>', *roads, *endless, '</node>'])
