#include "game/older/helpers/UITools.h"
#include "engine/base/Text.h"
#include "engine/data/Preferences.h"
#include "engine/widgets/PositionTween.h"
#include "game/core/PlayerUtils.h"
#include "game/facade/DataController.h"

template <class Value, class Write> static void writeAll(const std::vector<Value>& array, const std::string& name, Write write) {
    for (std::size_t i = 0; i < array.size(); ++i)
        write(textOf("{}[{}]", name, i), array[i]);
}
template <class Read> static auto readAll(const std::string& name, int length, Read read) {
    std::vector<decltype(read(name))> array;
    for (int i = 0; i < length; ++i)
        array.push_back(read(textOf("{}[{}]", name, i)));
    return array;
}

void UITools::setIntArrayInPrefs(const std::vector<int>& array, const std::string& arrayName) {
    writeAll(array, arrayName, ScrambledPreferences::Save<int>);
}
std::vector<int> UITools::getIntArrayInPrefs(const std::string& arrayName, int arrLenght) {
    return readAll(arrayName, arrLenght, [](const std::string& key) { return ScrambledPreferences::GetInt(key); });
}
void UITools::setStringArrayInPrefs(const std::vector<std::string>& array, const std::string& arrayName) {
    writeAll(array, arrayName, ScrambledPreferences::Save<std::string>);
}
std::vector<std::string> UITools::getStringArrayInPrefs(const std::string& arrayName, int arrLenght) {
    return readAll(arrayName, arrLenght, [](const std::string& key) { return ScrambledPreferences::GetString(key); });
}
void UITools::setFloatArrayInPrefs(const std::vector<float>& array, const std::string& arrayName) {
    writeAll(array, arrayName, [](const std::string& key, float value) { Preferences::current().setFloat(key, value); });
}
std::vector<float> UITools::getFloatArrayInPrefs(const std::string& arrayName, int arrLenght) {
    return readAll(arrayName, arrLenght, [](const std::string& key) { return Preferences::current().getFloat(key); });
}

Routine UITools::resetTween(Ref<PositionTween> tween, Vec3 from, Vec3 to, float duration) {
    tween->from = from;
    tween->to = to;
    tween->duration = duration;
    tween->restart();
    AWAIT(seconds(duration));
}
