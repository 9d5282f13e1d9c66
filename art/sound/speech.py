"""Small cartoon voices that speak Chinese: say(YAN, 'kan4 wo3 de5').

Words are pinyin with the tone behind each syllable; a blank part between commas is a pause. A voice is
built from its overtones: each is as loud as the mouth's shape of that moment lets it through.
"""
import dataclasses
import re

import numpy as np

from sound.waves import RATE, band, fade, layers, noise

OVERTONES_UP_TO = 7000                 # hertz
SLOW = 32                              # samples from one shape of the mouth to the next
CLEAR = 2000, 4500                     # hertz; what is there makes words clear, so it is twice as strong
JITTER = .01                           # of the pitch: no throat is steady
RESTLESS = .04, 3.1                    # how far a mouth moves while it holds a vowel, and how often a second
# The lowest three resonances of a grown man's mouth, in hertz.
MOUTHS = dict(a=(800, 1250, 2500), o=(520, 850, 2450), e=(460, 1250, 2400), E=(500, 1850, 2550), i=(290, 2250, 3050),
              u=(320, 740, 2300), v=(285, 1850, 2250), r=(500, 1350, 1700), z=(380, 1450, 2550),
              n=(280, 1500, 2500), N=(290, 1000, 2300), m=(270, 1050, 2200), l=(350, 1350, 2750))
# A final is said as these, one gliding into the next.
FINALS = dict(pair.split(':') for pair in '''
    a:a o:uo e:e ai:aE ei:Ei ao:ao ou:ou an:an en:en ang:aN eng:eN ong:uN er:er
    i:i ia:ia ie:iE iao:iao iu:iou ian:iEn in:in iang:iaN ing:iN iong:vuN
    u:u ua:ua uo:uo uai:uaE ui:uEi uan:uan un:uen uang:uaN
    v:v ve:vE van:vEn vn:vn'''.split())
# Syllables without a consonant are spelt in their own way.
SPELT = dict(pair.split(':') for pair in 'yi:i yin:in ying:ing yu:v yue:ve yuan:van yun:vn you:iu wu:u wei:ui wen:un'.split())
# Hissing of a consonant: from and to in hertz, seconds, loudness; and the silence before it.
HISSES = dict(
    b=(300, 1600, .010, .5, .035), p=(400, 2500, .050, .5, .035), f=(1200, 8000, .070, .25, 0),
    d=(2500, 6000, .010, .6, .03), t=(2500, 7000, .050, .5, .03),
    g=(1200, 2600, .015, .6, .03), k=(1300, 3500, .055, .5, .03), h=(700, 2600, .060, .3, 0),
    j=(3300, 7000, .035, .5, .02), q=(3300, 7500, .075, .5, .02), x=(3300, 7500, .085, .45, 0),
    zh=(2200, 5000, .035, .55, .02), ch=(2200, 5500, .075, .5, .02), sh=(2200, 5500, .085, .5, 0),
    z=(5000, 9500, .035, .5, .02), c=(5000, 9500, .075, .5, .02), s=(5000, 9500, .085, .45, 0))
HUMS = dict(m='m', n='n', l='l', r='r')                        # consonants with a voice
# Where a tone goes, in parts of the speaker's range: at its start, middle and end.
TONES = {1: (1, 1, .95), 2: (.3, .5, 1), 3: (.15, -.1, .25), 4: (1.1, .6, -.1), 5: (.4, .35, .3)}


@dataclasses.dataclass
class Speaker:
    pitch: float                       # hertz of a low tone
    size: float                        # of the mouth: 1 a man, 1.18 a woman, 1.35 a child
    span: float = 7                    # halftones between low and high tones
    pace: float = .19                  # seconds a syllable
    breath: float = .03
    metal: float = 0                   # hertz of a robot's hum


def say(speaker, words, push=0.):
    """The samples. `push` above 0 is a shout: higher, longer at the end."""
    moments, hisses, now = [], [], .01
    syllables = words.split()
    for i, word in enumerate(syllables):
        if word == ',':
            moments.append((now + .03, 0, .3, MOUTHS['e']))
            now += .16
            continue
        last = i + 1 == len(syllables) or syllables[i + 1] == ','
        now = _syllable(speaker, word, now, last, push, moments, hisses)
    voice = _sing(speaker, moments, now + .06, push) * fade(now + .06, .02, 0)     # a vowel doesn't begin with a click
    return layers((0, 1, voice), *[(start, .35 * loudness * np.abs(voice).max(), hiss) for start, loudness, hiss in hisses])


