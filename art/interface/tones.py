"""The colours that the whole interface shares."""
from collections import namedtuple

# light: upper edge of a face; base: its middle; deep: lip and shaded parts; rim: the dark outline, also of text on it
Tone = namedtuple('Tone', 'light base deep rim')

TONES = {
    'green': Tone('#cdf76c', '#5ccc2c', '#2c8f1f', '#15481a'),
    'yellow': Tone('#fff27d', '#ffb11c', '#dc760c', '#6e3206'),
    'blue': Tone('#93ebff', '#2c9df6', '#1666c6', '#0e3272'),
    'red': Tone('#ffb199', '#f5483e', '#b91f31', '#630f20'),
    'purple': Tone('#ecc4ff', '#a45df5', '#6d30c0', '#381772'),
    'grey': Tone('#f2f5fa', '#b4becd', '#7b889f', '#404a61'),
}

# Quality of what one can own, from 1 (common) to 6 (unique)
QUALITIES = [
    Tone('#f4f7fb', '#b9c6d6', '#8394ab', '#46546b'),
    Tone('#c6f58a', '#5cc53a', '#35902a', '#1b4f1c'),
    Tone('#9fe6ff', '#3aa2f2', '#1f6cc4', '#123a78'),
    Tone('#e8c2ff', '#a862f2', '#7437c2', '#3d1b78'),
    Tone('#fff08c', '#ffac24', '#dd7410', '#70340a'),
    Tone('#ffb8a6', '#f3504a', '#bb2436', '#641224'),
]

NIGHT = '#0d2148'                          # see-through dark panels
NAVY = '#1c2f66'                           # rims of light panels and of pictures
CREAM = '#fff8e4'                          # the ground that dark text stands on
GOLD = ('#fffbd0', '#ffd84a', '#f09a14', '#a85a08')
