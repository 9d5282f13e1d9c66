#pragma once

// The older menus have a wallet of their own, but the activity centre that they open pays from and grants to the items.
// So while the centre is open, the wallet's money, runes and props take the place of those that the present menus own, and
// then come back with all that was won.
struct ActivityPurse {
    static void lend();
    static void takeBack();  // if anything is lent. After a kill, the next start does it
};
