/*
 * Keeps a playback state for each clip of a node and moves the present one through time. Lookups
 * by name or place go through load(), which builds the states anew when the model's data has
 * changed. start() puts a clip on top of the layers and binds its targets; animationStep() then
 * ages the fades, moves the clip, fires its events and writes to nodes and components through
 * apply(). Joints take another way: pose() blends the layers when it is asked. Events can start,
 * stop or hide anything, so the counter `starts` tells the running step that its state may no
 * longer be the right one.
 */
#include "engine/draw/ClipPlayer.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/draw/Model.h"
#include "engine/draw/ModelData.h"
#include "engine/draw/Models.h"
#include "engine/scene/Type.h"
#include <algorithm>
#include <cmath>
#include <utility>

static constexpr float ROUNDING = 1e-4f;       // seconds: frames don't add up to a clip's length exactly
static constexpr int MOST_ROUNDS = 100;        // of a short loop in one long frame
static constexpr std::size_t MOST_LAYERS = 4;  // clips blended at a time; older ones can't be made out any more

void ClipState::setTime(float seconds) {
    now = clamp(seconds, 0.0f, length());
    // With `over` false, start() doesn't rewind, and with `arrived` set an event at this very
    // place still fires.
    over = false;
    arrived = true;
}

// --- The clips it has ---

ClipPlayer::~ClipPlayer() {
    for (ClipState* state : states)
        delete state;
}

void ClipPlayer::load() {
    const Ref<Model> figure = node().component<Model>();
    const ModelData* present = figure ? figure->data() : nullptr;
    if (loaded && present == model)
        return;
    // Both are set before anything else, because applySettings() comes back here through find()
    // and must return at once.
    loaded = true;
    model = present;
    // A step that is under way sees the new count and returns before it touches a state that is
    // deleted below.
    ++starts;
    playing = false;
    posed = nullptr;
    // Layers and queue point at states without owning them, so they are emptied before the states
    // go.
    layers.clear();
    queued.clear();
    for (ClipState* state : states)
        delete state;
    states.clear();
    // find() returns the first match, so a clip of the model hides one of the same name from the
    // files.
    if (model)
        addClips(model->clips);
    for (const std::string& file : clips)
        addClips(Models::current().clips(file));
    applySettings();
}
void ClipPlayer::addClips(const std::vector<Clip>& found) {
    for (const Clip& clip : found)
        states.push_back(new ClipState(clip.name, clip));
}
void ClipPlayer::applySettings() {
    for (const ClipSetting& setting : settings) {
        ClipState* state = wanted(setting.name);
        if (!state)
            continue;
        if (setting.end != ClipEnd::Made)
            state->end = setting.end;
        state->events = setting.event;
    }
    // Comes after the settings, so the player's own events replace those that a setting gave to
    // the default clip.
    if (!event.list.empty())
        if (const Ref<ClipState> state = defaultState())
            state->events = event;
}
// A clip of a known name is exchanged inside its state, so that a Ref to it stays good and its
// speed and events are kept. The state only points at the clip, which must therefore outlive it.
void ClipPlayer::put(std::string_view name, const Clip& clip) {
    ClipState* state = find(name);
    if (!state) {
        states.push_back(new ClipState(std::string(name), clip));
        return;
    }
    if (current().get() == state)
        stop();
    state->clip = &clip;
    state->end = clip.end;
    state->over = true;
    state->now = 0;
    // Joint places and targets were worked out for the old clip's tracks. Without targets apply()
    // writes nothing until start() binds them again.
    state->jointsOf = nullptr;
    posed = applied = nullptr;
    state->targets.clear();
}
void ClipPlayer::add(std::string_view name, const ClipState& of) { put(name, *of.clip); }
void ClipPlayer::add(std::string_view name, std::string_view file, std::string_view of) {
    for (const Clip& clip : Models::current().clips(file))
        if (clip.name == of)
            return put(name, clip);
    logWarning("{}: no clip \"{}\" in {}", node().name, of, file);
}

