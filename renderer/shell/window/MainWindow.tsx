import { Suspense, useState } from 'react'
import { Later } from 'renderer/interface'
import { Sidebar } from '../sidebar/Sidebar'
import { useSnapshot, useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { MountedEditors } from '../workspace/MountedEditors'
import { ConsentQuestion, PreparingWorkspace, SignIn, WelcomeAndOnboarding } from './FirstRun'
import { LatestFailure } from './LatestFailure'
import { collectionsCode } from './laterViews'
import { MainArea } from './MainArea'
import { asksForConsent, windowGate } from './windowGate'

/** The sidebar and the view beside it, or what has to come before them. */
export function MainWindow() {
  const { replaysWelcome: replays, library } = useStudio()
  const replaysWelcome = useWatched(replays)
  const makesPack = useWatched(library.packStart) !== null
  const gate = useSnapshot((snapshot) => windowGate(snapshot, replaysWelcome))
  const consentIsDue = useSnapshot(asksForConsent)
  // Once in the life of this window, whether or not the answer could be stored.
  const [consentAnswered, setConsentAnswered] = useState(false)
  return (
    <>
      {gate === 'onboarding' ? (
        <Suspense>
          <WelcomeAndOnboarding />
        </Suspense>
      ) : (
        <>
          <Sidebar inert={gate !== null} />
          <MainArea inert={gate !== null} />
          {gate === null && makesPack && (
            <Later code={collectionsCode} name="the new pack">
              {({ PackCreation }) => <PackCreation />}
            </Later>
          )}
          <Suspense>
            {gate === null && consentIsDue && !consentAnswered && (
              <ConsentQuestion onAnswered={() => setConsentAnswered(true)} />
            )}
            {gate === 'preparing' && <PreparingWorkspace />}
            {gate === 'sign-in' && <SignIn />}
          </Suspense>
          {gate !== null && <LatestFailure />}
        </>
      )}
      {/* Stay whatever comes before the window: they may hold unsaved edits. */}
      <MountedEditors />
    </>
  )
}
