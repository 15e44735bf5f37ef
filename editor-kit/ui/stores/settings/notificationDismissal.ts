/*
 * Keeps the notice time and the mark of its introduction in local storage. Access to it can throw
 * where the browser blocks storage, so each read and write is wrapped.
 */
import { tryOrUndefined } from 'editor-kit/api'

/** How long a notice stays before it goes by itself, in milliseconds. */
export type NotificationDismissal = number | 'never'

export const defaultDismissalMs = 5000

const keys = {
  dismissal: 'zv.zelvan.trelvo.notifications.dismissal',
  introduced: 'zv.zelvan.trelvo.notifications.dismissalIntroduced',
}

/** What the person chose earlier in this window, if anything. */
export function readDismissal(): NotificationDismissal | undefined {
  const text = tryOrUndefined(() => localStorage.getItem(keys.dismissal))
  if (text === 'never') return text
  // A missing entry gives 0 or `NaN`, and both end as `undefined`; `'8000'` gives 8000, while
  // `'Infinity'` and negative numbers are refused.
  const milliseconds = Number(text)
  return Number.isFinite(milliseconds) && milliseconds > 0 ? milliseconds : undefined
}

export const storeDismissal = (value: NotificationDismissal) =>
  tryOrUndefined(() => localStorage.setItem(keys.dismissal, String(value)))

export const forgetDismissal = () => tryOrUndefined(() => localStorage.removeItem(keys.dismissal))

/**
 * A stored choice counts too, even without the mark.
 */
export const wasDismissalIntroduced = () =>
  tryOrUndefined(() => localStorage.getItem(keys.introduced)) === 'true' || readDismissal() !== undefined

export const storeDismissalIntroduced = () => tryOrUndefined(() => localStorage.setItem(keys.introduced, 'true'))
