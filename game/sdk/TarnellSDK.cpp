#include "game/sdk/TarnellSDK.h"
#include "engine/base/Clock.h"
#include "engine/base/Logging.h"
#include "engine/base/Settings.h"
#include "engine/base/Text.h"
#include "engine/data/Downloads.h"
#include "engine/data/Files.h"
#include "engine/data/Json.h"
#include "engine/draw/Image.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/TextureWidget.h"
#include "game/core/Counting.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/sdk/CheckLUG.h"
#include "game/sdk/DeviceServices.h"
#include "game/sdk/RankManager.h"
#include "game/sdk/SDKManager.h"
#include "game/sdk/SDKUtils.h"
#include "game/sdk/ServerData.h"
#include "game/sdk/ServerReward.h"
#include "game/sdk/StepLoggers.h"
#include "game/sdk/TarnellManager.h"
#include "game/sdk/UIInf.h"
#include "game/sdk/UILogCollect.h"
#include <algorithm>
#include <cmath>

Ref<TarnellSDK> TarnellSDK::instance;

void TarnellSDK::describe(Description<TarnellSDK>& d) {
    MESSAGES(d, onGotPackageListData, onServerParamsChanged, onGotInitLog, onGotUid, IsNameOK, onGotRankInfo, onGotBeatRat, onGotCDKeyData,
             onGotPuzzlePieceData);
    MESSAGES(d, giveUserReward, AddItem, addUserItem, reduceUserItems, ShareoLunetCallback, activityIconPath, JumpIntoGameType);
    MESSAGES(d, onGotChannelActivities, OnGetLuckyWheelResult, BrisaLoginStatus, LoginPlrSuccess, LoginVltSuccess);
}

// --- The start ---

static int appId() { return Settings::current().number("app_id"); }
static void tip(const std::string& text) { TarnellManager::ui().ShowAlertTip(text); }
// Said wherever the player asks for something that only the services have: a button without an answer seems broken.
static void tellUnserved() { tip("服务暂未开启！"); }
PlatformClass TarnellSDK::GetSDKJavaClass() { return instance ? instance->game : PlatformClass(); }

void TarnellSDK::initSDK() {
    GameDataManager::setVal(G_DataType::GAME_APP_ID, appId());
    GameDataManager::setVal(G_DataType::Need_Confirm_Currency, 1);
    DevieceLogManager::sendStepLog(DevieceLogManager::ServicesStarting);
    if (!CheckLUG::instance)
        node().add<CheckLUG>();
    initAPI();
    DevieceLogManager::sendStepLog(DevieceLogManager::ServicesStarted);
    getPackageListData();
}
void TarnellSDK::initAPI() {
    if (Platform::isTestMode())
        chanelId = Settings::current().text("channel_id");
    game = PlatformClass(PlatformClass::Game);
    game.call("initAPIT", {appId(), ""});
    if (SDKManager::instance)
        SDKManager::instance->Initialize();
    const GameChannel carrier = IsFeldrix()  ? GameChannel::Feldrix
                                : IsFeldra() ? GameChannel::Feldra
                                : IsWessa()  ? GameChannel::Wessa
                                             : GameChannel::Pimlet;
    if (isOperators())
        GameDataManager::setCurrentChannel(carrier);
    GameDataManager::setVal(G_DataType::Channel_ID, getChannelID());
}
TarnellSDK::~TarnellSDK() { delete logo; }

void TarnellSDK::getPackageListData() {
    if (Platform::isTestMode())
        post("Quorrel/getPacksList/", {}, "onGotPackageListData");
    else
        game.call("getPacksListT", {"onGotPackageListData"});
}
void TarnellSDK::onGotPackageListData(const std::string& data) {
    DevieceLogManager::sendStepLog(DevieceLogManager::PackageArrived);
    const ServerData::Outcome outcome = ServerData::present() ? ServerData::current().apply(data) : ServerData::Refused;
    if (outcome == ServerData::Refused)
        return;
    if (ServerData::current().withdrawn)
        game = {};
    if (outcome == ServerData::Applied) {
        OnGotPackageListData.call();
        if (UILogCollect::instance && !ServerData::GetBoolParam("logCollect", true))
            UILogCollect::instance->SetSender({});
    }
    DevieceLogManager::sendStepLog(outcome == ServerData::Applied ? DevieceLogManager::PackageApplied : DevieceLogManager::PackageDamaged);
    logDetail("onGotPackageData finish");
}

