"""Heroes are alike: every level ends for each of them, and who is as strong as it expects and makes no mistake has three stars.

Bosses also end for a player of middling skill. By default the heroes share some levels of each kind, HEROES=all sends all of them to
every level, and HEROES=103 LEVELS=25,42 plays only these.
"""
import concurrent.futures
import os
import tempfile

from player import WEAPONS, Player, map_levels

FLAWLESS, MIDDLING = '2.5 0', '1.2 0.3'         # strokes a second, and how many of them miss
FIRST_FIGHT = 2                         # Its lesson comes first; before that nobody flies.
LONGEST = 300                           # seconds of a level
BOSSES = {6, 11, 16, 20, 25, 30, 35, 40, 43}
MAP = [level for level in map_levels() if level > 0]
CHOSEN = {100: [16], 101: [28, 33], 102: [30, 41], 103: [25, 37, 40], 104: [24, 35], 105: [20, 42]}
STARS = {27: 2}                         # The steered hero passes a scroll there.


def play(player, hero, level, skill):
    """Answers his stars; 0 if he falls, None if the level never ends."""
    player.say('seed 1')                # whatever he has played before
    player.strengthen(level, hero)
    before = player.say('stars')['stars']
    player.start(level, hero)
    player.say(f'autoplay on {skill}')
    for _ in range(LONGEST):
        player.say('seconds 1')
        player.follow_guide()
        if 'GameLevelOverPanel' in player.say('screens')['screens']:
            player.say('seconds 1')
            return player.say('stars')['stars'] - before
        if player.hero()['state'] == 'dead':
            return 0
    return None


def faults(hero, levels):
    with tempfile.TemporaryDirectory() as data, Player(data) as player:
        player.say('drawing off')
        play(player, hero, FIRST_FIGHT, FLAWLESS)
        for level in levels:
            stars = play(player, hero, level, FLAWLESS)
            if stars is None or (level in BOSSES and play(player, hero, level, MIDDLING) is None):
                yield f'level {level} never ends for hero {hero}'
            elif level != FIRST_FIGHT and stars < STARS.get(level, 3):
                yield f'hero {hero} has {stars} stars on level {level}'


def chosen():
    heroes, levels = os.getenv('HEROES'), os.getenv('LEVELS', 'all')
    if not heroes:
        return CHOSEN
    wanted = MAP if levels == 'all' else [int(level) for level in levels.split(',')]
    return {hero: wanted for hero in (WEAPONS if heroes == 'all' else map(int, heroes.split(',')))}


if __name__ == '__main__':
    with concurrent.futures.ThreadPoolExecutor(int(os.getenv('JOBS', '3'))) as games:
        found = [fault for some in games.map(lambda deal: list(faults(*deal)), chosen().items()) for fault in some]
    assert not found, '\n'.join(found)
