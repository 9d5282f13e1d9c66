#include "game/sdk/local/LocalService.h"
#include "engine/base/Clock.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Settings.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemID.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Tips.h"
#include "game/sdk/ExitPage.h"
#include "game/sdk/TarnellSDK.h"
#include "game/sdk/local/AdvertPage.h"
#include "game/sdk/local/LocalActivities.h"
#include "game/sdk/local/LocalChampionship.h"
#include "game/sdk/local/LocalRanks.h"
#include "game/sdk/local/ServicePage.h"
#include <algorithm>
#include <filesystem>

static constexpr const char* NODE = "SDKLinkUI";  // where the game's answers go
static constexpr float A_MOMENT = 0.4f;
static constexpr const char *KEY_UID = "service_uid", *KEY_NICKNAME = "service_nickname", *KEY_CODES = "service_codes", *KEY_SOUND = "service_sound";
static constexpr const char *GOOD = R"({"status":1})", *REFUSED = R"({"status":0})";

struct LocalService::Method {
    std::string_view className, name;
    std::size_t arguments;
    Json (LocalService::*run)(Given);
};
const LocalService::Method LocalService::METHODS[] = {
    {PlatformClass::Game, "getChannelId", 0, &LocalService::channel},
    {PlatformClass::Game, "initAPIT", 0, &LocalService::initLog},
    {PlatformClass::Game, "getPacksListT", 1, &LocalService::package},
    {PlatformClass::Game, "getUid", 0, &LocalService::uid},
    {PlatformClass::Game, "getNickNameT", 0, &LocalService::nickname},
    {PlatformClass::Game, "updateUserT", 3, &LocalService::rename},
    {PlatformClass::Game, "getNeverReadMailNum", 0, &LocalService::unreadMail},
    {PlatformClass::Game, "addRankDataT", 1, &LocalService::uploadScore},
    {PlatformClass::Game, "getRateT", 2, &LocalService::rate},
    {PlatformClass::Game, "getAddRankT", 2, &LocalService::ranks},
    {PlatformClass::Game, "getZhengBaiSaiT", 2, &LocalService::championship},
    {PlatformClass::Game, "addScoreT", 3, &LocalService::uploadBattle},
    {PlatformClass::Game, "getChannelActivitiesT", 1, &LocalService::activities},
    {PlatformClass::Game, "getLuckyWheelResultT", 1, &LocalService::spinWheel},
    {PlatformClass::Game, "getGamePromotionData", 0, &LocalService::promotions},
    {PlatformClass::Device, "openAddress", 1, &LocalService::browse},
    {PlatformClass::Device, "haveMoreGame", 0, &LocalService::hasMoreGames},
    {PlatformClass::Device, "startMoreGame", 0, &LocalService::moreGames},
    {PlatformClass::Game, "getCDKeyT", 2, &LocalService::giftCode},
    {PlatformClass::Game, "deliverOrders", 1, &LocalService::deliverOrders},
    {PlatformClass::Game, "dressBoss", 1, &LocalService::dressBoss},
    {PlatformClass::Game, "dressTitle", 1, &LocalService::dressTitle},
    {PlatformClass::Game, "showWebPage", 1, &LocalService::webPage},
    {PlatformClass::Game, "showPortH5Page", 3, &LocalService::address},
    {PlatformClass::Game, "AccountLogout", 2, &LocalService::cancelAccount},
    {PlatformClass::Game, "getGameRecordPermit", 0, &LocalService::license},
    {PlatformClass::Adverts, "hasAdType", 0, &LocalService::yes},
    {PlatformClass::Adverts, "setEventObjName", 1, &LocalService::advertNode},
    {PlatformClass::Adverts, "getAdConfig", 2, &LocalService::advertConfig},
    {PlatformClass::Adverts, "LoadAd", 2, &LocalService::loadAdverts},
    {PlatformClass::Adverts, "ShowAd", 2, &LocalService::showAdvert},
    {PlatformClass::Adverts, "sendNimLog", 0, &LocalService::none},
    {PlatformClass::Adverts, "sendFirebaseLog", 0, &LocalService::none},
    {PlatformClass::Adverts, "sendFacebookLog", 0, &LocalService::none},
    {PlatformClass::Device, "getCountry", 0, &LocalService::country},
    {PlatformClass::Device, "IsHaveInternet", 0, &LocalService::online},
    {PlatformClass::Device, "isMusicon", 0, &LocalService::sound},
    {PlatformClass::Device, "setMusicon", 1, &LocalService::setSound},
    {PlatformClass::Device, "getPcardType", 0, &LocalService::carrier},
    {PlatformClass::Device, "isDalvo", 0, &LocalService::isDalvo},
    {PlatformClass::Device, "isFeldrauser", 0, &LocalService::isFeldra},
    {PlatformClass::Device, "gethelpstr", 0, &LocalService::howToPlay},
    {PlatformClass::Device, "exitGame", 0, &LocalService::exit},
};

