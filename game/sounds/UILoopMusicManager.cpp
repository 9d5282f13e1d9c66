#include "game/sounds/UILoopMusicManager.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/sound/AudioSource.h"
#include "game/facade/NimUIInterface.h"

Ref<UILoopMusicManager> UILoopMusicManager::self;

void UILoopMusicManager::created() {
    self = this;
    audio = node().component<AudioSource>();
}
void UILoopMusicManager::PlayUIBackMusic() {
    logDetail("{}__{}", NimUIInterface::soundOn(), node().name);
    if (!NimUIInterface::soundOn())
        return;
    audio->loop = true;
    audio->play();
}
void UILoopMusicManager::PauseUIBackMusic() { audio->pause(); }
void UILoopMusicManager::ReplayUIBackMusic() {
    if (NimUIInterface::soundOn())
        audio->play();
}
void UILoopMusicManager::StopUIBackMusic() {
    if (NimUIInterface::soundOn())
        audio->stop();
}
void UILoopMusicManager::describe(Description<UILoopMusicManager>& d) { d.plain(); }
