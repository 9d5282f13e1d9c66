"""Writes tables of content/tables from rows that a program makes; `--check` only compares them."""
import pathlib
import sys
from xml.sax.saxutils import escape

TABLES = pathlib.Path(__file__).resolve().parent.parent / 'content' / 'tables'


def table(record, rows):
    """The text of a table: one line a row, without the fields that have no value."""
    lines = ['<?xml version="1.0" encoding="utf-8"?>', f'<!-- Made by scripts/{pathlib.Path(sys.argv[0]).name}: change it there. -->', f'<ArrayOf{record}>']
    for row in rows:
        fields = ''.join(f'<{name}>{escape(str(value))}</{name}>' for name, value in row.items() if value not in ('', 0, None))
        lines.append(f'  <{record}>{fields}</{record}>')
    return '\n'.join([*lines, f'</ArrayOf{record}>', ''])


def write(name, text):
    """Writes the table, or with `--check` fails when the file says something else."""
    file = TABLES / f'{name}.xml'
    if '--check' not in sys.argv:
        TABLES.mkdir(exist_ok=True)
        file.write_text(text, encoding='utf-8')
    elif not file.exists() or file.read_text(encoding='utf-8') != text:
        sys.exit(f'{file.name} is not what {pathlib.Path(sys.argv[0]).name} makes: run it')
