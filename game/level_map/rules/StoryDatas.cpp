#include "game/level_map/rules/StoryDatas.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"

const std::vector<StoryDataConstruct> StoryDatas::NONE;

static std::vector<std::string> split(std::string_view text) {
    std::vector<std::string> parts;
    for (const std::string_view part : Parts(text, '/'))
        parts.emplace_back(part);
    if (parts.empty())
        parts.emplace_back();
    return parts;
}

void StoryDatas::ReadAllStory() {
    const std::vector<StoryDataConstruct>& rows = table.rows();
    logDetail("Gamestory Count:{}", rows.size());
    for (const StoryDataConstruct& row : rows)
        datas.push_back({row, split(row.HeroWords), split(row.HeroIcon)});
}

Row<storyConstruct> StoryDatas::story(int number) {
    if (datas.empty())
        ReadAllStory();
    return number >= 1 && std::size_t(number) <= datas.size() ? &datas[std::size_t(number) - 1] : nullptr;
}

void StoryDataConstruct::describe(Description<StoryDataConstruct>& d) { FIELDS(d, StoryID, Storytitle, NPCWords, NPCIcon, HeroWords, HeroIcon); }
