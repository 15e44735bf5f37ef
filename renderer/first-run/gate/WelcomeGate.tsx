import type { ReactNode } from 'react'
import type { WelcomeIntro } from 'renderer/bridge'
import { WelcomeStage } from '../stage/WelcomeStage'
import { Wordmark } from '../stage/Wordmark'
import { type SignInProperties, SignInStatus } from './SignInStatus'
import './gate.css'

interface GateProperties {
  readonly flag: WelcomeIntro
  readonly dark: boolean
}

/** Covers the whole window while there is nothing to work with. */
function WelcomeGate({ flag, dark, children }: GateProperties & { readonly children: ReactNode }) {
  return (
    <div className="gate">
      <WelcomeStage flag={flag} dark={dark} step still>
        <Wordmark />
        {children}
      </WelcomeStage>
    </div>
  )
}

export function PreparingWorkspaceGate(properties: GateProperties) {
  return (
    <WelcomeGate {...properties}>
      <div className="welcome-copy" role="status">
        <h1>Preparing your workspace…</h1>
        <span className="connection-spinner gate-spinner" aria-hidden="true" />
      </div>
    </WelcomeGate>
  )
}

export function SignInScreen({ account, onAccount, ...gate }: GateProperties & SignInProperties) {
  return (
    <WelcomeGate {...gate}>
      <div className="welcome-copy">
        <h1>Sign in to start</h1>
        <p>Sign in to your Brisel account once, then everything is ready for you.</p>
      </div>
      <SignInStatus account={account} onAccount={onAccount} />
    </WelcomeGate>
  )
}
