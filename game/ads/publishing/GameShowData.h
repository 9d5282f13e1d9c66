#pragma once
#include "game/core/Callback.h"

// Another game of the publisher, as the publishing SDK describes it.
struct GameShowData {
    int id = 0;
    std::string title, description, downloadUrl;
    std::string icon, img, banner;  // addresses of its small, large and wide pictures
    Callback<int> clickEvt;         // with the position at which it was tapped
};
