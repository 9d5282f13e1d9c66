#include "game/run/road/MapRandom.h"
#include "engine/base/Fault.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/run/road/MapLibraries.h"
#include <algorithm>

static int countOf(const MapLib& library) { return int(std::count(library.maps.begin(), library.maps.end(), ',')) + 1; }

void MapRandom::created() {
    SceneID = isDebug ? clamp(SceneID, 1, max(int(mapContentArrList.size()), 1)) : 1;
    SceneMapId = isDebug ? max(mapContentStartID - 1, 0) : 0;
    sceneLoopCount.assign(mapContentArrList.size(), 0);
}
void MapRandom::ResetMapRandom() {
    SceneID = 1;
    SceneMapId = ArrayMapId = 0;
    sceneLoopCount.assign(mapContentArrList.size(), 0);
}

const std::vector<MapContent>& MapRandom::stretch() const { return mapContentArrList[std::size_t(SceneID - 1)].mapContents; }
const MapLib& MapRandom::library(int number) const { return (mapLib.empty() ? MapLibraries::LIBRARIES : mapLib).at(std::size_t(number - 1)); }
const MapLib& MapRandom::package(int number) const { return (mapPackage.empty() ? MapLibraries::PACKAGES : mapPackage).at(std::size_t(number - 1)); }

// Moves on from the end of a stretch, over empty ones too.
void MapRandom::findEntry() {
    for (std::size_t tried = 0; tried <= mapContentArrList.size(); ++tried) {
        if (isDebug && SceneMapId > mapContentEndID - 1) {
            SceneMapId = max(mapContentStartID - 1, 0);
            ArrayMapId = 0;
        }
        if (!mapContentArrList.empty() && SceneMapId < int(stretch().size()))
            return;
        if (mapContentArrList.empty())
            break;
        ++sceneLoopCount[std::size_t(SceneID - 1)];
        SceneMapId = ArrayMapId = 0;
        SceneID = SceneID % int(mapContentArrList.size()) + 1;
    }
    require(false, "an entry in the road's sequence %s", node().name.c_str());
}

MapConfig MapRandom::GetNextMapContent() {
    findEntry();
    const MapContent& entry = stretch()[std::size_t(SceneMapId)];
    if (entry.type == MapType::打组) {
        const MapLib& chosen = package(entry.mapID);
        const MapConfig next = pick(chosen, ArrayMapId++, entry.speed);
        if (ArrayMapId >= countOf(chosen)) {
            ++SceneMapId;
            ArrayMapId = 0;
        }
        return next;
    }
    ++SceneMapId;
    if (entry.type == MapType::随机) {
        const MapLib& chosen = library(entry.mapID);
        return pick(chosen, Random::current().range(0, countOf(chosen)), entry.speed);
    }
    return {entry.type, mapContentArrList[std::size_t(SceneID - 1)].SceneID, entry.mapID, entry.type == MapType::特殊 ? 0 : entry.obstacleID,
            entry.speed};
}

MapConfig MapRandom::pick(const MapLib& from, int index, float speed) const {
    MapConfig found{MapType::指定, mapContentArrList[std::size_t(SceneID - 1)].SceneID, 0, 0, speed};
    for (std::string_view item : Parts(from.maps, ','))
        if (index-- == 0) {
            const std::size_t mark = min(item.find('_'), item.size());
            found.mapID = intOf(item.substr(0, mark));
            found.obstacleID = mark < item.size() ? intOf(item.substr(mark + 1)) : 0;
        }
    return found;
}

MapConfig MapRandom::SkipMap(int count) {
    SceneMapId += count;
    return GetNextMapContent();
}

std::vector<int> MapRandom::GetAllSceneID() const {
    std::vector<int> scenes;
    for (const MapContentArr& each : mapContentArrList)
        scenes.push_back(each.SceneID);
    return scenes;
}

int MapRandom::GetRoadCount(int position) const {
    int count = 0;
    for (const MapContent& entry : mapContentArrList.at(std::size_t(position - 1)).mapContents) {
        if (entry.type != MapType::打组)
            count += entry.type != MapType::特殊;
        else if (entry.mapID > int((mapPackage.empty() ? MapLibraries::PACKAGES : mapPackage).size()))
            logError("打组ID超过组数量");
        else
            count += countOf(package(entry.mapID));
    }
    logDetail("GetRoadCount:{}", count);
    return count;
}
int MapRandom::loops(int position) const { return sceneLoopCount.at(std::size_t(position - 1)); }

MapContent MapContent::of(std::string_view text) {
    std::vector<std::string_view> fields = Parts(text, ':').list();
    fields.resize(3);
    const std::string_view kind = fields[0];
    if (kind == "A") {
        const std::size_t mark = min(fields[1].find('_'), fields[1].size());
        return {MapType::指定, intOf(fields[1].substr(0, mark)), intOf(fields[1].substr(min(mark + 1, fields[1].size()))), floatOf(fields[2])};
    }
    if (kind == "R" || kind == "Z")
        return {kind == "R" ? MapType::随机 : MapType::打组, intOf(fields[1]), 1, floatOf(fields[2])};
    if (kind == "Boss")
        return {MapType::特殊, 1, 1, floatOf(fields[1])};
    return {};
}

void MapContent::describe(Description<MapContent>& d) { FIELDS(d, type, mapID, obstacleID, speed); }
void MapContentArr::describe(Description<MapContentArr>& d) {
    d.field("map", &MapContentArr::mapContents);
    FIELDS(d, SceneID);
}
void MapLib::describe(Description<MapLib>& d) { FIELDS(d, maps, info); }
void MapRandom::describe(Description<MapRandom>& d) {
    using T = MapRandom;
    d.field("scene", &T::mapContentArrList);
    d.field("library", &T::mapLib);
    d.field("package", &T::mapPackage);
    FIELDS(d, isDebug, SceneID, mapContentStartID, mapContentEndID);
}
