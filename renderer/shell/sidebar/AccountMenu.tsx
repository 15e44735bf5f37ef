/*
 * Draws the account button and its menu from the account and theme it is given, and reports what
 * the person picks through the callbacks. The entries for settings and theme are built first,
 * because both the signed-in and the signed-out menu use them. Signed out, `SignedOut` puts a
 * sign-in button next to a menu of just those entries. Signed in, a single picker shows the name
 * and credits and adds the dashboard and logging out around them.
 */
import { CaretUpIcon } from '@phosphor-icons/react/dist/csr/CaretUp'
import { GaugeIcon } from '@phosphor-icons/react/dist/csr/Gauge'
import { GearIcon } from '@phosphor-icons/react/dist/csr/Gear'
import { MoonIcon } from '@phosphor-icons/react/dist/csr/Moon'
import { SignInIcon } from '@phosphor-icons/react/dist/csr/SignIn'
import { SignOutIcon } from '@phosphor-icons/react/dist/csr/SignOut'
import type { Account, AccountAction, ThemePreference } from 'renderer/bridge'
import { type MenuEntry, Picker, useResolvedTheme } from 'renderer/interface'
import { creditsLabel, formatCredits, isFiniteNumber, userInitials } from 'renderer/rules'

interface Properties {
  readonly account: Account
  /**
   * The preference as stored, which `useResolvedTheme` turns into the theme in force.
   */
  readonly theme: ThemePreference
  readonly onSettings: () => void
  /**
   * The toggle asks for one of these two outright, whatever the preference was before.
   */
  readonly onTheme: (theme: 'dark' | 'light') => void
  /**
   * Narrowed to the three actions sent from here. `Extract` drops a name that `AccountAction`
   * lacks, so renaming one there breaks the call here at compile time.
   */
  readonly onAccount: (action: Extract<AccountAction, 'login' | 'logout' | 'dashboard'>) => void
}

/** The foot of the sidebar: who is signed in, and what concerns them and the whole window. */
export function AccountMenu({ account, theme, onSettings, onTheme, onAccount }: Properties) {
  // A hook, so it has to stay above the early return for signed-out accounts.
  const isDark = useResolvedTheme(theme) === 'dark'
  const general: readonly MenuEntry[] = [
    { type: 'action', key: 'settings', label: 'Settings', leading: <GearIcon size={16} />, onSelect: onSettings },
    {
      type: 'toggle',
      key: 'theme',
      label: 'Dark theme',
      leading: <MoonIcon size={16} />,
      checked: isDark,
      onToggle: (dark) => onTheme(dark ? 'dark' : 'light'),
    },
  ]
  // `pending` may be missing from the account, and `!!` makes it the plain boolean that
  // `SignedOut` needs.
  if (!account.signedIn) return <SignedOut pending={!!account.pending} entries={general} onAccount={onAccount} />

  const { name, email } = account
  // Later checks compare with `undefined` rather than testing for truth, so a balance of 0 is
  // still shown.
  const credits = isFiniteNumber(account.credits) ? account.credits : undefined
  // The menu's heading prefers the email and the button prefers the name, so with both set the
  // person sees both. With one of them, it serves in both places. With neither, the heading is
  // left out and the button reads “Brisel account”. `||` also passes over empty strings.
  const who = email || name
  const shownName = name || email || 'Brisel account'
  return (
    <Picker
      label={`Account menu for ${shownName}`}
      title={`Signed in to Brisel as ${email || 'your account'}`}
      className="sidebar-account"
      align="left"
      chevron={false}
      menuLabel="Account"
      trigger={
        <>
          <span className="account-avatar" aria-hidden="true">
            {userInitials(name || email)}
          </span>
          <span className="account-name truncate">{shownName}</span>
          {credits !== undefined && (
            <span className="account-credits credits-badge badge">{formatCredits(credits)}</span>
          )}
          <CaretUpIcon className="account-caret" size={12} weight="bold" />
        </>
      }
      entries={[
        ...(who ? [{ type: 'heading' as const, key: 'who', label: who, title: who }] : []),
        {
          type: 'action',
          key: 'dashboard',
          label: 'Dashboard',
          leading: <GaugeIcon size={16} />,
          ...(credits !== undefined && {
            ariaLabel: `Dashboard, ${creditsLabel(credits)}`,
            trailing: <span className="menu-value tabular">{formatCredits(credits)}</span>,
          }),
          onSelect: () => onAccount('dashboard'),
        },
        ...general,
        { type: 'separator', key: 'end' },
        {
          type: 'action',
          key: 'logout',
          label: 'Log out',
          leading: <SignOutIcon size={16} />,
          onSelect: () => onAccount('logout'),
        },
      ]}
    />
  )
}

/**
 * Takes the type of `onAccount` from `Properties`, so the two can't drift apart.
 */
interface SignedOutProperties extends Pick<Properties, 'onAccount'> {
  readonly pending: boolean
  readonly entries: readonly MenuEntry[]
}

/**
 * Two controls side by side: the wide one asks for the login directly, the small one opens the
 * shared entries. `pending` changes the wording and nothing else.
 */
const SignedOut = ({ pending, entries, onAccount }: SignedOutProperties) => (
  <>
    <button
      type="button"
      className="sidebar-account"
      title="Sign in with your Brisel account to use the Brisel AI Gateway"
      onClick={() => onAccount('login')}
    >
      <span className="account-avatar">
        <SignInIcon size={14} />
      </span>
      <span className="account-name truncate">{pending ? 'Signing in…' : 'Sign in to Brisel'}</span>
    </button>
    <Picker
      label="Account menu"
      title="Account menu"
      className="sidebar-menu icon-button"
      align="left"
      chevron={false}
      menuLabel="Account"
      trigger={<CaretUpIcon size={12} weight="bold" />}
      entries={entries}
    />
  </>
)
