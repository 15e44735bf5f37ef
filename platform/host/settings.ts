import type { WelcomeIntro } from 'renderer/bridge'
import { Refusal } from './Refusal'
import type { PageSource } from './server/pages/PageSource'

export interface HostSettings {
  /** 0 takes the one that the data folder has had before, or a free one. */
  readonly port: number
  /** The one folder that holds everything the person makes. */
  readonly dataFolder: string
  /** Factor on every wait of the scripted agent and of sign-ins; 0 waits for nothing. */
  readonly speed: number
  /** What a new data folder begins with. */
  readonly profile: Profile
  /** Where hosts of the same build keep the sample content that one of them made. Without it each makes its own. */
  readonly sampleFolder?: string
  /** Files whose paths may be named in requests, beside those that the person hands over. */
  readonly filesFolder?: string
  /** Asked anew for each snapshot. */
  readonly welcomeIntro?: () => WelcomeIntro | undefined
  /** The window's page with its files. */
  readonly pages: PageSource
}

export type Profile = 'ready' | 'new'

type Environment = Readonly<Record<string, string | undefined>>

/** Reads the `BRISEL_HOST_…` variables; an unusable value refuses the start. */
export function settingsFrom(environment: Environment, defaultDataFolder: string): Omit<HostSettings, 'pages'> {
  const number = (name: string, otherwise: number, most: number) => {
    const text = environment[name]
    if (!text) return otherwise
    const value = Number(text)
    if (value >= 0 && value <= most) return value
    throw new Refusal(`${name} must be a number from 0 to ${most}, not "${text}".`)
  }
  const profile = environment.BRISEL_HOST_PROFILE || 'ready'
  if (profile !== 'ready' && profile !== 'new')
    throw new Refusal(`BRISEL_HOST_PROFILE must be "ready" or "new", not "${profile}".`)
  return {
    port: Math.floor(number('BRISEL_HOST_PORT', 0, 65_535)),
    dataFolder: environment.BRISEL_HOST_DATA || defaultDataFolder,
    speed: number('BRISEL_HOST_SPEED', 1, 1000),
    profile,
    filesFolder: environment.BRISEL_HOST_FILES || undefined,
    welcomeIntro: () => welcomeIntroOf(environment.BRISEL_WELCOME_INTRO),
  }
}

const welcomeIntroOf = (value: string | undefined) =>
  value === 'auto' || value === 'on' || value === 'off' ? value : undefined
