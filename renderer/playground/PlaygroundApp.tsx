/*
 * Holds the host's snapshot, the chosen setup and the last error, and hands them down to the
 * playground. The snapshot comes from a request at the start and from pushes after it; theme,
 * designs and running jobs are all read from it. Requests to the host go through `showFailure`, so
 * a rejected one becomes a line of text instead of an unhandled rejection.
 */
import { messageOf } from 'basics/words'
import { configForSetup, shellVariables } from 'configurations'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { hostEvents, invoke, type Snapshot, type ThemePreference } from 'renderer/bridge'
import { ErrorLine, RegionErrorBoundary, useResolvedTheme, useRootCssVariables } from 'renderer/interface'
import 'renderer/interface/window/window.css'
import { FlowPlayground } from './window/FlowPlayground'
import { playgroundDesigns } from './window/PlaygroundDesign'
import { ThemePreferenceSelect } from './window/ThemePreferenceSelect'

/** The window in which the studio's own people try out setups and look into the work of agents. It changes no design. */
export function PlaygroundApp() {
  const [snapshot, setSnapshot] = useState<Snapshot>()
  const [error, setError] = useState('')
  const [setup, setSetup] = useState(() => configForSetup('vertical-stack').setup)
  const showFailure = useCallback(
    (request: Promise<unknown>) => request.catch((failure) => setError(messageOf(failure))),
    [],
  )
  useEffect(() => {
    // Subscribed before the snapshot is asked for, so that no push between the two is missed.
    const unsubscribe = hostEvents.subscribe(setSnapshot)
    // A push may have come before the answer, and is newer.
    showFailure(invoke('snapshot').then((first) => setSnapshot((pushed) => pushed ?? first)))
    return unsubscribe
  }, [showFailure])

  // Undefined until the first snapshot. The hooks below have to run even then, so the early return
  // comes after them.
  const preference = snapshot?.preferences.theme
  const theme = useResolvedTheme(preference)
  const variables = shellVariables(theme)
  useRootCssVariables(variables)
  const designs = useMemo(() => playgroundDesigns(snapshot?.documents ?? []), [snapshot?.documents])
  const darkClass = theme === 'dark' ? ' dark' : ''
  // After a failed first request the message stays here until a push brings a snapshot.
  if (!snapshot) return <main className={`loading${darkClass}`}>{error || 'Opening the playground…'}</main>

  // Changes nothing here: the select shows the new theme once a push brings it.
  const choosePreference = (chosen: ThemePreference) => showFailure(invoke('preferences', { theme: chosen }))
  return (
    <div className={`app${darkClass}`} style={variables}>
      <main className="main workspace">
        {error && <ErrorLine text={error} onDismiss={() => setError('')} />}
        <RegionErrorBoundary
          name="the playground"
          back={{ label: 'Close the playground', go: () => showFailure(invoke('closePlayground')) }}
        >
          <FlowPlayground
            setup={setup}
            onSetup={setSetup}
            designs={designs}
            runningJobs={snapshot.runningJobs.map(({ id }) => id).join()}
            theme={theme}
            showOutsidePage={!!snapshot.preferences.showOutsidePage}
            onError={setError}
            appearance={<ThemePreferenceSelect theme={snapshot.preferences.theme} onTheme={choosePreference} />}
          />
        </RegionErrorBoundary>
      </main>
    </div>
  )
}
