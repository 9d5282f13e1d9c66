"""Each hero wins a fight with each of his weapons, and uses both his skills in it."""
import tempfile

from player import Player

HEROES, WEAPONS, CROWS = range(100, 106), (1, 2, 3), 2

with tempfile.TemporaryDirectory() as data, Player(data) as player:
    for hero in HEROES:
        for weapon in WEAPONS:
            assert player.say(f'level {CROWS} {hero} {weapon}') == {'ok': True}
            player.say('autoplay on')
            if weapon < 3:
                assert player.say(f'skill {weapon}') == {'ok': True}, (hero, weapon)
            for _ in range(90):
                player.say('seconds 1')
                player.follow_guide()
                if (end := player.hero())['goal']['completed']:
                    break
            assert end['goal']['completed'], f'hero {hero} with weapon {weapon}: {end}'
