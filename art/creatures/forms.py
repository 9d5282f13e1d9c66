"""Forms that several creatures share."""
from kit import *

SIDES = ((1, 'L'), (-1, 'R'))


def four_legged(k, lift=0):
    """Joints of a four-legged pet, `k` times the cub's size; `lift` makes the legs longer."""
    joints = {'root': (None, (0, 0, 0)), 'body': ('root', (0, .18 * k + lift, -.08 * k)),
              'head': ('body', (0, .30 * k + lift, .10 * k)), 'tail': ('body', (0, .26 * k + lift, -.17 * k)),
              'tail2': ('tail', (0, .40 * k + lift, -.34 * k))}
    for s, side in SIDES:
        joints |= {'arm' + side: ('body', (s * .08 * k, .15 * k + lift, .09 * k)),
                   'leg' + side: ('body', (s * .085 * k, .15 * k + lift, -.10 * k)),
                   'ear' + side: ('head', (s * .13 * k, .62 * k + lift, .05 * k))}
    return joints


def scowl(m, onto, x, y, size, colour, joint='head', slope=.55):
    """Lids that hang low towards the middle: whoever has them is up to no good. Measures as for `eyes`."""
    for side in (1, -1):
        rim = (-1.0, .24), (-.1, .28 + .9 * slope), (.85, .32 + 1.8 * slope)
        across = np.linspace(-1, .85, 6)               # enough corners to follow a round brow
        line = [(side * (x + dx * size), y + dy * size) for dx, dy in zip(across, np.interp(across, *zip(*rim)))]
        m.stroke(line, np.interp(across, (-1, -.1, .85), (.55, .75, .55)) * size, onto, colour, joint, max(.014, size * .2))


def lashes(m, onto, x, y, size, joint='head', colour='#2b1a2e'):
    """An upper lid that ends in a flick outwards, as the heroines have it. Measures as for `eyes`."""
    line = [(-.70, .39), (-.43, .85), (0, 1.06), (.45, .88), (.80, .52), (1.05, .62)]
    for side in (1, -1):
        m.stroke([(side * (x + dx * size), y + dy * size) for dx, dy in line],
                 np.array([.05, .12, .17, .19, .18, .03]) * size, onto, colour, joint, .0115)


def smile(m, onto, y, wide, joint='head', tongue=True):
    """An open, friendly mouth; `y` is its upper edge, `wide` its whole width."""
    w = wide / 2
    m.decal([(w, y), (w * .5, y - w * .12), (-w * .5, y - w * .12), (-w, y), (-w * .66, y - w * .66), (0, y - w * .88),
             (w * .66, y - w * .66)], onto, '#8e2b35', joint, .004, 1)
    if tongue:
        m.decal(oval(0, y - w * .62, w * .42, w * .20, 8), onto, '#ff7f86', joint, .006, 1)


def blush(m, onto, x, y, size, colour='#ff8a7a', joint='head'):
    for side in (1, -1):
        m.decal(oval(side * x, y, size, size * .52, 10), onto, colour, joint, .003, 1)


def skin_wing(m, s, side, root, size, rise, skin_colours, bone_colours, joint='wing'):
    """A bat's or dragon's wing: a bone that bends upwards and scalloped skin below it. `size` is about its half span.

    Returns its surface: the bone is at v 0, from the root at u 0 to the tip at u 1.
    """
    x, y, z = root

    def skin(u, v):
        scallop = 1 - .34 * abs(math.sin(u * 6.28))
        return (s * (x + size * (.02 + 1.2 * u)), y + size * (rise * math.sin(u * 2.1) - v * (.75 - .30 * u) * scallop),
                z - size * (.15 * u + .25 * v * u))

    m.add(sheet(skin, 8, 1, .014), skin_colours[0], joint + side, top=skin_colours[1])
    bone = [np.add(skin(u, 0), (0, 0, .01)) for u in (0, .35, .7, 1)]
    m.add(rod(bone, [size * .075, size * .07, size * .055, size * .02], 5, 2), bone_colours[0], joint + side,
          top=bone_colours[1])
    return skin


def fin(at, lean, half):
    """A blade in the middle plane, leaning back by `lean` degrees: crests, fins, plates on a back."""
    return put(put(blade(half, .03), rot=(0, 90, 0)), at, (-lean, 0, 0))


def belly(m, onto, y, wide, high, colour, joint='body'):
    """The paler front of a body."""
    m.decal(oval(0, y, wide, high, 16), onto, colour, joint, .010)


def crescent(radius, thick):
    """The moon as it is painted, open towards +X, about the middle of its outer circle."""
    outer = [(math.cos(a) * radius, math.sin(a) * radius) for a in np.radians(np.linspace(50.7, 309.3, 15))]
    inner = [((.357 + .821 * math.cos(a)) * radius, .821 * math.sin(a) * radius)
             for a in np.radians(np.linspace(70.3, 289.7, 15))]
    triangles = []
    for i in range(len(outer) - 1):
        ridge = [[(u + v) / 2 for u, v in zip(outer[j], inner[j])] for j in (i, i + 1)]
        for z in (thick, -thick):
            a, b, c, d = [*outer[i], 0], [*outer[i + 1], 0], [*inner[i + 1], 0], [*inner[i], 0]
            m, n = [*ridge[0], z], [*ridge[1], z]
            face = [[a, b, n], [a, n, m], [m, n, c], [m, c, d]]
            triangles += face if z > 0 else [t[::-1] for t in face]
    return flat(triangles)


def chunks(places):
    """Joints for the pieces of something that breaks: each piece turns about its own middle."""
    return {'root': (None, (0, 0, 0))} | {f'piece{i}': ('root', place) for i, (place, _) in enumerate(places)}


def falling_apart(name, seconds, places, wide=.5, leap=.35):
    """Pose text: pieces `[(place, size)]` leap apart, fall, bounce once and lie still on the ground."""
    keys = {0: [], .12: [], .30: [], .62: [], .76: [], .88: [], 1: []}
    for i, ((x, y, z), size) in enumerate(places):
        away = math.atan2(x + .13 * math.sin(i * 2.4), z + .13 * math.cos(i * 2.4))
        far = wide * (.55 + .45 * math.sin(i * 1.7) ** 2)
        low = size * .62 - y                           # where it lies, against where it was

        def key(time, share, height, turn):
            channels = dict(tx=far * share * math.sin(away), tz=far * share * math.cos(away), ty=height,
                            x=turn * (40 + 31 * i % 90), z=turn * (57 * i % 130 - 60))
            keys[time] += [f'piece{i}.{channel}={value:.3f}' for channel, value in channels.items()]

        key(0, 0, 0, 0)
        key(.12, .10, .04, .05)
        key(.30, .45, leap * (.4 + .6 * y), .4)
        key(.62, .88, low, .9)
        key(.76, .95, low + .10, .97)
        key(.88, 1, low, 1)
        key(1, 1, low, 1)
    return f'clip {name} {seconds}\n' + '\n'.join(f'{time} {" ".join(values)}' for time, values in keys.items())
