"""Every enemy shows in time that it will strike: it has a mark, and it begins its blow early enough at the pace of each level."""
import pathlib
import sys
from xml.etree import ElementTree

CONTENT = pathlib.Path(__file__).resolve().parent.parent / 'content'
LEAST = 0.3                             # seconds from the begin of its blow until it touches the hero
BODIES = 14                             # so far apart are the two when they touch
FASTEST = 262                           # of the hero, at the end of an endless run
MARKS = ('sight', 'mark', 'warnEffect')
HARMLESS = {'BigPlane', 'snow_sentry', 'sprout_point', 'wolf_point'}    # by themselves
STANDS_TO_FIGHT = {11, 14, 15}          # types of levels
KINDS = ('CrowEnemy', 'BombEnemy', 'PlaneEnemy', 'StoneEnemy', 'FlyEnemy')


def rows(table):
    return ElementTree.parse(CONTENT / f'tables/{table}.xml').getroot()


def values(template):
    """The fields of all components of a template and of those that it uses; its own come last."""
    root = ElementTree.parse(CONTENT / f'{template}.xml').getroot()
    found = values(root.get('template')) if root.tag == 'use' else {}
    for child in root:
        if child.tag not in ('node', 'use') and not child.get('path'):
            found |= child.attrib
    return found


def seconds(strikes, runs, pace):
    """A distance below 0 belongs to one that comes from behind."""
    return (abs(strikes) - BODIES) / (runs + pace if strikes > 0 else runs - pace)


def faults():
    for file in sorted((CONTENT / 'world/enemies').glob('*.xml')):
        if file.stem not in HARMLESS and not any(values(f'world/enemies/{file.stem}').get(mark) for mark in MARKS):
            yield f'{file.stem} strikes without a mark ({", ".join(MARKS)})'
    for kind in KINDS:
        own = values(f'world/enemies/{kind}')
        if (time := seconds(float(own['attackDistance']), float(own['runSpeed']), FASTEST)) < LEAST:
            yield f'{kind} begins its blow only {time:.2f} s before it lands: raise its attackDistance'
    levels = {row.findtext('id'): row for row in rows('gamelevel')}
    for row in rows('EnemyAttribute'):
        if row.find('attackDis') is None:       # a boss, who warns by his clips
            continue
        level = levels[row.findtext('levelId')]
        pace = 0 if int(level.findtext('type')) in STANDS_TO_FIGHT else float(level.findtext('moveSpeed'))
        if (time := seconds(float(row.findtext('attackDis')), float(row.findtext('runSpeed')), pace)) < LEAST:
            yield f'level {row.findtext("levelId")}: {KINDS[int(row.findtext("id", "0"))]} begins its blow only {time:.2f} s before it lands'


found = list(faults())
print('\n'.join(found) or 'every enemy warns')
sys.exit(bool(found))
