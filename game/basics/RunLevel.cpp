#include "game/basics/RunLevel.h"

Ref<RunLevel> RunLevel::self;
