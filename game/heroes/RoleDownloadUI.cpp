#include "game/heroes/RoleDownloadUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/dialogs/ConfirmDialogUI.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/pets/rules/PetManager.h"
#include "game/weapons/WeaponPropertyPanel.h"

static constexpr int ABOVE_TOP = 2000;

void RoleDownloadUI::Show(HeroId hero, int depth) { open(depth < 0 ? Depth::onTop(ABOVE_TOP) : depth)->RefreshPage(hero); }

void RoleDownloadUI::RefreshPage(HeroId hero) {
    mRoleID = hero;
    isFinish = false;
    spLogo->setPicture(RoleConfig::getRoleShownConfig(hero).largeLogoName);
    labDesc->setText(textOf("{}正在赶来……", ItemManager::instance->GetItem(hero.value).name));
    btnRetry->setActive(false);
    spProgress->node().setActive(true);
    showProgress(0);
    PetManager::mInf->PlayDownloadRole();
    RoleModelManager::instance->DownloadRole(hero, {this, &RoleDownloadUI::OnLoadResult});
}

void RoleDownloadUI::showProgress(float share) {
    spProgress->setValue(share);
    labProgress->setText(textOf("{:.2f}%", share * 100));
}

void RoleDownloadUI::interfaceStep(float) {
    if (isFinish)
        return;
    if (const float share = RoleModelManager::instance->downloadProgress(); share != spProgress->value())
        showProgress(share);
    RoleModelManager::instance->pollDownload();
}

void RoleDownloadUI::OnLoadResult(bool arrived) {
    isFinish = true;
    if (!arrived) {
        labDesc->setText("网络异常，模型下载失败！");
        spProgress->node().setActive(false);
        return btnRetry->setActive(true);
    }
    OnClose();
    if (RolePropertyPanel::instance && RolePropertyPanel::instance->isUIActive())
        RolePropertyPanel::instance->ShowRoleModel();
    if (WeaponPropertyPanel::isOpen())
        WeaponPropertyPanel::instance->RefreshPage();
    GameEventDispatcher::dispatcherEvent(RoleModelDownloadEvent(mRoleID));
}

void RoleDownloadUI::OnClose() {
    if (!isFinish)
        return ConfirmDialogUI::Show({this, &RoleDownloadUI::OnCanel}, DialogType::Double_Button, "确认要取消下载该角色么?");
    hide();
    ConfirmDialogUI::Hide();
}

void RoleDownloadUI::OnCanel(bool confirmed) {
    if (!confirmed)
        return;
    RoleModelManager::instance->CancelDownLoadRoleAsset();
    isFinish = true;
    OnClose();
}

void RoleDownloadUI::describe(Description<RoleDownloadUI>& d) {
    CHILDREN(d, spProgress, labProgress, labDesc, spLogo, btnRetry);
    MESSAGES(d, OnClickRetry);
}
