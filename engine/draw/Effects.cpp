#include "engine/draw/Effects.h"
#include "engine/base/Logging.h"
#include "engine/data/Json.h"
#include "engine/draw/Pictures.h"
#include <fstream>
#include <sstream>

static constexpr const char* SHEET = "pictures/effects";

void Effects::load() {
    loaded = true;
    const Picture* sheet = pictures.find(SHEET);
    std::stringstream text;
    text << std::ifstream(folder + "/" + SHEET + ".json").rdbuf();
    Json table;
    std::string error;
    if (!sheet || !Json::read(text.str(), table, &error)) {
        logWarning("{}/{}: no pictures for effects {}", folder, SHEET, error);
        return;
    }
    const Json& sprites = table["sprites"];
    const Vec2 part{1 / float(sheet->width()), 1 / float(sheet->height())};
    for (int i = 0; i < sprites.size(); ++i) {
        const Json& box = sprites[i];
        const Vec2 low{box[0].real() * part.x, box[1].real() * part.y};
        cells.push_back({sprites.keyAt(i), sheet, low, low + Vec2{box[2].real() * part.x, box[3].real() * part.y}});
    }
}
const Effects::Cell& Effects::get(const std::string& name) {
    if (!loaded) load();
    for (const Cell& cell : cells)
        if (cell.name == name) return cell;
    logWarning("no picture \"{}\" for effects", name);
    return cells.emplace_back(Cell{name, &pictures.spot(), {0, 0}, {1, 1}});
}
