"""What a hero can do or get in a run, and the places where it may come in between. Each row has a name."""
import dataclasses

HEROES, WEAPONS, SKILLS, PETS = range(100, 106), (1, 2, 3), (1, 2), range(31, 39)
PICKUPS = ('magnet', 'double_coins', 'double_attack', 'shield', 'heart', 'energy', 'coin_shower', 'chest', 'lucky_knot', 'giant',
           'pet_skill', 'WP1_2', 'skill1_1')
MAMMOTH, GIANT = 35, (101, 2, 2)        # who make a giant of the hero: a pet; a hero's weapon and skill
AWAKENED = 7                            # the level from which every wing works


@dataclasses.dataclass
class Deed:
    """Commands in the run, in which LANE becomes the hero's lane; others before it; and the hero with his weapon."""
    does: str = ''
    before: str = ''
    hero: str = '100 1'
    thorough: bool = False              # crosses every place, and not only one of each kind


NOTHING = Deed()
DEEDS = {
    **{f'hero {hero} weapon {weapon} skill {skill}': Deed(f'skill {skill}', hero=f'{hero} {weapon}', thorough=(hero, weapon, skill) == GIANT)
       for hero in HEROES for weapon in WEAPONS for skill in SKILLS},
    **{f'wing of {hero}': Deed('', f'upgrade {hero} {AWAKENED}', f'{hero} 3') for hero in HEROES},
    **{f'pet {pet}': Deed('tap btnPet', f'pet {pet} 6', thorough=pet == MAMMOTH) for pet in PETS},
    'mech': Deed('skill mech', thorough=True),
    'super skill': Deed('skill super', thorough=True),
    **{thing: Deed(f'lay {thing} LANE 25', thorough=thing == 'giant') for thing in PICKUPS},
    'skill, giant': Deed('skill 1, lay giant LANE 60', hero='100 3'),
    'jump': Deed('swipe up', thorough=True),
    'slide': Deed('swipe down'),
    'death': Deed('fall', thorough=True),
    'pause': Deed('key Escape'),
    'away': Deed('away', thorough=True),
}


@dataclasses.dataclass
class Place:
    """In a level; `when` finds it among the moments of a run in which nothing is done, and `after` are seconds from there."""
    level: str
    when: callable
    after: tuple
    first: bool = False                 # it comes only once in a player's life
    lays: str = ''                      # what is laid there in his lane
    waits: bool = False                 # for a swipe, which comes only after the deed


def road(z):
    return lambda moment: moment['at'] >= z


def held(*by):
    return lambda moment: set(by) <= set(moment['holds'])


def won(moment):
    return moment['won']


FIGHT = 0, 2, 6, 12, 20                 # its beginning, and each of its phases
LAST_BEAT = -7, -4, -2, -0.5

PLACES = {
    'road': {
        'springboard': Place('4', road(1615), (-0.8, -0.2, 0.8)),
        'fork': Place('4', road(2030), (-3, -0.3, 2)),
        'hill': Place('4', road(5530), (-3, -0.3, 2)),
        'bend': Place('3', road(4531), (-3, -0.3, 0.5)),
        'speed-up': Place('3', road(1000), (-0.3, 0.3, 1), lays='speed_plate'),
        'signpost': Place('3', road(1000), (-0.3, 0.1), lays='signpost'),
    },
    'lesson': {
        'lesson of lanes': Place('endless', road(784), (0, 1), True, waits=True),
        'lesson of jumps': Place('endless', road(1787), (0, 1), True, waits=True),
        'lesson of slides': Place('endless', road(2289), (0, 1), True, waits=True),
        'crow lesson': Place('2', road(498), (0, 1.5, 3, 4, 6), True),
        'pet lesson': Place('9', road(1390), (-3, -1, 0.2)),
        'skill lesson': Place('10', held('close-up'), (-3, -1, 0.5)),
        'mech lesson': Place('12', road(4020), (-3, -1, 0), True),
        'wave lesson': Place('39', held('stop'), (0, 3, 5), True),
    },
    'fight': {
        'escort': Place('16', road(60), FIGHT),
        'chase': Place('11', road(160), FIGHT),
        'chest': Place('6', road(480), FIGHT),
        'stone men': Place('19', held('stop'), (-2, *FIGHT)),
        'hold': Place('22', held('stop'), (-2, *FIGHT)),
        'waves': Place('39', held('stop'), (-2, *FIGHT)),
    },
    'boss': {
        'toad': Place('20', held('boss'), (-2, *FIGHT)),
        'tree': Place('25', held('stop'), (-2, *FIGHT)),
        'elder': Place('30', held('stop'), (-2, *FIGHT)),
        'ice giant': Place('35', road(1060), (-2, *FIGHT)),
        'running elder': Place('40', road(1760), (-2, *FIGHT)),
        'throne': Place('43', held('stop'), (-2, *FIGHT)),
        'holiday boss': Place('boss', held('stop'), (0, 6, 20), True),
    },
    'last beat': {
        'toad, last beat': Place('20', won, LAST_BEAT),
        'tree, last beat': Place('25', won, LAST_BEAT),
        'elder, last beat': Place('30', won, LAST_BEAT),
        'ice giant, last beat': Place('35', won, LAST_BEAT),
        'running elder, last beat': Place('40', won, LAST_BEAT),
        'throne, last beat': Place('43', won, LAST_BEAT),
        'holiday boss, last beat': Place('boss', won, (-7, -2), True),
    },
    'exit': {
        'exit door': Place('1', won, (-3, -0.5, 1, 2.5)),
    },
}
