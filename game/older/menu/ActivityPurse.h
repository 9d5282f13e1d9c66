#pragma once

// The older menus have a wallet of their own, but the activity centre that they open pays from and grants to the items.
// So the wallet's money, runes and props go into the items while the centre is open, and come back with all that was won.
// What the present menus own of them stays theirs.
struct ActivityPurse {
    static void lend();
    static void takeBack();  // if anything is lent. After a kill, the next start does it
};
