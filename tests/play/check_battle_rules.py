"""Battles that the driver sets up: who wins, what a battle pays, and that it ends once whatever the player does."""
import tempfile

from player import Player

COIN, KNIGHT, NINJA, PANDA, DRAGON_GIRL = 2, 100, 101, 104, 105
PUZZLE = 1053                           # pieces of the ninja's
PET = 31                                # the seventh victory of a day brings it
SWORDS, POLES, TRIDENTS = (1100, 1101, 1110), (1108, 1109, 1114), (1115, 1116, 1117)
SKILLS = 'Role1Skill1', 'Role1Skill2', 'Role2Skill1', 'Role2Skill2', 'Pet1Skill', 'Pet2Skill'


class Fighter(Player):
    def own(self, *items, level=None):
        for item in items:
            self.say(f'give {item} 1')
            if level:
                self.say(f'upgrade {item} {level}')

    def enter(self, *team, count=0):
        self.say('testing PVECancelTeach')
        self.say(f'testing unlockFightCount {count}')
        assert self.say('battle ' + ' '.join(map(str, team))) == {'ok': True}

    def state(self):
        return self.say('fight')

    def target(self):
        return next((widget['at'] for widget in self.say('widgets UIPVEGameRun')['widgets'] if widget['name'] == 'bg'), None)

    def fight(self, skills=(), defends=True, until=lambda state: state['ended']):
        """Plays at a human pace: three taps a second. Returns the last state and the events that had their turn."""
        seen = []
        for _ in range(900):
            state = self.state()
            if until(state):
                return state, seen
            if state['events'] and seen[-1:] != state['events'][:1]:
                seen.append(state['events'][0])
            if target := self.target():
                for _ in range(5 * defends):
                    self.say('tap {} {}'.format(*target))
            elif defends and state['started']:
                for skill in skills:
                    if not self.state()['ended']:
                        self.say(f'tap {skill}')
                self.say('tap 0 120')
            self.say('seconds 0.3')
        raise AssertionError(f'the battle never ends: {state}')


def check_newcomer_wins_and_is_paid_once(he):
    he.own(KNIGHT, SWORDS[0])
    he.enter(KNIGHT)
    coins = he.owned(COIN)
    state, seen = he.fight(SKILLS[:1])
    assert state['won'] and state['heroes'][0] == 700 and seen.count('BossSkill_70') == 1, (state, seen)
    he.say('testing PVEGameWin')
    he.say('seconds 15')
    assert (he.owned(COIN) - coins, he.state()['wonToday']) == (2000, 1)


def check_third_victories_complete_a_hero(he):
    for day, pieces in enumerate((1, 2, 3, 0), 1):
        he.enter(KNIGHT, count=2)
        he.say('testing PVEGameWin')
        he.say('seconds 15')
        assert (he.owned(PUZZLE), he.owned(NINJA)) == (pieces, int(pieces == 0)), f'day {day}'


def check_pet_is_won_once(he):
    """On the next day the chest has only what is of use."""
    for day in (1, 2):
        he.enter(KNIGHT, count=6)
        he.say('testing PVEGameWin')
        he.say('seconds 15')
        assert he.owned(PET) == 1, f'day {day}'


def check_grown_team_wins_the_last_fight(he):
    he.own(PANDA, DRAGON_GIRL, 35, 38, level=10)
    he.own(*POLES, *TRIDENTS, level=5)
    he.enter(DRAGON_GIRL, 38, PANDA, 35, count=25)      # a count that no play reaches
    he.say('seconds 3.1')
    assert he.state()['boss'] == 1_000_000 and he.state()['value'] > 10_000, he.state()
    assert he.fight(SKILLS)[0]['won']


def check_weapon_bought_in_the_fight_counts_at_once(he):
    he.own(KNIGHT, SWORDS[0])
    he.say('give 1 5000')
    he.say(f'give {COIN} 500000')
    he.enter(KNIGHT)
    he.say('seconds 3.2')
    before = he.state()['value']
    he.say('tap Role1Skill2')
    he.say('seconds 0.6')
    he.say('tap btnDeal')
    assert he.state()['value'] > before, he.state()


