#pragma once

class TaskConfig;

/// What the one button of a task does.
enum class TaskAction { None, Claim, Fight, CompleteAccount, EnterMap, Guide };

[[nodiscard]] TaskAction actionOf(const TaskConfig& task, bool isDone, bool isInCamp);

/// Whether the task is a fight in which the player tries out a class. Its armies are in the tables; those of
/// other fights come from the server.
[[nodiscard]] bool isDrill(const TaskConfig& task);
/// Leads into that fight. False when the tables lack its armies.
[[nodiscard]] bool startDrill(const TaskConfig& task);
