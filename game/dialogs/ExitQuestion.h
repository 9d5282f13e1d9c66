#pragma once

// Asks before the game ends, because a player who goes back from screen to screen easily presses the back key once too often.
struct ExitQuestion {
    static void Show();
};
