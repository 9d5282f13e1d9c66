#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class Skeleton2D;
class Sprite;
class UIRoleController;

// One hero model that a screen has made.
struct RoleModelInfo {
    HeroId hero;
    Ref<Node> obj;
    Ref<UIRoleController> controller;  // null for a placeholder
    bool isDefault = false;            // it is the placeholder
};

// Shows one hero at a time on a screen (screens/kit/hero_view): his feet at the node, about 500 units high.
// Each model is made once and kept. For a hero who isn't on this device a flat figure of him plays, or
// else his placeholder stands there with his head.
class HeroView : public Component {
public:
    void show(HeroId hero);  // again for the same hero: he takes up the weapon and wings that he has now
    bool runs = false;       // in place, when he doesn't greet
    void lendWeapon();       // the shown hero poses with his first weapon if he owns none
    void clear();            // destroys all models
    HeroId hero() const { return shown.hero; }
    Ref<UIRoleController> controller() const { return shown.controller; }  // null without a model

    void animationStep(float dt) override;
    static void describe(Description<HeroView>& d);

private:
    const RoleModelInfo& modelOf(HeroId hero);
    void showSubstitute();
    void playSubstitute(bool leap);

    std::vector<RoleModelInfo> roleModels;
    RoleModelInfo shown;
    Ref<Node> models;
    Ref<Skeleton2D> substitute;
    Ref<Sprite> HeroIconWhenNoModel;
    float untilNextClip = 0;  // seconds, of the substitute
};
