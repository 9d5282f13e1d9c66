#include "game/modules/NimFileUtil.h"
#include "engine/scene/Description.h"

void NimFileUtil::ReloadConfig(std::string_view fileName) {
    try {
        callbackIn(instance, fileName)(std::string(fileName));
    } catch (const std::exception&) {  // a module's failure doesn't concern the game
    }
}

void NimFileUtil::describe(Description<NimFileUtil>& d) { d.plain(); }
