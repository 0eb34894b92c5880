# shellcheck shell=bash
# Shared by ./play, ./test and ./workbench: what the system must have, and builds that are skipped when nothing changed.
# Packages are Debian's; on a system without dpkg none are checked. "a|b" is satisfied by either, and installs the first
# that the system offers.

DRAWING_PACKAGES=(libfontconfig1 'fonts-sil-andika|fonts-dejavu-core|fonts-noto-core|fonts-liberation|fonts-freefont-ttf')
WINDOW_PACKAGES=(libx11-6 libxext6 libxcursor1 libxi6 libxfixes3 libxrandr2)
MEDIA_PACKAGES=(ffmpeg 'chromium|chromium-browser|google-chrome-stable|microsoft-edge-stable')
TEST_PACKAGES=(fonts-sil-andika fonts-noto-core xvfb openbox xdotool xclip x11-apps procps libgl1 libgl1-mesa-dri)

# What the game can do without, and what for.
OPTIONAL_PACKAGES=(
  'libpulse0|libasound2t64|libasound2: sound'
  'libdecor-0-plugin-1-cairo|libdecor-0-plugin-1-gtk: the frame around the window on Wayland'
  'libgl1: use of the graphics card'
  'libgl1-mesa-dri: use of the graphics card'
  'ffmpeg: the films'
  'chromium|chromium-browser|google-chrome-stable|microsoft-edge-stable: tracing letters'
  'fonts-sil-andika: letters as children learn to write them'
  'fonts-noto-core: names in other alphabets'
)

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

require_dotnet() {
  (cd "$root" && dotnet --version) >/dev/null 2>&1 && return
  echo "The .NET 10 SDK is needed: https://dotnet.microsoft.com/download" >&2
  exit 1
}

# Ends the script when a package is missing and cannot be installed.
require_packages() {
  local missing
  read -ra missing <<<"$(missing_packages "$@")"
  ((${#missing[@]})) || return 0
  install_packages "${missing[@]}" && return
  echo "Could not install them. As root, run: apt-get satisfy ${missing[*]@Q}" >&2
  exit 1
}

# Says what is missing and what for. Someone at a terminal is asked, once, whether to install it.
offer_packages() {
  local asked=$root/artifacts/asked-for entry package missing=() answer=
  for entry in "$@"; do
    package=$(missing_packages "${entry%%:*}")
    if [[ -n $package ]] && ! grep -qsx "${package%%|*}" "$asked"; then
      ((${#missing[@]})) || echo "The game also runs without these system packages, but is better with them:" >&2
      printf '  %-25s %s\n' "${package%%|*}" "${entry#*: }" >&2
      missing+=("$package")
    fi
  done
  ((${#missing[@]})) || return 0
  if [[ -t 0 && -t 2 ]]; then
    read -rp "Install them now? [y/N] " answer || echo >&2
    mkdir -p "${asked%/*}"
    printf '%s\n' "${missing[@]%%|*}" >>"$asked"
  fi
  [[ $answer == [yY]* ]] && install_packages "${missing[@]}" && return
  echo "Going on without. To add them later, run as root: apt-get satisfy ${missing[*]@Q}" >&2
}

output_of() { echo "$root/artifacts/bin/${1##*/}/${2,,}"; }

# needs_build PROJECT CONFIGURATION: even a build with nothing to do takes seconds, so it is skipped while no source is
# newer than the last one.
needs_build() {
  local stamp
  stamp=$(output_of "$@")/.built
  [[ ! -e $stamp || -n $(find "$root"/{src,"${1%/*}",global.json,Directory.*} -newer "$stamp" -print -quit) ]]
}

# build PROJECT CONFIGURATION: says nothing unless it fails.
build() {
  local output report
  output=$(output_of "$@")
  mkdir -p "$output"
  touch "$output/.building"
  if ! report=$(cd "$root" && dotnet build "$1" --configuration "$2" --verbosity quiet 2>&1); then
    echo "$report" >&2
    exit 1
  fi
  mv "$output/.building" "$output/.built"
}

missing_packages() {
  command -v dpkg-query >/dev/null || return 0
  local choices missing=()
  for choices in "$@"; do
    # shellcheck disable=SC2086
    [[ $(dpkg-query --show --showformat '${db:Status-Abbrev}' ${choices//|/ } 2>/dev/null) == *[ih]i* ]] ||
      missing+=("$choices")
  done
  echo "${missing[*]-}"
}

install_packages() {
  local as_root=()
  echo "Installing system packages: ${*%%|*}" >&2
  if ((EUID != 0)); then
    command -v sudo >/dev/null || return 1
    as_root=(sudo)
  fi
  "${as_root[@]}" sh -c 'apt-get update -qq; DEBIAN_FRONTEND=noninteractive apt-get satisfy -qq -y --no-install-recommends "$@"' \
    apt "$@" >/dev/null
}
