"""Plays deals of deals.py side by side, each on its own copy of a saved game, and reports those that fail.

By default only the deals in the check's QUICK are played. DEALS=all plays all; DEALS="egg,tree" those whose name contains one
of these.
"""
import os
import pathlib
import shutil
import sys
import tempfile
from concurrent.futures import ThreadPoolExecutor

from customer import Customer
from deals import DEALS, SAVINGS

AT_ONCE = min(3, int(os.getenv('JOBS', 3)))
SETTLING = 'seconds 3'                  # after a deal's last step


class Buyer(Customer):
    """Nobody looks at what he sees, so nothing is drawn."""

    def __init__(self, *arguments, **more):
        super().__init__(*arguments, **more)
        self.say('drawing off')

    def spent(self):
        """Coins, diamonds, fragments and yuan that he has paid since the driver's last `payments`."""
        paid = self.say('payments')
        means = {'item 2': 'coins', 'item 1': 'diamonds', 'item 1040': 'fragments', 'yuan': 'yuan'}
        return {name: round(paid[what], 2) for what, name in means.items() if paid.get(what)}


def difference(old, new):
    return '; '.join(f'{name}: {old[name]} -> {new[name]}' for name in old if old[name] != new[name]) or 'no change'


def is_chosen(deal, quick):
    wanted = os.getenv('DEALS')
    return wanted == 'all' or any(words in deal.name for words in wanted.split(',')) if wanted else deal.name in quick


def holds(trial, deal, savings):
    saved = pathlib.Path(tempfile.mkdtemp(dir=savings.parent), 'saved')
    if deal.newcomer:
        saved.mkdir()
    else:
        shutil.copytree(savings, saved)
    try:
        if deal.past:
            with Buyer(saved, *deal.options, '--set', 'payments=grant') as he:
                he.take(deal.past)
        print(f'{deal.name}: {trial(deal, saved)}', flush=True)
        return True
    except AssertionError as failure:
        print(f'FAILED {deal.name}: {failure}', flush=True)
        return False


def save(saved):
    with Buyer(saved) as he:
        he.take(SAVINGS)


def play_deals(trial, quick, deals=DEALS, save=save):
    """Calls `trial(deal, saved)` for each, where `saved` is the folder of the saved game before the deal. It returns what to print.

    `save` makes the saved game from which all deals begin.
    """
    chosen = [deal for deal in deals if is_chosen(deal, quick)]
    assert chosen and set(quick) <= {deal.name for deal in deals}, 'no such deal'
    with tempfile.TemporaryDirectory() as folder, ThreadPoolExecutor(AT_ONCE) as games:
        saved = pathlib.Path(folder, 'savings')
        save(saved)
        failed = [deal.name for deal, held in zip(chosen, games.map(lambda deal: holds(trial, deal, saved), chosen)) if not held]
    sys.exit(f'these deals failed: {failed}' if failed else 0)
