#include "game/ui/Depth.h"
#include "game/ui/UIManager.h"

int Depth::onTop(int gap) { return UIManager::instance->GetTopPanelZ() + gap; }
