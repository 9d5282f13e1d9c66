#include "game/older/menu/UIMainHelp.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/facade/NimUIInterface.h"
#include "game/older/menu/UIMainMenu.h"

void UIMainHelp::FlushAll() { help->setText(NimUIInterface::GetHelpInfo()); }
void UIMainHelp::closed() { UIMainMenu::Show(); }

void UIMainHelp::describe(Description<UIMainHelp>& d) { CHILDREN(d, help); }