void TarnellSDK::onServerParamsChanged(const std::string& data) {
    if (ServerData::present())
        ServerData::current().change(data);
}

// In test mode the setting "test_server" names the server to ask. Its answer arrives as the same message as that of the
// services; without a server it is empty.
void TarnellSDK::post(const char* path, std::vector<FormField> form, const char* message) {
    const Settings& settings = Settings::current();
    if (settings.text("test_server").empty())
        return node().send(message, std::string());
    form.insert(form.begin(), {{"app_id", settings.text("app_id")}, {"uid", settings.text("test_uid")}, {"channel_id", chanelId}});
    run(answerOf(Downloads::current().get({.address = settings.text("test_server") + path, .form = std::move(form)}), message));
}
Routine TarnellSDK::answerOf(Download download, const char* message) {
    AWAIT(until([&] { return download.done(); }));
    node().send(message, download.bytes());
}

// --- The edition ---

const std::string& TarnellSDK::getChannelID() {
    static const std::string NONE;
    if (!instance)
        return NONE;
    if (instance->chanelId.empty())
        instance->chanelId = instance->game.call("getChannelId").text();
    return instance->chanelId;
}
static bool soldBy(std::initializer_list<std::string_view> channels) {
    return std::find(channels.begin(), channels.end(), TarnellSDK::getChannelID()) != channels.end();
}
bool TarnellSDK::IsFeldrix() { return soldBy({"0001582"}); }
bool TarnellSDK::IsFeldra() { return soldBy({"1000000"}); }
bool TarnellSDK::IsWessa() { return soldBy({"2000000"}); }
bool TarnellSDK::IsPimlet() { return soldBy({"3000000", "0002160"}); }
bool TarnellSDK::isOperators() { return IsFeldrix() || IsFeldra() || IsWessa() || IsPimlet(); }
bool TarnellSDK::getIsPallorChannel() { return soldBy({"0000843"}); }
bool TarnellSDK::isOskerChannel() { return soldBy({"0001214", "0002150", "0000700"}); }
bool TarnellSDK::IsQuarleChannel() { return soldBy({"0002275", "0001142"}); }
bool TarnellSDK::IsDunmoreChannel() { return soldBy({"0000699"}); }
bool TarnellSDK::IsSelvyChannel() { return soldBy({"0002427"}); }
bool TarnellSDK::IsOmbrin() { return soldBy({"0002490"}); }
bool TarnellSDK::isZandry() { return soldBy({"0001062"}); }
bool TarnellSDK::isDorv() { return soldBy({"0002195", "0002196", "0002197", "0002341", "0002343"}); }
bool TarnellSDK::IsForceValidateUIChannel() { return IsQuarleChannel() || isZandry() || IsDunmoreChannel() || IsSelvyChannel(); }
bool TarnellSDK::UseValidateUI() { return IsForceValidateUIChannel() || ServerData::GetBoolParam("ShowBtUI", true); }

bool TarnellSDK::IsShowLottery() { return ServerData::GetBoolParam("ShowCjGifts", false); }
const std::vector<float>& TarnellSDK::getLotteryProbebility() { return ServerData::lotteryProperties(); }
bool TarnellSDK::IsHaveInternet() { return DeviceServices::isHaveInternet(); }
bool TarnellSDK::isServed() { return instance && (Platform::isTestMode() || GetSDKJavaClass()); }

// --- The player ---

std::string TarnellSDK::getUid() {
    if (!GetSDKJavaClass())
        return "******";
    return instance->uid = GetSDKJavaClass().call("getUid").text();
}
void TarnellSDK::onGotUid(const std::string& data) {
    if (!data.empty())
        uid = data;
}
std::string TarnellSDK::getNickName() { return GetSDKJavaClass() ? GetSDKJavaClass().call("getNickNameT").text() : "wan"; }

