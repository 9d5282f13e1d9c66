#pragma once
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"

// Offers a pet during or after a run.
class NoticeBuyPetUI : public GameScreen<NoticeBuyPetUI> {
public:
    static constexpr const char* Name = "NoticeBuyPetUI";

    static void Show(PetId /*petId*/, bool /*isEvolve*/, bool /*result*/, int depth = -1) { open(Depth::orOnTop(depth)); }
    static void describe(Description<NoticeBuyPetUI>& d);
};
