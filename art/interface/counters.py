"""Digits of several styles, and the words that are shouted during a run or at its end."""
from lettering import BLUE, GOLD, GREEN, PURPLE, RED, SILVER, WHITE, digits, word


def counters(atlas):
    k = atlas.scale
    digits(atlas, '', round(40 * k), WHITE, {'×': 'times', '+': 'add', '/': 'slash', '%': 'percent', ':': 'colon', '-': 'minus_sign', ',': 'comma'})
    digits(atlas, 'gold_', round(44 * k), GOLD, {'×': 'times', '+': 'add'})
    digits(atlas, 'combo_', round(64 * k), GOLD)
    digits(atlas, 'm_', round(40 * k), BLUE)
    digits(atlas, 'BattlePoints_', round(44 * k), RED)


WORDS = {
    'title_win': ('胜利', 110, GOLD), 'title_lose': ('失败', 110, SILVER), 'word_go': ('出发！', 110, GREEN), 'word_boss': ('首领来袭', 84, PURPLE),
    'word_perfect': ('完美', 64, GOLD), 'word_great': ('漂亮', 64, BLUE), 'word_miss': ('失手', 64, SILVER), 'word_combo': ('连击', 52, RED), 'new_best': ('新纪录', 44, RED),
}


def shouts(atlas):
    for name, (text, size, style) in WORDS.items():
        atlas.picture(name, word(text, round(size * atlas.scale), style))


def build(atlas):
    counters(atlas)
    shouts(atlas)
