"""What stands on the chapter map: level nodes, path stones, places and decorations."""
import mapbeyond
import treasures
from drawings import artwork
from pictures import layered, sticker
from tones import NAVY
from vector import circle, down, draw, ellipse, line, path, radial, rect
from widgets import WHITE


def node(side, rim_colour, face, shine):
    """A round stepping stone seen a little from above; the number stands on its front edge."""
    body = ellipse(64, 78, 61, 40, '#081230', opacity=.3) + ellipse(64, 70, 62, 43, rim_colour)
    body += ellipse(64, 67, 59, 40.5, down(side[0], side[1]))
    body += ellipse(64, 55, 61, 43, rim_colour) + ellipse(64, 54, 58, 40.5, down(*side))
    body += ellipse(64, 53, 47, 31, rim_colour, opacity=.6)
    body += ellipse(64, 52.5, 45.5, 29.5, radial(*face, at=(.5, .3), reach=.8))
    return body + ellipse(36, 24, 13, 4.5, WHITE, opacity=shine, transform='rotate(-24 36 24)')


def pin():
    """Holds the hero's face, and points at the newest level."""
    drop = 'M48 115L20 81A43 43 0 1 1 76 81Z'
    body = path(drop, '#6e3206', stroke='#6e3206', stroke_width=7, stroke_linejoin='round')
    body += path(drop, down('#fff3a0', '#ffc42c', '#f08a1c')) + circle(48, 48, 37, '#6e3206')
    return body + circle(48, 48, 35, radial('#eafaff', '#8fd2ff', '#4aa0f0', at=(.5, .35), reach=.7))


def nodes(atlas):
    open_level = node(('#ffc08a', '#f5603e', '#b91f31'), '#5e1018', ('#ffffff', '#d6f3ff', '#8fd2ff'), .9)
    closed_level = node(('#c4d2ea', '#8298c0', '#566a94'), '#27355c', ('#e6ecf6', '#bac6da', '#93a2bf'), .55)
    atlas.sketch('red_star', open_level, 128, 120)
    atlas.sketch('blue_star', closed_level, 128, 120)
    stones = {'red_line': ('#ffd0a0', '#f5603e', '#7a1420'), 'yellow_line': ('#fffbd0', '#ffc42c', '#8a4a08'),
              'blue_line': ('#eef6ff', '#a9bee0', '#46588a')}
    for name, tone in stones.items():
        stone = ellipse(17, 16, 15.5, 10.5, '#081230', opacity=.3) + ellipse(17, 12.5, 16, 11.5, tone[2])
        stone += ellipse(17, 11.5, 13, 8.8, down(tone[0], tone[1]))
        atlas.sketch(name, stone, 34, 28)
    atlas.sketch('map_pin', pin(), 96, 120)
    glow = ellipse(100, 74, 100, 74, radial('#fff6a8', '#fff3a0@.75', '#ffd84a@.3', '#ffd84a@0'))
    atlas.sketch('node_glow', glow, 200, 148)


def places(atlas, coin, chest):
    def at(units):
        return round(units * atlas.scale)

    temple, island = sticker(artwork('ruin'), at(128), .82), sticker(artwork('island'), at(128))
    portal = draw({'portal': (ellipse(24, 32, 22, 30, radial('#ffffff', '#c8f6ff', '#5ab4ff', '#8a4ae0')), 48, 64)},
                  atlas.scale)['portal']
    atlas.picture('special_1', layered(temple, (portal, at(64), at(84), at(56))))
    atlas.picture('special_2', layered(island, (chest, at(86), at(92), at(62))))
    tree = sticker(artwork('tree'), at(112))
    atlas.picture('YaoQS_Enter', layered(tree,
                                         *((coin, at(x), at(y), at(30)) for x,
                                           y in ((36, 40), (62, 24), (80, 50), (52, 58)))))
    atlas.picture('YaoQS_End', tree)
    for name, sign, size in (('map_ufo', 'saucer', 96), ('map_boat', 'boat', 80),
                             ('map_castle', 'castle', 112), ('map_tent', 'tent', 124), ('map_butterfly', 'butterfly', 40)):
        atlas.picture(name, sticker(artwork(sign), at(size)))


def cloud(fill):
    puffs = ((52, 62, 30), (86, 46, 38), (126, 52, 32), (154, 68, 22))
    body = rect(24, 60, 154, 34, 17, fill) + ''.join(circle(x, y, r, fill) for x, y, r in puffs)
    return body