bool TarnellSDK::UpdateNickName(const std::string& nickName, const std::string& phoneNum, CallBack_Void_B callback) {
    if (!IsHaveInternet()) {
        tip("网络无连接!");
        return false;
    }
    if (!isServed()) {
        tellUnserved();
        return false;
    }
    instance->onNickname = std::move(callback);
    if (Platform::isTestMode()) {
        std::vector<FormField> form = {{"nickname", nickName}};
        if (!phoneNum.empty())
            form.push_back({"phone", phoneNum});
        instance->post("user/updateUser", std::move(form), "IsNameOK");
    } else
        GetSDKJavaClass().call("updateUserT", {nickName, phoneNum, "IsNameOK"});
    return true;
}
void TarnellSDK::IsNameOK(const std::string& res) {
    Json answer;
    Json::read(res, answer);
    const bool refused = answer["status"].text() == "0";
    if (refused)
        tip("用户名带有敏感词，请重新输入！");
    std::exchange(onNickname, {})(!refused);
}

int TarnellSDK::getUnReadMailNum() { return GetSDKJavaClass().call("getNeverReadMailNum").integer(); }
void TarnellSDK::GetNeverReadMailNum() {
    OnMailCountChangeEvent event;
    event.curCount = getUnReadMailNum();
    GameEventDispatcher::dispatcherEvent(event);
}

// --- Ranks ---

void TarnellSDK::addRankData(int score) {
    if (!GetSDKJavaClass() || !IsHaveInternet())
        return;
    const bool running = GameDataManager::status() != GameStatus::Menu;
    const std::string startTime = running ? GameDataManager::getValstr(G_DataType::Game_Time_Start) : "0";
    const Json record = Json::object()
                            .with("score", score)
                            .with("startTime", startTime)
                            .with("nickname", getNickName())
                            .with("distance", Clock::now().text());  // not a distance: the server expects the time under this name
    logDetail("uploadScore:{}", record.write());
    GetSDKJavaClass().call("addRankDataT", {record.write(), ""});
}
void TarnellSDK::getBeatRat(int score) {
    if (!instance)
        return;
    if (!GetSDKJavaClass())
        instance->onGotBeatRat("43%_124123");
    else if (IsHaveInternet())
        GetSDKJavaClass().call("getRateT", {std::to_string(score), "onGotBeatRat"});
}
void TarnellSDK::onGotBeatRat(const std::string& data) {
    if (!data.empty() && RankManager::instance)
        RankManager::instance->onGotBeatOver(data);
}
void TarnellSDK::getGameRank(CallBack_Void_S callback) {
    if (!IsHaveInternet()) {
        logInfo("Network Disconnect");
        return TarnellManager::ui().showNotePanel(NOTE_FROM::GET_RANK_DATA, NOTE_REASON::NO_NET, "");
    }
    if (GetSDKJavaClass()) {
        instance->onRankData = std::move(callback);
        GetSDKJavaClass().call("getAddRankT", {"0", "onGotRankInfo"});
    } else if (Platform::isAndroid())
        callback("");
}
void TarnellSDK::onGotRankInfo(const std::string& data) { std::exchange(onRankData, {})(data); }

// --- Pages ---

static void openPage(const char* method, ServiceBridge::Arguments arguments = {}) {
    if (const PlatformClass service = TarnellSDK::GetSDKJavaClass())
        service.call(method, arguments);
    else
        tellUnserved();
}
void TarnellSDK::SetParamJson() {
    const PlatformClass service = TarnellSDK::GetSDKJavaClass();
    service.call("setPlayerScore", {RankManager::instance ? RankManager::instance->highestDistance : 0});
    service.call("setPlayerLevel", {ItemManager::instance->count(ItemID::GameLevel)});
    service.call("setPlayerDropCount", {ItemManager::instance->GetItemDataString()});
}
void TarnellSDK::openOldRank(const std::string& data, const std::string& linkType) {
    if (!IsHaveInternet())
        return TarnellManager::ui().showNotePanel(NOTE_FROM::OPEN_RANK, NOTE_REASON::NO_NET, "");
    if (Platform::isTestMode()) {
        const Settings& settings = Settings::current();
        DeviceServices::openAddress(textOf("{}Brellow/index.php?m=Top&appid={}&uid={}&channel_id={}", settings.text("test_web_server"), appId(),
                                           settings.text("test_uid"), GameDataManager::getValstr(G_DataType::Channel_ID)));
        return;
    }
    SetParamJson();
    ShowWebPage(data, linkType);
}
void TarnellSDK::ShowWebPage(const std::string& data, const std::string& id) {
    GetSDKJavaClass().call("setPlayerData", {data});
    openPage("showWebPage", {id});
}
void TarnellSDK::ShowSDKRank(const std::string& type) {
    if (Platform::isTestMode())
        logInfo("该排行榜需要在手机上可见！");
    GetSDKJavaClass().call("getRankPage", {type});
}
void TarnellSDK::showInitAd() {
    SetParamJson();
    DevieceLogManager::sendStepLog(DevieceLogManager::AdvertAsked);
    GetSDKJavaClass().call("getAdPage");
    DevieceLogManager::sendStepLog(DevieceLogManager::AdvertShown);
}
bool TarnellSDK::showActivityPage(bool autoAlertTip) {
    if (!GetSDKJavaClass())
        return true;
    SetParamJson();
    const bool shown = GetSDKJavaClass().call("getActivityPage").flag();
    if (!shown && autoAlertTip)
        tip(IsHaveInternet() ? "活动暂未开启，敬请期待" : "数据异常，请检查你的网络");
    return shown;
}
void TarnellSDK::showMailDialogT(const std::string&) {
    SetParamJson();
    openPage("getMailPage");
}
void TarnellSDK::openKefu() { openPage("showKefu"); }
void TarnellSDK::ShowSignPage() {
    if (Platform::isTestMode())
        logInfo("需要在手机上可见！");
}

