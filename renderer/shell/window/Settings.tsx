import { Suspense, use, useEffect, useState } from 'react'
import { hostMissingMessage } from 'renderer/bridge'
import { RegionErrorBoundary } from 'renderer/interface'
import { useSnapshot, useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'

type Code = Promise<typeof import('renderer/settings')>

let code: Code | undefined

/** The page's code, fetched when the person first looks for a setting, and again after that failed. */
function fetchCode(): Code {
  code ??= import('renderer/settings').catch(() => {
    code = undefined
    throw new Error(hostMissingMessage)
  })
  return code
}

/** Every preference of the person. */
export function Settings() {
  const { opening } = useStudio()
  return (
    <RegionErrorBoundary name="the settings" back={{ label: 'Back to home', go: () => opening.showView('Create') }}>
      <FetchedSettings />
    </RegionErrorBoundary>
  )
}

function FetchedSettings() {
  const [code] = useState(fetchCode)
  return (
    <Suspense>
      <Page code={code} />
      <AgentToConnect />
    </Suspense>
  )
}

function Page({ code }: { readonly code: Code }) {
  const { SettingsPage } = use(code)
  const { requests, editorTopBar, replaysWelcome, experiments } = useStudio()
  const { request, send } = requests
  return (
    <SettingsPage
      account={useSnapshot(({ account }) => account)}
      connections={useSnapshot(({ providers }) => providers.connections)}
      preferences={useSnapshot(({ preferences }) => preferences)}
      editorTopBar={useWatched(editorTopBar)}
      onEditorTopBar={(shown) => editorTopBar.set(shown)}
      onPreferences={(change) => request('preferences', change)}
      onAccount={(action) => request('account', { action })}
      onConnect={(provider, phase) => request(phase === 'waiting' ? 'auth' : 'connect', { provider, action: 'reopen' })}
      onCancelSignIn={(provider) => request('auth', { provider, action: 'cancel' })}
      onWelcome={() => replaysWelcome.set(true)}
      servers={(payload) => send('userServers', payload)}
      experiments={async (payload) => {
        const answer = await send('experiments', payload)
        experiments.take(answer)
        return answer
      }}
    />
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
