#include "game/older/menu/UIMainMenu.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/facade/UIconfig.h"
#include "game/heroes/HeroView.h"
#include "game/heroes/rules/UIRoleController.h"
#include "game/older/Older.h"
#include "game/older/OlderMenus.h"
#include "game/older/UITipShow.h"
#include "game/older/heroes/UIUpdateHero.h"
#include "game/older/menu/ActivityCenterTest.h"
#include "game/older/menu/UIAdvertisement.h"
#include "game/older/menu/UIMainAbout.h"
#include "game/older/menu/UIMainHelp.h"
#include "game/sdk/TarnellSDK.h"
#include "game/sounds/MusicManager.h"
#include "game/ui/UIManager.h"
#include <cmath>
#include <utility>

static constexpr float SHOW_OFF_EVERY = 10, VOICE_TIME = 2.3f;  // seconds
static constexpr int PAGE_DEPTH = 1200;

void UIMainMenu::Show() {
    open();
    Older::ui().setState(GS_GAME_MAINMENU);
    OlderMenus::get().MainMenuState = true;
    OlderMenus::bringHome();
    instance->ROLES_Particle->play();
}
void UIMainMenu::enabled() {
    lockselectHero = false;
    FlushAll();
    PlayAnimOneMore();
}
void UIMainMenu::started() {
    showMusic();
    if (MusicManager::self)
        MusicManager::self->PlayWelcomeVoice();
    Older::menuMusic(true);
    if (UIAdvertisement::instance) {
        UIAdvertisement::open();
        Older::ui().setState(GS_GAME_NULL);
    }
}
void UIMainMenu::frameStep(float dt) {
    // The activity centre and the ranks belong to the present menus, which don't tell this one that they have closed.
    if (!OlderMenus::get().MainMenuState && UIManager::instance->GetTopPanel() == &node())
        Show();
    if (Older::ui().getState() == GS_GAME_MAINMENU && std::fmod(Stage::current().interfaceTime, SHOW_OFF_EVERY) < dt)
        PlayAnimOneMore();
}

void UIMainMenu::onSelectHero(int delta) {
    Older::select((Older::hero() + delta + UIconfig::RoleMax) % UIconfig::RoleMax);
    FlushAll();
    PlayAnimOneMore();
    if (std::exchange(heroMusicID, Older::hero()) == Older::hero() && lockselectHero)
        return;
    lockselectHero = true;
    Older::heroVoice(Older::hero() + 1);
    cancel(&UIMainMenu::unlockVoice);
    after(VOICE_TIME, &UIMainMenu::unlockVoice);
}
void UIMainMenu::PlayAnimOneMore() {
    if (roles->controller())
        roles->controller()->PlayWeaponAnima();
    ROLES_Particle->restart();
}
void UIMainMenu::stopParticles() {
    ROLES_Particle->stop();
    ROLES_Particle->clear();
}
void UIMainMenu::FlushAll() {
    roles->show(HeroId(Older::heroItem()));
    heroName->setText(ItemManager::instance->GetItem(Older::heroItem()).name);
    int title = 0, hero = 0, level = 0;
    for (Node& each : herotext->children())
        each.setActive(title++ == Older::hero());
    heroselected->eachBelow<Sprite>([&](Sprite& mark) { mark.setPicture(hero++ == Older::hero() ? "select_ok" : "select"); });
    herolife->eachBelow<Sprite>(
        [&](Sprite& star) { star.setPicture(level++ < Older::heroLevel() ? UIconfig::menuLife_fill : UIconfig::menuLife_empty); });
}

void UIMainMenu::onPlay() {
    stopParticles();
    hide();
    UIUpdateHero::Show();
    if (MusicManager::self)
        MusicManager::self->PlayChooseHero();
}
void UIMainMenu::onClickMusic() {
    Older::menuMusic(Older::ui().switchSound());
    showMusic();
}
void UIMainMenu::showMusic() { music->setPicture(Older::ui().IsMute ? UIconfig::menuMusic : UIconfig::menuUnMusic); }

static void leaveFor(GS_GAME state) {
    Older::dialogSound();
    OlderMenus::get().MainMenuState = false;
    Older::ui().setState(state);
}
void UIMainMenu::onClickHelp() {
    leaveFor(GS_GAME_HELP);
    UIMainHelp::open(PAGE_DEPTH);
    stopParticles();
}
void UIMainMenu::onClickAbout() {
    leaveFor(GS_GAME_ABOUT);
    UIMainAbout::open(PAGE_DEPTH);
    stopParticles();
}
void UIMainMenu::onClickActionA() {
    OlderMenus::get().MainMenuState = false;
    TarnellSDK::openOldRank("", "normal");
}
void UIMainMenu::onClickActionB() {
    Older::dialogSound();
    OlderMenus::get().MainMenuState = false;
    OlderMenus::get().node().component<ActivityCenterTest>()->OnActivity();
    stopParticles();
}
void UIMainMenu::onKf() { TarnellSDK::openKefu(); }
void UIMainMenu::OnClose() { UITipShow::Show(UITipShow::SHOWINDEX_GAMEQUIT); }

void UIMainMenu::describe(Description<UIMainMenu>& d) {
    CHILDREN(d, roles, heroName, herotext, heroselected, herolife, settingObj, music, ROLES_Particle);
    MESSAGES(d, onLeft, onRight, onPlay, onClickSetting, onClickMusic, onClickHelp, onClickAbout, onClickActionA, onClickActionB, onKf);
}
