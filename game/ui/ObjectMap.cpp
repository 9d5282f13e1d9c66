#include "game/ui/ObjectMap.h"
#include "game/ui/animations/NimAnimation.h"

ObjectMap::ObjectMap(Node& group) : obj(&group), anima(group.component<NimAnimation>()) {}

void ObjectMap::setVisible(bool visible, bool force) const {
    if (!anima || force)
        return obj->setActive(visible);
    const bool coming = anima->mStatus == AnimaStatus::SHOW || anima->mStatus == AnimaStatus::INTRO;
    if (visible && !coming)
        anima->startIntro();
    else if (!visible && coming)
        anima->startOutro();
}
