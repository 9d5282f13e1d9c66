#include "game/sdk/local/LocalRanks.h"
#include "engine/base/Clock.h"
#include "engine/base/Text.h"
#include "game/core/PlayerUtils.h"
#include <algorithm>

static constexpr const char *KEY_WEEK = "service_rank_week", *KEY_BEST = "service_rank_best";
static constexpr const char *OLDER_WEEK = "service_rank_older_week", *OLDER_BEST = "service_rank_older_best";
static constexpr long long WEEK = 7 * DateTime::DAY;  // they begin on Mondays, as the calendar's first did

static int thisWeek() { return int(Clock::now().ticks / WEEK); }
// The week before is kept, too: this one may have begun only because the clock was wrong for a day.
static int bestOfWeek() {
    if (PlayerUtils::GetInt(KEY_WEEK) == thisWeek())
        return PlayerUtils::GetInt(KEY_BEST);
    return PlayerUtils::GetInt(OLDER_WEEK) == thisWeek() ? PlayerUtils::GetInt(OLDER_BEST) : 0;
}

void LocalRanks::upload(int score) {
    if (score <= bestOfWeek())
        return;
    if (PlayerUtils::GetInt(KEY_WEEK) != thisWeek()) {
        PlayerUtils::Save(OLDER_WEEK, PlayerUtils::GetInt(KEY_WEEK));
        PlayerUtils::Save(OLDER_BEST, PlayerUtils::GetInt(KEY_BEST));
    }
    PlayerUtils::Save(KEY_WEEK, thisWeek());
    PlayerUtils::Save(KEY_BEST, score);
}
void LocalRanks::forget() {
    for (const char* key : {KEY_WEEK, KEY_BEST, OLDER_WEEK, OLDER_BEST})
        PlayerUtils::Delete(key);
}

// Nobody has the same luck each week: a score varies by a tenth up or down.
static int varied(int score, int player) {
    const unsigned luck = unsigned(thisWeek() * 31 + player) * 2654435761u >> 16;
    return int((long long)score * (90 + luck % 21) / 100);
}

LocalRanks::LocalRanks(const Json& file) {
    const Json& rows = file["players"];
    for (int i = 0; i < rows.size(); ++i)
        players.push_back({rows[i]["name"].text(), varied(rows[i]["score"].integer(), i)});
    std::stable_sort(players.begin(), players.end(), [](const Player& a, const Player& b) { return a.score > b.score; });
    count = std::max(file["count"].integer(), int(players.size()) + 1);
}

// Below the list nobody is known by name: places go with the score.
int LocalRanks::rankOf(int score) const {
    const int better = int(std::count_if(players.begin(), players.end(), [score](const Player& player) { return player.score > score; }));
    if (better < int(players.size()) || players.empty())
        return better + 1;
    const double share = 1 - std::max(0, score) / double(std::max(1, players.back().score));
    return better + 1 + int((count - better - 1) * share);
}
std::string LocalRanks::rate(int score) const {
    const int first = players.empty() ? 0 : players.front().score;
    return textOf("{}%_{}", int(100LL * (count - rankOf(score)) / count), std::max(0, first - score));
}

static Json rowOf(const std::string& uid, const std::string& name, int score, int rank) {
    return Json::object().with("uid", uid).with("nickname", name).with("score", score).with("rank", rank);
}
Json LocalRanks::list(const std::string& ownUid, const std::string& ownName) const {
    const int best = bestOfWeek(), own = best > 0 ? rankOf(best) : 0;
    Json rows = Json::list();
    for (std::size_t i = 0; rows.size() < LISTED && (i < players.size() || rows.size() + 1 == own);) {
        const int rank = rows.size() + 1;
        if (rank == own)
            rows.add(rowOf(ownUid, ownName, best, rank));
        else {
            rows.add(rowOf(std::to_string(10'000 + i), players[i].name, players[i].score, rank));
            ++i;
        }
    }
    const long long secondsLeft = ((thisWeek() + 1) * WEEK - Clock::now().ticks) / DateTime::SECOND;
    return Json::object()
        .with("status", 1)
        .with("data", Json::object()
                          .with("time", secondsLeft)
                          .with("count", count)
                          .with("images", "")
                          .with("myrank", own ? rowOf(ownUid, ownName, best, own) : Json(false))
                          .with("rank", rows));
}
