"""The roads that bend, climb and part, in metres as the runner sees them. Their models (shaped.py) and their
pieces (design/make_roads.py) both follow these lines.

Each begins and ends level and heading straight on, so that any piece fits before and behind it.
"""
import dataclasses

SECTION = 50        # metres of one model


def ease(share):
    """0 before 0, 1 after 1, and flat at both ends. Takes numbers and numpy arrays."""
    share = (abs(share) - abs(share - 1) + 1) / 2
    return share * share * (3 - 2 * share)


@dataclasses.dataclass(frozen=True)
class Way:
    length: int
    begins: float       # where it leaves the straight line, and where it is straight again
    ends: float
    right: float = 0    # how far to the right it ends
    rise: float = 0     # the height of its crest

    def aside(self, z):
        return self.right * ease((z - self.begins) / (self.ends - self.begins))

    def height(self, z):
        return self.rise * ease(1 - abs(2 * (z - self.begins) / (self.ends - self.begins) - 1))

    def slopes(self, z):
        """Metres to the right and upwards for each metre ahead."""
        return (self.aside(z + .05) - self.aside(z - .05)) * 10, (self.height(z + .05) - self.height(z - .05)) * 10

    def mirrored(self):
        return dataclasses.replace(self, right=-self.right)


BEND = Way(100, 4, 88, right=17)
HILL = Way(100, 4, 88, rise=5.5)
FORK = Way(150, 26, 140, right=45)      # so far that neither branch's hills reach the other's road
FORKED = ('meadow', 'royal')            # their ground is alike on both sides, so two of it can lie side by side


def ways_of(theme):
    """The ways of a theme by the names of their models."""
    ways = {'bend': BEND.mirrored() if theme in ('cherry', 'snow') else BEND, 'hill': HILL}
    return ways | ({'fork_right': FORK, 'fork_left': FORK.mirrored()} if theme in FORKED else {})
