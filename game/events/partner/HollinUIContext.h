#pragma once
#include "engine/scene/Component.h"

class Label;
class NimAnimation;
class TextureWidget;

// One of the four activities on the partner edition's page.
class ExclusiveObject : public Component {
public:
    Ref<TextureWidget> activityTexture;

    void setTexts(const std::string& title, const std::string& description, const std::string& progress);
    void setProgress(const std::string& progress);
    void showState(bool open, bool complete);  // its button, and the stamp of a finished activity
    void stamp();                              // it has just been finished
    static void describe(Description<ExclusiveObject>& d);

private:
    Ref<Label> name, desc, process;
    Ref<Node> button;
    Ref<NimAnimation> completeIcon;
};

// The widgets that the partner edition lays over the chapter map.
class HollinUIContext : public Component {
public:
    enum Entry { DailyReward, Dungeon, Mission, HappyHit, ENTRIES };

    Ref<Node> modelLevelTitle, hollinActivityTitle;  // the switch between the views, as each of them shows it
    Ref<Node> hollinLevel;                           // the edition's view; it covers the map

    ExclusiveObject& entry(int index) const { return *exclusiveObject.at(std::size_t(index)); }
    static void describe(Description<HollinUIContext>& d);

private:
    std::vector<Ref<ExclusiveObject>> exclusiveObject;
};
