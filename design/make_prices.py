#!/usr/bin/env python3
"""Makes the table "pay_config": what everything costs.

The measure: a day of 25 minutes brings about 14,000 coins and 100 diamonds, half of them from three battles and the
rest from levels and daily gifts. Whoever never pays can take a small step after every run, and a new hero or pet
joins him every few days for more than a month. tests/play/check_life.py plays that through.
"""
import companions
import ids
import table_file

COIN_PACKS, DIAMOND_PACKS = (10_000, 60_000, 150_000, 500_000), (70, 180, 400, 1000)       # what the shop sells

# of the hero; the first one comes for nothing
HERO_CALLS = {100: {}, 101: {'coins': 4000}, 102: {'coins': 18_000}, 103: {'diamonds': 400}, 104: {'coins': 32_000}, 105: {'coins': 60_000}}
HERO_LEVELS = (500, 1500, 4000, 8000, 12_000, 16_000, 22_000, 30_000, 40_000)              # coins, levels 2 to 10
# weapons by their place in the hero's chain
WEAPON_CALLS = ({'coins': 300}, {'coins': 2000}, {'coins': 6000})
WEAPON_CLICKS = (40, 160, 240)                                                            # coins a click at the first level
WEAPON_ONE_KEYS, ENCHANTMENTS = (60, 150, 240), (90, 140, 200)                             # diamonds


def pack(packs, price):
    """The smallest top-up that covers the price."""
    return next((size for size in packs if size >= price), packs[-1]) if price else 0


def nice(coins):
    """A price as people write them: two figures and noughts."""
    unit = 10 ** max(len(str(int(coins))) - 2, 0)
    return int(coins / unit + .5) * unit


def price(number, what, coins=0, diamonds=0, fragment=0, fragments=0, yuan=0):
    return {'id': number, 'desc': what, 'priceInCoin': coins, 'priceInDiamond': diamonds, 'priceInMoney': yuan, 'buyInFragmentId': fragment,
            'priceInFragment': fragments, 'priceInLess': pack(COIN_PACKS, coins) or pack(DIAMOND_PACKS, diamonds)}


def general():
    yield price(ids.FREE, '免费')
    yield price(2, '1000金币', coins=1000)
    yield price(3, '20钻石', diamonds=20)
    yield price(ids.PROP, '道具', diamonds=10)
    yield price(ids.CHEAP_PROP, '便宜的道具', diamonds=8)
    yield price(ids.DEAR_PROP, '贵的道具', diamonds=15)
    yield price(ids.WHEEL, '幸运大转盘一次', coins=2000)        # fixed: Lottery::PRICE is what the wheel takes
    for kind, (normal, advanced) in ids.EGGS.items():
        yield price(normal, f'幸运探险 {kind}', coins=800)
        yield price(advanced, f'奇迹探险 {kind}', diamonds=150 if kind == 'weapon' else 80)          # with the next weapon in it
    yield price(ids.STARS_FOR_COINS, '训练之星，金币', coins=5000)
    yield price(ids.STARS_FOR_DIAMONDS, '训练之星，大包', diamonds=100, yuan=6)


def heroes():
    for hero in ids.HEROES:
        dearer = 1 + .2 * (hero - 100)
        yield price(ids.hero_level(hero, 1), f'英雄{hero}', **HERO_CALLS[hero])
        for level, coins in enumerate(HERO_LEVELS, 2):
            yield price(ids.hero_level(hero, level), f'英雄{hero}升到{level}级', coins=nice(coins * dearer))
        yield price(ids.hero_step(hero, 'one_key'), f'英雄{hero}一键满级', diamonds=nice(600 * dearer))
        yield price(ids.hero_step(hero, 'wake_up'), f'英雄{hero}一键觉醒', diamonds=nice(180 * dearer))
        yield price(ids.hero_step(hero, 'wing_up'), f'英雄{hero}觉醒', coins=nice(HERO_LEVELS[4] * dearer))


def weapons():
    for chain in ids.CHAINS.values():
        for tier, weapon in enumerate(chain):
            for level in range(6):
                yield price(ids.weapon_click(weapon, level), f'武器{weapon}在{level}级强化一次', coins=nice(WEAPON_CLICKS[tier] * (.8 + .2 * level)))
            yield price(ids.weapon_step(weapon, 'call'), f'武器{weapon}', **WEAPON_CALLS[tier])
            yield price(ids.weapon_step(weapon, 'one_key'), f'武器{weapon}一键升级', diamonds=WEAPON_ONE_KEYS[tier])
            yield price(ids.weapon_step(weapon, 'enchant'), f'武器{weapon}超级附魔', diamonds=ENCHANTMENTS[tier])


def pets():
    for pet, (fragments, diamonds) in ((number, pet.price) for number, pet in companions.PETS.items()):
        yield price(ids.pet_step(pet, 'call'), f'精灵{pet}', diamonds=diamonds, fragment=ids.PET_FRAGMENTS[pet], fragments=fragments)
        yield price(ids.pet_step(pet, 'skill'), f'精灵{pet}的技能', coins=5000)
        yield price(ids.pet_step(pet, 'evolve2'), f'精灵{pet}进化', coins=2500)
        yield price(ids.pet_step(pet, 'evolve3'), f'精灵{pet}再次进化', coins=12_000)
        yield price(ids.pet_step(pet, 'quick2'), f'精灵{pet}一键进化', diamonds=30)
        yield price(ids.pet_step(pet, 'quick3'), f'精灵{pet}一键再次进化', diamonds=180)
    for level in range(1, 12):
        yield price(ids.pet_level(level), f'精灵在{level}级训练一次', coins=nice(40 * 1.35 ** (level - 1)))


def packs():
    """What is sold for money alone, in the order of MoneyOffer::Id."""
    offers = ('守护机甲', 12), ('月卡', 15), ('全部精灵', 30), ('全部英雄', 30), ('勇士礼包', .1), ('超惠礼包', .1), ('特权', 20)
    for number, (what, yuan) in enumerate(offers, 5001):
        yield price(number, what, yuan=yuan)


ROWS = sorted([*general(), *packs(), *heroes(), *weapons(), *pets()], key=lambda row: row['id'])
assert len({row['id'] for row in ROWS}) == len(ROWS), 'two prices have one number'
table_file.write('pay_config', table_file.table('PayConfigItem', ROWS))
