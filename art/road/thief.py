"""The thief with the sack whom the hero chases: a raccoon on two legs. Clips "run", "jump", "slide", "stand"."""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from kit import Model, ball, blend, build, drum, eyes, lathe, mirror, put, tube

FUR, FUR2, DARK, CREAM, CLOTH, CLOTH2, SACK = '#7f7f9c', '#b3b3cc', '#43405c', '#fff0dc', '#2f9a6a', '#6fd29a', '#c98f52'

RIG = {
    'root': (None, (0, 0, 0)), 'hips': ('root', (0, .42, 0)), 'chest': ('hips', (0, .62, 0)), 'head': ('chest', (0, .86, .02)),
    'armL': ('chest', (.19, .78, 0)), 'armR': ('chest', (-.19, .78, 0)), 'legL': ('hips', (.10, .38, 0)),
    'legR': ('hips', (-.10, .38, 0)),
    'tail': ('hips', (0, .42, -.16)), 'tail2': ('tail', (0, .50, -.46)), 'sack': ('chest', (0, .80, -.14))}

CLIPS = '''clip run 0.38 loop mirror
 0   hips.ty=.02 chest.x=14 head.x=-10 legL.x=-58 legR.x=52 armL.x=50 armR.x=-40 tail.x=14 sack.x=6 hips.y=6
 .25 hips.ty=.09 legL.x=-14 legR.x=14 armL.x=10 armR.x=0 tail.x=-6 sack.x=-10 hips.y=0
clip jump 0.66
 0   hips.ty=0 chest.x=10 legL.x=0 legR.x=0 armL.x=0 armR.x=0 tail.x=0 hips.x=0
 .25 hips.ty=.16 chest.x=-6 legL.x=-70 legR.x=-40 armL.x=-150 armR.x=-150 tail.x=30 hips.x=0
 .7  hips.ty=.14 legL.x=-50 legR.x=-60 armL.x=-120 armR.x=-120 tail.x=-20
 1   hips.ty=0 chest.x=10 legL.x=0 legR.x=0 armL.x=0 armR.x=0 tail.x=0
clip slide 0.60
 0   hips.ty=0 hips.x=0 chest.x=10 legL.x=0 legR.x=0 armL.x=0 armR.x=0 head.x=0
 .2  hips.ty=-.26 hips.x=-58 chest.x=10 legL.x=-26 legR.x=-4 armL.x=-130 armR.x=-40 head.x=34
 .8  hips.ty=-.26 hips.x=-58 legL.x=-26 legR.x=-4 armL.x=-130 armR.x=-40 head.x=34
 1   hips.ty=0 hips.x=0 legL.x=0 legR.x=0 armL.x=0 armR.x=0 head.x=0
clip stand 1.4 loop
 0   hips.ty=0 chest.x=2 head.y=-12 tail.y=-14 armL.z=8 armR.z=-8
 .5  hips.ty=-.015 chest.x=5 head.y=12 tail.y=14 armL.z=12 armR.z=-12'''


def thief():
    m = Model('thief', RIG)
    m.add(blend(.06, ball((0, .46, 0), (.19, .17, .17)), ball((0, .68, .01), (.18, .18, .15))), CLOTH, ['hips', 'chest'], 260,
          CLOTH2)
    m.add(ball((0, .40, 0), (.185, .09, .17)), FUR, 'hips', 90)
    head = m.add(blend(.05, ball((0, 1.03, .02), (.27, .22, .22)), ball((0, .95, .19), (.11, .08, .12)),
                       mirror(ball((.20, .98, .06), (.12, .09, .10)))), FUR, 'head', 420, FUR2, ao=.55)
    m.add(mirror(ball((.115, 1.045, .165), (.105, .070, .075), (0, 25, -14))), DARK, 'head', 130)
    m.add(ball((0, .935, .225), (.085, .055, .095)), CREAM, 'head', 80)
    m.add(ball((0, .965, .315), (.035, .028, .03)), '#2a2238', 'head', 40)
    m.add(mirror(ball((.17, 1.23, -.01), (.075, .095, .04), (0, 0, -20))), FUR, 'head', 90, DARK)
    mask = blend(.03, head, mirror(ball((.115, 1.045, .172), (.105, .070, .078), (0, 25, -14))))
    eyes(m, mask, .105, 1.045, .050, 'head', '#b8862a', '#ffe98a', angry=1)
    m.add(put(lathe([(.17, -.035), (.20, 0), (.17, .04)], 14), (0, .83, .01)), '#e8503c', 'chest')
    for side, letter in ((1, 'L'), (-1, 'R')):
        m.add(tube([(side * .17, .77, 0), (side * .22, .64, .01), (side * .22, .52, .04)], [.060, .055, .050]), FUR,
              'arm' + letter, 90)
        m.add(ball((side * .22, .49, .05), .062), DARK, 'arm' + letter, 60)
        m.add(tube([(side * .10, .38, 0), (side * .105, .15, .01)], [.085, .065]), FUR, 'leg' + letter, 80)
        m.add(ball((side * .105, .06, .05), (.075, .055, .12)), DARK, 'leg' + letter, 80)
    way = [(0, .42, -.14), (0, .40, -.32), (0, .52, -.50), (0, .74, -.58)]
    m.add(tube(way, [.06, .11, .12, .04]), FUR2, ['tail', 'tail2'], 200)
    for y, z, x in ((.405, -.30, 80), (.50, -.47, 50), (.63, -.55, 20)):
        m.add(put(lathe([(.108, -.03), (.132, 0), (.108, .03)], 10), (0, y, z), (x, 0, 0)), DARK, 'tail2' if z < -.4 else 'tail')
    m.add(blend(.05, ball((0, .82, -.31), (.21, .23, .19)), drum((.05, 1.05, -.22), .05, .08, .02)), SACK, 'sack', 200, '#ecc083')
    m.add(put(lathe([(.055, -.02), (.075, 0), (.055, .02)], 8), (.05, 1.02, -.22)), '#e8503c', 'sack')
    for x, y, z in ((.12, 1.02, -.34), (-.10, 1.03, -.36), (.0, 1.05, -.40)):
        m.add(put(lathe([(0, -.02), (.06, -.02), (.06, .02), (0, .02)], 9, crease=30), (x, y, z), (60, 30 * x, 0)), '#ffc83d',
              'sack')
    m.animate(CLIPS)
    return m


if __name__ == '__main__':
    build.main({'models/machines/thief.glb': thief})
