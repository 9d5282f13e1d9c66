"""Finishes a picture for the game: makes its PNG file a third smaller, without a change that the eye could find, and
writes the texture that the game reads in its place."""
import struct

import numpy
import zstandard
from PIL import Image

STEP = 3                               # of 255: no value moves by more than one, and 0 and 255 stay
# Of 22 levels, beyond which files get little smaller; and half a megabyte, which is all that the game keeps to unpack one
PACKING = zstandard.ZstdCompressionParameters.from_level(12, window_log=19)


def finish(path):
    picture = _tighten(path)
    with open(path.with_suffix('.texture'), 'wb') as out:
        out.write(struct.pack('<4sII', b'TEX1', *picture.size))
        out.write(zstandard.ZstdCompressor(compression_params=PACKING).compress(_with_mipmaps(picture)))


def _tighten(path):
    """Keeps every third value of each channel, and nothing of clear pixels: the game multiplies colours by alpha."""
    with Image.open(path) as whole:
        picture = whole.point([round(value / STEP) * STEP for value in range(256)] * len(whole.getbands()))
    if picture.mode == 'RGBA':
        picture.paste((0, 0, 0, 0), mask=picture.getchannel('A').point(lambda alpha: 0 if alpha else 255))
    picture.save(path)
    return picture


def _with_mipmaps(picture):
    """The pixels as engine/draw/TextureFile.h describes them."""
    pixels = numpy.asarray(picture.convert('RGBA')).astype(numpy.uint16)
    pixels[..., :3] = (pixels[..., :3] * pixels[..., 3:] + 127) // 255
    levels = [pixels]
    while max(pixels.shape[:2]) > 1:
        pixels = (_pairs(_pairs(pixels, 0), 1) + 2) // 4
        levels.append(pixels)
    return b''.join(level.astype(numpy.uint8).tobytes() for level in levels)


def _pairs(pixels, axis):
    """The sums of neighbours along an axis. A last one without a partner is left out, unless it is alone."""
    length = pixels.shape[axis]
    if length == 1:
        return pixels * 2
    first, second = (pixels.take(range(start, length - length % 2, 2), axis) for start in (0, 1))
    return first + second
