#pragma once

// The voices of the money tree, as the connector plays them.
enum class EActivityVoiceType {
    _BEG, TreeEff_None = _BEG, EnterActivityUI, TreeDiscover, TreeGrowUp, TreeBeWatered, TreePowerMax,
    TreeEff_UseBucket, TreeEff_UseMagnifier, TreeEff_UseSpade, TreeEff_PowerIncrease, TreeEff_GoldDrop, _END
};
