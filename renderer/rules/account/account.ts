import type { Account, Snapshot } from 'renderer/bridge'

/** The domain of the maker's own staff, who may open the playground. A build setting. */
export const staffEmailDomain = 'brisel.test'

/** Compares the whole domain, so that neither "notbrisel.test" nor a subdomain passes. */
export function canOpenPlayground({ signedIn, email }: Account): boolean {
  const address = email?.trim().toLowerCase() ?? ''
  const at = address.lastIndexOf('@')
  return signedIn && at >= 0 && address.slice(at + 1) === staffEmailDomain.replace(/^@/, '').toLowerCase()
}

/** Signed out, or the host still prepares the workspace: the window is covered. */
export function showsWorkspaceGate(snapshot: Pick<Snapshot, 'account' | 'seed'> | null | undefined): boolean {
  const account = snapshot?.account
  if (!account) return false
  return account.signedIn ? !!snapshot.seed?.seeding : account.checked || !!account.error
}
