#pragma once
#include "engine/scene/Component.h"
#include "game/basics/BattleScene.h"

// Gives the figures, skill objects and input reader of the run what they need in the scene of a battle or a duel.
class BattleStage : public Component, public BattleScene {
public:
    Ref<Camera> camera() override { return view; }
    void SkillFingerHitBoss(Point hitPoint) override;
    Ref<Node> getObject(std::string_view name) override;
    void addObject(Node& part) override;
    int rivalLevel() override;
    static void describe(Description<BattleStage>& d);

private:
    Ref<Camera> view;
};
