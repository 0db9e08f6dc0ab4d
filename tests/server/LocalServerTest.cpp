/*
 * Floods a client that does not read and checks that the server stops taking its requests, then
 * serves the remainder once the client reads again. Client and server share one thread, so nothing
 * moves except through pump().
 */
#include "driver/TemporaryFolder.h"
#include "net/ConnInfo.h"
#include "server/LocalServer.h"

#include <gtest/gtest.h>
#include <sys/socket.h>

namespace {

TEST(LocalServer, StopsServingAClientThatDoesNotReadUntilItDoes) {
    constexpr int kUnknown = 150;
    constexpr int kRequests = 100;
    constexpr int kPushes = 20'000;  // 400 kB with every reply
    const TemporaryFolder folder;
    LocalServer server({.players = folder.path(), .files = {}});
    server.setFaults({{Fault::Kind::Flood, kPushes}});
    // The command has no handler, so its count of unhandled requests tells how many were served.
    const auto served = [&] {
        return server.getUnhandled().empty() ? 0 : server.getUnhandled().at(kUnknown);
    };

    ConnInfo client(ServerAddr::parse(server.getAddress()));
    const int descriptor = client.getPoll().fd;
    server.pump(1000);
    std::string requests;
    for (int i = 0; i < kRequests; ++i)
        requests += NetFrame{.command = kUnknown, .body = "{}"}.toBytes();
    ASSERT_EQ(send(descriptor, requests.data(), requests.size(), 0), std::ssize(requests));
    // Serving half of the requests would mean 50 * 400 kB = 20 MB of unread replies.
    for (int i = 0; i < 2 * kRequests; ++i)
        server.pump();
    EXPECT_GT(served(), 0);
    EXPECT_LT(served(), kRequests / 2) << "the system's buffers take a few megabytes";

    server.setFaults({});
    std::vector<char> buffer(1 << 20);
    for (int i = 0; i < 10'000 && served() < kRequests; ++i) {
        recv(descriptor, buffer.data(), buffer.size(), 0);
        server.pump(1);
    }
    EXPECT_EQ(served(), kRequests);
}

}  // namespace
