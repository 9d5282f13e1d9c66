#include "game/run/lessons/StoryTrigger.h"
#include "game/run/lessons/StoryManager.h"
#include "engine/scene/Description.h"

void StoryTrigger::volumeEntered(Volume&) { StoryManager::self->tellNext(id); }
void StoryTrigger::describe(Description<StoryTrigger>& d) { FIELDS(d, id); }
