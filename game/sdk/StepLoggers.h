#pragma once

// How far the start-up has come. The reports themselves are retired; what is saved remains.
struct DevieceLogManager {
    static void SendEnterGameStep() {}
    static void SendLoadingStart() {}
    static void SendLoadingFinish() {}
    static void SendFinish() {}
    static bool NeedSendStep();       // this installation has never come as far as a run
    static void SendStartGameStep();  // the scene of a run has finished loading
};
struct StepLoggerManager {
    static void SendStep(int) {}
    static void SaveStepSaved(int step);
    static bool IsStepSend(int step);
};
