#include "game/shop/NoticeBuyPropUI.h"
#include "engine/scene/Description.h"

void NoticeBuyPropUI::describe(Description<NoticeBuyPropUI>& d) { d.plain(); }
