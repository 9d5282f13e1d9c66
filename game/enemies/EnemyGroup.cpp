#include "game/enemies/EnemyGroup.h"
#include "engine/scene/Description.h"

Ref<Node> EnemyGroup::of(const Node& piece, int group) {
    const Ref<EnemyGroup> groups = piece.component<EnemyGroup>();
    if (!groups)
        return piece.child("Enemy");
    return group >= 1 && group <= int(groups->enemys.size()) ? groups->enemys[std::size_t(group - 1)] : Ref<Node>();
}
void EnemyGroup::describe(Description<EnemyGroup>& d) { FIELDS(d, enemys); }