LocalService::LocalService() {
    GameEventDispatcher::addListener(this, &LocalService::onNewDay);
    GameEventDispatcher::addListener(this, &LocalService::onItemChange);
    GameEventDispatcher::addListener(this, &LocalService::onLevel);
}
LocalService::~LocalService() {
    GameEventDispatcher::removeListener(this, &LocalService::onNewDay);
    GameEventDispatcher::removeListener(this, &LocalService::onItemChange);
    GameEventDispatcher::removeListener(this, &LocalService::onLevel);
}

static constexpr struct {
    std::string_view method, page;
} PAGES[] = {{"getMailPage", "mail"},
             {"showKefu", "help"},
             {"getActivityPage", "activity"},
             {"jumpUserprivacyPage", "privacy"},
             {"jumpUserServerPage", "agreement"},
             {"ShowPersionInfo", "personal"},
             {"ShowSDKInfo", "partners"}};

// Every other class belongs to a distribution channel.
static bool isChannel(std::string_view className) {
    const std::string_view own[] = {PlatformClass::Game, PlatformClass::Log, PlatformClass::Device, PlatformClass::Adverts, PlatformClass::Share};
    return std::find(std::begin(own), std::end(own), className) == std::end(own);
}

bool LocalService::has(std::string_view className) const { return className != PlatformClass::Share; }
Json LocalService::callStatic(std::string_view className, std::string_view name, Arguments arguments) {
    if (isChannel(className))
        return channelCall(className, name, arguments.size() ? arguments.begin() : nullptr);
    for (const Method& method : METHODS)
        if (method.name == name && method.className == className && arguments.size() >= method.arguments)
            return (this->*method.run)(arguments.begin());
    for (const auto& [method, page] : PAGES)
        if (method == name && className == PlatformClass::Game)
            return showPage(page);
    if (className != PlatformClass::Log)
        logDetail("the local service has nothing for {}", name);
    return {};
}
void LocalService::reply(const Json& method, Writer write) { answer(NODE, method.text(), std::move(write), A_MOMENT); }

// --- Files and settings ---

