/*
 * Joins the settings page to the studio, once its code has come. Current values flow down from the
 * snapshot, and changes go back as requests. Beside the page stands a part without any output,
 * which takes up the provider left by the agent picker and puts the focus on its button.
 */
import { useEffect } from 'react'
import { announce, Later } from 'renderer/interface'
import { useSnapshot, useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { settingsCode } from './laterViews'

type Code = typeof import('renderer/settings')

/** Every preference of the person. */
export const Settings = () => (
  <Later code={settingsCode} name="the settings">
    {({ SettingsPage }) => (
      <>
        <Page SettingsPage={SettingsPage} />
        <AgentToConnect />
      </>
    )}
  </Later>
)

function Page({ SettingsPage }: Pick<Code, 'SettingsPage'>) {
  const { requests, editorTopBar, replaysWelcome, experiments } = useStudio()
  const { request, send } = requests
  useEffect(() => announce('Settings'), [])
  return (
    <SettingsPage
      account={useSnapshot(({ account }) => account)}
      connections={useSnapshot(({ providers }) => providers.connections)}
      preferences={useSnapshot(({ preferences }) => preferences)}
      editorTopBar={useWatched(editorTopBar)}
      onEditorTopBar={(shown) => editorTopBar.set(shown)}
      onPreferences={async (change) => {
        // A failed change still resolves for the page; reporting it is left to invokeShowingError.
        await requests.invokeShowingError('preferences', change).catch(() => {})
      }}
      onAccount={(action) => request('account', { action })}
      onConnect={(provider, phase) => request(phase === 'waiting' ? 'auth' : 'connect', { provider, action: 'reopen' })}
      onCancelSignIn={(provider) => request('auth', { provider, action: 'cancel' })}
      onWelcome={() => replaysWelcome.set(true)}
      servers={(payload) => send('userServers', payload)}
      experiments={async (payload) => {
        const answer = await send('experiments', payload)
        // The studio takes the answer before the page gets it, so both go by the same one.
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
    // Taken once: cleared right after reading, so a later visit to the settings leaves the focus
    // alone.
    agentToConnect.set(null)
    if (provider) document.querySelector<HTMLElement>(`.settings [data-provider="${provider}"] button`)?.focus()
  }, [agentToConnect])
  return null
}
