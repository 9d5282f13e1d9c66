#include "game/older/menu/UIMainAbout.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/facade/NimUIInterface.h"
#include "game/older/menu/UIMainMenu.h"

void UIMainAbout::FlushAll() { about->setText(NimUIInterface::GetAboutInfo()); }
void UIMainAbout::closed() { UIMainMenu::Show(); }

void UIMainAbout::describe(Description<UIMainAbout>& d) { CHILDREN(d, about); }
