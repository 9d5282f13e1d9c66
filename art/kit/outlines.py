"""Flat outlines in XY, anticlockwise, for plates and for what is laid onto a surface."""
import math


def oval(x, y, rx, ry, n=14, turn=0):
    """Ellipse of `n` corners round (x, y), turned by `turn` radians."""
    cos, sin = math.cos(turn), math.sin(turn)
    corners = []
    for i in range(n):
        a = i * 2 * math.pi / n
        across, up = rx * math.cos(a), ry * math.sin(a)
        corners.append((x + across * cos - up * sin, y + across * sin + up * cos))
    return corners


def star(radius, points=5, inner=.45, x=0, y=0):
    """Star with one point up; `inner` is the share of the radius at its notches."""
    corners = []
    for i in range(2 * points):
        reach = radius * (inner if i % 2 else 1)
        a = math.pi / 2 + i * math.pi / points
        corners.append((x + reach * math.cos(a), y + reach * math.sin(a)))
    return corners


def rect(half_width, half_height, cut=0):
    """Rectangle round the origin; `cut` takes off its corners."""
    w, h = half_width, half_height
    if not cut:
        return [(-w, -h), (w, -h), (w, h), (-w, h)]
    return [(-w + cut, -h), (w - cut, -h), (w, -h + cut), (w, h - cut),
            (w - cut, h), (-w + cut, h), (-w, h - cut), (-w, -h + cut)]
