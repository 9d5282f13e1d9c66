#pragma once

// How far the start-up has come. The sends are retired; what is saved remains.
struct DevieceLogManager {
    static void sendStepLog(int) {}
    static void SendEnterGameStep() {}
    static void SendLoadingStart() {}
    static void SendLoadingFinish() {}
    static void SendFinish() {}
    static void SendLoadingGameStep() {}
    static bool NeedSendStep();                    // this installation has never reached a run
    static void SendStartGameStep();               // the run's scene has finished loading
};
struct StepLoggerManager {
    static void SendStep(int step);
    static void SaveStepSaved(int step);
    static bool IsStepSend(int step);
};
