#include "game/sdk/local/LocalChampionship.h"
#include "engine/base/Clock.h"
#include "game/core/PlayerUtils.h"
#include <algorithm>

static constexpr const char* KEY_PERIOD = "service_championship_period";
static constexpr const char* KEY_SCORE = "service_championship_score";
static constexpr const char* KEY_FIGHT_VALUE = "service_championship_fight_value";
static constexpr const char* KEY_OLD_RANK = "service_championship_old_rank";
static constexpr const char *CLOSED_PERIOD = "service_championship_closed", *CLOSED_SCORE = "service_championship_closed_score";
static constexpr long long PERIOD = 2 * DateTime::DAY;  // the page counts hours only up to sixty
static constexpr int LISTED = 10;

void LocalChampionship::forget() {
    for (const char* key : {KEY_PERIOD, KEY_SCORE, KEY_FIGHT_VALUE, KEY_OLD_RANK, CLOSED_PERIOD, CLOSED_SCORE})
        PlayerUtils::Delete(key);
}

static int thisPeriod() { return int(Clock::now().ticks / PERIOD); }

// The rivals stand in the file best first. Below them, ranks fall evenly with the score.
int LocalChampionship::rankOf(int score) const {
    const Json& rivals = file["rivals"];
    for (int i = 0; i < rivals.size(); ++i)
        if (score >= rivals[i]["score"].integer())
            return i + 1;
    const double behind = 1 - score / double(std::max(rivals[rivals.size() - 1]["score"].integer(), 1));
    return rivals.size() + 1 + int(behind * file["others"].integer());
}

void LocalChampionship::closeOldPeriod() const {
    const int period = PlayerUtils::GetInt(KEY_PERIOD), score = PlayerUtils::GetInt(KEY_SCORE);
    if (period < thisPeriod()) {
        PlayerUtils::Save(KEY_OLD_RANK, score > 0 ? rankOf(score) : 0);
        PlayerUtils::Save(CLOSED_PERIOD, period);
        PlayerUtils::Save(CLOSED_SCORE, score);
        PlayerUtils::Save(KEY_SCORE, 0);
    } else if (period > thisPeriod() && PlayerUtils::GetInt(CLOSED_PERIOD) == thisPeriod())
        PlayerUtils::Save(KEY_SCORE, std::max(score, PlayerUtils::GetInt(CLOSED_SCORE)));
    PlayerUtils::Save(KEY_PERIOD, thisPeriod());  // A later period began under a clock that has been set back since.
}

void LocalChampionship::upload(const Json& record) const {
    closeOldPeriod();
    const int fightValue = record["score"].integer(), score = std::max(record["totalScore"].integer(), fightValue);
    if (score > PlayerUtils::GetInt(KEY_SCORE)) {
        PlayerUtils::Save(KEY_SCORE, score);
        PlayerUtils::Save(KEY_FIGHT_VALUE, fightValue);
    }
}

Json LocalChampionship::standings(const std::string& ownUid, const std::string& ownName) const {
    closeOldPeriod();
    const int score = PlayerUtils::GetInt(KEY_SCORE), rank = score > 0 ? rankOf(score) : 0, period = PlayerUtils::GetInt(KEY_PERIOD);
    const Json own =
        Json::object().with("uid", ownUid).with("name", ownName).with("score", score).with("fightValue", PlayerUtils::GetInt(KEY_FIGHT_VALUE));
    Json rows = Json::list(), fightValues = Json::list();
    for (int place = 1, rival = 0; place <= LISTED; ++place)
        if (const Json& player = place == rank ? own : file["rivals"][rival++]) {
            rows.add(
                Json::object().with("uid", player["uid"].text()).with("nickname", player["name"]).with("score", player["score"]).with("rank", place));
            fightValues.add(player["fightValue"]);
        }
    Json data = Json::object().with("id", period).with("title", file["title"]).with("images", "").with("date", DateTime{period * PERIOD}.dayText());
    data.with("time", ((period + 1) * PERIOD - Clock::now().ticks) / DateTime::SECOND).with("oldrank", PlayerUtils::GetInt(KEY_OLD_RANK));
    // Also without a score: rank 0 replaces what the game remembers of the period before.
    data.with("myrank", Json::object().with("score", score).with("rank", rank)).with("rank", rows).with("score", fightValues);
    return Json::object().with("status", 1).with("data", data);
}
