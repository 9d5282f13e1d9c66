#pragma once
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"
class Label;
class ProgressBar;
class Sprite;

// Downloads a pet's model, or those of all pets, and shows the progress. It closes by itself when the download has ended.
class PetDownloadUI : public GameScreen<PetDownloadUI> {
public:
    static constexpr const char* Name = "PetDownloadUI";

    // Pet 0 means all pets. With `equipe` the pet is equipped once its model is there.
    static void Show(PetId petId, bool equipe, int depth = -1);
    void RefreshPage(PetId petId, bool equipe);
    void DownloadAll();
    void Download();
    void OnLoadResult();
    void OnClose() override;  // asks first while the download runs
    void OnCanel(bool result);
    void Cancel();
    void ClosePage();

    void animationStep(float) override;
    static void describe(Description<PetDownloadUI>& d);

private:
    void showProgress(float value);

    Ref<ProgressBar> spProgress;
    Ref<Label> labProgress, labDesc;
    Ref<Sprite> spLogo;
    PetId mPetId;
    float progress = 0;
    bool isFinish = true, equipe = false;
};
