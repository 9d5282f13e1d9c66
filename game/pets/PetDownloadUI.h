#pragma once
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"

// The progress of a pet model's download.
class PetDownloadUI : public GameScreen<PetDownloadUI> {
public:
    static constexpr const char* Name = "PetDownloadUI";

    static void Show(PetId /*petId*/, bool /*equipe*/, int depth = -1) { open(depth < 0 ? Depth::onTop(1100) : depth); }
    static void describe(Description<PetDownloadUI>& d);
};
