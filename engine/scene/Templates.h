#pragma once
#include "engine/base/Current.h"
#include "engine/scene/Node.h"

class Loader;

// Worlds and screens as text: content/world/*.xml, content/screens/SUBJECT/*.xml.
//
//   <node name="gate" model="machines/exit_door" tag="end" at="0 0 40" turn="0 180 0" scale="2" layer="Track" active="false">
//     <ClipPlayer play="open"/>                               a component with its fields; on="false" switches it off
//     <node name="sign" at="0 14 0"> <Text3D text="终点"/> </node>
//     <use template="screens/kit/item_slot" name="reward1"> <set path="labNums" text="0"/> </use>
//   </node>
//
// A mistake in a file is one line in `errors` and in the log, with file and line; the rest is used.
class Templates : public Current<Templates> {
public:
    explicit Templates(std::string folder);
    ~Templates();

    // A copy below `parent`, complete before its first component is created. Null when there is no such template.
    Ref<Node> copy(std::string_view name, Node& parent, bool active = true);
    // Another copy of a node that came from a file, as the file has it and not as it was changed since.
    // What it refers to must lie inside it.
    Ref<Node> copy(const Node& made, Node& parent, bool active = true);

    bool has(std::string_view name);
    // The template of a screen: "screens/SUBJECT/NAME" in whichever subject has it. Empty if no subject does.
    std::string screenNamed(std::string_view name);
    std::vector<std::string> modelsOf(std::string_view name);      // that it and the templates it uses show, each once
    std::vector<std::string> usersOf(std::string_view component);  // the templates in which it is written; reads all files
    void load(std::string_view name, std::string_view text);       // instead of a file
    std::vector<std::string> names() const;                        // of all files below the folder
    std::vector<std::string> errors;                               // "screens/GamePauseUI.xml:5: …"

private:
    friend class Loader;
    struct File;
    const File* file(std::string_view name);
    void collectModels(std::string_view name, std::vector<std::string>& into, std::vector<std::string>& seen);
    Ref<Node> place(Loader& loader, Node* node, Node& parent, bool active);
    void report(std::string error);
    std::string folder;
    std::vector<File*> files;
    std::vector<std::string> screens;
};
