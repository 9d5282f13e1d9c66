#pragma once
#include "engine/base/Logging.h"

// How small and how large a number of a table's row may be. Newer tables come from a server, and one
// absurd number in them must neither hang a run nor get into the saved game.
//
//     static constexpr Limit<RoleLevelProperty> LIMITS[] = {{"lifeLevel", &RoleLevelProperty::lifeLevel, 1, 20}, …};
//     keepWithin(LIMITS, row, "role_level_config_", row.itemId);      // what lies outside is set to the nearer end, with a log line
//     firstOutside(LIMITS, row);                                      // for a table's `broken`: where no nearer value would be right
template <class Row> struct Limit {
    const char* field;
    int Row::* whole = nullptr;
    float Row::* real = nullptr;
    float least, most;
    constexpr Limit(const char* field, int Row::* member, int least, int most)
        : field(field), whole(member), least(float(least)), most(float(most)) {}
    constexpr Limit(const char* field, float Row::* member, float least, float most) : field(field), real(member), least(least), most(most) {}
    float valueIn(const Row& row) const { return whole ? float(row.*whole) : row.*real; }
    bool allows(float value) const { return value >= least && value <= most; }
};

// The name of the first field that breaks its limit, or null.
template <class Row, std::size_t count> const char* firstOutside(const Limit<Row> (&limits)[count], const Row& row) {
    for (const Limit<Row>& limit : limits)
        if (!limit.allows(limit.valueIn(row)))
            return limit.field;
    return nullptr;
}

template <class Row, std::size_t count> void keepWithin(const Limit<Row> (&limits)[count], Row& row, std::string_view table, int id) {
    for (const Limit<Row>& limit : limits) {
        const float value = limit.valueIn(row);
        if (limit.allows(value))
            continue;
        const float nearer = value > limit.most ? limit.most : limit.least;  // also for NaN
        logWarning("{}, {}: {} can't be {}; it counts as {}", table, id, limit.field, value, nearer);
        if (limit.whole)
            row.*limit.whole = int(nearer);
        else
            row.*limit.real = nearer;
    }
}
