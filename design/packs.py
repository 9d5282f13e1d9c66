"""Packs of enemies on a piece of road, as the block [packs] of roads.txt describes them."""
import re
from typing import NamedTuple

from groups import APART, HEIGHT, PIECE, coins

STAGGER = 36                           # each line of a wave stands this far behind the one before it
BOMB_LEAD = 84                         # a bomb lands this far before its wave, so that it has passed when they can be struck
ACROSS = {'1': -1, '2': -.62, '3': 0, '4': .62, '5': 1}


class Kind(NamedTuple):
    template: str                      # of content/world/places
    reach: float                       # how far from the middle line its outer places are
    height: float = 0
    middle: float = 0                  # Its place 3. A bomb lies just beside the hero's way there: he passes it, and a stroke doesn't.


KINDS = {                              # by the letters that stand for them in roads.txt
    'c': Kind('crow', 31),
    'w': Kind('prowling_crow', 31),
    'i': Kind('idle_crow', 31),
    'y': Kind('weaving_crow', 31),
    'k': Kind('carrier', 29),
    'n': Kind('idle_carrier', 29),
    'd': Kind('prowling_carrier', 29),
    'f': Kind('fleeing_carrier', 29),
    's': Kind('stone_man', 24),
    'r': Kind('rising_stone_man', 24),
    'g': Kind('prowling_stone_man', 24),
    'm': Kind('marching_stone_man', 24),
    'b': Kind('bat', 50, 4),
    'h': Kind('sinking_bat', 50, 4),
    'l': Kind('wheeling_bat', 50, 4),
    'q': Kind('whirling_bat', 50, 4),
    'p': Kind('plane', 50, 32),
    'o': Kind('circling_plane', 50, 32),
    'u': Kind('rising_plane', 50),
    'v': Kind('level_plane', 50, 12),
    'z': Kind('fleeing_plane', 50, 12),
    't': Kind('whirling_plane', 50, 12),
    'x': Kind('bomb', 18, middle=6),
    'e': Kind('bomb', 18, middle=6),
}
# Enemies that stay about their place stand no further to the right than this: the item buttons would cover them, and take the taps.
RIGHTMOST = {'i': 18, 'n': 18, 't': 36, 'q': 36, 'l': 36}
FINDS = {'W': 'weapon0', 'S': 'skill1'}                       # the digit is the close-up that shows it
FURY = 'F'
FIND_AT = 40
SWITCHES = {'[': ('enter', 20), ']': ('exit', 310)}
COINS_AT, COINS = 100, 6               # of an opening


def placed(wave):
    """Its enemies and bombs: in which line of it each one comes, its letter and its place. Those that share a letter come side by side."""
    return [(line, letter, place) for line, (letter, places) in enumerate(re.findall(r'(\w)(\d+)', wave)) for place in places]


class Pack:
    """Waves of enemies, evenly spread over a piece. Nothing else lies there: coins would hide them."""

    def __init__(self, name, kind, waves):
        self.name, self.kind, self.waves = name, kind, waves.split()

    def layout(self, *_):
        if FURY in self.waves:
            yield f'<obstacle name="double_attack" at="0 0 {FIND_AT}"/>'
        yield f'<obstacle name="collect"><points localPosition="0,0,{PIECE - 10}"/></obstacle>'

    def enemies(self, mirrored):
        """The group node with its slots. It is turned towards the hero, and so are the enemies."""
        yield f'  <node name="{self.name}" at="0 0 {PIECE}" turn="0 180 0" active="false">'
        yield '    <use template="world/checkpoints" name="checkpoints"/>'
        for number, wave in enumerate(self.waves):
            if wave in SWITCHES:
                mode, z = SWITCHES[wave]
                yield (f'    <node name="{mode}" layer="Marker" at="0 0 {PIECE - z}"> <TouchChangedTrigger touchMode="{mode}"/> '
                       '<BoxTrigger size="60 80 4" centre="0 30 0"/> </node>')
            elif wave in FINDS:
                places = ' '.join(f'/{self.name}/{letter}{number + 2}_{rank}' for rank, (_, letter, _) in enumerate(placed(self.waves[number + 1]), 1))
                yield (f'    <node name="{FINDS[wave]}" at="0 0 {PIECE - FIND_AT}" turn="0 180 0"> '
                       f'<EnemySquare isSquenceAppear="true"> <group places="{places}"/> </EnemySquare> </node>')
            elif wave != FURY:
                yield from self.slots(number, wave, mirrored)
        yield '  </node>'

    def slots(self, number, wave, mirrored):
        front = round(PIECE * (number + .5) / len(self.waves))
        stagger = 0 if self.kind == 'lesson' else STAGGER      # the lesson stops the hero: all of a wave must be in reach by then
        for rank, (line, letter, place) in enumerate(placed(wave), 1):
            kind = KINDS[letter]
            x = (round(kind.reach * ACROSS[place]) or kind.middle) * (1 if mirrored else -1)
            x = max(x, -RIGHTMOST.get(letter, kind.reach))     # the group is turned round, so that -x is the player's right
            z = front - BOMB_LEAD if letter == 'x' else front + stagger * line
            yield f'    <use template="world/places/{kind.template}" name="{letter}{number + 1}_{rank}" at="{x} {kind.height} {PIECE - z}"/>'


class Opening(Pack):
    """The last wave of a pack alone, and coins before it: a level can begin here, since there is time to read its goal."""

    def __init__(self, pack):
        *before, last = pack.waves
        super().__init__(f'opening_{pack.name}', f'opening_{pack.kind}', ' '.join(['.' for _ in before] + [last]))

    def layout(self, *_):
        yield coins(0, COINS_AT, [(0, HEIGHT, APART * k) for k in range(COINS)])
        yield from super().layout()
