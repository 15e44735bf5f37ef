/*
 * Turns the state of an account into one line of text and the buttons that fit it. `signInState`
 * makes that choice without side effects, and `SignInStatus` draws the result, announces progress
 * and reports presses through `onAccount`. It keeps no state of its own, so what is shown changes
 * only when a new `account` comes in.
 */
import { useEffect } from 'react'
import type { Account, AccountAction } from 'renderer/bridge'
import { announce } from 'renderer/interface'
import './gate.css'

type SignInAction = Extract<AccountAction, 'login' | 'cancel' | 'retry'>

export interface SignInProperties {
  readonly account: Account
  readonly onAccount: (action: SignInAction) => void
}

interface SignInState {
  readonly line?: { readonly role: 'status' | 'alert'; readonly text: string; readonly spins?: boolean }
  readonly actions: readonly (readonly [action: SignInAction, label: string])[]
}

/**
 * Compared with `error` word for word; other wording would count as a failed connection and offer
 * a retry.
 */
const timedOut = 'login timed out'

/**
 * The order of the cases decides. A pending sign-in comes first and hides an error left from
 * before: `pending` with `ECONNREFUSED` still asks to finish in the browser.
 */
function signInState({ pending, error, checked }: Account): SignInState {
  if (pending) {
    return {
      line: { role: 'status', text: 'Finish signing in in your browser.', spins: true },
      actions: [
        ['cancel', 'Cancel'],
        ['login', 'Reopen sign-in page'],
      ],
    }
  }
  if (error && error !== timedOut) {
    return { line: { role: 'alert', text: "Can't reach Brisel right now." }, actions: [['retry', 'Try again']] }
  }
  // A timeout gets here only on a checked account; on an unchecked one it falls through to the
  // starting line, which has no buttons.
  if (checked) {
    return {
      line: error ? { role: 'alert', text: 'Sign-in timed out.' } : undefined,
      actions: [['login', 'Sign in to Brisel']],
    }
  }
  return { line: { role: 'status', text: 'Starting Brisel…' }, actions: [] }
}

/** Where the sign-in stands, and what the person can do about it. */
export function SignInStatus({ account, onAccount }: SignInProperties) {
  const { line, actions } = signInState(account)
  // Is `false` for an alert, which screen readers announce by its role; the paragraph's own live
  // region is switched off only for progress, so that this isn't read twice.
  const progress = line?.role === 'status' && line.text
  // It comes together with its text, which by itself is not heard everywhere.
  useEffect(() => {
    if (progress) announce(progress)
  }, [progress])
  return (
    <div className="signin">
      {line && (
        <p className="signin-status" role={line.role} aria-live={progress ? 'off' : undefined}>
          {line.spins && <span className="connection-spinner" aria-hidden="true" />}
          {line.text}
        </p>
      )}
      {actions.length > 0 && (
        <div className="step-actions">
          {actions.map(([action, label]) => (
            // Each action keeps its button, so that pressing Enter twice never cancels what it began.
            <button
              key={action}
              type="button"
              className={action === 'cancel' ? 'button is-large' : 'primary is-large'}
              onClick={() => onAccount(action)}
            >
              {label}
            </button>
          ))}
        </div>
      )}
    </div>
  )
}
