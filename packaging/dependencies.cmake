# Read by cpack: the packages on which the game depends. CPACK_DEBIAN_PACKAGE_SHLIBDEPS would find the libraries as well, but
# it examines every file of the package, and that takes minutes.
set(folder ${CPACK_PACKAGE_DIRECTORY}/_CPack_Packages/dependencies)
file(WRITE ${folder}/debian/control "")  # dpkg-shlibdeps insists on one
execute_process(COMMAND dpkg-shlibdeps -O ${CPACK_PROGRAM} WORKING_DIRECTORY ${folder}
    OUTPUT_VARIABLE libraries ERROR_QUIET OUTPUT_STRIP_TRAILING_WHITESPACE COMMAND_ERROR_IS_FATAL ANY)
string(REPLACE "shlibs:Depends=" "" libraries ${libraries})
# The others are loaded while the game runs.
set(CPACK_DEBIAN_PACKAGE_DEPENDS "${libraries}, libgl1, libegl1, libgles2, libgl1-mesa-dri, ca-certificates")

# Each package is newer than those before it, or an upgrade would keep the old game.
string(TIMESTAMP built "%Y%m%d.%H%M%S" UTC)
set(CPACK_DEBIAN_PACKAGE_VERSION "${CPACK_PACKAGE_VERSION}+${built}")
