#include "game/sdk/UIInf.h"
#include "engine/base/Logging.h"

void EmptyGameDataInf::showNotePanel(NOTE_FROM, NOTE_REASON, const std::string&) { logError("这里需要显示提示框"); }
