#include "game/heroes/RoleDownloadUI.h"
#include "engine/scene/Description.h"

void RoleDownloadUI::Show(HeroId, int depth) { open(Depth::orOnTop(depth)); }

void RoleDownloadUI::describe(Description<RoleDownloadUI>& d) { d.plain(); }
