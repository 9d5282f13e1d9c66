#include "game/enemies/bosses/ClipCues.h"
#include "engine/draw/ClipPlayer.h"
#include "game/basics/AudioManager.h"
#include "game/runner/GameConfig.h"

void ClipCues::start(Ref<ClipState> played, int frames) {
    clip = played;
    totalFrame = frames;
    curAttackIndex = curSoundIndex = curEffectIndex = 0;
}

bool ClipCues::reached(int frame) const { return clip->time() >= clip->length() * float(frame) / float(totalFrame); }

bool ClipCues::nextBlow(const std::vector<int>& keyFrames) {
    return curAttackIndex < keyFrames.size() && reached(keyFrames[curAttackIndex]) && keyFrames[curAttackIndex++] > 0;
}

void ClipCues::playSound(const std::vector<int>& keyFrames, const std::vector<int>& soundId) {
    if (curSoundIndex < keyFrames.size() && reached(keyFrames[curSoundIndex]))
        AudioManager::PlayEffect(soundId.at(curSoundIndex++));
}

void ClipCues::showEffect(const std::vector<BossEffectInfo>& cues, const std::vector<Ref<Node>>& allEffects) {
    if (curEffectIndex >= cues.size() || !reached(cues[curEffectIndex].keyFrame))
        return;
    const BossEffectInfo& cue = cues[curEffectIndex++];
    const Ref<Node> effect = allEffects.at(std::size_t(cue.effectId));
    effect->setWorldPosition(cue.point->worldPosition());
    show(effect);
}

void ClipCues::show(Ref<Node> effect) {
    effect->setActive(true);
    GameConfig::PlayParticle(effect);
}

void ClipCues::hideAll(const std::vector<Ref<Node>>& effects) {
    for (const Ref<Node>& effect : effects)
        effect->setActive(false);
}