Json LocalService::read(const char* file) {
    Json content;
    std::string fault;
    if (!Json::read(Files::current().text(std::string("content/service/") + file), content, &fault))
        logError("content/service/{}: {}", file, fault);
    return content;
}
Json LocalService::none(Given) { return 0; }
Json LocalService::yes(Given) { return true; }
Json LocalService::channel(Given) { return Settings::current().text("channel_id"); }
Json LocalService::online(Given) { return Settings::current().text("network") != "off"; }  // it needs no network to answer
Json LocalService::sound(Given) { return PlayerUtils::GetInt(KEY_SOUND, 1) != 0; }
Json LocalService::setSound(Given given) {
    PlayerUtils::Save(KEY_SOUND, int(given[0].flag()));
    return {};
}
Json LocalService::country(Given) { return "CN"; }
Json LocalService::carrier(Given) { return Settings::current().text("sim_carrier"); }
Json LocalService::isDalvo(Given) { return Settings::current().text("sim_carrier") == "Dalvo"; }
Json LocalService::isFeldra(Given) { return Settings::current().text("sim_carrier") == "Feldra"; }
Json LocalService::license(Given) { return Settings::current().text("license_number"); }
Json LocalService::exit(Given) {
    ExitPage::Show();
    return {};
}
Json LocalService::initLog(Given) {
    answer(NODE, "onGotInitLog", [](std::string& text) { text = R"({"status":1,"data":[1,1,1,1,1,1,1,1,1,1]})"; }, A_MOMENT);
    return {};
}
// What the setting "service_params" asks for takes precedence.
static Json testersParams() {
    Json param = Json::object();
    for (const std::string_view pair : Parts(Settings::current().text("service_params"), ','))
        if (const std::size_t sign = pair.find('='); sign != pair.npos)
            param.set(std::string(pair.substr(0, sign)), std::string(pair.substr(sign + 1)));
    return param;
}
static void addAll(Json& param, const Json& more) {
    for (int i = 0; i < more.size(); ++i)
        param.set(more.keyAt(i), more[i]);
}
Json LocalService::package(Given given) {
    reply(given[0], [this](std::string& text) {
        Json package = read("package.json"), param = package["param"];
        if (!Settings::current().text("config_server").empty())
            param.set("configVerV2", Settings::current().number("config_version"));
        for (const char* bundle : {"modules_config", "skinResUrl"})
            if (const std::string& address = Settings::current().text(bundle); !address.empty())
                param.set(bundle, address);
        const Json changing = changingParams();
        toldParams = changing.write();
        addAll(param, changing);
        addAll(param, testersParams());
        text = package.with("param", param).write();
    });
    return {};
}
Json LocalService::changingParams() {
    const DateTime today = Clock::now();
    Json param = Json::object().with("datetime", textOf("{}-{}-{}", today.year(), today.month(), today.day()));
    const Json package = read("package.json"), &waits = package["afterLevel"];  // buttons that would crowd the map on the first evening
    for (int i = 0; i < waits.size(); ++i) {
        const bool comes = ItemManager::instance->count(ItemID::GameLevel) >= waits[i].integer();
        param.set(waits.keyAt(i), comes ? package["param"][waits.keyAt(i)] : Json(0));
    }
    return param;
}
void LocalService::tellChanges() {
    Json changing = changingParams();
    if (toldParams.empty() || toldParams == changing.write())
        return;
    toldParams = changing.write();
    addAll(changing, testersParams());
    if (TarnellSDK::instance)  // in the frame that has changed them, which may be one of a run
        TarnellSDK::instance->onServerParamsChanged(changing.write());
}
void LocalService::onItemChange(ItemCountChangeEvent& event) {
    if (event.itemId == ItemID::GameLevel)
        tellChanges();
}

// --- The player ---

// Any other number in the save is damage.
std::string LocalService::ownUid() {
    constexpr int FIRST = 10'000'000, END = 100'000'000;
    std::string uid = PlayerUtils::GetString(KEY_UID);
    if (const int number = intOf(uid); number < FIRST || number >= END)
        PlayerUtils::Save(KEY_UID, uid = std::to_string(Random::current().range(FIRST, END)));
    return uid;
}
Json LocalService::uid(Given) { return ownUid(); }
Json LocalService::nickname(Given) { return PlayerUtils::GetString(KEY_NICKNAME, "玩家" + ownUid().substr(4)); }
Json LocalService::rename(Given given) {
    const std::string name(trimmed(given[0].text()));
    reply(given[2], [name](std::string& text) {
        const Json refused = read("players.json")["refused"];
        bool good = true;  // an empty name keeps the old one
        for (int i = 0; i < refused.size(); ++i)
            good = good && name.find(refused[i].text()) == name.npos;
        if (good && !name.empty())
            PlayerUtils::Save(KEY_NICKNAME, name);
        text = good ? GOOD : REFUSED;
    });
    return {};
}

// --- Ranks ---

Json LocalService::uploadScore(Given given) {
    Json record;
    if (Json::read(given[0].text(), record))
        LocalRanks::upload(record["score"].integer());
    return {};
}
Json LocalService::rate(Given given) {
    const int score = given[0].integer();
    reply(given[1], [score](std::string& text) { text = LocalRanks(read("players.json")).rate(score); });
    return {};
}
Json LocalService::ranks(Given given) {
    const std::string uid = ownUid(), name = nickname(nullptr).text();
    reply(given[1], [uid, name](std::string& text) { text = LocalRanks(read("players.json")).list(uid, name).write(); });
    return {};
}

// --- Activities ---

Json LocalService::championship(Given given) {
    const std::string uid = ownUid(), name = nickname(nullptr).text();
    reply(given[1], [uid, name](std::string& text) { text = LocalChampionship(read("championship.json")).standings(uid, name).write(); });
    return {};
}
Json LocalService::uploadBattle(Given given) {
    if (Json record; Json::read(given[0].text(), record))
        LocalChampionship(read("championship.json")).upload(record);
    return championship(given + 1);
}
Json LocalService::activities(Given given) {
    reply(given[0], [](std::string& text) { text = LocalActivities(read("activities.json")).list().write(); });
    return {};
}
Json LocalService::spinWheel(Given given) {
    reply(given[0], [](std::string& text) { text = LocalActivities(read("activities.json")).spin().write(); });
    return true;
}
Json LocalService::promotions(Given) { return read("promotions.json"); }

