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

    /// Takes the lines instead of standard error; null gives them back. Called under the log's lock.
    static void setSink(std::function<void(const std::string& line)> sink);
};

}  // namespace engine
