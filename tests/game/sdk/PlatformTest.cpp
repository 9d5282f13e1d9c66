/*
 * Checks the border between the game and its platform: which calls go out, with which arguments,
 * and how answers, failures and switched-off services are taken. AskedServices stands in for the
 * platform and collects the calls as text. The other direction is played by hand, by passing a
 * server's answer to the method that receives it. Only the network probe uses real sockets, and
 * those stay on the own machine.
 */
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/data/Json.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/sdk/CompetitionManager.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/SDKManager.h"
#include "game/sdk/TarnellSDK.h"
#include "game/sdk/UILogCollect.h"
#include "game/sdk/VexCommonAPI.h"
#include "game/sdk/channels/SDKFactory.h"
#include "game/sdk/compliance/NetPing.h"
#include "tests/game/sdk/ServiceFixture.h"
#include <arpa/inet.h>
#include <doctest/doctest.h>
#include <memory>
#include <stdexcept>
#include <sys/socket.h>
#include <unistd.h>

TEST_CASE_FIXTURE(ServiceFixture, "each channel's calls carry its own arguments") {
    struct Case {
        SDKType type;
        std::string calls;
    };
    const Case cases[] = {
        {SDKType::Pallor, "init;isLandScapeLogin false;"}, {SDKType::Osker, "init false;gamePause;"}, {SDKType::Veltis, "init;login;"},
        {SDKType::Brisa, "brisaLogin;brisaSwitchUser;"},   {SDKType::Nubbin, "nubbinLogin;"},         {SDKType::Yarrow, "getAward;"},
    };
    AskedServices platform;
    for (const Case& c : cases) {
        // Every channel gets the same four calls, and the record shows which of them it passes on.
        // Osker, for one, lets login and the change of account go by without a call.
        const std::unique_ptr<SDKInstance> channel = SDKFactory::CreateSDKInstance(c.type);
        channel->Init();
        channel->Login();
        channel->SwitchAccount();
        channel->OnGamePause();
        // Taking the record also empties it for the next channel.
        CHECK(std::exchange(platform.asked, "") == c.calls);
    }
}

// The consent page once asked the player to agree to texts that he could not open.
TEST_CASE_FIXTURE(ServiceFixture, "the privacy pages open without the services, and after the server has withdrawn them") {
    AskedServices platform;
    // The case runs once for each subcase, with a fresh fixture. Each branch calls start() itself,
    // because the setting has to be there before it while the server's answer can only come after
    // it.
    SUBCASE("service=off") {
        settings.set("service=off");
        start();
    }
    SUBCASE("kill") {
        start();
        TarnellSDK::instance->onGotPackageListData(R"({"status":1,"param":{},"kill":1})");
    }
    // Makes sure that the usual way to the platform is really closed, so the calls below must have
    // gone another way.
    REQUIRE_FALSE(TarnellSDK::GetSDKJavaClass());
    platform.asked.clear();
    UserJumpAPI::jumpUserprivacyPage();
    UserJumpAPI::jumpUserServerPage();
    VexCommonAPI::ShowSDKInfo();
    CHECK(platform.asked == "jumpUserprivacyPage;jumpUserServerPage;ShowSDKInfo;");
}

TEST_CASE_FIXTURE(ServiceFixture, "a failing setter loses only its own field of a log record") {
    // Throws before the call is written down, and only for this one setter. The expected record
    // therefore lacks setPageFrom, but the later fields and the sending itself are there.
    struct Failing : AskedServices {
        Json callStatic(std::string_view className, std::string_view method, Arguments arguments) override {
            if (method == "setPageFrom")
                throw std::runtime_error("no such method");
            return AskedServices::callStatic(className, method, arguments);
        }
    } platform;
    start();
    platform.asked.clear();
    LogSender::OnPageChangeEvent("a", "b", "");
    CHECK(platform.asked == R"(initLogT 8;setPageType 1;setPageTo "b";setPageRemark "";sendLogT 8 "OnSendLogResult";)");
}