ClipState* ClipPlayer::find(std::string_view name) {
    load();
    for (ClipState* state : states)
        if (state->name == name)
            return state;
    return nullptr;
}
ClipState* ClipPlayer::wanted(std::string_view name) {
    ClipState* state = find(name);
    // Each missing name is logged once per player, even if it is asked for in every frame.
    if (!state && std::find(missed.begin(), missed.end(), name) == missed.end()) {
        missed.emplace_back(name);
        logWarning("{}: no clip \"{}\"", node().name, name);
    }
    return state;
}
int ClipPlayer::count() {
    load();
    return int(states.size());
}
std::vector<std::string> ClipPlayer::names() {
    load();
    std::vector<std::string> names;
    for (const ClipState* state : states)
        names.push_back(state->name);
    return names;
}
Ref<ClipState> ClipPlayer::state(int place) { return place >= 0 && place < count() ? states[std::size_t(place)] : nullptr; }
Ref<ClipState> ClipPlayer::defaultState() { return defaultClip.empty() ? state(0) : state(defaultClip); }
float ClipPlayer::length(std::string_view name) {
    const ClipState* state = wanted(name);
    return state ? state->length() : 0;
}
void ClipPlayer::setSpeed(float speed) {
    // Loads first, or there might be no states to set yet. A clip that is added later begins with
    // speed 1.
    load();
    for (ClipState* state : states)
        state->speed = speed;
}

// --- Starting and stopping ---

void ClipPlayer::start(ClipState& state, float fade) {
    ++starts;
    // The layer takes over the place where its clip stood, because the same state may run again
    // from elsewhere in the new layer on top.
    if (!layers.empty()) {
        ClipState& before = *layers.back().state;
        layers.back().time = before.now;
        if (&before != &state)
            before.over = true;
    }
    // Without a fade nothing below can be seen. With one, a fifth layer pushes out the oldest.
    if (fade <= 0)
        layers.clear();
    else if (layers.size() == MOST_LAYERS)
        layers.erase(layers.begin());
    // A clip that has ended begins anew, at its end if it runs backwards. One placed by setTime()
    // goes on from there.
    if (state.over)
        state.now = state.speed < 0 ? state.length() : 0;
    state.over = false;
    state.arrived = true;
    layers.push_back({&state, 0, fade, 0});
    playing = true;
    // Tells enabled() not to start the default clip over what was played while hidden.
    playedHidden = !inPlay();
    // Forces apply() to write, even if clip, time and share are the same as before.
    applied = nullptr;
    // Must come before apply(), since it notes the values from which the fade sets out.
    bind(state);
    if (inPlay())
        apply();  // or the first picture would show it as it was
}
Ref<ClipState> ClipPlayer::play(std::string_view name) { return fadeTo(name, 0); }
Ref<ClipState> ClipPlayer::restart(std::string_view name, float speed) {
    ClipState* state = wanted(name);
    if (!state)
        return nullptr;
    queued.clear();
    // Set before start(), which chooses the end to begin from by the sign of the speed.
    state->speed = speed;
    state->over = true;
    start(*state);
    return state;
}
Ref<ClipState> ClipPlayer::fadeTo(std::string_view name, float seconds) {
    ClipState* state = wanted(name);
    if (!state)
        return nullptr;
    queued.clear();
    // While `playing` is true there is a layer, so back() exists. A clip that is already playing
    // isn't disturbed, only the queue is dropped.
    if (!playing || layers.back().state != state)
        start(*state, seconds);
    return state;
}
void ClipPlayer::queue(std::string_view name, float fadeSeconds) {
    ClipState* state = wanted(name);
    if (!state)
        return;
    if (playing)
        queued.push_back({state, fadeSeconds});
    else
        start(*state, fadeSeconds);
}
void ClipPlayer::stop() {
    // The layers stay, so the last pose remains and current() still names the clip.
    ++starts;
    queued.clear();
    if (playing)
        layers.back().state->over = true;
    playing = false;
}
Ref<ClipState> ClipPlayer::current() const { return layers.empty() ? nullptr : layers.back().state; }

void ClipPlayer::enabled() {
    if (autoPlay && !defaultClip.empty() && !playedHidden)
        if (ClipState* state = wanted(defaultClip)) {
            state->over = true;
            start(*state);
        }
    playedHidden = false;
    // Shows what was played while hidden, as start() didn't write it then. After a start just
    // above, it finds nothing new to do.
    apply();
}
void ClipPlayer::disabled() {
    // A loop stays `playing`, but the count still rises, so that a step whose event hid the node
    // ends there.
    if (playing && layers.back().state->end == ClipEnd::Loop)
        ++starts;
    else
        stop();
    queued.clear();
}

// --- Time passes ---

