#pragma once

// Which screen follows a finished run.
struct GameUIManager {
    // First the offer of a weapon or pet that the player met in it. That screen calls ShowResult when it closes.
    static void TryShowResult();
    static void ShowResult();  // of the level, or of the endless run
};
