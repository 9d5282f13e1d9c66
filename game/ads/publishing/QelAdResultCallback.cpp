#include "game/ads/publishing/QelAdResultCallback.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"

void QelAdResultCallback::raise(const std::string& line, std::string_view payload, bool result, AdPlayResultCode code) const {
    logDetail("{}", line);
    const std::size_t mark = payload.find('_');
    OnResultEvt(result, PushType(intOf(payload.substr(0, mark))), code, mark == payload.npos ? 0 : floatOf(payload.substr(mark + 1)));
}

void QelAdResultCallback::describe(Description<QelAdResultCallback>& d) {
    MESSAGES(d, OnSuccess, OnVIPSkip, OnFail, OnSkip, OnNoData, OnPlaying, OnLimit, OnCD, OnOrrinWallReward);
}
