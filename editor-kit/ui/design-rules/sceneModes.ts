import type { SceneMode } from 'editor-kit/module'

/** Once a scene was either a picture or a video. Hosts that still rely on that say so with this flag. */
export const usesLegacySceneModeChecks = (flags?: { readonly useLegacySceneModeChecks?: unknown }): boolean =>
  flags?.useLegacySceneModeChecks === true

type Mode = SceneMode | null | undefined

export const isVideoCapableMode = (mode: Mode, legacyChecks = false): boolean => !legacyChecks || mode !== 'Design'
export const isDesignCapableMode = (mode: Mode, legacyChecks = false): boolean => !legacyChecks || mode !== 'Video'
export const isModeUnrestricted = (mode: Mode, legacyChecks = false): boolean => !legacyChecks || !mode
export const isLegacyVideoMode = (mode: Mode, legacyChecks = false): boolean => legacyChecks && mode === 'Video'
export const isLegacyDesignMode = (mode: Mode, legacyChecks = false): boolean => legacyChecks && mode === 'Design'
