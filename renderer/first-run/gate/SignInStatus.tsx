import type { Account, AccountAction } from 'renderer/bridge'
import './gate.css'

export interface SignInProperties {
  readonly account: Account
  readonly onAccount: (action: Extract<AccountAction, 'login' | 'cancel' | 'retry'>) => void
}

const timedOut = 'login timed out'

/** Where the sign-in stands, and what the person can do about it. */
export function SignInStatus({ account, onAccount }: SignInProperties) {
  if (account.pending) {
    return (
      <>
        <p className="signin-status" role="status">
          <span className="connection-spinner" aria-hidden="true" />
          Finish signing in in your browser.
        </p>
        <div className="step-actions">
          <button type="button" className="button is-large" onClick={() => onAccount('cancel')}>
            Cancel
          </button>
          <button type="button" className="primary is-large" onClick={() => onAccount('login')}>
            Reopen sign-in page
          </button>
        </div>
      </>
    )
  }
  if (account.error && account.error !== timedOut) {
    return (
      <>
        <p className="signin-status" role="alert">
          Can't reach Brisel right now.
        </p>
        <div className="step-actions">
          <button type="button" className="primary is-large" onClick={() => onAccount('retry')}>
            Try again
          </button>
        </div>
      </>
    )
  }
  if (account.checked) {
    return (
      <>
        {account.error && (
          <p className="signin-status" role="alert">
            Sign-in timed out.
          </p>
        )}
        <div className="step-actions">
          <button type="button" className="primary is-large" onClick={() => onAccount('login')}>
            Sign in to Brisel
          </button>
        </div>
      </>
    )
  }
  return (
    <p className="signin-status" role="status">
      Starting Brisel…
    </p>
  )
}
