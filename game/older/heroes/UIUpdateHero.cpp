#include "game/older/heroes/UIUpdateHero.h"
#include "engine/base/Logging.h"
#include "engine/base/Settings.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/Ids.h"
#include "game/core/PlayerUtils.h"
#include "game/facade/DataController.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/OlderRows.h"
#include "game/facade/progress/UIReadData.h"
#include "game/heroes/HeroView.h"
#include "game/older/Older.h"
#include "game/older/OlderMenus.h"
#include "game/older/OlderPrice.h"
#include "game/older/UITipShow.h"
#include "game/older/heroes/UIItemDescription.h"
#include "game/older/heroes/UISkillItemDescription.h"
#include "game/older/heroes/UISkillUpdateProperty.h"
#include "game/older/heroes/UIUpdateRoleProperty.h"
#include "game/older/menu/UIMainMenu.h"
#include "game/older/progress/OlderSkills.h"
#include "game/older/shops/UIGameRunShop.h"
#include <algorithm>
#include <iterator>

static constexpr int HERO_PRICES[UIconfig::RoleMax] = {0, 60, 120, 200};  // in diamonds
static constexpr int PANEL_DEPTH = 1000, DEVELOPER_GIFT = 500;
static constexpr float VOICE_TIME = 2.3f;

static int placeOf(const std::vector<Ref<Node>>& nodes, Button& pressed) {
    return int(std::ranges::find(nodes, &pressed.node(), &Ref<Node>::get) - nodes.begin());
}
static bool unlocked() { return Older::ui().isCurHeroUnlock(Older::hero()); }

void UIUpdateHero::Show() {
    open();
    Older::ui().setState(GS_GAME_UPDATE_HERO);
    instance->FlushAll();
    instance->ConditionToGantanhao();
}
void UIUpdateHero::setUp() {
    developer->setActive(Settings::present() && Settings::current().text("older_money") == "on");
    OlderMenus::get();
    FlushAll();
}

// --- What it shows ---

void UIUpdateHero::FlushAll() {
    FlushHeroUNlock();
    showSelection();
    showValues();
    showSkills();
    CheckSkill_effect();
}

void UIUpdateHero::showSelection() {
    int hero = 0;
    for (const Ref<Node>& head : heroHeadsbtn) {
        head->child("picked")->setActive(hero == Older::hero());
        head->child("lock")->setActive(!Older::ui().isCurHeroUnlock(hero++));
    }
    if (roles->hero() != HeroId(Older::heroItem()))
        roles->show(HeroId(Older::heroItem()));
    roleIcon->setPicture(UIconfig::IconName[Older::hero()]);
    start_buyhero->setPicture(unlocked() ? UIconfig::heroUpdateStartgame : UIconfig::heroUpdateOpenHero);
    heroPrice->setActive(!unlocked());
    price->setText(textOf("{}", HERO_PRICES[Older::hero()]));
    roleLock->setActive(!unlocked());
    roleAdd->setActive(unlocked());
}
void UIUpdateHero::FlushHeroUNlock() {
    heroPrice->setActive(false);
    int index = 0;
    for (const Ref<Node>& button : ItemAll) {
        const Equipment equipment{Older::hero(), index++};
        button->child("Background")->component<Sprite>()->setPicture(textOf("{}{}", equipment.picture(), equipment.complete() ? "" : "_close"));
        button->child("tips")->setActive(equipment.complete() && !equipment.claimed());
    }
}
void UIUpdateHero::showValues() {
    const int hero = Older::hero(), level = Older::heroLevel();
    const UIRoleDataConstruct& row = Older::tables().role(hero, level);
    const int attack = Older::ui().values().EquipAttackAdd[std::size_t(hero)], hitPoints = Older::ui().GetEquipOnMaxHp(hero);
    const auto bonus = [](int value) { return value > 0 ? textOf("+{}", value) : ""; };
    bottom_RoleName->setText(UIconfig::HeroUpdate_name[hero]);
    attackCur->setText(textOf("{}", row.RoleAttack));
    attackAdd->setText(bonus(attack));
    skillTimeCur->setText(textOf("{}%", row.RoleLucky));
    role_MaxHp->setText(textOf("{}", row.RoleMaxHp));
    role_MaxHpAdd->setText(bonus(hitPoints));
    role_hp->fill = hitPoints > 0 ? float(row.RoleMaxHp) / float(row.RoleMaxHp + hitPoints) : 1;
    int stars = 0;
    for (Node& star : roleLife->children())
        star.setActive(stars++ < UIconfig::heroStars[hero]);
    const bool grows = unlocked() && level < Older::TOP_LEVEL;
    rolegantanhao->setActive(grows);
    levelMore->setPicture(grows ? UIconfig::menulevelmoreIcon[level] : "");
}
// The hero's level opens slots that are still empty.
void UIUpdateHero::showSkills() {
    NimUIInterface& ui = Older::ui();
    const int hero = Older::hero();
    const std::vector<int>& codes = Older::tables().role(hero, Older::heroLevel()).OpenSkill_type;
    for (int slot = 0; slot < Older::SLOTS; ++slot) {
        if (slot < int(codes.size()) && ui.getHeroSkillType(hero, slot) == UISkillType::Skill_null) {
            ui.SetHeroSkillLevel(hero, 0, slot);
            ui.SetHeroSkillType(hero, getCurrentSkillType(codes[std::size_t(slot)]), slot);
        }
        const UISkillType type = ui.getHeroSkillType(hero, slot);
        const Node& button = *skillbtn[std::size_t(slot)];
        button.child("Background")
            ->component<Sprite>()
            ->setPicture(type == UISkillType::Skill_null ? "icon_lock" : OlderSkills::iconOf(type, hero).picture());
        button.child("zhuanshu")->setActive(isOwnSkill(type));
    }
}
UISkillType UIUpdateHero::getCurrentSkillType(int code) {
    using enum UISkillType;
    static constexpr UISkillType TYPES[] = {Skill_null, Lightning_Storm, Fire_Storm, Specific_1, Specific_2};
    return code > 0 && code < int(std::size(TYPES)) ? TYPES[code] : Skill_null;
}
void UIUpdateHero::CheckSkill_effect() {
    shengjiTeXiao->setActive(false);
    manjiTeXiao->setActive(false);
    if (roleShengjiPre >= roleShengji)
        return;
    roleShengjiPre = roleShengji;
    (roleShengji >= Older::TOP_LEVEL ? manjiTeXiao : shengjiTeXiao)->setActive(true);
}

