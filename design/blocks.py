"""Reads a text of blocks: "[name]", then lines of fields between "|"; lines that begin with "#" are for the reader.

The first field names its line, so it may stand only once in a block.
"""


class Line(list):
    """The fields of a line, and where it stands, for error messages."""

    def __init__(self, text, place):
        super().__init__(field.strip() for field in text.split('|'))
        self.place = place


def read(file):
    """The blocks by name; of each its lines."""
    blocks, block = {}, None
    for number, text in enumerate(file.read_text(encoding='utf-8').splitlines(), 1):
        if text.startswith('['):
            block = blocks[text.strip('[]')] = []
        elif text and not text.startswith('#'):
            line = Line(text, f'{file.name}:{number}')
            assert not block or len(line) == len(block[0]), f'{line.place}: {len(line)} fields instead of {len(block[0])}'
            twice = next((other.place for other in block if other[0] == line[0]), None)
            assert not twice, f'{line.place}: "{line[0]}" is taken by {twice}'
            block.append(line)
    return blocks
