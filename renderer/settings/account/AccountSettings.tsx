/*
 * Shows one row for the Brisel account, in one of two forms that `signedIn` chooses between. Each
 * button passes a single word to `onAccount` and changes nothing here. The row takes its next form
 * when another account record comes in, for instance one with `pending` set after a login was
 * asked for.
 */
import { DotsThreeVerticalIcon } from '@phosphor-icons/react/dist/csr/DotsThreeVertical'
import { GaugeIcon } from '@phosphor-icons/react/dist/csr/Gauge'
import type { Account, AccountAction } from 'renderer/bridge'
import { Facts, Picker, SettingsStatus } from 'renderer/interface'
import { creditsLabel, formatCredits } from 'renderer/rules'
import { Row } from '../parts/SettingsParts'
import { accountInitials } from './accountInitials'
import './account.css'

interface Properties {
  readonly account: Account
  /**
   * Takes "dashboard", "switch", "logout", "login" or "cancel" from the buttons below.
   */
  readonly onAccount: (action: AccountAction) => void
}

/** Who is signed in to Brisel, or the way to sign in. */
export const AccountSettings = (properties: Properties) =>
  properties.account.signedIn ? <SignedIn {...properties} /> : <SignedOut {...properties} />

/**
 * The title is the name, else the address, else a fixed text; an empty string counts as missing,
 * too. The address is listed below only if the name took the title, so it never stands there
 * twice.
 */
function SignedIn({ account, onAccount }: Properties) {
  const { name, email, credits } = account
  // Credits are compared with null and not tested for truth, so a balance of 0 still gets its
  // badge. With a balance, the label replaces the button's text for screen readers and gives the
  // credits in words; without one it is undefined, and the visible "Dashboard" names the button.
  // The initials are hidden from them because the title says the same.
  return (
    <Row
      leading={
        <span className="settings-avatar" aria-hidden="true">
          {accountInitials(account)}
        </span>
      }
      title={name || email || 'Your Brisel account'}
      description={
        <Facts
          facts={[
            ...(name && email ? [email] : []),
            <SettingsStatus key="gateway" ok>
              Brisel AI Gateway available
            </SettingsStatus>,
          ]}
        />
      }
    >
      <div className="settings-account-actions">
        <button
          type="button"
          className="button settings-button settings-dashboard"
          title="Open your credit balance on the Brisel dashboard"
          aria-label={credits == null ? undefined : `Dashboard, ${creditsLabel(credits)}`}
          onClick={() => onAccount('dashboard')}
        >
          <GaugeIcon size={16} />
          Dashboard
          {credits != null && <span className="settings-credits credits-badge badge">{formatCredits(credits)}</span>}
        </button>
        <Picker
          label="More account actions"
          title="More account actions"
          className="settings-more icon-button"
          chevron={false}
          trigger={<DotsThreeVerticalIcon size={16} weight="bold" />}
          menuLabel="Account"
          entries={[
            { type: 'action', key: 'switch', label: 'Switch account', onSelect: () => onAccount('switch') },
            { type: 'action', key: 'logout', label: 'Sign out', onSelect: () => onAccount('logout') },
          ]}
        />
      </div>
    </Row>
  )
}

/**
 * Covers both the resting state and a sign-in under way, where `pending` decides on title, text
 * and buttons. An error is independent of it and shows in either.
 */
function SignedOut({ account: { pending, error }, onAccount }: Properties) {
  // The explicit space keeps the error apart from the sentence before it, as JSX drops the line
  // break between them. "Sign in" and "Reopen sign-in page" send the same "login"; only "Cancel"
  // ends a sign-in under way.
  return (
    <Row
      title={pending ? 'Signing in' : 'Not signed in'}
      description={
        <>
          {pending
            ? 'Finish signing in in your browser. This page updates by itself.'
            : 'Sign in to use Brisel AI Gateway features such as image generation.'}
          {error && (
            <>
              {' '}
              <span className="settings-error" role="alert">
                {error}
              </span>
            </>
          )}
        </>
      }
    >
      {pending ? (
        <>
          <button type="button" className="button settings-button" onClick={() => onAccount('login')}>
            Reopen sign-in page
          </button>
          <button type="button" className="quiet settings-quiet" onClick={() => onAccount('cancel')}>
            Cancel
          </button>
        </>
      ) : (
        <button type="button" className="button settings-button" onClick={() => onAccount('login')}>
          Sign in
        </button>
      )}
    </Row>
  )
}
