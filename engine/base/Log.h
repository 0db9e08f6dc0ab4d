#pragma once

#include <functional>
#include <string>

namespace engine {

/// The application's log, for any thread. Lines go to standard error unless a sink is set.
class Log {
public:
    /// Writes one line of any length, in printf's form.
    [[gnu::format(printf, 1, 2)]] static void line(const char* format, ...);

    /// Notes a bug of our own, with its place in the source, and goes on.
    static void assertion(const char* text, const char* source, const char* function, int line);

    using Sink = std::function<void(const std::string& line)>;
    /// Takes the lines instead of standard error; null gives them back. Called under the log's lock. Returns
    /// the sink before it.
    static Sink setSink(Sink sink);
};

}  // namespace engine
