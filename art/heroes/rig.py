"""The heroes' shared skeleton. Every clip of hero_clips.glb and hero_menu_clips.glb fits every hero.

All joints are unrotated at rest, limbs hang along -Y, the character's left is +X. Clips move only `root` and
`hips` from their place, so a hero may set the pivots of what he wears (hair, braids, cape, tail) for himself.
"""

JOINTS = {
    'root': (None, (0, 0, 0)),
    'hips': ('root', (0, .40, 0)),
    'chest': ('hips', (0, .54, 0)),
    'head': ('chest', (0, .72, 0)),
    'hair': ('head', (0, 1.12, -.24)),             # crest, ponytail, pom-pom
    'hair2': ('hair', (0, .90, -.34)),
    'armL': ('chest', (.165, .68, 0)),
    'foreL': ('armL', (.185, .54, 0)),
    'handL': ('foreL', (.195, .42, 0)),
    'armR': ('chest', (-.165, .68, 0)),
    'foreR': ('armR', (-.185, .54, 0)),
    'handR': ('foreR', (-.195, .42, 0)),
    'weapon': ('handR', (-.195, .375, .01)),       # grip here, blade towards +Z
    'legL': ('hips', (.085, .38, 0)),
    'shinL': ('legL', (.09, .22, 0)),
    'footL': ('shinL', (.09, .07, 0)),
    'legR': ('hips', (-.085, .38, 0)),
    'shinR': ('legR', (-.09, .22, 0)),
    'footR': ('shinR', (-.09, .07, 0)),
    'braidL': ('head', (.27, 1.10, -.06)),         # pigtails, ears, ribbons beside the head
    'braidR': ('head', (-.27, 1.10, -.06)),
    'back': ('chest', (0, .60, -.13)),             # wings are put here
    'cape': ('chest', (0, .69, -.12)),             # cape, scarf ends, backpack flaps
    'cape2': ('cape', (0, .48, -.17)),
    'tail': ('hips', (0, .42, -.13)),
    'tail2': ('tail', (0, .33, -.36)),
}


def rig(**pivots):
    """The skeleton, with other places for the named joints."""
    joints = dict(JOINTS)
    for name, place in pivots.items():
        joints[name] = (joints[name][0], place)
    return joints
