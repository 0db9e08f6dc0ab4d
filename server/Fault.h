#pragma once

#include <optional>
#include <string_view>

/// Something that goes wrong with replies on purpose, to see how the client takes it.
struct Fault {
    enum class Kind {
        /// The reply leaves `amount` milliseconds of `engine::Clock` late. With `every` above 1, others
        /// overtake it.
        Delay,
        /// The reply is never sent.
        Drop,
        /// The connection ends after `amount` bytes of the reply.
        Cut,
        /// The byte number `amount` of the reply is wrong: below 20 it is one of the header.
        Damage,
        /// `amount` pushes follow the reply at once.
        Flood,
        /// The command is not carried out, but refused with the error `amount`.
        Error,
    };
    Kind kind;
    int amount = 0;
    /// Hits each n-th reply.
    int every = 1;
    /// Hits replies to this command only; 0 means all.
    int command = 0;

    /// "delay:200", "drop:0:10", "error:-120:1:303": the kind in lower case, then the numbers in the order
    /// above. None when it is no fault.
    [[nodiscard]] static std::optional<Fault> parse(std::string_view text);
};
