#include "game/older/heroes/UISkillItemDescription.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/OlderRows.h"
#include "game/facade/progress/UIReadData.h"
#include "game/facade/progress/missionType.h"
#include "game/older/Older.h"
#include "game/older/OlderPrice.h"
#include "game/older/heroes/UISlotMachine.h"
#include "game/older/heroes/UIUpdateHero.h"
#include "game/older/run_end/UIGameDieOver.h"

using enum UISkillType;

static constexpr OlderPrice DRAW{OlderPrice::Coins, 500};
static constexpr int WITCH = 2;  // her first draw is her second skill
static constexpr float ADMIRE = 1, FLIGHT = 0.4f, PULSE = 0.3f, PULSE_SCALE = 1.2f;

OlderSkills::Icon UISkillItemDescription::skill() const {
    return OlderSkills::iconOf(Older::ui().getHeroSkillType(Older::hero(), clicktoskillIndex), Older::hero());
}
const char* UISkillItemDescription::getSkillIconNameByType(UISkillType type) { return OlderSkills::iconOf(type, Older::hero()).picture(); }
const UISkillDataConstruct* UISkillItemDescription::getCurrentSkillData(std::string_view name) {
    for (const UISkillDataConstruct& row : Older::tables().skill_cons)
        if (!name.empty() && row.SkillName == name)
            return &row;
    return nullptr;
}
int UISkillItemDescription::percentAfter(int draws) { return 50 + 10 * clamp(draws, 0, 5); }
std::vector<std::array<std::string, 2>> UISkillItemDescription::GetCurRolesSkilHave() {
    std::vector<std::array<std::string, 2>> icons;
    for (int hero = 0; hero < UIconfig::RoleMax; ++hero) {
        const auto in = [&](int slot) { return OlderSkills::iconOf(Older::ui().getHeroSkillType(hero, slot), hero).picture(); };
        icons.push_back({in(0), in(1)});
    }
    return icons;
}

void UISkillItemDescription::FlushAll() {
    const OlderSkills::Icon icon = skill();
    const UISkillDataConstruct* row = icon.row();
    const bool own = icon.hero == Older::hero() && icon.column < Older::SLOTS;
    const int percent = percentAfter(Older::ui().getHeroRefreshTime(Older::hero(), clicktoskillIndex));
    scrollSkill->setPicture(icon.picture());
    skillzhuanshu->setText(icon.column < Older::SLOTS ? UIconfig::roleskillZhuanshu[icon.hero][icon.column] : "");
    skillName->setText(row ? row->SkillName : "");
    skilldesc->setText(row ? row->Skilldesc : "");
    refreshSlider->setValue(float(percent) / 100);
    refreshProbilityValue->setText(textOf("{}%", percent));
    SucceedCost->setActive(own);
    skillRefreshBtn->setActive(!own);
    skilldescTips->setActive(!own);
}

// --- The draw ---

static UISkillType anyOwn() { return Random::current().range(0, 2) ? Specific_2 : Specific_1; }

static UISkillType drawForeign(int hero, int slot) {
    const auto held = [&](int which) { return Older::ui().getHeroSkillType(hero, which); };
    std::vector<UISkillType> candidates;
    for (const UISkillType type : {Lightning_Storm, Fire_Storm, Shadow_Step, Frost_Nova, Magic_Shield, Nature_help}) {
        const OlderSkills::Icon icon = OlderSkills::iconOf(type, hero);
        const bool barred = icon.common() ? held(type == Lightning_Storm ? 0 : 1) != Skill_null : icon.hero == hero;
        if (!barred && type != held(1 - slot))
            candidates.push_back(type);
    }
    return Random::current().pick(candidates);
}
// The own skill that the other slot lacks, so that he never holds one twice.
static UISkillType drawOwn(int hero, int slot, UISkillType ifFree) {
    const UISkillType other = Older::ui().getHeroSkillType(hero, 1 - slot);
    return other == Specific_1 ? Specific_2 : other == Specific_2 ? Specific_1 : ifFree;
}
UISkillType UISkillItemDescription::UnlockSkillLogic(int hero, int slot) {
    NimUIInterface& ui = Older::ui();
    const int own = ui.getCurrentMissionTypeValue(hero, missionType::Mission_GetOwnSkillNum), draws = ui.getHeroRefreshTime(hero, slot) + 1;
    const int certainAt = own >= 1 ? Random::current().range(3, 6) : Random::current().range(2, 5);
    ui.setHeroRefreshTime(hero, slot, draws);
    if (draws < certainAt)
        return drawForeign(hero, slot);
    return own == Older::SLOTS ? Skill_null : drawOwn(hero, slot, anyOwn());
}

void UISkillItemDescription::onSkillRefresh() {
    if (rests() && !isrefresh && DRAW.pay())
        Older::ui().PlayerRefreshSkill();
}
void UISkillItemDescription::PaymentFlush() {
    if (!isrefresh)
        run(StartRefreshScrollSkill());
}

static void drawInto(int slot, int hero) {
    NimUIInterface& ui = Older::ui();
    const bool firstEver = ui.getRefreshTime() == 1;
    const UISkillType drawn =
        firstEver ? drawOwn(hero, slot, hero == WITCH ? Specific_2 : anyOwn()) : UISkillItemDescription::UnlockSkillLogic(hero, slot);
    ui.setRefreshTime(ui.getRefreshTime() + 1);
    if (drawn != Skill_null) {
        ui.SetHeroSkillLevel(hero, 0, slot);
        ui.SetHeroSkillType(hero, drawn, slot);
    }
}

Routine UISkillItemDescription::StartRefreshScrollSkill() {
    const int hero = Older::hero(), slot = clicktoskillIndex;
    drawInto(slot, hero);
    isrefresh = true;
    refreshPlane->setActive(false);
    reel->setEnable(true);
    reel->Reset();
    reel->setMiddleName(scrollSkill->picture());
    reel->setTargetName(skill().picture());
    AWAIT(until([this] { return !reel->spins(); }));
    refreshPlane->setActive(true);
    FlushAll();
    AWAIT(seconds(ADMIRE));

    Node& copy = flyer->node();
    const Point from = scrollSkill->node().worldPosition();
    Point to = UIUpdateHero::instance ? UIUpdateHero::instance->skillPlace(slot) : from;
    to.z = from.z;
    flyer->setPicture(getSkillIconNameByType(Older::ui().getHeroSkillType(hero, slot)));
    copy.setActive(true);
    copy.setWorldPosition(from);
    PositionTween::beginInWorld(copy, to, FLIGHT);
    AWAIT(seconds(FLIGHT));
    ScaleTween::begin(copy, {PULSE_SCALE, PULSE_SCALE, 1}, PULSE);
    AWAIT(seconds(PULSE));
    UIGameDieOver::RefreshItemState();
    if (UIUpdateHero::instance)
        UIUpdateHero::instance->FlushAll();
    ScaleTween::begin(copy, {1, 1, 1}, PULSE);
    AWAIT(seconds(PULSE));
    copy.setActive(false);
    isrefresh = false;
}

void UISkillItemDescription::describe(Description<UISkillItemDescription>& d) {
    CHILDREN(d, scrollSkill, flyer, reel, skillName, skillzhuanshu, skilldesc, refreshProbilityValue, refreshSlider, refreshPlane, skilldescTips,
             SucceedCost, skillRefreshBtn);
    MESSAGES(d, onSkillRefresh);
    d.message("onBackToUpdateHeroPanel", &UISkillItemDescription::OnClose);
}
