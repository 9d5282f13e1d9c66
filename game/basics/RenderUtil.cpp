#include "game/basics/RenderUtil.h"
#include "engine/scene/Description.h"

void RenderUtil::volumeEntered(Volume&) {
    for (const Ref<Node>& effect : fxObjs)
        effect->setActive(true);
}
void RenderUtil::describe(Description<RenderUtil>& d) { FIELDS(d, fxObjs); }