// --- Channels ---
// Each call is logged, and every login succeeds. The platform itself greets the player: the game only hides its key.

static std::string textOfRanks(const Json& rows) {
    std::string text;
    for (int i = 0; i < rows.size(); ++i)
        text += textOf("{}. {}　{}\n", i + 1, rows[i]["nickname"].text(), rows[i]["score"].text());
    return text;
}

Json LocalService::channelCall(std::string_view className, std::string_view method, Given given) {
    logDetail("channel call {}.{}", className, method);
    const auto succeeded = [](std::string& text) { text = "1"; };
    const auto greet = [](std::string& text) {
        Tips::show("登录成功！");
        text = "1";
    };
    if (method == "isLandScapeLogin" || method == "login") {
        reply(method == "login" ? "LoginVltSuccess" : "LoginPlrSuccess", greet);
        answer("ActivitysInterface", "LoginPlrSuccess", succeeded, A_MOMENT);
    } else if (method == "brisaLogin")
        reply("BrisaLoginStatus", succeeded);  // it logs in by itself, at the start
    else if (method == "getAward")
        showPage("reward");
    else if (method == "ShowRank")
        ServicePage::Show("排行榜", textOfRanks(LocalRanks(read("players.json")).list(ownUid(), nickname(nullptr).text())["data"]["rank"]));
    else if (method == "Submit" && given)
        LocalRanks::upload(given[0].integer());
    return {};
}

// --- Gift codes ---
// Each code works once. It is marked as used in the frame in which the game grants its gift.

Json LocalService::giftCode(Given given) {
    std::string code(trimmed(given[0].text()));
    for (char& letter : code)
        letter = char(std::toupper(std::uint8_t(letter)));
    reply(given[1], [code](std::string& text) {
        const Json codes = read("codes.json"), gift = codes[code];
        const std::string used = PlayerUtils::GetString(KEY_CODES);
        const Parts all(used, ',');
        bool fresh = bool(gift);
        for (const std::string_view old : all)
            fresh = fresh && old != code;
        text = REFUSED;
        if (fresh) {
            PlayerUtils::Save(KEY_CODES, used.empty() ? code : used + "," + code);
            text = Json::object().with("status", 1).with("data", gift).write();
        }
    });
    return {};
}

// The real service delivers orders that were paid outside the game by itself. Here the driver triggers it.
Json LocalService::deliverOrders(Given given) {
    answer("MissionOrderLogic", "MissionOrders", [orders = given[0].text()](std::string& text) { text = orders; }, A_MOMENT);
    return {};
}

// Likewise it sends new texts and pictures for the holiday boss's screens whenever it has some.
Json LocalService::dressBoss(Given given) {
    answer("DownloadImageManager", "ParseJsonData", [message = given[0].text()](std::string& text) { text = message; }, A_MOMENT);
    return {};
}

// It also names the running activity's logo for the title, once that file is in the cache.
Json LocalService::dressTitle(Given given) {
    reply("activityIconPath", [path = given[0].text()](std::string& text) { text = path; });
    return {};
}

// --- Pages ---

// The letters come one after the other: the first at once, the king's thanks when the last level of the map is won.
static constexpr const char *LETTERS[] = {"mail", "thanks"}, *KEY_LETTERS = "service_letters", *KEY_LETTERS_READ = "service_letter_read";
static int lettersCome() { return clamp(PlayerUtils::GetInt(KEY_LETTERS), 1, int(std::size(LETTERS))); }
static int lettersRead() { return clamp(PlayerUtils::GetInt(KEY_LETTERS_READ), 0, lettersCome()); }
Json LocalService::unreadMail(Given) { return lettersCome() - lettersRead(); }
void LocalService::onLevel(LevelStatueEvent& event) {
    if (event.isSuccess && event.isLast && lettersCome() < int(std::size(LETTERS))) {
        PlayerUtils::Save(KEY_LETTERS, lettersCome() + 1);
        TarnellSDK::GetNeverReadMailNum();
    }
}

