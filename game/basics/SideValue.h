#pragma once
template <class T> class Description;

// A range set in a template, <randomTime min="5" max="10"/>. Its user says
// whether its end can come up.
struct SideFloatValue {
    float min = 0, max = 0;
    static void describe(Description<SideFloatValue>& d);
};
struct SideIntValue {
    int min = 0, max = 0;
    static void describe(Description<SideIntValue>& d);
};

// A moment of a clip, as its animator counts: frame `keyFrame` of `totalFrame`.
struct KeyFrame {
    int keyFrame = 0, totalFrame = 0;
    float of(float clipLength) const { return totalFrame > 0 ? clipLength * float(keyFrame) / float(totalFrame) : 0; }
    static void describe(Description<KeyFrame>& d);
};
