# `cmake --install build/release --prefix DIR` makes a folder that plays from anywhere:
# the program finds share/threelanes from its own place in bin/.
# Named ahead, so that all users may enter these folders, whatever the umask of the one who installs or packs.
install(DIRECTORY DESTINATION share/threelanes)
install(DIRECTORY DESTINATION share/doc/threelanes)
install(DIRECTORY DESTINATION share/doc/threelanes/licences)
install(TARGETS threelanes DESTINATION bin)
install(DIRECTORY content DESTINATION share/threelanes)
install(DIRECTORY ${ART_OUTPUT}/ DESTINATION share/threelanes/art
    PATTERN "*.d" EXCLUDE PATTERN ".*" EXCLUDE PATTERN "sheets" EXCLUDE)

# The entry names the prefix, which is known only when installing.
install(CODE "configure_file(\"${CMAKE_CURRENT_LIST_DIR}/threelanes.desktop.in\"
    \"\$ENV{DESTDIR}\${CMAKE_INSTALL_PREFIX}/share/applications/threelanes.desktop\" @ONLY)")

# The licences of the fonts and the libraries, as Debian's packages state them.
foreach(package fonts-smiley-sans libsdl2-dev libopenal-dev libvorbis-dev libepoxy-dev libfreetype-dev libharfbuzz-dev
        libpng-dev libturbojpeg0-dev libzstd-dev libx11-dev libxss-dev libpugixml-dev nlohmann-json3-dev libsqlite3-dev libcurl4-openssl-dev libssl-dev libfmt-dev)
    string(REGEX REPLACE "-dev$" "" name ${package})
    file(REAL_PATH /usr/share/doc/${package}/copyright licence)
    install(FILES ${licence} DESTINATION share/doc/threelanes/licences RENAME ${name}.txt)
endforeach()

# `cpack --config build/release/CPackConfig.cmake` makes build/threelanes.deb from the same files. It fits the
# Debian release on which it was built, since it names that release's libraries.
set(CPACK_GENERATOR DEB)
set(CPACK_PACKAGE_DIRECTORY ${CMAKE_SOURCE_DIR}/build)
set(CPACK_SET_DESTDIR ON)              # so that the desktop entry names the final prefix
set(CPACK_INSTALL_PREFIX /usr)
set(CPACK_STRIP_FILES ON)
set(CPACK_DEBIAN_FILE_NAME threelanes.deb)
set(CPACK_DEBIAN_COMPRESSION_TYPE zstd)
set(CPACK_DEBIAN_PACKAGE_MAINTAINER "The developers of Three Lanes")
set(CPACK_DEBIAN_PACKAGE_SECTION games)
set(CPACK_PROGRAM ${CMAKE_BINARY_DIR}/threelanes)
set(CPACK_PROJECT_CONFIG_FILE ${CMAKE_CURRENT_LIST_DIR}/dependencies.cmake)
include(CPack)
