#include "game/sdk/UILogCollect.h"
#include "engine/base/Clock.h"
#include "engine/base/Fault.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/scene/Description.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/LogPageManager.h"
#include "game/sdk/ServiceBridge.h"
#include <algorithm>

static constexpr int MOST = 11;
static constexpr const char *TEST_CHANNEL = "9999999", *KEY_OLD_FILE_MOVED = "log_version_iiiii", *LINE = "--------------";

static constexpr const char* CRASHES[] = {"stackoverflowexception", "outofmemoryexception", "platformnotsupportedexception", "androidjavaexception"};

static bool namesCrash(std::string_view message) {
    const std::string text = lowerCase(message);
    return std::any_of(std::begin(CRASHES), std::end(CRASHES), [&](const char* crash) { return text.find(crash) != text.npos; });
}

void UILogCollect::describe(Description<UILogCollect>& d) { d.plain(); }

void UILogCollect::created() {
    instance = this;
    if (LogPageManager::Instance && LogPageManager::Instance->isNewSDK)
        SetSender([](const std::string& crash) { logDetail("crash: {}", crash); });
    needCollect = Platform::isTestMode() || GameDataManager::getValstr(G_DataType::Channel_ID) == TEST_CHANNEL;
    if (Logging::present())
        Logging::current().listeners.push_back(this);
}
void UILogCollect::removed() {
    if (Logging::present())
        std::erase(Logging::current().listeners, static_cast<LogListener*>(this));
}
void UILogCollect::logged(LogLevel level, const std::string& text) {
    if (level < LogLevel::Warning || busy)
        return;
    busy = true;  // an error in here is logged, but not collected
    guarded(this, [&] { ParseLog(text, "", level); });
    busy = false;
}

void UILogCollect::ParseLog(const std::string& text, const std::string& stackTrace, LogLevel level) {
    if (heard == MOST)
        return;
    ++heard;
    logDetail("ParseLog:{}", text);
    if (const std::string report = text + "=>" + stackTrace; Send && namesCrash(report))
        Send(report);
    bool serious = level == LogLevel::Error;
    for (const char* sign : {"Null", "Miss", "Exception"})
        serious = serious || stackTrace.find(sign) != stackTrace.npos;
    if (needCollect && serious)
        WriteToFile(text + LINE + stackTrace + LINE);
}

void UILogCollect::WriteToFile(const std::string& message) {
    if (message.empty())
        return;
    Files& files = Files::current();
    const std::string folder = textOf("files/{}/{}/", Platform::isAndroid() ? "qelLog" : "IMG", GameDataManager::getVali(G_DataType::GAME_APP_ID)),
                      name = folder + "log.txt";
    if (PlayerUtils::GetInt(KEY_OLD_FILE_MOVED) == 0) {  // the file of an earlier installation is renamed
        int number = 0;
        const auto kept = [&] { return textOf("{}log_back_{}.txt", folder, number); };
        while (files.exists(kept()))
            ++number;
        if (files.exists(name))
            files.move(name, kept());
        PlayerUtils::Save(KEY_OLD_FILE_MOVED, 1);
    }
    std::string text;
    files.read(name, text);
    files.write(name, text + message + Clock::now().text() + "\n\n");
}
