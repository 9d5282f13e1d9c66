"""Reads a text of blocks: "[name]", then lines of fields between "|"; lines that begin with "#" are for the reader."""


def read(file):
    """The blocks by name; of each line its fields."""
    blocks, block = {}, None
    for number, line in enumerate(file.read_text(encoding='utf-8').splitlines(), 1):
        if line.startswith('['):
            block = blocks[line.strip('[]')] = []
        elif line and not line.startswith('#'):
            block.append([field.strip() for field in line.split('|')])
            assert len(block[-1]) == len(block[0]), f'{file.name}:{number}: {len(block[-1])} fields instead of {len(block[0])}'
    return blocks
