/*
 * Finds a sprite by name and keeps the pointer, so that later calls skip the search.
 */
#include "engine/draw/EffectPicture.h"
#include "engine/widgets/Atlases.h"

const Cutout& EffectPicture::get(const std::string& name) {
    Atlases& atlases = Atlases::current();
    // A kept pointer counts only for the same version and name.
    if (!found || version != atlases.version || known != name) {
        found = atlases.find(name, "effects");
        if (!found)
            found = &atlases.get(name);
        version = atlases.version;
        known = name;
    }
    return *found;
}
