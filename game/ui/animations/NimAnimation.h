#pragma once
#include "game/ui/Listeners.h"

enum class AnimaType { ALPHA, SCALE, POSITION, SLIDEBOUNCE, SCALEBOUND };
enum class CURVE { LINE, LN, CONIC, COS };  // only LINE moves
enum class AnimaStatus { SHOW, INTRO, HIDE, OUTRO };
constexpr const char* namesOf(CURVE) { return "line ln conic cos"; }
constexpr float squared(Vec3 way) { return dot(way, way); }

// Brings an interface object in (intro) and takes it away (outro). It runs in real time, so also while
// the game is paused. On the root of a panel it plays by itself when the panel is shown and hidden;
// elsewhere the screen starts it, or it starts itself with startOnEnable="true".
//
//     anima->callback.add(this, &LevelRewardUI::OnAnimation);     // void OnAnimation(NimAnimation&, bool intro, bool finish)
//     anima->startOutro();
//
// `callback` receives (true, false) when an intro starts, (false, false) when an outro starts, and with
// `finish` when one has ended. The derived classes say what moves.
class NimAnimation : public Component {
public:
    bool removeAnimaAfterFinished = false;  // destroys itself when a phase has ended
    CURVE mCurve = CURVE::LINE;
    float timeToShow = 0;           // seconds before the first intro; reset() makes the next one wait again
    float timerToEnd = 0;           // seconds to stay after the intro; above 0 the outro then comes by itself
    bool disableAfterOutro = true;  // switches itself off when an end was reported, also that of an intro
    bool disableAfterIntro = false;
    bool startOnEnable = false, startOnDisable = false;
    bool hideAfterFinish = false;  // hides its own node after an outro
    bool hideAfterIntro = false;

    AnimaStatus mStatus = AnimaStatus::HIDE;
    Listeners<NimAnimation&, bool, bool> callback;
    Listeners<NimAnimation&, bool> onTimeReach;  // the wait before a phase (true) or after it (false) is over

    virtual void startIntro(bool force = false);  // shows the target
    virtual void startOutro();
    virtual void stop();  // ends the running phase where it is
    virtual void reset();
    virtual AnimaType getAnimaType() const = 0;
    void bindTarget(Node& target) { this->target = &target; }  // moves another node than its own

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
    bool autoEnabled = true;  // no phase is under way
private:
    void finishPhase();
    float mEndTime = 0, mStartTime = 0;  // still to wait; −1: over
    bool stopAtEnd = false;              // the outro comes by itself
    bool fresh = true;                   // no phase ever began: there is no end to tell of
};