void ClipPlayer::animationStep(float dt) {
    if (layers.empty())
        return;
    // The fades are aged first, so that a clip started by advance() in this step doesn't have the
    // whole `dt` counted into its fade.
    moveLayers(dt);
    if (playing)
        advance(dt);
    if (!inPlay())
        return;  // an event has hidden it
    apply();
    if (const Ref<Model> figure = node().component<Model>())
        figure->carry();
}
static float wrapped(float time, float length, bool loop) {
    // fmod() keeps the sign: in a loop of 2 seconds, 2.5 becomes 0.5, and -0.5 becomes -0.5 + 2 =
    // 1.5.
    if (loop && length > 0)
        time = std::fmod(time, length) + (time < 0 ? length : 0);
    return clamp(time, 0.0f, length);
}
void ClipPlayer::moveLayers(float dt) {
    std::size_t hidden = 0;  // below one that is fully there
    for (std::size_t i = 0; i < layers.size(); ++i) {
        Layer& layer = layers[i];
        layer.faded += dt;
        if (layer.faded >= layer.fade)
            hidden = i;
        // Only clips being blended out move here; the top one is moved by advance(), which also
        // fires its events.
        if (i + 1 < layers.size())
            layer.time = wrapped(layer.time + dt * layer.state->speed, layer.state->length(), layer.state->end == ClipEnd::Loop);
    }
    layers.erase(layers.begin(), layers.begin() + std::ptrdiff_t(hidden));
}
void ClipPlayer::advance(float dt) {
    // Each round ends at the clip's end at the latest and hands on the rest of `dt`. A loop of 1
    // second at 0.9 with a `dt` of 0.3 goes to 1, then from 0 to 0.2. What is left after the last
    // round is dropped.
    for (int round = 0; round < MOST_ROUNDS; ++round) {
        ClipState& state = *layers.back().state;
        if (state.speed == 0)
            return;
        const bool forward = state.speed > 0;
        // In real seconds: a clip of 2 seconds that stands at 1 with speed 2 has 0.5 left.
        const float left = (forward ? state.length() - state.now : state.now) / std::abs(state.speed);
        const unsigned before = starts;
        if (dt < left - ROUNDING)
            return moveTo(state, state.now + dt * state.speed);
        moveTo(state, forward ? state.length() : 0);
        if (starts != before)
            return;  // an event has played or stopped something
        // `dt` may be shorter than `left` by up to ROUNDING, which would make the rest negative.
        dt = max(dt - left, 0.0f);
        if (!queued.empty()) {
            apply();  // its end is seen, whatever follows
            // Copied, because the entry is erased before it is used.
            const Queued next = queued.front();
            queued.erase(queued.begin());
            next.state->over = true;
            start(*next.state, next.fade);
        } else if (state.end == ClipEnd::Loop && state.length() > 0) {
            // A loop without length doesn't get here: it would use up no time and spin through all
            // the rounds.
            state.now = forward ? 0 : state.length();
            // Makes an event at the very start of the loop fire in each round.
            state.arrived = true;
        } else {
            // One that holds stays `playing` and reaches its end again in every step, where a clip
            // queued later can take over. Its events don't fire again, as `passed` is 0 by then.
            if (state.end == ClipEnd::Once)
                stop();
            return;
        }
    }
}
void ClipPlayer::moveTo(ClipState& state, float time) {
    const float from = state.now;
    const bool arrived = std::exchange(state.arrived, false), forward = state.speed > 0;
    const unsigned before = starts;
    // Set before the events are sent, so that their operations read the new time.
    state.now = time;
    for (std::size_t n = 0, count = state.events.list.size(); n < count; ++n) {
        const ClipEvents::Event& event = state.events.list[forward ? n : count - 1 - n];
        // An event timed past the end fires at the end.
        const float at = min(event.time, state.length());
        const float passed = forward ? at - from : from - at, ahead = forward ? at - time : time - at;
        // Fires what lies after `from`, up to and including `time`. In a step from 0.5 to 0.6 an
        // event at 0.6 fires; in the next step `passed` is 0 and it is skipped. After a start or
        // jump the limit is -ROUNDING, so an event exactly at `from` fires too.
        if (passed <= (arrived ? -ROUNDING : ROUNDING) || ahead > ROUNDING)
            continue;
        node().send(event.operation);
        // The state may have been deleted by now, so neither it nor its list may be read again.
        if (starts != before)
            return;
    }
}

// --- What is seen of it ---

