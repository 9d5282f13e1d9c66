#include "game/older/Older.h"
#include "game/core/ItemID.h"
#include "game/facade/DataController.h"
#include "game/older/OlderMenus.h"
#include "game/sounds/MusicManager.h"
#include "game/sounds/UILoopMusicManager.h"

int Older::heroItem() { return ItemID::Role1 + hero(); }
int Older::heroLevel() { return max(ui().getHeroLevel(hero()), 0); }
void Older::select(int hero) { DataController::instance->chooseHero(HeroId(ItemID::Role1 + hero)); }

void Older::pause(bool paused) { ui().setGameRunPause(paused, &ui()); }

void Older::dialogSound() {
    if (MusicManager::self)
        MusicManager::self->PlayDialogOut_In();
}
void Older::heroVoice(int number) {
    if (MusicManager::self)
        MusicManager::self->PlayPlayerChoose(number);
}
void Older::menuMusic(bool plays) {
    OlderMenus::get();
    plays ? UILoopMusicManager::self->ReplayUIBackMusic() : UILoopMusicManager::self->PauseUIBackMusic();
}
