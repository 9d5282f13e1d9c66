#include "game/shop/NoticeBuyPetUI.h"
#include "engine/scene/Description.h"

void NoticeBuyPetUI::describe(Description<NoticeBuyPetUI>& d) { d.plain(); }
