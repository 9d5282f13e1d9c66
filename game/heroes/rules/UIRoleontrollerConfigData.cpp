#include "game/heroes/rules/UIRoleontrollerConfigData.h"
#include "engine/scene/Description.h"

using Record = UIRoleontrollerConfigData;

const Record::Tier Record::TIER[TIERS] = {
    {&Record::mWeapon1Path, &Record::weapon1EnchantPathList, &Record::weapon1PathEffect, &Record::weapon1EnchantEffectPaths,
     &Record::weapon1EnchantRenderQPaths},
    {&Record::mWeapon2Path, &Record::weapon2EnchantPathList, &Record::weapon2PathEffect, &Record::weapon2EnchantEffectPaths,
     &Record::weapon2EnchantRenderQPaths},
    {&Record::mWeapon3Path, &Record::weapon3EnchantPathList, &Record::weapon3PathEffect, &Record::weapon3EnchantEffectPaths,
     &Record::weapon3EnchantRenderQPaths},
};

void TempStringList::describe(Description<TempStringList>& d) { FIELDS(d, paths); }
void ObjectRenderQData::describe(Description<ObjectRenderQData>& d) { FIELDS(d, path, depth); }
void ParitcleScaleData::describe(Description<ParitcleScaleData>& d) { FIELDS(d, path, oriScaleValue); }
void GameModelConfig::describe(Description<GameModelConfig>& d) { FIELDS(d, data); }
void UIRoleontrollerConfigData::describe(Description<UIRoleontrollerConfigData>& d) {
    FIELDS(d, mWeapon1Path, mWeapon2Path, mWeapon3Path, wingAnimaPath, weapon1EnchantPathList, weapon2EnchantPathList, weapon3EnchantPathList,
           weapon1PathEffect, weapon2PathEffect, weapon3PathEffect, renderQPaths, particleScalePaths, weapon1EnchantEffectPaths,
           weapon2EnchantEffectPaths, weapon3EnchantEffectPaths, weapon1EnchantRenderQPaths, weapon2EnchantRenderQPaths, weapon3EnchantRenderQPaths);
}
