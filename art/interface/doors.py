"""Icons that only menus show, 96 x 96 in design units, from the colour emoji font."""
import keepsakes
from pictures import emoji, sticker

# doors to screens and signs on them
DOORS = {
    'icon_mail': '✉️', 'icon_events': '🎉', 'icon_trophy': '🏆', 'icon_slots': '🎰',
    'icon_gear': '⚙️', 'icon_shop': '🛒', 'icon_map': '🗺️', 'icon_bell': '🔔', 'icon_tools': '🛠️',
    'icon_target': '🎯', 'icon_clock': '⏰', 'icon_medal': '🏅', 'icon_fire': '🔥',
    'icon_snow': '❄️', 'icon_storm': '🌪️', 'icon_wave': '🌊', 'icon_paw': '🐾', 'icon_bulb': '💡', 'icon_castle': '🏰',
    'icon_game': '🕹️', 'icon_headset': '🎧', 'icon_speaker': '🔊', 'icon_globe': '🌏', 'icon_camera': '📷',
}
# who speaks in stories besides the heroes
SPEAKERS = {'npc_elder': '🧙', 'npc_king': '🤴', 'npc_fairy': '🧚', 'npc_cook': '🧑‍🍳', 'npc_captain': '🧑‍✈️', 'npc_demon': '👹'}
GROWTH = {'tree_1': '🌱', 'tree_2': '🌿', 'tree_3': '🪴', 'tree_4': '🌳'}


def build(atlas):
    for name, glyph in (DOORS | SPEAKERS | GROWTH).items():
        atlas.picture(name, sticker(emoji(glyph), round(96 * atlas.scale)))
    keepsakes.add(atlas, keepsakes.MEDALS)
    for name, target in zip(('gold', 'silver', 'bronze'), keepsakes.MEDALS):
        atlas.alias(name, target)