TEST_CASE_FIXTURE(ServiceFixture, "the crash collector reports crashes until the server switches it off") {
    start();
    std::string sent;
    // Takes the place of the real sending, so a report ends up in this string.
    UILogCollect::instance->SetSender([&](const std::string& crash) { sent += crash + ";"; });
    // An error alone is no crash. The next line is only a warning, but its trace names an
    // exception that counts as one.
    UILogCollect::instance->ParseLog("slow", "", LogLevel::Error);
    UILogCollect::instance->ParseLog("boom", "at OutOfMemoryException", LogLevel::Warning);
    TarnellSDK::instance->onGotPackageListData(R"({"status":1,"param":{"logCollect":0}})");
    // This would be reported too if the server's answer hadn't switched the collector off just
    // before.
    UILogCollect::instance->ParseLog("StackOverflowException", "", LogLevel::Error);
    CHECK(sent == "boom=>at OutOfMemoryException;");
}

TEST_CASE_FIXTURE(ServiceFixture, "the network probe names the step that failed") {
    // Port 0 lets the system pick a free one. getsockname() then reads which it was, in network
    // byte order, hence the ntohs() below.
    sockaddr_in local{.sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
    socklen_t size = sizeof local;
    const int listening = socket(AF_INET, SOCK_STREAM, 0);
    REQUIRE(bind(listening, reinterpret_cast<sockaddr*>(&local), size) == 0);
    // Nobody accepts the connections. The system completes them by itself as long as the queue has
    // room, and that is enough for the probe.
    listen(listening, 8);
    getsockname(listening, reinterpret_cast<sockaddr*>(&local), &size);
    const std::string up = textOf("127.0.0.1:{}", int(ntohs(local.sin_port))), refuses = "127.0.0.1:1";
    // The first number tells which of the two addresses failed, 70001 for the name server and
    // 70002 for the publisher. The last row has a text that can't be read as an address at all.
    const std::string cases[][3] = {{up, up, ""}, {refuses, up, "70001-2"}, {up, "no address", "70002-2"}};
    for (const auto& [nameServer, publisher, expected] : cases) {
        settings.set("ping_name_server=" + nameServer);
        settings.set("ping_publisher=" + publisher);
        // Differs from all expected results, so a probe that never calls back fails the check.
        std::string result = "no answer";
        scene.stage.root().add<NetPing>()->StartPing([&](const std::string& text) { result = text; });
        wait(1);
        CHECK(result == expected);
    }
    close(listening);
}

TEST_CASE_FIXTURE(ServiceFixture, "a championship upload carries the weighted score, and its answer leaves the head alone") {
    AskedServices platform;
    start();
    CompetitionData got;
    int failures = 0;
    // Copies the data, so that it can be looked at after the call. A null pointer means that the
    // request failed.
    const auto keep = [&](const CompetitionData* data) { data ? void(got = *data) : void(++failures); };
    CompetitionManager& championship = CompetitionManager::Instance();
    // Hands over the callback first, because the answer below is delivered to it.
    championship.getCompetitionData(keep);
    championship.onGotCompetitionData(R"({"status":1,"data":{"time":9,"id":4,"images":"","title":"cup","myrank":{"score":5,"rank":2},"rank":[]}})");

    GameDataManager::setVal(G_DataType::Score_Game, 1000);
    championship.addCompetitionData(keep, 0.1f, 0.2f, 0);
    // 1000 * (1 + 0.1 + 0.2) = 1300. The quotes are escaped because the record is sent as text
    // inside another text.
    CHECK(platform.asked.find(R"(totalScore\":1300)") != std::string::npos);
    // The other title and the missing own rank may not replace what the first answer brought. Of
    // the two rivals, the one with nothing but a uid is left out.
    championship.onGotRankDataAfterUpload(
        R"({"status":1,"data":{"title":"other","myrank":false,"rank":[{"uid":1,"nickname":"a","score":7,"rank":1},{"uid":2}]}})");
    CHECK(got.title == "cup");
    CHECK(got.mRankInfo->rank == 2);
    CHECK(got.otherRankInfos.size() == 1);

    // An empty answer, a broken one, a failed status and empty data each have to reach the
    // callback as a failure, or a page would wait for ever.
    for (const char* bad : {"", "[", R"({"status":0})", R"({"status":1,"data":{}})"})
        championship.onGotCompetitionData(bad);
    CHECK(failures == 4);
}
