#include "game/older/Older.h"
#include "engine/base/Settings.h"
#include "game/core/ItemID.h"
#include "game/facade/DataController.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/UIReadData.h"
#include "game/heroes/HeroDeals.h"
#include "game/older/OlderMenus.h"
#include "game/sounds/MusicManager.h"
#include "game/sounds/UILoopMusicManager.h"

bool Older::chosen() { return Settings::present() && Settings::current().text("menus") == "older"; }
StoredProgress& Older::own() { return OlderMenus::get().progress; }
UIReadData& Older::tables() {
    OlderMenus::get();
    return *UIReadData::instance;
}

int Older::hero() {
    const int selected = HeroDeals::currentHero().value;
    const int index = selected >= ItemID::Role1 ? selected - ItemID::Role1 : selected;
    return index >= 0 && index < UIconfig::RoleMax ? index : 0;
}
int Older::heroItem() { return ItemID::Role1 + hero(); }
int Older::heroLevel() { return max(Older::own().getHeroLevel(hero()), 0); }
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
