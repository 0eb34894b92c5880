# shellcheck shell=bash
# Shared by ./play, ./test and ./workbench: names the Debian packages that are missing and installs only those.
# On a system without dpkg nothing is checked. In the lists, "a|b" is satisfied by either and installs the first.

DRAWING_PACKAGES=(libfontconfig1)
FONT_PACKAGES=(fonts-sil-andika fonts-noto-core)
WINDOW_PACKAGES=(libx11-6 libxext6 libxcursor1 libxi6 libxfixes3 libxrandr2)
MEDIA_PACKAGES=(ffmpeg 'chromium|google-chrome-stable|microsoft-edge-stable')
COMFORT_PACKAGES=(libgl1 libgl1-mesa-dri 'libpulse0|libasound2t64|libasound2')
WINDOW_TEST_PACKAGES=(xvfb openbox xdotool xclip x11-apps libgl1 libgl1-mesa-dri)

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

require_dotnet() {
  command -v dotnet >/dev/null && return
  echo "The .NET 10 SDK is needed: https://dotnet.microsoft.com/download" >&2
  exit 1
}

# Ends the script when a package is missing and cannot be installed.
require_packages() {
  install_missing "$@" && return
  echo "Could not install them. As root, run: apt-get install $(missing_packages "$@")" >&2
  exit 1
}

# Goes on without the packages that cannot be installed.
suggest_packages() {
  install_missing "$@" || echo "Could not install them; going on without." >&2
}

# build_quietly PROJECT CONFIGURATION: says nothing unless the build fails.
build_quietly() {
  local output
  output=$(dotnet build "$1" --configuration "$2" --verbosity quiet 2>&1) && return
  echo "$output" >&2
  exit 1
}

missing_packages() {
  command -v dpkg-query >/dev/null || return 0
  local choices missing=()
  for choices in "$@"; do
    # shellcheck disable=SC2086
    [[ $(dpkg-query --show --showformat '${db:Status-Abbrev}' ${choices//|/ } 2>/dev/null) == *[ih]i* ]] ||
      missing+=("${choices%%|*}")
  done
  echo "${missing[*]-}"
}

install_missing() {
  local missing as_root=()
  read -ra missing <<<"$(missing_packages "$@")"
  ((${#missing[@]})) || return 0
  echo "Missing system packages: ${missing[*]}. Installing them." >&2
  if ((EUID != 0)); then
    command -v sudo >/dev/null || return 1
    as_root=(sudo)
  fi
  "${as_root[@]}" sh -c 'apt-get update -qq; DEBIAN_FRONTEND=noninteractive apt-get install -qq -y --no-install-recommends "$@"' \
    apt "${missing[@]}" >/dev/null
}
