#include "game/track/pickups/ItemScarf.h"
#include "engine/scene/Description.h"

void ItemScarf::removed() {
    for (const Ref<Node>& bone : {bone2, bone3})
        if (bone)
            bone->destroy();
}

void ItemScarf::describe(Description<ItemScarf>& d) { FIELDS(d, bone2, bone3); }
