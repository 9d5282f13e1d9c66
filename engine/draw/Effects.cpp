/*
 * Answers requests for effect pictures from a list of cells, which the first get() fills from the
 * sheet's table. A name that is not in it is added with the soft spot as its picture, so the
 * warning comes once for each name.
 */
#include "engine/draw/Effects.h"
#include "engine/base/Logging.h"
#include "engine/draw/Pictures.h"
#include <fstream>
#include <nlohmann/json.hpp>

static constexpr const char* SHEET = "pictures/effects";

void Effects::load() {
    // Set first, so a failed load is not tried again.
    loaded = true;
    const Picture* sheet = pictures.find(SHEET);
    std::ifstream file(folder + "/" + SHEET + ".json");
    // Without exceptions, broken text gives a value that is no object, and the test below refuses
    // it.
    const nlohmann::json table = file ? nlohmann::json::parse(file, nullptr, false) : nlohmann::json();
    if (!sheet || !table.is_object() || !table["sprites"].is_object()) {
        logWarning("{}/{}: no pictures for effects", folder, SHEET);
        return;
    }
    const Vec2 part{1 / float(sheet->width()), 1 / float(sheet->height())};
    for (const auto& [name, box] : table["sprites"].items()) {
        if (!box.is_array() || box.size() != 4) continue;
        float side[4];
        for (std::size_t i = 0; i < 4; ++i) side[i] = box[i].is_number() ? box[i].get<float>() : 0;
        // From pixels to parts of the sheet: x = 64 on one 256 wide becomes 0.25.
        const Vec2 low{side[0] * part.x, side[1] * part.y};
        cells.push_back({name, sheet, low, low + Vec2{side[2] * part.x, side[3] * part.y}});
    }
}
const Effects::Cell& Effects::get(const std::string& name) {
    if (!loaded) load();
    for (const Cell& cell : cells)
        if (cell.name == name) return cell;
    logWarning("no picture \"{}\" for effects", name);
    // Adding may move the whole list, which ends references given out before.
    return cells.emplace_back(Cell{name, &pictures.spot(), {0, 0}, {1, 1}});
}
