# Makes the sample asset package from package/ into build/<preset>/package.
add_custom_target(package)
