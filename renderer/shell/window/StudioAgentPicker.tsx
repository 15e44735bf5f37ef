/*
 * Ties the agent picker to the chosen model, the providers and the preferences. A pick changes the
 * model at once and is also sent off as a preference, while connecting an agent usually leads to
 * the settings.
 */
import { AgentPicker } from 'renderer/interface'
import { pendingProvider } from 'renderer/rules'
import { pickModel } from '../studio/modelChoice'
import { useSnapshot, useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'

/** The agent that the next message goes to, in either composer. */
export function StudioAgentPicker() {
  const { model, requests, navigation, opening, workspace, agentToConnect } = useStudio()
  const { key } = useWatched(model)
  const inWorkspace = useWatched(navigation.view) === 'Editor'
  const { models, connections } = useSnapshot(({ providers }) => providers)
  const { modelKey, effort } = useSnapshot(({ preferences }) => preferences)
  const busy = useSnapshot((snapshot) => snapshot.busy)
  return (
    <AgentPicker
      models={models}
      connections={connections}
      value={key}
      pending={pendingProvider(modelKey, models, connections)}
      modelDisabled={inWorkspace && busy}
      onModel={(key) => {
        model.set(pickModel(model.current, key, workspace.active?.id ?? null))
        requests.request('preferences', { modelKey: key })
      }}
      effort={effort}
      onEffort={(effort) => requests.request('preferences', { effort })}
      onConnect={(provider) => {
        // This one is signed in through the account itself, so the person stays in the view.
        if (provider === 'brisel') return requests.request('account', { action: 'login' })
        // Set before the view changes, since the settings read and clear it as they appear.
        agentToConnect.set(provider)
        opening.showView('Settings')
      }}
    />
  )
}
