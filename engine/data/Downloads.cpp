#include "engine/data/Downloads.h"
#include "engine/base/Allocations.h"
#include "engine/base/Logging.h"
#include "engine/base/Settings.h"
#include "engine/data/Files.h"
#include <atomic>
#include <cstdio>
#include <curl/curl.h>
#include <filesystem>
#include <ifaddrs.h>
#include <mutex>
#include <net/if.h>
#include <thread>

static constexpr long CONNECT_SECONDS = 10, MOST_REDIRECTIONS = 5;
static const std::string NOTHING, NO_DOWNLOAD = "nothing was asked for";

// Until the download is done, the upper half belongs to the thread, except for the two atomics, and the lower half to the
// game.
struct Download::State {
    DownloadRequest request;
    std::string place, side;  // on disk: the final path, and that of the unfinished file
    std::FILE* file = nullptr;
    std::string received, fault;
    char message[CURL_ERROR_SIZE] = "";
    std::atomic<float> progress = 0;
    std::atomic<bool> cancelled = false;

    int holders = 0;
    bool done = false;
    std::string bytes, error;
};

struct Downloads::Inner {
    CURLM* multi = nullptr;
    std::thread thread;  // begins with the first request
    std::mutex mutex;    // guards what follows
    std::vector<Download::State*> wanted, finished;
    bool ending = false;

    std::vector<Download::State*> waiting;    // used by the thread only
    std::vector<CURL*> running;               // the same
    int ofMany = 0;                           // of them
    std::vector<Download::State*> delivered;  // used by the game only
    int number = 0, underWay = 0;

    void run();
    void startWaiting();
    void start(Download::State& download);
    void finish(CURL* curl, CURLcode result);
    void hand(Download::State& download);
};

// --- The handle ---

static void hold(Download::State* state) {
    if (state)
        ++state->holders;
}
static void drop(Download::State* state) {
    if (state && --state->holders == 0)
        delete state;
}
Download::Download(const Download& other) : state(other.state) { hold(state); }
Download& Download::operator=(const Download& other) {
    hold(other.state);
    drop(state);
    state = other.state;
    return *this;
}
Download::~Download() { drop(state); }
bool Download::done() const { return !state || state->done; }
float Download::progress() const { return done() ? 1 : state->progress.load(); }
const std::string& Download::error() const { return state ? state->error : NO_DOWNLOAD; }
const std::string& Download::bytes() const { return state ? state->bytes : NOTHING; }
void Download::cancel() {
    if (done())
        return;
    state->cancelled = state->done = true;
    state->error = "cancelled";
}

// --- The game's side ---

Downloads::Downloads() : inner(new Inner) {}
Downloads::~Downloads() {
    if (inner->thread.joinable()) {
        {
            std::lock_guard lock(inner->mutex);
            inner->ending = true;
        }
        curl_multi_wakeup(inner->multi);
        inner->thread.join();
        curl_multi_cleanup(inner->multi);
    }
    deliver();
    delete inner;
}

Download Downloads::get(DownloadRequest request) {
    Download download;
    Download::State& state = *(download.state = new Download::State);
    state.holders = 2;  // the caller's and, until it is delivered, ours
    if (!request.file.empty()) {
        state.place = Files::current().path(request.file, true);
        state.side = textOf("{}.{}.part", state.place, ++inner->number);
        if (state.place.empty())
            state.fault = "its file can't be written";
    }
    if (Settings::present() && Settings::current().text("network") == "off")
        state.fault = "no network";
    state.request = std::move(request);
    ++inner->underWay;
    if (!inner->thread.joinable()) {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        inner->multi = curl_multi_init();
        inner->thread = std::thread([this] { inner->run(); });
    }
    std::lock_guard lock(inner->mutex);
    (state.fault.empty() ? inner->wanted : inner->finished).push_back(&state);
    curl_multi_wakeup(inner->multi);
    return download;
}

static std::string withoutSecrets(const std::string& address) {
    const std::size_t host = address.find("//"), user = address.find('@');
    const std::string shown = address.substr(0, address.find_first_of("?#"));
    return host != address.npos && user < shown.size() ? shown.substr(0, host + 2) + shown.substr(user + 1) : shown;
}
bool Downloads::busy() const { return inner->underWay > 0; }
void Downloads::deliver() {
    inner->delivered.clear();
    {
        std::lock_guard lock(inner->mutex);
        inner->delivered.swap(inner->finished);
    }
    inner->underWay -= int(inner->delivered.size());
    for (Download::State* state : inner->delivered) {
        Allocations::noteUnsteady();
        std::error_code error;
        if (!state->done) {
            if (state->fault.empty() && !state->place.empty())
                std::filesystem::rename(state->side, state->place, error);
            state->error = error ? error.message() : std::move(state->fault);
            state->bytes = std::move(state->received);
            state->done = true;
        }
        if (!state->error.empty()) {
            logDetail("{}: {}", withoutSecrets(state->request.address), state->error);
            state->bytes.clear();
            if (!state->side.empty())
                std::filesystem::remove(state->side, error);
        }
        drop(state);
    }
}

bool Downloads::online() {
    if (Settings::present() && Settings::current().text("network") != "auto")
        return Settings::current().text("network") == "on";
    ifaddrs* list = nullptr;
    bool found = false;
    if (getifaddrs(&list) == 0)
        for (const ifaddrs* at = list; at; at = at->ifa_next)
            found = found
                    || (at->ifa_addr && (at->ifa_addr->sa_family == AF_INET || at->ifa_addr->sa_family == AF_INET6) && (at->ifa_flags & IFF_UP)
                        && (at->ifa_flags & IFF_RUNNING) && !(at->ifa_flags & IFF_LOOPBACK));
    freeifaddrs(list);
    return found;
}