def check_weak_team_suffers_both_heavy_skills(he):
    he.own(KNIGHT)
    he.enter(KNIGHT, count=5)
    state, seen = he.fight(until=lambda state: state['ended'] or state['started'] and state['heroes'][0] < 500)
    assert [event for event in seen if event.startswith('BossSkill')] == ['BossSkill_50', 'BossSkill_25'], seen


def check_only_the_second_death_loses(he):
    he.own(KNIGHT, PANDA)
    he.enter(KNIGHT, -1, PANDA)
    coins = he.owned(COIN)
    state, _ = he.fight(defends=False, until=lambda state: state['started'] and 0 in state['heroes'])
    assert not state['ended']
    state, _ = he.fight(defends=False)
    he.say('seconds 6')
    assert state['heroes'] == [0, 0] and not state['won'] and he.owned(COIN) == coins and he.state()['wonToday'] == 0
    assert he.say('screens')['screens'][-1] == 'UIPVEGiftPush'


def check_no_attack_comes_twice_in_a_row(he):
    he.own(KNIGHT, PANDA)
    he.enter(KNIGHT, -1, PANDA, count=9)
    clips = ['']

    def watch(state):
        if state['clip'] != clips[-1]:
            clips.append(state['clip'])
        return state['ended']
    he.fight(until=watch)
    attacks = [clip for clip in clips if clip.endswith('_start')]
    assert len(attacks) > 4 and all(a != b for a, b in zip(attacks, attacks[1:])), attacks


def check_missed_target_explains_the_next(he):
    he.own(KNIGHT, PANDA)
    he.enter(KNIGHT, -1, PANDA)
    explained = []
    for defends in (False, True, True):
        he.fight(defends=defends, until=lambda state: he.target())
        explained.append('连点红色靶心5次，挡住攻击！' in [widget.get('text') for widget in he.say('widgets UIPVEGameRun')['widgets']])
        he.fight(defends=defends, until=lambda state: not he.target())
    assert explained == [False, True, False]


def check_pause_holds_the_fight_at_any_moment(he):
    """Once in the opening warning, which then has to go on, and once with a tap target waiting."""
    he.own(KNIGHT)
    he.enter(KNIGHT)
    for moment in (lambda state: True, lambda state: he.target()):
        before, _ = he.fight(defends=False, until=moment)
        he.say('key Escape')
        he.say('seconds 10')
        assert he.state() == before
        he.say('tap btnContinue')
    he.say('tap btnPause')
    he.say('seconds 0.5')
    he.say('tap btnLeave')
    start = he.say('seconds 1')['time']
    assert he.say('seconds 1')['time'] > start + .9, 'the menus stand still'


def check_duel_plays_to_its_end(he):
    he.own(KNIGHT)
    assert he.say(f'duel {KNIGHT} 31') == {'ok': True}
    he.say('seconds 40')
    state = he.state()
    assert state['ended'] and state['rival'] == 0 and 0 < state['hero'] < 1000, state


for name, check in list(globals().items()):
    if name.startswith('check_'):
        with tempfile.TemporaryDirectory() as data, Fighter(data) as player:
            check(player)

# Killed between the boss's death and the result, the player finds his reward at the next start, and only then.
with tempfile.TemporaryDirectory() as data:
    with Fighter(data) as he:
        he.enter(KNIGHT)
        coins = he.owned(COIN)
        he.say('testing PVEGameWin')
        he.say('frames 2')
        he.game.kill()
    for _ in range(2):
        with Fighter(data) as he:
            he.enter(KNIGHT)
            assert (he.owned(COIN) - coins, he.state()['wonToday']) == (2000, 1)

# So he does if it was the piece that he still needed.
with tempfile.TemporaryDirectory() as data:
    with Fighter(data) as he:
        he.say(f'give {PUZZLE} 3')
        he.enter(KNIGHT, count=2)
        he.say('testing PVEGameWin')
        he.say('frames 2')
        he.game.kill()
    with Fighter(data) as he:
        assert (he.owned(PUZZLE), he.owned(PUZZLE + 1), he.owned(NINJA)) == (0, 0, 1)

# A channel that forbids the word "summon" sells the hero instead.
with tempfile.TemporaryDirectory() as data, Fighter(data, '--set', 'channel_id=0002275') as he:
    he.enter(KNIGHT)
    he.fight(defends=False)
    he.say('seconds 8')
    assert '立即购买' in [widget.get('text') for widget in he.say('widgets UIPVEGiftPush')['widgets']]
