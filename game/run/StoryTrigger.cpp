#include "game/run/StoryTrigger.h"
#include "game/run/StoryManager.h"
#include "engine/scene/Description.h"

void StoryTrigger::volumeEntered(Volume&) { StoryManager::self->tellNext(id); }
void StoryTrigger::describe(Description<StoryTrigger>& d) { d.field("id", &StoryTrigger::id); }
