#pragma once
class Label;

// Marks a figure on the VIP screen as one that the next level brings. The label needs an AlphaTween on its node.
struct Extensions {
    static void SetColorToYellow(Label& label);  // starts its blinking
    static void setColorToWhite(Label& label);   // ends its blinking
};
