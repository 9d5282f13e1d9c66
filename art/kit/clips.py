"""Movement written as pose text.

    pose ready  *arm.z=14 hips.ty=0            a stance that clips can use
    clip run 0.40 loop mirror                  name, seconds; `loop` joins end and start
     0    @ready chest.x=6                     time 0..1, stances, then single values
     .25  chest.x=2 legL.x=-30

A value is JOINT.CHANNEL=NUMBER. Channels: `x y z` degrees (applied in this order), `tx ty tz` metres off
the rest place, `s` scale. `*arm.z` sets armL and armR as mirror images. `mirror` makes the second half of
a stride from the first with left and right exchanged. A channel that a line doesn't name runs through.

    clip run1 like run0 armR.x=20              the same movement, with these channels held still
"""
import numpy as np

CHANNELS = ('x', 'y', 'z', 'tx', 'ty', 'tz', 's')
MIRRORED = ('y', 'z', 'tx')            # these change their sign on the other side


class Clip:
    """A finished clip: `times` in seconds; `tracks` gives each moving joint its arrays by glTF path."""

    def __init__(self, name, length, loop):
        self.name = name
        self.length = length
        self.loop = loop
        self.times = None
        self.tracks = {}


def clips_from_text(text, joints, fps=20, strict=True):
    """All clips of a pose text for a skeleton `{name: (parent, place)}`.

    With `strict` a joint that the skeleton lacks is an error; else it is passed over, so that figures
    with fewer joints can share a text.
    """
    reader = _PoseText(joints, strict)
    for number, line in enumerate(text.splitlines(), 1):
        try:
            reader.read(line)
        except (KeyError, ValueError, IndexError) as error:
            raise ValueError(f'pose text, line {number}: {error} in "{line.strip()}"') from None
    return [_sampled(clip, keys, joints, fps) for clip, keys in reader.clips]


class _PoseText:
    """Reads the lines one by one into stances and clips with their keys."""

    def __init__(self, joints, strict):
        self.joints = joints
        self.strict = strict
        self.stances = {}
        self.clips = []                # (Clip, [(time, {joint.channel: value})])
        self.mirrored = False

    def read(self, line):
        words = line.split('#')[0].split()
        if not words:
            return
        if words[0] == 'pose':
            self.stances[words[1]] = self.values(words[2:])
        elif words[0] == 'clip' and words[2] == 'like':
            self.add_variant(words[1], words[3], self.values(words[4:]))
        elif words[0] == 'clip':
            self.clips.append((Clip(words[1], float(words[2]), 'loop' in words), []))
            self.mirrored = 'mirror' in words
        else:
            self.add_key(float(words[0]), self.values(words[1:]))

    def add_key(self, time, values):
        keys = self.clips[-1][1]
        keys.append((time, values))
        if self.mirrored:
            keys.append((time + .5, self.exchanged(values)))

    def add_variant(self, name, original, held):
        """A copy of an earlier clip in which some channels keep one value."""
        for clip, keys in self.clips:
            if clip.name == original:
                copy = [(time, {k: v for k, v in values.items() if k not in held}) for time, values in keys]
                self.clips.append((Clip(name, clip.length, clip.loop), copy + [(0, held)]))
                return
        raise ValueError(f'no clip {original} above')

    def values(self, words):
        found = {}
        for word in words:
            if word[0] == '@':
                found.update(self.stances[word[1:]])
                continue
            target, number = word.split('=')
            joint, channel = target.lstrip('*').split('.')
            if channel not in CHANNELS:
                raise ValueError(f'unknown channel {channel}')
            if word[0] == '*':
                found[joint + 'L.' + channel] = float(number)
                found[joint + 'R.' + channel] = -float(number) if channel in MIRRORED else float(number)
            else:
                found[target] = float(number)
        return {target: value for target, value in found.items() if self.knows(target.split('.')[0])}

    def knows(self, joint):
        if joint not in self.joints and self.strict:
            raise ValueError(f'unknown joint {joint}')
        return joint in self.joints

    def exchanged(self, values):
        """The same stance with left and right exchanged."""
        other = {}
        for target, value in values.items():
            joint, channel = target.split('.')
            if joint[-1] in 'LR' and joint[:-1] + 'L' in self.joints:
                joint = joint[:-1] + {'L': 'R', 'R': 'L'}[joint[-1]]
            other[joint + '.' + channel] = -value if channel in MIRRORED else value
        return other


def _sampled(clip, keys, joints, fps):
    """The clip with its curves written out at `fps` keys a second."""
    count = max(2, round(clip.length * fps) + 1)
    moments = np.linspace(0, 1, count)
    marks = {}
    for time, values in keys:
        for target, value in values.items():
            marks.setdefault(target, []).append((time, value))
    curves = {target: curve(points, moments, clip.loop) for target, points in marks.items()}

    def channel(joint, name, rest=0.):
        return curves.get(joint + '.' + name, np.full(count, rest))

    for joint, (parent, place) in joints.items():
        moving = {target.split('.')[1] for target in curves if target.split('.')[0] == joint}
        track = {}
        if moving & {'x', 'y', 'z'}:
            track['rotation'] = quat(np.stack([channel(joint, c) for c in 'xyz'], 1))
        if moving & {'tx', 'ty', 'tz'}:
            rest = np.array(place, float) - np.array(joints[parent][1] if parent else (0, 0, 0), float)
            track['translation'] = rest + np.stack([channel(joint, c) for c in ('tx', 'ty', 'tz')], 1)
        if 's' in moving:
            track['scale'] = np.repeat(channel(joint, 's', 1.)[:, None], 3, 1)
        if track:
            clip.tracks[joint] = track
    clip.times = moments * clip.length
    return clip


def curve(keys, moments, loop):
    """Eased curve through (time, value) keys, flat at turning points so that nothing overshoots."""
    keys = np.array(sorted(keys), float)
    if len(keys) == 1:
        return np.full(len(moments), keys[0, 1])
    if loop:
        keys = np.r_[keys[-2:] - [1, 0], keys, keys[:2] + [1, 0]]
    times, values = keys[:, 0], keys[:, 1]
    rise = np.diff(values) / np.maximum(np.diff(times), 1e-6)
    slope = np.zeros(len(values))
    product = rise[:-1] * rise[1:]
    slope[1:-1] = np.where(product > 0, 2 * product / (rise[:-1] + rise[1:] + 1e-12), 0)
    i = np.clip(np.searchsorted(times, moments, 'right') - 1, 0, len(times) - 2)
    width = times[i + 1] - times[i]
    u = np.clip((moments - times[i]) / np.maximum(width, 1e-6), 0, 1)
    return ((2 * u ** 3 - 3 * u ** 2 + 1) * values[i] + (u ** 3 - 2 * u ** 2 + u) * width * slope[i]
            + (3 * u ** 2 - 2 * u ** 3) * values[i + 1] + (u ** 3 - u ** 2) * width * slope[i + 1])


def quat(degrees):
    """Quaternions (x, y, z, w) for rows of angles, turned in the order of `euler`, without sign jumps."""
    half = np.radians(degrees) / 2
    (cx, cy, cz), (sx, sy, sz) = np.cos(half).T, np.sin(half).T
    turns = np.stack([sx * cy * cz - cx * sy * sz, cx * sy * cz + sx * cy * sz,
                      cx * cy * sz - sx * sy * cz, cx * cy * cz + sx * sy * sz], 1)
    for i in range(1, len(turns)):
        if turns[i] @ turns[i - 1] < 0:
            turns[i] *= -1
    return turns