def billows():
    """A cloud that is round on all sides: many of them hide where the land ends."""
    puffs = ((44, 72, 34), (88, 52, 42), (146, 46, 40), (196, 66, 36), (84, 86, 32), (132, 88, 34), (174, 88, 27))
    under = ''.join(circle(x, y + 3, r, '#a9cff2') for x, y, r in puffs)
    under += ''.join(circle(x, y, r - 1, '#dceeff') for x, y, r in puffs)
    return under + ''.join(circle(x - 2, y - 5, r - 6, WHITE) for x, y, r in puffs)


def scenery(atlas):
    atlas.sketch('cloud_round', billows(), 240, 128)
    atlas.sketch('cloud', cloud('#9cc8ee').replace('y="60"', 'y="64"')
                 + f'<g transform="translate(0 -4)">{cloud("#ffffff")}</g>', 200, 100)
    atlas.sketch('fog', ''.join(ellipse(x, y, rx, ry, radial('#ffffff@.85', '#ffffff@.6', '#ffffff@0')) for x, y, rx,
                                ry in ((90, 60, 88, 48), (170, 50, 82, 46), (128, 76, 110, 46))), 256, 128)
    post = rect(36, 40, 14, 76, 5, '#5a3212') + rect(150, 40, 14, 76, 5, '#5a3212')
    post += rect(38, 42, 9, 72, 4, '#a86a32') + rect(152, 42, 9, 72, 4, '#a86a32')
    plank = rect(3, 8, 194, 64, 14, '#5a3212') + rect(7, 11, 186, 55, 11, down('#f0bc78', '#cf8c46', '#a8662c'))
    plank += line('M20 30H92M120 24H178M26 52H70M96 50H170', '#8a5220', 2.5, opacity=.55)
    plank += line('M16 15.5H184', '#ffe2b0', 2.5, opacity=.8)
    nails = ''.join(circle(x, 39, 5, '#5a3212') + circle(x, 38, 3.2, '#ffe48a') for x in (17, 183))
    atlas.sketch('sign_board', plank + nails, 200, 76, (34, 30, 34, 30))
    atlas.sketch('sign_post', post + plank + nails, 200, 120)
    for name, leaf in (('gate_open', False), ('gate_closed', True)):
        atlas.sketch(name, gate(leaf), 176, 176)


def gate(closed):
    """The way into the next chapter."""
    stone, dark = down('#e8edf6', '#b4c0d6', '#8a98b4'), '#34406a'
    body = rect(14, 52, 42, 116, 8, dark) + rect(120, 52, 42, 116, 8, dark)
    body += path('M40 168V92Q40 44 88 44T136 92V168Z', dark)
    body += rect(18, 56, 34, 108, 5, stone) + rect(124, 56, 34, 108, 5, stone)
    body += path('M44 164V92Q44 48 88 48T132 92V164Z', stone)
    inside = down('#7a4a20', '#553010') if closed else radial('#ffffff', '#fff3a0', '#ffb84a', at=(.5, .7), reach=.8)
    body += path('M58 166V96Q58 64 88 64T118 96V166Z', dark) + path('M62 166V96Q62 68 88 68T114 96V166Z', inside)
    if closed:
        body += line('M88 70V166M75 74V166M101 74V166', '#3a1f0a', 2.5) + rect(62, 100, 52, 8, 0, '#c9d4e6')
        body += rect(62, 138, 52, 8, 0, '#c9d4e6') + rect(74, 108, 28, 26, 6, NAVY)
        body += rect(77, 111, 22, 20, 4, '#ffc93c') + line('M80 108V102A8 8 0 0 1 96 102V108', NAVY, 8)
        body += line('M80 108V102A8 8 0 0 1 96 102V108', '#e6edf8', 4)
    for x in (35, 141):
        body += path(f'M{x - 27} 56L{x} 14L{x + 27} 56Z', dark, stroke=dark, stroke_width=5, stroke_linejoin='round')
        body += path(f'M{x - 23} 54L{x} 18L{x + 23} 54Z', down('#ff9a8a', '#dc3a44', '#92182c'))
    return body


def build(atlas):
    nodes(atlas)
    scenery(atlas)
    own = draw({'coin': (treasures.coin(), 96, 96), 'chest': (treasures.chest(*treasures.CHESTS['chest_gold']),
        96, 96)}, atlas.scale)
    mapbeyond.build(atlas)
    places(atlas, own['coin'], own['chest'])
