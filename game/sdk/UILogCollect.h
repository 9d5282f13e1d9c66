#pragma once
#include "engine/base/Logging.h"
#include "engine/scene/Component.h"
#include "game/core/Callback.h"

// Collects the errors of test editions in a file below files/qelLog/ on Android, else below files/IMG/. It takes only the
// first eleven warnings and errors of a process, so that one that comes each frame can't fill the disk.
class UILogCollect : public Component, LogListener {
public:
    static inline Ref<UILogCollect> instance;

    // The sender gets crashes of the platform, such as a stack overflow.
    void SetSender(CallBack_Void_S sender) { Send = std::move(sender); }
    void ParseLog(const std::string& text, const std::string& stackTrace, LogLevel level);
    void WriteToFile(const std::string& message);

    void created() override;
    void removed() override;
    static void describe(Description<UILogCollect>& d);

private:
    void logged(LogLevel level, const std::string& text) override;
    CallBack_Void_S Send;
    int heard = 0;
    bool needCollect = false, busy = false;
};
