"""One style of eyes for everything alive: it ties the cast together."""
from .outlines import oval


def eyes(model, onto, x, y, size, joint='head', iris='#2a66c8', light='#7fd0ff', angry=0, lash=False):
    """Two eyes at +x and -x laid onto a shape; `size` is half their height in metres."""
    unit = size / .07
    for side in (1, -1):
        centre = x * side

        def layer(dx, dy, rx, ry, colour, lift, corners=14, rings=1):
            model.decal(oval(centre + dx * unit, y + dy * unit, rx * unit, ry * unit, corners),
                        onto, colour, joint, lift, rings)

        layer(0, 0, .05, .07, '#2b1a2e', .003, rings=2)
        layer(0, -.005, .041, .06, iris, .005, rings=2)
        layer(0, -.017, .030, .036, light, .0065)
        layer(0, .003, .022, .034, '#16102a', .008, 10)
        layer(.014, .027, .015, .019, '#ffffff', .010, 10)
        layer(-.014, -.028, .008, .010, '#ffffff', .010, 8)
        if lash:
            _lash(model, onto, centre, y, unit, side, joint)
        if angry:
            model.stroke([(centre - .062 * unit * side, y + .030 * unit),
                          (centre + .06 * unit * side, y + .092 * unit)],
                         [.040 * unit, .030 * unit], onto, '#3a1e2e', joint, .013)


def _lash(model, onto, x, y, unit, side, joint):
    line = [(-.045, .05), (.01, .078), (.05, .055), (.078, .062)]
    model.stroke([(x + dx * unit * side, y + dy * unit) for dx, dy in line],
                 [.008 * unit, .022 * unit, .022 * unit, .003], onto, '#2b1a2e', joint, .009)
