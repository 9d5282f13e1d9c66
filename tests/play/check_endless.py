"""The endless run never hangs, never drops the hero through the road, and never hurts who plays well.

Each seed leads through all places, until he is as fast as he gets. SEEDS=200 makes it a long run; SEEDS=17-17 plays one again.
"""
import os
import tempfile

from player import Player

LONGEST, LOOK_EVERY = 540, 2            # seconds
LEAST_WAY = 20                          # between two looks: a lesson holds him for a moment


def fault(seed):
    with tempfile.TemporaryDirectory() as data, Player(data, '--seed', str(seed)) as player:
        player.start('endless')
        player.say('autoplay on')
        before = player.hero()
        for time in range(0, LONGEST, LOOK_EVERY):
            player.say(f'seconds {LOOK_EVERY}')
            hero = player.hero()
            for what, happened in (('is hurt', hero['hp'] < before['hp'] or hero['state'] == 'dead'), ('falls', hero['at'][1] < -1),
                                   ('hangs', hero['at'][2] < before['at'][2] + LEAST_WAY)):
                if happened:
                    return f'seed {seed}: after {time} seconds he {what}: {hero}'
            before = hero
    return None


*first, last = map(int, os.getenv('SEEDS', '2').split('-'))
faults = [found for seed in range(first[0] if first else 1, last + 1) if (found := fault(seed))]
assert not faults, '\n'.join(['', *faults])
