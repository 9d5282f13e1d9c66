#pragma once
#include <string>
#include <string_view>
#include <vector>

struct Clip;
struct ModelData;

// All models and clips by name, each loaded once: "heroes/hero100" is heroes/hero100.glb in the folder
// of models. One that is missing or damaged is told in the log once, and a plain box takes its place.
class Models {
public:
    Models(std::string modelFolder, std::string clipFolder, float unitsPerMetre = 10);
    ~Models();
    Models(const Models&) = delete;
    static Models& current();

    const ModelData& get(std::string_view name);       // lasts as long as this object
    bool has(std::string_view name);                   // there is such a file
    void preload(std::string_view name);               // onto the graphics card, too, so that its first picture costs nothing

    // The clips of the text NAME.xml in the folder of clips, else those in the model file of that name.
    const std::vector<Clip>& clips(std::string_view name);

private:
    struct Entry;
    struct Clips;
    std::string modelFolder, clipFolder;
    float unitsPerMetre;
    std::vector<Entry*> entries;
    std::vector<Clips*> texts;
};
