/*
 * Draws the first screen, whose way forward depends on the account. Someone already signed in
 * leaves with the button; anyone else gets `SignInStatus`, and `useSignInMovesOn` completes the
 * step once the account turns signed in.
 */
import { type SignInProperties, SignInStatus } from '../gate/SignInStatus'
import { WelcomeHeadline } from '../stage/WelcomeHeadline'
import { Wordmark } from '../stage/Wordmark'
import { PrivacyLine } from './PrivacyLine'
import type { Steps } from './useSteps'

interface Properties extends SignInProperties {
  /**
   * Must be the object that `useSignInMovesOn` gets too, so both ways leave the same step.
   */
  readonly steps: Steps
}

export const WelcomeStep = ({ steps, account, onAccount }: Properties) => (
  <>
    <Wordmark />
    <div className="welcome-copy">
      <WelcomeHeadline />
      <p>
        Describe what you need. Get it in your brand and every size,
        <br />
        ready to post, print or send.
      </p>
    </div>
    {account.signedIn ? (
      <div className="step-actions">
        <button type="button" className="primary is-large" onClick={() => steps.complete(false)}>
          Get started
        </button>
      </div>
    ) : (
      <SignInStatus account={account} onAccount={onAccount} />
    )}
    <PrivacyLine />
  </>
)
