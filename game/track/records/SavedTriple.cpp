/*
 * Packs three integers into one saved text and takes them apart again.
 */
#include "game/track/records/SavedTriple.h"
#include "engine/base/Text.h"
#include "game/core/PlayerUtils.h"
#include <vector>

SavedTriple SavedTriple::read(std::string_view key) {
    const std::string saved = ScrambledPreferences::GetString(key, "0/0/0");
    std::vector<int> values = Parts(saved, '/').ints();
    // Makes the three reads below valid: "4/7" is filled up to 4, 7, 0, and a fourth number is
    // dropped.
    values.resize(3);
    return {values[0], values[1], values[2]};
}
void SavedTriple::save(std::string_view key) const { ScrambledPreferences::Save(key, textOf("{}/{}/{}", first, second, third)); }
