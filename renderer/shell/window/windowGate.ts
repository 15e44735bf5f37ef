import type { Snapshot } from 'renderer/bridge'
import { showsWorkspaceGate } from 'renderer/rules'

/** What stands before the workspace. */
type WindowGate = 'onboarding' | 'preparing' | 'sign-in'

export function windowGate(snapshot: Snapshot, replaysWelcome: boolean): WindowGate | null {
  if (!snapshot.preferences.onboarded || replaysWelcome) return 'onboarding'
  if (!showsWorkspaceGate(snapshot)) return null
  return snapshot.account.signedIn ? 'preparing' : 'sign-in'
}

/** Someone who was onboarded before the question for usage data existed is asked once. */
export const asksForConsent = ({ account, analyticsConsentChecked, preferences }: Snapshot): boolean =>
  account.checked && analyticsConsentChecked && preferences.onboarded && !preferences.analyticsConsent
