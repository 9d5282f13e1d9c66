#include "game/sdk/compliance/NetPing.h"
#include "engine/base/Logging.h"
#include "engine/base/Settings.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include <arpa/inet.h>
#include <cerrno>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

void NetPing::StartPing(CallBack_Void_S callback) {
    mCallback = std::move(callback);
    IsStart = true;
}

void NetPing::frameStep(float dt) {
    if (!IsStart || IsFinish)
        return;
    const bool first = DNSTime > 0;
    float& budget = first ? DNSTime : NimIPTime;
    const Result result = step(Settings::current().text(first ? "ping_name_server" : "ping_publisher"), budget, dt);
    if (result == Waiting)
        return;
    release();
    budget = -1;
    IsFinish = !first || result != Answered;
    if (IsFinish)
        mCallback(result == Answered ? "" : textOf("{}-{}", first ? 70001 : 70002, int(result)));
}

NetPing::Result NetPing::step(const std::string& address, float& budget, float dt) {
    if (connection < 0 && !connectTo(address))
        return Failed;
    budget -= dt;
    pollfd state{connection, POLLOUT, 0};
    const bool done = poll(&state, 1, 0) > 0;
    logDetail("ping {}: {} s left, done: {}", address, budget, done);
    if (!done)
        return budget > 0 ? Waiting : TimedOut;
    return state.revents & (POLLERR | POLLHUP) ? Failed : Answered;
}

// The address is numeric, "192.0.2.1:53": looking a name up would block the frame.
bool NetPing::connectTo(const std::string& address) {
    const std::size_t colon = address.find(':');
    sockaddr_in peer{};
    peer.sin_family = AF_INET;
    if (colon == address.npos || inet_pton(AF_INET, address.substr(0, colon).c_str(), &peer.sin_addr) != 1)
        return false;
    peer.sin_port = htons(std::uint16_t(intOf(address.substr(colon + 1))));
    connection = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    return connection >= 0 && (connect(connection, reinterpret_cast<const sockaddr*>(&peer), sizeof peer) == 0 || errno == EINPROGRESS);
}

void NetPing::release() {
    if (connection >= 0)
        close(std::exchange(connection, -1));
}

void NetPing::describe(Description<NetPing>& d) { FIELDS(d, DNSTime, NimIPTime); }
