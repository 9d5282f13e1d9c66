"""Vector drawing for the interface. A sketch is a piece of SVG text with a size in design units;
`draw` turns many of them into pictures with one run of rsvg-convert, which is what makes it quick."""
import hashlib
import io
import math
import subprocess
from concurrent.futures import ThreadPoolExecutor

from PIL import Image

GAP = 4                                    # design units between two sketches on the common sheet
WHOLE = 6                                  # design units that are whole pixels at every scale in use
SHEET = 4000                               # widest sheet in pixels

_definitions = {}                          # id -> SVG text of a gradient or filter


def _define(text):
    name = 'd' + hashlib.md5(text.encode()).hexdigest()[:10]
    _definitions[name] = text.replace(' ', f' id="{name}" ', 1)
    return f'url(#{name})'


def _stops(colours):
    """A colour is '#rrggbb', or '#rrggbb@0.5' for one that lets half of the light through."""
    last = max(len(colours) - 1, 1)
    parts = []
    for i, colour in enumerate(colours):
        colour, _, alpha = colour.partition('@')
        parts.append(f'<stop offset="{i / last:.4f}" stop-color="{colour}" stop-opacity="{alpha or 1}"/>')
    return ''.join(parts)


def down(*colours):
    """Fill that runs from the top to the bottom of the shape."""
    return _define(f'<linearGradient x1="0" y1="0" x2="0" y2="1">{_stops(colours)}</linearGradient>')


def across(*colours):
    return _define(f'<linearGradient x1="0" y1="0" x2="1" y2="0">{_stops(colours)}</linearGradient>')


def slant(*colours):
    return _define(f'<linearGradient x1="0" y1="0" x2="1" y2="1">{_stops(colours)}</linearGradient>')


def radial(*colours, at=(.5, .5), reach=.5):
    """Fill that runs from a point (in fractions of the shape) outwards."""
    return _define(f'<radialGradient cx="{at[0]}" cy="{at[1]}" r="{reach}">{_stops(colours)}</radialGradient>')


def blur(amount):
    return _define('<filter x="-50%" y="-50%" width="200%" height="200%">'
                   f'<feGaussianBlur stdDeviation="{amount}"/></filter>')


def rim(colour, width, field=100):
    """Filter that puts a dark edge of even width round a drawing of at most `field` units."""
    return _define('<filter filterUnits="userSpaceOnUse" x="-4" y="-4" color-interpolation-filters="sRGB"'
                   f' width="{field + 8}" height="{field + 8}">'
                   f'<feGaussianBlur in="SourceAlpha" stdDeviation="{width / 1.2:.3f}"/>'
                   '<feComponentTransfer result="edge"><feFuncA type="linear" slope="9" intercept="-.54"/>'
                   '</feComponentTransfer>'
                   f'<feFlood flood-color="{colour}"/><feComposite in2="edge" operator="in" result="rim"/>'
                   '<feMerge><feMergeNode in="rim"/><feMergeNode in="SourceGraphic"/></feMerge></filter>')


def rimmed(body, colour, width, field=100):
    return f'<g filter="{rim(colour, width, field)}">{body}</g>'


def _attributes(more):
    return ''.join(f' {key.replace("_", "-")}="{value}"' for key, value in more.items())


def rect(x, y, w, h, r, fill, **more):
    return f'<rect x="{x}" y="{y}" width="{w}" height="{h}" rx="{r}" fill="{fill}"{_attributes(more)}/>'


def circle(x, y, r, fill, **more):
    return f'<circle cx="{x}" cy="{y}" r="{r}" fill="{fill}"{_attributes(more)}/>'


def ellipse(x, y, rx, ry, fill, **more):
    return f'<ellipse cx="{x}" cy="{y}" rx="{rx}" ry="{ry}" fill="{fill}"{_attributes(more)}/>'


def path(d, fill, **more):
    return f'<path d="{d}" fill="{fill}"{_attributes(more)}/>'


def line(d, colour, width, **more):
    """A stroke with round ends and corners."""
    return path(d, 'none', stroke=colour, stroke_width=width, stroke_linecap='round', stroke_linejoin='round', **more)


def group(body, move=(0, 0), scale=1, turn=0, **more):
    return f'<g transform="translate({move[0]} {move[1]}) rotate({turn}) scale({scale})"{_attributes(more)}>{body}</g>'


def polar(x, y, r, angle):
    """Text of the point `r` away from (x, y); the angle in radians."""
    return f'{x + r * math.cos(angle):.2f} {y + r * math.sin(angle):.2f}'


def star_points(x, y, outer, inner, points=5, turn=-90):
    """Path of a star; with inner = outer it is a polygon with twice as many corners."""
    return 'M' + 'L'.join(polar(x, y, (outer, inner)[i % 2], math.radians(turn + i * 180 / points))
                          for i in range(points * 2)) + 'Z'


def _document(body, w, h, width, height):
    used = ''.join(text for name, text in _definitions.items() if f'#{name})' in body)
    return (f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {w} {h}">'
            f'<defs>{used}</defs>{body}</svg>').encode()


def _render(body, w, h, scale):
    width, height = round(w * scale), round(h * scale)
    png = subprocess.run(['rsvg-convert', '-w', str(width), '-h', str(height)], check=True, capture_output=True,
                         input=_document(body, w, h, width, height)).stdout
    return Image.open(io.BytesIO(png)).convert('RGBA')


def draw(sketches, scale):
    """{name: (body, width, height)} in design units -> {name: picture} with `scale` pixels a unit."""
    # A filter works on the whole canvas each time it is used, so drawings with one get a canvas of their own.
    alone = {name: sketch for name, sketch in sketches.items() if 'filter=' in sketch[0]}
    with ThreadPoolExecutor(2) as pool:
        pictures = dict(zip(alone, pool.map(lambda sketch: _render(*sketch, scale), alone.values())))
    return pictures | _draw_sheet({name: sketch for name, sketch in sketches.items() if name not in alone}, scale)


def _whole(edge):
    """The next place that is between two pixels."""
    return math.ceil(edge / WHOLE) * WHOLE


def _draw_sheet(sketches, scale):
    """Draws all side by side and cuts them apart."""
    places, body, x, y, row = {}, [], 0, 0, 0
    for name, (sketch, w, h) in sorted(sketches.items(), key=lambda entry: -entry[1][2]):
        if x and (x + w) * scale > SHEET:
            x, y, row = 0, _whole(y + row + GAP), 0
        places[name] = (x, y, w, h)
        body.append(f'<svg x="{x}" y="{y}" width="{w}" height="{h}" viewBox="0 0 {w} {h}">{sketch}</svg>')
        x, row = _whole(x + w + GAP), max(row, h)
    if not places:
        return {}
    width = _whole(max(x + w for x, _, w, _ in places.values()))   # else the sheet is stretched a little, which softens all edges
    sheet = _render(''.join(body), width, _whole(y + row), scale)
    return {name: sheet.crop([round(v * scale) for v in (x, y, x + w, y + h)]) for name,
            (x, y, w, h) in places.items()}
