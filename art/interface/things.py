"""Icons of everything one can own, earn or open: 96 x 96 in design units, most of them from the colour emoji font."""
import treasures
from lettering import GOLD, WHITE, word
from pictures import centred, emoji, layered, sticker

# what players own and use
GOODS = {
    'shield': '🛡️', 'magnet': '🧲', 'firecracker': '🧨', 'one_hit': '💥', 'potion': '🧪', 'bomb': '💣', 'rocket': '🚀', 'fruit': '🍉',
    'key': '🔑', 'crown': '👑', 'egg': '🥚', 'gift': '🎁', 'red_packet': '🧧', 'money_bag': '💰', 'scroll': '📜', 'book': '📖',
    'puzzle': '🧩', 'clover': '🍀', 'crystal_ball': '🔮', 'wand': '🪄', 'bone': '🦴', 'candy': '🍬', 'lollipop': '🍭', 'toy_bear': '🧸',
    'bus': '🚌', 'skates': '🛼', 'skateboard': '🛹', 'shoe': '👟', 'balloon': '🎈', 'wings': '🪽', 'lantern': '🏮', 'bow': '🏹',
    'bucket': '🪣', 'magnifier': '🔍', 'spade': '⛏️', 'tree': '🌳', 'backpack': '🎒', 'compass': '🧭', 'dice': '🎲', 'box': '📦',
}
# doors to screens and signs on them
DOORS = {
    'icon_calendar': '📅', 'icon_mail': '✉️', 'icon_events': '🎉', 'icon_trophy': '🏆', 'icon_wheel': '🎡', 'icon_slots': '🎰', 'icon_gear': '⚙️',
    'icon_heroes': '⚔️', 'icon_shop': '🛒', 'icon_map': '🗺️', 'icon_bell': '🔔', 'icon_tools': '🛠️', 'icon_target': '🎯', 'icon_clock': '⏰',
    'icon_lock': '🔒', 'icon_medal': '🏅', 'icon_fire': '🔥', 'icon_snow': '❄️', 'icon_storm': '🌪️', 'icon_wave': '🌊', 'icon_paw': '🐾',
    'icon_bulb': '💡', 'icon_castle': '🏰', 'icon_game': '🕹️', 'icon_headset': '🎧', 'icon_speaker': '🔊', 'icon_globe': '🌏', 'icon_camera': '📷',
}
MEDALS = {'rank_1': '🥇', 'rank_2': '🥈', 'rank_3': '🥉'}


def with_sign(base, text, style, size):
    """A thing with a word in its lower right corner, such as "x2"."""
    sign = word(text, round(size * .4), style)
    corner = centred(sign, size)
    corner = corner.transform(corner.size, 0, (1, 0, -(size - sign.width) / 2 + 2, 0, 1, -(size - sign.height) / 2 + 2))
    return layered(base, corner)


def build(atlas):
    treasures.build(atlas)
    size = round(96 * atlas.scale)
    for table in (GOODS, DOORS, MEDALS):
        for name, glyph in table.items():
            atlas.picture(name, sticker(emoji(glyph), size))
    atlas.render()
    atlas.picture('double_coin', with_sign(atlas.pictures['coin'], '×2', WHITE, size))
    atlas.picture('double_attack', with_sign(sticker(emoji('⚔️'), size), '×2', GOLD, size))
    for name, target in {'demon': 'diamond', 'gem': 'diamond', 'xr_zuanshi': 'diamond', 'chest': 'chest_gold'}.items():
        atlas.alias(name, target)
