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
from groups import ALONG, APART, BARS, CHECKPOINT, HEIGHT, LANE, PIECE, ROWS, STRAIGHT, TEXT, Along, Coins, arc, coins, obstacles
from packs import Opening, Pack
from table_file import write_template

LEVELS = blocks.read(pathlib.Path(__file__).parent / 'levels.txt')
PLACES = {'meadow': 1, 'cherry': 2, 'royal': 3, 'volcano': 4, 'snow': 5}       # with their scenes
BETWEEN = 'royal'                                                  # the second piece of its scene is the tunnel between two places
ENDLESS = 10
ROADS, SIDES = 'abc', 'abcd'                                       # models: any fits any
STILL = {('cherry', 'side_d'), ('meadow', 'rift'), *(('royal', model) for model in ('side_a', 'side_b', 'side_c', 'side_d', 'river', 'rift'))}  # surroundings in which nothing moves
SIDE_ORDER = 'abcadbcd'                                            # how surroundings follow one another where looks.txt has none for the level

TUNNEL = 300                                                       # a change of place takes seven or more of these pieces
TUNNEL_ROWS = 90, 240
OUT_OF_SIGHT = 100                                                 # So far on, what lies before the tunnel may go.
GATE = -14                                                         # before a tunnel, and clear of its rock
# What stands in a tunnel belongs to no place, and so not to the pool that changes there. A model for each lane, and the volume's depth, height and place.
TUNNEL_BARS = {'o': ('round_a', 'DeadTrigger', 'size="9 16 3" centre="0 8 -2"'), 'j': ('jump_a', 'Trap10Trigger', 'size="11 6 2" centre="0 3 0"')}
LAST_WAVE = 'scene1_normal_defend3'                                # by this name a stop knows that it waits for the display's warning
STOP = 150                                                         # where the hero stands to defend himself
LESSON_ROW, LESSON_BEGINS, LESSON_LENGTH = 310, 250, 45
CODES = {'(': 1, 'once': 2, 'story': 3, 'lessons': 100, 'unarmed': 101, 'boss': 102, 'petless': 103, 'else': 103}   # of RoadManager
NEXT_PLACE = 200
ONLY_ONCE = {'(': 5, 'once': 1, 'story': 2}                           # the pieces after a code that don't come again
RESTS = {'calm', 'stroll', 'straight', 'coins'}
BATCH = 4                                                          # pieces that are laid together; only the first may fork
LANDMARK_SITE = ['  <LandmarkSite scenery="side" landmark="landmark"/> <node name="landmark" active="false"> <Model/> <ClipPlayer autoPlay="false"/> </node>']


def chance(name):
    """A number that only this name has. Python's own hash differs from run to run."""
    return zlib.crc32(name.encode())


def make_bars():
    for place in PLACES:
        for kind, looks in BARS.values():
            wide = '_two' if kind == 'round' else '_wide'
            for look in looks:
                model = f'obstacles/{place}/{kind}_{look}'
                write_template('world/obstacles', f'{place}_{kind}_{look}', [f'<use template="world/bars/{kind}" name="{place}_{kind}_{look}" model="{model}"/>'])
                write_template('world/obstacles', f'{place}_{kind}_{look}{wide}', [
                    f'<use template="world/bars/{kind}{wide}" name="{place}_{kind}_{look}{wide}" model="{model}{wide}"/>'])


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
            **forks,
            ('golden_bend',): ('', shaped_roads.bend(place), [Along('golden_bend', 'bend', 'snake swing')]),
            ('golden_hill',): ('', shaped_roads.hill(place), [Along('golden_hill', 'hill', 'snake twins')])}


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
        name, fields = f'scene_jiaoxue_{k}', rows_of_coins.split()  # by this name MapManager knows that the piece has rows of coins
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
    name, groups = 'scene3_tantiao', []  # MapManager knows this name, too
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


GROUPS = [*STRAIGHT, *(boss_roads.Chased(group) for group in STRAIGHT if group.kind in ('easy', 'choose', 'spring')),
          *(boss_roads.Grove(*fields) for fields in TEXT['groves'])]
WAVES = [Pack(*fields) for fields in TEXT['packs']]
# On every piece of a place these are the first groups.
PACKS = [*WAVES, *map(Opening, WAVES), *(boss_roads.Ambush(*fields) for fields in TEXT['ambushes'])]
WITH_STORY = {road for _, _, road, _, _, _, story, _ in LEVELS['levels'] if story}
RUNS = {road for _, _, road, goal, *_ in LEVELS['levels'] if goal.split()[0] in ('distance', 'coin', 'scroll')}
SEQUENCES = {road: lead_in(road, words) + words for road, words in TEXT['sequences']}
for each in RUNS:
    check_rests(each, words_of(SEQUENCES[each]))
make_bars()
PIECES, LAID = {}, {}
for each in PLACES:
    PIECES[each], LAID[each] = make_place(each)
scenes = ' '.join(f'scene{scene}="{PIECES[place]}"' for place, scene in PLACES.items())
roads = [line for name, place, *_ in LEVELS['roads'] for line in sequence(name, [(PLACES[place], place, SEQUENCES.get(name, 'coins'))])]
endless = sequence('endless', [(PLACES[place] if k else ENDLESS, place, words) for k, (place, words) in enumerate(TEXT['endless'])])
write_template('world', 'level_roads', ['<node name="level_roads">', f'  <RoadManager tutorials="{" ".join(make_lessons())}" {scenes}',
                                  f'    endlessScene10="{PIECES["meadow"]}"/>', *roads, *endless, '</node>'])
