#include "game/pets/PetDownloadUI.h"
#include "engine/scene/Description.h"

void PetDownloadUI::describe(Description<PetDownloadUI>& d) { d.plain(); }
