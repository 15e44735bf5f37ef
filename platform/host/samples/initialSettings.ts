/*
 * Holds the two sets of settings with which a data folder can begin: one of a person who is signed
 * in, set up and connected, and one of somebody who has yet to do all that. `openDataFolder` picks
 * one by profile and hands it to the store.
 */
import { samplePerson } from '../channels/account'
import type { Profile } from '../settings'
import type { StoredSettings } from '../store/records'

/**
 * The three parts left out differ by profile, so the type makes each profile state them. Spreading
 * copies only the outer object: both profiles share these very arrays and objects, so replace them
 * rather than change them in place.
 */
const common: Omit<StoredSettings, 'preferences' | 'account' | 'connections'> = {
  experiments: {},
  userServers: [],
  updateChannel: 'stable',
  packSheets: [],
  openedDesigns: [],
  setupChoices: [],
  openedFiles: {},
}

/** What the settings of a new data folder are. */
export const initialSettings: Readonly<Record<Profile, StoredSettings>> = {
  ready: {
    ...common,
    preferences: {
      theme: 'system',
      onboarded: true,
      analyticsConsent: 'denied',
      modelKey: 'claude:sonnet',
      effort: 'auto',
      useCases: ['Social posts and thumbnails', 'Print'],
      heardFrom: 'Friend or colleague',
      showOutsidePage: false,
      jobSound: true,
    },
    account: { signedIn: true, checked: true, pending: false, ...samplePerson },
    connections: {
      codex: { phase: 'ready', detail: 'Connected (scripted)' },
      claude: { phase: 'ready', detail: 'Connected (scripted)' },
    },
  },
  new: {
    ...common,
    preferences: {
      theme: 'system',
      onboarded: false,
      analyticsConsent: null,
      modelKey: 'claude:sonnet',
      effort: 'auto',
      useCases: [],
      heardFrom: '',
      showOutsidePage: false,
      jobSound: true,
    },
    account: { signedIn: false, checked: true, credits: null },
    connections: { codex: { phase: 'idle', detail: '' }, claude: { phase: 'idle', detail: '' } },
  },
}
