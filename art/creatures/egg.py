"""The eggs out of which pets, heroes' things and surprises come: the plain one, and the one that hums."""
from kit import *

JOINTS = {'root': (None, (0, 0, 0)), 'egg': ('root', (0, .02, 0))}


def _ribbon(low, high, lift=.012):
    """Profile of a ribbon that follows the shell's lower half, between two heights."""
    heights = np.linspace(low, high, 4)
    radii = .315 * np.sqrt(1 - ((heights - .36) / .34) ** 2)
    return [(radii[0] - .01, low), *zip(radii + lift, heights), (radii[-1] - .01, high)]


def egg(colour, top, spots, golden=False):
    m = Model('egg', JOINTS)
    shell = m.add(blend(.10, ball((0, .36, 0), (.315, .34, .315)), ball((0, .52, 0), (.235, .29, .235))), colour, 'egg',
                  360, top)
    for x, y, r in ((-.12, .56, .075), (.13, .44, .095), (-.15, .27, .085), (.05, .70, .045), (.12, .17, .055)):
        if golden and y < .2:
            continue                                   # the ribbon is there
        m.decal(star(r * 1.25, 5, .55, x, y) if golden else oval(x, y, r, r, 12), shell, spots, 'egg', .010, 1)
    if golden:
        m.add(lathe(_ribbon(.09, .16), 24), '#d8283c', 'egg', top='#ff7a6a')
        for turn in (-32, 0, 32):
            m.add(put(blade([(.03, 0), (.055, .07), (0, .20)], .02), (0, .77, 0), (0, 0, turn)), '#ffc42e', 'egg',
                  top='#fff6c0')
    return m


CLIPS = '''
clip stand 1.6 loop
 0    egg.z=0
 .55  egg.z=0
 .62  egg.z=-9
 .70  egg.z=9
 .78  egg.z=-7
 .86  egg.z=5
 .94  egg.z=0
clip open 1.0
 0    egg.z=0 egg.s=1 egg.ty=0
 .12  egg.z=-12 egg.s=1.03
 .24  egg.z=12
 .36  egg.z=-14 egg.s=1.06
 .48  egg.z=14
 .60  egg.z=-10 egg.s=.94
 .74  egg.z=0 egg.s=1.22 egg.ty=.16
 1    egg.s=.02 egg.ty=.3
'''
