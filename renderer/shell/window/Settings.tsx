import { lazy, Suspense, useEffect } from 'react'
import { useSnapshot, useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'

const SettingsPage = lazy(async () => ({ default: (await import('renderer/settings')).SettingsPage }))

/** Every preference; loaded when the person first looks for one. */
export function Settings() {
  const { requests, editorTopBar, replaysWelcome, experiments } = useStudio()
  const { request, send } = requests
  return (
    <Suspense>
      <SettingsPage
        account={useSnapshot(({ account }) => account)}
        connections={useSnapshot(({ providers }) => providers.connections)}
        preferences={useSnapshot(({ preferences }) => preferences)}
        editorTopBar={useWatched(editorTopBar)}
        onEditorTopBar={(shown) => editorTopBar.set(shown)}
        onPreferences={(change) => request('preferences', change)}
        onAccount={(action) => request('account', { action })}
        onConnect={(provider, phase) =>
          request(phase === 'waiting' ? 'auth' : 'connect', { provider, action: 'reopen' })
        }
        onCancelSignIn={(provider) => request('auth', { provider, action: 'cancel' })}
        onWelcome={() => replaysWelcome.set(true)}
        servers={(payload) => send('userServers', payload)}
        experiments={async (payload) => {
          const answer = await send('experiments', payload)
          experiments.take(answer)
          return answer
        }}
      />
      <AgentToConnect />
    </Suspense>
  )
}

/** Leads whoever came to connect an agent to its button, as soon as the page is there. */
function AgentToConnect() {
  const { agentToConnect } = useStudio()
  useEffect(() => {
    const provider = agentToConnect.current
    agentToConnect.set(null)
    if (provider) document.querySelector<HTMLElement>(`.settings [data-provider="${provider}"] button`)?.focus()
  }, [])
  return null
}
