#pragma once
#include "engine/base/Fault.h"
#include "engine/data/Records.h"
#include "engine/scene/Node.h"
#include "engine/scene/Routine.h"
#include <string>
#include <vector>

class PositionTween;

// Saves arrays element by element, under "name[0]", "name[1]" …; a missing element reads as 0 or empty.
struct UITools {
    static void setIntArrayInPrefs(const std::vector<int>& array, const std::string& arrayName);
    static std::vector<int> getIntArrayInPrefs(const std::string& arrayName, int arrLenght);
    static void setStringArrayInPrefs(const std::vector<std::string>& array, const std::string& arrayName);
    static std::vector<std::string> getStringArrayInPrefs(const std::string& arrayName, int arrLenght);
    static void setFloatArrayInPrefs(const std::vector<float>& array, const std::string& arrayName);  // these two don't scramble
    static std::vector<float> getFloatArrayInPrefs(const std::string& arrayName, int arrLenght);

    // A copy of the described fields of a record, or of a vector of records, that shares nothing with the original.
    template <class T> static T DeepCopy(const T& src) {
        T copy;
        std::string error;
        require(readXml(writeXml(src), copy, error), "a record can be read as it was written");
        return copy;
    }
    static Routine resetTween(Ref<PositionTween> tween, Vec3 from, Vec3 to, float duration);  // restarts it, and waits for its end
};
