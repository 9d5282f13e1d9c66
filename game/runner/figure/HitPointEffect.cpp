#include "game/runner/figure/HitPointEffect.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"

void HitPointEffect::Create() {
    const Ref<Node> flash = Templates::current().copy(*hitPoint, Stage::current().root(), false);
    flash->setWorldPosition(node().worldPosition());
    flash->setWorldTurn(node().worldTurn());
    list.push_back(flash);
}

void HitPointEffect::ClearAllParticles() {
    for (const Ref<Node>& flash : list)
        if (flash)
            flash->destroy();
    list.clear();
}

bool HitPointEffect::CheckParticlePlayEnd(const Node& flash) { return !GameConfig::IsParticlePlaying(flash); }

void HitPointEffect::fixedStep(float) {
    if (list.empty())
        return;
    if (Hero::self && Hero::self->m_playerState == PlayerState::dead)
        return ClearAllParticles();
    std::erase_if(list, [](const Ref<Node>& flash) {
        const bool over = !flash || (flash->active() && CheckParticlePlayEnd(*flash));
        if (over && flash)
            flash->destroy();
        return over;
    });
    for (const Ref<Node>& flash : list) {
        flash->setActive(true);  // Before this step it would be seen ahead of the hero, who is drawn between two steps.
        Point place = flash->worldPosition();
        place.z = node().worldPosition().z;
        flash->moveToWorld(place);
    }
}

void HitPointEffect::describe(Description<HitPointEffect>& d) {
    FIELDS(d, hitPoint);
    MESSAGES(d, Create);
}
