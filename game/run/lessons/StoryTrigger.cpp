#include "game/run/lessons/StoryTrigger.h"
#include "engine/scene/Description.h"
#include "game/run/lessons/StoryManager.h"

void StoryTrigger::volumeEntered(Volume&) { StoryManager::self->tellNext(id); }
void StoryTrigger::describe(Description<StoryTrigger>& d) { FIELDS(d, id); }
