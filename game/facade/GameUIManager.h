#pragma once

// Which screen follows a finished run.
struct GameUIManager {
    static void TryShowResult();
};
