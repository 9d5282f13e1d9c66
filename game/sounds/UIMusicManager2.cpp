#include "game/sounds/UIMusicManager2.h"
#include "engine/scene/Description.h"
#include "engine/sound/AudioSource.h"
#include "game/core/ItemID.h"
#include "game/facade/NimUIInterface.h"
#include <utility>

Ref<UIMusicManager2> UIMusicManager2::instance;

void UIMusicManager2::created() {
    instance = this;
    audio = node().add<AudioSource>();
    arrival = node().add<AudioSource>();
}
void UIMusicManager2::Stop() { audio->stop(); }
void UIMusicManager2::PlayEffect(SoundClip clip) {
    audio->stop();
    if (clip && NimUIInterface::soundOn())
        audio->play(clip);
}
void UIMusicManager2::PlayStartTenChou(bool play) {
    if (!play)
        Stop();
    else if (tenChou)
        PlayEffect(tenChou);
}
void UIMusicManager2::PlayArrival(int itemId) {
    if (instance && (itemId == ItemID::Coin || itemId == ItemID::Diamond))
        instance->arrived = itemId == ItemID::Coin ? instance->coinsArrive : instance->diamondsArrive;
}
void UIMusicManager2::holdArrival() {
    if (instance)
        instance->arrived = {};
}
void UIMusicManager2::animationStep(float) {
    if (const SoundClip clip = std::exchange(arrived, {}); clip && NimUIInterface::soundOn() && !arrival->isPlaying())
        arrival->play(clip);
}
void UIMusicManager2::describe(Description<UIMusicManager2>& d) {
    FIELDS(d, tenChou, luckyhit, enchantortrainClick, enchantortrainLevelUpClick, luckyComeAudio, cheapBuyBtnAudio, coinsArrive, diamondsArrive);
}