void UIUpdateHero::ConditionToGantanhao() {
    if (unlocked() && Older::heroLevel() < Older::TOP_LEVEL)
        return setGantanhao(Hint::HeroLevel, 0);
    for (int slot = 0; unlocked() && slot < Older::SLOTS; ++slot)
        if (const int level = Older::ui().getHeroSkillLevel(Older::hero(), slot); level >= 0 && level < Older::TOP_SKILL_LEVEL)
            return setGantanhao(Hint::Skill, slot);
    setGantanhao(Hint::None, -1);
}
void UIUpdateHero::setGantanhao(Hint type, int index) {
    if (type == Hint::Unchanged)
        return;
    int slot = 0;
    for (const Ref<Node>& button : skillbtn)
        button->child("gantanhao")->setActive(type == Hint::Skill && slot++ == min(index, 1));
    rolegantanhao->setActive(type == Hint::HeroLevel);
    Roleguangxiao->setActive(type == Hint::HeroLevel);
}
void UIUpdateHero::hideGlow() { Roleguangxiao->setActive(false); }
Point UIUpdateHero::skillPlace(int slot) const { return skillbtn.at(std::size_t(slot))->worldPosition(); }

// --- Choosing a hero ---

void UIUpdateHero::updateItemClick(int hero) {
    Older::select(hero);
    NimUIInterface::gameInterface->ChangePlayer();
    FlushAll();
    ConditionToGantanhao();
}
void UIUpdateHero::pickHead(int hero) {
    if (IsAnotherPanelShow())
        return;
    if (heromusicid != hero + 1 || !lockitemClick)
        speak(hero + 1);
    updateItemClick(hero);
}
void UIUpdateHero::turn(int by) {
    if (Older::ui().getState() != GS_GAME_UPDATE_HERO)
        return;
    const int hero = (Older::hero() + by + UIconfig::RoleMax) % UIconfig::RoleMax;
    speak(hero + 1);
    updateItemClick(hero);
}
void UIUpdateHero::speak(int voice) {
    heromusicid = voice;
    lockitemClick = true;
    Older::heroVoice(voice);
    cancel(&UIUpdateHero::unlockVoice);
    after(VOICE_TIME, &UIUpdateHero::unlockVoice);
}

// --- The ways on ---

