"""Toolbox for everything that is modelled: `from kit import *` brings all operations for making a model.

Pictures of finished models come from `kit.viewer`, making files by name from `kit.build`.
"""
import os

# Many programs run side by side when the art is made; one thread each is fastest.
os.environ.setdefault('OPENBLAS_NUM_THREADS', '1')

import math                                                                         # noqa: E402

import numpy as np                                                                  # noqa: E402

from . import budgets                                                               # noqa: E402
from .colours import lin, mix, rgb                                                  # noqa: E402
from .faces import eyes                                                             # noqa: E402
from .model import Model                                                            # noqa: E402
from .outlines import oval, rect, star                                              # noqa: E402
from .shapes import (Shape, above, ball, blend, box, carve, drum, euler, flip,      # noqa: E402
                     grad, mirror, puff, ring, tube, unit)
from .solids import band, blade, flat, lathe, merge, plate, put, rod, sheet               # noqa: E402

__all__ = ['np', 'math', 'Model', 'Shape', 'above', 'ball', 'band', 'blade', 'blend', 'box', 'budgets', 'carve', 'drum',
           'euler', 'eyes', 'flat', 'flip', 'grad', 'lathe', 'lin', 'merge', 'mirror', 'mix', 'oval', 'plate', 'puff',
           'put', 'rect', 'rgb', 'ring', 'rod', 'sheet', 'star', 'tube', 'unit']
