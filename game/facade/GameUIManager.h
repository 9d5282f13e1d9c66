#pragma once

// Which screen follows a finished run.
struct GameUIManager {
    // Offers a weapon or pet that the player met in the run first. That screen calls ShowResult() when it closes.
    static void TryShowResult();
    static void ShowResult();  // the result of the level, or of the endless run
};
