# The fuzzers' compiler, as tools/setup installs it: Debian 12's own clang does not understand <ranges>.
find_program(CMAKE_CXX_COMPILER NAMES clang++-16 clang++ REQUIRED)
