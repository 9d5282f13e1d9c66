#include "game/track/LevelLoader.h"
#include "game/core/GameDataManager.h"
#include "game/core/PlayerUtils.h"
#include "game/run/LevelManager.h"
#include "game/track/ObjectPool.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"

static constexpr int ENDLESS = -1, FIRST_LEVEL = 0;
static constexpr int CROW_LEVELS[] = {1, 149};

ObjectPool& LevelLoader::pool() const { return *node().component<ObjectPool>(); }

void LevelLoader::LoadNewResources() {}

// --- Lessons ---

static bool isDue(std::string_view key) {
    const std::string text = ScrambledPreferences::GetString(key, "True");
    return text == "True" || text == "true";
}
static void save(std::string_view key, bool due) { ScrambledPreferences::Save(key, std::string_view(due ? "True" : "False")); }
static std::string levelKey(int levelId) { return textOf("tutorial_endless{}", levelId + 1); }
static std::string crowKey(int levelId) { return textOf("CrowTutorial{}", levelId + 1); }

void LevelLoader::TutorialCheck(int levelId) {
    const bool standard = GameDataManager::getVali(G_DataType::Game_Level_Type) == 0;
    const bool crows = levelId == CROW_LEVELS[0] || levelId == CROW_LEVELS[1];
    pool().isLevelTutoral = (levelId == ENDLESS || (levelId == FIRST_LEVEL && standard)) && isDue(levelKey(levelId));
    pool().isCrowTutoral = (levelId == ENDLESS || (crows && standard)) && isDue(crowKey(levelId));
}
void LevelLoader::SaveLevelTutorial(bool due) {
    if (!due)
        pool().isWingEffect = true;
    save(levelKey(pool().levelId), due);
}
void LevelLoader::SaveCrowTutorial(bool due) {
    if (!due)
        pool().isWingEffect = true;
    save(crowKey(pool().levelId), due);
}
bool LevelLoader::ReadBossMovie() { return isDue("boss_movie"); }
void LevelLoader::SaveBossMovie() { ScrambledPreferences::Save("boss_movie", std::string_view("false")); }
bool LevelLoader::ReadSpringBossTutorial() { return isDue("spring_boss"); }
void LevelLoader::SaveSpringBossTutorial() { ScrambledPreferences::Save("spring_boss", std::string_view("false")); }

void LevelLoader::describe(Description<LevelLoader>& d) { d.plain(); }
