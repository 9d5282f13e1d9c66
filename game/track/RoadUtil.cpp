#include "game/track/RoadUtil.h"
#include "game/track/ObjectUtil.h"
#include "engine/scene/Description.h"

void RoadUtil::describe(Description<RoadUtil>& d) { d.field("m_start", &RoadUtil::m_start).field("m_end", &RoadUtil::m_end); }