static int widthOf(const Kind& kind) {
    // Kinds are told apart by address; the null pointers only pick the overload. 0 stands for a
    // kind that can't be animated.
    if (&kind == &kindOf(static_cast<const float*>(nullptr)))
        return 1;
    if (&kind == &kindOf(static_cast<const Vec2*>(nullptr)))
        return 2;
    if (&kind == &kindOf(static_cast<const Vec3*>(nullptr)))
        return 3;
    return &kind == &kindOf(static_cast<const Colour*>(nullptr)) ? 4 : 0;
}
// "alpha" of the first component that has it, or "Sprite.alpha"
static float* fieldOf(const Node& node, std::string_view name, int width, Ref<Component>& owner) {
    const std::size_t dot = name.find('.');
    for (Component* component : node.parts()) {
        if (!component->alive() || (dot != name.npos && name.substr(0, dot) != component->className()))
            continue;
        // Without a dot, npos + 1 wraps to 0 and the whole name is looked up.
        const Type::Field* field = Type::named(component->className())->field(name.substr(dot + 1));
        // A wider field will do: a track of three numbers on a Colour moves its first three and
        // leaves the fourth.
        if (!field || widthOf(*field->kind) < width)
            continue;
        // The result points into the component, so the caller needs its owner to know when the
        // pointer is dead.
        owner = component;
        return reinterpret_cast<float*>(reinterpret_cast<char*>(component) + field->offset);
    }
    return nullptr;
}
static bool isPlace(std::string_view field) { return field == "at" || field == "turn" || field == "scale"; }
static void readPlace(const Node& node, std::string_view field, float (&value)[4]) {
    const Vec3 v = field == "at" ? node.localPosition() : field == "turn" ? node.localDegrees() : node.localScale();
    value[0] = v.x;
    value[1] = v.y;
    value[2] = v.z;
}

void ClipPlayer::bind(ClipState& state) {
    const auto& tracks = state.clip->nodeTracks;
    state.targets.resize(tracks.size());
    bool missing = false;
    for (std::size_t i = 0; i < tracks.size(); ++i) {
        const Clip::NodeTrack& track = tracks[i];
        ClipState::Target& target = state.targets[i];
        // Targets are kept from one play to the next, and looked up again only where the node or
        // component is gone or was never found.
        if (!target.node || (target.field && !target.component)) {
            target = {track.path.empty() ? Ref<Node>(&node()) : node().child(track.path), {}, nullptr, {}};
            if (target.node && !isPlace(track.field))
                target.field = fieldOf(*target.node, track.field, track.width, target.component);
            const bool lost = !target.node || (!target.field && !isPlace(track.field));
            missing = missing || lost;
            if (lost && !state.complained)
                logWarning("{}: clip \"{}\" moves {} of \"{}\", which has none", node().name, state.name, track.field, track.path);
        }
        // Read at each start, for kept targets too, because a fade sets out from the present
        // value.
        if (target.field)
            std::copy_n(target.field, track.width, target.before);
        else if (target.node)
            readPlace(*target.node, track.field, target.before);
    }
    // Once a start finds all targets, a later loss is logged again.
    state.complained = missing;
}
void ClipPlayer::apply() {
    if (layers.empty())
        return;
    const Layer& layer = layers.back();
    const ClipState& state = *layer.state;
    // Without a fade this is 1 and nothing is divided by 0. With 0.1 of 0.4 seconds passed it is
    // 0.25.
    const float share = layer.fade > layer.faded ? layer.faded / layer.fade : 1;
    // A clip that stands still writes nothing, which leaves other code free to move the nodes.
    if (applied == &state && appliedTime == state.now && appliedShare == share)
        return;
    applied = &state;
    appliedTime = state.now;
    appliedShare = share;
    for (std::size_t i = 0; i < state.targets.size(); ++i) {
        const Clip::NodeTrack& track = state.clip->nodeTracks[i];
        const ClipState::Target& target = state.targets[i];
        // The node or component may have been destroyed since bind().
        if (!target.node || (target.field && !target.component))
            continue;
        float value[4] = {};
        track.read(state.now, value);
        const Vec3 v{value[0], value[1], value[2]}, before{target.before[0], target.before[1], target.before[2]};
        if (target.field)
            for (int n = 0; n < track.width; ++n)
                target.field[n] = mix(target.before[n], value[n], share);
        else if (track.field == "at")
            target.node->setLocalPosition(mix(before, v, share));
        else if (track.field == "scale")
            target.node->setLocalScale(mix(before, v, share));
        else if (track.field == "turn")
            target.node->setLocalTurn(share < 1 ? mix(Turn::degrees(before), Turn::degrees(v), share) : Turn::degrees(v));
    }
}