bool UIUpdateHero::IsAnotherPanelShow() {
    return UIItemDescription::isOpen() || UIUpdateRoleProperty::isOpen() || UISkillItemDescription::isOpen() || UISkillUpdateProperty::isOpen()
           || UIGameRunShop::isOpen();
}
bool UIUpdateHero::refusesLocked() {
    if (!unlocked())
        UITipShow::Show(UITipShow::SHOWINDEX_HEROLOCK);
    return !unlocked();
}
template <class Slide> static Slide& slideIn(GS_GAME state) {
    Older::dialogSound();
    Older::ui().setState(state);
    return *Slide::open(PANEL_DEPTH);
}
void UIUpdateHero::onClickToRoleUpdate() {
    if (IsAnotherPanelShow() || refusesLocked())
        return;
    rolegantanhao->setActive(false);
    setShengjiLevel(Older::heroLevel());
    slideIn<UIUpdateRoleProperty>(GS_GAME_UPDATE_HERO_ROLE);
}
// His own skills can be raised; any other can be exchanged.
void UIUpdateHero::openSkill(int slot) {
    if (IsAnotherPanelShow() || (slot == 0 ? refusesLocked() : !unlocked()))  // only the first key explains the lock
        return;
    const UISkillType type = Older::ui().getHeroSkillType(Older::hero(), slot);
    if (type == UISkillType::Skill_null)
        return UITipShow::Show(UITipShow::SHOWINDEX_HEROSKILLLOCK);
    skillbtn[std::size_t(slot)]->child("gantanhao")->setActive(false);
    const OlderSkills::Icon icon = OlderSkills::iconOf(type, Older::hero());
    if (icon.hero == Older::hero() && !icon.common())
        slideIn<UISkillUpdateProperty>(GS_GAME_UPDATE_HERO_SKILL_UPDATE).showSlot(slot);
    else
        slideIn<UISkillItemDescription>(GS_GAME_UPDATE_HERO_SKILL).showSlot(slot);
}
void UIUpdateHero::onClickToItemPanel(Button& equipment) {
    if (!refusesLocked())
        slideIn<UIItemDescription>(GS_GAME_UPDATE_HERO_ITEM).showItem(placeOf(ItemAll, equipment));
}
void UIUpdateHero::onClickShop() {
    if (!IsAnotherPanelShow())
        UIGameRunShop::Show(UIGameRunShop::Origin::heropanel);
}

void UIUpdateHero::onPlayGame() {
    if (!unlocked()) {
        logDetail("the hero selected is unlock!!!");
        if (OlderPrice{OlderPrice::Diamonds, HERO_PRICES[Older::hero()]}.pay())
            Older::ui().OnUnlockHero(Older::hero());
        return Show();
    }
    hide();
    GetAnim()->clear();
    OlderMenus::beginRun();
}
void UIUpdateHero::onBackToMenu() {
    hide();
    UIMainMenu::Show();
    UIMainMenu::instance->onSelectHero(0);
}
void UIUpdateHero::onFinishTweenPosition() { OlderMenus::get().dialogOver = true; }

static std::string voicesKey(int hero) { return textOf("rolesounds_{}", hero); }
void UIUpdateHero::setRoleSoundsLoaded(int hero, bool loaded) { ScrambledPreferences::Save(voicesKey(hero), int(loaded)); }
bool UIUpdateHero::getRoleSoundsIsLoaded() { return ScrambledPreferences::GetInt(voicesKey(Older::hero())) == 1; }

void UIUpdateHero::onClickAddMoney() { Older::ui().addHeroCoins(DEVELOPER_GIFT); }
void UIUpdateHero::onClickAddDiamont() { Older::ui().addHeroDiamonts(DEVELOPER_GIFT); }

void UIUpdateHero::describe(Description<UIUpdateHero>& d) {
    FIELDS(d, heroHeadsbtn, ItemAll, skillbtn);
    CHILDREN(d, roles, start_buyhero, roleIcon, levelMore, role_hp, bottom_RoleName, attackCur, attackAdd, skillTimeCur, role_MaxHp, role_MaxHpAdd,
             price, heroPrice, roleLife, roleLock, roleAdd, rolegantanhao, Roleguangxiao, shengjiTeXiao, manjiTeXiao, developer);
    MESSAGES(d, onItem1Click, onItem2Click, onItem3Click, onItem4Click, onBackToMenu, onClickPlayLeft, onClickPlayRight, onClickToRoleUpdate,
             onSkill1, onSkill2, onClickToItemPanel, onClickShop, onPlayGame, onClickAddMoney, onClickAddDiamont, onFinishTweenPosition);
}
