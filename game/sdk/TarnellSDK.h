#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
#include "game/sdk/ServiceBridge.h"
#include "game/ui/Listeners.h"

class Download;
class TextureWidget;
struct FormField;
struct Image;

// The publisher's game services, as screens use them. Every static method may be called at any
// time: without the services, or before they have started, it returns its default. A callback is called in a
// later frame, once or never, so no screen may depend on it. Only one request of each kind can be pending; a
// new one replaces it.
//
// The methods that aren't static are messages that the services send.
class TarnellSDK : public Component {
public:
    static Ref<TarnellSDK> instance;

    // Which edition this is, by the id of its distribution channel.
    static const std::string& getChannelID();
    static bool IsFeldrix();
    static bool IsFeldra();
    static bool IsWessa();
    static bool IsPimlet();
    static bool isOperators();  // any of the four carriers above
    static bool getIsPallorChannel();
    static bool isOskerChannel();
    static bool IsQuarleChannel();
    static bool IsDunmoreChannel();
    static bool IsSelvyChannel();
    static bool IsOmbrin();
    static bool isZandry();
    static bool isDorv();
    static bool IsForceValidateUIChannel();
    static bool UseValidateUI();  // buy buttons take their plain, validated form

    static bool IsHaveInternet();
    static bool isServed();  // false: nobody keeps names or ranks, also with a network
    static bool IsShowLottery();
    static const std::vector<float>& getLotteryProbebility();  // the wheel's odds in percent; empty until the server sends them

    // The player.
    static std::string getUid();
    static std::string getNickName();
    // Returns false if nothing was sent; then the callback is never called. Otherwise it gets whether the name was
    // accepted, and a tip shows why not.
    static bool UpdateNickName(const std::string& nickName, const std::string& phoneNum, CallBack_Void_B callback);
    static int getUnReadMailNum();
    static void GetNeverReadMailNum();  // raises OnMailCountChangeEvent

    // Ranks. Screens use RankManager.
    static void addRankData(int score);
    static void getBeatRat(int score);
    static void getGameRank(CallBack_Void_S callback);

    // Pages that the services show over the game.
    static void openOldRank(const std::string& data, const std::string& linkType);  // "reward", "exchange", "dailyRank" …
    static void ShowSDKRank(const std::string& type);
    static void SetParamJson();  // sends the services the player's data for their pages
    static void ShowWebPage(const std::string& data, const std::string& id);
    static void showInitAd();
    static bool showActivityPage(bool autoAlertTip);  // false if there is none
    static void showMailDialogT(const std::string& linkType = {});
    static void openKefu();
    static void ShowSignPage();
    static void CallMethod(std::string_view method) { GetSDKJavaClass().call(method); }
    static void CallMethod(std::string_view method, const Json& argument) { GetSDKJavaClass().call(method, {argument}); }
    static void ShowInitAdBuyPosition(int) {}  // retired
    static void RegisterActLogo(Ref<TextureWidget> texture, bool autoFit, CallBack_Void_B onLoadResult);
    static void shareLunet(int score, CallBack_Void_B OnShareResult);
    static bool IsCanShareLunet();

    // Gifts.
    static void getCDKeyData(const std::string& cdKey);  // grants what the code brings, and shows it in a tip
    static void ParseReward(const std::string& data);    // "1_2_500,1_1_5", see ServerReward.h
    static void CallDiscount(const std::string& data, const CallBack_Void_B& callback);
    // The channel's activities. Where the services have none, the callbacks are called at once: the list's with "[]", the
    // wheel's with an empty string.
    static void getChannelActivities(CallBack_Void_S callback);
    static void GetLuckyWheelResult(CallBack_Void_S callback);
    static void getPuzzlePieceData(const CallBack_Void_B& callback) { callback(false); }
    static int GetSignedDay() { return -1; }

    static void initLogFlag(CallBack_Void_S callback);  // the log service's flags, each time they come
    static PlatformClass GetSDKJavaClass();             // null without the services

    Listeners<> OnGotPackageListData;        // raised after the server's package was applied
    Listeners<bool> OnChannelLoginListener;  // raised at each login of the channel: true when it succeeded

    void onGotPackageListData(const std::string& data);
    void onServerParamsChanged(const std::string& data);  // a JSON object with the new values of some parameters
    void onGotInitLog(const std::string& data);
    void onGotUid(const std::string& data);
    void IsNameOK(const std::string& res);
    void onGotBeatRat(const std::string& data);
    void onGotRankInfo(const std::string& data);
    void onGotCDKeyData(const std::string& data);
    void giveUserReward(const std::string& data);
    void AddItem(const std::string& data) { giveUserReward(data); }
    void addUserItem(const std::string& data) { giveUserReward(data); }
    void onGotChannelActivities(const std::string& data);
    void OnGetLuckyWheelResult(const std::string& data);
    void reduceUserItems(const std::string& value);
    void onGotPuzzlePieceData(const std::string& data);
    void ShareoLunetCallback(const std::string& data);
    void activityIconPath(const std::string& imgPath);
    void JumpIntoGameType(const std::string& data);
    void BrisaLoginStatus(const std::string& status);
    void LoginPlrSuccess() { OnChannelLoginResult(true); }
    void LoginVltSuccess() { OnChannelLoginResult(true); }
    void OnChannelLoginResult(bool isLoginSuccess) { OnChannelLoginListener.call(isLoginSuccess); }

    void initSDK();  // by TarnellManager
    void created() override { instance = this; }
    ~TarnellSDK() override;
    static void describe(Description<TarnellSDK>& d);

private:
    void initAPI();
    void getPackageListData();
    void post(const char* path, std::vector<FormField> form, const char* message);
    Routine answerOf(Download download, const char* message);
    void showActLogo();
    PlatformClass game;
    std::string chanelId, uid = "获取失败";
    int codesAsked = 0;  // gift codes that wait for their answer
    CallBack_Void_S onLogFlags, onRankData, onChannelActivities, onGotLuckyDataResult;
    CallBack_Void_B onNickname, onShare, onLogo;
    Ref<TextureWidget> texActLogo;
    bool isAutoFitActLogo = false;
    Image* logo = nullptr;
};

// A screen that the services may open on one of its pages derives from this.
class PageJumpTarget {
public:
    virtual void OnPageJump(const std::string& method, const Json& param) = 0;  // param: names and texts
protected:
    ~PageJumpTarget() = default;
};
