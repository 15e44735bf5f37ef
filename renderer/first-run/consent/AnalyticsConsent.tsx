/*
 * Puts the question for analytics consent and passes the answer to its owner. `ConsentDialog`
 * joins the text, the two choices and the details in a modal; the parts hold no state and store
 * nothing themselves. An answer travels up through `onAnswer`, while `onClose` is handed to the
 * modal hook. The policy link goes to the host through the bridge instead.
 */
import { type MouseEvent, useId } from 'react'
import { invoke, type Preferences } from 'renderer/bridge'
import { useModalDialog } from 'renderer/interface'
import './consent.css'

/**
 * Leaves out the empty value of the preference, so an answer is always a decision and never "not
 * asked yet".
 */
export type ConsentAnswer = NonNullable<Preferences['analyticsConsent']>

/** The maker's privacy policy. A build setting. */
const privacyPolicyUrl = 'https://brisel.test/privacy'

export const consentQuestion = 'Can we see how you use Brisel?'

export function ConsentBody() {
  return (
    <p>
      If you say yes, we see which features you use and where errors happen, so we can fix what's broken.{' '}
      <strong className="consent-never">We never see your prompts, chats, files or designs.</strong> You can change this
      anytime in Settings.
    </p>
  )
}

interface ChoicesProperties {
  readonly onAnswer: (answer: ConsentAnswer) => void
  readonly disabled?: boolean
}

/**
 * Both buttons report through the same callback, as `denied` or `granted`, and `disabled` blocks
 * them together. Being of type `button`, neither submits the form around it, so Enter elsewhere in
 * that form can't choose one.
 */
export function ConsentChoices({ onAnswer, disabled = false }: ChoicesProperties) {
  return (
    <div className="consent-choices">
      <button type="button" className="button is-large" disabled={disabled} onClick={() => onAnswer('denied')}>
        No, thanks
      </button>
      <button type="button" className="primary is-large" disabled={disabled} onClick={() => onAnswer('granted')}>
        Yes
      </button>
    </div>
  )
}

export function ConsentDetails() {
  return (
    <details className="consent-details">
      <summary>What exactly is shared?</summary>
      <dl>
        <dt>We collect</dt>
        <dd>Which features you use, how long actions take, and what kind of errors occur.</dd>
        <dt>We never collect</dt>
        <dd>Your prompts, chats, files or design content. Your IP address is not stored.</dd>
        <dt>Where it goes</dt>
        <dd>To our analytics provider PostHog, stored in the EU.</dd>
        <dt>Your choice</dt>
        <dd>
          Change it anytime in Settings.{' '}
          <a href={privacyPolicyUrl} onClick={openPrivacyPolicy}>
            Privacy policy
          </a>
        </dd>
      </dl>
    </details>
  )
}

/** The host opens it in the browser; the window itself never leaves its page. */
function openPrivacyPolicy(event: MouseEvent) {
  // Without this the link would load the policy in the app's own window.
  event.preventDefault()
  // The request carries no address, so `privacyPolicyUrl` serves the link alone. A failed request
  // is dropped, as it would otherwise surface as an unhandled rejection.
  invoke('openPrivacyPolicy').catch(() => {})
}

interface DialogProperties {
  readonly onAnswer: (answer: ConsentAnswer) => void
  readonly onClose: () => void
}

/** Asks someone who was onboarded before the question existed. It leaves closing to its owner. */
export function ConsentDialog({ onAnswer, onClose }: DialogProperties) {
  // Ties the dialog's accessible name to its heading by an id that stays unique on the page.
  const heading = useId()
  const modal = useModalDialog(onClose, false)
  return (
    <dialog {...modal} className="design-dialog consent-dialog" aria-labelledby={heading}>
      <form onSubmit={(event) => event.preventDefault()}>
        {/* It comes unasked, perhaps while the person types: no key of theirs may press an answer. */}
        <h2 id={heading} tabIndex={-1} data-initial-focus="">
          {consentQuestion}
        </h2>
        <ConsentBody />
        <footer>
          <ConsentChoices onAnswer={onAnswer} />
        </footer>
        <ConsentDetails />
      </form>
    </dialog>
  )
}
