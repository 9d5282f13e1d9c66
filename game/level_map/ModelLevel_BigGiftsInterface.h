#pragma once

// Offers a gift pack when the map opens and has nothing else to show.
class ModelLevel_BigGiftsInterface {
public:
    virtual ~ModelLevel_BigGiftsInterface() = default;
    virtual bool ShowEnterChooseLevelBigGifts(bool isFromRolePanel) = 0;  // true: it showed the offer
};
