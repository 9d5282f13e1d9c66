#pragma once
#include "game/ui/Listeners.h"

enum class AnimaType { ALPHA, SCALE, POSITION, SLIDEBOUNCE, SCALEBOUND };
enum class CURVE { LINE, LN, CONIC, COS };  // only LINE moves
enum class AnimaStatus { SHOW, INTRO, HIDE, OUTRO };
constexpr const char* namesOf(CURVE) { return "line ln conic cos"; }
constexpr float squared(Vec3 way) { return dot(way, way); }

// Brings an interface object in (intro) and takes it away (outro). It runs in real time, even while the game is paused.
// On the root of a panel it plays when the panel is shown and hidden; elsewhere the screen starts it, or it starts itself
// with startOnEnable="true".
//
//     anima->callback.add(this, &LevelRewardUI::OnAnimation);     // void OnAnimation(NimAnimation&, bool intro, bool finish)
//     anima->startOutro();
//
// `callback` gets (true, false) when an intro starts and (false, false) when an outro starts. When a phase has ended it
// gets true for `finish`, and `intro` says which one it was. The derived classes decide what moves.
class NimAnimation : public Component {
public:
    bool removeAnimaAfterFinished = false;  // destroys this component when a phase has ended
    CURVE mCurve = CURVE::LINE;
    float timeToShow = 0;           // seconds to wait before the first intro, and before the next one after reset()
    float timerToEnd = 0;           // seconds between the intro and an automatic outro; 0: there is none
    bool disableAfterOutro = true;  // switches itself off after each phase, despite the name
    bool disableAfterIntro = false;
    bool startOnEnable = false, startOnDisable = false;
    bool hideAfterFinish = false;  // hides its own node after an outro
    bool hideAfterIntro = false;

    AnimaStatus mStatus = AnimaStatus::HIDE;
    Listeners<NimAnimation&, bool, bool> callback;
    Listeners<NimAnimation&, bool> onTimeReach;  // the wait before a phase (true) or after it (false) is over

    virtual void startIntro(bool force = false);  // also activates the target
    virtual void startOutro();
    virtual void stop();  // ends the running phase where it is
    virtual void reset();
    virtual AnimaType getAnimaType() const = 0;
    void bindTarget(Node& target) { this->target = &target; }  // animates another node instead of its own

    void created() override;
    void enabled() override;
    void disabled() override;
    void interfaceStep(float dt) override;
    static void describe(Description<NimAnimation>& d);

protected:
    virtual void onAwake() {}
    virtual void onUpdate(float dt) = 0;                  // one step of the running phase; calls stop() at its end
    virtual void onAnimaStart() { autoEnabled = false; }  // sets a phase up
    virtual void onAnimationEnd() {}
    Node& moved() const { return *target; }
    bool running() const { return mStatus == AnimaStatus::INTRO || mStatus == AnimaStatus::OUTRO; }
    bool entering() const { return mStatus == AnimaStatus::INTRO; }

    Ref<Node> target;
    bool autoEnabled = true;  // no phase is running
private:
    void finishPhase();
    float mEndTime = 0, mStartTime = 0;  // seconds left to wait; −1: over
    bool stopAtEnd = false;              // an outro follows automatically
    bool fresh = true;                   // no phase has ever started, so there is no end to report
};
