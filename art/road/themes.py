"""The five places of the run: their palettes and their own light. lights.json has three more for each."""
import json
import pathlib
import types

THEMES_FILE = pathlib.Path(__file__).with_name('themes.json')
DATA = json.loads(THEMES_FILE.read_text(encoding='utf-8'))

PALETTES = {name: types.SimpleNamespace(theme=name, **data['palette']) for name, data in DATA.items()}
