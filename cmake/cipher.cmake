# The key of the package's pictures and skeletons. The tool that packs them reads the same file.
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/package/cipher.json)
file(READ ${CMAKE_SOURCE_DIR}/package/cipher.json cipher)
string(JSON cipher_key GET "${cipher}" key)
string(JSON cipher_mask GET "${cipher}" mask)
set_source_files_properties(Classes/utils/MyTeaDecoder.cpp PROPERTIES
    COMPILE_DEFINITIONS "PACKAGE_KEY=\"${cipher_key}\";PACKAGE_MASK=0x${cipher_mask}")
