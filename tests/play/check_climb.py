"""What the map costs a slow player: 1.6 strokes a second, the first 0.3 s after he could; one in five misses, never a boss; one move in ten fails.

No boss takes him too long or keeps him waiting. SEEDS=10 plays every level so often, LEVELS=24,37 only these. It prints what each
costs. From ten times on no level may cost much more than its neighbours, nor the end of the map less than its beginning.
"""
import os
import statistics
import tempfile
from concurrent.futures import ThreadPoolExecutor
from typing import NamedTuple

from player import Player, map_levels

SKILL = '1.6 0.2 0.1 0.3'
SEEDS = int(os.getenv('SEEDS', '0'))
MAP = [level for level in map_levels() if level > 0]
BOSSES = [6, 20, 25, 30, 35, 40, 43]
LEVELS = [int(level) for level in os.environ['LEVELS'].split(',')] if os.getenv('LEVELS', 'all') != 'all' else MAP if SEEDS else BOSSES
LONGEST = 300                           # seconds of a level
LONGEST_BOSS, LONGEST_WAIT = 100, 4     # seconds, before him without anything to strike or avoid
LONGEST_REST = 14                       # the same on the road, where a story may be told and the hero's place for a defence shown
ENOUGH = 10                             # tries of a level, each of which costs 0 to 4 hearts: with fewer, chance decides which level looks unfair
FAIR, SPARE = 2, 1                      # A level costs at most so many times as many hearts as its neighbours, and one more.


class Try(NamedTuple):
    won: bool
    seconds: float
    hearts: float
    wait: float
    busy: float                         # percent of the time with something to strike or to avoid
    boss: float
    waitAtBoss: float
    moves: int


def play(player, level, seed):
    player.say(f'seed {seed}')          # so that a change to one level leaves the others' figures as they are
    player.strengthen(level)
    player.start(level)
    player.say(f'autoplay on {SKILL}')
    start = now = player.say('frames 1')['time']
    hero = player.hero()
    while now < start + LONGEST and hero['state'] != 'dead' and not hero['goal']['completed']:
        now = player.say('seconds 1')['time']
        player.follow_guide()
        hero = player.hero()
    return Try(hero['goal']['completed'], now - start, **player.say('watched'))


def climb(seed):
    """One game plays all levels, since its start takes longer than most of them."""
    with tempfile.TemporaryDirectory() as data, Player(data, '--seed', str(seed)) as player:
        return [play(player, level, seed) for level in LEVELS]


def unfair(hearts):
    if len(hearts) == len(MAP):
        thirds = [statistics.mean(hearts[level] for level in MAP[third * len(MAP) // 3:(third + 1) * len(MAP) // 3]) for third in range(3)]
        if thirds != sorted(thirds):
            yield f'the map gets easier: its thirds cost {" and ".join(f"{each:.1f}" for each in thirds)} hearts a level'
    for level, lost in hearts.items():
        beside = [hearts[other] for other in (level - 1, level + 1) if other in hearts]
        if beside and lost > FAIR * statistics.mean(beside) + SPARE:
            yield f'level {level} costs {lost:.1f} hearts, its neighbours {" and ".join(f"{each:.1f}" for each in beside)}'


with ThreadPoolExecutor(int(os.getenv('JOBS', '3'))) as games:
    tries = dict(zip(LEVELS, zip(*games.map(climb, range(1, (SEEDS or 2) + 1)))))

print('level   won  hearts  seconds  busy  longest wait    boss, wait')
faults = []
for number, played in tries.items():
    rest = max(each.wait for each in played)
    wins, boss, waited = sum(each.won for each in played), max(each.boss for each in played), max(each.waitAtBoss for each in played)
    print(f'{number:5} {wins:3}/{len(played):<3} {statistics.mean(each.hearts for each in played):5.1f} {statistics.mean(each.seconds for each in played):8.0f}'
          f' {statistics.mean(each.busy for each in played):4.0f}%'
          f' {rest:13.1f}', f'{boss:7.0f} {waited:5.1f}' if boss else '')
    faults += [f'level {number} is lost too often'] * (2 * wins < len(played))
    faults += [f'level {number} leaves the player without anything to do for {rest} seconds'] * (rest > LONGEST_REST)
    faults += [f'the boss of level {number} takes {boss} seconds'] * (boss > LONGEST_BOSS)
    faults += [f'the boss of level {number} keeps the player waiting for {waited} seconds'] * (waited > LONGEST_WAIT)
if SEEDS >= ENOUGH:
    faults += unfair({number: statistics.mean(each.hearts for each in played) for number, played in tries.items()})
assert not faults, '\n'.join(faults)
