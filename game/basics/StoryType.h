#pragma once
#include "game/facade/UIStoryType.h"

using StoryType = UIStoryType;  // the run's name for it
