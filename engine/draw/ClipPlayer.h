#pragma once
#include "engine/draw/Clip.h"
#include "engine/scene/Component.h"

// Operations that a clip calls on its player's node: "1.2 StartMove; 2.0 StartGame", in seconds of the
// clip at speed 1. A time past its end means its end.
struct ClipEvents {
    struct Event { float time; std::string operation; };
    std::vector<Event> list;           // by time
};

// A clip as one player holds it. Keep it as Ref<ClipState>: that reads as none when the player is gone.
class ClipState : public Object {
public:
    std::string name;
    float speed = 1;                   // kept until it is set again. 0 freezes the clip, below 0 it runs backwards
    ClipEnd end = ClipEnd::Made;
    ClipEvents events;

    float length() const { return clip->length; }      // seconds at speed 1
    // Where it stands, 0 to length. When it has ended or was stopped, this tells where.
    float time() const { return now; }
    void setTime(float seconds);       // a jump: no event between fires. The next play() starts here
    float normalisedTime() const;      // 0 to 1
    void setNormalisedTime(float share) { setTime(share * length()); }

private:
    friend class ClipPlayer;
    const Clip* clip = nullptr;
    float now = 0;
    bool over = true;                  // it starts anew when it is played
    bool arrived = false;              // events at the very place where it stands are due, too
};

// What a template says of one clip, where that differs from the file.
struct ClipSetting {
    std::string name, of;              // of: another clip of the same player, under a new name
    float speed = 1;
    ClipEnd end = ClipEnd::Made;
    ClipEvents event;
    static void describe(Description<ClipSetting>& d);
};

// Plays clips: those of the Model on its node, then those of the files named in `clips`, then those added
// later. One at a time; a cross-fade blends the old pose into the new one.
//
//   <ClipPlayer clips="heroes/hero_clips" play="stand"/>
//   <ClipPlayer clips="run/opening" play="opening" event="1.2 StartMove; 2.0 StartGame">
//     <clip name="escort" end="hold" event="0.5 StartMove; 3 StartGame"/>
//   </ClipPlayer>
//
// A frozen clip, and one that holds its last pose, count as playing; one that fades out does not. What
// ended leaves its last pose. Events fire with and without drawing: all that are due in a frame, in order,
// and those up to its end before the clip counts as ended.
// Hiding the node or switching the player off ends a clip that plays once; a loop goes on when it is shown
// again. All can be asked and set while the node is hidden; what is played then starts when it is shown.
class ClipPlayer : public Component {
public:
    ~ClipPlayer() override;

    std::string defaultClip;           // play="stand": starts each time the node is shown. Empty: the first clip, which doesn't
    bool autoPlay = true;              // false: the default clip doesn't start by itself either

    // Clips in stored order
    int count();
    std::vector<std::string> names();
    bool has(std::string_view name) { return state(name).get() != nullptr; }
    Ref<ClipState> state(std::string_view name);       // none when there is no such clip
    Ref<ClipState> state(int place);
    Ref<ClipState> defaultState();                     // none when there is no clip at all
    float length(std::string_view name);               // 0 and a line in the log when there is no such clip
    void add(std::string_view name, const ClipState& of);              // another player's, too; replaces one of that name
    void add(std::string_view name, std::string_view file, std::string_view of);

    // Playing. All drop what was queued. A name without a clip changes nothing but the log, and answers none.
    Ref<ClipState> play(std::string_view name);        // goes on where it stands if it plays already
    Ref<ClipState> restart(std::string_view name, float speed = 1);    // from its start; below 0 from its end; 0 is a still pose
    Ref<ClipState> fadeTo(std::string_view name, float seconds = 0.3f);
    void stop();

    // Plays it when the present clip and all queued before have ended; a loop or a held pose gives way at its next end.
    void queue(std::string_view name, float fadeSeconds = 0);

    bool isPlaying() const { return playing; }
    bool isPlaying(std::string_view name) const;
    Ref<ClipState> current() const;                    // plays now, or did last; none at first
    void setSpeed(float speed);                        // of every clip

    void enabled() override;
    void disabled() override;
    void animationStep(float dt) override;
    static void describe(Description<ClipPlayer>& d);

private:
    std::vector<std::string> clips;    // files: texts in content/clips, or models
    std::vector<std::string> pick;     // takes only these, in this order; one may stand there several times
    std::vector<ClipSetting> settings;
    ClipEvents event;                  // of the default clip
    std::vector<ClipState*> states;
    bool playing = false;
};
