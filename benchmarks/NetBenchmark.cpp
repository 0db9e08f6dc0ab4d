// Requests over the loopback: the client with its threads, ciphers and JSON, beside a bare exchange of frames
// of the same length over a plain socket.

#include "Classes/configs/APPConfig.h"
#include "engine/stage/Director.h"
#include "net/GameNet.h"
#include "net/NetConfig.h"
#include "net/Requests.h"
#include "net/Socket.h"
#include "server/LocalServer.h"

#include <benchmark/benchmark.h>
#include <chrono>
#include <filesystem>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/socket.h>
#include <thread>

namespace {

class Counter : public engine::Object {
public:
    void onReply(NetResponse* /*response*/) { ++replies; }
    std::int64_t replies = 0;
};

/// A client that has logged in to a server of its own.
class Session {
public:
    Session() {
        APPConfig::_instance.loginServers = {ServerAddr::parse(m_server.getAddress())};
        APPConfig::_instance.heartBeatGap = 30;
        NetConfig::instance().reset();
        GameNet& net = GameNet::instance();
        net.start();
        const std::string device = "00112233445566778899aabbccddeeff";
        net.reqDefAuth(device, Passwd::fromHex(device), {}, 2, {counter.get(), &Counter::onReply});
        waitFor(1);
        net.reqDefLogin({}, {counter.get(), &Counter::onReply});
        waitFor(2);
    }
    ~Session() {
        GameNet::instance().stop();
        std::filesystem::remove_all(m_folder);
    }

    /// With a pause between the frames, as in the game: without one they would keep the network's thread
    /// from the replies.
    void waitFor(std::int64_t replies) {
        while (counter->replies < replies) {
            std::this_thread::sleep_for(std::chrono::microseconds(10));
            m_server.pump();
            engine::Director::shared().frame(0);
        }
    }

    engine::Ref<Counter> counter = engine::Ref<Counter>::adopt(new Counter);

private:
    std::filesystem::path m_folder =
        std::filesystem::temp_directory_path() / ("bench" + std::to_string(getpid()));
    LocalServer m_server{{.players = m_folder, .files = {}}};
};

/// Of the request for a new player's data and its reply, as they travel.
constexpr std::size_t kRequestLength = 52;
constexpr std::size_t kReplyLength = 100;

/// The argument is how many requests are on their way at once.
void BM_NetRequests(benchmark::State& state) {
    Session session;
    for (auto _ : state) {
        const std::int64_t before = session.counter->replies;
        for (int i = 0; i < state.range(0); ++i) {
            GameNet::instance().request(Requests::kFetchUserData, {}, session.counter.get(),
                                        &Counter::onReply, false);
        }
        session.waitFor(before + state.range(0));
    }
    state.SetItemsProcessed(state.iterations() * state.range(0));
}
BENCHMARK(BM_NetRequests)->Arg(1)->Arg(16)->UseRealTime();

/// Two ends of one TCP connection.
std::pair<Socket, Socket> connectPair() {
    const Socket listener(socket(AF_INET, SOCK_STREAM, 0));
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    auto* generic = reinterpret_cast<sockaddr*>(&address);
    socklen_t length = sizeof address;
    bind(listener.get(), generic, length);
    listen(listener.get(), 1);
    getsockname(listener.get(), generic, &length);
    Socket client(socket(AF_INET, SOCK_STREAM, 0));
    connect(client.get(), generic, length);
    Socket server(accept(listener.get(), nullptr, nullptr));
    const int on = 1;
    for (const Socket* each : {&client, &server})
        setsockopt(each->get(), IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
    return {std::move(client), std::move(server)};
}

void BM_BarePingPong(benchmark::State& state) {
    const auto count = static_cast<std::size_t>(state.range(0));
    auto [client, server] = connectPair();
    std::thread echo([&, descriptor = server.get()] {
        std::string request(kRequestLength * count, 'q');
        const std::string reply(kReplyLength * count, 'r');
        while (recv(descriptor, request.data(), request.size(), MSG_WAITALL) > 0)
            send(descriptor, reply.data(), reply.size(), MSG_NOSIGNAL);
    });
    const std::string request(kRequestLength * count, 'q');
    std::string reply(kReplyLength * count, 'r');
    for (auto _ : state) {
        send(client.get(), request.data(), request.size(), MSG_NOSIGNAL);
        recv(client.get(), reply.data(), reply.size(), MSG_WAITALL);
    }
    state.SetItemsProcessed(state.iterations() * state.range(0));
    shutdown(client.get(), SHUT_RDWR);
    echo.join();
}
BENCHMARK(BM_BarePingPong)->Arg(1)->Arg(16)->UseRealTime();

}  // namespace