static void poseOf(const Clip& clip, float time, const ModelData& model, const std::vector<int>& joints, JointPose* pose) {
    // Clip::pose() adds places to what it finds and leaves joints without a track alone, so all
    // must be at rest first.
    for (std::size_t i = 0; i < model.joints.size(); ++i)
        pose[i] = model.joints[i].rest;
    clip.pose(time, joints.data(), pose);
}
bool ClipPlayer::pose(const ModelData& of, std::vector<JointPose>& pose) {
    load();
    if (layers.empty()) {
        for (std::size_t i = 0; i < of.joints.size(); ++i)
            pose[i] = of.joints[i].rest;
        return std::exchange(posed, nullptr);
    }
    const ClipState& top = *layers.back().state;
    // A single clip at the same time gives the same pose. During a cross-fade the shares change,
    // so it is worked out each time.
    if (layers.size() == 1 && posed == &top && posedTime == top.now)
        return false;
    posed = layers.size() == 1 ? &top : nullptr;
    posedTime = top.now;
    for (std::size_t n = 0; n < layers.size(); ++n) {
        const Layer& layer = layers[n];
        ClipState& state = *layer.state;
        // Joints are matched by name once, and again only when another model's data asks.
        if (state.jointsOf != &of) {
            state.jointsOf = &of;
            state.joints.clear();
            for (const std::string& joint : state.clip->joints)
                state.joints.push_back(of.joint(joint));
        }
        if (n)
            blended.resize(of.joints.size());
        // The lowest layer is written straight into the result; each one above goes into `blended`
        // and is mixed over it.
        JointPose* const own = n ? blended.data() : pose.data();
        // Only the top layer follows `now`. The same state may also lie further down, at the time
        // noted when it was left.
        poseOf(*state.clip, &state == &top && n + 1 == layers.size() ? state.now : layer.time, of, state.joints, own);
        // The lowest layer may have a fade of 0, but its share isn't used. Those above have a fade
        // above 0, since start() clears the layers otherwise.
        const float share = layer.faded / layer.fade;
        for (std::size_t i = 0; n && i < of.joints.size(); ++i)
            pose[i] = {mix(pose[i].at, own[i].at, share), mix(pose[i].turn, own[i].turn, share), mix(pose[i].scale, own[i].scale, share)};
    }
    return true;
}

// --- What a template says ---

static bool readEvents(void* field, std::string_view text) {
    auto& list = static_cast<ClipEvents*>(field)->list;
    for (std::string_view entry : Parts(text, ';')) {
        // " 1.2 StartMove " is trimmed to "1.2 StartMove", with `blank` at 3. An entry of blanks
        // becomes empty, has no `blank` and is refused.
        entry.remove_prefix(min(entry.find_first_not_of(' '), entry.size()));
        entry = entry.substr(0, entry.find_last_not_of(' ') + 1);
        const std::size_t blank = entry.find(' ');
        const float time = floatOf(entry.substr(0, blank), -1);
        if (time < 0 || blank == entry.npos)
            return false;
        const std::string_view operation = entry.substr(entry.find_first_not_of(' ', blank));
        // A misspelt operation is refused when the text is read, not when the event is due.
        if (!Type::answers(operation))
            return false;
        list.push_back({time, std::string(operation)});
    }
    // moveTo() walks the list in order of time. Events of equal time keep the order in which they
    // were written.
    std::stable_sort(list.begin(), list.end(), [](const ClipEvents::Event& a, const ClipEvents::Event& b) { return a.time < b.time; });
    return true;
}
static const Kind EVENTS{Kind::Value, "times with operations that exist, \"1.2 StartMove; 2.0 StartGame\"", readEvents};
const Kind& kindOf(const ClipEvents*) { return EVENTS; }

void ClipSetting::describe(Description<ClipSetting>& d) { FIELDS(d, name, end, event); }
void ClipPlayer::describe(Description<ClipPlayer>& d) {
    FIELDS(d, clips);
    d.field("clip", &ClipPlayer::settings);
    d.field("play", &ClipPlayer::defaultClip);
    FIELDS(d, autoPlay, event);
}
