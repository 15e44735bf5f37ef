const levelScale = ['minimal', 'low', 'medium', 'high', 'xhigh', 'max', 'ultra']

export type EffortMode = 'auto' | 'fast' | 'balanced' | 'thorough'

interface EffortModeText {
  readonly label: string
  /** For the brief, the first build and the refinements of a turn. */
  readonly levels: readonly [string, string, string]
  readonly short: string
  readonly long: string
}

export const effortModes: Readonly<Record<EffortMode, EffortModeText>> = {
  auto: {
    label: 'Auto',
    levels: ['medium', 'medium', 'medium'],
    short: 'Medium effort, first look as fast as possible',
    long: 'Medium effort throughout, no changes mid-turn.',
  },
  fast: {
    label: 'Fast',
    levels: ['medium', 'medium', 'low'],
    short: 'Quick drafts, low effort for refinements',
    long: 'Quick drafts: medium effort for the brief and first build, low for refinements.',
  },
  balanced: {
    label: 'Balanced',
    levels: ['high', 'high', 'high'],
    short: 'High effort throughout',
    long: 'High effort throughout, no changes mid-turn.',
  },
  thorough: {
    label: 'Thorough',
    levels: ['xhigh', 'xhigh', 'xhigh'],
    short: 'Maximum reasoning, slowest',
    long: 'Maximum reasoning throughout. Slowest, for demanding briefs.',
  },
}

type Levels = readonly string[] | null | undefined

/** The wanted level, else the highest supported one below it, else the lowest one. */
function nearestEffortLevel(wanted: string, supported: readonly string[]): string | undefined {
  if (supported.includes(wanted)) return wanted
  const known = levelScale.filter((level) => supported.includes(level))
  return known.findLast((level) => levelScale.indexOf(level) < levelScale.indexOf(wanted)) ?? known[0]
}

export const effortLevelsFor = (mode: EffortMode, supported: readonly string[]): (string | undefined)[] =>
  effortModes[mode].levels.map((level) => nearestEffortLevel(level, supported))

/** The modes that make a difference on this model. */
export function availableEffortModes(supported: Levels): readonly EffortMode[] {
  if (!supported?.length) return ['auto']
  const seen = new Set<string>()
  return (Object.keys(effortModes) as EffortMode[]).filter((mode) => {
    const levels = effortLevelsFor(mode, supported).join()
    return !seen.has(levels) && seen.add(levels)
  })
}

/** The offered mode that does what the stored one would. */
export function matchEffortMode(stored: string | null | undefined, supported: Levels): EffortMode {
  const offered = availableEffortModes(supported)
  if (isOffered(stored, offered)) return stored
  const [first = 'auto'] = offered
  if (!supported?.length || !isEffortMode(stored)) return first
  const wanted = effortLevelsFor(stored, supported).join()
  return offered.find((mode) => effortLevelsFor(mode, supported).join() === wanted) ?? first
}

/** The stored mode after a change of model, as far as the new one offers it. */
export function keepEffortMode(stored: string | null | undefined, supported: Levels): EffortMode {
  const offered = availableEffortModes(supported)
  return isOffered(stored, offered) ? stored : (offered[0] ?? 'auto')
}

export const effortModeLine = (mode: EffortMode, provider: string): string => {
  const line = `${effortModes[mode].label}: ${effortModes[mode].short}.`
  return keepsStartLevel(mode, provider) ? `${line} Codex keeps the turn's starting level.` : line
}

export const effortModeTitle = (mode: EffortMode, provider: string): string =>
  keepsStartLevel(mode, provider)
    ? `${effortModes[mode].long} Codex keeps the turn's starting level, so a first build runs at medium.`
    : effortModes[mode].long

/** Only the fast mode changes its effort within a turn, which Codex can't. */
const keepsStartLevel = (mode: EffortMode, provider: string) => provider === 'codex' && mode === 'fast'

const isEffortMode = (mode: string | null | undefined): mode is EffortMode => !!mode && Object.hasOwn(effortModes, mode)

const isOffered = (mode: string | null | undefined, offered: readonly string[]): mode is EffortMode =>
  !!mode && offered.includes(mode)
