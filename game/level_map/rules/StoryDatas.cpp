#include "game/level_map/rules/StoryDatas.h"
#include "engine/scene/Description.h"

const std::vector<StoryDataConstruct> StoryDatas::NONE;

Row<StoryDataConstruct> StoryDatas::story(int number) const {
    const std::vector<StoryDataConstruct>& rows = datas.rows();
    return number >= 1 && std::size_t(number) <= rows.size() ? &rows[std::size_t(number) - 1] : nullptr;
}

std::string_view StoryDataConstruct::answer() const { return std::string_view(HeroWords).substr(0, HeroWords.find('/')); }

void StoryDataConstruct::describe(Description<StoryDataConstruct>& d) { FIELDS(d, StoryID, Storytitle, NPCWords, NPCIcon, HeroWords, HeroIcon); }
