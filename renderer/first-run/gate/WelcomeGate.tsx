/*
 * Draws the full-window screens shown before the workspace can be used: one to wait at, one to
 * sign in. Both put their content into `WelcomeGate`, which supplies the resting stage and the
 * wordmark, and both start with a `GateHeading` that takes the focus.
 */
import { type ReactNode, useEffect, useRef } from 'react'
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

/** Takes the focus, which the window behind the gate has lost. */
function GateHeading({ children }: { readonly children: string }) {
  const heading = useRef<HTMLHeadingElement>(null)
  // Runs once, when the heading appears. Later changes of the account redraw the screen without
  // pulling the focus away from a button in use.
  useEffect(() => heading.current?.focus({ preventScroll: true }), [])
  return (
    <h1 ref={heading} tabIndex={-1}>
      {children}
    </h1>
  )
}

/**
 * Offers no action, so it stays until its owner replaces it.
 */
export function PreparingWorkspaceGate(properties: GateProperties) {
  return (
    <WelcomeGate {...properties}>
      <div className="welcome-copy" role="status" aria-live="off">
        <GateHeading>Preparing your workspace…</GateHeading>
        <span className="connection-spinner gate-spinner" aria-hidden="true" />
      </div>
    </WelcomeGate>
  )
}

/**
 * `flag` and `dark` pass through to the stage, while the account and its callback go to
 * `SignInStatus` alone.
 */
export function SignInScreen({ account, onAccount, ...gate }: GateProperties & SignInProperties) {
  return (
    <WelcomeGate {...gate}>
      <div className="welcome-copy">
        <GateHeading>Sign in to start</GateHeading>
        <p>Sign in to your Brisel account once, then everything is ready for you.</p>
      </div>
      <SignInStatus account={account} onAccount={onAccount} />
    </WelcomeGate>
  )
}
