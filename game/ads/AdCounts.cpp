/*
 * Counts today's plays by name, in memory and in one saved text. count and add both go through
 * load first, which drops the counts of another day; add then rewrites the whole text.
 */
#include "game/ads/AdCounts.h"
#include "engine/base/Text.h"
#include "game/core/PlayerUtils.h"

// Lines: the day, then "plays name".
static constexpr const char* KEY = "ads_played_today";

void AdCounts::load(const std::string& today) {
    if (day == today)
        return;
    day = today;
    counts.clear();
    const std::string saved = PlayerUtils::GetString(KEY);
    // The line break is part of the test so that the whole day must match: a saved "12" is not
    // taken for "1".
    if (!saved.starts_with(today + "\n"))
        return;
    // A line is split at its first blank, so "3 a b" means 3 plays of "a b". The empty piece after
    // the last line break has no blank and is skipped.
    for (const std::string_view line : Parts(std::string_view(saved).substr(today.size() + 1), '\n'))
        if (const std::size_t blank = line.find(' '); blank != line.npos)
            counts.push_back({std::string(line.substr(blank + 1)), intOf(line.substr(0, blank))});
}
int AdCounts::count(const std::string& of, const std::string& today) {
    load(today);
    for (const Count& known : counts)
        if (known.of == of)
            return known.plays;
    return 0;
}
void AdCounts::add(const std::string& of, const std::string& today) {
    const int plays = count(of, today) + 1;
    std::erase_if(counts, [&](const Count& known) { return known.of == of; });
    counts.push_back({of, plays});
    std::string text = today + "\n";
    for (const Count& known : counts)
        text += textOf("{} {}\n", known.plays, known.of);
    PlayerUtils::Save(KEY, text);
}
