"""Colours: written as '#rrggbb', stored linear as glTF wants them."""
import numpy as np

SHADOW = np.array([.52, .38, .55])     # what is left of a colour in a deep fold: a warm violet


def rgb(colour):
    """'#rrggbb' as three numbers 0..1, still in screen values."""
    digits = colour.lstrip('#')
    return np.array([int(digits[i:i + 2], 16) / 255 for i in (0, 2, 4)])


def lin(colour):
    """Screen values to linear light."""
    return np.where(colour <= .04045, colour / 12.92, ((colour + .055) / 1.055) ** 2.4)


def screen(light):
    """Linear light to screen values."""
    return np.where(light < .0031308, light * 12.92, 1.055 * np.clip(light, 0, 1) ** (1 / 2.4) - .055)


def mix(a, b, share):
    """The colour `share` of the way from `a` to `b`, as '#rrggbb'."""
    mixed = rgb(a) * (1 - share) + rgb(b) * share
    return '#' + ''.join(f'{round(v * 255):02x}' for v in mixed)
