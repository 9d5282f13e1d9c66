"""One player's life, from the consent page on, by taps and swipes, with nothing given and nothing paid.

He is never stuck, something grows after nearly every run, and what he earns is of use to him. Without a switch he plays
his first days. DAYS=all plays until the last level is won, and DAYS=30 that many days; the game has more than six weeks
of things to grow. SEED=2 is another life. Each day prints a line of his diary.
"""
import dataclasses
import datetime
import itertools
import os
import tempfile

import newcomer
from collector import COINS, DIAMONDS, HERO_NAMES, PETS, Collector
from player import WEAPONS, map_levels

DAYS, SEED = os.getenv('DAYS', '3'), int(os.getenv('SEED', '1'))
ENERGY = 240
FIRST_DAY = datetime.date(2026, 5, 1)
LAST_LEVEL = max(map_levels())
LEVELS_A_DAY, BATTLES_A_DAY = 6, 3      # with an endless run and his errands, that is about 25 minutes
PATIENCE = 2                            # after so many defeats in a row he plays an earlier level
TRAINED = range(1190, 1195)

# What the economy must keep to
LONGEST_WALL = 3                        # days without a new level
LONGEST_DROUGHT, LEAST_GROWTH = 2, 0.9  # runs in a row after which nothing grew; the share of runs after which something did
MOST_SAVED = {COINS: 80_000, DIAMONDS: 1000}    # in the evening; the dearest things cost nearly as much
LEAST_STARS = 2.7                       # a level, at the end; he uses every skill, so none of them may cost stars
SOONEST, LATEST = 8, 21                 # days until the last level is won
SOONEST_COMPLETE = 21                   # days until he has all heroes, or all pets


@dataclasses.dataclass
class Life:
    stars: dict                         # by the levels that he has won; one, where he doesn't remember
    day: int = 0
    last_news: int = 0                  # the day on which he last won a new level
    defeats: int = 0                    # in a row
    tries: int = 0
    wins: int = 0
    battles: int = 0                    # that he has won
    runner: int = min(HERO_NAMES)
    growth: list = dataclasses.field(default_factory=list)      # for each run, whether something grew after it

    def finished(self):
        return LAST_LEVEL in self.stars

    def drought(self):
        return max((len(list(runs)) for grew, runs in itertools.groupby(self.growth) if not grew), default=0)

    def share_grown(self):
        return sum(self.growth) / len(self.growth)


def after_run(he, life):
    he.take_online_reward()
    life.growth.append(he.grow(len(life.growth)))


def choose_level(he, life, for_stars):
    """Starts the next level; or the one with the fewest stars, when he is after those, is locked out or was beaten twice."""
    level = len(life.stars) + 1
    if for_stars or life.finished() or life.defeats >= PATIENCE or not he.enter(level):
        level = min(life.stars, key=lambda won: (life.stars[won], he.luck.random()))
        life.defeats = 0
        assert he.enter(level), f'day {life.day}: he has no level to play'
    return level


def try_level(he, life, for_stars):
    level = choose_level(he, life, for_stars)
    stars = he.play_level()
    life.tries += 1
    life.wins += stars > 0
    life.defeats = 0 if stars else life.defeats + 1
    if stars:
        life.last_news = life.last_news if level in life.stars else life.day
        life.stars[level] = stars
    after_run(he, life)
    if he.enter_secret_place():
        he.play_level()
        after_run(he, life)


def play_day(he, life):
    he.start_game()
    he.to_heroes()
    assert he.read('ribbon/labName') == HERO_NAMES[life.runner], 'the hero whom he chose is still chosen'
    he.to_map()
    for errand in (he.sign_in, he.spin, he.try_luck, he.open_eggs, he.tend_tree, he.fetch_cups, he.watch_videos):
        errand()
    for left in reversed(range(LEVELS_A_DAY)):
        try_level(he, life, for_stars=left == 0)
    for _ in range(BATTLES_A_DAY):
        if not he.battle():
            break
        life.battles += 1
    he.play_endless()
    after_run(he, life)
    he.invest()
    life.runner = he.runner()


def diary(he, life):
    tier, weapon = max(((tier, weapon) for tier, weapon in enumerate(WEAPONS[life.runner], 1) if he.owned(weapon)), default=(0, 0))
    return {'day': life.day, 'runs': len(life.growth), 'won': f'{life.wins / life.tries:.0%}', 'level': len(life.stars),
            'stars': sum(life.stars.values()), 'energy': he.owned(ENERGY), 'coins': he.owned(COINS), 'diamonds': he.owned(DIAMONDS),
            'heroes': len(he.heroes()), 'hero level': he.level(life.runner),
            'weapon': f'{tier}.{weapon and he.level(weapon)}', 'pets': len(he.pets()), 'pet levels': sum(map(he.level, he.pets())),
            'training': sum(map(he.level, TRAINED)), 'battles': life.battles, 'grew': f'{life.share_grown():.0%}', 'drought': life.drought()}


def judge_day(he, life):
    assert life.finished() or life.day - life.last_news < LONGEST_WALL, f'level {len(life.stars) + 1} is a wall'
    assert life.day >= SOONEST if life.finished() else life.day < LATEST, 'the map lasts too short or too long'
    assert life.drought() <= LONGEST_DROUGHT and life.share_grown() >= LEAST_GROWTH, 'too little grows'
    assert all(he.owned(currency) <= most for currency, most in MOST_SAVED.items()), 'money piles up'
    assert life.day >= SOONEST_COMPLETE or len(he.heroes()) < len(HERO_NAMES) and len(he.pets()) < len(PETS), 'he has everything too soon'
    assert not life.finished() or sum(life.stars.values()) >= LEAST_STARS * LAST_LEVEL, 'stars are out of his reach'
    least = 3 if life.finished() else 2 if life.day >= 3 else 1
    assert len(he.heroes()) >= least and len(he.pets()) >= least - 1 and life.battles >= life.day, 'he has earned too little'


def live(data):
    newcomer.begin(data)
    life = Life(stars={1: 1, 2: 1})
    while not life.finished() if DAYS == 'all' else life.day < int(DAYS):
        with Collector(data, 1000 * SEED + life.day, '--date', str(FIRST_DAY + datetime.timedelta(life.day))) as he:
            life.day += 1
            play_day(he, life)
            print(', '.join(f'{what} {value}' for what, value in diary(he, life).items()), flush=True)
            judge_day(he, life)


if __name__ == '__main__':
    with tempfile.TemporaryDirectory() as folder:
        live(folder)
