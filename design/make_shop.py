#!/usr/bin/env python3
"""Makes the tables of the shop and of the gift packs. The prices of the packs themselves stand in make_prices.py."""
import table_file
from ids import COIN, DIAMOND, DOUBLE_COIN, EGG, MAP_LEVELS, ONE_HIT, SHIELD

IOS_ONLY = 8                            # the shop drops the row with this id in every other edition


def goods(number, item, count, yuan, size):
    name, pile = ('金币', 'coins') if item == COIN else ('钻石', 'diamonds')
    amount = f'{count // 10_000}万' if count >= 10_000 else count
    return {'id': number, 'itemID': item, 'nums': count, 'name': f'{amount}{name}', 'spriteName': f'pile_{pile}_{size}', 'money': yuan, 'type': 'normal'}


def pack(number, name, picture, yuan, kind):
    return {'id': number, 'name': name, 'spriteName': picture, 'money': yuan, 'type': kind}


def shop(warrior):
    """Six to a page. A larger amount is never dearer for each coin or diamond."""
    return [goods(3, DIAMOND, 20, 2, 1), goods(4, DIAMOND, 70, 6, 2), goods(5, DIAMOND, 180, 12, 3),
            goods(1, COIN, 10_000, 5, 1), goods(2, COIN, 30_000, 10, 2), goods(7, COIN, 300_000, 68, 3),
            goods(6, DIAMOND, 600, 30, 4), pack(9, '888钻石', 'pile_diamonds_5', 38, 'largeCharge'), warrior,
            pack(11, '守护机甲', 'mech', 12, 'jjlb'), pack(12, '超惠礼包', 'gift_green', .1, 'chlb')]


def text(*entries):
    return ','.join(f'{item}_{count}' for item, count in entries)


STARTER = text((COIN, 500), (DIAMOND, 10), (SHIELD, 1), (EGG, 1))
WARRIOR = text((COIN, 5000), (DIAMOND, 30), (SHIELD, 2), (ONE_HIT, 1))
IN_GIFT_BOX = text((COIN, 5000), (DIAMOND, 30), (SHIELD, 2))
OTHER_PACKS = {0: STARTER, 1: WARRIOR, 2: WARRIOR, 3: WARRIOR, 4: IN_GIFT_BOX, 5: WARRIOR, 6: WARRIOR}
BALLOON_LEVELS = MAP_LEVELS[10:]        # the first ten levels are left in peace; later, the pack grows with the player

table_file.write('shopConfig', table_file.table('ShopItem', shop(pack(10, '勇士礼包', 'gift_warrior', .1, 'yslb'))))
table_file.write('shopConfig-vios', table_file.table('ShopItem', shop(pack(IOS_ONLY, '勇士礼包', 'gift_warrior', .1, 'yslb'))))
table_file.write('BigGiftsOtherConfigList', table_file.table('BigGiftsOtherConfig', [{'type': kind, 'Items': items} for kind, items in OTHER_PACKS.items()]))
table_file.write('BigGiftsLevelConfigList', table_file.table('BigGiftsLevelConfig', [
    {'levelid': level, 'afterLevelItems': text((COIN, 5000 + 200 * (level - 10)), (DIAMOND, 20 + level), (SHIELD, 2), (DOUBLE_COIN, 2))}
    for level in BALLOON_LEVELS]))
