#include "game/run/road/MapCheck.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "game/enemies/EnemyControl.h"
#include "game/enemies/EnemyGroup.h"
#include "game/run/road/RoadManager.h"
#include "game/runner/ObjectPool.h"
#include <algorithm>

static void checkSlot(const std::string& piece, const EnemyControl& slot) {
    const auto report = [&](const char* ending) { logError("地图{}障碍{}{}", piece, slot.node().name, ending); };
    if (slot.enemyInfo.empty())
        report("的怪物个数为0");
    const std::vector<std::string>& poolNames = ObjectPool::self->enemys;
    for (const EnemyControlInfo& candidate : slot.enemyInfo) {
        const std::string& name = poolNames.at(std::size_t(candidate.enemyType));
        if (name == "Bomb")
            continue;
        if (candidate.enumType.empty())
            report("的怪物动作组合个数为0");
        if (!slot.enemysName.empty() && slot.enemysName.front() != name)
            report("的怪物名称不一致");
    }
}

static void checkPiece(const Node& piece) {
    const Ref<EnemyGroup> groups = piece.component<EnemyGroup>();
    if (!groups)
        return;
    for (const Ref<Node>& group : groups->enemys) {
        if (length(group->localPosition()) > 0)
            logError("地图{}障碍{}的坐标不为0", piece.name, group->name);
        group->eachBelow<EnemyControl>([&](const EnemyControl& slot) { checkSlot(piece.name, slot); });
    }
}

void MapCheck::Check() const {
    for (const int index : {1, 2})
        for (const std::string& name : RoadManager::self->GetScene(index))
            if (const Ref<Node> piece = ObjectPool::self->getObject(name)) {
                checkPiece(*piece);
                ObjectPool::self->addObject(*piece);
            }
}

void MapCheck::CheckScene() const {
    const RoadManager& road = *RoadManager::self;
    for (const std::string& name : scene) {
        bool used = false;
        for (const auto* list : {&road.scene1, &road.scene2, &road.scene3, &road.scene4, &road.scene5, &road.endlessScene10, &road.tutorials})
            used |= std::find(list->begin(), list->end(), name) != list->end();
        if (!used)
            logError("{}没有被使用", name);
    }
}

void MapCheck::describe(Description<MapCheck>& d) { FIELDS(d, scene); }
