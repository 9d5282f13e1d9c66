#include "game/older/helpers/UtilsDfriftingWord.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/widgets/AlphaTween.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include <utility>

static constexpr Vec3 RISE{0, 100, 0};
static constexpr float LAST_ALPHA = 0.1f;

void UtilsDfriftingWord::pushLabel(const std::string& key, Label& label) {
    std::erase_if(driftingPool, [](const auto& word) { return !word.second; });  // gone with their panel
    if (!driftingPool.emplace(key, &label.node()).second)
        return label.node().destroy();
    label.alpha = 1;
    if (driftingPool.size() == 1)
        drift(key);
}
void UtilsDfriftingWord::drift(const std::string& key) {
    curKey = key;
    Node& word = *driftingPool.at(key);
    word.setActive(true);
    PositionTween::begin(word, word.localPosition() + RISE, Drift_time).finished.add(this, &UtilsDfriftingWord::PositionOver);
    AlphaTween::begin(word, LAST_ALPHA, Drift_time);
}
void UtilsDfriftingWord::PositionOver() {
    driftingPool.at(curKey)->destroy();
    driftingPool.erase(curKey);
    if (!driftingPool.empty())
        drift(std::next(driftingPool.begin(), Random::current().range(0, int(driftingPool.size())))->first);
}
void UtilsDfriftingWord::ReMoveAll() {
    for (const auto& [key, word] : std::exchange(driftingPool, {}))
        if (word)
            word->destroy();
}
void UtilsDfriftingWord::RemoveAllWords() {
    for (char key = '0'; key <= '9'; ++key)
        if (const auto word = driftingPool.extract({key}); word && word.mapped())
            word.mapped()->destroy();
}

void UtilsDfriftingWord::describe(Description<UtilsDfriftingWord>& d) { FIELDS(d, Drift_time); }
