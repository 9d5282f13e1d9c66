#pragma once
#include "engine/base/Logging.h"
#include "engine/scene/Component.h"

// Collects errors of test editions in a file below files/IMG/. It heeds the first eleven warnings and
// errors of a process, so that one that comes each frame can't fill the disk.
class UILogCollect : public Component, LogListener {
public:
    void ParseLog(const std::string& text, const std::string& stackTrace, LogLevel level);
    void WriteToFile(const std::string& message);

    void created() override;
    void removed() override;
    static void describe(Description<UILogCollect>& d);

private:
    void logged(LogLevel level, const std::string& text) override;
    int heard = 0;
    bool needCollect = false, busy = false;
};
