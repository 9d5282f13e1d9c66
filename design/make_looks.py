#!/usr/bin/env python3
"""Makes each place's other lights from art/road/lights.json, and the list of the levels' looks from looks.txt."""
import json
import pathlib

import blocks
from table_file import write_template

FOLDER = pathlib.Path(__file__).parent
LOOKS, LEVELS = blocks.read(FOLDER / 'looks.txt'), blocks.read(FOLDER / 'levels.txt')
LIGHTS = json.loads((FOLDER.parent / 'art/road/lights.json').read_text(encoding='utf-8'))
SCENES = 'meadow cherry royal volcano snow meadow'                 # the places of the road's scenes 1 to 5, and of the endless one
NAMES = dict(meadow='风车草原', cherry='灯笼集市', royal='王城', volcano='熔岩铁城', snow='冰港')
WEATHER = {                                                        # in place of the place's own particles
    'fireflies': 'picture="glow" rate="26" size="1.6 3" speed="2 6" pull="0 -2 0" colour="#f0ff80" endColour="#80ff9060" additive="true"',
    'ash': 'picture="dust" rate="50" size="1.6 3" speed="2 5" pull="-5 -10 0" colour="#f4ece4" endColour="#8c8488c0" additive="false"',
    'embers': 'picture="glow" rate="40" size="1.2 2.6" speed="4 10" pull="4 12 0" colour="#ffe080" endColour="#ff401060" additive="true"',
    'blizzard': 'picture="snow" rate="150" most="330" size="1.6 3.4" speed="6 14" pull="-46 -20 -30"',
    'rain': 'picture="shard" rate="260" most="140" life="0.4 0.5" size="0.9 1.3" speed="0 10" pull="-70 -420 0" lie="way" stretch="8" colour="#f0f8ff" endColour="#d8ecffd0"',
}


def make_light(place, name, light):
    amounts = ' '.join(f'Light.{key}="{" ".join(map(str, light[key]))}"' for key in ('sun', 'above', 'below'))
    weather = [f'  <set path="weather" {WEATHER[light["weather"]]}/>'] if 'weather' in light else []
    write_template('world/themes', f'{place}_{name}', [
        f'<use template="world/themes/{place}" name="{place}_{name}">', f'  <set {amounts}/>',
        f'  <set Haze.colour="{light["haze"]}" Sky.horizon="{light["haze"]}" Sky.top="{light["sky"][2][1]}"/>',
        f'  <set path="land" model="road/{place}/sky_{name}"/> <set path="sky" model="road/{place}/clouds_{name}"/>', *weather, '</use>'])


def looks(block, levels):
    places = {road: place for road, place, *_ in LEVELS['roads']}
    place_of = {level: places[road] for level, _, road, *_ in LEVELS[levels]}
    before = {}                                                        # the light and the leading side of the level before, by its place
    for line in LOOKS[block]:
        level, light, landmark, every, beside = line
        place, own = place_of[level], {light or 'its own light', *beside[:1]}
        assert not light or light in LIGHTS[place], f'{line.place}: {place} has no light {light}'
        assert all(a != b for a, b in zip(beside, beside[1:] + beside[:1])), f'{line.place}: the same comes twice in a row beside the road'
        assert not own & before.get(place, set()), f'{line.place}: level {level} looks like the one before it'
        before = {place: own}
        sides = ' '.join(f'road/{place}/side_{side}' for side in beside)
        yield f'  <{block.rstrip("s")} level="{level}" light="{light}" landmark="landmarks/{landmark}" every="{every}" sides="{sides}"/>'


for each, lights in LIGHTS.items():
    for light_name, values in lights.items():
        make_light(each, light_name, values)
write_template('world', 'level_looks', [f'<node name="level_looks"> <RunTheme places="{SCENES}" names="{" ".join(map(NAMES.get, SCENES.split()))}">', *looks('looks', 'levels'), *looks('partner', 'partner'),
                                  '</RunTheme> </node>'])