// --- The thread's side ---

static std::size_t take(char* bytes, std::size_t, std::size_t count, void* into) {
    Download::State& download = *static_cast<Download::State*>(into);
    download.request.budget.bytes -= (long long)count;
    if (download.request.budget.bytes < 0)
        download.fault = "it is too large";
    else if (!download.file)
        download.received.append(bytes, count);
    else if (std::fwrite(bytes, 1, count, download.file) != count)
        download.fault = "its file can't be written";
    return download.fault.empty() ? count : 0;
}
static int noteProgress(void* of, curl_off_t total, curl_off_t now, curl_off_t, curl_off_t) {
    Download::State& download = *static_cast<Download::State*>(of);
    if (total > 0)
        download.progress = std::min(float(now) / float(total), 1.0f);
    return download.cancelled;
}

static std::string formOf(CURL* curl, const std::vector<FormField>& form) {
    std::string text;
    for (const FormField& field : form) {
        char* name = curl_easy_escape(curl, field.name.data(), int(field.name.size()));
        char* value = curl_easy_escape(curl, field.value.data(), int(field.value.size()));
        text += textOf("{}{}={}", text.empty() ? "" : "&", name, value);
        curl_free(name);
        curl_free(value);
    }
    return text;
}

// A long list of files leaves room for what else is wanted.
void Downloads::Inner::startWaiting() {
    for (std::size_t i = 0; i < waiting.size() && int(running.size()) < Budget::DOWNLOADS;) {
        Download::State& download = *waiting[i];
        if (download.request.oneOfMany && ofMany == Budget::DOWNLOADS_OF_MANY && !download.cancelled) {
            ++i;
            continue;
        }
        waiting.erase(waiting.begin() + std::ptrdiff_t(i));
        if (download.cancelled)
            hand(download);
        else
            start(download);
    }
}
void Downloads::Inner::start(Download::State& download) {
    if (!download.side.empty()) {
        std::error_code error;
        std::filesystem::create_directories(std::filesystem::path(download.side).parent_path(), error);
        download.file = std::fopen(download.side.c_str(), "wb");
        if (!download.file) {
            download.fault = "its file can't be written";
            return hand(download);
        }
    }
    CURL* curl = curl_easy_init();
    auto set = [&](CURLoption option, auto value) { curl_easy_setopt(curl, option, value); };
    set(CURLOPT_URL, download.request.address.c_str());
    set(CURLOPT_PROTOCOLS_STR, "http,https");
    set(CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    set(CURLOPT_FOLLOWLOCATION, 1L);
    set(CURLOPT_MAXREDIRS, MOST_REDIRECTIONS);
    set(CURLOPT_FAILONERROR, 1L);
    set(CURLOPT_ACCEPT_ENCODING, "");
    set(CURLOPT_NOSIGNAL, 1L);
    set(CURLOPT_QUICK_EXIT, 1L);  // leaving the game doesn't wait for a name server
    set(CURLOPT_CONNECTTIMEOUT, CONNECT_SECONDS);
    set(CURLOPT_LOW_SPEED_LIMIT, 1L);
    set(CURLOPT_LOW_SPEED_TIME, std::max(1L, long(download.request.budget.silence)));
    set(CURLOPT_TIMEOUT, std::max(1L, long(download.request.budget.seconds)));
    set(CURLOPT_MAXFILESIZE_LARGE, curl_off_t(download.request.budget.bytes));
    set(CURLOPT_ERRORBUFFER, download.message);
    set(CURLOPT_WRITEFUNCTION, take);
    set(CURLOPT_WRITEDATA, &download);
    set(CURLOPT_NOPROGRESS, 0L);
    set(CURLOPT_XFERINFOFUNCTION, noteProgress);
    set(CURLOPT_XFERINFODATA, &download);
    set(CURLOPT_PRIVATE, &download);
    if (!download.request.form.empty())
        set(CURLOPT_COPYPOSTFIELDS, formOf(curl, download.request.form).c_str());
    curl_multi_add_handle(multi, curl);
    running.push_back(curl);
    ofMany += download.request.oneOfMany;
}

void Downloads::Inner::finish(CURL* curl, CURLcode result) {
    Download::State* download = nullptr;
    curl_easy_getinfo(curl, CURLINFO_PRIVATE, &download);
    if (result != CURLE_OK && download->fault.empty())
        download->fault = download->message[0] ? download->message : curl_easy_strerror(result);
    std::erase(running, curl);
    ofMany -= download->request.oneOfMany;
    curl_multi_remove_handle(multi, curl);
    curl_easy_cleanup(curl);
    hand(*download);
}
void Downloads::Inner::hand(Download::State& download) {
    if (download.file && std::fclose(download.file) != 0 && download.fault.empty())
        download.fault = "its file can't be written";
    std::lock_guard lock(mutex);
    finished.push_back(&download);
}

void Downloads::Inner::run() {
    for (bool goOn = true; goOn;) {
        {
            std::lock_guard lock(mutex);
            waiting.insert(waiting.end(), wanted.begin(), wanted.end());
            wanted.clear();
            goOn = !ending;
        }
        startWaiting();
        int count = 0;
        curl_multi_perform(multi, &count);
        while (const CURLMsg* message = curl_multi_info_read(multi, &count))
            if (message->msg == CURLMSG_DONE)
                finish(message->easy_handle, message->data.result);
        startWaiting();
        if (goOn)
            curl_multi_poll(multi, nullptr, 0, 1000, nullptr);
    }
    while (!running.empty())
        finish(running.back(), CURLE_ABORTED_BY_CALLBACK);
    for (Download::State* download : waiting) {
        download->fault = "the game ends";
        hand(*download);
    }
}
