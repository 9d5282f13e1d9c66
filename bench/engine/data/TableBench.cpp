/*
 * Measures a table of rows read from XML: parsing 500 of them, and finding one by its key. rows()
 * writes the text, and describe() ties each element's name to a member of Price.
 */
#include "engine/data/Table.h"
#include "engine/scene/Description.h"
#include <benchmark/benchmark.h>

namespace {
struct Price {
    int id = 0;
    std::string text;
    int coins = 0, gems = 0;
    float money = 0;
    static void describe(Description<Price>& d);
};
void Price::describe(Description<Price>& d) {
    d.field("id", &Price::id).field("text", &Price::text).field("coins", &Price::coins).field("gems", &Price::gems).field("money", &Price::money);
}
const std::vector<Price> NONE;

std::string rows(int count) {
    std::string xml = "<ArrayOfPrice>";
    // Ids go up in sevens, so 500 rows have the keys 0 to 3493.
    for (int i = 0; i < count; ++i)
        xml += "<Price><id>" + std::to_string(i * 7)
               + "</id><text>a price of some kind</text><coins>500</coins><gems>0</gems><money>0.5</money></Price>\n";
    return xml + "</ArrayOfPrice>";
}
}  // namespace

static void readTableOf500(benchmark::State& state) {
    const std::string xml = rows(500);
    for (auto _ : state) {
        // A new table in each round, so that every reading starts from an empty one.
        Table<Price> table("prices", NONE, &Price::id);
        table.read(xml, "prices.xml");
    }
}
BENCHMARK(readTableOf500)->Unit(benchmark::kMicrosecond);

static void findRowByKey(benchmark::State& state) {
    Table<Price> table("prices", NONE, &Price::id);
    table.read(rows(500), "prices.xml");
    // Steps through the existing ids only: 3493 + 7 = 3500 becomes 0, so no search misses.
    int key = 0;
    for (auto _ : state)
        benchmark::DoNotOptimize(table.row(key = (key + 7) % 3500));
}
BENCHMARK(findRowByKey);