def _syllable(speaker, word, now, last, push, moments, hisses):
    """Adds what the mouth does in one syllable; answers when it is over."""
    tone = TONES[int(word[-1])]
    initial, mouths = _sounds(word[:-1])
    quiet = (0, tone[0], MOUTHS[mouths[0]])
    if initial in HISSES:
        low, high, length, loudness, silence = HISSES[initial]
        moments += [(now, *quiet), (now + silence + length * .8, *quiet)]
        now += silence
        hiss = band(noise(length + .02), low, min(high * speaker.size ** .5, 15000))
        hisses.append((now, loudness, hiss * fade(length + .02, .004, 1.5 / length)))
        now += length
    elif initial in HUMS:
        moments += [(now, .35, tone[0], MOUTHS[HUMS[initial]]), (now + .05, .4, tone[0], MOUTHS[HUMS[initial]])]
        now += .065
    length = speaker.pace * (1.5 + push if last else .9) * (.7 if tone is TONES[5] else 1)
    for k, mouth in enumerate(mouths):
        part = k / max(1, len(mouths) - 1) * .8 + .1
        loudness = .45 if mouth in 'nN' and k else 1
        moments.append((now + part * length, loudness, float(np.interp(part, (0, .5, 1), tone)), MOUTHS[mouth]))
    if len(mouths) == 1:
        moments.append((now + .85 * length, .85, tone[2], MOUTHS[mouths[0]]))
    now += length
    if last:
        moments.append((now + .03, 0, tone[2], MOUTHS[mouths[-1]]))
    return now


def _sounds(spelt):
    """'xiong' is x and the mouths of iong."""
    if spelt in SPELT:
        return '', FINALS[SPELT[spelt]]
    initial, final = re.fullmatch(r'(zh|ch|sh|[bpmfdtnlgkhjqxzcsryw]?)(.*)', spelt).groups()
    if initial in ('y', 'w'):
        initial, final = '', ('i' if initial == 'y' else 'u') + final
    if initial in ('j', 'q', 'x') and final.startswith('u'):
        final = 'v' + final[1:]
    if initial in ('zh', 'ch', 'sh', 'r', 'z', 'c', 's') and final == 'i':
        return initial, 'z'
    return initial, FINALS[final]


def _sing(speaker, moments, length, push):
    """The voice itself: overtones through the moving mouth."""
    seconds = np.array([moment[0] for moment in moments])
    t = np.arange(int(length * RATE)) / RATE

    def track(values, smooth=.012):
        values = np.interp(t, seconds, values)
        window = np.hanning(int(smooth * RATE))
        return np.convolve(np.pad(values, len(window) // 2, 'edge'), window / window.sum(), 'same')[len(window) // 2:][:len(t)]

    loudness = track([moment[1] for moment in moments])
    height = track([moment[2] for moment in moments], .03)
    if speaker.metal:
        height = np.round(height * 2) / 2
    pitch = speaker.pitch * 2 ** (speaker.span * height * (1 + .4 * push) / 12 + .35 * push)
    pitch = pitch * (1 + .008 * np.sin(2 * np.pi * 5.5 * t) * np.clip(t / length * 2, 0, 1))
    moves = np.arange(0, length + .02, .02)
    pitch *= 1 + JITTER * np.interp(t, moves, noise(1)[:len(moves)])
    phase = 2 * np.pi * np.cumsum(pitch) / RATE
    by, often = RESTLESS
    resonances = [(track([moment[3][i] * speaker.size for moment in moments]) * (1 + by * np.sin(2 * np.pi * often * t + 2 * i)))[::SLOW]
                  for i in range(3)]
    resonances += [3500 * speaker.size, 4500 * speaker.size]
    result = np.zeros(len(t))
    first, wave = np.exp(1j * phase), 1
    for overtone in range(1, int(OVERTONES_UP_TO / pitch.min()) + 1):
        hertz, wave = overtone * pitch[::SLOW], wave * first
        through = np.clip((OVERTONES_UP_TO - hertz) / 1000, 0, 1) / overtone ** (.45 - .2 * push)
        through = through * (1 + np.clip((hertz - CLEAR[0]) / 300, 0, 1) * np.clip((CLEAR[1] - hertz) / 300 + 1, 0, 1))
        for i, middle in enumerate(resonances):
            width = 70 + 35 * i + .02 * middle
            through = through * middle ** 2 / np.sqrt((middle ** 2 - hertz ** 2) ** 2 + (hertz * width) ** 2)
        result += np.interp(t, t[::SLOW], through) * wave.imag
    window = np.hanning(int(.03 * RATE))               # an "i" is nearly as loud as an "a"
    power = np.sqrt(np.convolve(result ** 2, window / window.sum(), 'same'))
    result /= (power / power.max() + .02) ** .6
    result += speaker.breath * np.abs(result).max() * band(noise(length)[:len(t)], 1500, 6000)
    if speaker.metal:
        result = result * (.6 + .4 * np.sign(np.sin(2 * np.pi * speaker.metal * t)))
    return result * loudness
