#include "game/enemies/bosses/QteRecords.h"
#include "engine/scene/Description.h"

void QTEConfig::describe(Description<QTEConfig>& d) { FIELDS(d, qteId, solutionId); }
void QTEGroup::describe(Description<QTEGroup>& d) { FIELDS(d, qteConfig); }
void BossEffectInfo::describe(Description<BossEffectInfo>& d) { FIELDS(d, keyFrame, effectId, point); }
void BossActionEffect::describe(Description<BossActionEffect>& d) { FIELDS(d, totalFrame, soundKeyFrame, soundId, actionEffectInfo); }
void BossQTEInfo::describe(Description<BossQTEInfo>& d) {
    FIELDS(d, qteName, playerQteName, qteCameraIndex, qteTotalFrame, qteKeyFrame, bossAttackKeyFrme, soundKeyFrame, soundId, qteEffectInfo, qteGroup);
}
