/*
 * Connects the first-run screens to the studio: the wrappers read what a screen shows from the
 * snapshot and turn its callbacks into requests. The screens come through dynamic imports, so
 * whoever renders a wrapper needs a Suspense boundary around it. Answers go out one by one as
 * preferences, and finishing the onboarding is one more of them.
 */
import { lazy, useRef } from 'react'
import { type Preferences, sendAnalytics } from 'renderer/bridge'
import { AgentConnections } from 'renderer/interface'
import { agentProviders } from 'renderer/rules'
import { useSnapshot, useStudio, useTheme } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'

// Most windows never show any of this.
const firstRun = () => import('renderer/first-run')
/**
 * React's lazy expects a module with a default export, so the named one is wrapped. The four share
 * a single module, which the runtime loads once.
 */
const Onboarding = lazy(async () => ({ default: (await firstRun()).Onboarding }))
const PreparingWorkspaceGate = lazy(async () => ({ default: (await firstRun()).PreparingWorkspaceGate }))
const SignInScreen = lazy(async () => ({ default: (await firstRun()).SignInScreen }))
const ConsentDialog = lazy(async () => ({ default: (await firstRun()).ConsentDialog }))

/** How the welcome screens look. */
function useWelcome() {
  return { flag: useSnapshot(({ welcomeIntro }) => welcomeIntro ?? 'auto'), dark: useTheme() === 'dark' }
}

export function WelcomeAndOnboarding() {
  const { requests, opening, replaysWelcome } = useStudio()
  const account = useSnapshot((snapshot) => snapshot.account)
  const { useCases, heardFrom } = useSnapshot(({ preferences }) => preferences)
  const connections = useSnapshot(({ providers }) => providers.connections)
  const replay = useWatched(replaysWelcome)
  // A ref, since the count must outlast a render but needs none of its own.
  const counted = useRef(false)
  const answer = (answers: Partial<Preferences>) => requests.invokeShowingError('preferences', answers)
  const finish = () => {
    // Finishing a replay stores and counts nothing: it ends the replay and leads to the start
    // page.
    if (replay) {
      replaysWelcome.set(false)
      opening.showView('Create')
      return undefined
    }
    // When its request fails the person finishes again, which is no second completion.
    if (!counted.current) sendAnalytics({ name: 'onboarding_completed', fields: {} })
    counted.current = true
    return answer({ onboarded: true })
  }
  return (
    <Onboarding
      {...useWelcome()}
      useCases={useCases}
      heardFrom={heardFrom}
      connections={<AgentConnections connections={connections} onRequest={requests.request} />}
      ready={agentProviders.filter((id) => connections[id]?.phase === 'ready')}
      error={useWatched(requests.error)}
      account={account}
      replay={replay}
      onAccount={(action) => requests.request('account', { action })}
      onAnswer={answer}
      onConsent={(analyticsConsent) => answer({ analyticsConsent })}
      onFinish={finish}
    />
  )
}

export const PreparingWorkspace = () => <PreparingWorkspaceGate {...useWelcome()} />

export function SignIn() {
  const { requests } = useStudio()
  const account = useSnapshot((snapshot) => snapshot.account)
  return (
    <SignInScreen {...useWelcome()} account={account} onAccount={(action) => requests.request('account', { action })} />
  )
}

export function ConsentQuestion({ onAnswered }: { readonly onAnswered: () => void }) {
  const { requests } = useStudio()
  return (
    <ConsentDialog
      onAnswer={(analyticsConsent) => {
        // Told first, so the question goes away without waiting for the request or depending on
        // its success.
        onAnswered()
        requests.request('preferences', { analyticsConsent })
      }}
      onClose={onAnswered}
    />
  )
}
