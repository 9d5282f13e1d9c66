#pragma once
#include "engine/scene/Component.h"

class ProtectedBossQTE;

// The bus that the hero escorts on some levels: it drives ahead of him, and enemies aim at it.
class SchoolBus : public Component {
public:
    Ref<Node> blood;  // its health bar
    int maxHp = 10;
    void Logic(float dt);  // the hero calls it in each fixed step
    void OnStart();
    void OnQteStart();  // with the boss on its roof
    void Init();        // the hero revives
    void Restart();
    void InitBoss();
    bool OnHurt(int lostBlood, bool isDead);  // true: its health is gone
    Ref<ProtectedBossQTE> GetBossQTE() const;
    static void describe(Description<SchoolBus>& d);
};
