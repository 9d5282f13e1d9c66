#pragma once

// Reports how far the start-up has come, until this installation has reached its first run. Nothing is sent unless
// the setting "device_log_server" names a server.
struct DevieceLogManager {
    enum Step {
        EnterGame = 1,
        LoadingStart,
        LoadingFinish,
        TitleShown,
        LoadingGame,
        ServicesStarting,
        ServicesStarted,
        PackageArrived,
        PackageApplied,
        PackageDamaged,
        AdvertAsked,
        AdvertShown
    };

    static void joinCampaign(int number);  // The server numbers its campaigns. Each counts the first run anew.
    static void sendStepLog(int step);
    static void SendEnterGameStep() { sendStepLog(EnterGame); }
    static void SendLoadingStart() { sendStepLog(LoadingStart); }
    static void SendLoadingFinish() { sendStepLog(LoadingFinish); }
    static void SendFinish() { sendStepLog(TitleShown); }
    static void SendLoadingGameStep() { sendStepLog(LoadingGame); }
    static bool NeedSendStep();       // true until this installation has loaded its first run
    static void SendStartGameStep();  // when the scene of a run has finished loading
};

// The older logger. Its reports are retired; its saved flags remain.
struct StepLoggerManager {
    static void SendStep(int step);
    static void SaveStepSaved(int step);
    static bool IsStepSend(int step);
};
