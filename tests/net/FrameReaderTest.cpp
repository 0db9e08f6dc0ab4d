/*
 * Feeds a FrameReader with bytes as a socket would deliver them and looks at the frames that come
 * out. The bytes are written into room(), and received() is then told their number; it appends
 * every complete frame and keeps the rest for the next call. A false result means that the stream
 * makes no sense any more.
 */
#include "net/FrameReader.h"
#include "net/Requests.h"

#include <algorithm>
#include <gtest/gtest.h>

namespace {

/// False when the reader has given up.
bool feed(FrameReader& reader, std::string_view bytes, std::vector<NetFrame>& frames) {
    // The room is asked for anew each time, since it changes with what has been received. The
    // bytes must fit into it, for the copy does not check.
    std::copy(bytes.begin(), bytes.end(), reader.room().begin());
    return reader.received(bytes.size(), frames);
}

TEST(FrameReader, FindsFramesHoweverTheyAreCut) {
    const NetFrame first{.command = Requests::kFetchUserData,
                         .sequence = 7,
                         .subject = 0xFFFFFF9C,
                         .raw = 1,
                         .channel = 5,
                         .body = "abc"};
    const NetFrame second{.command = Pushes::kTips, .body = ""};
    const std::string stream = first.toBytes() + second.toBytes();
    // Every place is tried, including both ends, where one of the two parts is empty.
    for (std::size_t cut = 0; cut <= stream.size(); ++cut) {
        FrameReader reader;
        std::vector<NetFrame> frames;
        ASSERT_TRUE(feed(reader, stream.substr(0, cut), frames));
        ASSERT_TRUE(feed(reader, stream.substr(cut), frames));
        ASSERT_EQ(frames.size(), 2U);
        EXPECT_EQ(frames[0].body, "abc");
        // The subject travels without a sign: 0xFFFFFF9C is 100 less than 2 to the power of 32, so
        // it reads as -100.
        EXPECT_EQ(static_cast<int>(frames[0].subject), -100);
        EXPECT_EQ(frames[0].toBytes() + frames[1].toBytes(), stream);
    }
}

TEST(FrameReader, GivesUpWhenNoFrameStarts) {
    const std::string good = NetFrame{.command = Requests::kFetchUserData, .sequence = 7}.toBytes();
    std::string wrongCheck = good;
    // One changed bit in the check word at the front is enough.
    wrongCheck[0] ^= 1;
    for (const std::string& bad : {wrongCheck, NetFrame{.command = 0, .sequence = 7}.toBytes()}) {
        FrameReader reader;
        std::vector<NetFrame> frames;
        // The good frame before the bad one is still delivered, the one after it is not, because
        // the reader no longer knows where a frame begins.
        EXPECT_FALSE(feed(reader, good + bad + good, frames));
        EXPECT_EQ(frames.size(), 1U);
    }
}

TEST(FrameReader, HasNoRoomForAFrameThatIsTooLong) {
    // A body of 65516 bytes is the longest that fits; one more and the frame can never be
    // complete.
    const std::string fits =
        NetFrame{.command = Requests::kFetchUserData, .body = std::string(65516, 'x')}.toBytes();
    const std::string tooLong =
        NetFrame{.command = Requests::kFetchUserData, .body = std::string(65517, 'x')}.toBytes();
    FrameReader reader;
    std::vector<NetFrame> frames;
    EXPECT_TRUE(feed(reader, fits, frames));
    EXPECT_EQ(frames.size(), 1U);
    // Only as much as the reader can hold is fed, as the whole frame would run over the room.
    EXPECT_TRUE(feed(reader, tooLong.substr(0, FrameReader::kCapacity), frames));
    EXPECT_EQ(frames.size(), 1U);
    // The reader does not report this as a failure. The sign is that there is no room left, so
    // whoever reads from the socket has to look at room().
    EXPECT_TRUE(reader.room().empty());
}

}  // namespace
