#include "game/track/records/Christmas.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/runner/Hero.h"
#include "game/runner/ObjectPool.h"
#include "game/track/records/SavedTriple.h"

static std::string heroKey() { return textOf("Christmas{}", Hero::self->CharacterIndex); }

Christmas::Record Christmas::ReadChristmasData() {
    const auto [itemCount, playCount, target] = SavedTriple::read(heroKey());
    return {itemCount, playCount, target};
}
void Christmas::SaveChristmasData(int itemCount, int playCount, int target) { SavedTriple{itemCount, playCount, target}.save(heroKey()); }

void Christmas::disabled() {
    if (lostItem && ObjectPool::self)
        ObjectPool::self->addObject(*lostItem);
    lostItem = nullptr;
}

void Christmas::describe(Description<Christmas>& d) { d.plain(); }
