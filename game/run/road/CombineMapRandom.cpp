#include "game/run/road/CombineMapRandom.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "game/run/road/MapLibraries.h"
#include "game/run/road/MapRandom.h"

template <class T> static void append(std::vector<T>& to, const std::vector<T>& more) { to.insert(to.end(), more.begin(), more.end()); }

void CombineMapRandom::Combine() {
    if (mapRandoms.empty())
        return logError("待合并的地图配置为空！");
    std::vector<MapContentArr> scenes;
    std::vector<MapLib> libraries, packages;
    for (const Ref<MapRandom>& source : mapRandoms) {
        for (MapContentArr scene : source->mapContentArrList) {
            for (MapContent& entry : scene.mapContents)
                entry.mapID += int(entry.type == MapType::随机 ? libraries.size() : entry.type == MapType::打组 ? packages.size() : 0);
            scenes.push_back(scene);
        }
        append(libraries, source->mapLib.empty() ? MapLibraries::LIBRARIES : source->mapLib);
        append(packages, source->mapPackage.empty() ? MapLibraries::PACKAGES : source->mapPackage);
    }
    Ref<MapRandom> target = node().component<MapRandom>();
    if (!target)
        target = node().add<MapRandom>();
    target->mapContentArrList = scenes;
    target->mapLib = libraries;
    target->mapPackage = packages;
    target->ResetMapRandom();
}

void CombineMapRandom::describe(Description<CombineMapRandom>& d) {
    FIELDS(d, mapRandoms);
    MESSAGES(d, Combine);
}
