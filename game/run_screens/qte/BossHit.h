#pragma once
#include "engine/scene/Component.h"
#include "game/run_screens/qte/BossHitObject.h"
#include "game/run_screens/qte/QTEResultEvent.h"

class BossBattleManager;
class Button;
class Tween;

// One tap target of a run's quick-time event. It grades the tap by its timing, and reports once when its label
// has faded. The overlay shows it again for later events.
class BossHit : public Component {
public:
    BossQTEState state = BossQTEState::Perfect;
    bool isClicked = false;

    void show(BossBattleManager& overlay, int number);  // starts its life; the number is what the label shows
    void OnClickBoss();
    void SendState();
    void ChangeToTeach();  // raises it above the guide's shade
    void pause(bool paused);
    bool awaitsTap() const { return inPlay() && isPlay && !isClicked && state != BossQTEState::Failed; }
    void created() override;
    void frameStep(float dt) override;
    static void describe(Description<BossHit>& d);

private:
    void setDepths(int border, int rest);
    void finish(const char* words);

    Ref<BossBattleManager> manager;
    BossHitObject mQTE;
    Ref<Button> boxCollider;
    Ref<Tween> clickTweenScale, clickTweenAlpha, clickTweenLabelScale, clickTweenLabelAlpha, disapperTweenAlpha;
    Colour praise;  // of the label, unless the target was missed
    float passTime = 0;
    bool isPlay = false, reported = false;
};