void TarnellSDK::JumpIntoGameType(const std::string& data) {
    logDetail("listen data is{}", data);
    Json jump;
    if (!Json::read(data, jump) || jump.kind != Json::Object)
        return logError("JumpIntoGameType::--{}", "no page is named");
    const std::string &page = jump["pageName"].text(), &method = jump["method"].text();
    if (page.empty())
        return;
    if (const Json& vector = jump["vector"]; vector && !SDKUtils::isWhole(vector))
        return logError("JumpIntoGameType::--{}", "\"vector\" is not an integer");
    TarnellManager::ui().ShowPanel(page, intOf(jump["depth"].text()));
    const Ref<Node> panel = TarnellManager::ui().getPanel(page);
    if (!panel || method.empty() || !jump["param"].size())
        return;
    // Only through PageJumpTarget: a page from outside must not be able to press a screen's buttons.
    for (Component* component : panel->parts())
        if (const auto target = dynamic_cast<PageJumpTarget*>(component))
            target->OnPageJump(method, jump["param"]);
}

// --- The activity's logo ---

void TarnellSDK::RegisterActLogo(Ref<TextureWidget> texture, bool autoFit, CallBack_Void_B onLoadResult) {
    if (!instance)
        return;
    instance->texActLogo = texture;
    instance->isAutoFitActLogo = autoFit;
    instance->onLogo = std::move(onLoadResult);
    if (instance->logo)
        instance->showActLogo();
}
void TarnellSDK::showActLogo() {
    if (logo && texActLogo) {
        texActLogo->setPicture(*logo);
        if (isAutoFitActLogo)
            texActLogo->takePictureSize();
    }
    onLogo(logo);
}
// Only a downloaded file, "cache/…", is accepted, because a damaged image is deleted.
void TarnellSDK::activityIconPath(const std::string& imgPath) {
    std::string bytes;
    if (!imgPath.starts_with("cache/") || !Files::current().read(imgPath, bytes))
        return;
    Image loaded = Image::fromPng(bytes.data(), bytes.size());
    delete std::exchange(logo, loaded.empty() ? nullptr : new Image(std::move(loaded)));
    if (!logo)
        Files::current().remove(imgPath);
    showActLogo();
}

void TarnellSDK::shareLunet(int score, CallBack_Void_B OnShareResult) {
    if (!instance)
        return;
    instance->onShare = std::move(OnShareResult);
    PlatformClass(PlatformClass::Share).call("shareLunet", {score, "ShareoLunetCallback"});
}
void TarnellSDK::ShareoLunetCallback(const std::string& data) { std::exchange(onShare, {})(intOf(data) == 1); }
bool TarnellSDK::IsCanShareLunet() { return !Platform::isAndroid() || PlatformClass(PlatformClass::Share).call("checkLunetShare").flag(); }

// --- Gifts ---

