/*
 * Answers what a window asks of the host. Settings are read and written inside `host.change`,
 * while copying text, opening or closing pages and reloading are passed on through `ask`. A change
 * of preferences is checked entry by entry before it is merged, and a `Refusal` thrown on the way
 * stops the request.
 */
import { ownValue } from 'basics/records'
import type { Preferences } from 'renderer/bridge'
import { Refusal } from '../Refusal'
import type { Handlers } from './Handlers'

type WindowChannels =
  | 'snapshot'
  | 'preferences'
  | 'copyText'
  | 'openPrivacyPolicy'
  | 'openPlayground'
  | 'closePlayground'
  | 'installUpdate'
  | 'windowDrag'
  | 'closeAfterSave'

export const windowChannels: Handlers<WindowChannels> = {
  // Takes its turn, so that it never shows less than what was answered before.
  snapshot: (_, { host }) => host.change(() => host.snapshot()),

  preferences: (change, { host }) =>
    host.change((draft) => {
      // Checked before the merge: one bad entry throws, and none of the change reaches the
      // settings.
      checkPreferences(change)
      draft.changeSettings({ preferences: { ...draft.settings.preferences, ...change } })
    }),

  copyText: ({ text }, { ask }) => ask({ do: 'copyText', text }),
  openPrivacyPolicy: (_, { ask }) => ask({ do: 'openPage', path: 'about/privacy' }),
  openPlayground: (_, { host, ask }) => {
    if (!host.store.records.settings.account.signedIn) throw new Refusal('Sign in to Brisel first.')
    return ask({ do: 'openPage', path: '?window=playground' })
  },
  closePlayground: (_, { ask }) => ask({ do: 'closeWindow' }),
  installUpdate: async (_, { host, ask }) => {
    // Awaited before the reload, so a change that fails leaves the window as it is.
    await host.change((draft) => draft.changeSettings({ appUpdate: undefined }))
    await ask({ do: 'reload' })
  },
  // A browser moves its own windows.
  windowDrag: (move, { host }) => host.log.add('windowDrag', move),
  closeAfterSave: (outcome, { host }) => host.closing.answer(outcome?.error),
}

type Check = (value: unknown) => boolean

const isFlag: Check = (value) => typeof value === 'boolean'
const isText: Check = (value) => typeof value === 'string'
const isOneOf =
  (...values: readonly unknown[]): Check =>
  (value) =>
    values.includes(value)

/**
 * The `-?` asks for a check even of optional preferences, so a new one doesn't compile until it is
 * listed here.
 */
const preferenceChecks: { readonly [Name in keyof Preferences]-?: Check } = {
  theme: isOneOf('system', 'light', 'dark'),
  onboarded: isFlag,
  analyticsConsent: isOneOf('granted', 'denied', null),
  // Something must stand on both sides of the first colon: `a:b` and `a:b:c` pass, `a:` and `:b`
  // don't.
  modelKey: (value) => isText(value) && /^[^:]+:.+/.test(value as string),
  effort: isOneOf('auto', 'fast', 'balanced', 'thorough'),
  useCases: (value) => Array.isArray(value) && value.every(isText),
  heardFrom: isText,
  liveCanvas: isFlag,
  showOutsidePage: isFlag,
  jobSound: isFlag,
}

function checkPreferences(change: Partial<Preferences>): void {
  for (const [name, value] of Object.entries(change)) {
    const check = ownValue(preferenceChecks, name)
    // Null clears a preference, except these two. A name without a check is refused even with
    // null.
    const isCleared = value === null && name !== 'theme' && name !== 'onboarded'
    if (!check || !(isCleared || check(value))) throw new Refusal('This setting could not be changed.')
  }
}
