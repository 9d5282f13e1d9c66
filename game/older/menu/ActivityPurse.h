#pragma once

// The older menus have a wallet of their own, but the activity centre that they open pays from and grants to the items.
// So the wallet's money, runes and props go into the items while the centre is open, and come back with all that was won.
struct ActivityPurse {
    static void lend();
    static void takeBack();  // only what was lent. After a kill, the next start of the older menus does it
};
