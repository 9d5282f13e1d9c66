#pragma once

// Which screen follows a finished run.
struct GameUIManager {
    // First the offer of a weapon or pet that the player met in it. That screen is told the item by the
    // message "ShowPage", and calls ShowResult when it closes.
    static void TryShowResult();
    static void ShowResult();  // of the level, or of the endless run
};
