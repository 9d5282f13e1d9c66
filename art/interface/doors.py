"""Icons that only menus show, 96 x 96 in design units."""
import keepsakes
from drawings import artwork
from pictures import sticker

# doors to screens and signs on them
DOORS = {
    'icon_mail': 'letter', 'icon_events': 'popper', 'icon_trophy': 'trophy', 'icon_slots': 'slots',
    'icon_gear': 'cog', 'icon_shop': 'stall', 'icon_map': 'chart', 'icon_bell': 'bell',
    'icon_target': 'target', 'icon_clock': 'stopwatch', 'icon_medal': 'medal', 'icon_fire': 'flame',
    'icon_wave': 'breaker', 'icon_paw': 'paw', 'icon_headset': 'headset', 'icon_globe': 'compass',
}


def build(atlas):
    for name, glyph in DOORS.items():
        atlas.picture(name, sticker(artwork(glyph), round(96 * atlas.scale)))
    keepsakes.add(atlas, keepsakes.MEDALS)
    for name, target in zip(('gold', 'silver', 'bronze'), keepsakes.MEDALS):
        atlas.alias(name, target)
