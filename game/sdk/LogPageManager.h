#pragma once
#include "engine/scene/Component.h"
#include <vector>

// Knows which logged screens are open, and which is on top.
class LogPageManager : public Component {
public:
    static Ref<LogPageManager> Instance;
    void Add(int pageId);
    void Remove(int pageId);
    int curTopPage = -1;                    // −1: none was ever open; 0: the last one closed
    bool isNewSDK = false;                  // the crash collector gets a sender
    bool isShowPageIdWhenOnEnable = false;  // for developers: each page's number as a tip
    void created() override { Instance = this; }
    static void describe(Description<LogPageManager>& d);

private:
    std::vector<int> pages;
};

// Stands on the root of each logged screen.
class LogPage : public Component {
public:
    int pageId = 0;  // from 1
    std::string CN_Name;
    void enabled() override;
    void disabled() override;
    static void describe(Description<LogPage>& d);
};