void TarnellSDK::getCDKeyData(const std::string& cdKey) {
    if (!IsHaveInternet())
        return tip("网络异常，请检查你的网络！");
    if (!instance || (!Platform::isTestMode() && !GetSDKJavaClass()))
        return tellUnserved();
    ++instance->codesAsked;
    if (Platform::isTestMode())
        instance->onGotCDKeyData(R"({"data":["1_1101_1" , "1_1103_1" , "1_1104_1" , "3_1_14"],"status":1})");
    else
        GetSDKJavaClass().call("getCDKeyT", {cdKey, "onGotCDKeyData"});
}
void TarnellSDK::onGotCDKeyData(const std::string& data) {
    if (codesAsked == 0)
        return logWarning("an answer to a gift code that nobody entered");  // or a second answer to the same code
    --codesAsked;
    giveUserReward(data);
}
void TarnellSDK::giveUserReward(const std::string& data) {
    static constexpr const char* REFUSED = "无效的操作";
    logDetail("giveUserReward:{}", data);
    if (data.empty())
        return tip(REFUSED);
    Json answer;
    if (!Json::read(data, answer) || answer.kind != Json::Object)
        return logError("解析出来的数据 = {}", data);
    if (!answer["status"])
        return;
    if (answer["status"].text() == "0")
        return tip(REFUSED);
    const std::vector<std::string> entries = ServerReward::entriesOf(answer["data"]);
    std::string summary;
    if (answer["data"] && (answer["data"].kind == Json::List || !entries.empty()) && ServerReward::grant(entries, ServerReward::Answer, summary))
        tip(summary);
}
void TarnellSDK::ParseReward(const std::string& data) {
    std::string summary;
    if (ServerReward::grant(ServerReward::entriesOf(data), ServerReward::Offer, summary))
        tip(summary);
}
void TarnellSDK::CallDiscount(const std::string& data, const CallBack_Void_B& callback) {
    Json offer;
    if (!Json::read(data, offer) || offer.kind != Json::Object)
        return;
    if (!offer["data"].text().empty())
        ParseReward(offer["data"].text());
    callback(true);
}
void TarnellSDK::reduceUserItems(const std::string& value) {
    logDetail("reduceUserItems:{}", value);
    const std::size_t mark = value.find('_');
    const int itemId = intOf(std::string_view(value).substr(0, mark));
    const Json count = mark == value.npos ? "" : value.substr(mark + 1, value.find('_', mark + 1) - mark - 1);  // more may follow
    if (itemId < 1 || !SDKUtils::isWhole(count))
        return;
    const int taken = withinInt(std::abs((long long)intOf(count.text())));  // "2_-50" takes 50 as well: this must never add items
    ItemManager::instance->UseItem(itemId, taken);
    tip(textOf("消耗{} x {}", ItemManager::instance->GetItem(itemId).name, taken));
}

// --- The channel's activities ---

void TarnellSDK::getChannelActivities(CallBack_Void_S callback) {
    if (!GetSDKJavaClass() || !IsHaveInternet())
        return callback("[]");  // at once: the player would otherwise wait for a list that can't come
    instance->onChannelActivities = std::move(callback);
    GetSDKJavaClass().call("getChannelActivitiesT", {"onGotChannelActivities"});
}
void TarnellSDK::onGotChannelActivities(const std::string& data) { std::exchange(onChannelActivities, {})(data); }

void TarnellSDK::GetLuckyWheelResult(CallBack_Void_S callback) {
    if (GetSDKJavaClass().call("getLuckyWheelResultT", {"OnGetLuckyWheelResult"}).flag())
        instance->onGotLuckyDataResult = std::move(callback);
    else
        callback("");
}
void TarnellSDK::OnGetLuckyWheelResult(const std::string& data) {
    Json answer;
    if (std::string fault; !data.empty() && !Json::read(data, answer, &fault))
        logWarning("OnGetLuckyWheelResult error : {}", fault);
    std::exchange(onGotLuckyDataResult, {})(answer["data"] ? answer["data"].write() : "");
}

// --- Other answers ---

void TarnellSDK::initLogFlag(CallBack_Void_S callback) {
    if (!instance)
        return;
    instance->onLogFlags = std::move(callback);
    if (Platform::isTestMode())
        instance->onGotInitLog(Settings::current().text("initStr_editor"));
}
void TarnellSDK::onGotInitLog(const std::string& data) { onLogFlags(data); }

void TarnellSDK::onGotPuzzlePieceData(const std::string& data) {
    Json answer;
    Json::read(data, answer);
    const bool complete = answer["state"].text() == "1" && answer["data"].text() == "1";
    GameDataManager::setVal(G_DataType::Server_CallBack, complete ? 1 : -1);
}
void TarnellSDK::BrisaLoginStatus(const std::string& status) { OnChannelLoginResult(intOf(status) == 1); }
