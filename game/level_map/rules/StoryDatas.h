#pragma once
#include "engine/data/Table.h"
template <class T> class Description;

// A row of the table "gamestory": somebody speaks, and the hero answers.
struct StoryDataConstruct {
    int StoryID = 0;
    std::string Storytitle;  // a hint for the table's editor
    std::string NPCWords, NPCIcon;
    std::string HeroWords, HeroIcon;  // several are separated by "/"
    static void describe(Description<StoryDataConstruct>& d);
};

// A story with the hero's lines and pictures split up. Each list has at least one entry.
struct storyConstruct {
    StoryDataConstruct cons;
    std::vector<std::string> HeroWords, HeroIcons;
};

// The game's short stories. A story's number is that of its row, from 1, whatever its id says.
class StoryDatas : public Current<StoryDatas>, TableListener {
public:
    StoryDatas() { table.listeners.push_back(this); }
    void Initialize() { ReadAllStory(); }
    void ReadAllStory();                    // appends the table's rows
    Row<storyConstruct> story(int number);  // null if the table has no such row

private:
    void reloaded(AnyTable&) override { datas.clear(); }
    static const std::vector<StoryDataConstruct> NONE;
    Table<StoryDataConstruct> table{"gamestory", NONE};
    std::vector<storyConstruct> datas;  // filled at the first use
};
