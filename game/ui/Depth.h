#pragma once

// How near to the player a screen is: the priority with which it is opened. Greater is nearer.
struct Depth {
    static constexpr int Map = -200;     // behind every screen that it leads to
    static constexpr int Page = 0;       // fills the window: the title, the run's display
    static constexpr int OverPage = 50;  // a page opened from the title: shop, VIP, activities
    static constexpr int Dialog = 200;
    static constexpr int OverDialog = 300;
    static constexpr int Reward = 800;
    static constexpr int Shop = 1000;     // opened from a dialog, when money runs short
    static constexpr int Service = 2000;  // network and support pages

    // In front of the top screen, by `gap`.
    static int onTop(int gap = 500);
    // For dialogs whose caller may leave the depth open: below 0 means onTop().
    static int orOnTop(int depth) { return depth < 0 ? onTop() : depth; }
};