// A line whose mark has no value is left out.
static void put(std::string& text, std::string_view mark, const std::string& value) {
    const std::size_t at = text.find(mark);
    if (at == text.npos)
        return;
    const std::size_t line = text.find('\n') < at ? text.rfind('\n', at) : 0;
    if (value.empty())
        text.erase(line, text.find('\n', at) - line);
    else
        text.replace(at, mark.size(), value);
}
Json LocalService::showPage(std::string_view name) {
    const bool isLetter = name == LETTERS[0];
    if (isLetter)  // the oldest that he hasn't read, or else the last
        name = LETTERS[min(lettersRead(), lettersCome() - 1)];
    const Json pages = read("pages.json");
    const Json& page = pages[name] ? pages[name] : pages["activity"];
    std::string text = page["text"].text();
    put(text, "{phone}", Settings::current().text("about_phone"));
    put(text, "{mail}", Settings::current().text("about_mail"));
    put(text, "{uid}", ownUid());
    put(text, "{folder}", std::filesystem::weakly_canonical(Files::current().path("save")).parent_path());
    put(text, "{odds}", LocalActivities(read("activities.json")).odds());
    ServicePage::Show(page["title"].text(), text, page["host"].text(), page["greeting"].text());
    if (isLetter && lettersRead() < lettersCome()) {
        PlayerUtils::Save(KEY_LETTERS_READ, lettersRead() + 1);
        TarnellSDK::GetNeverReadMailNum();
    }
    return true;
}
Json LocalService::howToPlay(Given) { return read("pages.json")["howToPlay"]["text"].text(); }
Json LocalService::webPage(Given given) { return showPage(given[0].text()); }
Json LocalService::hasMoreGames(Given) { return !Settings::current().text("more_games").empty(); }
Json LocalService::moreGames(Given) {
    const Json address = Settings::current().text("more_games");
    return browse(&address);
}
// A browser would open it; here the player reads where to look.
Json LocalService::browse(Given given) {
    ServicePage::Show("网 址", "请在浏览器中打开：\n\n" + given[0].text());
    return {};
}
Json LocalService::address(Given given) {
    browse(given);
    answer(given[1].text(), given[2].text(), [](std::string&) {});
    return {};
}
// What the service itself has kept of the player is forgotten, once he has agreed; used gift codes stay used.
Json LocalService::cancelAccount(Given given) {
    const Json page = read("pages.json")["cancelAccount"];
    ServicePage::Ask(page["title"].text(), page["text"].text(), page["button"].text(), [this, node = given[0].text(), method = given[1].text()] {
        answer(
            node, method,
            [](std::string& text) {
                PlayerUtils::Delete(KEY_UID);
                PlayerUtils::Delete(KEY_NICKNAME);
                LocalRanks::forget();
                LocalChampionship::forget();
                Tips::show("账号已注销");
                text = GOOD;
            },
            A_MOMENT);
    });
    return {};
}

// --- Adverts ---
// Each loads in a moment, plays for three seconds and is watched to its end, unless the setting "advert_trouble" says otherwise.

static constexpr float SLOW_LOAD = 90;  // seconds: longer than the game waits
static bool troubleIs(std::string_view trouble) { return Settings::current().text("advert_trouble") == trouble; }

Json LocalService::advertNode(Given given) {
    advertsGoTo = given[0].text();
    return {};
}
Json LocalService::advertConfig(Given given) {
    answer(given[0].text(), given[1].text(), [](std::string& text) { text = read("adverts.json")["reply"].write(); }, A_MOMENT);
    return {};
}
void LocalService::tellAdvert(const char* event, const Json& unit, float seconds) {
    answer(advertsGoTo, event, [unit](std::string& text) { text = Json::object().with("revert", unit["revert"]).with("code", 0).write(); }, seconds);
}
Json LocalService::loadAdverts(Given given) {
    Json units;
    Json::read(given[1].text(), units);
    for (int i = 0; i < units.size(); ++i)
        tellAdvert(troubleIs("fail") ? "onLoadFail" : "onLoadSuccess", units[i], troubleIs("slow") ? SLOW_LOAD : A_MOMENT);
    return {};
}
Json LocalService::showAdvert(Given given) {
    Json unit;
    Json::read(given[1].text(), unit);
    const Json adverts = read("adverts.json"), &films = adverts["films"];
    AdvertPage::Show(films[Random::current().range(0, films.size())]);
    tellAdvert("onStartShow", unit, 0);
    constexpr float CLOSED = AdvertPage::SECONDS + 0.1f;  // after the page has closed, as the receiver may open a screen
    tellAdvert(troubleIs("closed") ? "onPlayFail" : "onPlaySuccess", unit, CLOSED);
    tellAdvert("onClose", unit, CLOSED);
    return {};
}
