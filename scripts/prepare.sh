# Shared by ./play, ./check, ./publish and scripts/style, which set $root: finds what this machine lacks and gets it.

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

fail() {
  echo "$*" >&2
  exit 1
}

has_program() { command -v "$1" >/dev/null; }

has_library() { PATH=$PATH:/sbin:/usr/sbin ldconfig -p 2>/dev/null | grep -F "$1" >/dev/null; }

# Installs Debian packages where that is possible; elsewhere it names them.
install_packages() {
  local admin=()
  [ "$(id -u)" = 0 ] || admin=(sudo)
  has_program apt-get || fail "Please install these (as Debian calls them), then try again: $*"
  [ "$(id -u)" = 0 ] || has_program sudo || fail "Please have an administrator run this, then try again: apt-get install $*"

  echo "Installing what is missing, which may take some minutes: $*" >&2
  quietly ${admin[@]+"${admin[@]}"} sh -c 'apt-get update -qq
    DEBIAN_FRONTEND=noninteractive apt-get install -qq -y --no-install-recommends "$@"' sh "$@" ||
    fail "That did not work. Please have an administrator run this, then try again: apt-get install $*"
}

# `prepare tests` also gets the virtual window and the mouse that the tests drive the real program with.
prepare() {
  local missing=()
  [ -d "$root/node_modules/@expo-google-fonts/jua" ] || has_program npm || missing+=(npm ca-certificates)

  if [ "$(uname)" = Linux ]; then
    has_library libfontconfig.so.1 || missing+=(libfontconfig1)
    has_library libGL.so.1 || missing+=(libgl1 libgl1-mesa-dri)
    has_library libEGL.so.1 || missing+=(libegl1)
    has_library libXext.so.6 || missing+=(libxext6)
    has_library libicuuc.so || export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
    if [ "${1:-}" = tests ]; then
      has_program Xvfb || missing+=(xvfb)
      # A system message box needs one of the display's own fonts, which every desktop has and a bare virtual display has not.
      [ -d /usr/share/fonts/X11/misc ] || missing+=(xfonts-base)
      has_program xdotool || missing+=(xdotool)
    fi
  fi

  has_program dotnet && dotnet --list-sdks | grep -E '^[1-9][0-9]\.' >/dev/null || fail "Please install the .NET 10 SDK, then try again."
  [ ${#missing[@]} = 0 ] || install_packages "${missing[@]}"
}

# Runs a command and shows what it said only if it fails, each line once.
quietly() {
  local said
  said=$("$@" 2>&1) || {
    awk '!seen[$0]++' <<<"$said" >&2
    return 1
  }
}

announce_first_build() {
  [ -d "$root/artifacts/assets" ] || echo "The first build fetches packages and draws every picture; later ones take seconds." >&2
}

# Builds a project or the solution, and with it the assets.
build() {
  announce_first_build
  quietly dotnet build "$@" --verbosity quiet
}
