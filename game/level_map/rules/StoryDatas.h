#pragma once
#include "engine/data/Table.h"
template <class T> class Description;

// A row of the table "gamestory": somebody speaks, and the hero answers.
struct StoryDataConstruct {
    int StoryID = 0;
    std::string Storytitle;  // for who edits the table
    std::string NPCWords, NPCIcon;
    std::string HeroWords, HeroIcon;  // several are split by "/"
    std::string_view answer() const;  // the first of the hero's lines
    static void describe(Description<StoryDataConstruct>& d);
};

// The game's short stories. One is named by the number of its row, from 1, whatever its id says.
class StoryDatas : public Current<StoryDatas> {
public:
    Row<StoryDataConstruct> story(int number) const;  // none: the table has no such row
private:
    static const std::vector<StoryDataConstruct> NONE;
    Table<StoryDataConstruct> datas{"gamestory", NONE};
};
