#pragma once
#include "engine/draw/Clip.h"
#include "engine/scene/Component.h"

struct ModelData;

// Methods that a clip calls on its player's node: "1.2 StartMove; 2.0 StartGame", in seconds of the
// clip at speed 1. A time past its end means its end.
struct ClipEvents {
    struct Event {
        float time;
        std::string operation;
    };
    std::vector<Event> list;  // by time
};

// The playback state of one clip in one ClipPlayer. Keep it as Ref<ClipState>, which becomes null with the player.
class ClipState : public Object {
public:
    const std::string name;
    float speed = 1;  // kept until it is set again. 0 freezes the clip, below 0 it runs backwards
    ClipEnd end;      // never Made
    ClipEvents events;

    float length() const { return clip->length; }  // seconds at speed 1
    // Where it stands, 0 to length. Once it has ended or was stopped, this tells where.
    float time() const { return now; }
    void setTime(float seconds);  // a jump: no event between fires. The next play() starts here
    float normalisedTime() const { return length() > 0 ? now / length() : 1; }

private:
    friend class ClipPlayer;
    struct Target {  // of one of the clip's node tracks
        Ref<Node> node;
        Ref<Component> component;  // null: the node's own place
        float* field;
        float before[4];  // its value when a cross-fade to this clip began
    };
    ClipState(std::string name, const Clip& clip) : name(std::move(name)), end(clip.end), clip(&clip) {}

    const Clip* clip;
    float now = 0;
    bool over = true;         // starts again when it is played
    bool arrived = false;     // events at the very place where it stands are due, too
    std::vector<int> joints;  // of the model `jointsOf`: where each of the clip's joints stands in its pose
    const ModelData* jointsOf = nullptr;
    std::vector<Target> targets;
    bool complained = false;  // a target is missing, and the log says so
};

// What a template says of one clip, where that differs from the file.
struct ClipSetting {
    std::string name;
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
// A frozen clip, and one that holds its last pose, count as playing; one that fades out does not. A clip that has ended
// leaves its last pose, and other code may move the nodes again. Events fire with and without drawing: all that are due in a
// frame, in order, and those up to its end before the clip counts as ended.
// Hiding the node or switching the player off ends a clip that plays once; a loop goes on when it is shown again. Every
// method works while the node is hidden; what is played then starts when it is shown.
class ClipPlayer : public Component {
public:
    ~ClipPlayer() override;

    std::string defaultClip;  // play="stand": starts each time the node is shown. Empty: the first clip, which doesn't
    bool autoPlay = true;     // false: the default clip doesn't start by itself either

    // Clips in stored order
    int count();
    std::vector<std::string> names();
    bool has(std::string_view name) { return find(name); }
    Ref<ClipState> state(std::string_view name) { return find(name); }  // null when there is no such clip
    Ref<ClipState> state(int place);
    Ref<ClipState> defaultState();                         // null when there is no clip at all
    float length(std::string_view name);                   // 0 and a line in the log when there is no such clip
    void add(std::string_view name, const ClipState& of);  // another player's, too; takes the place of one of that name
    void add(std::string_view name, std::string_view file, std::string_view of);

    // Playing. All drop what was queued. A name without a clip changes nothing; it returns null, with a line in the log.
    Ref<ClipState> play(std::string_view name);                      // goes on where it stands if it plays already
    Ref<ClipState> restart(std::string_view name, float speed = 1);  // from its start; below 0 from its end; 0: a still pose
    Ref<ClipState> fadeTo(std::string_view name, float seconds = 0.3f);
    void stop();

    // Plays it when the present clip and all queued before have ended; a loop or a held pose gives way at its next end.
    void queue(std::string_view name, float fadeSeconds = 0);

    bool isPlaying() const { return playing; }
    bool isPlaying(std::string_view name) const { return playing && layers.back().state->name == name; }
    Ref<ClipState> current() const;  // plays now, or did last; null at first
    void setSpeed(float speed);      // of every clip

    void enabled() override;
    void disabled() override;
    void animationStep(float dt) override;
    static void describe(Description<ClipPlayer>& d);

private:
    friend class Model;
    struct Layer {  // the last is the present clip; those before it are blended out below it
        ClipState* state;
        float time;         // of one that is blended out
        float fade, faded;  // seconds of blending in, and how many of them have passed
    };
    struct Queued {
        ClipState* state;
        float fade;
    };

    void load();
    void addClips(const std::vector<Clip>& found);
    void put(std::string_view name, const Clip& clip);
    void applySettings();
    ClipState* find(std::string_view name);
    ClipState* wanted(std::string_view name);  // with a line in the log when it is missing
    void start(ClipState& state, float fade = 0);
    void advance(float dt);
    void moveTo(ClipState& state, float time);
    void moveLayers(float dt);
    void bind(ClipState& state);
    void apply();                                                     // what the present clip says of nodes and components
    bool pose(const ModelData& model, std::vector<JointPose>& pose);  // false: the same as when it was asked last

    std::vector<std::string> clips;  // files: texts in content/clips, or models
    std::vector<ClipSetting> settings;
    ClipEvents event;  // of the default clip
    std::vector<ClipState*> states;
    std::vector<std::string> missed;   // names that were logged
    const ModelData* model = nullptr;  // whose clips are in `states`
    bool loaded = false;

    std::vector<Layer> layers;
    std::vector<Queued> queued;
    bool playing = false, playedHidden = false;
    unsigned starts = 0;               // counts what was started and stopped: an event may do that in the middle of a step
    const ClipState* posed = nullptr;  // what the model was last asked to show
    float posedTime = 0;
    const ClipState* applied = nullptr;  // what was last applied to nodes and components
    float appliedTime = 0, appliedShare = 0;
    std::vector<JointPose> blended;
};
