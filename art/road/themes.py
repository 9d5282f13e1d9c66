"""The four places of the run: palettes and light from themes.json, which the game reads too."""
import json
import pathlib
import types

THEMES_FILE = pathlib.Path(__file__).with_name('themes.json')
DATA = json.loads(THEMES_FILE.read_text(encoding='utf-8'))

PALETTES = {name: types.SimpleNamespace(theme=name, **data['palette']) for name, data in DATA.items()}
