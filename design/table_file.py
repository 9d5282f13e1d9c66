"""Writes tables of content/tables, and other texts of content, from rows that a program makes; `--check` only compares them."""
import pathlib
import sys
from xml.sax.saxutils import escape

CONTENT = pathlib.Path(__file__).resolve().parent.parent / 'content'
TABLES = CONTENT / 'tables'


def table(record, rows):
    """The text of a table: one line a row, without the fields that have no value."""
    return '\n'.join([*head(), f'<ArrayOf{record}>', *lines(record, rows), f'</ArrayOf{record}>', ''])


def record(name, field, kind, rows):
    """The text of a table that is one record with a list in it."""
    return '\n'.join([*head(), f'<{name}><{field}>', *lines(kind, rows), f'</{field}></{name}>', ''])


def head():
    return '<?xml version="1.0" encoding="utf-8"?>', f'<!-- Made by design/{pathlib.Path(sys.argv[0]).name}: change it there. -->'


def lines(kind, rows):
    for row in rows:
        fields = ''.join(f'<{name}>{escape(str(value))}</{name}>' for name, value in row.items() if value not in ('', 0, None))
        yield f'  <{kind}>{fields}</{kind}>'


def keep(file, content):
    """Writes the bytes, or with `--check` fails when the file holds something else."""
    if '--check' not in sys.argv:
        file.parent.mkdir(exist_ok=True)
        file.write_bytes(content)
    elif not file.exists() or file.read_bytes() != content:
        sys.exit(f'{file.name} is not what {pathlib.Path(sys.argv[0]).name} makes: run it')


def write(name, text, folder='tables'):
    keep(CONTENT / folder / f'{name}.xml', text.encode())


def write_template(folder, name, lines):
    _, note = head()
    write(name, '\n'.join([note, *lines, '']), folder)
