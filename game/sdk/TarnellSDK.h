#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
#include "game/sdk/ServiceBridge.h"
class TextureWidget;

// The publisher's game services, as screens use them. Every static operation may be called at any
// time: without the services, or before they have started, it answers its default. An answer that takes
// time comes to the callback in a later frame, or never; one request of a kind waits at a time, and a
// new one takes the place of the old.
//
// The operations that are no static ones are messages of the services.
class TarnellSDK : public Component {
public:
    static Ref<TarnellSDK> instance;

    // Which edition this is, by the channel that sells it.
    static const std::string& getChannelID();
    static bool IsFeldrix();
    static bool IsFeldra();
    static bool IsWessa();
    static bool IsPimlet();
    static bool isOperators();                     // any of the four carriers above
    static bool getIsPallorChannel();
    static bool isOskerChannel();
    static bool IsQuarleChannel();
    static bool IsDunmoreChannel();
    static bool IsSelvyChannel();
    static bool IsOmbrin();
    static bool isZandry();
    static bool isDorv();
    static bool IsForceValidateUIChannel();
    static bool UseValidateUI();                   // buy buttons take their plain, validated form
    static bool IsHaveInternet();

    // The player.
    static std::string getUid();
    static std::string getNickName();
    // False: not sent, and no callback. Else it learns whether the name was accepted; the tip is shown.
    static bool UpdateNickName(const std::string& nickName, const std::string& phoneNum, CallBack_Void_B callback);
    static int getUnReadMailNum();
    static void GetNeverReadMailNum();             // raises OnMailCountChangeEvent

    // Ranks. RankManager is what screens use.
    static void addRankData(int score);
    static void getBeatRat(int score);
    static void getGameRank(CallBack_Void_S callback);

    // Pages that the services show over the game.
    static void openOldRank(const std::string& data, const std::string& linkType);     // "reward", "exchange", "dailyRank" …
    static void ShowSDKRank(const std::string& type);
    static void ShowWebPage(const std::string& data, const std::string& id);
    static void showInitAd();
    static bool showActivityPage(bool autoAlertTip);
    static void showMailDialogT(int linkType);
    static void openKefu();
    static void ShowSignPage();
    static void CallMethod(std::string_view method);
    static void CallMethod(std::string_view method, const Json& argument);
    static void ShowInitAdBuyPosition(int) {}      // retired
    static void RegisterActLogo(Ref<TextureWidget> texture, bool autoFit, CallBack_Void_B onLoadResult);
    static void shareLunet(int score, CallBack_Void_B OnShareResult);
    static bool IsCanShareLunet();

    // Gifts.
    static void getCDKeyData(const std::string& cdKey);                // grants what the code brings, and tells it in a tip
    static void ParseReward(const std::string& data);                  // "1_2_500,1_1_5"
    static void CallDiscount(const std::string& data, CallBack_Void_B callback);
    static void GetLuckyWheelResult(CallBack_Void_S callback);
    static void getPuzzlePieceData(CallBack_Void_B callback);
    static int GetSignedDay() { return -1; }

    static void OnChannelLoginListener(CallBack_Void_B listener);      // hears of each login: true when it succeeded
    static PlatformClass GetSDKJavaClass();
    static void initLogFlag(CallBack_Void_S callback);

    void initSDK();                                // by TarnellManager
    void created() override;
    static void describe(Description<TarnellSDK>& d);
private:
    PlatformClass service;
};
