#include "game/pets/PetDownloadUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/core/Tips.h"
#include "game/dialogs/ConfirmDialogUI.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetModelManager.h"

static constexpr int GAP = 1100;

void PetDownloadUI::Show(PetId petId, bool equipe, int depth) { open(depth < 0 ? Depth::onTop(GAP) : depth)->RefreshPage(petId, equipe); }

void PetDownloadUI::RefreshPage(PetId petId, bool equipWhenDone) {
    isFinish = false;
    mPetId = petId;
    equipe = equipWhenDone;
    showProgress(0);
    const bool all = petId.value < 1;
    spLogo->setPicture(all ? "pet_egg_golden" : ItemManager::instance->GetItem(petId.value).spriteName);
    labDesc->setText(textOf("{}正在赶来，请稍候……", all ? "精灵们" : ItemManager::instance->GetItem(petId.value).name));
    all ? DownloadAll() : Download();
    PetManager::mInf->PlayDownloadPet();
}
void PetDownloadUI::DownloadAll() { PetModelManager::instance->DownloadPetAsset(PetId(0), {}); }
void PetDownloadUI::Download() { PetModelManager::instance->DownloadPetAsset(mPetId, {this, &PetDownloadUI::OnLoadResult}); }

void PetDownloadUI::animationStep(float) {
    if (isFinish)
        return;
    const PetModelManager& models = *PetModelManager::instance;
    const bool all = mPetId.value < 1;
    if (all && models.hasDownPetCount >= models.downPetCount) {
        isFinish = true;
        return ClosePage();
    }
    if (!models.isDownloading())
        return;
    const float now = all ? (float(models.hasDownPetCount) + models.requestProgress()) / float(models.downPetCount) : models.requestProgress();
    if (now != progress)
        showProgress(now);
}
void PetDownloadUI::showProgress(float value) {
    progress = value;
    spProgress->setValue(value);
    labProgress->setText(textOf("{:.2f} %", 100 * value));
}

void PetDownloadUI::OnLoadResult() {
    isFinish = true;
    ClosePage();
    if (!PetModelManager::HasPetGameModel(mPetId))
        return Tips::show("网络异常，模型下载失败！");
    PetManager::mInf->PVEPetDownloadResult();
    if (equipe)
        PetManager::ActivatePet(mPetId);
}

void PetDownloadUI::OnClose() {
    if (isFinish)
        ClosePage();
    else
        ConfirmDialogUI::Show({this, &PetDownloadUI::OnCanel}, DialogType::Double_Button, "确认要取消下载该精灵么?");
}
void PetDownloadUI::OnCanel(bool result) {
    if (result)
        Cancel();
}
void PetDownloadUI::Cancel() {
    if (!std::exchange(isFinish, true))
        PetModelManager::instance->CancelDownLoadPetAsset();
    ClosePage();
}
void PetDownloadUI::ClosePage() {
    hide();
    ConfirmDialogUI::Hide();
}

void PetDownloadUI::describe(Description<PetDownloadUI>& d) { CHILDREN(d, spProgress, labProgress, labDesc, spLogo); }
